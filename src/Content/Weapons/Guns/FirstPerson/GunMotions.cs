using static Quorvanel.Catalog.GunFpvPart;
using static Quorvanel.Content.MotionScript;

namespace Quorvanel.Content;

/// <summary>The animations of first-person guns: a few that all guns share, and those of each family.</summary>
internal static class GunMotions
{
    public static IEnumerable<MotionScript> Of(GunSketch sketch) =>
    [
        Idle(), Draw(), Run(), Jump(),
        .. sketch.Gun.Family switch
        {
            GunFamily.Pistol => MagazineGuns.Pistol(sketch),
            GunFamily.Revolver => LoadedByHand.Revolver(sketch),
            GunFamily.LeverRifle => LoadedByHand.LeverRifle(sketch),
            GunFamily.BoltRifle => MagazineGuns.BoltRifle(sketch),
            GunFamily.MarksmanRifle => MagazineGuns.MarksmanRifle(sketch),
            GunFamily.BreakShotgun => LoadedByHand.BreakShotgun(sketch),
            GunFamily.PumpShotgun => LoadedByHand.PumpShotgun(sketch),
            GunFamily.MachineGun => MagazineGuns.MachineGun(sketch),
            GunFamily.RocketLauncher => LoadedByHand.RocketLauncher(sketch),
            GunFamily.Melee => Strikes.Swings(),
            GunFamily.Grenade => [Strikes.Throw()],
            _ => MagazineGuns.Automatic(sketch),
        },
    ];

    /// <summary>
    /// Returns the duration of a shot for a gun that fires once for each press of the trigger. It follows from the fire rate.
    /// </summary>
    public static float SecondsOfShot(GunSketch sketch) => 0.94f / sketch.Gun.Common.fireRate;

    /// <summary>
    /// Returns the recoil of a shot, which moves the gun back and up and lets it settle. While the player aims, it stays on
    /// the line of sight.
    /// </summary>
    /// <param name="seconds">Seconds until the gun can fire again.</param>
    /// <param name="back">The distance that the gun moves back, in pixels.</param>
    /// <param name="up">The angle by which the muzzle rises, in degrees.</param>
    /// <param name="settled">Seconds until the gun is at rest again.</param>
    /// <param name="addParts">Adds the movements of other parts.</param>
    public static IEnumerable<MotionScript> Shots(
        float seconds, float back, float up, float settled, Action<MotionScript>? addParts = null)
    {
        foreach (var state in (string[])[GunMotion.Fire, GunMotion.AimFire])
        {
            var rise = state == GunMotion.Fire ? up : up * 0.3f;
            var shot = new MotionScript(state, seconds) { Fade = 0.12f };
            shot.Move(Whole, At(0), At(0.045f, new(0, rise * 0.08f, -back), -rise, 0, rise * 0.15f),
                At(0.4f * settled, new(0, 0, -0.35f * back), -0.45f * rise), At(settled));
            addParts?.Invoke(shot);
            yield return shot;
        }
    }

    private static MotionScript Idle() => new MotionScript(GunMotion.Idle, 3) { Loops = true }
        .Move(Whole, At(0), At(1.5f, new(0, -0.12f, 0), 0, 0, 0.5f), At(3));

    private static MotionScript Draw() => new MotionScript(GunMotion.Draw, 0.45f)
        .Move(Whole, At(0, new(3, -24, -8), 40, -20, 25), At(0.32f, new(0, 0.8f, 0.5f), -4, 1, -2), At(0.45f));

    /// <summary>The gun is carried across the chest while running. It moves up and down twice in two steps.</summary>
    private static MotionScript Run() => new MotionScript(GunMotion.Run, 0.62f) { Loops = true }
        .Move(Whole,
            At(0, new(-2, -4, -3), 14, -32, 14), At(0.155f, new(-1.2f, -5.2f, -3), 16, -30, 12),
            At(0.31f, new(-0.4f, -4, -3), 14, -28, 10), At(0.465f, new(-1.2f, -5.2f, -3), 16, -30, 12),
            At(0.62f, new(-2, -4, -3), 14, -32, 14));

    private static MotionScript Jump() => new MotionScript(GunMotion.Jump, 0.4f)
        .Move(Whole, At(0), At(0.12f, new(0, -2.4f, 0), 5), At(0.28f, new(0, 1.2f, 0), -3), At(0.4f));
}
