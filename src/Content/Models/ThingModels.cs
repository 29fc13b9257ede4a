/*
 * Builds the models of loose things, such as crates, presents and a parachute, once, when the
 * class is first used, and keeps them by name in All. Each builder starts from Free, adds boxes
 * and turns them about a pivot. Turn acts on the box just added, or on the last few if a count is
 * given, and several turns on one box apply in the order written.
 */
using System.Numerics;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>Models of things that are no blocks. They stand on the middle of the cell's floor.</summary>
internal static class ThingModels
{
    /// <summary>
    /// Must stay above All, whose initializer runs the builders that read this pivot. Below it,
    /// they would turn their parts about (0, 0, 0).
    /// </summary>
    private static readonly Vector3 _middle = new(8, 0, 8);

    public static readonly Dictionary<string, BoxModel> All = new()
    {
        ["WoodBox"] = Crate(),
        ["Barrel_03"] = FireworkTube(),
        ["Parachute"] = Parachute(),
        ["PowerupShield"] = Shield(),
        ["SO_Clock"] = Clock(),
        ["SC_Christmas_Presents_06"] = Present(Green, Cloth(0xF7FAFC), 9, 13),
        ["SC_Christmas_Presents_07"] = Present(Blue, Cloth(0xF4CE46), 12, 7),
        ["SC_Christmas_Presents_08"] = Present(Red, Cloth(0xF4CE46), 14, 11),
    };

    /// <summary>
    /// Sets no range of cells, since things may reach far outside one: the parachute's top is at
    /// 66.
    /// </summary>
    private static BoxModel Free() => new() { Cells = null };

    private static BoxModel Crate()
    {
        var crate = Free().Box(Oak, (3, 13), (0.8f, 11.2f), (3, 13));
        for (var side = 0; side < 4; side++)
        {
            // The brace is tilted within its side first and only then carried round with it. At 45
            // degrees it reaches from about 3.5 to 12.5 across, so its ends tuck into the posts.
            crate.Box(DarkOak, (2, 4), (0, 12), (2, 4)).Turn(Vector3.UnitY, side * 90, _middle)
                .Box(DarkOak, (4, 12), (0, 2), (2, 4)).Turn(Vector3.UnitY, side * 90, _middle)
                .Box(DarkOak, (4, 12), (10, 12), (2, 4)).Turn(Vector3.UnitY, side * 90, _middle)
                .Box(DarkOak, (7, 9), (0.6f, 11.4f), (2.4f, 3))
                .Turn(Vector3.UnitZ, 45, new Vector3(8, 6, 8)).Turn(Vector3.UnitY, side * 90, _middle);
        }
        return crate;
    }

    /// <summary>A launcher for fireworks: a thick tube, open at the top.</summary>
    private static BoxModel FireworkTube() => Free()
        .Round(DarkSteel, 8, 8, 14, (0, 3))
        .Round(Red, 8, 8, 11, (3, 34))
        .Round(Yellow, 8, 8, 11.6f, (8, 12))
        .Round(Yellow, 8, 8, 11.6f, (24, 28))
        .Round(Brass, 8, 8, 12.4f, (31, 35))
        .Round(Black, 8, 8, 9, (35, 35.4f));

    /// <summary>A parachute: strips of cloth in an arch, and cords that meet at the shoulders of the player.</summary>
    private static BoxModel Parachute()
    {
        // Gives nine strips, -4 to 4. With 5 the root below would be of 1 - 25 / 21, which is
        // negative, and the sizes would become NaN.
        const int StripsASide = 4;
        const float Width = 7, Shoulders = 22;
        var parachute = Free();
        for (var strip = -StripsASide; strip <= StripsASide; strip++)
        {
            // The arch falls and narrows outwards: strip 0 has its top at 66 and a half length of
            // 28, strip 4 has 51.6 and about 13.7.
            var (top, half) = (66 - strip * strip * 0.9f, 28 * MathF.Sqrt(1 - strip * strip / 21f));
            var (left, right) = (8 + (strip - 0.5f) * Width, 8 + (strip + 0.5f) * Width);
            // Comparing with 0 also works left of the middle, where -3 % 2 is -1 in C#.
            var cloth = strip % 2 == 0 ? Red : White;
            // The two end pieces hang lower but overlap the middle one by 1.4 in height, so no gap
            // shows at the step.
            parachute.Box(cloth, (left, right), (top - 6.4f, top), (8 - half * 0.7f, 8 + half * 0.7f))
                .Box(cloth, (left, right), (top - 11, top - 5), (8 - half, 8 - half * 0.7f))
                .Box(cloth, (left, right), (top - 11, top - 5), (8 + half * 0.7f, 8 + half));
        }
        for (var cord = 0; cord < 4; cord++)
        {
            // The tilt has to come first. An upright cord on the middle axis would only spin in
            // place, and all four would then lean the same way.
            parachute.Box(Birch, (7.6f, 8.4f), (Shoulders + 3, 60), (7.6f, 8.4f))
                .Turn(Vector3.UnitX, 34, _middle with { Y = Shoulders }).Turn(Vector3.UnitY, 45 + cord * 90, _middle);
        }
        return parachute;
    }

