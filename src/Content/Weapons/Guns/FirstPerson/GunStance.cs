using System.Numerics;

namespace Quorvanel.Content;

/// <summary>How a family of guns is held before the eyes.</summary>
/// <param name="AtHip">Where the grip is from the eye, in pixels of the gun's drawing: right, up and forward.</param>
/// <param name="SightDistance">How far the rear sight is from the eye while aiming, in pixels.</param>
/// <param name="ZoomFov">The field of view while aiming, in degrees.</param>
internal sealed record GunStance(Vector3 AtHip, float SightDistance, float ZoomFov)
{
    public static GunStance Of(GunFamily family) => family switch
    {
        GunFamily.Pistol or GunFamily.Revolver => new(new(10, -17, 34), 28, 45),
        GunFamily.SubmachineGun => new(new(10, -17, 26), 18, 42),
        GunFamily.BoltRifle or GunFamily.MarksmanRifle => new(new(10, -18, 24), 14, 16),
        _ => new(new(10, -18, 24), 17, 40),
    };
}
