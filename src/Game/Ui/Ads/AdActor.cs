namespace Quorvanel;

/// <summary>A player's figure in a clip: it goes from one place to another, and waves to the camera when it is there.</summary>
internal sealed class AdActor
{
    private const float HopSeconds = 0.55f, HopHeight = 0.45f;
    private const float RaiseSeconds = 0.3f, RaisedArm = 2.5f, WaveWidth = 0.35f, WavesPerSecond = 2;

    private readonly MobPlayer _figure;
    private readonly Role _role;
    private readonly Transform _set;

    /// <param name="role">The skin, the way and the speed of the figure.</param>
    /// <param name="set">The node to which the role's places are relative.</param>
    public AdActor(Role role, Transform set)
    {
        _role = role;
        _set = set;
        _figure = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(set);
        _figure.skinTextureName = role.Skin;
        _figure.layer = VEConfiguration.LayerTpvModels;
        _figure.localRotation = Rotation.Look(role.To - role.From);
    }

    /// <param name="Speed">The walking speed in blocks a second.</param>
    /// <param name="Hops">Whether the figure jumps for joy while it waves.</param>
    public sealed record Role(string Skin, Vector3 From, Vector3 To, float Speed = VEConfiguration.moveSpeed, bool Hops = false);

    /// <summary>Moves the figure; called once an update.</summary>
    /// <param name="time">The seconds since the clip began.</param>
    /// <param name="camera">The position of the camera in the world.</param>
    public void Act(float time, Vector3 camera)
    {
        _figure.localPosition = VEMath.MoveTowards(_role.From, _role.To, _role.Speed * time);
        var sinceArrival = time - Vector3.Distance(_role.From, _role.To) / _role.Speed;
        if (sinceArrival < 0)
            Go(Vector3.Transform(_role.To - _role.From, _set.Rotation));
        else
            WaveTo(sinceArrival, camera - _figure.position);
    }

    private void Go(Vector3 way) => _figure.UpdateMobConstrained(_role.Speed, way, Facing(way));

    private void WaveTo(float time, Vector3 toCamera)
    {
        _figure.UpdateMobConstrained(0, toCamera with { Y = 0 }, Facing(toCamera));
        var wave = RaisedArm + WaveWidth * MathF.Sin(time * WavesPerSecond * MathF.Tau);
        var lift = new Vector3(0, 0, wave * Math.Min(1, time / RaiseSeconds));
        _figure.bipedRightArm.rotateAngles += lift;
        if (!_role.Hops)
            return;
        _figure.bipedLeftArm.rotateAngles -= lift;
        _figure.localPosition += Vector3.UnitY * HopHeight * MathF.Abs(MathF.Sin(time / HopSeconds * MathF.PI));
    }

    private static Vector2 Facing(Vector3 way) => new(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
}
