/*
 * Builds the shapes of beaked creatures as static fields, each from a chain of calls on a
 * CreatureBuilder. Boxes belong to the part opened before them, and a part given no point, such as
 * the Body of Ostriche, has its boxes in whole-creature coordinates. Opposite supplies the other
 * side of a part, so a leg, wing or arm that uses it is edited once for both sides. Fan adds a
 * complete part of feathers and returns the builder, so Peacock can call it four times in its
 * chain.
 */
namespace Quorvanel.Catalog;

/// <summary>Birds and other creatures with a beak.</summary>
public static class BirdShapes
{
    /// <summary>
    /// The leg boxes are not centred on their pivot: they reach from -1 to 2 in x. Pivots at -2 and
    /// 1 therefore look uneven but put the middles of the feet at -1.5 and 1.5. The tail's turn of
    /// 58 adds to the body's 90, which makes it rise behind the body at 58 degrees above the level.
    /// </summary>
    public static readonly CreatureShape Chicken = new("Chicken", 64, 32, shape => shape
        .Part("head", (0, 15, -4))
            .Box("head", (-2, -6, -2), (4, 6, 3))
            .Box("bill", (-1, -4, -4), (2, 1, 2), grow: 0.1)
            .Box("wattle", (-0.5, -3, -3), (1, 2, 1), grow: 0.15)
            .Box("comb", (-0.5, -8, -2.5), (1, 2, 4))
        .Part("body", (0, 16, 0), (90, 0, 0))
            .Box("body", (-3, -4, -3), (6, 8, 6))
            .Box("tail", (-2, -1, -1), (4, 5, 2), at: (0, 3, 1.8), turn: (58, 0, 0))
        .Part("rightLeg", (-2, 19, 1))
            .Box("foot", (-1, -0.05, -3), (3, 5, 3), uv: (26, 0), twoSided: true)
            .Box("leg", (0, 0, -1), (1, 5, 1))
        .Again("leftLeg", (1, 19, 1))
        .Part("rightWing", (-4, 13, 0), (0, 0, 10)).Box("wing", (0, 0, -3), (1, 4, 6), uv: (24, 13))
        .Opposite("leftWing"));

    /// <summary>
    /// The foot's turn of -10 cancels the leg's 10, so the foot lies level and its underside comes
    /// to 5 + 19 = 24, the ground. Change one and the other has to follow. The lower leg ends up at
    /// 10 - 22 = -12 degrees and slopes forward, against the backward slope of the part above it.
    /// </summary>
    public static readonly CreatureShape Ostriche = new("Ostriche", 128, 128, shape => shape
        .Part("Head", (0, 3, -6))
            .Box("head", (-2, -22, -5), (4, 4, 4))
            .Box("beak", (-1.5, -20, -8), (3, 1, 3))
            .Box("beak", (-1, -19, -7.5), (2, 1, 3))
            .Box("neck", (-1, -19, -3.6), (2, 12, 2))
            .Box("neck", (-1.5, -9, -1.5), (3, 9, 3), turn: (18, 0, 0), grow: -0.2)
            .Box("ruff", (-2.5, -3, -2), (5, 5, 5), turn: (25, 0, 0))
        .Part("Body")
            .Box("body", (-4, 0, -6), (8, 9, 16))
            .Box("body", (-3, -2, -3), (6, 2, 11))
            .Box("plume", (-2, -1, 0), (4, 3, 8), at: (0, 1, 8), turn: (30, 0, 0))
            .Pair("plume", (-1.5, -1, 0), (3, 3, 7), at: (2, 2.5, 8.5), turn: (10, 20, 0))
        .Part("LWing", (4, 4, -3), (5, 15, 0))
            .Box("wing", (0, -3, -1), (1, 6, 10))
            .Box("plume", (0, -1.5, 5), (1, 6, 7), grow: -0.1)
        .Opposite("RWing")
        .Part("LLeg", (4, 5, 4), (10, 0, 0))
            .Box("body", (-2.5, -1, -2.5), (3, 6, 5))
            .Box("leg", (-2, 4, -1.5), (2, 6, 3))
            .Box("leg", (-2, 9.3, 2.6), (2, 9, 2), turn: (-22, 0, 0), grow: -0.25)
            .Box("foot", (-2.5, 18, -3.6), (3, 1, 5), turn: (-10, 0, 0))
        .Opposite("RLeg"));

