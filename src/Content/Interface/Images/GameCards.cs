/*
 * Draws the cards for the game modes and two placeholders for map icons. Card lays down a sky,
 * then the blocks that a build method sets up and Diorama renders, then an emblem if there is one.
 * Build methods count from the far corner: x and z grow towards the viewer, so high walls stand at
 * x 0 and z 0, where they hide nothing. Later blocks replace earlier ones in the same cell, so the
 * order of calls shapes the result.
 */
using SkiaSharp;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// An image for each game mode, named by the mode's two letters: a floating island that shows what players do in it.
/// </summary>
internal static class GameCards
{
    private const int Width = 320;
    private const int Height = 180;

    /// <summary>
    /// Static fields are set in the order they are written, and All reads these colours while it is
    /// being filled, so they must stay above it.
    /// </summary>
    private static readonly SKColor _day = Tones.Sky;
    private static readonly SKColor _dusk = new(0xFF5B4A9E);
    private static readonly SKColor _dark = new(0xFF1B2440);

    public static readonly SpriteArt[] All =
    [
        Card("HM", _day, Home),
        Card("QV", _day.Lerp(Tones.Green, 0.4f), HideAndSeek, s => s.Shape("M4 32Q17 12 32 12T60 32Q47 52 32 52T4 32Z")
            .Disc(32, 32, 12, Tones.Green).Disc(32, 32, 6, Tones.Ink)),
        Card("BP", _dusk, Party, s => s.Line("M22 48V12L50 6V42", width: 6).Disc(15, 49, 9).Disc(43, 43, 9)),
        Card("TR", Tones.Orange, Explosives),
        Card("BB", _day, Building, s => s.With(p => p.Shape("M14 6H50V24H14Z", Tones.Steel)
            .Shape("M27 26H37V60H27Z", Tones.Brown), angle: 35)),
        Card("CC", _dusk, Town, s => s.Shape("M32 3L42 11L56 11L55 26L60 38L46 47L32 61L18 47L4 38L9 26L8 11L22 11Z", Tones.Blue)
            .With(star => star.Shape(Currency.Star, Tones.Yellow), scale: 0.56f)),
        Card("MZ", Tones.Green.Darker(0.2f), Maze),
        Card("MM", _dark, Mansion, s => s.With(k => k.Shape("M28 4Q40 16 38 38H26Z", Tones.Mist)
            .Shape("M22 38H42V43H22Z", Tones.Gold).Shape("M27 44H37V60H27Z", Tones.Brown), angle: 35)),
        Card("BW", _day, Beds),
        Card("RP", new SKColor(0xFFE58FB1), Stage, s => s.Shape("M8 8Q32 16 56 8V32Q54 52 32 60Q10 52 8 32Z", Tones.Yellow)
            .Line("M18 24H26M38 24H46", Tones.Ink, 5)
            .Shape("M20 38H44Q42 50 32 50T20 38Z", Tones.Ink)),
        Card("PK", _day, Jumps),
        Card("SB", new SKColor(0xFF86B7E2), Snow),
        Card("SR", Tones.Orange.Lerp(_dusk, 0.4f), Desert, s => s
            .Shape("M4 30Q4 5 32 5T60 30Q53 24 46 30Q39 24 32 30Q25 24 18 30Q11 24 4 30Z", Tones.Red)
            .Shape("M18 30Q20 7 32 5Q44 7 46 30Q39 24 32 30Q25 24 18 30Z")
            .Line("M6 31L28 50M58 31L36 50M32 31V48", Tones.Mist, 2.5f).Shape("M25 48H39V60H25Z", Tones.Brown)),
        Card("AI", _dark, Spaceship),
        new("map_icons_placeholder/empty", Width, Height, canvas => Placeholder(canvas, s => s
            .Shape("M5 14L22 7L42 14L59 7V50L42 57L22 50L5 57Z", Tones.Steel).Shape("M22 7L42 14V57L22 50Z", Tones.Rim))),
        new("map_icons_placeholder/loading", Width, Height, canvas => Placeholder(canvas, s => s
            .Shape("M14 8H50Q50 24 36 32Q50 40 50 56H14Q14 40 28 32Q14 24 14 8Z", Tones.Steel)
            .Line("M10 7H54M10 57H54", Tones.Mist, 6))),
    ];

