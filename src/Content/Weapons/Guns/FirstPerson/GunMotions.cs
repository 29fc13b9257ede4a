using System.Numerics;
using static Quorvanel.Catalog.GunFpvPart;
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.MotionScript;

namespace Quorvanel.Content;

/// <summary>How guns move in the hands of the player: a few motions that all share, and those of each family.</summary>
internal static class GunMotions
{
    /// <summary>Where the left hand gets a new magazine or round: below the picture.</summary>
    private static readonly Vector3 _pocket = new(-9, -30, -10);

    public static IEnumerable<MotionScript> Of(GunSketch sketch) =>
    [
        Idle(), Draw(), Run(), Jump(),
        .. sketch.Gun.Family switch
        {
            GunFamily.Pistol => Pistol(sketch),
            GunFamily.Melee => Swings(),
            GunFamily.Grenade => [Throw()],
            _ => MagazineRifle(sketch),
        },
    ];

    private static MotionScript Idle() => new MotionScript(GunMotion.Idle, 3) { Loops = true }
        .Move(Whole, At(0), At(1.5f, new(0.1f, -0.25f, 0), 0.5f, 0.3f), At(3));

    private static MotionScript Draw() => new MotionScript(GunMotion.Draw, 0.45f)
        .Move(Whole, At(0, new(3, -24, -8), 40, -20, 25), At(0.32f, new(0, 0.8f, 0.5f), -4, 1, -2), At(0.45f));

    /// <summary>Carried across the chest, up and down twice in two steps.</summary>
    private static MotionScript Run() => new MotionScript(GunMotion.Run, 0.62f) { Loops = true, Fade = 0.2f }
        .Move(Whole,
            At(0, new(-2, -4, -3), 14, -32, 14), At(0.155f, new(-1.2f, -5.2f, -3), 16, -30, 12),
            At(0.31f, new(-0.4f, -4, -3), 14, -28, 10), At(0.465f, new(-1.2f, -5.2f, -3), 16, -30, 12),
            At(0.62f, new(-2, -4, -3), 14, -32, 14));

    private static MotionScript Jump() => new MotionScript(GunMotion.Jump, 0.4f)
        .Move(Whole, At(0), At(0.12f, new(0, -2.4f, 0), 5), At(0.28f, new(0, 1.2f, 0), -3), At(0.4f));

    private static IEnumerable<MotionScript> Pistol(GunSketch sketch)
    {
        var seconds = 0.9f / sketch.Gun.Common.fireRate;
        yield return new MotionScript(GunMotion.Fire, seconds)
            .Move(Whole, At(0), At(0.045f, new(0, 0.8f, -3.2f), -9, 0, 1.5f), At(seconds))
            .Move(Slide, At(0), At(0.03f, new(0, 0, -5)), At(0.1f));
        yield return new MotionScript(GunMotion.AimFire, seconds)
            .Move(Whole, At(0), At(0.045f, new(0, 0.3f, -2.6f), -3), At(seconds))
            .Move(Slide, At(0), At(0.03f, new(0, 0, -5)), At(0.1f));

        var tilt = new Vector3(-4, 3, -2);
        yield return new MotionScript(GunMotion.Reload, 1.6f)
            .Move(Whole, At(0), At(0.22f, tilt, -16, -12, -28), At(0.9f, tilt, -14, -12, -30),
                At(0.98f, tilt + new Vector3(0, 1.4f, 0), -18, -12, -28), At(1.12f, tilt, -10, -8, -14),
                At(1.3f, new(-1, 1, -1), -4, -2, -6), At(1.6f))
            .Move(Magazine, At(0.2f), At(0.45f, new(0, -24, -6)), At(0.5f, _pocket), At(0.6f, _pocket), At(0.86f, new(0, -7, -1.6f)), At(0.96f))
            .Move(LeftHand, At(0.1f), At(0.36f, _pocket), At(0.6f, _pocket), At(0.86f, new(0, -7, -1.6f)), At(0.96f), At(1.6f))
            .Move(Slide, At(0.05f), At(0.12f, new(0, 0, -5)), At(1.14f, new(0, 0, -5)), At(1.19f));
    }

