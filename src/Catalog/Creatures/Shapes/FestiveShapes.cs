/*
 * Builds the boxes of a Santa in a sleigh with two deer, a single reindeer and a decorated tree.
 * Each shape is one chain of calls on a CreatureBuilder: Part begins a part, and the boxes after
 * it sit relative to that part, so a call moved past a Part lands elsewhere. The private helpers
 * add to the part begun last and hand the builder back, except SleighDeer, which begins parts of
 * its own. Y grows downward with the ground at 24, and the front is toward negative z. No box here
 * names a uv, so the nets depend on SkinPacker, and on the sizes and order given.
 */
namespace Quorvanel.Catalog;

/// <summary>Creatures that players can win at Christmas.</summary>
public static class FestiveShapes
{
    /// <summary>
    /// The legs are turned by -89 degrees so that they point forward from the seat. The two deer
    /// differ in their x and in the suffix of their part names, which keeps "RBody" and "RBody_2"
    /// apart.
    /// </summary>
    public static readonly CreatureShape Santa = new("Santa", 512, 512, shape => shape
        .Part("head", (0, 0, 42)).SantasHead()
        .Part("driver", (0, 0, 42))
            .Box("coat", (-4, 0, -2), (8, 12, 4))
            .Box("belly", (-5, 4, -6), (10, 9, 9))
            .Pair("arm", (-1, -2, -2), (4, 12, 4), at: (5, 2, 0), turn: (-70, 8, 0))
            .Pair("leg", (-2, 0, -2), (4, 12, 4), at: (2, 13, -2), turn: (-89, -20, 0))
        .Part("sleigh")
            .Box("floor", (-11, 16, 16), (22, 1, 37))
            .Pair("side", (11, 9, 15), (1, 8, 39))
            .Pair("side", (11, 3, 36), (1, 6, 18))
            .Pair("side", (11, -2, 46), (1, 5, 8))
            .Box("side", (-11, -2, 53), (22, 18, 1))
            .Box("side", (-11, 6, 15), (22, 10, 1))
            .Box("sack", (-9, 1, 45), (11, 15, 8)).Box("sack", (-6, -3, 47), (5, 4, 4))
            .Box("present", (3, 7, 45), (7, 9, 7)).Box("parcel", (4, 2, 46), (5, 5, 5)).Box("parcel", (-9, 11, 18), (5, 5, 5))
            .Pair("runner", (15, 23, 9), (1, 1, 50))
            .Pair("runner", (0, -7, 0), (1, 7, 1), at: (15, 23.6, 8.8), turn: (40, 0, 0), grow: -0.02)
            .Pair("runner", (-0.5, -9, 0), (1, 9, 1), at: (15.5, 23.5, 19), turn: (0, 0, -34))
            .Pair("runner", (-0.5, -9, 0), (1, 9, 1), at: (15.5, 23.5, 48), turn: (0, 0, -34))
            .Box("shaft", (-1, 9, -5), (2, 1, 20)).Box("shaft", (-8, 9, -6), (16, 1, 1))
            .Pair("rein", (-0.5, 0, 0), (1, 1, 46), at: (10, 1.5, -13), turn: (-4, -5, 0), grow: -0.25)
        .SleighDeer("", x: 10).SleighDeer("_2", x: -10));