    private static SpriteArt Card(string game, SKColor sky, Action<Site> build, Action<Sketch>? emblem = null) =>
        new($"Games/{game}", Width, Height, canvas =>
        {
            // The colour _dark doubles as the switch for night and takes _dusk as its second
            // colour; other skies take a lighter shade of themselves. A new night card must pass
            // _dark itself.
            SkyBackdrop.Draw(canvas, Width, Height, sky, sky == _dark ? _dusk : sky.Lighter(0.6f), night: sky == _dark);
            // The area is 220 wide, centred in 320, and moved down so that it ends 10 below the
            // image. The emblem then covers 12 to 74 across and 106 to 168 down, 12 from the left
            // and lower edges.
            Diorama.Draw(canvas, new SKRect(50, 10, Width - 50, Height + 10), build);
            if (emblem != null)
                Sketch.Draw(canvas, 12, Height - 74, 62, emblem);
        });

    private static void Placeholder(SKCanvas canvas, Action<Sketch> sign)
    {
        canvas.Clear(Tones.Slate);
        Sketch.Draw(canvas, (Width - 80) / 2f, (Height - 80) / 2f, 80, sign);
    }

    /// <summary>Builds a ground of nine by nine cells, with rock hanging below it.</summary>
    private static Site Island(this Site site, Mix ground, Mix below) => site
        .Fill(0, 0, 0, 8, 0, 8, ground).Fill(0, -1, 0, 8, -1, 8, below)
        .Fill(1, -2, 1, 7, -2, 7, below).Fill(3, -3, 3, 6, -3, 6, Stone);

    private static void Home(Site site)
    {
        site.Island(Grass, Dirt).Fill(6, 0, 7, 8, 0, 8, Sand).Fill(7, 0, 8, 8, 0, 8, Water);
        site.Fill(1, 1, 2, 6, 3, 5, Plaster.White).Fill(1, 1, 2, 6, 1, 5, StoneBricks);
        // Posts replace three corners of the walls; the fourth, at 1, 2, is turned away from the
        // viewer.
        foreach (var (x, z) in new[] { (1, 5), (6, 5), (6, 2) })
            site.Column(x, z, 1, 3, DarkOakWood);
        site.Fill(3, 2, 5, 4, 2, 5, Lamp).Fill(6, 2, 3, 6, 2, 4, Lamp);
        new Roof(new RoofStyle(AcaciaStairs, AcaciaSlab, OakPlanks, DarkOakStairs, Plaster.White))
            .Gable(1, 2, 6, 5, 4, alongX: true).Build(site);
        site.SlimTree(1, 1, 8, 5, 1.4f, OakWood, OakLeaves).SlimTree(8, 1, 1, 6, 1.4f, OakWood, OakLeaves);
        site.Column(4, 7, 1, 1, Poppy).Column(3, 8, 1, 1, Dandelion);
    }

    private static void HideAndSeek(Site site)
    {
        site.Island(OakPlanks, Stone).Fill(0, 1, 0, 0, 3, 8, Bricks).Fill(0, 1, 0, 8, 3, 0, Bricks);
        MapBlock[] goods = [Bookshelf, OakWood, Melon, Wool.Yellow, Furnace, HayBlock, CraftingTable, Pumpkin];
        // As 5 and 8 share no factor, x runs through all of 1 to 8, while z falls on 1, 2 or 5.
        // The height is 2 where i % 3 is 2: i = 2 puts two melons at 3, 5. From i = 8 on, the same
        // columns and goods come round again, and only those of 0 and 3 grow taller.
        for (var i = 0; i < 14; i++)
            site.Column(1 + i * 5 % 8, 1 + i * i % 8, 1, 1 + i % 3 / 2, goods[i % goods.Length]);
    }

    private static void Party(Site site)
    {
        MapBlock[] colors = [Plaster.Red, Plaster.Yellow, Plaster.LightBlue, Plaster.Lime, Plaster.Magenta];
        for (var x = 0; x < 12; x++)
        {
            for (var z = 0; z < 12; z++)
            {
                // Leaves gaps such as 2, 1, where 6 + 5 = 11. Integer division joins the cells
                // into squares of two by two: 4, 3 gives (6 + 2) % 5 = 3, lime. Squares side by
                // side are 3 or 2 colours apart out of five, so they never match.
                if ((x * 3 + z * 5) % 11 != 0)
                    site[x, 0, z] = colors[(x / 2 * 3 + z / 2 * 2) % colors.Length];
            }
        }
    }