    private static IEnumerable<MotionScript> MagazineRifle(GunSketch sketch)
    {
        var seconds = Math.Min(0.085f, 0.8f / sketch.Gun.Common.fireRate);
        yield return new MotionScript(GunMotion.Fire, seconds) { Fade = 0.14f }
            .Move(Whole, At(0), At(0.03f, new(0, 0.3f, -2.2f), -1.8f, 0, 0.8f), At(seconds, new(0, 0.1f, -0.8f), -0.8f))
            .Move(Bolt, At(0), At(0.03f, new(0, 0, -4)), At(seconds));
        yield return new MotionScript(GunMotion.AimFire, seconds) { Fade = 0.14f }
            .Move(Whole, At(0), At(0.03f, new(0, 0, -1.6f)), At(seconds, new(0, 0, -0.6f)))
            .Move(Bolt, At(0), At(0.03f, new(0, 0, -4)), At(seconds));

        var tilt = new Vector3(-3, 3, -2);
        var toFeed = sketch.Feed - sketch.Hold;
        var pocket = _pocket + toFeed;
        var below = new Vector3(0, -9, 0);
        yield return new MotionScript(GunMotion.Reload, 2.1f)
            .Move(Whole, At(0), At(0.3f, tilt, -12, 10, -26), At(1.2f, tilt, -12, 10, -28),
                At(1.29f, tilt + new Vector3(0, 1.2f, 0), -15, 10, -26), At(1.5f, tilt, -8, 6, 10),
                At(1.72f, new(-1, 1, -1), -4, 2, 12), At(2.1f))
            .Move(Magazine, At(0.34f), At(0.44f, new(0, -3, 0)), At(0.66f, _pocket), At(0.9f, _pocket), At(1.16f, below), At(1.27f))
            .Move(LeftHand, At(0.08f), At(0.32f, toFeed), At(0.44f, toFeed + new Vector3(0, -3, 0)), At(0.66f, pocket),
                At(0.9f, pocket), At(1.16f, toFeed + below), At(1.27f, toFeed), At(1.4f, toFeed), At(1.75f))
            .Move(Bolt, At(1.5f), At(1.6f, new(0, 0, -5)), At(1.66f));
    }

    /// <summary>Each lands after a seventh of a second: across from the right, down, and across from the left.</summary>
    private static IEnumerable<MotionScript> Swings() =>
    [
        Swing(GunMotion.Attacks[0], new(5, 4, -4), -20, 30, -20, new(-16, 0, 8), 25, -60, 50),
        Swing(GunMotion.Attacks[1], new(0, 10, -6), -40, 0, 0, new(-8, -4, 10), 60, -15, 10),
        Swing(GunMotion.Attacks[2], new(-10, 5, -4), -20, -40, 40, new(2, -3, 10), 30, 20, -40),
    ];

    private static MotionScript Swing(
        string state, Vector3 back, float backPitch, float backYaw, float backRoll,
        Vector3 hit, float pitch, float yaw, float roll) => new MotionScript(state, 0.5f)
        .Move(Whole, At(0), At(0.08f, back, backPitch, backYaw, backRoll), At(0.17f, hit, pitch, yaw, roll),
            At(0.24f, hit, pitch, yaw, roll), At(0.5f));

    /// <summary>The hand comes back with the next one.</summary>
    private static MotionScript Throw() => new MotionScript(GunMotion.Throw, 1.2f)
        .Move(Whole, At(0), At(0.18f, new(4, 7, -12), -50), At(0.3f, new(-6, 4, 10), 30, -15), At(0.55f, new(-4, -30, 0), 40),
            At(0.8f, new(0, -30, -6), 40), At(1.2f));
}
