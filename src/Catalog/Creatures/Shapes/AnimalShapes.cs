/*
 * Holds ready-made animal shapes in static fields, each public one built by a lambda that chains
 * calls on a CreatureBuilder. The boxes that follow a Part belong to that part, so the order of
 * the chain decides what moves with what. Static fields are initialised from top to bottom, so the
 * two angle fields have to stay above the shapes: a lambda run while its shape is constructed
 * would otherwise read their default values. HorseLeg, SpiderLegs and Spikes add to the builder
 * they are given and hand it back, which lets them stand inside a chain.
 */
namespace Quorvanel.Catalog;

/// <summary>Animals of farm and forest.</summary>
public static class AnimalShapes
{
    /// <summary>The angles of a trunk whose net stands upright in the skin.</summary>
    private static readonly Xyz _laidFlat = (90, 0, 0);

    /// <summary>
    /// Tips what stands above the pivot forward by 26 degrees. Neck, head, mane and bridle share
    /// this turn and so keep their places against each other. The muleEar pair writes the same 26
    /// by hand because it also needs a roll, so it has to follow a change made here.
    /// </summary>
    private static readonly Xyz _horseNeck = (26, 0, 0);

    /// <summary>
    /// The wolf is centred on x = -1, with legs at -2.5 and 0.5. That is why the legs are repeated
    /// with explicit points: mirroring negates x and would put the partner of -2.5 at 2.5.
    /// </summary>
    public static readonly CreatureShape Wolf = new("Wolf", 64, 32, shape => shape
        .Part("wolfHeadMain", (-1, 13.5, -7))
            .Box("head", (-3, -3, -2), (6, 6, 4), uv: (0, 0))
            .Pair("ear", (-3, -5, 0), (2, 2, 1), uv: (16, 14))
            .Box("snout", (-1.5, 0, -5), (3, 3, 4), uv: (0, 10), grow: -0.01)
        .Part("wolfBody", (0, 14, 2), _laidFlat).Box("body", (-4, -2, -3), (6, 9, 6), uv: (18, 14))
        .Part("wolfMane", (-1, 14, -3), _laidFlat).Box("chest", (-4, -3, -3), (8, 6, 7), uv: (21, 0), grow: 0.01)
        .Part("wolfLeg1", (-2.5, 16, 7)).Box("leg", (-1, 0, -1), (2, 8, 2), uv: (0, 18))
        .Again("wolfLeg2", (0.5, 16, 7)).Again("wolfLeg3", (-2.5, 16, -4)).Again("wolfLeg4", (0.5, 16, -4))
        .Part("wolfTail", (-1, 12, 8), (45, 0, 0)).Box("tail", (-1, 0, -1), (2, 8, 2), uv: (9, 18)));

    /// <summary>
    /// Under the quarter turn a box's y runs backward and its z runs upward. The body's z from -7
    /// to 1 thus becomes y 18 to 10, and the legs start at 18 and reach the ground 6 lower.
    /// </summary>
    public static readonly CreatureShape Pig = new("Pig", 64, 32, shape => shape
        .Part("head", (0, 12, -6))
            .Box("head", (-4, -4, -8), (8, 8, 8), uv: (0, 0))
            .Box("snout", (-2, 0, -10), (4, 3, 2))
            .Pair("ear", (-1.5, -3, 0), (3, 3, 1), at: (3, -3.3, -6), turn: (42, 0, 24))
        .Part("body", (0, 11, 2), _laidFlat)
            .Box("body", (-5, -10, -7), (10, 16, 8), uv: (28, 8))
            .Box("tail", (-0.5, 6, -1.5), (1, 2, 1)).Box("tail", (-0.5, 7, -0.5), (1, 1, 2))
            .Box("tail", (0.5, 6.3, 0.5), (1, 1, 1))
        .Part("leg1", (-3, 18, 7)).Box("leg", (-2, 0, -2), (4, 6, 4), uv: (0, 16), at: (0, 0, -1), grow: -0.01)
        .Again("leg2", (3, 18, 7)).Again("leg3", (-3, 18, -5)).Again("leg4", (3, 18, -5)));