    private static void Explosives(Site site)
    {
        foreach (var (level, hole) in new[] { (-4, 9), (0, 5) })
        {
            for (var x = 0; x < 9; x++)
            {
                for (var z = 0; z < 9; z++)
                {
                    // The upper level has more gaps, through which the lower one shows: 1, 3 gives
                    // 10, which 5 divides but 9 does not. Cells with x + z below 3 stay filled; 0,
                    // 0 would otherwise be a gap on both levels.
                    if ((x * x + 3 * z) % hole != 0 || x + z < 3)
                        site.Column(x, z, level, level, Tnt).Column(x, z, level + 1, level + 1, Sand);
                }
            }
        }
    }

    public static void Building(Site site)
    {
        site.Island(Grass, Dirt).Fill(2, 1, 2, 6, 1, 6, StoneBricks)
            .Fill(2, 2, 2, 6, 4, 2, Bricks).Fill(2, 2, 2, 2, 4, 6, Bricks);
        // The posts replace the outer ends of both brick walls and mark a third corner that has no
        // walls, so the house looks half built.
        site.Column(6, 6, 2, 4, OakWood).Column(6, 2, 2, 4, OakWood).Column(2, 6, 2, 4, OakWood);
        site.Fill(4, 2, 4, 5, 2, 4, Wool.Yellow).Column(4, 4, 3, 3, Wool.Blue).Fill(8, 1, 6, 8, 1, 7, OakPlanks);
    }

    private static void Town(Site site)
    {
        site.Island(Sand, Stone);
        (int, int, int, MapBlock)[] houses =
            [(0, 0, 5, SmoothSandstone), (4, 0, 3, Bricks), (0, 5, 4, Plaster.White), (6, 6, 1, OakPlanks)];
        foreach (var (x, z, height, wall) in houses)
        {
            // Math.Max keeps the lamp at y 1 in the house of height 1, where height - 1 would put
            // it into the ground; the house of height 5 gets it at 4.
            site.Fill(x, 1, z, x + 2, height, z + 2, wall).Fill(x, height + 1, z, x + 2, height + 1, z + 2, DarkPrismarine)
                .Column(x + 2, z + 1, Math.Max(1, height - 1), Math.Max(1, height - 1), Lamp);
        }
    }

    private static void Maze(Site site)
    {
        string[] rows =
        [
            "#########",
            "#   #   #",
            "# # # # #",
            "# #   # #",
            "# ##### #",
            "#   #   #",
            "### # ###",
            "#     #  ",
            "#########",
        ];
        site.Island(Sand, Stone);
        for (var z = 0; z < rows.Length; z++)
        {
            for (var x = 0; x < rows[z].Length; x++)
            {
                // Hedges are two high in the far half and one high towards the viewer, so that the
                // near ones hide less of the paths.
                if (rows[z][x] == '#')
                    site.Column(x, z, 1, x + z < 8 ? 2 : 1, OakLeaves);
            }
        }
        // Fills the end of the row for z 7, the only gap in the outer hedge.
        site[8, 1, 7] = GoldBlock;
    }

    private static void Mansion(Site site)
    {
        site.Island(Podzol, Stone).Fill(1, 1, 1, 6, 4, 4, Plaster.Purple);
        new Roof(new RoofStyle(CobblestoneStairs, CobblestoneSlab, DarkOakPlanks, DarkOakStairs, Plaster.Purple))
            .Gable(1, 1, 6, 4, 5, alongX: true).Build(site);
        // Lamps and door replace cells of the walls at z 4 and x 6, the two sides that face the
        // viewer.
        site.Column(2, 4, 3, 3, Lamp).Column(4, 4, 3, 3, Lamp).Column(6, 2, 3, 3, Lamp).Column(6, 3, 1, 2, DarkOakWood);
        site.Column(8, 7, 1, 2, Stone).Column(6, 7, 1, 1, Stone).Column(1, 7, 1, 3, DarkOakWood).Column(2, 7, 3, 3, DarkOakWood);
    }

    public static void Beds(Site site)
    {
        site.Island(Grass, Dirt).Fill(1, 1, 3, 1, 2, 5, OakWood)
            .Fill(2, 1, 3, 6, 1, 5, Wool.Red).Fill(2, 1, 3, 2, 1, 5, Wool.White);
        // The planks start at x 9, just past the island's edge at 8, and so form a bridge that
        // leads away from it.
        site.Column(7, 1, 1, 1, IronBlock).Column(7, 1, 2, 2, GoldBlock).Fill(9, 0, 4, 13, 0, 4, OakPlanks);
        site.Column(0, 0, 1, 4, IronBlock).Fill(1, 3, 0, 2, 4, 0, Wool.Red);
    }

