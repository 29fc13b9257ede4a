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

    private Vector3 SeenCenter => _seeBlockPos + new Vector3(0.5f);

    /// <summary>Executes the action of the attack button, which depends on the held item and on the target.</summary>
    public void Attack()
    {
        if (MapsManager.activedMapManager is not { } manager)
            return;
        var weapon = equipedItem as ItemWeapon;
        if (_seeNpc != null)
            TalkTo(_seeNpc.meta);
        else if (weapon is { IsFireworks: true })
            LightFireworks(manager.map);
        else if (weapon?.AmmoId is { } ammo)
            Launch(ItemWeaponsManager.GetWeapon(ammo));
        else if (_seeRemotePlayer is { } hit)
            Strike(hit);
        else if (_seeBlockData.hasValue && canCraft)
            BreakSeenBlock(manager, weapon);
        else if (_seeBlockData.hasValue)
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
        if (!hasFireworks || _seeBlockData.isEmpty || !map.CanPutFireworks(_seeBlockPrevPos))
        {
            Hud.messages.AddSystemMessage(VELocalization.Get(hasFireworks ? "fw_err" : "fw_no"));
            return;
        }
        VEPlayerData.Items.ConsumeFireworks();
        var show = FireworksManager.CreateShow(standOnMap, _seeBlockPrevPos);
        FireworksManager.PlayFireworks(show);
        AddNetworkMsgAction(show);
        PlayPutSound(_seeBlockPrevPos + new Vector3(0.5f));
        TakeUsualItem();
    }

    private void Launch(ItemWeapon ammo)
    {
        if (!GameRules.Current.HasAmmo(ammo))
            return;
        if (GameRules.Current.ConsumeAmmo(ammo))
            Hud.DoWhenShortcutUpdated();
        var shot = new NetworkMsgPlayerActionFire { itemId = ammo.id, position = _seeRay.Origin, direction = _seeRay.Direction };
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
        if (Hud.BuildingBar == null || !manager.IsValidCraftPosition(_seeBlockPos))
            return;
        if (_seeBlockData.blockID == BlockId.Artifact)
            BreakDecoration(manager.map, manager.map.GetArtifact(_seeBlockPos));
        else if (_seeBlockData.blockID == BlockId.Decoration)
            BreakDecoration(manager.map, manager.map.GetDecoration(_seeBlockPos));
        else if (_seeBlockData.blockID == BlockId.Barrier)
            return;
        else if (WearDown(tool))
            BreakBlock(manager.map);
        else
            RaiseDust(manager.map, _seeBlockData);
    }

    /// <summary>Returns whether this blow breaks the block in view. Hard blocks need blows until their time is over.</summary>
    private bool WearDown(ItemWeapon? tool)
    {
        var mayBreak = GameRules.Current.LetsBreak(VEPlayerData.Identify, _seeBlockPos);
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
        if (_breaking?.Pos != _seeBlockPos)
            _breaking = new Breaking(_seeBlockPos, Time.Real, _seeBlockData.block!.hardness * (1 - saving));
        return _breaking.Value.Progress >= 1;
    }

    private void BreakBlock(Map map)
    {
        PlayBreakSound(_seeBlockData, volume: 1);
        Craft(ActionCraftType.Destroy, _seeBlockPos);
        Splinter(map, _seeBlockData);
        CleanHardnessStatus();
    }

    private void BreakDecoration(Map map, ChunkDecoration? decoration)
    {
        if (decoration == null || Map.IsTemporary(decoration)
            || !Craft(ActionCraftType.DestroyFurniture, _seeBlockPos, $"{decoration.index}"))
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
        if (_seeBlockData.blockID != BlockId.Decoration)
            RaiseDust(map, _seeBlockData);
        else if (map.GetDecoration(_seeBlockPos) is ChunkDecorationPainting)
            RaiseDust(map, FrameWood);
    }

    /// <summary>Hangs up a painting that stays until the room is closed, and never becomes part of the map.</summary>
    private bool HangPainting(Map map, ItemPainting item)
    {
        if (VEPlayerData.Paintings < 1 || item.PlacePainting(map, _seeBlockPrevPos, SeenNormal) is not { } painting)
            return false;
        var action = new NetworkMsgPlayerActionPutPainting
        {
            standOnMap = standOnMap,
            albumId = painting.albumId,
            paintingId = painting.paintingId,
            light = painting.light,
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
        ParticlesManager.instance.SpawnBlockCrackParticle(map, _seeBlockPos, material.blockID, material.subId);

    private void PlayBreakSound(DataBlock material, float volume) =>
        VEAudioPlayer.instance?.Play3DSound(_breakSounds[(int)material.block!.audio], SeenCenter, volume);

    private void RaiseDust(Map map, DataBlock material)
    {
        PlayBreakSound(material, BlowVolume);
        ParticlesManager.instance.SpawnBlockDustParticle(map, _seeBlockPos, SeenNormal, material.blockID, material.subId);
        AddNetworkMsgAction(new NetworkMsgPlayerActionBlockDust
        {
            blockPos = _seeBlockPos,
            normal = SeenNormal,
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
