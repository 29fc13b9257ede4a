/*
 * Builds a treehouse map by writing blocks into a Site, with Plan passing Build on as the
 * delegate. Platform raises the deck and its huts first, and Oak then drives the trunk through the
 * gap between them and hollows it out. Deck is the height that ties the parts together: stilts,
 * ladder, stairs and swing all end at it. Camp furnishes the ground below, and EncloseHome comes
 * last.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Huts in the crown of a giant oak, above a clearing with a brook.</summary>
internal static class Home5
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home5)), Build)
    {
        Start = (new(17.5f, 3, 5.5f), new(-18, 0)),
        IconView = (new(36, 19, -6), new(16, 13, 31)),
    };

    /// <summary>
    /// Deck is a height on the map. The trunk reaches about 4 cells to each side, x = 13 to 21,
    /// which just fits between the huts that end at x = 12 and begin at x = 22.
    /// </summary>
    private const int Deck = 11, TrunkX = 17, TrunkZ = 34;

    private static readonly HouseStyle _style = new(OakPlanks, SpruceWood)
    {
        Plinth = SprucePlanks, HasFoundation = false, InnerWall = Plaster.White, Ceiling = BirchPlanks, Floor = JunglePlanks,
        Roofing = BlockSet.Acacia, RoofShape = RoofShape.GableZ, HasShutters = true, Rug = (Carpet.Green, Carpet.Lime),
        Light = Glowstone,
    };

    private static void Build(Site site)
    {
        site.LayLawn(Mix.Patches(6, Podzol, Grass, Grass, Grass), Dirt);
        // The bridge covers z = 11 to 19, so the two paths on the next line stop at z = 10 and go
        // on from z = 20.
        site.Path(3, Water, (0, 14), (10, 17), (22, 15), (34, 20)).At(16, Ground, 11).Footbridge(3, 9, BlockSet.Spruce);
        site.Path(2, GrassPath, (17, 3), (17, 10)).Path(2, GrassPath, (17, 20), (17, 29));
        Platform(site);
        Oak(site.At(TrunkX, Lawn, TrunkZ));
        // The remainders vary the heights without any random numbers: on the left z = 1 gives 12,
        // z = 8 gives 14 and z = 15 gives 11.
        for (var z = 1; z < 48; z += 7)
            site.Spruce(0, Ground, z, 11 + z % 5, 3, SpruceLeaves).Spruce(34, Ground, z + 2, 9 + z % 6, 3, SpruceLeaves);
        for (var x = 4; x < 33; x += 6)
            site.Spruce(x, Ground, 47, 13 + x % 5, 3, SpruceLeaves).Bush(x, Ground, 1, 2, Landscape.Foliage);
        site.Put(8, Lawn, 24, Netherrack).Put(8, Ground, 24, Fire).Fill(6, Ground, 23, 6, Ground, 25, OakWood);
        site.Fill(7, Ground, 26, 9, Ground, 26, OakWood);
        Camp(site);
        site.Toadstool(30, Ground, 10, 3, 2.6f, RedMushroomBlock);
        site.Scatter(site.Whole, 0.1f, new Mix((Fern, 4), (TallGrass, 4), (RedMushroom, 1), (BlueOrchid, 1)));
        site.EncloseHome(Plan.Layout);
    }

    /// <summary>Builds a deck on stilts with a hut on either side of the trunk.</summary>
    private static void Platform(Site site)
    {
        Plot deck = (3, 24, 31, 41);
        site.Floor(deck, Deck, SprucePlanks).Walls(deck, Deck + 1, Deck + 1, OakFence);
        site.Walls(deck, Deck - 1, Deck - 1, SpruceSlab.Upper);
        foreach (var (x, z) in deck.Grown(-1).Corners)
            site.Column(x, z, Ground, Deck - 1, OakWood).Put(x, Deck, z, Glowstone);
        foreach (var x in new[] { 7, 12, 22, 27 })
        {
            site.Chandelier(x, Deck - 1, 29, 4, OakFence, Glowstone).Chandelier(x, Deck - 1, 38, 4, OakFence, Glowstone);
            site.LampPost(x, Deck + 1, deck.Z1, 2, OakFence, Lamp, SpruceSlab);
        }
        // The huts start at Deck itself, so their floors replace the planks, and the style has no
        // foundation because they don't stand on the ground.
        new House(_style, "kk ll ll").Entrance(Backward, 1).Build(site.At(4, Deck, 28));
        new House(_style, "bb oo").Entrance(Backward, 0).Build(site.At(22, Deck, 31));
        // The ladder leans on its own post and goes up to Deck, one layer higher than the post, to
        // pass through the planks. The deck has to be laid before it.
        site.Column(27, 25, Ground, Deck - 1, OakWood).Ladder(27, 26, Ground, Deck, Forward);
    }

    /// <summary>Builds the giant oak, with stairs that wind up inside its trunk.</summary>
    private static void Oak(Site site)
    {
        // The Site passed in starts at Lawn, so the deck's height has to be turned into a local
        // one.
        const int Up = Deck - Lawn;
        // The trunk is made solid and then hollowed below and above y = Up, which keeps a wooden
        // layer level with the deck. The stairs come last, as clearing the air would remove them.
        site.Disc(0, 0, 1, Up + 9, 4.2f, OakWood).Fill(Plot.Around(0, 0, 2), 1, Up - 1, Cell.Air);
        site.Fill(Plot.Around(0, 0, 2), Up + 1, Up + 3, Cell.Air);
        site.Clear(-1, 1, -4, 0, 3, -2).Clear(-1, Up + 1, -4, 1, Up + 3, 4).WindingStairs(Up, BlockSet.Oak);
        // Each Site is turned to another side, so one set of coordinates makes four roots and four
        // boughs. Every ball of leaves is centered two cells above the tip of its bough.
        foreach (var bough in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            bough.Beam((3, 3, 3), (5, 1, 5), OakWood).Beam((3, 2, 3), (4, 1, 4), OakWood);
            bough.Beam((2, Up + 7, 2), (7, Up + 13, 5), OakWood);
            bough.Ball(7, Up + 15, 5, 6.5f, 3.6f, 6.5f, Landscape.Foliage, 0.15f);
        }
        site.Ball(0, Up + 16, 0, 9, 6, 9, Landscape.Foliage, 0.15f);
    }

    /// <summary>
    /// Builds a camp in the shade of the deck: a swing, a woodcutter's corner, a table and pumpkin lanterns.
    /// </summary>
    private static void Camp(Site site)
    {
        // The ropes reach up to Deck - 1, right under the planks, so the swing hangs from the
        // deck.
        site.Column(6, 32, Ground + 1, Deck - 1, OakFence).Column(6, 35, Ground + 1, Deck - 1, OakFence);
        site.Fill(6, Ground, 32, 6, Ground, 35, AcaciaSlab.Upper);
        site.Disc(26, 35, Lawn, Lawn, 3.4f, Gravel).Place(25, Ground, 33, Forward, Pieces.BenchTable);
        site.Place(22, Ground, 42, Backward, Pieces.Workbench).Place(27, Ground, 42, Backward, Pieces.Logs);
        site.Place(9, Ground, 41, Backward, Pieces.Barrels).Toadstool(12, Ground, 42, 3, 1.9f, BrownMushroomBlock);
        foreach (var (x, z) in new[] { (9, 33), (23, 34), (29, 36), (14, 27), (20, 27), (17, 41) })
            site.Put(x, Ground, z, JackOLantern.Facing(Backward));
    }
}