    private static void Stage(Site site)
    {
        site.Island(OakPlanks, DarkOakPlanks).Fill(0, 1, 0, 0, 6, 8, Wool.Red).Fill(0, 1, 0, 8, 6, 0, Wool.Red);
        // The pillars stand in the far corner and at the open ends of the two curtains.
        foreach (var (x, z) in new[] { (1, 1), (1, 8), (8, 1) })
            site.Column(x, z, 1, 6, GoldBlock);
        site.Column(3, 5, 1, 2, Wool.Blue).Column(3, 5, 3, 3, BirchPlanks)
            .Column(6, 3, 1, 2, Wool.Lime).Column(6, 3, 3, 3, BirchPlanks);
    }

    private static void Jumps(Site site)
    {
        // Platforms of two by two cells climb from y -3 near the viewer to 3, by at most one from
        // each to the next. Negative cells fit because Diorama leaves eight cells of room before
        // the corner.
        foreach (var (x, y, z, block) in new[]
        {
            (9, -3, 9, Stone), (10, -2, 6, OakPlanks), (10, -1, 3, Wool.Yellow), (9, 0, 0, Wool.Red),
            (5, 1, -1, Wool.Blue), (2, 2, 1, OakPlanks), (0, 2, 5, Wool.Purple), (1, 3, 8, Wool.Lime),
        })
        {
            site.Fill(x, y, z, x + 1, y, z + 1, block);
        }
        // The pole stands on the last platform, which covers x 1 to 2 and z 8 to 9 at y 3.
        site.Column(1, 9, 4, 6, IronBlock).Fill(2, 6, 9, 3, 6, 9, Wool.Red);
    }

    private static void Snow(Site site)
    {
        site.Island(SnowBlock, Dirt).Fill(0, 1, 0, 0, 2, 8, SnowBlock).Fill(0, 1, 0, 8, 2, 0, SnowBlock);
        // Puts a block on cells 0, 2, 4, 6 and 8 of both walls, which end at y 2, to make
        // battlements.
        for (var notch = 0; notch < 9; notch += 2)
            site.Column(0, notch, 3, 3, SnowBlock).Column(notch, 0, 3, 3, SnowBlock);
        site.Snowman(5, 1, 5, Side.Right).Fill(2, 1, 6, 2, 1, 7, Wool.Blue).Fill(7, 1, 2, 7, 1, 3, Wool.Red);
    }

    /// <summary>
    /// The second layer of sandstone is one cell smaller on each side than the first, 3 by 3 on 5
    /// by 5, which gives a stepped pyramid with gold on top.
    /// </summary>
    private static void Desert(Site site) => site.Island(Sand, SmoothSandstone)
        .Fill(1, 1, 1, 5, 1, 5, SmoothSandstone).Fill(2, 2, 2, 4, 2, 4, SmoothSandstone).Column(3, 3, 3, 3, GoldBlock)
        .Column(7, 3, 1, 3, Cactus).Column(3, 7, 1, 2, Cactus).Fill(6, 1, 7, 7, 1, 7, Barrel);

    private static void Spaceship(Site site)
    {
        site.Fill(0, 0, 0, 10, 0, 8, IronBlock).Fill(1, -1, 1, 10, -1, 8, Plaster.Gray)
            .Fill(0, 1, 0, 10, 2, 0, IronBlock).Fill(0, 1, 0, 0, 2, 8, IronBlock);
        site.Fill(5, 1, 1, 5, 2, 3, IronBlock).Fill(3, 1, 5, 5, 1, 6, Wool.Blue)
            .Fill(8, 1, 2, 9, 1, 2, Lamp).Fill(-3, 0, 3, -1, 1, 5, Plaster.Gray);
        // Each figure is two blocks of suit with glass for a head at y 3, one cell above the back
        // walls.
        foreach (var (x, z, suit) in new[] { (4, 3, Wool.Red), (8, 6, Wool.Yellow), (2, 7, Wool.Lime) })
            site.Column(x, z, 1, 2, suit).Column(x, z, 3, 3, StainedGlass.LightBlue);
    }
}
