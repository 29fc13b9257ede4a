namespace Quorvanel;

/// <summary>An arrow. It is so fast that only its sparks are visible, and sticks in a block for a while.</summary>
public sealed class AmmoArrow() : AmmoBase(speed: 122, damage: 36)
{
    private const float StuckSeconds = 4;

    private static readonly string[] _hitSounds = ["bowhit1", "bowhit2", "bowhit3", "bowhit4"];

    /// <summary>The rotation that makes the arrow's tip point forward. In the texture the arrow lies on the diagonal.</summary>
    private static readonly Quaternion _tipForward = Rotation.FromEuler(0, -90, -45);

    protected override void OnItemUpdated()
    {
        if (IsFlying)
            ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, ParticleType.crit, position, Vector3.Zero);
    }

    protected override void OnHitBlock(HitBlockInformation hit, Vector3 direction)
    {
        EndIn(StuckSeconds);
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, hit.Position);
        ParticlesManager.instance.SpawnBlockImpactDustParticle(MapsManager.activedMap, hit.Position, hit.Normal, hit.Block);
        Model = ItemWeaponsManager.GetWeapon(WeaponId.Arrow).CreateRenderer(Transform);
        if (Model == null)
            return;
        Model.scale = new Vector3(0.5f);
        Model.position = hit.Position - direction * 0.1f;
        Model.rotation = Rotation.About(direction, GameRandom.Shared.Between(0, 360)) * Rotation.Look(direction) * _tipForward;
        Model.EnvironmentLight = VELightMap.GetEnvironmentColorNoAdjust(Model.position);
    }

    protected override void OnHitPlayer(HitPlayerInformation hit) =>
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, hit.hitPosition);
}
