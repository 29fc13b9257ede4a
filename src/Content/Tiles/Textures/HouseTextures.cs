/*
 * Draws the tiles on a canvas of 64 by 64 units, with x running to the right and y running down.
 * The table maps a name to a lambda, and nothing is drawn until that lambda runs on a tile. The
 * helpers draw in the tile they are handed and return it so that calls can be chained. An entry
 * lays its base first, such as a door, a crate or a fill, and then adds details, so the order of
 * the calls decides what covers what.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of doors, chests, beds, ladders and other things in a house.</summary>
internal static class HouseTextures
{
    /// <summary>
    /// Doors, trapdoor, ladder, chest, bookshelf, workbench and bed frame share this colour, so a
    /// change here recolours them together.
    /// </summary>
    private static readonly Pigment _oak = "#B98B54";
    private static readonly Pigment _blanket = "#C43A34";

    /// <summary>
    /// A repeated key in this form of initializer replaces the earlier entry without an error. The
    /// Action type drops the tile that a lambda's last call returns, so a helper has to draw in the
    /// tile it was given and not in a new one.
    /// </summary>
    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["door_wood_upper"] = tile => Door(tile, _oak).Windows(2, 2, 14, 12),
        ["door_wood_lower"] = tile => Handle(Panels(Door(tile, _oak), _oak, 1, 2), Steel),
        ["door_spruce_upper"] = tile => Studs(Door(tile, "#7F5A36")),
        ["door_spruce_lower"] = tile => Handle(Studs(Door(tile, "#7F5A36")), Night),
        ["door_birch_upper"] = tile => Door(tile, "#DCC68E").Windows(1, 3, 36, 8),
        ["door_birch_lower"] = tile => Handle(Panels(Door(tile, "#DCC68E"), "#DCC68E", 1, 1), Gold),
        ["door_jungle_upper"] = tile => Door(tile, "#B6784F").Windows(3, 1, 8, 32),
        ["door_jungle_lower"] = tile => Handle(Panels(Door(tile, "#B6784F"), "#B6784F", 2, 1), Night),
        ["door_acacia_upper"] = tile => Door(tile, "#CB6D38").Windows(2, 1, 14, 30),
        ["door_acacia_lower"] = tile => Handle(Panels(Door(tile, "#CB6D38"), "#CB6D38", 2, 2), Iron),
        ["door_dark_oak_upper"] = tile => Panels(Door(tile, "#5F4029"), "#5F4029", 2, 1),
        ["door_dark_oak_lower"] = tile => Handle(Panels(Door(tile, "#5F4029"), "#5F4029", 2, 1), Gold),
        ["door_iron_upper"] = tile => Rivets(Door(tile, Iron, false)).Windows(2, 1, 14, 14),
        ["door_iron_lower"] = tile => Handle(Rivets(Door(tile, Iron, false)).Press(Shape.Box(14, 26, 36, 24), 2), Steel),

        ["trapdoor"] = tile => Hatch(tile.Planks(_oak, 9).Rim(3), _oak),
        ["iron_trapdoor"] = tile => Hatch(tile.Fill(Iron).Rim(3), Iron)
            .Draw(Shape.Box(4, 4, 3, 3) + Shape.Box(57, 4, 3, 3) + Shape.Box(4, 57, 3, 3) + Shape.Box(57, 57, 3, 3), Iron, -2),
        ["ladder"] = tile => Ladder(tile),
        ["iron_bars"] = tile => Bars(tile),

        ["chest_front"] = tile => Lid(tile).Raise(Shape.Box(26, 16, 12, 16, 2), Iron, 2).Draw(Shape.Box(30, 22, 4, 6, 1), Night),
        ["chest_side"] = tile => Lid(tile),
        ["chest_top_bottom"] = tile => Crate(tile, _oak),
        ["ender_chest_front"] = tile => DarkLid(tile).Ball(Shape.Disc(32, 24, 8), "#37C9A0")
            .Draw(Shape.Oval(32, 24, 2, 6), Night),
        ["ender_chest_side"] = tile => DarkLid(tile),
        ["ender_chest_top"] = tile => Crate(tile, "#2F4048"),

        ["bookshelf"] = tile => Books(tile),
        ["crafting_table_top"] = tile => Bench(tile),
        ["crafting_table_side"] = tile => Tools(tile),
        ["jukebox_side"] = tile => Crate(tile, "#8A5A3C").Press(Shape.Box(16, 22, 32, 20), 2).Note(22, 26, "#3B2416"),
        ["jukebox_top"] = tile => Crate(tile, "#8A5A3C").Draw(Shape.Disc(32, 32, 20), Night)
            .Draw(Shape.Disc(32, 32, 14) - Shape.Disc(32, 32, 12), Night, 1)
            .Draw(Shape.Disc(32, 32, 7), "#D8432F").Draw(Shape.Disc(32, 32, 2), Paper)
            .Raise(Shape.Line(54, 12, 42, 26, 3), Iron, 1),
        ["note_block"] = tile => Crate(tile, "#7C5138").Draw(Shape.Box(14, 14, 36, 36, 3), "#7C5138", -2).Note(22, 22, "#F4EEDC"),

        ["cake_top"] = tile => Cherries(tile.Fill("#FBF3EA")),
        ["cake_side"] = tile => Icing(tile.Fill("#C98B4E").Flecks(3, 16, 3, 2, -1).Draw(Shape.Box(0, 50, 64, 4), "#E04848")),
        ["cake_bottom"] = tile => tile.Fill("#A36B38").Flecks(3, 16, 3, 3, -1).Flecks(4, 16, 3, 2, 1),
        ["flower_pot"] = tile => Pot(tile),

        // The tiles of the bed, which have the names of other blocks. The head of the bed is to the right.
        ["anvil_base"] = tile => BedEnd(tile, false),
        ["anvil_top_damaged_0"] = tile => BedSide(tile, false),
        ["anvil_top_damaged_1"] = tile => tile.Fill(_blanket.Soft).Quilt()
            .Shade(Shape.Box(0, 0, 64, 3) + Shape.Box(0, 61, 64, 3) + Shape.Box(0, 0, 3, 64), -2),
        ["anvil_top_damaged_2"] = tile => BedEnd(tile, true),
        ["cocoa_stage_0"] = tile => BedSide(tile, true),
        ["cocoa_stage_1"] = tile => tile.Fill(_blanket.Soft).Quilt().Draw(Shape.Box(16, 0, 48, 64), Paper)
            .Raise(Shape.Box(12, -4, 10, 72), Paper, 2, 0)
            .Shade(Shape.Box(0, 0, 64, 3) + Shape.Box(0, 61, 64, 3), -2).Draw(Shape.Box(61, 0, 3, 64), _oak, -1)
            .Raise(Shape.Box(28, 8, 28, 48, 7), "#FFFFFF", 4),
    };

    private static Tile Door(Tile tile, Pigment ink, bool wooden = true)
    {
        // The last argument comes from the ink, so the two halves of a door, which pass the same
        // ink, also pass the same value here.
        if (wooden)
            tile.Boards(ink, 0, 0, 64, 64, 16, ink.R);
        else
            tile.Draw(Shape.Box(0, 0, 64, 64), ink);
        // The inner box runs from -4 to 68, past the upper and lower edge, so the difference
        // leaves just two side posts, at 0 to 7 and 57 to 64. If it ended inside the tile, a bar
        // would cross the door where its halves meet.
        var frame = Shape.Box(0, 0, 64, 64) - Shape.Box(7, -4, 50, 72);
        return tile.Raise(frame, ink, 2);
    }

    private static Tile Windows(this Tile tile, int columns, int rows, int width, int height)
    {
        // The gaps share out the space that the holes leave. Two columns of 14 give (64 - 28) / 3
        // = 12, so holes start at 12 and 38. Rows are spread over 52 units instead of 64, which
        // leaves a wider strip of door below the last one.
        var (gapX, gapY) = ((64f - columns * width) / (columns + 1), (52f - rows * height) / (rows + 1));
        for (var i = 0; i < columns * rows; i++)
        {
            var hole = Shape.Box(MathF.Round(gapX + i % columns * (width + gapX)),
                MathF.Round(gapY + i / columns * (height + gapY)), width, height);
            // The shade covers the hole and 2 units around it; the cut then takes out the middle
            // and leaves a dark edge.
            tile.Shade(hole.Grown(2), -2).Cut(hole);
        }
        return tile;
    }

    private static Tile Panels(Tile tile, Pigment ink, int columns, int rows)
    {
        // The panels share 46 units with 6 between them, so two columns are (46 - 6) / 2 = 20
        // wide. Spanning 9 to 55, they stay 2 units clear of the door's posts.
        var (width, height) = ((46f - (columns - 1) * 6) / columns, (46f - (rows - 1) * 6) / rows);
        for (var i = 0; i < columns * rows; i++)
        {
            // The casts drop any fraction of the size. The counts in use, one and two, divide
            // evenly, but three would give 11.33 and so panels of 11.
            var panel = Shape.Box(MathF.Round(9 + i % columns * (width + 6)), MathF.Round(8 + i / columns * (height + 6)),
                (int)width, (int)height);
            tile.Draw(panel, ink, -2).Raise(panel.Grown(-2), ink, 2);
        }
        return tile;
    }

    private static Tile Studs(Tile tile)
    {
        foreach (var y in new[] { 8, 44 })
        {
            tile.Raise(Shape.Box(0, y, 64, 10), Steel, 2);
            for (var x = 6; x < 64; x += 16)
                tile.Draw(Shape.Box(x, y + 3, 4, 4, 1), Steel, 2);
        }
        return tile;
    }

    private static Tile Rivets(Tile tile)
    {
        // The step of 58 gives two columns, at 2 and 60, and both lie on the door's side posts,
        // which are 7 units wide.
        for (var x = 2; x < 64; x += 58)
        {
            for (var y = 6; y < 64; y += 16)
                tile.Draw(Shape.Box(x, y, 3, 3), Iron, -2);
        }
        return tile;
    }

    /// <summary>
    /// The shadow is drawn first and reaches 2 units further right and down than the handle, so
    /// only that edge stays visible.
    /// </summary>
    private static Tile Handle(Tile tile, Pigment ink) => tile.Shade(Shape.Box(49, 8, 9, 12), -2)
        .Raise(Shape.Box(48, 6, 8, 12, 2), ink, 2);

    /// <summary>Draws bars around four holes. The outer three sixteenths are also the edges of the trapdoor.</summary>
    private static Tile Hatch(Tile tile, Pigment ink)
    {
        // The dark boxes span 11 to 31 and 33 to 53, so the border of one hole does not reach into
        // a hole that is already cut.
        foreach (var (x, y) in new[] { (13, 13), (35, 13), (13, 35), (35, 35) })
            tile.Draw(Shape.Box(x - 2, y - 2, 20, 20), ink, -2).Cut(Shape.Box(x, y, 16, 16));
        return tile;
    }

    private static Tile Ladder(Tile tile)
    {
        for (var y = 4; y < 64; y += 16)
            tile.Raise(Shape.Box(4, y, 56, 7), _oak, 2);
        // The side rails follow the rungs so that they lie over them. They run from -4 to 68,
        // which puts their ends outside the tile when ladders are stacked.
        return tile.Raise(Shape.Box(6, -4, 8, 72), _oak, 2, -1).Raise(Shape.Box(50, -4, 8, 72), _oak, 2, -1);
    }

    private static Tile Bars(Tile tile)
    {
        Pigment ink = "#B4BCC4";
        foreach (var y in new[] { 4, 54 })
            tile.Raise(Shape.Box(-4, y, 72, 6), ink, 2, -1);
        // Nothing fills the tile first, so the gaps keep what it held. Uprights at 5, 21, 37 and
        // 53 keep their spacing of 16 into a tile alongside.
        for (var x = 5; x < 64; x += 16)
            tile.Raise(Shape.Box(x, -4, 6, 72), ink, 2);
        return tile;
    }

    private static Tile Crate(Tile tile, Pigment ink) => tile.Planks(ink, 5).Framed(ink.Mix("#3A2412", 0.35f), 7);

    private static Tile Lid(Tile tile) => Crate(tile, _oak).Draw(Shape.Box(0, 20, 64, 4), "#5B3B1F")
        .Shade(Shape.Box(0, 24, 64, 2), 1);

    private static Tile DarkLid(Tile tile) => Crate(tile, "#2F4048").Draw(Shape.Box(0, 20, 64, 4), Night, -2)
        .Shade(Shape.Box(0, 23, 64, 2), 1);

    private static Tile Books(Tile tile)
    {
        Pigment[] covers = ["#B23A32", "#3F6FB5", "#4E8F45", "#D9A93C", "#7A4A98", "#C9C2AE", "#8A4B2C", "#2F8C8C"];
        tile.Fill(_oak).Flecks(3, 16, 10, 1, -1);
        // The fixed seed gives the same books on every run. Width, height and cover are drawn in
        // that order, so an added or moved call changes the books after it.
        var random = new SeededRandom(5);
        foreach (var top in new[] { 6, 36 })
        {
            tile.Draw(Shape.Box(4, top, 56, 22), Night);
            for (var x = 5; x < 58;)
            {
                // A book is 5 to 8 units wide, but is cut short where it would pass 59, inside the
                // shelf's right edge at 60.
                var (width, height) = (Math.Min(5 + random.Below(4), 59 - x), 16 + random.Below(5));
                // At x = 57 only 2 units are left, and the paper band, which is 2 narrower than
                // its book, would have no width.
                if (width < 3)
                    break;
                // Subtracting the height from top + 22 stands books of different heights on the
                // same shelf floor.
                tile.Raise(Shape.Box(x, top + 22 - height, width, height), covers[random.Below(covers.Length)], 1.5f)
                    .Draw(Shape.Box(x + 1, top + 26 - height, width - 2, 2), Paper, -1);
                x += width;
            }
            tile.Shade(Shape.Box(0, top + 22, 64, 2), 1).Shade(Shape.Box(0, top + 28, 64, 2), -2);
        }
        return tile;
    }

    /// <summary>Draws the top of a workbench with a grid of three by three cells.</summary>
    private static Tile Bench(Tile tile)
    {
        tile.Planks(_oak, 8).Framed("#7F5A36", 7).Draw(Shape.Box(9, 9, 46, 46), "#7F5A36", -2);
        // The cells are 14 wide at a step of 15, so one unit of the dark square drawn before shows
        // between them as a grid line.
        for (var i = 0; i < 9; i++)
            tile.Raise(Shape.Box(10 + i % 3 * 15, 10 + i / 3 * 15, 14, 14, 1), "#D9B27A", 2);
        return tile;
    }

    /// <summary>Draws a hammer and a saw that hang on boards.</summary>
    private static Tile Tools(Tile tile)
    {
        tile.Planks(_oak, 8).Draw(Shape.Box(0, 0, 64, 8), "#7F5A36").Shade(Shape.Box(0, 7, 64, 2), -2)
            .Shade(Shape.Box(0, 0, 64, 2), 1);
        var hammer = Shape.Box(13, 26, 6, 30, 1);
        var head = Shape.Box(6, 16, 20, 11, 1);
        var blade = Shape.Corners(40, 16, 50, 16, 56, 42, 36, 42);
        // The blade's left edge moves about 4 units left over its 26 rows. Each notch lies 5 lower
        // and 0.8 further left than the last, which keeps the teeth on that slope.
        for (var tooth = 0; tooth < 5; tooth++)
            blade -= Shape.Corners(39, 18, 42, 20.5f, 38, 23).Moved(tooth * -0.8f, tooth * 5);
        var grip = Shape.Box(35, 42, 22, 13, 4) - Shape.Box(41, 46, 10, 5, 2);
        // The shadow is made from the united outline and drawn before the tools, so overlapping
        // parts are shaded once and no tool is darkened by another.
        return tile.Shade((hammer + head + blade + grip).Moved(2, 2), -2)
            .Raise(hammer, "#7F5A36", 1.5f).Raise(head, Steel, 2).Raise(blade, Iron, 2).Raise(grip, "#7F5A36", 2);
    }

    /// <summary>
    /// The position is not the note's centre: at 22, 26 the left stem starts at 27, 26 and the beam
    /// climbs to row 23 on the right.
    /// </summary>
    private static Tile Note(this Tile tile, float x, float y, Pigment ink) => tile.Draw(
        Shape.Oval(x + 3, y + 16, 5, 4) + Shape.Oval(x + 17, y + 13, 5, 4)
        + Shape.Box(x + 5, y, 3, 17) + Shape.Box(x + 19, y - 3, 3, 17)
        + Shape.Corners(x + 5, y, x + 22, y - 3, x + 22, y + 3, x + 5, y + 6), ink);

    private static Tile Cherries(Tile tile)
    {
        foreach (var (x, y) in new[] { (18, 18), (46, 18), (32, 33), (18, 47), (46, 47) })
            tile.Shade(Shape.Disc(x + 1, y + 2, 6), -1).Ball(Shape.Disc(x, y, 5), "#D8302E");
        return tile.Press(Shape.Box(4, 4, 56, 56, 4), 2);
    }

    /// <summary>Draws the side of the cake, which only fills the lower half of the tile.</summary>
    private static Tile Icing(Tile tile)
    {
        tile.Draw(Shape.Box(0, 0, 64, 40), "#FBF3EA").Shade(Shape.Box(0, 40, 64, 2), -2);
        // A drip starts at row 34, inside the icing that ends at 40, so its rounded top does not
        // show. A length of 10 brings it down to row 50, where the caller's red layer begins.
        foreach (var (x, length) in new[] { (4, 6), (14, 10), (26, 5), (36, 9), (48, 7), (58, 4) })
            tile.Draw(Shape.Box(x - 3, 34, 7, 6 + length, 3), "#FBF3EA").Shade(Shape.Box(x - 2, 38 + length, 5, 2, 1), -1);
        return tile;
    }

    /// <summary>
    /// Draws the flower pot. Its sides are the lowest six sixteenths of the tile's middle, and its rim with the hollow lies
    /// above.
    /// </summary>
    private static Tile Pot(Tile tile)
    {
        Pigment ink = "#A5553A";
        // The sides start at row 40. The light and dark strips below that row set them off from
        // the rim, which the next statement hollows out.
        tile.Draw(Shape.Box(20, 20, 24, 44), ink).Shade(Shape.Box(20, 40, 24, 5), 1).Shade(Shape.Box(20, 45, 24, 2), -2);
        return tile.Shade(Shape.Box(38, 47, 6, 17), -1).Shade(Shape.Box(22, 47, 4, 17), 1).Cut(Shape.Box(24, 24, 16, 16))
            .Shade(Shape.Box(20, 20, 24, 20), 1);
    }

    private static Tile Quilt(this Tile tile)
    {
        for (var y = 0; y < 64; y += 16)
        {
            for (var x = 0; x < 64; x += 16)
                tile.Shade(Shape.Corners(x + 8, y + 3, x + 13, y + 8, x + 8, y + 13, x + 3, y + 8), 1);
        }
        return tile;
    }

    private static Tile BedSide(Tile tile, bool head)
    {
        tile.Raise(Shape.Box(0, 44, 64, 12), _oak, 2).Draw(Shape.Box(0, 56, 64, 8), _oak, -2);
        // The post comes before the blanket, so at the foot the blanket hides it down to row 48
        // and only its lower part shows.
        tile.Raise(head ? Shape.Box(52, 28, 12, 36) : Shape.Box(0, 38, 10, 26), _oak, 2);
        var cover = head ? Shape.Box(0, 28, 18, 20) : Shape.Box(0, 28, 64, 20);
        if (head)
            tile.Draw(Shape.Box(14, 28, 38, 16), Paper, -1).Raise(Shape.Box(22, 28, 30, 10, 3), "#FFFFFF", 2);
        // The intersections cut the full-width strips to the blanket, which is only 18 wide at the
        // head; otherwise they would run across the pillow.
        return tile.Draw(cover, _blanket).Shade(cover & Shape.Box(0, 45, 64, 3), -2).Shade(cover & Shape.Box(0, 28, 64, 2), 1);
    }

    private static Tile BedEnd(Tile tile, bool head)
    {
        tile.Boards(_oak, 0, 28, 64, 36, 16, 3);
        if (!head)
            tile.Draw(Shape.Box(8, 28, 48, 14), _blanket).Shade(Shape.Box(8, 28, 48, 2), 1).Shade(Shape.Box(8, 40, 48, 2), -2);
        // The posts come last and cover 2 units of the blanket at both ends, since it runs from 8
        // to 56.
        return tile.Raise(Shape.Box(0, 28, 10, 36), _oak, 2).Raise(Shape.Box(54, 28, 10, 36), _oak, 2)
            .Draw(Shape.Box(10, 58, 44, 6), _oak, -2);
    }
}
