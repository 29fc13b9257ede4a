/*
 * Builds the shapes of legless creatures as static fields, some from a single chain of calls and
 * some from a lambda with a loop. The loops of Blaze, Ghast and Squid derive both the name and the
 * place of a part from its index, so a new count or order changes which name stands where. Parts
 * given by hand are fitted to their neighbours by number and have to be moved together.
 */
namespace Quorvanel.Catalog;

/// <summary>Creatures without legs, which fly, float or crawl.</summary>
public static class DrifterShapes
{
    /// <summary>The length of each box of the ghast's tentacles.</summary>
    public const int TentacleLength = 11;

    /// <summary>
    /// The outer wing turns about (-12, 1, 1.5), the outer edge of the wing it hangs on, so the two
    /// fold along that edge. The left tip names its own parent, so that it follows the left wing
    /// and not the right.
    /// </summary>
    public static readonly CreatureShape Bat = new("Bat", 64, 64, shape => shape
        .Part("batHead").Box("head", (-3, -3, -3), (6, 6, 6), uv: (0, 0)).Pair("ear", (-4, -6, -2), (3, 4, 1), uv: (24, 0))
        .Part("batBody", turn: (45, 0, 0))
            .Box("body", (-3, 4, -3), (6, 12, 6), uv: (0, 16))
            .Box("body", (-2, 0, -2), (4, 4, 4))
            .Box("tail", (-5, 16, 0), (10, 6, 1), uv: (0, 34), twoSided: true)
        .Part("batRightWing", on: "batBody").Box("wing", (-12, 1, 1.5), (10, 16, 1), uv: (42, 0), twoSided: true)
        .Opposite("batLeftWing")
        .Part("batOuterRightWing", (-12, 1, 1.5), on: "batRightWing")
            .Box("wingTip", (-8, 1, 0), (8, 12, 1), uv: (24, 16), twoSided: true)
        .Opposite("batOuterLeftWing", on: "batLeftWing"));

    /// <summary>The blaze is a head above three rings of four sticks.</summary>
    public static readonly CreatureShape Blaze = new("Blaze", 64, 32, shape =>
    {
        (double Radius, double Y, double FirstAngle)[] rings = [(9, -2, 0), (7, 2, Math.PI / 4), (5, 11, 0.15 * Math.PI)];
        shape.Part("blazeHead").Box("head", (-4, -4, -4), (8, 8, 8), uv: (0, 0));
        for (var i = 0; i < 12; i++)
        {
            var (radius, y, firstAngle) = rings[i / 4];
            // The angle is in radians and grows by 1 per stick. Stick 5 is the second of the
            // middle ring: its angle is about 1.79, which puts it near x -1.5, z 6.8 at y 2.
            var (sin, cos) = Math.SinCos(firstAngle + i % 4);
            shape.Part($"blazeStick{i}", (cos * radius, y, sin * radius)).Box("stick", (0, 0, 0), (2, 8, 2), uv: (0, 16));
        }
    });

    public static readonly CreatureShape Ghast = new("Ghast", 64, 32, shape =>
    {
        shape.Part("body", (0, 8, 0)).Box("body", (-8, -8, -8), (16, 16, 16), uv: (0, 0));
        for (var i = 0; i < 9; i++)
        {
            var (row, column) = Math.DivRem(i, 3);
            // The middle row is shifted by half a step: x is -3.75, 1.25 and 6.25 in the outer
            // rows but -6.25, -1.25 and 3.75 in the middle one. Starting at y 15 hides the tops
            // inside the body, which ends at 16.
            shape.Part($"tentacle{i}", ((column - 0.5 * (row % 2) - 0.75) * 5, 15, (row - 1) * 5), (23, 0, 0))
                .Box("tentacle", (-1, 0, -1), (2, TentacleLength, 2), uv: (0, 0));
        }
    });

