/*
 * Assembles a storybook map from round and boxy houses. Build lays wavy land and paths, gives each
 * house a Site moved to its own origin, then plants trees and scatters sweets and toys. Teapot and
 * LayerCake turn a profile of radii into a body and furnish it, whereas Boot, Cottage and the hall
 * on the beanstalk's cloud are House plans that copy _style. Sky follows the trees and scatters,
 * so those are placed while the rainbow and sun don't exist yet.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>
/// A storybook below a rainbow: people live in a teapot, a cake or a boot, and a beanstalk leads up to a cloud.
/// </summary>
internal static class CartoonMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 55;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Cartoon"), Build)
    {
        Decor = Decor.Tub(Plaster.Pink, Slime, FancyChair),
        Start = (new(Middle + 0.5f, Feet, 12.5f), new(-18, 0)),
        IconView = (new(52, 25, -8), new(55, 24, 60)),
    };

    private static readonly MapBlock[] _rainbow =
        [Plaster.Red, Plaster.Orange, Plaster.Yellow, Plaster.Lime, Plaster.LightBlue, Plaster.Purple];

    private static readonly HouseStyle _style = new(Plaster.Yellow, Plaster.White)
    {
        Floor = Mix.Checker(Plaster.White, Plaster.Pink), InnerWall = Mix.Layers(1, Plaster.LightBlue, Plaster.White),
        Roofing = BlockSet.Purpur, Joinery = BlockSet.Birch, Plinth = Plaster.White, HasShutters = true, HasPaintings = true,
    };

    private static readonly Piece
        _sugar = Row(SnowBlock, SnowBlock),
        _cheese = Row(Sponge, Sponge).Under(Sponge),
        _lollipop = Row(BirchFence).Under(Glazed.Pink),
        _jellies = Row(Slime, StainedGlass.Red, StainedGlass.Orange);

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 9) * (3 + 2.5f * MathF.Sin((x + z) / 5f)), Grass, Dirt);
        site.Path(5, Mix.Checker(Plaster.Yellow, Plaster.White), (Middle, 6), (50, 24), (60, 40), (Middle, 62));
        site.Path(3, Plaster.Yellow, (26, 22), (26, 30), (52, 30), (84, 26), (84, 34));
        site.Path(3, Plaster.Yellow, (28, 66), (Middle, 52), (86, 64));
        Teapot(site.At(27, Ground, 44));
        LayerCake(site.At(84, Ground, 46));
        Boot(site.At(14, Ground, 70));
        Beanstalk(site.At(Middle, Ground, 68));
        Cottage(site.At(78, Ground, 72), Plaster.Orange, "##kk hhdd llll llll", "##ww bbhB bbhB ____");
        Cottage(site.At(16, Ground, 11), Plaster.LightBlue, "zzzt zzzt");
        Cottage(site.At(78, Ground, 11), Plaster.Pink, "iiqq iiqq");
        site.Grove(site.Whole.Grown(-3), 11, Grass, BubbleTree, where: (x, z) => z > 60 || Math.Abs(x - Middle) > 26);
        site.ScatterOutside(site.Whole.Grown(-6), Ground, 120, _lollipop, _jellies, _cheese, Trades.ToyBricks, Trades.Teddy,
            RedMushroomBlock, Melon, Tnt);
        site.Scatter(site.Whole, 0.06f, Landscape.Flowers);
        Sky(site);
        site.Enclose(site.Whole);
    }

    private static void Teapot(Site site)
    {
        // Dots are two cells wide and two rows high, and y / 4 * 3 shifts each band of four rows
        // by half the period of six: rows 2 and 3 are white where x + z is 0 or 1, rows 6 and 7
        // where it is 3 or 4. The 60 keeps the sum positive, since % can give negative remainders,
        // and as a multiple of 6 it doesn't move the pattern.
        var dotted = new Mix((x, y, z) => (x + z + 60 + y / 4 * 3) % 6 < 2 && y % 4 >= 2 ? Plaster.White : Plaster.Cyan);
        for (var step = 0; step < 9; step++)
            site.Ball(10 + step, 7 + step * step / 7f, 0, 2.4f - step / 8f, 2.4f, 2.4f - step / 8f, Plaster.Cyan);
        site.At(-12, 10, -1).Tube(6.4f, 3, Plaster.White, bore: 4.4f);
        new Lathe(18, 8.4f, 11, 12, 12, 11.4f, 9.6f, 6.4f) { Lining = Mix.Panelled(Glazed.Cyan, Plaster.White) }
            .Build(site, dotted).Inhabit(site, BirchPlanks, BlockSet.Birch,
                [Pieces.CafeTable, _sugar, Cauldron, Pieces.CakeCounter], [Pieces.Bookcase, Pieces.Lounge, _sugar, JukeBox]);
        site.Dome(0, 19, 0, 6.9f, 3, Plaster.White).Ball(0, 23, 0, 1.8f, 1.8f, 1.8f, GoldBlock);
    }

    private static void LayerCake(Site site)
    {
        var layers = Mix.Layers(2, Plaster.Brown, Plaster.Pink, Plaster.White);
        // The first number is the height, the others are radii from the bottom up; repeated ones
        // give upright sides, here three tiers of 12.4, 9.4 and 6.9.
        new Lathe(18, 12.4f, 12.4f, 12.4f, 12.4f, 9.4f, 9.4f, 9.4f, 9.4f, 6.9f, 6.9f).Build(site, layers)
            .Inhabit(site, _style.Floor, BlockSet.Quartz, [Trades.SweetJars, Furnace, _jellies, Pieces.FruitStand],
                [Pieces.CakeCounter, _lollipop, _sugar], [Wool.Pink, _jellies]);
        site.Disc(0, 0, 18, 19, 6.9f, Plaster.White).Ball(0, 21.5f, 0, 2.3f, 2.3f, 2.3f, RedstoneBlock);
        foreach (var (x, z) in Plot.Around(0, 0, 4).Corners)
            site.LampPost(x, 20, z, 5, Plaster.LightBlue, Glowstone, StainedGlass.Orange);
    }

    /// <summary>Builds the boot, whose toe points to the right.</summary>
    private static void Boot(Site site)
    {
        var leather = _style with
        {
            Wall = Plaster.Red,
            Trim = Plaster.Red,
            Plinth = Plaster.Black,
            RoofShape = RoofShape.Flat,
            HasShutters = false,
            Roofing = BlockSet.Whole(Plaster.White),
            Deck = Plaster.Red,
        };
        site.Dome(20, 1, 6, 6.9f, 6, Plaster.White);
        new House(leather, "##hkk zzzdd zzzdd", "##w hbb hbb", "##t ccc ccc", "##_ ___ ___")
            .Entrance(Backward, 1, 3).Entrance(Forward, 2).Build(site);
        // Each pair of beams crosses in an X three rows high; starts at 7, 10 and 13 stack the
        // crosses up to row 15 without a gap.
        for (var y = 7; y < 15; y += 3)
            site.Beam((13, y, 3), (13, y + 2, 9), Wool.Yellow).Beam((13, y + 2, 3), (13, y, 9), Wool.Yellow);
    }

    private static void Beanstalk(Site site)
    {
        const int Cloud = 24;
        // The ball reaches from row 20 to 26, and the clearing shaves it off above row 24 for a
        // flat floor. The puffs come later, or they would lose their tops.
        site.Ball(0, Cloud - 1, 5, 15, 3, 14, Wool.White).Clear(-16, Cloud + 1, -10, 16, Cloud + 3, 20);
        foreach (var (x, z) in new[] { (-13, 2), (13, 4), (-9, -5), (9, -5), (-11, 13), (11, 14) })
            site.Ball(x, Cloud, z, 4, 2.8f, 4, Wool.White);
        site.Disc(0, 0, 0, Cloud - 2, 4.4f, new Mix((x, y, z) => (x + y + z + 12) % 6 < 2 ? Plaster.Lime : Plaster.Green));
        // Hollows the solid stalk and the cloud above it, opens the foot on both sides, then adds
        // the stairs, which the hollowing would erase if it came later.
        site.Fill(Plot.Around(0, 0, 2), 1, Cloud - 1, Cell.Air).Clear(-1, 1, -4, 1, 3, 4).WindingStairs(Cloud, BlockSet.Birch);
        foreach (var (turn, side) in Compass.All.Index())
            site.At(0, 6 + turn * 3, 0, side).Ball(0, 0, 7, 2.6f, 0.9f, 3.6f, BirchLeaves);
        var hoard = Furnishings.Exhibition with { Walls = [Pieces.Treasure, GoldBlock, Pieces.Piano], HasRug = false };
        new House(_style with { Wall = Plaster.White, Trim = GoldBlock, HasFoundation = false }, "eeee eeee")
            .With('e', hoard).Entrance(Backward, 0, 3).BuildCentred(site.At(0, Cloud, 6));
        site.Scatter((-11, -6, 11, 4), Cloud, 6, GoldBlock, Wool.White, Melon);
    }

    private static void Cottage(Site site, MapBlock paint, params string[] storeys) =>
        new House(_style with { Wall = paint }, storeys).Entrance(Backward, 1).Entrance(Forward, 2).Build(site);

    private static void BubbleTree(Site site, float luck)
    {
        // Picked once per tree, so that the crown has one colour: a luck of 0.5 gives index 1 + 3
        // = 4.
        var crown = Wool.All[1 + (int)(luck * 6)];
        site.Column(0, 0, 0, 4, Mix.Layers(1, Plaster.White, Plaster.Red)).Ball(0, 7, 0, 2.9f, 2.9f, 2.9f, crown);
    }

    private static void Sky(Site site)
    {
        const int RainbowZ = 95, Radius = 52;
        // The bore of a band equals the radius of the next one (52 and 50, then 50 and 48), so the
        // six colours touch without gaps. The centre is on the ground row, so the part above it
        // forms the arch.
        foreach (var (index, colour) in _rainbow.Index())
            site.At(Middle, Ground, RainbowZ).Tube(Radius - 2 * index, 2, colour, bore: Radius - 2 * index - 2);
        // Each word is one row of the picture from the top down, 15 letters long, and a letter
        // selects a colour from Plaster. Keep the rows equally long when you change it.
        site.At(14, 51, RainbowZ - 4).Figure("""
            .......o....... ..o....o....o.. ...o.yyyyy.o... ....yyyyyyy.... ...yyKyyyKyy... ...yyKyyyKyy... oooyyyyyyyyyooo
            ...yRyyyyyRy... ...yyRRRRRyy... ....yyyyyyy.... ...o.yyyyy.o... ..o....o....o.. .......o.......
            """, 2, Plaster);
        site.Ball(92, 54, RainbowZ - 6, 9, 2.6f, 3, Wool.White).Ball(90, 57, RainbowZ - 6, 4.5f, 3, 3, Wool.White);
    }
}
