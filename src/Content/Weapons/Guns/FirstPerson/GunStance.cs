using System.Numerics;

namespace Quorvanel.Content;

/// <summary>How the player holds the guns of a family in first person.</summary>
/// <param name="AtHip">
/// The position of the grip, seen from the eye, in pixels of the gun's drawing: right, up and forward.
/// </param>
/// <param name="EyeDistance">The distance of the grip from the eye while aiming, in pixels.</param>
/// <param name="ZoomFov">The field of view while aiming, in degrees.</param>
internal sealed record GunStance(Vector3 AtHip, float EyeDistance, float ZoomFov)
{
    /// <summary>Seconds from the start of a reload until the next rocket comes into view.</summary>
    public const float RocketReturns = 0.9f;

    /// <summary>Seconds until a thrown grenade leaves the hand, and from then until the next one is in it.</summary>
    public const float GrenadeLeaves = 0.4f, GrenadeReturns = 0.5f;

    public static GunStance Of(GunFamily family) => family switch
    {
        GunFamily.Pistol or GunFamily.Revolver => new(new(12, -14, 28), 35, 45),
        GunFamily.SubmachineGun => new(new(12.5f, -17, 27), 33, 42),
        GunFamily.BoltRifle or GunFamily.MarksmanRifle => new(new(13, -20, 26), 33, 16),
        GunFamily.MachineGun => new(new(13, -19, 27), 33, 42),
        GunFamily.RocketLauncher => new(new(13, -19, 25), 33, 38),
        GunFamily.Melee => new(new(15, -19, 31), 30, 45),
        GunFamily.Grenade => new(new(14, -11.5f, 30), 30, 45),
        _ => new(new(12.5f, -18, 27), 33, 40),
    };
}
