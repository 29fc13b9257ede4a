/*
 * Maps tile names to functions that paint rock, masonry, ores and mineral blocks on the tile
 * handed to them. An entry either chains the tile's own drawing calls or goes through a helper
 * shared by several looks, as the ores do by putting Lumps on top of Rock. Painting has to begin
 * with a fill, because Fill replaces the whole image and makes shapes wrap around its edges, while
 * Shade, Rim and Press only alter tones that are already there. The helpers hand back a tile, so
 * that more steps can follow in the same chain.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of rock, masonry, ores and blocks of metal and gems.</summary>
internal static class StoneTextures
{
    /// <summary>
    /// Shared by Masonry and the carved stone brick, so a change here keeps the two matching.
    /// </summary>
    private static readonly Pigment _dressed = "#9A9EA5";
    /// <summary>
    /// The red and green values also seed the crystals in Speckled, so a new shade of granite moves
    /// its grains as well.
    /// </summary>
    private static readonly Pigment _granite = new(0xB0, 0x78, 0x63, Contrast: 0.7f);
    private static readonly Pigment _diorite = "#D3D4D6";
    private static readonly Pigment _andesite = new(0x7C, 0x85, 0x83, Contrast: 0.7f);
    private static readonly Pigment _quartz = "#EDE7DF";
    private static readonly Pigment _purpur = "#A97BAC";
    private static readonly Pigment _prismarine = "#5FA294";
    private static readonly Pigment _moss = "#63983A";
    private static readonly Pigment _bone = "#E4DFC8";

    /// <summary>
    /// An entry must work by changing its argument, because the tile that a chain returns is
    /// dropped. A key written twice would not throw: in this indexer form the later entry replaces
    /// the earlier one. Where a lambda picks by index, the remainder sets the mix: in brick, i * 5
    /// % 7 is 0 only for multiples of 7, and those indices get -1.
    /// </summary>
    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["stone"] = tile => Rock(tile),
        ["stone_granite"] = tile => Speckled(tile, _granite, across: 4),
        ["stone_granite_smooth"] = tile => Polished(tile, _granite),
        ["stone_diorite"] = tile => Speckled(tile, _diorite, across: 4),
        ["stone_diorite_smooth"] = tile => Polished(tile, _diorite),
        ["stone_andesite"] = tile => Speckled(tile, _andesite, across: 4),
        ["stone_andesite_smooth"] = tile => Polished(tile, _andesite),
        ["cobblestone"] = tile => Cobbles(tile),
        ["cobblestone_mossy"] = tile => Cobbles(tile).Mossy(_moss),
        ["bedrock"] = tile => tile.Fill("#1D1E22")
            .Cells(7, 4, 5, 0.6f, i => (i % 4) switch { 0 => "#6A6C72", 1 => "#34363B", _ => "#4A4C52" }, 3, 2, 1),
        ["obsidian"] = tile => tile.Fill("#191426").Cells(5, 3, 4, 0.5f, i => i % 3 == 0 ? "#3C2E5C" : "#2A2142", 3, 3, 0.9f),
        ["stonebrick"] = tile => Masonry(tile),
        ["stonebrick_mossy"] = tile => Masonry(tile).Mossy(_moss),
        ["stonebrick_cracked"] = tile => Masonry(tile).Crack(2, 8, 2, 14, 10, 11, 17, 20, 29)
            .Crack(2, 44, 0, 40, 9, 48, 16, 46, 25, 53, 30)
            .Crack(2, 2, 46, 10, 43, 17, 50).Crack(2, 36, 34, 42, 44, 38, 52, 47, 62),
        ["stonebrick_carved"] = tile => Carved(tile.Fill(_dressed), _dressed),
        ["stone_slab_side"] = tile => Slabs(tile),
        ["stone_slab_top"] = tile => tile.Fill("#A3A7AD").Flecks(4, 16, 4, 1, -1).Flecks(5, 16, 3, 1, 1).Rim(3),
        ["brick"] = tile => tile.Fill("#CDBFB0").Bricks(Brick, 32, 16, 2, i => i * 5 % 7 == 0 ? -1 : 0),
        ["nether_brick"] = tile => tile.Fill("#1F1013").Bricks("#4A252B", 32, 16, 2, i => i % 5 == 2 ? 1 : 0),
        ["red_nether_brick"] = tile => tile.Fill("#2E0709").Bricks("#8E1F22", 32, 16, 2, i => i % 5 == 2 ? -1 : 0),
        ["end_bricks"] = tile => tile.Fill("#A9A873").Bricks("#DFDDA4", 32, 16),
        ["prismarine_bricks"] = tile => tile.Fill("#3B6E68").Bricks(_prismarine.Mix("#FFFFFF", 0.16f), 32, 32, 3)
            .Flecks(3, 16, 3, 3, 1),
        ["prismarine_rough"] = tile => tile.Fill("#3E7A73")
            .Cells(9, 5, 5, 0.7f, i => (i % 3) switch { 0 => "#7DBFA6", 1 => "#5B93A6", _ => _prismarine }, 2.5f),
        ["prismarine_dark"] = tile => tile.Fill("#1F3F38").Bricks("#35675A", 16, 16),
        ["purpur_block"] = tile => tile.Fill("#7F5683").Bricks(_purpur, 32, 32, 3),
        ["purpur_pillar"] = tile => Pillar(tile, _purpur),
        ["purpur_pillar_top"] = tile => Rings(tile, _purpur),
        ["hardened_clay"] = tile => Baked(tile, "#A0674A"),
        ["bone_block_side"] = tile => tile.Fill(_bone).Flecks(2, 16, 1, 12, -1).Flecks(3, 16, 1, 9, 1)
            .Shade(Shape.Box(0, 0, 64, 3), -2).Shade(Shape.Box(0, 61, 64, 3), -2),
        ["bone_block_top"] = tile => tile.Fill(_bone, -1).Raise(Shape.Box(6, 6, 52, 52, 5), _bone, 3)
            .Draw(Shape.Box(20, 20, 24, 24, 6), _bone, -2).Draw(Shape.Box(25, 25, 14, 14, 4), "#B9AE86"),

        ["sandstone_normal"] = tile => Sandstone(tile),
        ["sandstone_smooth"] = tile => tile.Fill(Sand.Soft).Flecks(4, 16, 5, 1, -1).Draw(Shape.Box(0, 0, 64, 12), Sand, 1)
            .Shade(Shape.Box(0, 10, 64, 2), -2).Shade(Shape.Box(0, 62, 64, 2), -2),
        ["sandstone_carved"] = tile => Carved(Sandstone(tile), Sand),
        ["sandstone_top"] = tile => tile.Fill(Sand.Soft, 1).Flecks(7, 16, 3, 2, -1).Rim(2),
        ["sandstone_bottom"] = tile => tile.Fill(Sand, -1).Cells(7, 5, 5, 0.6f, _ => "#D3C088", 2, 1, 0.9f),

        ["quartz_block_side"] = tile => tile.Fill(_quartz.Soft).Rim(3).Gleam(2),
        ["quartz_block_top"] = tile => tile.Fill(_quartz.Soft).Rim(2).Draw(Shape.Frame(9, 2), _quartz, -1),
        ["quartz_block_bottom"] = tile => tile.Fill(_quartz.Soft).Rim(3),
        ["quartz_block_chiseled"] = tile => Carved(tile.Fill(_quartz.Soft), _quartz),
        ["quartz_block_chiseled_top"] = tile => tile.Fill(_quartz.Soft).Rim(2).Draw(Shape.Frame(9, 2), _quartz, -1)
            .Draw(Shape.Frame(20, 2), _quartz, -1),
        ["quartz_pillar"] = tile => Pillar(tile, _quartz),
        ["quartz_pillar_top"] = tile => Rings(tile, _quartz),

        ["coal_ore"] = tile => Ore(tile, "#2A2C32"),
        ["iron_ore"] = tile => Ore(tile, "#DFB08C"),
        ["gold_ore"] = tile => Ore(tile, Gold),
        ["redstone_ore"] = tile => Ore(tile, "#E0281F"),
        ["lapis_ore"] = tile => Ore(tile, "#2B52C4"),
        ["diamond_ore"] = tile => Ore(tile, "#5FE3E0"),
        ["emerald_ore"] = tile => Ore(tile, "#2FC75A"),
        ["quartz_ore"] = tile => Lumps(tile.Fill("#5E2325").Cells(8, 5, 6, 0.7f, _ => "#7E3030", 2.5f, 0.9f, 0.9f), "#F2ECE4"),

        ["coal_block"] = tile => tile.Fill("#141519").Cells(5, 5, 5, 0.5f, i => i % 3 == 0 ? "#33353C" : "#25272D", 3, 2, 0.8f),
        ["iron_block"] = tile => Plates(tile, Iron),
        ["gold_block"] = tile => Cast(tile, Gold).Gleam(2),
        ["lapis_block"] = tile => Inlaid(Cast(tile, "#2F55C4"), Gold),
        ["redstone_block"] = tile => Inlaid(Cast(tile, "#C2261E"), "#FF7A55"),
        ["diamond_block"] = tile => Facets(tile, "#63DDD9"),
        ["emerald_block"] = tile => Facets(tile, "#35C95F"),
    };

    /// <summary>Draws flat ledges that protrude from the rock and catch the light.</summary>
    private static Tile Rock(Tile tile)
    {
        // The copy made by "with" lowers the contrast for this rock only and leaves the shared
        // Stone as it is.
        var ink = Stone with { Contrast = 0.6f };
        tile.Fill(ink, 1);
        // Ledges close to the border may cross it: after Fill the part that leaves on one side is
        // painted on the opposite one.
        foreach (var (x, y, width, height) in new[]
        {
            (14, 8, 16, 7), (47, 13, 12, 6), (28, 26, 13, 6), (60, 31, 13, 7), (14, 45, 12, 6), (42, 43, 9, 5), (52, 58, 13, 6),
            (25, 58, 7, 4),
        })
        {
            // The shadow is the same chip moved 1 right and 3 down. It has to be drawn before the
            // ledge, which then covers all but a strip along its lower right.
            var ledge = Shape.Chip(x, y, width, height);
            tile.Draw(ledge.Moved(1, 3), ink, -1).Draw(ledge, ink, 2);
        }
        return tile;
    }

    /// <summary>
    /// Of five successive indices, 0 gets the lightest grey, 2 the darkest, and 1, 3 and 4 the one
    /// between.
    /// </summary>
    public static Tile Cobbles(Tile tile) => tile.Fill("#666A72")
        .Cells(21, 4, 4, 1.1f, i => (i % 5) switch { 0 => "#A6AAB0", 2 => "#8B8F96", _ => "#999DA3" }, 3.2f, 1.3f, 0.7f);

    /// <summary>Draws smooth terracotta in broad bands with little contrast.</summary>
    public static Tile Baked(Tile tile, Pigment ink)
    {
        tile.Fill(ink.Soft);
        // The shift follows from the top row (20, 90, 150, 220, 275), so no two bands are given
        // the same one.
        foreach (var (top, height, change) in new[] { (4, 5, -1), (18, 3, 1), (30, 6, -1), (44, 4, 1), (55, 3, -1) })
            tile.Wave(top, height, change, swing: 1, shift: top * 5);
        return tile;
    }

    /// <summary>Draws light and dark crystals in rock.</summary>
    private static Tile Speckled(Tile tile, Pigment ink, int across)
    {
        tile.Fill(ink);
        // Sizes are drawn from one sequence that runs through both tones. An extra draw in the
        // loop would therefore change the chips that come after it.
        var random = new SeededRandom(ink.R);
        // Dark chips come first, so light ones lie on top where they meet. The tone also moves the
        // chips: dark ones by -3, -2 and light ones by 6, 4.
        foreach (var tone in new[] { -1, 2 })
        {
            // Adding the tone gives the two passes different seeds. Granite, with a green value of
            // 0x78 or 120, uses 119 and 122.
            foreach (var (x, y) in Surfaces.Scattered(ink.G + tone, across, across))
                tile.Draw(Shape.Chip(x + tone * 3, y + tone * 2, random.Between(3, 6), random.Between(2.5f, 4.5f)), ink, tone);
        }
        return tile;
    }

    /// <summary>
    /// The frame hides crystals that reach the border. Rim has to follow it, since Draw sets texels
    /// outright and would wipe out the lit and dark edges.
    /// </summary>
    private static Tile Polished(Tile tile, Pigment ink) =>
        Speckled(tile, ink.Soft, across: 2).Draw(Shape.Frame(0, 4), ink).Rim(4);

    /// <summary>
    /// The ground at tone -2 stays visible as the joints wherever Bricks leaves it uncovered. Moss
    /// and cracks are added by the callers afterwards, as this fill would erase them.
    /// </summary>
    private static Tile Masonry(Tile tile) =>
        tile.Fill(_dressed, -2).Bricks(_dressed with { Contrast = 0.8f }, 32, 32, 3).Flecks(4, 32, 6, 2, -1);

    /// <summary>Draws the highlight on a smooth surface.</summary>
    private static Tile Gleam(this Tile tile, int change) =>
        tile.Shade(Shape.Corners(12, 30, 30, 12, 42, 12, 12, 42) + Shape.Corners(12, 48, 48, 12, 52, 12, 12, 52), change);

    /// <summary>Draws a frame with a sunken field and a sign in its middle.</summary>
    private static Tile Carved(Tile tile, Pigment ink)
    {
        // The field spans 9 to 55 and the box taken out of it 11 to 53, which leaves a dark groove
        // 2 texels wide. The inside is then redrawn, so a pattern from the caller, such as the
        // sandstone waves, survives only outside the groove.
        var field = Shape.Box(9, 9, 46, 46);
        tile.Rim(2).Shade(field - Shape.Box(11, 11, 42, 42), -2).Draw(Shape.Box(11, 11, 42, 42), ink, -1);
        // Evaluated from left to right: a square ring 5 texels wide, then an 8 x 8 block in its
        // hole. The block must be added after the subtraction, or it would be cut away too.
        var sign = Shape.Box(17, 17, 30, 30) - Shape.Box(22, 22, 20, 20) + Shape.Box(28, 28, 8, 8);
        return tile.Raise(sign, ink, 2, 1);
    }

    private static Tile Slabs(Tile tile)
    {
        tile.Fill("#A3A7AD").Flecks(4, 16, 4, 1, -1);
        // Two slabs of 32 rows fill the height of 64, so the pattern also repeats cleanly on the
        // tile above or below.
        foreach (var top in new[] { 0, 32 })
        {
            // In the upper slab rows 0 and 1 get lighter, 27 to 29 darker and 30 and 31 darker
            // still. Shade keeps the flecks visible because it changes tones instead of replacing
            // them.
            tile.Shade(Shape.Box(0, top, 64, 2), 1).Shade(Shape.Box(0, top + 30, 64, 2), -2)
                .Shade(Shape.Box(0, top + 27, 64, 3), -1);
        }
        return tile;
    }

    private static Tile Sandstone(Tile tile)
    {
        tile.Fill(Sand.Soft);
        // The dark line straddles the lower edge of the top band: row 9 still belongs to the band,
        // row 10 to the softer stone below.
        tile.Draw(Shape.Box(0, 0, 64, 10), Sand, 1).Shade(Shape.Box(0, 9, 64, 2), -2);
        foreach (var (top, height) in new[] { (20, 2), (32, 3), (46, 2), (58, 3) })
            tile.Wave(top, height, -1, swing: 1.4f, shift: top * 3);
        return tile.Flecks(3, 16, 6, 1, 1);
    }

    private static Tile Pillar(Tile tile, Pigment ink)
    {
        tile.Fill(ink);
        // Four flutes of 16 columns fill the width exactly, so neighbouring pillars join. In the
        // first, columns 0 and 1 are the groove, 2 to 5 are lit, 6 to 11 stay plain and 12 to 15
        // are in shade.
        for (var x = 0; x < 64; x += 16)
            tile.Shade(Shape.Box(x, 0, 2, 64), -2).Shade(Shape.Box(x + 2, 0, 4, 64), 1).Shade(Shape.Box(x + 12, 0, 4, 64), -1);
        return tile;
    }

    /// <summary>
    /// The rings start 9, 18 and 27 texels from the edge. The last one is the solid core, from 27
    /// to 37 and so centred in 64.
    /// </summary>
    private static Tile Rings(Tile tile, Pigment ink) => tile.Fill(ink).Rim(2)
        .Draw(Shape.Frame(9, 3), ink, -1).Draw(Shape.Frame(18, 3), ink, -1).Draw(Shape.Box(27, 27, 10, 10), ink, -2);

    /// <summary>
    /// Rock has to run first, because it fills the tile and would erase the lumps.
    /// </summary>
    private static Tile Ore(Tile tile, Pigment ink) => Lumps(Rock(tile), ink);

    /// <summary>
    /// Expects a painted ground, which lets the quartz ore pass its own instead of Rock.
    /// </summary>
    private static Tile Lumps(Tile tile, Pigment ink)
    {
        // One fixed list serves all callers, so the ores differ in colour but not in where their
        // lumps sit.
        foreach (var (x, y, size) in new[] { (14, 13, 8), (45, 10, 6), (32, 31, 9), (56, 35, 5), (12, 46, 7), (43, 53, 8) })
        {
            // Lumps are a little flatter than wide: size 8 gives a height of 6.56.
            var lump = Shape.Chip(x, y, size, size * 0.82f);
            // The order matters: the larger dark shape first, then the lump that leaves only its
            // margin visible, then the glint, which Raise would paint over. For the lump at 14, 13
            // of size 8 the glint starts at 11.2, 9.8, up and left of the middle.
            tile.Shade(lump.Grown(1.6f).Moved(0.5f, 1), -2).Raise(lump, ink, 2.4f)
                .Draw(Shape.Box(x - size * 0.35f, y - size * 0.4f, 3, 2), ink, 2);
        }
        return tile;
    }

    /// <summary>Draws a cast block of metal: a rim around a sunken field.</summary>
    private static Tile Cast(Tile tile, Pigment ink) => tile.Fill(ink).Rim(4).Press(Shape.Box(8, 8, 48, 48), 3);

    private static Tile Inlaid(Tile tile, Pigment ink)
    {
        // A single square at 16, 16 supplies the four studs, placed by turning it i times. They
        // lie within the sunken field of Cast, which spans 8 to 56.
        for (var i = 0; i < 4; i++)
            tile.Draw(Shape.Box(16, 16, 4, 4).Turned(i), ink);
        // The diamond is centred on 32, 32 and reaches 12 texels each way.
        return tile.Raise(Shape.Corners(32, 20, 44, 32, 32, 44, 20, 32), ink, 3);
    }

    private static Tile Plates(Tile tile, Pigment ink)
    {
        tile.Fill(ink);
        // Four plates of 16 rows each: in the first, rows 0 and 1 are lit, 2 to 12 plain and 13 to
        // 15 dark. Rim then tones the outermost texels a second time.
        for (var y = 0; y < 64; y += 16)
            tile.Shade(Shape.Box(0, y, 64, 2), 1).Shade(Shape.Box(0, y + 13, 64, 3), -1);
        return tile.Rim(2);
    }

    /// <summary>
    /// Four trapezoids 16 texels deep meet along the diagonals and leave a flat square from 16 to
    /// 48. Their tones run 2 on top, 1 left, -1 right and -2 below, as if lit from the upper left,
    /// and two slanting lines add a glint to the square.
    /// </summary>
    private static Tile Facets(Tile tile, Pigment ink) => tile.Fill(ink)
        .Shade(Shape.Corners(0, 0, 64, 0, 48, 16, 16, 16), 2).Shade(Shape.Corners(0, 0, 16, 16, 16, 48, 0, 64), 1)
        .Shade(Shape.Corners(64, 0, 64, 64, 48, 48, 48, 16), -1).Shade(Shape.Corners(0, 64, 16, 48, 48, 48, 64, 64), -2)
        .Shade(Shape.Line(24, 36, 36, 24, 4), 1).Shade(Shape.Line(32, 40, 40, 32, 3), 1);
}
