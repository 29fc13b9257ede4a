namespace Quorvanel;

/// <content>Uses blocks, and places blocks, artifacts, paintings and banners.</content>
public partial class LocalPlayer
{
    /// <summary>
    /// The height that a jumping player may lack to stand on a new block below. The player is lifted by the difference.
    /// </summary>
    private const float PillarLift = 0.45f;

    /// <summary>
    /// Executes the action of the build button: it uses the block in view, or places the chosen material next to it.
    /// </summary>
    public void Build()
    {
        if (Aim.Block.isEmpty || MapsManager.activedMapManager is not { } manager)
            return;
        var bar = canCraft ? Hud.BuildingBar : null;
        var mayClick = bar is not { IsForAuthor: false };
        if (mayClick && ClickSeenBlock(manager.map) || bar == null)
            return;
        if (bar.MaterialSelected is not { } material)
        {
            bar.AskForMaterial();
            return;
        }
        var target = material is ItemBlock ? manager.map.GetBuildPosition(Aim.Pos, Aim.PrevPos) : Aim.PrevPos;
        var isTaken = manager.map.GetBlock(target).isSolid || manager.meta?.Banners?.Holds(target) == true;
        if (isTaken || !manager.IsValidCraftPosition(target))
            return;

        if (material is ItemArtifact or ItemPainting && !manager.map.HasRoomForDecoration)
        {
            PanelPopupOk.Refuse(VELocalization.Get("decorations_map_full"));
            return;
        }
        var facing = BlockDirectionUtils.ToBlockDirection(-rotationPitch.Forward);
        var isBuilt = material switch
        {
            ItemBlock block => BuildBlock(manager, bar, block, target, facing),
            ItemArtifact artifact => BuildArtifact(manager, bar, artifact, target, facing),
            ItemPainting painting => BuildPainting(manager, bar, painting, target),
            ItemSkin banner => BuildBanner(bar, banner, target),
            _ => false,
        };
        if (isBuilt)
            PlayPutSound(target + new Vector3(0.5f));
    }

    /// <summary>Uses a block, such as a door or a lever, where the player may not build.</summary>
    /// <returns>Whether the block in view had an action.</returns>
    public bool UseSeenBlock()
    {
        var mayUse = !canCraft && canAttack && !Aim.Block.isEmpty;
        if (!mayUse || MapsManager.activedMap is not { } map || !ClickSeenBlock(map))
            return false;
        if (IsThirdPerson)
            _tpvController.ShowUse();
        else
            rig.fpvController.ShowUse();
        return true;
    }

    private static void PlayPutSound(Vector3 place) => VEAudioPlayer.instance?.Play3DSound("put_item", place);

    /// <summary>
    /// Uses the block in view, and returns whether it had an action. Blocks around the player's own body are ignored, because a
    /// door would trap the player.
    /// </summary>
    private bool ClickSeenBlock(Map map) => NetworkRoom.logic?.ClickBlock(map, Aim.Pos) ??
        !IsIntersectedWithBlockPos(Aim.Pos) && Aim.Block.block!.controller.OnClick(map, Aim.Pos, this);

    /// <returns>Whether the block was placed. All methods that build something return this.</returns>
    private bool BuildBlock(MapManager manager, IBuildingBar bar, ItemBlock item, Vector3i cell, BlockDirection facing)
    {
        if (BlocksManager.GetBlock(item.id, item.subId) is not { } block)
            return false;
        var isPillar = false;
        if (block.isSolid && IsIntersectedWithBlockPos(cell))
        {
            facing = facing.Invert();
            if ((FindBridgeCell(manager, facing) ?? FindPillarCell(manager)) is not { } other
                || manager.meta?.Banners?.Holds(other) == true)
            {
                return false;
            }
            isPillar = other == Aim.Pos + Vector3i.up;
            cell = other;
        }
        // A ladder also attaches to the wall in view if the player looks along that wall.
        var isOnWall = cell == Aim.PrevPos && Aim.Normal is { y: 0 } normal && normal != Vector3i.zero;
        if (!Place(facing) && !(isOnWall && Place(BlockDirectionUtils.ToBlockDirection(Aim.Normal))))
        {
            bar.RefuseMaterial();
            return false;
        }
        bar.ConsumeBlock(item, 1);
        return true;

        bool Place(BlockDirection direction)
        {
            var value = block.controller.Create(manager.map, cell, direction) with { subId = item.subId };
            var (min, max) = block.controller.GetCells(value, cell);
            var isInTheWay = block.isSolid && (!isPillar || min != max) && IsIntersectedWithBox(min, max + Vector3i.one);
            return !isInTheWay && Craft(ActionCraftType.PutBlock, cell, $"{item.id},{item.subId},{(int)direction}");
        }
    }