    /// <summary>
    /// The tail's turn of -80 nearly undoes the body's 90, so it hangs 10 degrees off the vertical.
    /// The udder's z of -8.3 to -7.3 becomes y 13.3 to 12.3, just under the belly at 12.
    /// </summary>
    public static readonly CreatureShape Cow = new("Cow", 64, 32, shape => shape
        .Part("head", (0, 4, -8))
            .Box("head", (-4, -4, -6), (8, 8, 6), uv: (0, 0))
            .Box("muzzle", (-3, 1, -7.4), (6, 3, 1), grow: 0.4)
            .Pair("horn", (-0.5, -3, -0.5), (1, 3, 1), at: (3, -3.5, -3.5), turn: (0, 0, 22))
            .Pair("ear", (0, -1, 0), (3, 2, 1), at: (3.7, -2, -3), turn: (0, 0, 14))
        .Part("body", (0, 5, 2), _laidFlat)
            .Box("body", (-6, -10, -7), (12, 18, 10), uv: (18, 4))
            .Box("udder", (-2, -1, -8.3), (4, 6, 1), uv: (52, 0), grow: 0.4)
            .Box("tail", (-0.5, 0, 0), (1, 5, 1), at: (0, 8.4, 2.2), turn: (-80, 0, 0), grow: 0.1)
        .Part("leg1", (-4, 12, 7)).Box("leg", (-2, 0, -2), (4, 12, 4), uv: (0, 16), grow: -0.01)
        .Again("leg2", (4, 12, 7)).Again("leg3", (-4, 12, -6)).Again("leg4", (4, 12, -6)));

    /// <summary>
    /// Blanket and bridle repeat the measures of what they cover and are grown by 0.2 to lie
    /// outside it. A change to the body or head box therefore has to be carried over to them.
    /// </summary>
    public static readonly CreatureShape Horse = new("Horse", 128, 128, shape => shape
        .Part("head", (0, 4, -10))
            .Box("neck", (-2, -9, -2), (4, 14, 7), turn: _horseNeck)
            .Box("head", (-2.5, -11, -2.5), (5, 5, 8), turn: _horseNeck)
            .Box("mouthTop", (-2, -10.6, -8.5), (4, 3, 6), turn: _horseNeck)
            .Box("mouthBottom", (-2, -7.8, -7.7), (4, 2, 5), turn: _horseNeck, grow: -0.2)
            .Pair("ear", (0.6, -13.6, 3), (2, 3, 1), turn: _horseNeck, grow: -0.15)
            .Pair("muleEar", (-1.6, -16.6, 3), (2, 7, 1), turn: (26, 0, 15))
            .Box("mane", (-1, -12, 4.2), (2, 16, 3), turn: _horseNeck)
            .Box("forelock", (-1, -11.8, 0.5), (2, 1, 4), turn: _horseNeck, grow: -0.02)
            .Box("bridle", (-2, -10.6, -6), (4, 5, 1), turn: _horseNeck, grow: 0.2)
            .Box("bridle", (-2.5, -11, 1.8), (5, 5, 1), turn: _horseNeck, grow: 0.2)
            .Pair("bit", (1.7, -8.4, -6.2), (1, 1, 1), turn: _horseNeck)
            .Pair("rein", (0, 0, 0), (0, 1, 17), at: (2.7, -5, -8.4), turn: (-9, 0, 0))
        .Part("body", (0, 11, 9))
            .Box("body", (-5, -8, -19), (10, 10, 24))
            .Box("blanket", (-5, -8, -11), (10, 6, 10), grow: 0.2)
            .Box("saddle", (-4, -9, -10), (8, 1, 8))
            .Box("saddle", (-1.5, -10, -10), (3, 1, 2))
            .Box("saddle", (-3.5, -10, -3.5), (7, 1, 2))
            .Pair("strap", (4.6, -8.4, -7), (1, 8, 1))
            .Pair("stirrup", (4.8, -0.5, -7.5), (1, 2, 2))
            .Pair("pack", (5, -7.5, -1), (3, 7, 6))
            .Box("tail", (-1, -1, 0), (2, 2, 3), at: (0, -7, 4.5), turn: (-30, 0, 0))
            .Box("tail", (-1.5, -1.5, 0), (3, 4, 7), at: (0, -6.3, 7), turn: (-65, 0, 0))
            .Box("tail", (-1.5, -2, 0), (3, 4, 7), at: (0, -0.3, 9.3), turn: (-84, 0, 0), grow: -0.2)
        .Part("backLeftLeg", (4, 9, 11)).HorseLeg(5).Opposite("backRightLeg")
        .Part("frontLeftLeg", (4, 9, -8)).HorseLeg(4).Opposite("frontRightLeg"));