    /// <summary>
    /// The head hangs on the neck, so its point counts from the neck's pivot: y is 12.4 - 7.9 = 4.5
    /// in the whole creature. The four fans grow shorter from back to front and start 0.9 apart.
    /// Their pairs reach back 0.64 at most, so no fan runs into the one behind it.
    /// </summary>
    public static readonly CreatureShape Peacock = new("Peacock", 128, 64, shape => shape
        .Part("Neck", (0, 12.4, -1))
            .Box("neck", (-2, -4, -2), (4, 6, 4), turn: (35, 0, 0))
            .Box("neck", (-1, -5, -1), (2, 6, 2), at: (0, -2.6, -2.4), turn: (11, 0, 0), grow: 0.15)
        .Part("Head", (0, -7.9, -4), (4.35, 0, 0), on: "Neck")
            .Box("head", (-1.5, -2, -2), (3, 3, 4))
            .Box("beak", (-0.5, -0.7, -4), (1, 1, 2), turn: (10, 0, 0))
            .Box("crest", (0, -6, -2), (0, 4, 5))
        .Part("Body1", (0, 13.5, 2))
            .Box("body", (-3, -3, -4), (6, 6, 9))
            .Box("body", (-2, -2, 0), (4, 4, 4), at: (0, 0, 4), turn: (-20, 0, 0))
        .Part("Wing1", (-3.5, 12.66, 0.12), (-16.9, 0, 0)).Box("wing", (-0.5, -1.5, -1), (1, 4, 8)).Opposite("Wing2")
        .Part("leg1Top", (-1.5, 16.8, 1.75))
            .Box("body", (-1, -1, -1), (2, 3, 2), turn: (16, 0, 0))
            .Box("leg", (-0.5, 1.7, 0.3), (1, 5, 1), turn: (-6, 0, 0))
            .Box("foot", (-1, 6.2, -2), (2, 1, 3))
        .Opposite("leg2Top")
        .Fan("FanNodeA", z: 9.5, pairs: 8, step: 12, (9, 32, 0))
        .Fan("FanNodeB", z: 8.6, pairs: 8, step: 11.3, (7, 24, 0))
        .Fan("FanNodeC", z: 7.7, pairs: 4, step: 22, (7, 16, 0))
        .Fan("FanNodeD", z: 6.8, pairs: 2, step: 42, (7, 9, 0)));

