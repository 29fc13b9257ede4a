/*
 * Describes the card pictures as a list of sprites, each holding a name, a size and a function
 * that paints it. Card joins a sky, a diorama and an optional emblem; Placeholder paints a sign on
 * a plain ground instead. The scene methods build a new Diorama per call, many of them on top of
 * Island, whose ground lies at y 0 so that things stand at y 1. Within a scene the order of calls
 * counts, because later blocks replace earlier ones. PictureFiles takes the list and writes each
 * sprite under its name.
 */
using SkiaSharp;
using static Quorvanel.Content.Diorama;

namespace Quorvanel.Content;

/// <summary>A picture for each kind of game, by its two letters: a floating island that shows what one does there.</summary>
internal static class GameCards
{
    private const int Width = 320;
    private const int Height = 180;

    /// <summary>
    /// These colours have to stay above All: static fields are set in the order they are written,
    /// and Card receives the sky by value while All is being filled.
    /// </summary>
    private static readonly SKColor _day = new(0xFF4FA3E8);
    private static readonly SKColor _dusk = new(0xFF5B4A9E);
    private static readonly SKColor _dark = new(0xFF1B2440);

    public static readonly Sprite[] All =
    [
        Card("HM", _day, Home),
        Card("QV", _day.Towards(Tones.Green, 0.4f), HideAndSeek, s => s.Shape("M4 32Q17 12 32 12T60 32Q47 52 32 52T4 32Z")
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
        Card("SR", Tones.Orange.Towards(_dusk, 0.4f), Desert, s => s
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

    /// <summary>
    /// The diorama is built inside the painting function, so filling All costs no building, and
    /// each painting starts from a new one.
    /// </summary>
    private static Sprite Card(string game, SKColor sky, Func<Diorama> build, Action<Sketch>? emblem = null) =>
        new($"Games/{game}", Width, Height, canvas =>
        {
            // Some scenes reach beyond the picture: in Explosives the cell (8, -4, 8) is placed at
            // 184 down, below the height of 180.
            canvas.ClipRect(new SKRect(0, 0, Width, Height));
            // The dark sky is recognised by its colour, which turns on the night backdrop and a
            // dusk horizon; other skies fade to a lighter tone of themselves.
            var horizon = sky == _dark ? _dusk : sky.Lighter(0.6f);
            Backdrops.Sky(canvas, new SKRect(0, 0, Width, Height), sky, horizon, night: sky == _dark);
            // The far corner of cell (0, 0, 0) goes to (160, 58). At 21 a cell, the nine by nine
            // ground spans 65.5 to 254.5 across, centred in the 320.
            build().Draw(canvas, Width / 2f, 58, 21);
            if (emblem != null)
                Sketch.Draw(canvas, 12, Height - 74, 62, emblem);
        });

    private static void Placeholder(SKCanvas canvas, Action<Sketch> sign)
    {
        canvas.Clear(Tones.Slate);
        Sketch.Draw(canvas, (Width - 80) / 2f, (Height - 80) / 2f, 80, sign);
    }

    /// <summary>Ground of nine by nine with rock hanging below it.</summary>
    private static Diorama Island(Block ground, Block below)
    {
        // The layers shrink on the way down, from 81 cells at y -1 to 64, 25 and 12, which makes
        // the rock taper.
        var island = new Diorama().Fill(0, 0, 0, 8, 0, 8, ground).Fill(0, -1, 0, 8, -1, 8, below);
        return island.Fill(1, -2, 1, 8, -2, 8, below).Fill(3, -3, 3, 7, -3, 7, Block.Stone).Fill(5, -4, 4, 7, -4, 7, Block.Stone);
    }

    /// <summary>
    /// The trees come first because their crowns reach into the roof: the leaf at (2, 3, 5) turns
    /// red. Window, door and pond likewise replace cells of wall and ground, and the roof loses a
    /// row on both sides with each level.
    /// </summary>
    public static Diorama Home() => Island(Block.Grass, Block.Dirt).Tree(1, 1, 6).Tree(7, 1, 1, 3)
        .Fill(2, 1, 2, 5, 2, 5, Block.Planks).Fill(3, 2, 5, 4, 2, 5, Block.Glow).Fill(5, 1, 3, 5, 2, 3, Block.Log)
        .Fill(1, 3, 1, 6, 3, 6, Block.Red).Fill(1, 4, 2, 6, 4, 5, Block.Red).Fill(1, 5, 3, 6, 5, 4, Block.Red)
        .Fill(6, 0, 7, 7, 0, 8, Block.Water);

    private static Diorama HideAndSeek()
    {
        var yard = Island(Block.Planks, Block.Stone);
        Block[] goods = [Block.Brick, Block.Log, Block.Leaves, Block.Yellow, Block.Stone, Block.Glow];
        // Steps of 5 and 7 modulo 9 scatter the goods over nine places, and the last three rounds
        // return to the first three. So (1, 5) gets Leaves at i = 2 and Glow at i = 11. One pile
        // in three is two blocks high, as i % 3 / 2 is 1 only for a remainder of 2.
        for (var i = 0; i < 12; i++)
            yard.Fill(i * 5 % 9, 1, i * 7 % 9, i * 5 % 9, 1 + i % 3 / 2, i * 7 % 9, goods[i % goods.Length]);
        // The walls stand on the two far edges, where they hide nothing of the yard.
        return yard.Fill(0, 1, 0, 0, 3, 8, Block.Brick).Fill(0, 1, 0, 8, 3, 0, Block.Brick);
    }

    private static Diorama Party()
    {
        var floor = new Diorama();
        Block[] colors = [Block.Red, Block.Yellow, Block.Blue, Block.Green, Block.Purple];
        for (var x = 0; x < 12; x++)
        {
            for (var z = 0; z < 12; z++)
            {
                // Leaves holes in the floor, as at (4, 2), where 12 + 10 = 22 divides by 11. The
                // colour comes from whole-number halves, so tiles are two by two: (2, 4) to (3, 5)
                // give 3 + 4 = 7, index 2, Blue. Adjoining tiles differ, since the index moves by
                // 3 along x and by 2 along z.
                if ((x * 3 + z * 5) % 11 != 0)
                    floor.Put(x, 0, z, colors[(x / 2 * 3 + z / 2 * 2) % colors.Length]);
            }
        }
        return floor;
    }

    private static Diorama Explosives()
    {
        var tower = new Diorama();
        // Two floors with two empty levels between them. The divisor sets how many gaps a floor
        // has: 5 leaves more of them in the upper floor than 9 does in the lower.
        foreach (var (level, hole) in new[] { (-4, 9), (0, 5) })
        {
            for (var x = 0; x < 9; x++)
            {
                for (var z = 0; z < 9; z++)
                {
                    // At (1, 3) the upper floor has a gap, since 1 + 9 = 10 divides by 5. The far
                    // corner, where x + z is below 3, stays solid.
                    if ((x * x + 3 * z) % hole != 0 || x + z < 3)
                        tower.Put(x, level, z, Block.Red).Put(x, level + 1, z, Block.Sand);
                }
            }
        }
        return tower.Fill(2, 2, 2, 2, 3, 2, Block.Blue).Put(2, 4, 2, Block.Sand);
    }

    /// <summary>
    /// The corner posts replace the ends of the brick walls, so they follow them. The top row of
    /// the back wall stops at x 4, which leaves a gap before the post at x 6.
    /// </summary>
    public static Diorama Building() => Island(Block.Grass, Block.Dirt)
        .Fill(2, 1, 2, 6, 1, 6, Block.Stone).Fill(2, 2, 2, 6, 3, 2, Block.Brick).Fill(2, 2, 2, 2, 4, 6, Block.Brick)
        .Fill(6, 2, 6, 6, 4, 6, Block.Log)
        .Fill(6, 2, 2, 6, 4, 2, Block.Log).Fill(2, 4, 2, 4, 4, 2, Block.Brick).Put(4, 2, 4, Block.Yellow)
        .Put(5, 2, 4, Block.Yellow).Put(4, 3, 4, Block.Blue).Put(8, 1, 7, Block.Planks);

    private static Diorama Town()
    {
        var town = Island(Block.Sand, Block.Stone);
        (int, int, int, Block)[] houses =
            [(0, 0, 5, Block.Planks), (4, 0, 3, Block.Brick), (0, 5, 4, Block.Stone), (6, 6, 1, Block.Planks)];
        // Each house is a solid three by three block with a dark roof one level above its height.
        // The lit window sits in the right-hand face, one below the top of the wall; the lower
        // limit of 1 keeps it out of the ground for the house of height 1.
        foreach (var (x, z, height, wall) in houses)
            town.Fill(x, 1, z, x + 2, height, z + 2, wall).Fill(x, height + 1, z, x + 2, height + 1, z + 2, Block.Dark)
                .Put(x + 2, Math.Max(1, height - 1), z + 1, Block.Glow);
        return town.Fill(8, 1, 0, 8, 4, 0, Block.Iron).Fill(8, 4, 1, 8, 5, 2, Block.Blue);
    }

    private static Diorama Maze()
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
        var maze = Island(Block.Sand, Block.Stone);
        for (var z = 0; z < rows.Length; z++)
        {
            for (var x = 0; x < rows[z].Length; x++)
            {
                // The row gives z and the character gives x, so the text reads as a plan of the
                // island. Hedges are two high where x + z is below 8 and one high nearer the
                // viewer, so that the front ones do not cover the paths.
                if (rows[z][x] == '#')
                    maze.Fill(x, 1, z, x, x + z < 8 ? 2 : 1, z, Block.Leaves);
            }
        }
        // Replaces the sand itself at y 0, in an open cell on the right-hand edge.
        return maze.Put(8, 0, 7, Block.Yellow);
    }

    /// <summary>
    /// The house is solid, so windows and door are cells replaced in the two visible walls, z 4 and
    /// x 6.
    /// </summary>
    private static Diorama Mansion() => Island(Block.Dark, Block.Stone)
        .Fill(1, 1, 1, 6, 4, 4, Block.Purple).Fill(1, 5, 1, 6, 5, 4, Block.Dark).Fill(2, 6, 2, 5, 6, 3, Block.Dark)
        .Put(2, 3, 4, Block.Glow).Put(4, 3, 4, Block.Glow).Put(6, 3, 2, Block.Glow).Fill(6, 1, 3, 6, 2, 3, Block.Log)
        .Fill(8, 1, 7, 8, 2, 7, Block.Stone).Fill(1, 1, 7, 1, 3, 7, Block.Log).Put(2, 3, 7, Block.Log);

    /// <summary>
    /// The white pillow replaces the first row of the red blanket and must follow it. The planks
    /// run from x 9 to 13, a bridge beyond the island's edge at x 8.
    /// </summary>
    public static Diorama Beds() => Island(Block.Grass, Block.Dirt)
        .Fill(1, 1, 3, 1, 2, 5, Block.Log).Fill(2, 1, 3, 6, 1, 5, Block.Red).Fill(2, 1, 3, 2, 1, 5, Block.Snow)
        .Put(7, 1, 1, Block.Iron).Put(7, 2, 1, Block.Yellow)
        .Fill(9, 0, 4, 13, 0, 4, Block.Planks).Fill(0, 1, 0, 0, 4, 0, Block.Iron).Fill(1, 3, 0, 2, 4, 0, Block.Red);

    /// <summary>
    /// The red walls line the two far edges, and the figures are two blocks of one colour with a
    /// Sand head.
    /// </summary>
    private static Diorama Stage() => Island(Block.Planks, Block.Log)
        .Fill(0, 1, 0, 0, 6, 8, Block.Red).Fill(0, 1, 0, 8, 6, 0, Block.Red).Fill(1, 1, 1, 1, 6, 1, Block.Yellow)
        .Fill(1, 1, 8, 1, 6, 8, Block.Yellow).Fill(8, 1, 1, 8, 6, 1, Block.Yellow)
        .Fill(3, 1, 5, 3, 2, 5, Block.Blue).Put(3, 3, 5, Block.Sand).Fill(6, 1, 3, 6, 2, 3, Block.Green).Put(6, 3, 3, Block.Sand);

    private static Diorama Jumps()
    {
        var course = new Diorama();
        // Platforms of two by two cells climb from y -3 at the front to y 3 at the back. Cells may
        // be negative, and the order here does not affect the picture, because Draw sorts them.
        foreach (var (x, y, z, block) in new[]
        {
            (9, -3, 9, Block.Stone), (6, -2, 10, Block.Planks), (3, -1, 10, Block.Yellow), (0, 0, 9, Block.Red),
            (-1, 1, 5, Block.Blue), (1, 2, 2, Block.Planks), (5, 2, 0, Block.Purple), (8, 3, 1, Block.Green),
        })
            course.Fill(x, y, z, x + 1, y, z + 1, block);
        return course.Fill(9, 4, 1, 9, 6, 1, Block.Iron).Fill(9, 6, 2, 9, 6, 3, Block.Red);
    }

    private static Diorama Snow()
    {
        var field = Island(Block.SnowyDirt, Block.Dirt).Fill(0, 1, 0, 0, 2, 8, Block.Snow).Fill(0, 1, 0, 8, 2, 0, Block.Snow);
        // Blocks on the even cells give both walls their battlements; at 0 both calls set the
        // shared corner.
        for (var notch = 0; notch < 9; notch += 2)
            field.Put(0, 3, notch, Block.Snow).Put(notch, 3, 0, Block.Snow);
        return field.Fill(5, 1, 5, 6, 2, 6, Block.Snow).Fill(5, 3, 5, 5, 3, 5, Block.Snow).Put(5, 4, 5, Block.Dark)
            .Fill(2, 1, 6, 2, 1, 7, Block.Blue).Fill(7, 1, 2, 7, 1, 3, Block.Red);
    }

    /// <summary>
    /// Squares of 5 and 3 cells and a yellow tip form the pyramid.
    /// </summary>
    private static Diorama Desert() => Island(Block.Sand, Block.Sand)
        .Fill(1, 1, 1, 5, 1, 5, Block.Sand).Fill(2, 2, 2, 4, 2, 4, Block.Sand).Put(3, 3, 3, Block.Yellow)
        .Fill(7, 1, 3, 7, 3, 3, Block.Green).Put(7, 2, 4, Block.Green).Fill(3, 1, 7, 4, 1, 8, Block.Planks)
        .Fill(7, 1, 7, 7, 1, 7, Block.Log);

    /// <summary>
    /// Has no Island under it: the hull is its own floor, with walls on the far edges only, so the
    /// rooms stay open to view. The dark part juts out behind the x 0 wall as far as x -3.
    /// </summary>
    private static Diorama Spaceship() => new Diorama()
        .Fill(0, 0, 0, 10, 0, 8, Block.Iron).Fill(1, -1, 1, 10, -1, 8, Block.Dark).Fill(0, 1, 0, 10, 2, 0, Block.Iron)
        .Fill(0, 1, 0, 0, 2, 8, Block.Iron)
        .Fill(5, 1, 1, 5, 2, 3, Block.Iron).Fill(3, 1, 5, 5, 1, 6, Block.Blue).Put(4, 2, 5, Block.Red)
        .Fill(8, 1, 2, 9, 1, 2, Block.Glow).Fill(2, 1, 1, 2, 2, 1, Block.Glass)
        .Fill(-3, 0, 3, -1, 1, 5, Block.Dark).Fill(8, 1, 6, 8, 2, 6, Block.Red).Put(8, 3, 6, Block.Glass)
        .Fill(1, 1, 7, 1, 2, 7, Block.Green).Put(1, 3, 7, Block.Glass);
}
