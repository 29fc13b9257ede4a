namespace Quorvanel;

/// <content>Using blocks, and placing blocks, artifacts, paintings and banners.</content>
public partial class LocalPlayer
{
    /// <summary>Who jumps to within this of the top of a new block is lifted the rest of the way.</summary>
    private const float PillarLift = 0.45f;

    /// <summary>Does what the build button does: uses the aimed block, or puts the chosen material against it.</summary>
    public void Build()
    {
        if (_seeBlockData.isEmpty || MapsManager.activedMapManager is not { } manager)
            return;
        var bar = canCraft ? Hud.BuildingBar : null;
        var mayClick = bar is not { IsForAuthor: false };
        if (mayClick && ClickSeenBlock(manager.map) || bar?.MaterialSelected is not { } material)
            return;
        var target = material is ItemBlock ? manager.map.GetBuildPosition(_seeBlockPos, _seeBlockPrevPos) : _seeBlockPrevPos;
        if (!manager.IsValidCraftPosition(target) || manager.map.GetBlock(target).isSolid || manager.meta?.Banners?.Holds(target) == true)
            return;

        PlayPutSound(target + new Vector3(0.5f));
        var facing = BlockDirectionUtils.ToBlockDirection(-rotationPitch.Forward);
        switch (material)
        {
            case ItemBlock block:
                BuildBlock(manager, bar, block, target, facing);
                break;
            case ItemArtifact artifact when manager.map.HasRoomForDecoration:
                BuildArtifact(manager, artifact, target, facing);
                break;
            case ItemPainting painting when manager.map.HasRoomForDecoration:
                BuildPainting(manager, painting, target);
                break;
            case ItemSkin banner:
                manager.meta?.PlaceBanner(banner.name, target);
                bar.ConsumeBanner();
                SendCraft(ActionCraftType.PutBanner, target, banner.name);
                break;
        }
    }

    /// <summary>Where the player may not build, doors and levers can still be used.</summary>
    /// <returns>Whether the aimed block did something.</returns>
    public bool UseSeenBlock()
    {
        var mayUse = !canCraft && canAttack && IsAlive && !_seeBlockData.isEmpty;
        if (!mayUse || MapsManager.activedMap is not { } map || !ClickSeenBlock(map))
            return false;
        if (IsThirdPerson)
            _tpvController.ShowUse();
        else
            rig.fpvController.ShowUse();
        return true;
    }

    private static void PlayPutSound(Vector3 place) => VEAudioPlayer.instance?.Play3DSound("put_item", place);

    /// <summary>Whether the aimed block did something. One that he stands in is left alone: a door would trap him.</summary>
    private bool ClickSeenBlock(Map map) => NetworkRoom.logic?.ClickBlock(map, _seeBlockPos) ??
        !IsIntersectedWithBlockPos(_seeBlockPos) && _seeBlockData.block!.controller.OnClick(map, _seeBlockPos, this);

    private void BuildBlock(MapManager manager, IBuildingBar bar, ItemBlock item, Vector3i cell, BlockDirection facing)
    {
        if (BlocksManager.GetBlock(item.id, item.subId) is not { } block)
            return;
        var isPillar = false;
        if (block.isSolid && IsIntersectedWithBlockPos(cell))
        {
            facing = facing.Invert();
            if ((FindBridgeCell(manager, facing) ?? FindPillarCell(manager)) is not { } other || manager.meta?.Banners?.Holds(other) == true)
                return;
            isPillar = other == _seeBlockPos + Vector3i.up;
            cell = other;
        }
        // A ladder hangs on the wall that is aimed at, also when he looks along that wall.
        var isOnWall = cell == _seeBlockPrevPos && SeenNormal is { y: 0 } normal && normal != Vector3i.zero;
        if (!Place(facing) && !(isOnWall && Place(BlockDirectionUtils.ToBlockDirection(SeenNormal))))
            return;
        bar.ConsumeBlock(item, 1);

        bool Place(BlockDirection direction)
        {
            var value = block.controller.Create(manager.map, cell, direction) with { subId = item.subId };
            var (min, max) = block.controller.GetCells(value, cell);
            var isInTheWay = block.isSolid && (!isPillar || min != max) && IsIntersectedWithBox(min, max + Vector3i.one);
            if (isInTheWay || !manager.SetBlockAndRebuild(cell, value))
                return false;
            SendCraft(ActionCraftType.PutBlock, cell, $"{item.id},{item.subId},{(int)direction}");
            return true;
        }
    }