    /// <summary>
    /// The leg pivots are uneven, and the first argument of ReindeerLeg makes up for it: -2.9 - 1 =
    /// -3.9 and -0.2 + 1.7 = 1.5, both 2.7 from the body's middle at -1.2. The lengths do the same
    /// for height, as 10 + 14 and 9 + 15 both reach the ground at 24.
    /// </summary>
    public static readonly CreatureShape Reindeer = new("Reindeer", 64, 128, shape => shape
        .Part("body", (-1.2, 0, 0))
            .Box("body", (-4.5, 4.5, -8), (9, 9, 7))
            .Box("body", (-4, 5, -1), (8, 8, 8))
            .Box("body", (-4.5, 4.7, 7), (9, 8, 6))
            .Box("blanket", (-4, 5, -1), (8, 6, 8), grow: 0.55)
            .Box("neck", (-2, -9, -2.5), (4, 11, 5), at: (0, 7, -6), turn: (24, 0, 0))
            .Box("fluff", (-3, -4, -4), (6, 8, 5), at: (0, 6, -6.6), turn: (20, 0, 0))
            .Box("harness", (-2.5, -5.6, -3), (5, 1, 6), at: (0, 7, -6), turn: (24, 0, 0))
            .Box("tail", (-1, -3, 0), (2, 4, 2), at: (0, 6, 12), turn: (-35, 0, 0))
            .DeerHead((0, -4, -13.5))
        .Part("rightbacklegtop", (-2.9, 10, 10)).ReindeerLeg(-1, 14)
        .Part("leftbacklegtop", (-0.2, 10, 10)).ReindeerLeg(1.7, 14)
        .Part("rightfrontlegtop", (-3.2, 9, -5.2)).ReindeerLeg(-0.7, 15)
        .Part("leftfrontlegtop", (0.2, 9, -5.2)).ReindeerLeg(1.3, 15));

    /// <summary>
    /// The gifts turn about the y axis alone, so they stand flat, and each height plus its y ends
    /// at 24, such as 17 + 7 or 21 + 3. Keep that sum when resizing one.
    /// </summary>
    public static readonly CreatureShape Tree = new("Tree", 128, 64, shape => shape
        .Part("Star", (0, -22, -1))
            .Box("star", (-3.5, -5, 0.5), (7, 7, 1), twoSided: true)
            .Box("starCore", (-1, -3, 0.5), (2, 5, 1), grow: -0.05)
        .Part("Log")
            .Box("trunk", (-1, -16, -1), (2, 40, 2), grow: -0.02)
            .Box("pot", (-3, 18, -3), (6, 6, 6))
            .Box("top", (-1.5, -20.5, -1.5), (3, 7, 3))
            .Branches(y: -16, radius: 1, (4, 10, 1)).Branches(y: -9, radius: 2.2, (6, 13, 1))
            .Branches(y: 0, radius: 3.6, (8, 16, 1))
            .Box("present", (-2.5, 0, -2.5), (5, 5, 5), at: (-5.2, 19, -4), turn: (0, 20, 0))
            .Box("parcel", (-3.5, 0, -3.5), (7, 7, 7), at: (7, 17, 2), turn: (0, -15, 0))
            .Box("gift", (-2.5, 0, -2.5), (5, 5, 5), at: (-4.6, 19, 4.4), turn: (0, 35, 0))
            .Box("gift", (-1.5, 0, -1.5), (3, 3, 3), at: (-0.3, 21, -4.5), turn: (0, -10, 0))
            .Box("present", (-2.5, 0, -2.5), (5, 5, 5), at: (5, 19, -4.3), turn: (0, -30, 0))
            .Box("candy", (-1.5, 0, -5.9), (3, 5, 1), at: (0, 3, 0), turn: (-21, 45, 0))
            .Box("candy", (-1.5, 0, -5.9), (3, 5, 1), at: (0, 3, 0), turn: (-21, 225, 0))
            .Baubles());

    /// <param name="face">The middle of the upper edge of the deer's face.</param>
    private static CreatureBuilder DeerHead(this CreatureBuilder shape, Xyz face)
    {
        shape.Box("face", (-3, 0, 0), (6, 6, 6), at: face)
            .Box("muzzle", (-2, 3, -3), (4, 3, 3), at: face)
            .Box("nose", (-1, 2.4, -4), (2, 2, 2), at: face);
        // Every x offset and every roll is multiplied by the side, which mirrors the ear and
        // antlers; the pitch stays as it is.
        foreach (var side in (int[])[1, -1])
        {
            var (x, y, z) = (face.X + 1.8 * side, face.Y, face.Z + 4);
            shape.Box("deerEar", (-1, -3, 0), (2, 3, 1), at: (x + side, y + 1.5, z), turn: (0, 0, 70 * side));
            Antler((x, y + 0.5, z), 6, (-15, 0, 25 * side));
            // Starts just below the tip of the first beam. The shorter tines also have their roots
            // on one of these two beams, so a changed beam angle or length needs new offsets for
            // them.
            Antler((x + 2.3 * side, y - 4.3, z + 1.3), 7, (-15, 0, 8 * side));
            Antler((x + 0.8 * side, y - 1.3, z + 0.5), 4, (55, 0, 8 * side));
            Antler((x + 2.3 * side, y - 4.3, z + 1.3), 4, (-10, 0, 65 * side));
            Antler((x + 2.6 * side, y - 6.5, z + 1.9), 4, (40, 0, -25 * side));
            Antler((x + 2.9 * side, y - 8.3, z + 2.4), 3, (-30, 0, 55 * side));
        }
        return shape;

        // The box reaches from -length up to 0, so it turns about its lower end, the root.
        void Antler(Xyz root, int length, Xyz turn) =>
            shape.Box("antler", (-0.5, -length, -0.5), (1, length, 1), at: root, turn: turn);
    }

