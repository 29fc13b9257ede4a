namespace Quorvanel;

/// <content>Attacks players, shoots and throws, and breaks blocks.</content>
public partial class LocalPlayer
{
    /// <summary>The volume of a blow that does not break the block.</summary>
    private const float BlowVolume = 0.3f;

    /// <summary>The material whose splinters are shown for paintings and artifacts.</summary>
    public static readonly DataBlock FrameWood = new(BlockId.Planks) { subId = 3 };

    /// <summary>The sounds of breaking blocks, by <see cref="AudioDestroy"/>.</summary>
    private static readonly string[] _breakSounds = ["break_wood", "break_glass", "break_plant", "break_stone", "break_iron"];

    private Breaking? _breaking;

    /// <summary>The motion of the arm for an attack with the held item.</summary>
    public ActionAnimationType SwingType => Avatar.SwingOf(equipedItem);

    /// <summary>Executes the action of the attack button, which depends on the held item and on the target.</summary>
    public void Attack()
    {
        if (MapsManager.activedMapManager is not { } manager)
            return;
        var weapon = equipedItem as ItemWeapon;
        if (Aim.Npc is { } character)
            TalkTo(character.meta);
        else if (weapon is { IsFireworks: true })
            LightFireworks(manager.map);
        else if (weapon?.AmmoId is { } ammo)
            Launch(ItemWeaponsManager.GetWeapon(ammo));
        else if (Aim.Player is { } hit)
            Strike(hit);
        else if (Aim.Block.hasValue && canCraft)
            BreakSeenBlock(manager, weapon);
        else if (Aim.Block.hasValue)
            HitSeenBlock(manager.map);
    }

    /// <summary>Sends a hit to the room, with the damage according to the game's rules.</summary>
    public void RegisterAttackPlayerAction(float damage, HitPlayerInformation hitPlayer)
    {
        if (GameRules.Current.GetDealtDamage(this, damage) is not { } dealt)
            return;
        AddNetworkMsgAction(new NetworkMsgPlayerActionAttack
        {
            playerId = hitPlayer.player.identify,
            damage = dealt,
            hitPos = hitPlayer.hitPosition,
            hitNormal = hitPlayer.hitNormal,
        });
    }

    /// <summary>Shows the motion of the attacking arm to the other players.</summary>
    public void RegisterAttackAnimation() => AddNetworkMsgAction(new NetworkMsgPlayerActionAnimation { type = SwingType });

    /// <summary>Resets the progress of breaking a block.</summary>
    public void CleanHardnessStatus() => _breaking = null;

    private static void TalkTo(MapNpcMeta npc)
    {
        if (string.IsNullOrEmpty(npc.open_panel) || !PanelsManager.instance.CheckName(npc.open_panel))
            return;
        Hud.active = false;
        string[]? parameters = string.IsNullOrEmpty(npc.open_panel_parameters) ? null : [npc.open_panel_parameters];
        PanelsManager.ShowUIPanel(npc.open_panel, null, parameters);
    }

    private void LightFireworks(Map map)
    {
        var hasFireworks = VEPlayerData.Items.GetFireworksCount() > 0;
        if (!hasFireworks || Aim.Block.isEmpty || !map.CanPutFireworks(Aim.PrevPos))
        {
            Hud.messages.AddSystemMessage(VELocalization.Get(hasFireworks ? "fw_err" : "fw_no"));
            return;
        }
        VEPlayerData.Items.ConsumeFireworks();
        var show = FireworksManager.CreateShow(standOnMap, Aim.PrevPos);
        FireworksManager.PlayFireworks(show);
        AddNetworkMsgAction(show);
        PlayPutSound(Aim.PrevPos + new Vector3(0.5f));
        TakeUsualItem();
    }

    private void Launch(ItemWeapon ammo)
    {
        if (!GameRules.Current.HasAmmo(ammo))
            return;
        if (GameRules.Current.ConsumeAmmo(ammo))
            Hud.DoWhenShortcutUpdated();
        var shot = new NetworkMsgPlayerActionFire { itemId = ammo.id, position = Aim.Ray.Origin, direction = Aim.Ray.Direction };
        AmmosManager.LaunchAmmo(shot, this);
        AddNetworkMsgAction(shot);
    }

    private void Strike(HitPlayerInformation hit)
    {
        if (GameRules.Current.GetMeleeDamage(equipedItem) is not { } damage)
            return;
        hit.player.OnHitted(this, hit.hitPosition, hit.hitNormal);
        RegisterAttackPlayerAction(damage, hit);
    }

