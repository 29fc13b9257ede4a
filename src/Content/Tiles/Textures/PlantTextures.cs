/*
 * Draws plants and crops on a canvas of 64 by 64 units, where row 64 is the ground. The table
 * pairs a name with a lambda; its initializer lists the fixed tiles, and the static constructor
 * then adds one entry per growth stage of the crops. The helpers draw in the tile they are given
 * and return it, with stems first and leaves, flowers or outlines over them. A tall plant is drawn
 * twice with the same measurements, and for some of them the upper half simply has its ground a
 * whole tile lower.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of plants. Most stand on the lower edge of an otherwise transparent tile.</summary>
internal static class PlantTextures
{
    /// <summary>
    /// The hay uses this colour directly, and ripening wheat is mixed towards it.
    /// </summary>
    private static readonly Pigment _straw = "#D9B540";
    /// <summary>
    /// Side, top and bottom of the cactus share this colour, so their edges match.
    /// </summary>
    private static readonly Pigment _cactus = "#4C9A3E";
    private static readonly Pigment _wart = "#A3262C";
    private static readonly Pigment _melon = "#7DB83A";
    private static readonly Pigment _fern = "#4E8F3A";

    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["sapling_oak"] = tile => Sapling(tile, 0, false),
        ["sapling_spruce"] = tile => Sapling(tile, 1, true),
        ["sapling_birch"] = tile => Sapling(tile, 2, false),
        ["sapling_jungle"] = tile => Sapling(tile, 3, false),
        ["sapling_acacia"] = tile => Sapling(tile, 4, false),
        ["sapling_roofed_oak"] = tile => Sapling(tile, 5, false),

        ["flower_dandelion"] = tile => Bloom(Stalk(tile, 30), 32, 24, 13, "#F8D02E", "#E29A1B", 9),
        ["flower_rose"] = tile => Bloom(Stalk(tile, 28), 32, 20, 15, "#DB2F2B", "#2A1C1E", 4),
        ["flower_blue_orchid"] = tile => Bloom(Stalk(tile, 28), 32, 20, 16, "#39B5E8", "#F4EEDC", 5),
        ["flower_allium"] = tile => Puff(Stalk(tile, 28), 32, 18, 14, "#B265D6"),
        ["azure_bluet"] = tile => Bluets(tile),
        ["red_tulip"] = tile => Tulip(tile, "#D8322B"),
        ["orange_tulip"] = tile => Tulip(tile, "#F08423"),
        ["white_tulip"] = tile => Tulip(tile, "#EDF0F0"),
        ["pink_tulip"] = tile => Tulip(tile, "#F2A3C6"),
        ["oxeye_daisy"] = tile => Bloom(Stalk(tile, 28), 32, 19, 16, "#F4F6F7", "#F2C22B", 9),

        ["tall_grass"] = tile => Blades(tile, Grass, 46),
        ["fern"] = tile => Frond(tile, 60, 10),
        ["deadbush"] = tile => Twigs(tile),
        ["mushroom_brown"] = tile => Mushroom(tile, "#A5764F", false),
        ["mushroom_red"] = tile => Mushroom(tile, "#D23029", true),
        ["reeds"] = tile => Canes(tile),
        ["vine"] = tile => Creeper(tile),
        ["kelp"] = tile => Kelp(tile),
        ["cobweb"] = tile => Web(tile),
        ["waterlily"] = tile => tile.Raise(Shape.Disc(32, 32, 26) - Shape.Corners(32, 32, 70, 18, 70, 38), "#3E9640", 3)
            .Shade(Shape.Line(32, 32, 12, 18, 2) + Shape.Line(32, 32, 10, 42, 2) + Shape.Line(32, 32, 32, 8, 2)
                + Shape.Line(32, 32, 36, 55, 2), 1)
            .Draw(Shape.Disc(32, 32, 3), "#3E9640", 1),

        ["cactus_side"] = tile => Prickly(tile),
        ["cactus_top"] = tile => tile.Raise(Shape.Box(4, 4, 56, 56), _cactus, 5, 1).Ring(32, 32, 16, 3, _cactus, -1)
            .Ring(32, 32, 7, 3, _cactus, -1),
        ["cactus_bottom"] = tile => tile.Raise(Shape.Box(4, 4, 56, 56), _cactus, 4).Draw(Shape.Box(14, 14, 36, 36, 5), "#C9C77E"),

        ["double_plant_sunflower_bottom"] = tile => Stalk(tile, 0).Raise(Shape.Leaf(32, 40, 8, 24, 14), Stem, 3)
            .Raise(Shape.Leaf(32, 26, 57, 12, 13), Stem, 3),
        ["double_plant_sunflower_front"] = tile => Bloom(Stalk(tile, 30), 32, 25, 22, "#FACB2C", "#6B4320", 12),
        ["double_plant_syringa_bottom"] = tile => Bush(tile, false, "#4F9338", null),
        ["double_plant_syringa_top"] = tile => Bush(tile, true, "#4F9338", "#C589DB"),
        ["double_plant_rose_bottom"] = tile => Bush(tile, false, "#3F8433", "#D8302E"),
        ["double_plant_rose_top"] = tile => Bush(tile, true, "#3F8433", "#D8302E"),
        ["double_plant_paeonia_bottom"] = tile => Bush(tile, false, "#5A9E45", null),
        ["double_plant_paeonia_top"] = tile => Bush(tile, true, "#5A9E45", "#F2B3D4"),
        ["double_plant_grass_bottom"] = tile => Blades(tile, Grass, 122, 17),
        ["double_plant_grass_top"] = tile => Blades(tile, Grass, 122, 17, ground: 128),
        ["double_plant_fern_bottom"] = tile => Frond(tile, 118, 19),
        ["double_plant_fern_top"] = tile => Frond(tile, 118, 19, ground: 128),

        ["nether_wart_stage_0"] = tile => Warts(tile, 10, 4),
        ["nether_wart_stage_1"] = tile => Warts(tile, 20, 6),
        ["nether_wart_stage_2"] = tile => Warts(tile, 32, 8),
        ["nether_wart_block"] = tile => tile.Fill("#5C1215").Cells(5, 5, 5, 0.4f, i => i % 3 == 0 ? "#B02C30" : "#8F1E22", 3),

        ["hay_block_side"] = tile => tile.Fill(_straw).Flecks(2, 8, 1, 9, -1).Flecks(3, 8, 1, 8, 1)
            .Raise(Shape.Box(-4, 12, 72, 6), "#B4502F", 2).Raise(Shape.Box(-4, 46, 72, 6), "#B4502F", 2),
        ["hay_block_top"] = tile => tile.Fill(_straw, -1).Cells(9, 9, 9, 0.5f, _ => _straw, 1.5f).Ring(32, 32, 27, 2, _straw, -2)
            .Ring(32, 32, 17, 2, _straw, -2).Rim(2),
        ["pumpkin_side"] = tile => Gourd(tile, "#E08526"),
        ["pumpkin_top"] = tile => Spokes(tile.Fill("#E08526"), width: 3).Raise(Shape.Box(24, 24, 16, 16, 5), "#6E8B35"),
        ["pumpkin_face_off"] = tile => Face(Gourd(tile, "#E08526"), "#4A2810"),
        ["pumpkin_face_on"] = tile => Face(Gourd(tile, "#E08526"), "#FFE46B"),
        ["melon_side"] = tile => Stripes(tile.Fill(_melon)),
        ["melon_top"] = tile => Spokes(tile.Fill(_melon), width: 7).Raise(Shape.Disc(32, 32, 6), "#B59B55", 2),
        ["brown_mushroom_block"] = tile => tile.Fill(new Pigment(0x9C, 0x70, 0x4D).Soft).Patches(4, 4, 4, 0.2f, 1)
            .Flecks(2, 16, 3, 2, -1),
        ["red_mushroom_block"] = tile => Spots(tile.Fill("#C92E28").Patches(4, 4, 4, 0.2f, -1)),
    };

    /// <summary>
    /// The field initializers run before this body, so the table already exists when the stages are
    /// added.
    /// </summary>
    static PlantTextures()
    {
        for (var stage = 0; stage < 8; stage++)
        {
            // A for loop has one variable for all its rounds. Without this copy the lambdas, which
            // run later, would find stage at 8 and draw the same wheat.
            var age = stage;
            All[$"wheat_stage_{age}"] = tile => Wheat(tile, age);
        }
        for (var stage = 0; stage < 4; stage++)
        {
            // Both lambdas below keep this copy, for the same reason as with the wheat.
            var age = stage;
            All[$"carrots_stage_{age}"] = tile => Carrots(tile, age);
            All[$"potatoes_stage_{age}"] = tile => Potatoes(tile, age);
        }
    }

    /// <summary>Draws a stem from the ground up to <paramref name="top"/>, with two leaves at its foot.</summary>
    private static Tile Stalk(Tile tile, float top) => tile.Raise(Shape.Box(30, top, 5, 64 - top), Stem, 1.5f)
        .Raise(Shape.Leaf(32, 60, 16, 44, 8), Stem, 2).Raise(Shape.Leaf(33, 62, 50, 48, 8), Stem, 2);

    /// <summary>
    /// Sets the petals in a circle and covers their inner ends with the heart, which is why the
    /// heart comes last. Petals are centred at 0.6 of the size and reach 0.48 further, so a flower
    /// extends slightly beyond its size.
    /// </summary>
    private static Tile Bloom(Tile tile, float x, float y, float size, Pigment petal, Pigment heart, int petals)
    {
        for (var i = 0; i < petals; i++)
        {
            // The half step turns the flower, so that four petals point along the diagonals
            // instead of straight up and sideways.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / petals);
            // Petals become narrower as their number grows: nine at size 13 get 3.6 * 13 / 9 =
            // 5.2. The cap of 0.9 keeps few petals from growing too broad, and four just reach it.
            var width = MathF.Min(size * 0.9f, size * 3.6f / petals);
            // The same angle as above, but in degrees for the turned oval, while SinCos takes
            // radians.
            var turn = (i + 0.5f) * 360 / petals;
            tile.Ball(Shape.Oval(x + cos * size * 0.6f, y + sin * size * 0.6f, size * 0.48f, width * 0.5f, turn), petal);
        }
        return tile.Ball(Shape.Disc(x, y, MathF.Max(size * 0.36f, 2.5f)), heart);
    }

    private static Tile Bluets(Tile tile)
    {
        foreach (var (x, y, size) in new[] { (15, 26, 10), (49, 30, 10), (32, 14, 11) })
            Bloom(tile.Draw(Shape.Line(32, 64, x, y, 4), Stem), x, y, size, "#F2F5F7", "#F2C832", 4);
        return tile;
    }

    private static Tile Puff(Tile tile, float x, float y, float size, Pigment ink)
    {
        tile.Ball(Shape.Disc(x, y, size), ink);
        for (var i = 0; i < 12; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep the small balls from lining up. The
            // square root below spreads them evenly over the disc, where an even step in radius
            // would crowd the middle.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var reach = size * MathF.Sqrt((i + 0.5f) / 12);
            tile.Ball(Shape.Disc(x + cos * reach, y + sin * reach, 3.2f), ink);
        }
        return tile;
    }

    /// <summary>
    /// The cup hides the top of the stalk, and the middle petal comes last so that it stands in
    /// front of the outer two.
    /// </summary>
    private static Tile Tulip(Tile tile, Pigment ink) => Stalk(tile, 34).Ball(Shape.Disc(32, 27, 13), ink)
        .Raise(Shape.Leaf(26, 38, 18, 4, 15), ink, 2).Raise(Shape.Leaf(38, 38, 46, 4, 15), ink, 2)
        .Raise(Shape.Leaf(32, 40, 32, 6, 15), ink, 2, 1);

    private static Tile Sapling(Tile tile, int wood, bool pointed)
    {
        // The number is an index into the wood table, which supplies the colours of bark and
        // leaves.
        var (_, _, bark, leaf) = Woods[wood];
        tile.Raise(Shape.Box(29, 30, 6, 34), bark.Mix("#8A6A45", 0.4f), 2);
        if (pointed)
        {
            // The layers go from the lowest to the highest. They span rows 32 to 52, 18 to 38 and
            // 4 to 24, so an upper one covers the tip of the one below.
            foreach (var (top, half) in new[] { (36, 20), (22, 16), (8, 11) })
                tile.Raise(Shape.Corners(32, top - 4, 32 + half, top + 16, 32 - half, top + 16), leaf, 3);
            return tile.Outline();
        }
        foreach (var (x, y, size) in new[] { (20, 34, 10), (44, 33, 10), (32, 16, 11), (23, 22, 9), (42, 21, 9), (32, 30, 9) })
            tile.Ball(Shape.Disc(x, y, size), leaf);
        // The outline comes last because it has to follow the finished shape of trunk and crown
        // together.
        return tile.Outline();
    }

    /// <param name="ground">
    /// The row in which the plant stands: the lower edge, or a tile further down for its upper half.
    /// </param>
    private static Tile Blades(Tile tile, Pigment ink, float height, int count = 9, float ground = 64)
    {
        // The seed is the count, so equal counts give equal blades. The halves of the double grass
        // rely on this: both pass 17 and the same height, and their blades continue across the
        // border.
        var random = new SeededRandom(count);
        for (var i = 0; i < count; i++)
        {
            // Spreads the feet evenly from 10 to 54. The count has to be at least 2, since a
            // single blade would divide zero by zero.
            var foot = 10 + i * 44f / (count - 1);
            // Blades lean away from the middle by half their distance to it. A foot at 10 aims at
            // -1 before the random part, so the clamp is needed to keep the tip in the tile.
            var tip = Math.Clamp(foot + (foot - 32) * 0.5f + random.Between(-7, 7), 2, 62);
            var top = ground - height * random.Between(0.65f, 1);
            // The blade starts one row below the ground so that no gap shows there, and its middle
            // point lies above the foot, so it rises straight before it bends.
            var blade = Shape.Curve(foot, ground + 1, foot, (top + ground) / 2, tip, top, 6.5f, 2.5f);
            tile.Raise(blade, ink, 1.6f, i % 3 == 0 ? -1 : 0);
        }
        return tile;
    }

    /// <inheritdoc cref="Blades"/>
    private static Tile Frond(Tile tile, float height, int leaves, float ground = 64)
    {
        tile.Draw(Shape.Line(32, ground, 32, ground - height, 4, 2), _fern, -1);
        for (var i = 0; i < leaves; i++)
        {
            var y = ground - 4 - i * height / leaves;
            // Leaves shorten towards the tip; the extra 2 in the divisor keeps the top pair from
            // vanishing. With ten pairs the second reaches 26 * 11 / 12 = 23.8 and the last 6.5.
            // Only the lowest pair of the short fern is cut to 0.7.
            var reach = 26 * (1 - (float)i / (leaves + 2)) * (height > 64 ? 1 : i == 0 ? 0.7f : 1);
            tile.Raise(Shape.Leaf(32, y, 32 - reach, y - 9, 6), _fern, 2)
                .Raise(Shape.Leaf(32, y, 32 + reach, y - 9, 6), _fern, 2, -1);
        }
        return tile;
    }

    private static Tile Twigs(Tile tile)
    {
        Pigment ink = "#8E6032";
        // The trunk comes first, then three branches, then thinner twigs. They start on a line
        // listed earlier, such as 22, 39 on the left branch, so moving a branch means moving its
        // twigs too.
        foreach (var (x1, y1, x2, y2, width) in new[]
        {
            (32, 64, 32, 40, 5f), (32, 50, 14, 30, 4f), (32, 46, 50, 26, 4f), (32, 42, 28, 12, 4f), (22, 39, 8, 40, 3f),
            (20, 37, 20, 18, 3f), (42, 35, 58, 38, 3f), (44, 33, 42, 12, 3f), (29, 24, 36, 10, 3f),
        })
        {
            tile.Raise(Shape.Line(x1, y1, x2, y2, width), ink, 1.3f);
        }
        return tile;
    }

    private static Tile Mushroom(Tile tile, Pigment cap, bool spots)
    {
        // Taking away everything from row 41 down turns the disc into a dome. It comes after the
        // stem to cover its top, and the shade darkens the dome's lowest 3 rows.
        tile.Raise(Shape.Box(26, 38, 12, 26, 2), Paper, 2).Ball(Shape.Disc(32, 38, 23) - Shape.Box(0, 41, 64, 30), cap)
            .Shade(Shape.Box(9, 38, 46, 3), -1);
        return spots ? tile.Draw(Shape.Disc(22, 29, 4) + Shape.Disc(37, 23, 4.5f) + Shape.Disc(47, 33, 3)
            + Shape.Disc(34, 34, 2.5f), Paper) : tile;
    }

    private static Tile Canes(Tile tile)
    {
        Pigment ink = "#8CC356";
        // The second number is the row of the first joint. Joints repeat every 22 units, and
        // different starts keep them from forming a line across the canes.
        foreach (var (x, joint) in new[] { (9, 14), (28, 26), (47, 6) })
        {
            tile.Raise(Shape.Box(x, -4, 8, 72), ink, 2);
            for (var y = joint; y < 64; y += 22)
                tile.Draw(Shape.Box(x - 1, y, 10, 3), ink, -2).Raise(Shape.Leaf(x + 8, y, x + 17, y - 13, 5), ink, 1.5f, -1);
        }
        return tile;
    }

    private static Tile Creeper(Tile tile)
    {
        Pigment ink = "#4A9C36";
        foreach (var x in new[] { 16, 48 })
        {
            // Both curves begin and end in the same column, so the stem meets its continuation in
            // the tile above or below.
            tile.Draw(Shape.Curve(x, 0, x + 7, 16, x, 32, 4) + Shape.Curve(x, 32, x - 7, 48, x, 64, 4), ink, -2);
            for (var i = 0; i < 5; i++)
            {
                // The side flips between -1 and 1 with i, and x / 32 is 0 for the left vine and 1
                // for the right, so the two start on opposite sides. The first leaves point to the
                // tile's outer edges, at 0 and 64.
                var (y, side) = (i * 12 + x / 16, (i + x / 32) % 2 * 2 - 1);
                tile.Raise(Shape.Leaf(x - side, y, x + side * 16, y + 12, 12), ink, 2.5f);
            }
        }
        return tile;
    }

    private static Tile Kelp(Tile tile)
    {
        Pigment ink = "#4E8A3C";
        tile.Draw(Shape.Curve(32, 64, 27, 48, 32, 32, 4) + Shape.Curve(32, 32, 37, 16, 32, 0, 4), ink, -1);
        // The leaf below the tile's lower edge is the one that its upper edge cuts.
        for (var i = -1; i < 4; i++)
        {
            // At i = -1 this is 78, and the right leaf runs from row 70 to 60. That is the leaf of
            // i = 3, from 6 to -4, moved down by one tile, so stacked tiles complete it.
            var y = 62 - i * 16;
            tile.Raise(Shape.Leaf(32, y, 10, y - 10, 9), ink, 2).Raise(Shape.Leaf(32, y - 8, 54, y - 18, 9), ink, 2);
        }
        return tile;
    }

    private static Tile Web(Tile tile)
    {
        Pigment ink = "#EEF2F4";
        // One diagonal and one upright thread, each turned four times, make the eight spokes.
        for (var i = 0; i < 4; i++)
            tile.Draw(Shape.Line(32, 32, 2, 2, 2.6f).Turned(i), ink).Draw(Shape.Line(32, 32, 32, 2, 2.6f).Turned(i), ink);
        foreach (var ring in new[] { 11, 20, 29 })
        {
            foreach (var side in new[] { 0.3f, -0.3f })
            {
                // The end lies 0.72 of the ring away from the centre in both directions, so it
                // falls on the diagonal spoke: ring 29 ends about 20.9 to the side and 20.9 up.
                // The curve's middle point is closer to the centre, which makes the thread sag
                // inwards.
                var (endX, endY) = (32 + ring * side * 2.4f, 32 - ring * 0.72f);
                var thread = Shape.Curve(32, 32 - ring, 32 + ring * side, 32 - ring * 0.55f, endX, endY, 2.4f);
                for (var i = 0; i < 4; i++)
                    tile.Draw(thread.Turned(i), ink, -1);
            }
        }
        return tile;
    }

    private static Tile Prickly(Tile tile)
    {
        // Four ribs of 14 fill 4 to 60. The free margins of 4 units at the sides are used by the
        // spines in the last loop.
        for (var x = 4; x < 60; x += 14)
            tile.Raise(Shape.Box(x, -4, 14, 72), _cactus, 3);
        for (var y = 0; y < 4; y++)
        {
            for (var x = 0; x < 4; x++)
                tile.Draw(Shape.Box(x * 14 + 10, y * 16 + 4 + x % 2 * 8, 2, 4), "#F2EDC2");
        }
        for (var y = 6; y < 64; y += 16)
            tile.Draw(Shape.Box(0, y, 4, 3), "#F2EDC2").Draw(Shape.Box(60, y + 8, 4, 3), "#F2EDC2");
        return tile;
    }

    private static Tile Bush(Tile tile, bool top, Pigment leaf, Pigment? flower)
    {
        // In the upper half the stem starts at row 20, and the loop below stops before it would
        // place leaves at 12.
        var start = top ? 20 : 0;
        tile.Draw(Shape.Box(30, start, 4, 64), "#6B5233");
        for (var y = 60; y > start; y -= 16)
        {
            // The upper half narrows towards its tip: y = 28 gives a reach of 22, while 44 and 60
            // are held at 28. In the lower half only the pair at the foot, y = 60, is shorter.
            var reach = top ? MathF.Min(28, y - 6) : y > 50 ? 20 : 29;
            foreach (var (side, lift) in new[] { (-1, 0), (1, 5) })
            {
                tile.Raise(Shape.Leaf(32, y - lift, 32 + side * reach, y - lift - 4, 10), leaf, 2, -1)
                    .Raise(Shape.Leaf(32, y - lift, 32 + side * reach * 0.55f, y - lift - 14, 10), leaf, 2);
            }
        }
        // A null flower means leaves alone. The outline is still needed, so it is drawn on this
        // path as well.
        if (flower is not { } ink)
            return tile.Outline();
        (int X, int Y)[] flowers = top
            ? [(32, 12), (18, 26), (46, 24), (30, 36), (14, 46), (48, 46)]
            : [(16, 12), (46, 18), (28, 32), (50, 40)];
        // Flowers come after the leaves, with a shadow slightly below each one to lift it off the
        // bush.
        foreach (var (x, y) in flowers)
            tile.Shade(Shape.Disc(x + 1, y + 2, 8), -1).Ball(Shape.Disc(x, y, 7), ink).Draw(Shape.Disc(x, y, 2), ink, -2);
        return tile.Outline();
    }

    private static Tile Wheat(Tile tile, int age)
    {
        var height = 12 + age * 6;
        // Wheat keeps the stem's green up to age 3, is half straw at 5 and entirely straw at 7.
        var ink = Stem.Mix(_straw, MathF.Max(0, age - 3) / 4f);
        for (var i = 0; i < 7; i++)
        {
            var (x, lean) = (5 + i * 9, i % 3 - 1);
            // For the seven stalks i * 3 % 7 gives 0, 3, 6, 2, 5, 1 and 4, so heights vary without
            // a random source. The shortest loses 6 / 28 of its height: at age 7 its top is at
            // about 21.6 instead of 10.
            var top = 64 - height * (1 - i * 3 % 7 / 28f);
            tile.Raise(Shape.Leaf(x, 66, x + 6, top + height * 0.4f, 4), ink, 1.5f, -1)
                .Raise(Shape.Line(x, 64, x + lean, top, 4, 2.5f), ink, 1.5f);
            // Ears appear from age 5 on and grow longer with age.
            if (age < 5)
                continue;
            var ear = Shape.Oval(x + lean, top + 2, 3.8f, age + 1, lean * 3);
            tile.Ball(ear, ink.Mix("#F4D25C", 0.6f));
            // The grain lines are cut to the ear, so they do not mark the stalks or the space
            // beside it.
            for (var grain = -6; grain < 8; grain += 4)
                tile.Shade(ear & Shape.Box(0, top + grain, 64, 1), -1);
        }
        return tile;
    }

    private static Tile Carrots(Tile tile, int age)
    {
        Pigment ink = "#5CAE3C";
        var height = 12 + age * 11;
        foreach (var x in new[] { 11, 32, 53 })
        {
            // Only the ripe stage shows the root. It is drawn before the stems so that they grow
            // out of it.
            if (age == 3)
                tile.Ball(Shape.Oval(x, 60, 6, 8), "#F08A24");
            for (var stem = -2; stem <= 2; stem++)
            {
                // The square makes the tuft round, with the middle stem highest. At age 3 the
                // middle tip is at row 15 and the outer ones at 15 + 4 * 45 * 0.09 = 31.2, 10
                // units to the side.
                var (tipX, tipY) = (x + stem * (2 + age), 60 - height + stem * stem * height * 0.09f);
                tile.Raise(Shape.Curve(x, 62, x + stem, tipY, tipX, tipY, 2.8f), ink, 1.2f, stem % 2 == 0 ? 0 : -1)
                    .Raise(Shape.Oval(tipX, tipY, 1.8f + age * 0.4f, 2.5f + age * 0.6f), ink, 1.2f, stem % 2 == 0 ? 1 : 0);
            }
        }
        return tile;
    }

    private static Tile Potatoes(Tile tile, int age)
    {
        var height = 12 + age * 9;
        foreach (var x in new[] { 10, 32, 54 })
        {
            if (age == 3)
                tile.Ball(Shape.Oval(x, 60, 8, 5), "#D8B168");
            tile.Draw(Shape.Line(x, 60, x, 62 - height, 3), "#3F7C30", -1);
            for (var leaf = 0; leaf < 2 + age; leaf++)
            {
                // The leaves share the stem's height, so older plants have more of them: at age 3
                // five pairs start at 58 and rise by 7. The side alternates, and the second leaf
                // of a pair is shorter and points the other way.
                var (y, side, reach) = (58 - leaf * (height - 4f) / (2 + age), leaf % 2 == 0 ? 1 : -1, 8 + age);
                tile.Raise(Shape.Leaf(x - side * 2, y, x + side * reach, y - 6, 8), "#4C8F38", 1.8f)
                    .Raise(Shape.Leaf(x + side * 2, y - 3, x - side * (reach - 2), y - 9, 7), "#4C8F38", 1.8f, -1);
            }
            tile.Raise(Shape.Leaf(x, 66 - height, x, 54 - height, 7), "#4C8F38", 1.8f, 1);
        }
        return tile;
    }

    private static Tile Warts(Tile tile, float height, float size)
    {
        // The second number scales the height, so the four stalks differ: at height 32 a factor of
        // 0.75 puts the ball at row 40.
        foreach (var (x, grow) in new[] { (9, 1f), (24, 0.75f), (40, 1f), (55, 0.8f) })
        {
            tile.Raise(Shape.Box(x - 2, 64 - height * grow, 5, height * grow), "#7A4A3C", 1.5f)
                .Ball(Shape.Disc(x, 64 - height * grow, size), _wart)
                .Draw(Shape.Disc(x - size * 0.3f, 62 - height * grow, 1.5f), _wart, 2);
        }
        return tile;
    }

    private static Tile Gourd(Tile tile, Pigment ink)
    {
        tile.Fill(ink);
        // The bands repeat every 16 units, so the furrows continue evenly around neighbouring
        // sides.
        for (var x = 0; x < 64; x += 16)
            tile.Shade(Shape.Box(x, 0, 3, 64), -2).Shade(Shape.Box(x + 3, 0, 4, 64), 1).Shade(Shape.Box(x + 13, 0, 3, 64), -1);
        return tile;
    }

    private static Tile Stripes(Tile tile)
    {
        for (var y = 0; y < 64; y++)
        {
            for (var x = 2; x < 64; x += 16)
                tile.Shade(Shape.Box(x + Math.Abs(y % 16 - 8) / 2, y, 7, 1), -2);
        }
        return tile;
    }

    /// <summary>Draws the furrows or stripes of a fruit, which meet at its stalk.</summary>
    private static Tile Spokes(Tile tile, float width)
    {
        // Only one corner spoke belongs to this quarter. The turns below supply the other corners,
        // and a second one here would be drawn twice.
        var spokes = Shape.Line(32, 32, 16, 0, 1, width) + Shape.Line(32, 32, 48, 0, 1, width)
            + Shape.Line(32, 32, 0, 0, 1, width);
        for (var i = 0; i < 4; i++)
            tile.Shade((Shape.Box(0, 0, 64, 64) & spokes).Turned(i), -2);
        return tile;
    }

    private static Tile Face(Tile tile, Pigment glow)
    {
        // The teeth are taken out of the mouth alone, inside the brackets, before it joins the
        // eyes and nose.
        var face = Shape.Corners(10, 28, 19, 12, 28, 28) + Shape.Corners(36, 28, 45, 12, 54, 28)
            + Shape.Corners(28, 36, 32, 30, 36, 36)
            + (Shape.Corners(8, 38, 56, 38, 48, 54, 16, 54) - Shape.Box(20, 36, 6, 7) - Shape.Box(38, 36, 6, 7)
                - Shape.Box(29, 49, 6, 7));
        // The shade reaches 2 units past the face and comes first, so the glow leaves a dark rim
        // around the openings.
        return tile.Shade(face.Grown(2), -2).Draw(face, glow);
    }

    private static Tile Spots(Tile tile)
    {
        foreach (var (x, y, size) in new[] { (14, 14, 8), (46, 10, 5), (38, 36, 9), (10, 46, 5), (58, 56, 6) })
            tile.Raise(Shape.Disc(x, y, size), Paper, 2);
        return tile;
    }

    /// <summary>
    /// Only the band between the two discs is drawn, so what lies inside stays visible: radius 16
    /// and width 3 cover 13 to 16. The width has to be smaller than the radius.
    /// </summary>
    private static Tile Ring(this Tile tile, float x, float y, float radius, float width, Pigment ink, int tone) =>
        tile.Draw(Shape.Disc(x, y, radius) - Shape.Disc(x, y, radius - width), ink, tone);
}