    /// <summary>Who aims at the block below his feet builds on from it, the way he looks.</summary>
    private Vector3i? FindBridgeCell(MapManager manager, BlockDirection way)
    {
        var cell = _seeBlockPos + way.ToVector3i();
        var standsOnIt = Vector3i.Floor(position - new Vector3(0, 0.1f, 0)) == _seeBlockPos;
        return standsOnIt && IsFreeToBuild(manager, cell) && !IsIntersectedWithBlockPos(cell) ? cell : null;
    }

    /// <summary>Who jumps above the block that he aims at builds below his feet, as long as there is room to stand.</summary>
    private Vector3i? FindPillarCell(MapManager manager)
    {
        var cell = _seeBlockPos + Vector3i.up;
        var isAbove = Vector3i.Floor(position + new Vector3(0, PillarLift, 0)) == cell + Vector3i.up;
        var hasRoom = manager.IsValidCraftPosition(cell + Vector3i.up * 3);
        return isAbove && hasRoom && IsFreeToBuild(manager, cell) ? cell : null;
    }

    private static bool IsFreeToBuild(MapManager manager, Vector3i cell) =>
        manager.IsValidCraftPosition(cell) && manager.map.GetBlock(cell).isEmpty;

    private void BuildArtifact(MapManager manager, ItemArtifact item, Vector3i cell, BlockDirection facing)
    {
        if (!item.IsAvailable || item.PlaceArtifact(manager, cell, facing, SeenNormal) is not { } artifact)
            return;
        if (manager.map.CheckAndAddArtifactData(item.Artifact.data))
            MsgCraftArtifact.TriggerNetworkEvent(item.Artifact.data);
        if (!manager.map.artifacts_data.ContainsKey(artifact.id))
        {
            PanelPopupOk.Refuse(VELocalization.Get("furniture_map_full"));
            return;
        }
        artifact.index = GetDecorationIndex(manager.map);
        manager.SetArtifactAndRebuild(artifact);
        SendDecoration(artifact);
    }

    private void BuildPainting(MapManager manager, ItemPainting item, Vector3i cell)
    {
        if (VEPlayerData.Paintings < 1)
        {
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("no_blank_paintings")]);
            return;
        }
        if (item.PlacePainting(manager.map, cell, SeenNormal) is not { } painting)
            return;
        VEPlayerData.Settings.ConsumeShortcutMaterial(item);
        Hud.DoWhenShortcutUpdated();
        TakeUsualItem();
        painting.index = GetDecorationIndex(manager.map);
        manager.SetDecorationAndRebuild(painting);
        SendDecoration(painting);
    }

    /// <summary>In a room only the master hands out lasting ones. The others' hold until he has answered.</summary>
    private static int GetDecorationIndex(Map map) =>
        !NetworkLobby.IsConnected || NetworkRoom.IsMasterClient ? map.GetDecorationIndex() : map.GetDecorationIndexLocal();

    private void SendCraft(ActionCraftType type, Vector3i cell, string parameters) =>
        AddNetworkMsgAction(new NetworkMsgPlayerCraft { type = type, position = cell, parameters = parameters });

    private void SendDecoration(ChunkDecoration decoration) => AddNetworkMsgAction(new NetworkMsgPlayerCraftDecoration
    {
        status = NetworkRoom.IsMasterClient ? ActionCraftDecorationStatus.Response : ActionCraftDecorationStatus.Request,
        creator = VEPlayerData.Identify,
        localId = decoration.index,
        decoration = decoration,
    });
}
