namespace Quorvanel;

/// <summary>Makes a dead body without an animation of its own fall over in a cloud of sparks, and stay down.</summary>
public sealed class DeathTumble(Transform node)
{
    public const float Degrees = 80;

    private const float Seconds = 1.2f;
    private const float StandUpRate = 5;
    private const int Sparks = 20;

    private double? _start;
    private Quaternion _upright;
    private Vector3 _axis;

    /// <summary>
    /// Starts the fall to the side, which also suits long animals. Only players on the same map see the sparks.
    /// </summary>
    public void Start(PlayerBase player)
    {
        _start = Time.Real;
        _upright = node.Rotation;
        _axis = player.rotationYaw.Forward;
        if (player.standOnMap == PlayersManager.localPlayer?.standOnMap)
            QueueSparks(player.position);
    }

    public void Update()
    {
        if (_start is not { } start)
            return;
        var share = (float)(Time.Real - start) / Seconds;
        node.Rotation = Rotation.About(_axis, VEEase.CubicIn(0, Degrees, share)) * _upright;
        KeepAboveGround();
        if (share >= 1)
            _start = null;
    }

    /// <summary>Turns the body a step back from lying to standing. Called each frame.</summary>
    public void StandUp()
    {
        node.EaseTo(Quaternion.Identity, StandUpRate);
        if (node.LocalPosition != Vector3.Zero)
            node.LocalPosition = VEMath.MoveTowards(node.LocalPosition, Vector3.Zero, StandUpRate * Time.Delta);
    }

    /// <summary>Makes the body stand immediately.</summary>
    public void Reset()
    {
        _start = null;
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Raises the body while it falls. It turns about the point between its feet, so half of it would sink into the ground.
    /// </summary>
    private void KeepAboveGround()
    {
        node.LocalPosition = Vector3.Zero;
        if (Bounds.Of(node.GameObject) is { IsEmpty: false } bounds)
            node.LocalPosition = Vector3.UnitY * MathF.Max(0, node.Position.Y - bounds.Min.Y);
    }

    private static void QueueSparks(Vector3 feet)
    {
        var light = VELightMap.GetEnvironmentColor(feet);
        for (var i = 0; i < Sparks; i++)
        {
            ParticlesManager.instance.DelayedParticles.Add(new VEDelayedParticle
            {
                DeltaTime = GameRandom.Shared.Between(0, 0.5f),
                Type = ParticleType.instantSpell,
                Position = feet + new Vector3(0, 1.4f, 0) + GameRandom.Shared.InsideSphere(),
                Direction = Vector3.UnitY,
                EnvironmentLight = light,
            });
        }
    }
}
