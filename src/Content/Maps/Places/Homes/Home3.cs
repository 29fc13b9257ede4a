/*
 * Builds a farm map by writing blocks into a Site, with Plan passing Build on as the delegate.
 * Build lays the paths, raises the farmhouse and the barn from two styles, and then adds the silo,
 * fields, trees and fence around them. Details on the barn are placed by map coordinates worked
 * out from its corner and bay size, so they don't follow when either changes.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A farm: the house, a red barn with a silo, fields and an orchard.</summary>
internal static class Home3
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home3)), Build)
    {
        Start = (new(28.5f, 3, 5.5f), new(-8, 0)),
        IconView = (new(22, 22, -14), new(30, 4, 23)),
    };

    private static readonly HouseStyle _farmhouse = new(Plaster.Yellow, BirchPlanks)
    {
        Plinth = Bricks, Roofing = BlockSet.DarkOak, RoofShape = RoofShape.GableX, HasShutters = true, Joinery = BlockSet.Birch,
        Deck = OakPlanks, Rug = (Carpet.Brown, Carpet.Yellow), SlopeCells = 5,
    };

    private static readonly HouseStyle _barn = new(Plaster.Red, Quartz)
    {
        Bay = 6, Height = 5, HasPosts = true, Door = null, Plinth = Cobblestone, Floor = CoarseDirt, Ceiling = SprucePlanks,
        Roofing = BlockSet.StoneBrick, RoofShape = RoofShape.GableZ, SlopeCells = 8,
    };

    private static void Build(Site site)
    {
        site.LayLawn(Grass, Dirt).Path(3, CoarseDirt, (0, 1), (57, 1)).Path(3, CoarseDirt, (28, 1), (28, 17), (14, 21));
        site.Path(3, CoarseDirt, (28, 17), (37, 22));
        new House(_farmhouse, "kk##w ddlll ddlll", "bb##w bbhBB __hBB").Entrance(Backward, 2).Entrance(Right, 1)
            .Build(site.At(4, Ground, 24));
        // This copies the shared storeroom and replaces only three settings, so its other settings
        // still come from there.
        var stable = Furnishings.Storeroom with
        {
            Middle = [Pieces.Hay],
            Walls = [.. Pieces.FarmClutter, Pieces.Workbench],
            Aisle = 3,
        };
        // The barn starts at Lawn, not Ground as the farmhouse does, so it sits one layer lower.
        new House(_barn, "aa aa").With('a', stable).Entrance(Backward, 0, 1).Entrance(Left, 1).Build(site.At(33, Lawn, 24));
        // Two bays of 6 make the barn 12 wide from (33, 24), so its middle is (39, 30).
        site.Chandelier(39, 7, 30, 1, SpruceFence, Lamp);
        // The two beams cross at (39, 12), above the middle of the barn's front.
        site.At(37, 10, 24).Beam((0, 0, 0), (4, 4, 0), Quartz).Beam((4, 0, 0), (0, 4, 0), Quartz);
        site.Disc(51, 33, Ground, 15, 3.3f, Mix.Layers(1, IronBlock, IronBlock, IronBlock, Plaster.Gray));
        // The dome starts right above the silo's last layer, y = 15, and is slightly wider, 3.6
        // against 3.3, so it overhangs.
        site.Dome(51, 16, 33, 3.6f, 3.4f, Plaster.Red);
        site.Field((34, 6, 43, 14), Lawn, Wheat).Field((45, 6, 54, 14), Lawn, Mix.Stripes(5, Carrots, Potatoes));
        // The scarecrow's post stands in the free column x = 44 between the fields. The hay then
        // replaces the middle of its arms.
        site.Column(44, 10, Ground, Ground + 1, OakFence).Fill(43, Ground + 2, 10, 45, Ground + 2, 10, OakFence);
        site.Put(44, Ground + 2, 10, HayBlock).Put(44, Ground + 3, 10, Pumpkin.Facing(Backward));
        site.At(28, Ground, 27).Well(BlockSet.Cobble, BlockSet.DarkOak);
        site.Scatter((46, 17, 55, 27), Lawn, 4, Pieces.FarmClutter).Pond(7, Lawn, 9, 3.5f, 3, Grass);
        foreach (var (x, z) in new[] { (4, 18), (28, 37), (56, 22), (0, 30) })
            site.BroadTree(x, Ground, z, 8, 3.2f, OakWood, new Mix((OakLeaves, 14), (Wool.Red, 1)));
        // The sunflowers fill the two rows just inside the back fence at z = 40.
        site.Walls((1, 3, 57, 40), Ground, Ground, BirchFence).Scatter((2, 38, 56, 39), 0.9f, Sunflower);
        site.Scatter(site.Whole, 0.05f, Landscape.Meadow).EncloseHome(Plan.Layout);
    }
}
