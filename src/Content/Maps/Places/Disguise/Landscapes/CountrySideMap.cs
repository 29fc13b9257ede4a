/*
 * Composes a farming landscape split by a brook near x = 84. Build lays land and paths, cuts the
 * brook through them, then adds fields, scarecrow, farm, mill and pasture, and fills in trees,
 * clutter and meadow at the end. The lavender and wheat flank the path at x = 52, the mill and
 * pasture lie beyond the brook, and the two footbridges in Brook lead across to that side.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>Fields of lavender, wheat and sunflowers around a giant scarecrow, with a thatched farm and a water mill.</summary>
internal static class CountrySideMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 52, BrookX = 84;

    /// <summary>
    /// Build is only passed on here: the static fields below are initialised after Plan, so they
    /// would still be unset if it ran during this initialiser.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("CountrySide"), Build)
    {
        Decor = Decor.Flowers(Sunflower, PlainChair),
        Start = (new(Middle + 0.5f, Feet, 12.5f), new(-10, 0)),
        IconView = (new(40, 17, 10), new(53, 9, 54)),
    };

    private static readonly Plot _lavender = (22, 16, 48, 42), _wheat = (57, 14, 76, 30), _sunflowers = (58, 35, 76, 50);
    private static readonly Plot _farmyard = (10, 56, 78, 96), _pasture = (92, 10, 106, 42), _orchard = (6, 10, 19, 52);

    private static readonly HouseStyle _style = new(Plaster.White, DarkOakWood)
    {
        HasPosts = true, HasPaintings = true, Roofing = BlockSet.Whole(HayBlock), SlopeCells = 5, Plinth = Cobblestone,
        Ceiling = BirchPlanks, InnerWall = Mix.Panelled(OakPlanks, Terracotta.White), Rug = (Carpet.Brown, Carpet.Yellow),
    };

    private static readonly Piece
        _churns = Row(IronBlock, Cauldron),
        _cheeses = Row(SprucePlanks, SprucePlanks).Under(Sponge, Cake),
        _flour = Row(BirchPlanks, BirchPlanks).Under(Carpet.White, Carpet.White),
        _beehive = Row(OakFence).Under(HayBlock).Under(OakSlab),
        _millstone = Row(SmoothStone, SmoothStone).Under(OakFence).Behind(SmoothStone, SmoothStone);

    private static readonly Furnishing
        _hayloft = new() { Middle = [Pieces.Hay, Pieces.FruitStand], Walls = Pieces.FarmClutter, Floor = OakPlanks },
        _dairy = new() { Middle = [_cheeses], Walls = [_churns, _cheeses, Pieces.Barrels], Floor = Bricks },
        _milling = new() { Middle = [_millstone, _flour], Walls = [_flour, Pieces.Hay, Pieces.Crates] };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 8) * (2 + 4 * Noise.Hills(x, z, 15)), Grass, Dirt);
        site.Path(4, GrassPath, (Middle, 6), (Middle, 54), (44, 70)).Path(3, GrassPath, (12, 54), (Middle, 54), (100, 54));
        Brook(site);
        Fields(site);
        Scarecrow(site.At(Middle - 8, Feet, 47));
        Farm(site);
        Mill(site.At(BrookX + 5, Ground, 62));
        Pasture(site);
        site.Grove(_orchard, 7, Grass, (tree, _) => tree.BroadTree(0, 0, 0, 8, 3, OakWood, new((OakLeaves, 9), (Wool.Red, 1))));
        site.Grove(site.Whole.Grown(-2), 6, Grass, (tree, _) => tree.SlimTree(0, 0, 0, 12, 1.8f, OakWood, BirchLeaves),
            where: (x, z) => site.Whole.DepthOf(x, z) < 6 && z > 12);
        site.ScatterOutside(_orchard, Ground, 12, _beehive, Pieces.Crates);
        site.ScatterOutside(_farmyard, Ground, 40, [_churns, _flour, .. Pieces.FarmClutter]);
        site.ScatterOutside(site.Whole.Grown(-6), Ground, 70, Pieces.FarmClutter);
        site.Scatter(site.Whole, 0.1f, Landscape.Meadow).Enclose(site.Whole);
    }

    private static void Brook(Site site)
    {
        const int SpringZ = 14, PondZ = 88;
        site.Pond(BrookX, Ground, SpringZ, 4, 4, Gravel).Pond(BrookX + 2, Ground, PondZ, 7, 6, Gravel);
        for (var z = SpringZ; z <= PondZ; z++)
        {
            // The rounded sine moves the centre by -1, 0 or 1, so the water, five cells wide,
            // stays within x 81 to 87.
            var x = BrookX + (int)MathF.Round(1.5f * MathF.Sin(z / 7f));
            site.Fill(x - 2, Ground, z, x + 2, Ground, z, Water).Fill(x - 2, Ground - 1, z, x + 2, Ground - 1, z, Gravel);
        }
        // Must span the whole sway of the water: 15 cells from x = 77 end at 91, and the 12 of the
        // other bridge run from 78 to 89.
        site.At(BrookX - 7, Feet, 55, Right).Footbridge(3, 15, BlockSet.Cobble);
        site.At(BrookX - 6, Feet, 33, Right).Footbridge(2, 12, BlockSet.Oak);
    }

    private static void Fields(Site site)
    {
        site.Floor(_lavender, Ground, CoarseDirt).Field(_wheat, Ground, Wheat).Floor(_sunflowers, Ground, Podzol);
        var bushes = new Mix((Wool.Purple, 3), (Powder.Purple, 2), (Wool.Magenta, 1));
        foreach (var (x, z) in _lavender.Cells.Where(cell => cell.X % 3 == 0 && Noise.Grain(cell.X, cell.Z) < 0.88f))
            site.Column(x, z, Feet, Feet, bushes);
        foreach (var (x, z) in _sunflowers.Cells.Where(cell => cell.Z % 2 == 0))
            site.Plant(x, Feet, z, Sunflower);
        site.At(60, Feet, 10, Right).FarmTractor(Plaster.Green);
    }

    /// <summary>
    /// Reads as rows of 19 letters from the top down, each letter a colour of Wool. The pole is the
    /// tenth letter, so the start that Build passes, x = 52 - 8 = 44, puts it at 44 + 9 = 53, close
    /// to the middle of the map's main path.
    /// </summary>
    private static void Scarecrow(Site site) => site.Figure("""
        .......ttttt....... .......rrrrr....... ....TTTTTTTTTTT.... ......yoooooy...... ......yokokoy...... .......ooooo.......
        .......okkko....... k.......ooo........ yyrwrwrbrwrbrwrwryy .ywrwrwbwrwbwrwrwy. y.....rbbbbbr.....y .......bbYbb.......
        .......bbbbb....... .......bbbGb....... .......bbtbb....... .......bbtbb....... .......yytyy....... .........t.........
        .........t......... .........t.........
        """, 2, Wool);

    private static void Farm(Site site)
    {
        site.Floor((32, 62, 54, 78), Ground, Mix.Patches(4, Gravel, CoarseDirt, Cobblestone)).At(43, Feet, 70)
            .Well(BlockSet.Cobble, BlockSet.Spruce);
        new House(_style, "##hwaa kkhhaa ddhlll ddhlll", "##hwtt bbhhhh bbhBBy bbhBBy").With('a', _dairy)
            .Entrance(Backward, 2).Entrance(Forward, 2).Entrance(Right, 1).BuildCentred(site.At(43, Ground, 80));
        var barn = _style with { Wall = JunglePlanks, Bay = 5, Door = null, RoofShape = RoofShape.GableZ };
        new House(barn, "##gg aaaa aaaa aaaa aaaa", "##aa aaaa a^^a a^^a aaaa").With('a', _hayloft)
            .Entrance(Backward, 1, 2).Entrance(Right, 2).Entrance(Forward, 3).Build(site.At(57, Ground, 62));
        new House(_style with { Wall = Cobblestone }, "tqq uuu uuu aaa aaa").With('a', _dairy)
            .Entrance(Right, 0, 2).Entrance(Backward, 1).Build(site.At(14, Ground, 60));
        site.At(33, Feet, 60).FarmTractor(Plaster.Red);
        site.Field((11, 85, 25, 94), Ground, Mix.Stripes(5, Carrots, Potatoes));
    }

    private static void Mill(Site site)
    {
        new House(_style with { Wall = Landscape.Paving }, "##t aaa aaa aaa", "##w hbb aaa aaa").With('a', _milling)
            .Entrance(Backward, 1).Entrance(Right, 1).Build(site);
        // The hub lies four rows above the ground row, so the rim of radius 5.9 reaches down to
        // the water's row and one below. Turned to the right, the wheel has its length along x,
        // towards the mill.
        var wheel = site.At(-4, 4, 8, Right);
        // Eight spokes lie where x or y is 0 or both are equally far from the hub. Elsewhere the
        // pattern returns the block that is already there, so the gaps between the spokes stay as
        // they were.
        wheel.Tube(5, 3, new Mix((x, y, z) => x * y == 0 || Math.Abs(x) == Math.Abs(y) ? OakPlanks : wheel[x, y, z]));
        // The axle is one cell longer than the wheel, x -4 to -1 in the mill's frame, and so meets
        // the wall at 0.
        wheel.Tube(5.9f, 3, DarkOakPlanks, bore: 4.8f).Tube(1, 4, OakWood);
    }

    private static void Pasture(Site site)
    {
        // The gap at z 31 to 34 is on the side of the brook, in line with the footbridge at z =
        // 33, and has to be cut after the fence is drawn.
        site.Walls(_pasture, Feet, Feet, OakFence).Clear(_pasture.X1, Feet, 31, _pasture.X1, Feet, 34);
        // The air in the lower row lets the black head overhang in front of the body.
        var sheep = Row(Wool.White, Wool.White, Cell.Air).Under(Wool.White, Wool.White, Wool.Black);
        site.ScatterOutside(_pasture, Ground, 14, sheep, sheep, Wool.White, Cauldron);
    }
}
