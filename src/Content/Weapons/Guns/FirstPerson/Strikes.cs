using System.Numerics;
using static Quorvanel.Catalog.GunFpvPart;
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.MotionScript;

namespace Quorvanel.Content;

/// <summary>The animations of melee weapons and grenades.</summary>
internal static class Strikes
{
    /// <summary>
    /// Returns three swings: across from the right, down, and across from the left. Each hits after a seventh of a second.
    /// </summary>
    public static IEnumerable<MotionScript> Swings() =>
    [
        Swing(GunMotion.Attacks[0], At(0.08f, new(4, 3, -5), -14, 25, -30), At(0.17f, new(-14, 1, 8), 38, -45, 62)),
        Swing(GunMotion.Attacks[1], At(0.08f, new(1, 8, -6), -42, 0, -6), At(0.17f, new(-7, -2, 9), 68, -12, 14)),
        Swing(GunMotion.Attacks[2], At(0.08f, new(-14, 4, -2), -10, -30, 58), At(0.17f, new(3, 0, 9), 42, 18, -40)),
    ];

    /// <summary>
    /// The left hand pulls the pin of a grenade. The right one throws it, and comes back with the next grenade.
    /// </summary>
    public static MotionScript Throw()
    {
        const float Back = GunStance.GrenadeLeaves + GunStance.GrenadeReturns;
        var dropped = new Vector3(-14, -40, 0);
        return new MotionScript(GunMotion.Throw, Back + 0.4f)
            .Move(Whole, At(0), At(0.12f, new(-4, 3, -2), -10, -10, 10), At(0.3f, new(3, 9, -14), -55),
                At(GunStance.GrenadeLeaves, new(-8, 6, 12), 25, -15), At(0.62f, new(-6, -34, 4), 60),
                At(Back, new(0, -34, -6), 40), At(Back + 0.4f))
            .Move(LeftHand, At(0), At(0.12f, new(2, 27, 4)), At(0.22f, new(-12, 20, 0)), At(0.4f))
            .Move(Pin, At(0.12f), At(0.22f, new(-14, -6, -4)), At(0.4f, dropped), At(Back - 0.01f, dropped), At(Back));
    }

    private static MotionScript Swing(string state, (float, Vector3, Vector3) back, (float, Vector3, Vector3) hit) =>
        new MotionScript(state, 0.48f).Move(Whole, At(0), back, hit, hit with { Item1 = 0.25f }, At(0.48f));
}