    /// <summary>
    /// The tail's two parts are placed separately, so the second point is worked out from the
    /// first: 8 pixels at 51.57 degrees from (15, 8) in y and z end near (20, 14.3). A new angle or
    /// length for the first needs a new point for the second.
    /// </summary>
    public static readonly CreatureShape Ocelot = new("Ocelot", 64, 32, shape => shape
        .Part("ocelotHead", (0, 15, -9))
            .Box("head", (-2.5, -2, -3), (5, 4, 5), uv: (0, 0))
            .Box("snout", (-1.5, 0.4, -3.8), (3, 2, 2), uv: (0, 24), grow: -0.25)
            .Pair("ear", (-1, -1, -0.5), (2, 2, 1), uv: (0, 10), at: (1.5, -2.2, -0.5), turn: (0, 0, 38))
        .Part("ocelotBody", (0, 12, -10), _laidFlat).Box("body", (-2, 3, -8), (4, 16, 6))
        .Part("ocelotTail", (0, 15, 8), (51.57, 0, 0)).Box("tail", (-0.5, 0, 0), (1, 8, 1))
        .Part("ocelotTail2", (0, 20, 14), (99, 0, 0)).Box("tailTip", (-0.5, 0, 0), (1, 8, 1), grow: 0.02)
        .Part("ocelotBackLeftLeg", (1.1, 18, 5)).Box("leg", (-1, 0, 1), (2, 6, 2), uv: (8, 13)).Opposite("ocelotBackRightLeg")
        .Part("ocelotFrontLeftLeg", (1.2, 13.8, -5)).Box("leg", (-1, 0.2, 0), (2, 10, 2), uv: (40, 0), grow: -0.02)
        .Opposite("ocelotFrontRightLeg"));

    /// <summary>
    /// The rear pair, at z 2, is swung back by its yaw of 45 and the front pair, at z -1, forward
    /// by -45.
    /// </summary>
    public static readonly CreatureShape Spider = new("Spider", 64, 32, shape => shape
        .Part("spiderHead", (0, 15, -3))
            .Box("head", (-4, -4, -8), (8, 8, 8), uv: (32, 4))
            .Pair("fang", (0.5, 2, -9), (2, 3, 1))
        .Part("spiderNeck", (0, 15, 0)).Box("neck", (-3, -3, -3), (6, 6, 6), uv: (0, 0))
        .Part("spiderBody", (0, 15, 9)).Box("body", (-5, -4, -6), (10, 8, 12), uv: (0, 12))
        .SpiderLegs(1, z: 2, yaw: 45, roll: -45).SpiderLegs(3, z: 1, yaw: 22.5, roll: -33.3)
        .SpiderLegs(5, z: 0, yaw: -22.5, roll: -33.3).SpiderLegs(7, z: -1, yaw: -45, roll: -45));

    /// <summary>
    /// The shell's boxes carry whole-creature heights, while the other parts measure theirs from a
    /// pivot. Shrinking the shell by 0.01 keeps its underside out of the rim's plane at y 20.
    /// </summary>
    public static readonly CreatureShape Turtle = new("Turtle", 64, 32, shape => shape
        .Part("Shell")
            .Box("rim", (-4.5, 19, -4.5), (9, 1, 9))
            .Box("shell", (-4, 16, -4), (8, 4, 8), grow: -0.01)
            .Box("dome", (-2.5, 15, -2.5), (5, 1, 5))
            .Box("belly", (-4, 20, -4), (8, 1, 8))
        .Part("Head", (0, 20, -4.5)).Box("head", (-1.5, -2, -4), (3, 3, 4), grow: 0.2)
        .Part("Tail", (0, 21, 4)).Box("tail", (-1, -1, 0), (2, 1, 3), grow: -0.1)
        .Part("Leg1", (3.5, 20, -3.5)).Box("leg", (-1, 0, -1), (2, 4, 2), grow: -0.02)
        .Again("Leg2", (-3.5, 20, -3.5)).Again("Leg3", (3.5, 20, 3.5)).Again("Leg4", (-3.5, 20, 3.5)));

