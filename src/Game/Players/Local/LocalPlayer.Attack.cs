namespace Quorvanel;

/// <content>The attack: on players, with what is shot and thrown, and on blocks.</content>
public partial class LocalPlayer
{
    /// <summary>Paintings and artifacts splinter like these planks.</summary>
    public static readonly DataBlock FrameWood = new(BlockId.Planks) { subId = 3 };

    /// <summary>By <see cref="AudioDestroy"/>.</summary>
    private static readonly string[] _breakSounds = ["break_wood", "break_glass", "break_plant", "break_stone", "break_iron"];

    private Breaking? _breaking;

    /// <summary>How he swings his arm with what he holds.</summary>
    public ActionAnimationType SwingType => Avatar.SwingOf(equipedItem);

    private Vector3 SeenCenter => _seeBlockPos + new Vector3(0.5f);

    /// <summary>Does what the attack button does with what he holds, to what he aims at.</summary>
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
            KnockOnSeenBlock(manager.map);
    }

    /// <summary>Tells the room of a hit, with the damage that the game makes of it.</summary>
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

    /// <summary>Lets the others see him swing his arm.</summary>
    public void RegisterAttackAnimation() => AddNetworkMsgAction(new NetworkMsgPlayerActionAnimation { type = SwingType });

    /// <summary>A block that he has begun to break is whole again.</summary>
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
            BreakDecoration(manager, manager.map.GetArtifact(_seeBlockPos));
        else if (_seeBlockData.blockID == BlockId.Decoration)
            BreakDecoration(manager, manager.map.GetDecoration(_seeBlockPos));
        else if (_seeBlockData.blockID == BlockId.Barrier)
            return;
        else if (WearDown(tool))
            BreakBlock(manager);
        else
            RaiseDust(manager.map, _seeBlockData);
    }

    /// <summary>Whether this stroke breaks the aimed block. A hard one takes strokes until its time has passed.</summary>
    private bool WearDown(ItemWeapon? tool)
    {
        var saving = tool?.damageBlock ?? 0;
        if (!GameRules.Current.LetsBreak(VEPlayerData.Identify, _seeBlockPos) || canHardness && VEMath.IsZero(saving))
        {
            CleanHardnessStatus();
            return false;
        }
        if (!canHardness)
            return true;
        if (_breaking?.Pos != _seeBlockPos)
            _breaking = new Breaking(_seeBlockPos, Time.Real, _seeBlockData.block!.hardness * (1 - saving));
        return _breaking.Value.Progress >= 1;
    }

    private void BreakBlock(MapManager manager)
    {
        VEAudioPlayer.instance?.Play3DSound(_breakSounds[(int)_seeBlockData.block!.audio], SeenCenter);
        manager.SetBlockAndRebuild(_seeBlockPos, DataBlock.empty);
        Splinter(manager.map, _seeBlockData);
        AddNetworkMsgAction(new NetworkMsgPlayerCraft { type = ActionCraftType.Destroy, position = _seeBlockPos });
        CleanHardnessStatus();
    }

    private void BreakDecoration(MapManager manager, ChunkDecoration? decoration)
    {
        if (decoration == null)
            return;
        if (decoration is ChunkDecorationArtifact artifact)
            manager.DestroyArtifactAndRebuild(artifact);
        else
            manager.DestroyDecorationAndRebuild(decoration);
        if (decoration is ChunkDecorationArtifact or ChunkDecorationPainting)
            Splinter(manager.map, FrameWood);
        VEAudioPlayer.instance?.Play3DSound("break_wood", decoration.position);
        AddNetworkMsgAction(new NetworkMsgPlayerCraft
        {
            type = ActionCraftType.DestroyFurniture,
            position = _seeBlockPos,
            parameters = $"{decoration.index}",
        });
    }

    /// <summary>Who may not build opens doors with the attack, hangs the painting that he holds, or raises dust.</summary>
    private void KnockOnSeenBlock(Map map)
    {
        if (ClickSeenBlock(map) || equipedItem is ItemPainting painting && HangForTheRoom(map, painting))
            return;
        if (_seeBlockData.blockID != BlockId.Decoration)
            RaiseDust(map, _seeBlockData);
        else if (map.GetDecoration(_seeBlockPos) is ChunkDecorationPainting)
            RaiseDust(map, FrameWood);
    }

    /// <summary>The painting is no part of the map: it stays as long as the room does.</summary>
    private bool HangForTheRoom(Map map, ItemPainting item)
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

    private void RaiseDust(Map map, DataBlock material)
    {
        ParticlesManager.instance.SpawnBlockDustParticle(map, _seeBlockPos, SeenNormal, material.blockID, material.subId);
        AddNetworkMsgAction(new NetworkMsgPlayerActionBlockDust
        {
            blockPos = _seeBlockPos,
            normal = SeenNormal,
            blockId = material.blockID,
            blockCategory = material.subId,
        });
    }

    /// <summary>A hard block that is being broken: since when, and how many seconds it takes.</summary>
    private readonly record struct Breaking(Vector3i Pos, double Start, float Seconds)
    {
        public float Progress => VEMath.IsZero(Seconds) ? 1 : (float)(Time.Real - Start) / Seconds;
    }
}