    /// <summary>A shield of light around a player. The model lies on its back: its height runs along z.</summary>
    private static BoxModel Shield()
    {
        const int Plates = 8;
        var (glass, rim) = (Glass(0x57C8F2, 0.3f), Glass(0xBFF0FF, 0.75f));
        var shield = Free();
        for (var plate = 0; plate < Plates; plate++)
        {
            // Eight plates of width 10 stand in a ring at distance 15, where each side has room
            // for about 12.4. Ten plates would overlap.
            shield.Box(glass, (3, 13), (14.6f, 15), (-6, 22)).Turn(Vector3.UnitZ, plate * 360f / Plates, _middle)
                .Box(rim, (3, 13), (14.5f, 15.1f), (22, 23)).Turn(Vector3.UnitZ, plate * 360f / Plates, _middle)
                .Box(rim, (3, 13), (14.5f, 15.1f), (-7, -6)).Turn(Vector3.UnitZ, plate * 360f / Plates, _middle);
        }
        return shield;
    }

    private static BoxModel Clock()
    {
        // Has to match the number of boxes that one Round adds, or a part of the disc would stay
        // lying flat.
        const int BoxesOfRound = 5;
        var middle = new Vector3(8, 8, 8);
        // The turn by 90 degrees makes heights into depths, so the dial ends at z = 10.4, where
        // the first hand begins.
        return Free()
            .Round(Red, 8, 8, 6.6f, (5.4f, 10)).Turn(Vector3.UnitX, 90, middle, BoxesOfRound)
            .Round(White, 8, 8, 5.6f, (10, 10.4f)).Turn(Vector3.UnitX, 90, middle, BoxesOfRound)
            .Box(Dark, (7.5f, 8.5f), (7.4f, 12), (10.4f, 10.8f))
            .Box(Dark, (7.6f, 8.4f), (7.6f, 11), (10.8f, 11)).Turn(Vector3.UnitZ, -110, middle)
            .Box(DarkSteel, (3.4f, 5), (0.6f, 4), (7, 8.6f)).Turn(Vector3.UnitZ, -20, new Vector3(4, 2, 8))
            .Box(DarkSteel, (11, 12.6f), (0.6f, 4), (7, 8.6f)).Turn(Vector3.UnitZ, 20, new Vector3(12, 2, 8))
            .Round(Brass, 4.4f, 8, 2.4f, (14.7f, 16.7f))
            .Round(Brass, 11.6f, 8, 2.4f, (14.7f, 16.7f))
            .Box(DarkSteel, (7.3f, 8.7f), (14.5f, 18), (7.3f, 8.7f));
    }

    /// <summary>A present: a box with a lid, tied with a ribbon and a bow.</summary>
    private static BoxModel Present(Paint paper, Paint ribbon, float width, float height)
    {
        var (left, right, lid) = (8 - width / 2, 8 + width / 2, height - 2.6f);
        // Both loops of the bow pivot here with opposite angles, and the last box covers their
        // joint.
        var knot = new Vector3(8, height + 0.6f, 8);
        return Free()
            .Box(paper, (left + 0.5f, right - 0.5f), (0, lid), (left + 0.5f, right - 0.5f))
            .Box(paper, (left, right), (lid, height), (left, right))
            .Box(ribbon, (7, 9), (0.1f, height + 0.4f), (left - 0.3f, right + 0.3f))
            .Box(ribbon, (left - 0.3f, right + 0.3f), (0.2f, height + 0.5f), (7, 9))
            .Box(ribbon, (9, 13), (height + 0.6f, height + 2.6f), (6.8f, 9.2f)).Turn(Vector3.UnitZ, 24, knot)
            .Box(ribbon, (3, 7), (height + 0.6f, height + 2.6f), (6.8f, 9.2f)).Turn(Vector3.UnitZ, -24, knot)
            .Box(ribbon, (7, 9), (height + 0.5f, height + 2.2f), (6.6f, 9.4f));
    }
}