    /// <summary>
    /// Spikes opens no part of its own, so it has to be called before the next Part for the spikes
    /// to move with BodyNode.
    /// </summary>
    public static readonly CreatureShape Hedgehog = new("Hedgehog", 64, 64, shape => shape
        .Part("Head", (0, 20.5, -5))
            .Box("head", (-2.5, -2, -2.5), (5, 4, 4))
            .Box("snout", (-1, -0.2, -4.5), (2, 2, 2))
            .Box("nose", (-0.5, -0.5, -5), (1, 1, 1))
            .Pair("ear", (-0.5, -1, 0), (1, 1, 1), at: (2.2, -1.8, -1.3), turn: (0, 0, 18), grow: 0.15)
        .Part("BodyNode", (0, 19.5, 0))
            .Box("belly", (-3.5, 1.5, -4), (7, 2, 9))
            .Box("back", (-4.5, -1.5, -3.5), (9, 3, 8))
            .Box("back", (-3.5, -3, -4.5), (7, 5, 10), grow: 0.02)
            .Box("back", (-2.5, -4, -3), (5, 1, 7))
            .Pair("spike", (-0.5, -3, -0.5), (1, 3, 1), at: (1, 0.3, 4.8), turn: (-85, 8, 0), grow: -0.08)
            .Spikes()
        .Part("LegFrontLeft", (3, 21.5, -2))
            .Box("leg", (-0.5, -0.5, -1), (1, 2, 2))
            .Box("foot", (-0.5, 1.5, -1.5), (1, 1, 2), grow: 0.05)
        .Again("LegBackLeft", (3, 21.5, 2)).Again("LegBackRight", (-3, 21.5, 2)).Again("LegFrontRight", (-3, 21.5, -2)));

    /// <summary>
    /// Fills the current part with leg, shin and hoof, stacked from y -2 to 15; with the pivot at y
    /// 9 the hoof ends on the ground at 24. Dividing by 2.0 keeps the half of an odd depth: 5
    /// starts the leg at -2.3, and 4 at -1.8.
    /// </summary>
    private static CreatureBuilder HorseLeg(this CreatureBuilder shape, int depth) => shape
        .Box("leg", (-2.8, -2, -depth / 2.0 + 0.2), (4, 9, depth))
        .Box("shin", (-2.3, 7, -1.3), (3, 6, 3))
        .Box("hoof", (-2.8, 13, -2), (4, 2, 4));

    /// <summary>
    /// Adds a right leg and its mirror image under the next number, so callers count in twos or the
    /// names would collide. The roll is applied before the yaw: a negative roll first lowers the
    /// outer end, then the yaw swings the lowered leg forward or back.
    /// </summary>
    private static CreatureBuilder SpiderLegs(this CreatureBuilder shape, int number, double z, double yaw, double roll) => shape
        .Part($"spiderLeg{number}", (-4, 15, z), (0, yaw, roll)).Box("leg", (-15, -1, -1), (16, 2, 2), uv: (18, 0))
        .Opposite($"spiderLeg{number + 1}");

    /// <summary>Adds rows of spikes that arch over the back, each leaning further back than the one before.</summary>
    private static CreatureBuilder Spikes(this CreatureBuilder shape)
    {
        for (var arch = 0; arch < 6; arch++)
        {
            // Rows of 9 and 8 alternate, so the spikes of one row stand in the gaps of the row
            // before it. The last row has 6, set wider apart.
            var count = arch == 5 ? 6 : 9 - arch % 2;
            // The first and last rows lie on a smaller arc, which rounds off both ends of the
            // back.
            var radius = arch is 0 or 5 ? 3.1 : 3.9;
            for (var i = 0; i < count; i++)
            {
                // Spreads the row evenly about the middle: 9 spikes run from -92 to 92 degrees, 8
                // from -80.5 to 80.5, and the last 6 from -85 to 85. Whole-number division would
                // shift the even rows to one side.
                var roll = (i - (count - 1) / 2.0) * (arch == 5 ? 34 : 23);
                var (sin, cos) = Math.SinCos(double.DegreesToRadians(roll));
                // The foot of the spike sits on an arc around y 0.4, so roll 0 gives the top of
                // the back and a positive roll the side of positive x. Only 0.6 of the roll goes
                // into the turn, so a spike at 92 degrees tilts outward by just 55.2. Rows run
                // from z -3.8 to 4.7.
                shape.Box(
                    "spike", (-0.5, -3, -0.5), (1, 3, 1), at: (sin * radius, 0.4 - cos * radius, arch * 1.7 - 3.8),
                    turn: (-32 - 7 * arch, 0, roll * 0.6), grow: -0.08);
            }
        }
        return shape;
    }
}
