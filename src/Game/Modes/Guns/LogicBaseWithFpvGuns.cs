namespace Quorvanel;

/// <summary>The base for games in which players fire guns in first-person view.</summary>
public abstract class LogicBaseWithFpvGuns<TRecord> : RoundLogicWithRecords<TRecord> where TRecord : class, new()
{
    private GunReplay _replay = null!;

    /// <summary>The models and effects of the room's guns.</summary>
    public VavoRIdudeAssetsManager assets { get; private set; } = null!;

    private static LocalPlayerFpvController Hand => Player.rig.fpvController;

    public override void InitLogic()
    {
        base.InitLogic();
        assets = new VavoRIdudeAssetsManager();
        _replay = new GunReplay(assets);
        Hand.PrepareGun = PrepareGun;
        Precompiler.Prepare(
            typeof(GunFpvController), typeof(GunSight), typeof(GunRecoil), typeof(GunReplay), typeof(GunTpvController),
            typeof(VavoRIdudeAssetsManager), typeof(MuzzleFlashes), typeof(BulletTrace), typeof(CasingController), typeof(Blast),
            typeof(AmmoBase), typeof(AmmoGrenade), typeof(AmmoProjectile), typeof(VERaycastPlayer), typeof(FieldReader),
            typeof(ParticlesManager), typeof(ParticleItem), typeof(ParticleKind), typeof(ParticleKinds), typeof(ParticleEmitter),
            typeof(ArmControllerScript), typeof(GunAnimations), typeof(GunMagazine), typeof(MuzzleFlash), typeof(Tilts),
            typeof(BlockRaycast), typeof(BoxRaycast), typeof(MapRaycast), typeof(HitBlockInformation), typeof(PrefabEffects),
            typeof(VEParticlesManager), typeof(HUDDamage), typeof(HUDIndicator), typeof(CameraRig),
            typeof(LocalPlayer), typeof(LocalPlayerFpvController), typeof(Avatar), typeof(HitPlayerInformation),
            typeof(PlayerBase), typeof(RemotePlayer), typeof(PeerLimits), typeof(CharacterMotor), typeof(CreatureBody),
            typeof(AvatarBody), typeof(MobMotor), typeof(HUDDamageIndicator), typeof(ItemGun), typeof(GunEntry),
            typeof(kickbackSettings), typeof(accuracySettings));
        // Shots must be visible from far away.
        ParticlesManager.instance.SpawnsEverywhere = true;
        // Create the table of particles now, because doing so at the first shot would drop frames.
        _ = ParticleKinds.Of(ParticleType.cloud);
    }

    public override void CleanLogic()
    {
        base.CleanLogic();
        Hand.CleanVEComponent();
        Hand.PrepareGun = null;
        ParticlesManager.instance.SpawnsEverywhere = false;
        assets.CleanUp();
    }

    /// <summary>Returns the first-person model for a gun in hand, ready for use.</summary>
    public GunFpvController? PrepareGun(ItemGun? item_gun)
    {
        var gun = assets.GetGunFpvController(item_gun);
        gun?.PrepareGun();
        return gun;
    }

    /// <summary>Loads a gun and its spare magazines. All but the gun's own magazine are full.</summary>
    /// <param name="rounds">The number of rounds; null for as many as a new gun has.</param>
    public void PrepareGunAmmo(ItemGun gun, int? rounds = null)
    {
        var (size, magazines) = (gun.CommonSettings.ammos, gun.CommonSettings.mags);
        if (size == 0)
            return;
        var total = rounds ?? size * magazines;
        var spares = Math.Clamp((total - 1) / size, 0, magazines);
        assets.GetGunFpvController(gun)?.PrepareGunAmmos(spares, Math.Clamp(total - spares * size, 0, size));
    }

    /// <summary>
    /// Damages the enemies within the radius of an explosion, less towards the edge. Blocks give no protection.
    /// </summary>
    public override void HandleExplorsionHitPlayers(Vector3 center, float radius, float damage)
    {
        foreach (var victim in PlayersManager.GetRemotePlayers(other => CanBeHit(Player, other)))
        {
            var distance = Vector3.Distance(center, victim.position);
            if (distance > radius || new Segment(center, victim.position + Vector3.UnitY).Enter(victim.boundingBox) is not { } point)
                continue;
            GunFpvController.HitPlayer(new HitPlayerInformation(victim, point, center - point), damage * (1 - distance / radius));
        }
    }

    public override void HandleLogicRelatedAction(RemotePlayer player, NetworkMsgPlayerLogicRelated action)
    {
        if (status != GameStatus.Playing)
            return;
        if (action.action == (byte)VavoRIdudeAction.SpawnSupply)
            ReceiveSupply(action);
        else if (action.isFromLiving || _replay.IsLateBlast(player, action))
            _replay.Replay(player, action);
    }

    /// <summary>Drops a crate, in games that have crates.</summary>
    /// <param name="item_id">The unique id of the crate among all items on the ground.</param>
    /// <param name="id">The id of the item in the crate.</param>
    protected virtual void SpawnSupply(string item_id, string id, Vector3 from, Vector3 to) { }

    private void ReceiveSupply(NetworkMsgPlayerLogicRelated action)
    {
        var fields = new FieldReader(action.parameters, ',');
        var isRead = fields.TryRead(out string crate) & fields.TryRead(out string item) & fields.TryRead(out float height);
        var ground = action.position with { Y = height };
        if (isRead && PeerLimits.IsPlace(ground) && action.isFromMaster)
            SpawnSupply(crate, item, action.position, ground);
    }
}