    /// <summary>Returns the cell for extending a bridge, if the player is looking at the block below the own feet.</summary>
    private Vector3i? FindBridgeCell(MapManager manager, BlockDirection way)
    {
        var cell = Aim.Pos + way.ToVector3i();
        var standsOnIt = Vector3i.Floor(position - new Vector3(0, 0.1f, 0)) == Aim.Pos;
        return standsOnIt && IsFreeToBuild(manager, cell) && !IsIntersectedWithBlockPos(cell) ? cell : null;
    }

    /// <summary>
    /// Returns the cell below a player who is jumping above the block in view, if there is room to stand on a new block there.
    /// </summary>
    private Vector3i? FindPillarCell(MapManager manager)
    {
        var cell = Aim.Pos + Vector3i.up;
        var isAbove = Vector3i.Floor(position + new Vector3(0, PillarLift, 0)) == cell + Vector3i.up;
        var hasRoom = manager.IsValidCraftPosition(cell + Vector3i.up * 3);
        return isAbove && hasRoom && IsFreeToBuild(manager, cell) ? cell : null;
    }

    private static bool IsFreeToBuild(MapManager manager, Vector3i cell) =>
        manager.IsValidCraftPosition(cell) && manager.map.GetBlock(cell).isEmpty;

    private bool BuildArtifact(MapManager manager, IBuildingBar bar, ItemArtifact item, Vector3i cell, BlockDirection facing)
    {
        if (!item.IsAvailable)
            return false;
        if (item.PlaceArtifact(manager, cell, facing, Aim.Normal) is not { } artifact)
        {
            bar.RefuseMaterial();
            return false;
        }
        if (manager.map.CheckAndAddArtifactData(item.Artifact.data))
            MsgCraftArtifact.TriggerNetworkEvent(item.Artifact.data);
        if (!manager.map.artifacts_data.ContainsKey(artifact.id))
        {
            PanelPopupOk.Refuse(VELocalization.Get("furniture_map_full"));
            return false;
        }
        if (Place(manager, artifact))
            return true;
        // A region block hides something that is in the way.
        bar.RefuseMaterial();
        return false;
    }

    private bool BuildPainting(MapManager manager, IBuildingBar bar, ItemPainting item, Vector3i cell)
    {
        if (VEPlayerData.Paintings < 1)
        {
            PanelPopupOk.Refuse(VELocalization.Get("no_blank_paintings"));
            return false;
        }
        if (item.PlacePainting(manager.map, cell, Aim.Normal) is not { } painting || !Place(manager, painting))
        {
            bar.RefuseMaterial();
            return false;
        }
        VEPlayerData.Settings.ConsumeShortcutMaterial(item);
        Hud.DoWhenShortcutUpdated();
        TakeUsualItem();
        return true;
    }

    private static bool BuildBanner(IBuildingBar bar, ItemSkin banner, Vector3i cell)
    {
        if (!Craft(ActionCraftType.PutBanner, cell, banner.name))
            return false;
        bar.ConsumeBanner();
        return true;
    }

    private static bool Craft(ActionCraftType type, Vector3i cell, string? parameters = null) =>
        RoomEdits.Do(new NetworkMsgPlayerCraft { type = type, position = cell, parameters = parameters });

    /// <summary>
    /// Adds a decoration to the map. If members of a room share the map, only the master assigns permanent indices; the others use a
    /// temporary one until the master's response.
    /// </summary>
    private static bool Place(MapManager manager, ChunkDecoration decoration)
    {
        var isPermanent = NetworkRoom.IsMasterClient || !RoomEdits.IsShared(manager);
        decoration.index = isPermanent ? manager.map.GetDecorationIndex() : manager.map.GetDecorationIndexLocal();
        return RoomEdits.Do(new NetworkMsgPlayerCraftDecoration
        {
            status = isPermanent ? ActionCraftDecorationStatus.Response : ActionCraftDecorationStatus.Request,
            creator = VEPlayerData.Identify,
            localId = decoration.index,
            decoration = decoration,
        });
    }
}