    /// <summary>
    /// Boxes with a turn but no point of their own swing about the part's pivot, so a new angle
    /// also moves them. In the leg, the upper box turned by -22 ends near y 6.5, z -2.6, and the
    /// lower one turned by 20 starts near y 5.4, z -2.5, which closes the knee. The hook on the arm
    /// is fitted from four turned horn boxes in the same way.
    /// </summary>
    public static readonly CreatureShape HookHorror = new("HookHorror", 64, 32, shape => shape
        .Part("Head", (0, -6, -9))
            .Box("head", (-3, -3, -7), (6, 6, 7), uv: (38, 0))
            .Box("head", (-0.5, -5, -7), (1, 2, 6), uv: (38, 0))
            .Box("horn", (-2, 0, -12), (4, 2, 5), uv: (0, 23))
            .Box("horn", (-2, -2, -12), (4, 2, 5), uv: (4, 21), turn: (25, 0, 0), grow: 0.02)
            .Pair("eye", (-1, -1, -0.5), (2, 2, 1), at: (2.6, -1.6, -7))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, -2, -5), turn: (-15, 0, 0))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, -2, -3.5), turn: (-45, 0, 0))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, -2, -2), turn: (-75, 0, 0))
        .Part("Body")
            .Box("shell", (-6, 0, 0), (12, 12, 4), uv: (0, 0), at: (0, -7, -8), turn: (24, 0, 0))
            .Box("shell", (-6, 0, 0), (12, 10, 4), uv: (0, 0), at: (0, 1, -4), turn: (12, 0, 0), grow: -0.02)
            .Pair("shell", (-4, 0, 0), (8, 14, 2), uv: (0, 0), at: (4, -7, -4), turn: (20, 10, 0))
            .Box("shell", (-1, 0, 0), (2, 13, 1), uv: (0, 0), at: (0, -4, -2), turn: (14, 0, 0))
            .Box("chest", (-4, 0, 0), (8, 11, 2), uv: (44, 19), at: (0, -4, -8), turn: (28, 0, 0))
            .Box("shell", (-2, 0, -2), (4, 4, 5), uv: (0, 0), at: (0, -8, -8))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, -5, -2), turn: (-50, 0, 0))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, -1, 0), turn: (-60, 0, 0))
            .Box("plume", (-0.5, -6, -1), (1, 6, 2), at: (0, 3, 1), turn: (-70, 0, 0))
            .Box("feather", (-0.5, 0, 0), (1, 6, 9), at: (0, 5, 0), turn: (-25, 0, 0))
            .Pair("feather", (-0.5, 0, 0), (1, 6, 9), at: (1.5, 5, 0), turn: (-20, 22, 0))
            .Pair("feather", (-0.5, 0, 0), (1, 6, 9), at: (3, 5, -1), turn: (-15, 45, 0))
        .Part("LeftLeg", (4, 9.5, -0.4))
            .Box("shell", (-1.5, 0, -1.5), (3, 7, 3), uv: (0, 0), turn: (-22, 0, 0))
            .Box("shell", (-1.5, 4.2, -5.7), (3, 9, 3), uv: (0, 0), turn: (20, 0, 0), grow: -0.02)
            .Box("shell", (-2, 12.5, -4), (4, 2, 6), uv: (0, 0))
            .Box("horn", (-1.5, 13, -5), (3, 1, 2), uv: (0, 29))
            .Box("horn", (-0.5, 13, 1), (1, 1, 2), uv: (0, 29))
        .Opposite("RightLeg")
        .Part("LeftShoulder", (9, -6, -8), (20, 0, 0)).Box("shell", (-6, 0, 0), (6, 5, 5), uv: (0, 0))
        .Opposite("RightShoulder")
        .Part("LeftArm", (6.5, -4, -6))
            .Box("shell", (-2, -2, -9), (4, 4, 9), uv: (0, 0), turn: (20, 0, 0))
            .Box("feather", (-0.5, 1, -9), (1, 6, 9), turn: (20, 0, 0))
            .Box("horn", (-1.5, -1.5, -17), (3, 3, 8), uv: (0, 21), turn: (20, 0, 0))
            .Box("horn", (-1, 10, -17), (2, 2, 6), uv: (0, 21), turn: (-25, 0, 0))
            .Box("horn", (-1, -11.7, -23), (2, 2, 7), uv: (0, 21), turn: (42, 0, 0), grow: -0.02)
            .Box("horn", (-1, 23.3, -7), (2, 2, 7), uv: (0, 21), turn: (-60, 0, 0), grow: -0.04)
        .Opposite("RightArm"));

    /// <summary>
    /// Adds flat feathers around the rump: one upright, and pairs beside it that each lie a little behind the last.
    /// </summary>
    private static CreatureBuilder Fan(this CreatureBuilder shape, string name, double z, int pairs, double step, BoxSize feather)
    {
        // Puts the middle of the feather's lower edge on the pivot, so that feathers spread from
        // their feet: a width of 9 starts at -4.5. Dividing by 2.0 keeps that half.
        var corner = (-feather.Width / 2.0, -feather.Height, 0);
        shape.Part(name, (0, 14, z), (-15, 0, 0)).Box("feather", corner, feather);
        // Each pair turns one step further to either side, so 8 pairs at step 12 end at 96
        // degrees, a little below the level. The feathers have no depth and overlap near the foot;
        // the extra 0.08 per pair keeps them out of one shared plane.
        for (var pair = 1; pair <= pairs; pair++)
            shape.Pair("feather", corner, feather, at: (0, 0, 0.08 * pair), turn: (0, 0, step * pair));
        return shape;
    }
}