    /// <summary>
    /// The length counts from the hip and includes the thigh's 6, so 14 leaves a shin of 8; it must
    /// stay above 6.
    /// </summary>
    private static CreatureBuilder ReindeerLeg(this CreatureBuilder shape, double middle, int length) => shape
        .Box("thigh", (middle - 2, 0, -2), (4, 6, 4))
        .Box("shin", (middle - 1.5, 6, -1.5), (3, length - 6, 3), grow: -0.1);

    /// <summary>
    /// The shin spans -1 to 2, so legs at x + 2 and x - 3 end flush with the body's sides at x + 4
    /// and x - 4.
    /// </summary>
    private static CreatureBuilder SleighDeer(this CreatureBuilder shape, string twin, double x) => shape
        .Part($"RBody{twin}", (x, 0, 0))
            .Box("body", (-4, 3, -13), (8, 9, 18))
            .Box("harness", (-4, 3, -6.5), (8, 9, 2), grow: 0.2)
            .Box("neck", (-2, -7, -2.5), (4, 9, 5), at: (0, 5, -11.5), turn: (24, 0, 0))
            .Box("fluff", (-2.5, -3, -3.5), (5, 6, 4), at: (0, 5, -11.5), turn: (20, 0, 0))
            .DeerHead((0, -4, -18))
        .Part($"RTail{twin}", (x - 1, 5, 5)).Box("tail", (0, 0, 0), (2, 1, 2))
        .Part($"RLeg1{twin}", (x + 2, 12, -10)).Box("shin", (-1, 0, -3), (3, 12, 3), grow: -0.02)
        .Again($"RLeg2{twin}", (x - 3, 12, -10)).Again($"RLeg3{twin}", (x + 2, 12, 3)).Again($"RLeg4{twin}", (x - 3, 12, 3));

    /// <summary>Adds eight boards that lean against the trunk of the tree.</summary>
    private static CreatureBuilder Branches(this CreatureBuilder shape, double y, double radius, BoxSize board)
    {
        // The pitch of -21 swings the lower edge outward and lifts the upper edge by about a third
        // of the radius. Adding half the radius to y below roughly cancels that lift, so the
        // boards start near the given y.
        var corner = (-board.Width / 2.0, 0, -radius - 0.5);
        for (var yaw = 0; yaw < 360; yaw += 45)
            shape.Box("branch", corner, board, at: (0, y + radius / 2, 0), turn: (-21, yaw, 0), twoSided: true);
        return shape;
    }

    private static CreatureBuilder Baubles(this CreatureBuilder shape)
    {
        (double Y, double Radius, double Yaw)[] places =
            [(-11, 4, 20), (-10, 4.4, 190), (-2, 5.6, -50), (0, 6.3, 80), (-1, 6, 215), (9, 8.2, -5), (11, 8.8, 120),
                (10, 8.5, 275)];
        // The names alternate by index, so a place inserted in the middle swaps the names of those
        // after it. The yaw carries each ball around the trunk at its radius.
        foreach (var (index, (y, radius, yaw)) in places.Index())
            shape.Box(index % 2 == 0 ? "bauble" : "ball", (-1, y, -radius - 1), (2, 2, 2), turn: (0, yaw, 0));
        return shape;
    }
}