    public static readonly CreatureShape Squid = new("Squid", 64, 32, shape =>
    {
        shape.Part("squidBody", (0, 8, 0))
            .Box("body", (-6, -8, -6), (12, 16, 12), uv: (0, 0))
            .Pair("fin", (-2.5, -3, -0.5), (5, 6, 1), at: (6, -5, 0), turn: (0, 0, -40))
            .Box("tip", (-2, -10, -2), (4, 2, 3), grow: 1);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.PI / 4);
            // The yaw aims the pitch outward: tentacle 0 stands at x 5 and is yawed by 90,
            // tentacle 2 stands at z 5 and needs no yaw. Without this term they would tilt
            // backward together instead of spreading.
            shape.Part($"squidTentacle{i}", (cos * 5, 15, sin * 5), (22.5, 90 - 45 * i, 0))
                .Box("tentacle", (-1, 0, -1), (2, 18, 2), uv: (48, 0));
        }
    });

    /// <summary>
    /// The tail's point is the lower end of the spine: 10 pixels at 20.7 degrees from y 6.9, z -0.5
    /// lead to 16.25 and 3.03. The small heads are off-centre on their pivots, so -8 and 10 put
    /// their middles at -9 and 9.
    /// </summary>
    public static readonly CreatureShape Wither = new("Wither", 64, 64, shape => shape
        .Part("head").Box("head", (-4, -4, -4), (8, 8, 8), uv: (0, 0)).Box("stalk", (-1, -6, -1), (2, 2, 2), turn: (0, 0, 8))
        .Part("shoulders").Box("branch", (-10, 3.9, -0.5), (20, 3, 3), uv: (0, 16))
        .Part("rightHead", (-8, 4, 0))
            .Box("smallHead", (-4, -4, -4), (6, 6, 6), uv: (32, 0))
            .Box("stalk", (-1.5, -6, -1.5), (1, 2, 1))
        .Again("leftHead", (10, 4, 0))
        .Part("spine", (-2, 6.9, -0.5), (20.7, 0, 0))
            .Box("branch", (0, 0, 0), (3, 10, 3), uv: (0, 22))
            .Box("rib", (-4, 1.5, 0.5), (11, 2, 2), uv: (24, 22))
            .Box("rib", (-4, 4, 0.5), (11, 2, 2), uv: (24, 22))
            .Box("rib", (-4, 6.5, 0.5), (11, 2, 2), uv: (24, 22))
        .Part("tail", (-2, 16.25, 3.03), (65.7, 0, 0)).Box("branch", (0, 0, 0), (3, 6, 3), uv: (12, 22), grow: -0.02));

    /// <summary>
    /// Pivot height plus body height comes to 24 in each segment, so the whole creature lies on the
    /// ground. The bodies also meet end to end, as with segment2 from z -0.5 to 2.5 and segment3
    /// from 2.5 to 5.5; a new depth means moving the segments behind it.
    /// </summary>
    public static readonly CreatureShape Silverfish = new("Silverfish", 64, 32, shape => shape
        .Part("segment0", (0, 22, -3.5))
            .Box("head", (-1.5, 0, -1), (3, 2, 2), uv: (0, 0))
            .Box("face", (-2.5, -3, -3), (5, 4, 4))
            .Pair("feeler", (-0.5, -0.5, -6), (1, 1, 6), at: (1, -2.5, -1), turn: (-50, -25, 0), grow: -0.3)
        .Part("segment1", (0, 21, -1.5))
            .Box("body", (-2, 0, -1), (4, 3, 2), uv: (0, 4))
            .Box("bristles", (-3, -2, -1.5), (6, 5, 2), uv: (20, 18), twoSided: true)
            .Box("plate", (-3, -3, -1), (6, 5, 3))
        .Part("segment2", (0, 20, 1))
            .Box("body", (-3, 0, -1.5), (6, 4, 3), uv: (0, 9))
            .Box("bristles", (-5, -4, -1.5), (10, 8, 3), uv: (20, 0), twoSided: true)
            .Box("plate", (-3.5, -3, -1), (7, 6, 3))
        .Part("segment3", (0, 21, 4))
            .Box("body", (-1.5, 0, -1.5), (3, 3, 3), uv: (0, 16))
            .Box("plate", (-3, -3, -1), (6, 5, 3))
        .Part("segment4", (0, 22, 7))
            .Box("plate", (-2, -2, -1), (4, 3, 3))
            .Box("body", (-1, 0, -1.5), (2, 2, 3), uv: (0, 22))
            .Box("bristles", (-3, -2, -1.5), (6, 4, 3), uv: (20, 11), twoSided: true)
        .Part("segment5", (0, 23, 9.5)).Box("body", (-1, 0, -1), (2, 1, 2), uv: (11, 0))
        .Part("segment6", (0, 23, 11.5))
            .Box("body", (-0.5, 0, -1), (1, 1, 2), uv: (13, 4))
            .Box("feeler", (-0.5, 0, 0), (1, 1, 6), grow: -0.3)
            .Pair("feeler", (-0.5, 0, 0), (1, 1, 6), turn: (0, 35, 0), grow: -0.3));
}
