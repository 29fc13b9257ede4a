namespace Quorvanel;

/// <summary>A game whose players carry guns that they fire in first person.</summary>
public abstract class LogicBaseWithFpvGuns<TRecord> : RoundLogicWithRecords<TRecord> where TRecord : class, new()
{
    private GunReplay _replay = null!;

    /// <summary>The room's guns, and what they show.</summary>
    public VavoRIdudeAssetsManager assets { get; private set; } = null!;

    private static LocalPlayerFpvController Hand => Player.rig.fpvController;

    public override void InitLogic()
    {
        base.InitLogic();
        assets = new VavoRIdudeAssetsManager();
        _replay = new GunReplay(assets, IsEnemy);
        Hand.PrepareGun = PrepareGun;
        Precompiler.Prepare(
            typeof(GunFpvController), typeof(GunSight), typeof(GunRecoil), typeof(GunReplay), typeof(GunTpvController),
            typeof(VavoRIdudeAssetsManager), typeof(MuzzleFlashes), typeof(BulletTrace), typeof(CasingController), typeof(Blast),
            typeof(AmmoBase), typeof(AmmoGrenade), typeof(AmmoProjectile), typeof(VERaycastPlayer), typeof(FieldReader),
            typeof(ParticlesManager), typeof(ParticleItem), typeof(ParticleKind), typeof(ParticleKinds), typeof(ParticleEmitter),
            typeof(ArmControllerScript), typeof(GunAnimations), typeof(GunMagazine), typeof(MuzzleFlash), typeof(Tilts),
            typeof(BlockRaycast), typeof(BoxRaycast), typeof(MapRaycast), typeof(HitBlockInformation), typeof(PrefabEffects),
            typeof(VEParticlesManager), typeof(HUDDamage), typeof(HUDIndicator), typeof(CameraRig),
            typeof(LocalPlayer), typeof(LocalPlayerFpvController), typeof(Avatar), typeof(HitPlayerInformation));
        // Shots are seen from far away.
        ParticlesManager.instance.SpawnsEverywhere = true;
        // Builds their table now and not at the first shot.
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

    /// <summary>The rounds that fit into a gun's magazine; 0 for no gun.</summary>
    public int GetGunMagBullets(ItemGun? item_gun) => item_gun?.CommonSettings.ammos ?? 0;

    /// <summary>Returns the first-person model of a gun that is taken in hand, ready for use.</summary>
    public GunFpvController? PrepareGun(ItemGun? item_gun)
    {
        var gun = assets.GetGunFpvController(item_gun);
        gun?.PrepareGun();
        return gun;
    }

    /// <summary>Gives a gun its full load.</summary>
    public void PrepareGunAmmo(ItemGun? item_gun)
    {
        if (item_gun?.CommonSettings is { } settings)
            assets.GetGunFpvController(item_gun)?.PrepareGunAmmos(settings.mags - 1, settings.ammos);
    }

    /// <summary>Hurts the enemies in reach, less towards the edge. Those behind the corner of a block are not spared.</summary>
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
        else if (action.isFromLiving)
            _replay.Replay(player, action);
    }

    /// <summary>Drops a crate, in a game that has any.</summary>
    /// <param name="item_id">Names the crate among all that lies on the ground.</param>
    /// <param name="id">The item that it holds.</param>
    protected virtual void SpawnSupply(string item_id, string id, Vector3 from, Vector3 to) { }

    /// <summary>Unless a game has teams, everybody fights everybody.</summary>
    protected override bool AreEnemies(PlayerBase attacker, PlayerBase other) => true;

    private void ReceiveSupply(NetworkMsgPlayerLogicRelated action)
    {
        var fields = new FieldReader(action.parameters, ',');
        var isRead = fields.TryRead(out string crate) & fields.TryRead(out string item) & fields.TryRead(out float height);
        var ground = action.position with { Y = height };
        if (isRead && PeerLimits.IsPlace(ground) && action.isFromMaster)
            SpawnSupply(crate, item, action.position, ground);
    }
}