    private void BreakSeenBlock(MapManager manager, ItemWeapon? tool)
    {
        if (Hud.BuildingBar == null || !manager.IsValidCraftPosition(Aim.Pos))
            return;
        if (Aim.Block.blockID == BlockId.Artifact)
            BreakDecoration(manager.map, manager.map.GetArtifact(Aim.Pos));
        else if (Aim.Block.blockID == BlockId.Decoration)
            BreakDecoration(manager.map, manager.map.GetDecoration(Aim.Pos));
        else if (Aim.Block.blockID == BlockId.Barrier)
            return;
        else if (WearDown(tool))
            BreakBlock(manager.map);
        else
            RaiseDust(manager.map, Aim.Block);
    }

    /// <summary>Returns whether this blow breaks the block in view. Hard blocks need blows until their time is over.</summary>
    private bool WearDown(ItemWeapon? tool)
    {
        var mayBreak = GameRules.Current.LetsBreak(VEPlayerData.Identify, Aim.Pos);
        if (mayBreak && !canHardness)
            return true;
        var saving = tool?.damageBlock ?? 0;
        if (!mayBreak || VEMath.IsZero(saving))
        {
            if (mayBreak)
                Hud.BuildingBar?.AskForTool();
            CleanHardnessStatus();
            return false;
        }
        if (_breaking?.Pos != Aim.Pos)
            _breaking = new Breaking(Aim.Pos, Time.Real, Aim.Block.block!.hardness * (1 - saving));
        return _breaking.Value.Progress >= 1;
    }

    private void BreakBlock(Map map)
    {
        PlayBreakSound(Aim.Block, volume: 1);
        Craft(ActionCraftType.Destroy, Aim.Pos);
        Splinter(map, Aim.Block);
        CleanHardnessStatus();
    }

    private void BreakDecoration(Map map, ChunkDecoration? decoration)
    {
        if (decoration == null || Map.IsTemporary(decoration)
            || !Craft(ActionCraftType.DestroyFurniture, Aim.Pos, $"{decoration.index}"))
        {
            return;
        }
        Splinter(map, FrameWood);
        VEAudioPlayer.instance?.Play3DSound("break_wood", decoration.position);
    }

    /// <summary>
    /// Handles an attack on a block by a player who may not build: it uses the block, hangs up the held painting, or raises dust.
    /// </summary>
    private void HitSeenBlock(Map map)
    {
        if (ClickSeenBlock(map) || equipedItem is ItemPainting painting && HangPainting(map, painting))
            return;
        if (Aim.Block.blockID != BlockId.Decoration)
            RaiseDust(map, Aim.Block);
        else if (map.GetDecoration(Aim.Pos) is ChunkDecorationPainting)
            RaiseDust(map, FrameWood);
    }

    /// <summary>Hangs up a painting that stays until the room is closed, and never becomes part of the map.</summary>
    private bool HangPainting(Map map, ItemPainting item)
    {
        if (VEPlayerData.Paintings < 1)
            return false;
        // The other players see a block in the cell of a hider who stands still.
        if (item.PlacePainting(map, Aim.PrevPos, Aim.Normal) is not { } painting
            || appearanceType == Appearance.StaticBlock && painting.Covers(FeetCell))
        {
            Hud.shortcuts.ShowLabel(VELocalization.Get("cannot_place"), NoticeSeconds);
            return false;
        }
        var action = new NetworkMsgPlayerActionPutPainting
        {
            standOnMap = standOnMap,
            albumId = painting.albumId,
            paintingId = painting.paintingId,
            position = painting.position,
            forward = painting.forward,
            blockMin = painting.blockMin,
            blockMax = painting.blockMax,
            author = identify,
            isUnderWay = true,
        };
        AddNetworkMsgAction(action);
        NetworkRoom.logic?.AddPutPaintingAction(action);
        PlayPutSound(painting.position);
        VEPlayerData.Paintings--;
        TakeUsualItem();
        return true;
    }

    private void Splinter(Map map, DataBlock material) =>
        ParticlesManager.instance.SpawnBlockCrackParticle(map, Aim.Pos, material.blockID, material.subId);

    private void PlayBreakSound(DataBlock material, float volume) =>
        VEAudioPlayer.instance?.Play3DSound(_breakSounds[(int)material.block!.audio], Aim.Center, volume);

    private void RaiseDust(Map map, DataBlock material)
    {
        PlayBreakSound(material, BlowVolume);
        ParticlesManager.instance.SpawnBlockDustParticle(map, Aim.Pos, Aim.Normal, material.blockID, material.subId);
        AddNetworkMsgAction(new NetworkMsgPlayerActionBlockDust
        {
            blockPos = Aim.Pos,
            normal = Aim.Normal,
            blockId = material.blockID,
            blockCategory = material.subId,
        });
    }

    /// <summary>The hard block that is being broken, with the time of the first blow and the seconds that it takes.</summary>
    private readonly record struct Breaking(Vector3i Pos, double Start, float Seconds)
    {
        public float Progress => VEMath.IsZero(Seconds) ? 1 : (float)(Time.Real - Start) / Seconds;
    }
}
