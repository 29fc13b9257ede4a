/*
 * Builds the scripts of revolvers, lever rifles, shotguns and rocket launchers: the shots that
 * Shots returns, then one reload. Keyframes give a part's offset from its place at rest, and
 * because the left hand rests at the Hold mark, sketch.Hold is subtracted from a point on the gun
 * to get a hand offset. The hand and what it carries are separate tracks that only look joined
 * while their times and offsets agree, so change them together. The lever rifle and the pump
 * shotgun share Insert, which takes a callback for the cocking move.
 */
using System.Numerics;
using static Quorvanel.Catalog.GunFpvPart;
using static Quorvanel.Content.GunMotions;
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.MotionScript;

namespace Quorvanel.Content;

/// <summary>The animations of guns into which the left hand puts rounds, shells or rockets.</summary>
internal static class LoadedByHand
{
    /// <summary>The position below the visible part of the screen from which the left hand takes the next round.</summary>
    private static readonly Vector3 _pocket = new(-10, -28, -8);

    /// <summary>
    /// Each shot turns the cylinder of a revolver by a chamber. For a reload the cylinder swings out to the left.
    /// </summary>
    public static IEnumerable<MotionScript> Revolver(GunSketch sketch)
    {
        var tilt = new Vector3(1, 0, 9);
        // Cylinder and Round both reach this offset at 0.34 s, so the rounds swing out inside the
        // cylinder.
        var open = new Vector3(-6, -1.5f, 0);
        // Added to the round's and the hand's offsets at 1.1 s and dropped at 1.24 s, so both
        // slide forward into the chambers together.
        var behind = new Vector3(-1, 0, -5);
        // The chambers of the opened cylinder as seen from the resting left hand. The point is
        // fixed in the drawing, not a mark, so the keys suit only a cylinder drawn around that
        // place.
        var toChambers = new Vector3(-8, -1.5f, -1) - sketch.Hold;
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 3.6f, up: 13, settled: 0.18f, shot => shot
                .Move(Cylinder, At(0), At(0.1f, Vector3.Zero, roll: 60))
                .Move(Hammer, At(0, Vector3.Zero, pitch: 30), At(0.03f), At(0.1f, Vector3.Zero, pitch: -35), At(0.17f))),
            new MotionScript(GunMotion.Reload, 2.1f)
                .Move(Whole, At(0), At(0.25f, tilt, -6, -24, -8), At(0.42f, tilt, -38, -28, -14), At(0.62f, tilt, -42, -28, -14),
                    At(0.9f, tilt, 8, -28, -14), At(1.45f, tilt, 6, -28, -14), At(1.62f, tilt, 0, -14, -4),
                    At(1.68f, tilt, 2, -10, 6), At(2.1f))
                .Move(Cylinder, At(0.16f), At(0.34f, open), At(1.5f, open, roll: 60), At(1.66f, Vector3.Zero, roll: 60))
                .Move(Round, At(0.16f), At(0.34f, open), At(0.44f, open + behind), At(0.5f, _pocket), At(0.85f, _pocket),
                    At(1.1f, open + behind), At(1.24f, open), At(1.5f, open), At(1.66f))
                .Move(LeftHand, At(0.05f), At(0.3f, new(-6, 4, 4)), At(0.6f, _pocket), At(0.85f, _pocket),
                    At(1.1f, toChambers + behind), At(1.24f, toChambers), At(1.35f, toChambers),
                    At(1.6f, new(-6, 4, 4)), At(1.95f)),
        ];
    }

    /// <summary>
    /// The lever of the rifle goes forward with the hand in it. While it comes back, the next shot is already possible.
    /// </summary>
    public static IEnumerable<MotionScript> LeverRifle(GunSketch sketch)
    {
        // Lever, right hand and hammer reach their furthest pose exactly at this time, so the
        // stroke stretches with the gun's rate of fire.
        var seconds = SecondsOfShot(sketch);
        return
        [
            .. Shots(seconds, back: 3, up: 4, settled: 2 * seconds, shot =>
            {
                // The keys end with the lever still open at -48 degrees, and the closing stroke is
                // the blend back to rest. The default fade of 0.1 s would make it snap shut.
                shot.Fade = 0.24f;
                // Lever and right hand have the same two key times, which keeps the hand in the
                // loop of the lever.
                shot.Move(Lever, At(0.02f), At(seconds, Vector3.Zero, pitch: -48))
                    .Move(RightHand, At(0.02f), At(seconds, new(0, -3.5f, 3.5f), pitch: -20))
                    .Move(Hammer, At(0), At(seconds, Vector3.Zero, pitch: -40));
            }),
            Insert(sketch, rounds: 4, ending: 0.5f, (script, start) => script
                .Move(Lever, At(start), At(start + 0.14f, Vector3.Zero, pitch: -48), At(start + 0.28f))
                .Move(RightHand, At(start), At(start + 0.14f, new(0, -3.5f, 3.5f), pitch: -20), At(start + 0.28f))),
        ];
    }

    /// <summary>After each shot the left hand works the pump of the shotgun.</summary>
    public static IEnumerable<MotionScript> PumpShotgun(GunSketch sketch)
    {
        // Pump and left hand take this offset at identical times, so the hand seems to hold the
        // pump. After a shot the stroke runs from 0.36 s to 0.64 s, just after the 0.34 s passed
        // as settled.
        var back = new Vector3(0, 0, -6);
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 5, up: 9, settled: 0.34f, shot => shot
                .Move(Pump, At(0.36f), At(0.48f, back), At(0.52f, back), At(0.64f))
                .Move(LeftHand, At(0.36f), At(0.48f, back), At(0.52f, back), At(0.64f))),
            Insert(sketch, rounds: 4, ending: 0.55f, (script, start) => script
                .Move(Pump, At(start + 0.1f), At(start + 0.2f, back), At(start + 0.32f))
                .Move(LeftHand, At(start + 0.1f), At(start + 0.2f, back), At(start + 0.32f))),
        ];
    }

    /// <summary>The barrels of the shotgun tip down, two shells jump out, and the hand inserts two new ones.</summary>
    public static IEnumerable<MotionScript> BreakShotgun(GunSketch sketch)
    {
        // Pitch of the tipped barrels in degrees. The hand gets it too, so that it turns with the
        // barrels it holds.
        const float Open = 34;
        var tilt = new Vector3(-1, 5, 4);
        var lowered = new Vector3(0, -4.2f, -1.5f);
        // Offset of shells pulled out behind the tipped barrels. One Round part plays both pairs:
        // the old shells drop out of view by 0.7 s, then the part jumps to the pocket by 0.72 s
        // and returns as the new ones.
        var chambers = new Vector3(0, 3, -9);
        // Includes the shells' own offset, so subtracting chambers at 1.16 s moves the hand by
        // just the distance that the shells slide in.
        var toChambers = sketch.Feed + chambers - sketch.Hold + new Vector3(-1, -4, 0);
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 5.5f, up: 14, settled: 0.5f,
                shot => shot.Move(
                    Hammer, At(0, Vector3.Zero, pitch: 30), At(0.03f), At(0.5f, Vector3.Zero, pitch: -30), At(0.7f))),
            new MotionScript(GunMotion.Reload, 2)
                .Move(Whole, At(0), At(0.22f, tilt, -8, -26, -12), At(0.4f, tilt, -22, -30, -14), At(1.2f, tilt, -18, -30, -14),
                    At(1.42f, tilt, -4, -24, -10), At(1.5f, tilt, -10, -20, -8), At(2))
                .Move(Barrels, At(0.18f), At(0.36f, Vector3.Zero, pitch: Open), At(1.28f, Vector3.Zero, pitch: Open), At(1.44f))
                .Move(Round, At(0.34f), At(0.44f, chambers), At(0.7f, new(3, -26, -14)), At(0.72f, _pocket), At(0.78f, _pocket),
                    At(1.02f, chambers), At(1.16f))
                .Move(LeftHand, At(0.18f), At(0.36f, lowered, pitch: Open), At(0.66f, _pocket), At(0.78f, _pocket),
                    At(1.02f, toChambers), At(1.16f, toChambers - chambers), At(1.3f, lowered, pitch: Open), At(1.44f)),
        ];
    }

    /// <summary>The left hand pushes a new rocket into the muzzle.</summary>
    public static IEnumerable<MotionScript> RocketLauncher(GunSketch sketch)
    {
        var tilt = new Vector3(1, 4, -5);
        // The rocket starts at below because the tube is empty when the reload begins, and before
        // places it 13 pixels in front of its seat. GunStance.RocketReturns has to lie between 0.5
        // s and 1.35 s to keep the keys in order of time.
        var (below, before) = (new Vector3(-12, -34, 4), new Vector3(0, 0, 13));
        // For this gun the Feed mark is the muzzle. Adding the rocket's offset to this one keeps
        // the hand on the rocket until it is seated at 1.62 s.
        var toMuzzle = sketch.Feed - sketch.Hold;
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 7, up: 10, settled: 0.6f),
            new MotionScript(GunMotion.Reload, 2.5f)
                .Move(Whole, At(0), At(0.4f, tilt, 10, -24, 8), At(1.5f, tilt, 10, -24, 8),
                    At(1.62f, tilt + new Vector3(0, 0, -2), 8, -24, 8), At(1.8f, tilt, 10, -22, 8), At(2.5f))
                .Move(Projectile, At(0, below), At(GunStance.RocketReturns, below), At(1.35f, before), At(1.62f))
                .Move(LeftHand, At(0.1f), At(0.5f, _pocket), At(GunStance.RocketReturns, toMuzzle + below),
                    At(1.35f, toMuzzle + before), At(1.62f, toMuzzle), At(1.75f, toMuzzle), At(2.3f)),
        ];
    }

    /// <summary>The left hand inserts one round after the other into the side of the gun. Then the gun is cocked.</summary>
    private static MotionScript Insert(GunSketch sketch, int rounds, float ending, Action<MotionScript, float> cock)
    {
        const float Raise = 0.3f, Each = 0.42f;
        var (tilt, pushed) = (new Vector3(-1, 6, 5), new Vector3(-0.7f, 6.6f, 5));
        // Only the first round comes from the full depth of the pocket. Later ones start at 60 %
        // of it, (-6, -16.8, -4.8), as the hand has just 0.12 s to get there.
        var nearPocket = _pocket * 0.6f;
        // The time at which the last round is done and cocking starts: 4 rounds give 0.3 + 4 *
        // 0.42 = 1.98 s.
        var cocked = Raise + rounds * Each;
        // The ending must outlast the callback's last key, or that key's phase exceeds 1. The
        // lever needs 0.28 s of its 0.5 s, the pump 0.32 s of its 0.55 s.
        var seconds = cocked + ending;
        var toGate = sketch.Feed - sketch.Hold;
        var before = new Vector3(-3, -4, -2);
        var whole = new List<(float, Vector3, Vector3)> { At(0), At(Raise, tilt, -12, -28, -30) };
        var hand = new List<(float, Vector3, Vector3)> { At(0.05f), At(Raise, toGate + _pocket) };
        // The round stays at rest until 0.29 s and jumps to the pocket within 0.01 s. Without the
        // middle key it would visibly glide out of the gun while the gun is raised.
        var round = new List<(float, Vector3, Vector3)> { At(0), At(Raise - 0.01f), At(Raise, _pocket) };
        for (var i = 0; i < rounds; i++)
        {
            var start = Raise + i * Each;
            // For the first round, start is 0.3 s: the hand is in front of the gate at 0.5 s, has
            // pushed the round in at 0.6 s and is down again at 0.72 s.
            hand.AddRange([At(start + 0.2f, toGate + before), At(start + 0.3f, toGate), At(start + Each, toGate + nearPocket)]);
            round.AddRange([At(start + 0.2f, before), At(start + 0.3f)]);
            // The same part becomes the next round by another jump of 0.01 s. After the last round
            // it is skipped, so that the round stays in the gun.
            if (i < rounds - 1)
                round.AddRange([At(start + Each - 0.01f), At(start + Each, nearPocket)]);
            // The gun gives way by (0.3, 0.6, 0) pixels at the moment the round is seated. The key
            // before it holds the pose until the push begins.
            whole.AddRange([At(start + 0.24f, tilt, -12, -28, -30), At(start + 0.3f, pushed, -13, -28, -29)]);
        }
        // The last pass sent the hand down for a further round. Its key lies at the same time,
        // cocked, so replacing it brings the hand back to its hold instead.
        hand[^1] = At(cocked);
        whole.AddRange([At(cocked + 0.1f, new(-1, 1, -1), -4, 3, -6), At(seconds)]);
        var script = new MotionScript(GunMotion.Reload, seconds).Move(Whole, [.. whole]).Move(Round, [.. round]);
        cock(script, cocked);
        return script.Move(LeftHand, [.. hand]);
    }
}
