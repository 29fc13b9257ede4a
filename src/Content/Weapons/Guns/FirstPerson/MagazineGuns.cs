/*
 * Builds the scripts of guns that change a whole magazine or box: the shots that Shots returns,
 * then one reload. The pistol and the machine gun write their own reload, while the other three
 * use Change with different lengths. A single Magazine part plays both the old and the new
 * magazine, which works because it turns around at the pocket, out of view. The left hand repeats
 * the magazine's offsets at the same times, shifted by the way from its hold to the feed point
 * where needed, so edits to one track must be carried over to the other.
 */
using System.Numerics;
using static Quorvanel.Catalog.GunFpvPart;
using static Quorvanel.Content.GunMotions;
using static Quorvanel.Content.GunParts;
using static Quorvanel.Content.MotionScript;

namespace Quorvanel.Content;

/// <summary>The animations of guns with a magazine that is replaced as a whole.</summary>
internal static class MagazineGuns
{
    /// <summary>The distance that a slide or a bolt moves back.</summary>
    private static readonly Vector3 _cocked = new(0, 0, -4.5f);

    /// <summary>The position below the visible part of the screen from which the left hand takes a new magazine.</summary>
    private static readonly Vector3 _pocket = new(-9, -30, -10);

    /// <summary>
    /// The slide stays back from 0.12 s and runs forward only at 1.14 s, after the new magazine is
    /// seated at 0.96 s. Hand and magazine share their offsets directly here, without a shift from
    /// Hold to Feed.
    /// </summary>
    public static IEnumerable<MotionScript> Pistol(GunSketch sketch)
    {
        var tilt = new Vector3(-3, 7, 3);
        // Follows the slant of the magazine that GunParts.Loaded draws, 2 pixels back over 9 down:
        // 8 down gives about 1.8 back. A straight path would cut through the grip.
        var below = new Vector3(0, -8, -1.8f);
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 3.2f, up: 9, settled: 0.17f,
                shot => shot.Move(Slide, At(0), At(0.03f, _cocked), At(0.1f))),
            new MotionScript(GunMotion.Reload, 1.6f)
                .Move(Whole, At(0), At(0.22f, tilt, -14, -34, -22), At(0.9f, tilt, -12, -36, -24),
                    At(0.98f, tilt + new Vector3(0.4f, 1.2f, 0), -16, -36, -22), At(1.12f, tilt, -8, -20, -16),
                    At(1.3f, new(-1, 1, -1), -4, -2, -6), At(1.6f))
                .Move(Magazine, At(0.18f), At(0.46f, new(0, -24, -5.5f)), At(0.5f, _pocket), At(0.6f, _pocket), At(0.86f, below),
                    At(0.96f))
                .Move(LeftHand, At(0.05f), At(0.3f, _pocket), At(0.6f, _pocket), At(0.86f, below), At(0.96f))
                .Move(Slide, At(0.05f), At(0.12f, _cocked), At(1.14f, _cocked), At(1.19f)),
        ];
    }

    public static IEnumerable<MotionScript> Automatic(GunSketch sketch)
    {
        // Four fifths of the time between two shots, so the bolt is closed before the next one: 10
        // shots per second give 0.08 s. The bolt's middle key is fixed at 0.03 s, so the keys stay
        // in order only for rates below about 26.
        var seconds = 0.8f / sketch.Gun.Common.fireRate;
        return
        [
            .. Shots(seconds, back: 2, up: 1.8f, settled: 1.6f * seconds,
                shot => shot.Move(Bolt, At(0), At(0.03f, _cocked), At(seconds))),
            Change(sketch, 2.1f),
        ];
    }

    /// <summary>
    /// The bolt has fixed times here, open at 0.04 s and closed at 0.12 s, and doesn't depend on
    /// the rate of fire as in Automatic.
    /// </summary>
    public static IEnumerable<MotionScript> MarksmanRifle(GunSketch sketch) =>
    [
        .. Shots(SecondsOfShot(sketch), back: 4.5f, up: 7, settled: 0.4f,
            shot => shot.Move(Bolt, At(0), At(0.04f, _cocked), At(0.12f))),
        Change(sketch, 2.3f),
    ];

    /// <summary>After each shot the right hand opens the bolt, pulls it back and closes it.</summary>
    public static IEnumerable<MotionScript> BoltRifle(GunSketch sketch)
    {
        // The way from the right hand's rest to the bolt handle. The hand arrives at 0.36 s, when
        // the bolt starts to turn, then rises by 2 and goes back by 7 at the same times as the
        // bolt turns and slides.
        var toBolt = new Vector3(4.5f, 5, 3);
        return
        [
            .. Shots(SecondsOfShot(sketch), back: 4.5f, up: 7, settled: 0.32f, shot => shot
                .Move(Bolt, At(0.36f), At(0.44f, Vector3.Zero, roll: 55), At(0.54f, new(0, 0, -7), roll: 55),
                    At(0.66f, Vector3.Zero, roll: 55), At(0.74f))
                .Move(RightHand, At(0.22f), At(0.36f, toBolt), At(0.44f, toBolt + new Vector3(0, 2, 0)),
                    At(0.54f, toBolt + new Vector3(0, 2, -7)), At(0.66f, toBolt + new Vector3(0, 2, 0)), At(0.74f, toBolt),
                    At(0.9f))),
            Change(sketch, 2.4f),
        ];
    }

    /// <summary>
    /// The hand opens the cover of the machine gun, takes the box off, hangs a new one in, lays its belt across, and closes
    /// the cover.
    /// </summary>
    public static IEnumerable<MotionScript> MachineGun(GunSketch sketch)
    {
        var seconds = 0.8f / sketch.Gun.Common.fireRate;
        var tilt = new Vector3(0, 6, 7);
        // Added to the offset of the box from 1.25 s to 2.2 s, so that the hand carries it down,
        // waits at the pocket and brings the new one up.
        var toFeed = sketch.Feed - sketch.Hold;
        // The cover's place is fixed in the drawing rather than marked, so a gun with its cover
        // elsewhere needs another point.
        var toCover = new Vector3(-2, 12, 4) - sketch.Hold;
        // Box and belt share this offset at 2.05 s and come up together. The box is seated at 2.2
        // s, but the belt still hangs 4 pixels low and reaches its place at 2.55 s, before the
        // cover starts to close at 2.75 s.
        var below = new Vector3(-2, -12, 0);
        return
        [
            .. Shots(seconds, back: 1.6f, up: 1.6f, settled: 1.6f * seconds, shot => shot
                .Move(Bolt, At(0), At(0.03f, _cocked), At(seconds))
                .Move(Belt, At(0), At(seconds, new(0.6f, 0.5f, 0)))),
            new MotionScript(GunMotion.Reload, 3.6f)
                .Move(Whole, At(0), At(0.35f, tilt, 4, -26, -16), At(1.2f, tilt, -6, -32, -22), At(2.1f, tilt, -6, -32, -22),
                    At(2.2f, tilt + new Vector3(0, 1, 0), -8, -32, -20), At(2.5f, tilt, 2, -26, -14),
                    At(2.95f, tilt, 2, -26, -14), At(3.02f, tilt + new Vector3(0, -1, 0), 4, -26, -14), At(3.6f))
                .Move(Cover, At(0.4f), At(0.65f, Vector3.Zero, pitch: 62), At(2.75f, Vector3.Zero, pitch: 62), At(2.98f))
                .Move(Belt, At(0.8f), At(1, new(0, -6, 0)), At(1.25f, _pocket), At(1.7f, _pocket), At(2.05f, below),
                    At(2.2f, new(0, -4, 0)), At(2.55f))
                .Move(Magazine, At(0.95f), At(1.02f, new(0, -2, 0)), At(1.25f, _pocket), At(1.7f, _pocket), At(2.05f, below),
                    At(2.2f))
                .Move(LeftHand, At(0), At(0.38f, toCover), At(0.62f, toCover + new Vector3(0, 8, 6)), At(0.95f, toFeed),
                    At(1.25f, toFeed + _pocket), At(1.7f, toFeed + _pocket), At(2.05f, toFeed + below), At(2.2f, toFeed),
                    At(2.55f, toCover + new Vector3(-2, 0, 12)), At(2.75f, toCover + new Vector3(0, 8, 6)), At(2.98f, toCover),
                    At(3.4f))
                .Move(Bolt, At(3.1f), At(3.2f, _cocked), At(3.28f)),
        ];
    }

    /// <summary>The left hand takes the magazine away and brings a new one, and the bolt snaps shut.</summary>
    private static MotionScript Change(GunSketch sketch, float seconds)
    {
        // A magazine on top of the gun is gripped from the side and lifted off.
        var isOnTop = sketch.Feed.Y > 0;
        var tilt = isOnTop ? new Vector3(-1, 1, 9) : new Vector3(-1, 9, 7);
        // These are integers, so the halving below is integer division. It is exact for these even
        // values, such as -34 / 2 = -17, but an odd angle would lose its half.
        var (yaw, roll) = isOnTop ? (16, 4) : (-34, -24);
        // The shift to the left and down puts the hand on the side of a magazine on top; otherwise
        // the hand goes to the Feed mark itself.
        var toFeed = sketch.Feed - sketch.Hold + (isOnTop ? new Vector3(-4.5f, -3.5f, 0) : Vector3.Zero);
        // The magazine passes this point both on its way out and on its way in, so it clears the
        // gun before it heads for the pocket.
        var outward = isOnTop ? new Vector3(-7, 4, 0) : new Vector3(0, -9, 0);
        // Only the gun's last key depends on seconds; a longer reload just returns to rest more
        // slowly. The length must exceed 1.75 s, where the last fixed keys lie. The gun is nudged
        // at 1.29 s, just after the magazine is seated at 1.27 s, and the bolt follows from 1.5 s.
        return new MotionScript(GunMotion.Reload, seconds)
            .Move(Whole, At(0), At(0.3f, tilt, -16, yaw, roll), At(1.2f, tilt, -16, yaw, roll),
                At(1.29f, tilt + new Vector3(0.4f, 1.2f, 0), -19, yaw, roll), At(1.5f, tilt * 0.7f, -10, yaw / 2, roll / 2),
                At(1.62f, tilt * 0.6f, -8, yaw / 2, roll / 2 - 2), At(1.75f, new(-2, 2, -1), -5, 2, -6), At(seconds))
            .Move(Magazine, At(0.34f), At(0.5f, outward), At(0.72f, _pocket), At(0.9f, _pocket), At(1.14f, outward), At(1.27f))
            .Move(LeftHand, At(0.08f), At(0.32f, toFeed), At(0.5f, toFeed + outward), At(0.72f, toFeed + _pocket),
                At(0.9f, toFeed + _pocket), At(1.14f, toFeed + outward), At(1.27f, toFeed), At(1.38f, toFeed), At(1.75f))
            .Move(Bolt, At(1.5f), At(1.6f, _cocked), At(1.66f));
    }
}
