/*
 * Draws machine and rail tiles on a canvas of 64 by 64 units by running the lambda that the table
 * holds for a name. Helpers for a base, such as a stone casing, a wooden plate or a track, prepare
 * the tile, and others add a mouth, flames or sparks to it. They draw in the tile they receive and
 * return it for chaining, so a base has to come before its additions. Several helpers rely on the
 * measurements of others, above all the flames on the furnace mouth and the curved rail on the
 * straight one.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of furnaces, pistons, rails, lamps and other machines.</summary>
internal static class MachineTextures
{
    private static readonly Pigment _casing = "#8A9099";
    /// <summary>
    /// Equal in value to the oak colour of the house tiles but separate from it, so a change to one
    /// leaves the other as it is.
    /// </summary>
    private static readonly Pigment _plank = "#B98B54";
    private static readonly Pigment _tie = "#7A5535";
    private static readonly Pigment _rail = "#B4BBC2";

    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["furnace_side"] = tile => Block(tile),
        ["furnace_top"] = tile => Block(tile).Press(Shape.Box(12, 12, 40, 40, 3), 3),
        ["furnace_front_off"] = tile => Mouth(Block(tile), Night),
        ["furnace_front_on"] = tile => Fire(Mouth(Block(tile), "#8E2A12")),
        ["dispenser_front_horizontal"] = tile => Block(tile).Ring(32, 30, 17, _casing).Draw(Shape.Disc(32, 30, 11), Night)
            .Draw(Shape.Disc(32, 33, 8), Night, -2),
        ["dispenser_front_vertical"] = tile => Block(tile).Press(Shape.Box(14, 14, 36, 36, 2), 2),

        ["piston_side"] = tile => Cobble(tile).Planked(0, 0, 64, 16),
        ["piston_bottom"] = tile => Cobble(tile).Rim(3),
        ["piston_inner"] = tile => Cobble(tile).Rim(3).Draw(Shape.Box(22, 22, 20, 20), Night),
        ["piston_top_normal"] = tile => Plate(tile),
        ["piston_top_sticky"] = tile => Plate(tile)
            .Raise(Shape.Box(12, 12, 40, 36, 8) + Shape.Box(18, 40, 8, 16, 4) + Shape.Box(36, 40, 9, 12, 4), "#7CC764", 4)
            .Draw(Shape.Box(18, 18, 8, 5, 2), "#7CC764", 2),

        ["tnt_side"] = tile => Sticks(tile).Draw(Shape.Box(0, 20, 64, 24), Paper).Shade(Shape.Box(0, 42, 64, 2), -1)
            .Draw(LetterT(8) + Shape.Box(24, 24, 4, 16) + Shape.Box(36, 24, 4, 16) + Shape.Box(28, 28, 4, 4)
                + Shape.Box(32, 32, 4, 4) + LetterT(44), Night),
        ["tnt_top"] = tile => Ends(tile).Raise(Shape.Box(26, 26, 12, 12, 3), Paper, 2).Draw(Shape.Disc(32, 32, 3), Night),
        ["tnt_bottom"] = tile => Ends(tile),

        ["redstone_lamp"] = tile => Lamp(tile, "#6B4326"),
        ["redstone_lamp_on"] = tile => Lamp(tile, "#FFDC82"),
        ["sea_lantern"] = tile => tile.Fill("#A9CDC6").Rim(3)
            .Cells(4, 4, 4, 0.8f, i => i % 3 == 0 ? "#FFFFFF" : "#DDF2EC", 2.5f, 1, 0.5f),
        ["beacon"] = tile => tile.Fill("#7FE3E8").Rim(5).Raise(Shape.Box(14, 14, 36, 36), "#C9FBF8", 4)
            .Draw(Shape.Corners(32, 20, 44, 32, 32, 44, 20, 32), "#FFFFFF"),
        ["daylight_detector_top"] = tile => Panel(tile, "#D9C48F", "#5B7DA8"),
        ["daylight_detector_inverted_top"] = tile => Panel(tile, "#8F7C58", "#35405E"),
        ["daylight_detector_side"] = tile => tile.Planks("#7F5A36", 4).Shade(Shape.Box(0, 40, 64, 3), 1)
            .Shade(Shape.Box(0, 61, 64, 3), -1),
        ["mob_spawner"] = tile => Cage(tile),

        ["command_block"] = tile => Console(tile, "#C4793C"),
        ["repeating_command_block"] = tile => Console(tile, "#7A58B8"),
        ["chain_command_block"] = tile => Console(tile, "#4FA07C"),

        ["cauldron_inner"] = tile => tile.Fill("#3A3E46").Rim(3).Flecks(3, 16, 4, 1, 1),
        ["cauldron_side"] = tile => tile.Fill("#4A4F58").Rim(4).Raise(Shape.Box(-4, 6, 72, 6), "#4A4F58", 2, 1)
            .Shade(Shape.Box(0, 48, 64, 4), -1).Cut(Shape.Box(14, 54, 36, 10)),
        ["cauldron_top"] = tile => tile.Fill("#4A4F58", 1).Rim(2).Cut(Shape.Box(8, 8, 48, 48)),

        ["rail_normal"] = tile => Track(tile, _rail),
        ["rail_normal_turned"] = tile => Bend(tile),
        ["rail_golden_powered"] = tile => Track(tile, Gold).Sparks(),
        ["rail_activator_powered"] = tile => Track(tile, "#D4573A").Sparks(),
        ["rail_detector"] = tile => Track(tile, _rail).Raise(Shape.Box(22, 18, 20, 28, 2), _casing, 2)
            .Draw(Shape.Box(28, 26, 8, 12, 1), Redstone, 1),

        ["redstone_dust_line"] = tile => Dust(tile),
        ["redstone_dust_cross_overlay"] = tile => Dust(tile),
        ["redstone_dust_cross"] = tile => tile.Raise(Shape.Box(22, 22, 20, 20, 3), Redstone, 3)
            .Draw(Shape.Box(12, 28, 6, 5, 2) + Shape.Box(46, 32, 6, 5, 2) + Shape.Box(28, 11, 5, 6, 2)
                + Shape.Box(33, 47, 5, 6, 2), Redstone),

        ["end_rod"] = tile => tile.Fill("#FFFBEA").Draw(Shape.Box(24, 0, 8, 64), "#FFFBEA", -1)
            .Draw(Shape.Box(32, 0, 32, 64), "#6F5578").Shade(Shape.Box(32, 0, 32, 6), 2).Shade(Shape.Box(32, 56, 32, 8), -2),
        ["missing"] = tile => tile.Fill("#FF00E0").Draw(Shape.Box(32, 0, 32, 32) + Shape.Box(0, 32, 32, 32), "#101010"),
    };

    private static Tile Block(Tile tile) => tile.Fill(_casing).Flecks(4, 16, 5, 1, -1).Flecks(6, 16, 4, 1, 1).Rim(4);

    /// <summary>
    /// Sinks the vents, then the mouth. The dark surround is 3 units wider than the hole on its
    /// left and right, and the last strip darkens the hole's upper 4 rows. Fire clips to this same
    /// hole, so both boxes have to move together.
    /// </summary>
    private static Tile Mouth(Tile tile, Pigment hole) => tile.Press(Shape.Box(8, 8, 48, 16, 2), 2)
        .Draw(Shape.Box(14, 13, 36, 3) + Shape.Box(14, 18, 36, 3), Night)
        .Shade(Shape.Box(9, 29, 46, 29, 5), -2).Draw(Shape.Box(12, 32, 40, 24, 4), hole)
        .Draw(Shape.Box(12, 32, 40, 4, 2), hole, -2);

    private static Tile Fire(Tile tile)
    {
        foreach (var (x, height) in new[] { (19, 14), (27, 20), (36, 16), (45, 13) })
        {
            // A flame starts at row 60, below the hole's end at 56, and the intersection cuts its
            // foot flat. Height 20 puts the orange tip at 36 and the yellow one at 58 - 12 = 46,
            // so the yellow flame stays inside the orange.
            tile.Draw(Shape.Leaf(x, 60, x, 56 - height, 11) & Shape.Box(12, 32, 40, 24, 4), "#F98C1E")
                .Draw(Shape.Leaf(x, 60, x, 58 - height * 0.6f, 6) & Shape.Box(12, 32, 40, 24, 4), "#FFDD55");
        }
        return tile;
    }

    private static Tile Cobble(Tile tile) => StoneTextures.Cobbles(tile);

    /// <summary>
    /// The two grain lines lie at fixed rows, 5 and 9 below the top, so a plank needs more height
    /// than that. The last shade falls just below the plank, on what was drawn there before.
    /// </summary>
    private static Tile Planked(this Tile tile, int x, int y, int width, int height) =>
        tile.Raise(Shape.Box(x, y, width, height), _plank, 2)
        .Shade(Shape.Box(x + 6, y + 5, width * 0.4f, 1) + Shape.Box(x + width * 0.5f, y + 9, width * 0.4f, 1), -1)
        .Shade(Shape.Box(x, y + height, width, 2), -2);

    private static Tile Plate(Tile tile)
    {
        tile.Planks(_plank, 6).Rim(3);
        foreach (var (x, y) in new[] { (2, 2), (50, 2), (2, 50), (50, 50) })
            tile.Raise(Shape.Box(x, y, 12, 12, 1), _rail, 2).Draw(Shape.Box(x + 5, y + 5, 3, 3), _rail, -2);
        return tile;
    }

    /// <summary>
    /// The letter is 12 wide, with strokes of 4, and fills rows 24 to 40. The label's paper band
    /// spans 20 to 44, which leaves 4 units above and below.
    /// </summary>
    private static Shape LetterT(float x) => Shape.Box(x, 24, 12, 4) + Shape.Box(x + 4, 24, 4, 16);

    private static Tile Sticks(Tile tile)
    {
        tile.Fill("#D23A2C");
        for (var x = 0; x < 64; x += 16)
            tile.Shade(Shape.Box(x, 0, 2, 64), -2).Shade(Shape.Box(x + 3, 0, 4, 64), 1).Shade(Shape.Box(x + 13, 0, 3, 64), -1);
        return tile;
    }

    private static Tile Ends(Tile tile)
    {
        tile.Fill("#D23A2C", -2);
        for (var i = 0; i < 16; i++)
        {
            // The remainder gives the column and the whole-number division the row: i = 6 is
            // centred at 40, 24. A radius of 7.5 in a cell of 16 leaves a thin dark gap between
            // sticks.
            tile.Raise(Shape.Disc(i % 4 * 16 + 8, i / 4 * 16 + 8, 7.5f), "#D23A2C", 2)
                .Draw(Shape.Disc(i % 4 * 16 + 8, i / 4 * 16 + 8, 2.6f), "#E9C9A0");
        }
        return tile;
    }

    private static Tile Lamp(Tile tile, Pigment glow)
    {
        tile.Fill("#5B3A22").Rim(2).Draw(Shape.Box(4, 4, 56, 56, 4), glow, -1);
        // The light grows brighter from the edge to the middle because smaller shapes in higher
        // tones cover larger ones, so the order must stay. The lamp's two states differ only in
        // the glow they pass.
        tile.Draw(Shape.Box(8, 8, 48, 48, 10), glow).Draw(Shape.Disc(32, 32, 19), glow, 1);
        return tile.Draw(Shape.Disc(32, 32, 11), glow.Mix("#FFFFFF", 0.3f), 2);
    }

    private static Tile Panel(Tile tile, Pigment frame, Pigment cell)
    {
        tile.Fill(frame).Rim(2);
        for (var i = 0; i < 9; i++)
        {
            // Cells of 16 at a step of 18 leave 2 units of the frame between them. The glint runs
            // from a cell's lower left to its upper right.
            tile.Draw(Shape.Box(6 + i % 3 * 18, 6 + i / 3 * 18, 16, 16), cell, -1)
                .Shade(Shape.Line(8 + i % 3 * 18, 18 + i / 3 * 18, 18 + i % 3 * 18, 8 + i / 3 * 18, 4), 2);
        }
        return tile;
    }

    private static Tile Cage(Tile tile)
    {
        Pigment ink = "#34475A";
        // Bars of 7 units at these positions leave three openings of 12, and the last one ends
        // exactly at 64.
        foreach (var at in new[] { 0, 19, 38, 57 })
            tile.Raise(Shape.Box(at, 0, 7, 64), ink, 2).Raise(Shape.Box(0, at, 64, 7), ink, 2);
        return tile;
    }

    private static Tile Console(Tile tile, Pigment ink)
    {
        tile.Fill(ink).Rim(4).Draw(Shape.Box(10, 10, 44, 44, 3), ink, -2).Press(Shape.Box(10, 10, 44, 44, 3), 2);
        foreach (var (x, y, light) in new[] { (16, 16, "#FFE27A"), (28, 16, "#7BE3E0"), (40, 16, "#F07B6A") })
            tile.Raise(Shape.Box(x, y, 8, 8, 1), light, 2);
        return tile.Draw(Shape.Box(16, 30, 32, 3) + Shape.Box(16, 37, 22, 3) + Shape.Box(16, 44, 27, 3), Paper);
    }

    private static Tile Track(Tile tile, Pigment rail)
    {
        // Ties start at 4, 20, 36 and 52, so the spacing of 16 carries on into the next tile. The
        // rails are raised afterwards to lie on top of them.
        for (var y = 4; y < 64; y += 16)
            tile.Raise(Shape.Box(2, y, 60, 8), _tie, 2);
        return tile.Raise(Shape.Box(9, -4, 6, 72), rail, 2).Raise(Shape.Box(49, -4, 6, 72), rail, 2);
    }

    /// <summary>Draws a curved rail from the lower to the right edge, where it meets straight rails.</summary>
    private static Tile Bend(Tile tile)
    {
        // The angles lie 24 degrees apart and mirror each other around 45, so the curve looks
        // alike from both of its ends.
        foreach (var degrees in new[] { 9, 33, 57, 81 })
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // The tie points at the curve's centre, the lower right corner, from radius 62 to 12.
            // At 9 degrees it starts near 2.8, 54.3.
            tile.Raise(Shape.Line(64 - cos * 62, 64 - sin * 62, 64 - cos * 12, 64 - sin * 12, 9, 3) & Shape.Box(0, 0, 64, 64),
                _tie, 2);
        }
        // Radii 55 and 15 with a width of 6 meet the tile's edges at 9 to 15 and 49 to 55, which
        // is where Track puts its straight rails. A change to either has to be made in both.
        foreach (var radius in new[] { 55, 15 })
            tile.Raise(Shape.Disc(64, 64, radius) - Shape.Disc(64, 64, radius - 6), _rail, 2);
        return tile;
    }

    private static Tile Sparks(this Tile tile)
    {
        // The sparks lie between the rails. They repeat every 16 units like the ties, so the
        // larger one falls on a tie.
        for (var y = 0; y < 64; y += 16)
            tile.Draw(Shape.Box(29, y, 6, 4), Redstone, -1).Draw(Shape.Box(28, y + 5, 8, 6, 1), Redstone, 1);
        return tile;
    }

    private static Tile Dust(Tile tile)
    {
        for (var y = 0; y < 64; y += 4)
        {
            // The remainders make ragged edges without a random source: left stays within 22 to 26
            // and right within 38 to 42. At y = 8 they are 26 - 1 = 25 and 38 + 4 = 42. The line
            // and the overlay therefore get the same outline.
            var (left, right) = (26 - y * 7 % 5, 38 + y * 5 % 6);
            tile.Draw(Shape.Box(left, y, right - left, 4), Redstone, y % 12 == 0 ? 1 : 0)
                .Draw(Shape.Box(right - 3, y, 3, 4), Redstone, -1);
        }
        return tile.Draw(Shape.Box(16, 10, 4, 4) + Shape.Box(45, 26, 4, 4) + Shape.Box(18, 44, 4, 4)
            + Shape.Box(46, 54, 4, 4), Redstone);
    }

    /// <summary>
    /// The disc is solid. The caller draws the opening over it: radius 17 here and a dark disc of
    /// 11 leave a ring of 6.
    /// </summary>
    private static Tile Ring(this Tile tile, float x, float y, float radius, Pigment ink) => tile.Raise(Shape.Disc(x, y, radius),
        ink, 3, 1);
}
