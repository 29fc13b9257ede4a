namespace Quorvanel;

/// <summary>A snowball: an image that faces the camera, and bursts when it hits something.</summary>
public sealed class AmmoSnowball() : AmmoBase(speed: 52, damage: 20)
{
    private const float Size = 0.35f;

    private static readonly string[] _hitSounds = ["hit1", "hit2", "hit3"];

    private readonly Color32[] _corners = new Color32[4];
    private int _updates;

    /// <summary>The id of the thrown weapon, which selects the colour.</summary>
    public int SnowballID { get; set; }

    public override void Launch(Vector3 position, Vector3 forward, PlayerBase owner)
    {
        base.Launch(position, forward, owner);
        _updates = 0;
    }

    protected override void OnItemUpdated()
    {
        // The snowball is hidden in its first frame, in which it would fill the thrower's view.
        if (++_updates > 1)
            Model ??= (ItemWeaponsManager.GetWeapon(SnowballID) as ItemDefault2D)?.CreateRenderer2D(Transform);
        if (Model == null || VECamera.cameraTransform is not { } camera)
            return;
        Model.scale = new Vector3(Size);
        Model.rotation = camera.Rotation;
        var grey = (byte)(VELightMap.GetEnvironmentColorNoAdjust(position) * byte.MaxValue);
        Array.Fill(_corners, new Color32(grey, grey, grey));
        Model.Colors = _corners;
    }

    protected override void OnHitBlock(HitBlockInformation hit, Vector3 direction) => Burst(hit.Position, hit.Normal);

    protected override void OnHitPlayer(HitPlayerInformation hit) => Burst(hit.hitPosition, hit.hitNormal);

    private void Burst(Vector3 place, Vector3 normal)
    {
        EndIn(0);
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, place);
        ParticlesManager.instance.SpawnSnowballCrackParticle(MapsManager.activedMap, place, normal, SnowballID);
    }
}
