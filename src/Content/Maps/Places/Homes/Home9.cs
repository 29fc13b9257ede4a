/*
 * Builds a chalet from two text plans on snowy ground and surrounds it with a pond, a campfire, a
 * sleigh and spruces. Everything is placed by coordinates on one Site, with the yard's details
 * added around the finished house. Snow falls only after the trees stand, and EncloseHome comes
 * after the snow.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A chalet of logs in the snow, with a frozen pond.</summary>
internal static class Home9
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home9)), Build)
    {
        Start = (new(14.5f, 3, 5.5f), new(-12, 0)),
        IconView = (new(0, 13, -5), new(15, 8, 22)),
    };

    private static readonly HouseStyle _style = new(SprucePlanks, DarkOakWood)
    {
        Plinth = Cobblestone, InnerWall = Mix.Panelled(SprucePlanks, Plaster.White), Deck = SprucePlanks, HasPosts = true,
        Ceiling = Mix.Stripes(1, SpruceWood, BirchPlanks, BirchPlanks, BirchPlanks), HasPaintings = true,
        Door = DarkOakDoor, Joinery = BlockSet.DarkOak, Roofing = BlockSet.Quartz, RoofShape = RoofShape.GableZ, SlopeCells = 9,
        Windows = WindowShape.Wide, Rug = (Carpet.Red, Carpet.White),
    };

    private static void Build(Site site)
    {
        site.LayLawn(SnowBlock, Stone).Path(2.4f, Cobblestone, (14, 0), (14, 10), (13, 18));
        // The last line of each plan is the side toward the street. There the ground floor stays
        // open (.) under a deck (_), which the two posts at z = 15 hold up; the bench and the logs
        // stand below it.
        new House(_style,
            """
            k##w
            klll
            dlll
            ....
            """,
            """
            b##B
            bhhB
            bhhB
            ____
            """).With('h', Furnishings.Living with { Once = [Pieces.Piano, Pieces.Sofa], Density = 0.8f })
            .With('#', HomeGround.Landing).Entrance(Backward, 1).Entrance(Left, 3).Build(site.At(7, Ground, 15));
        site.Column(7, 15, Ground, 7, DarkOakWood).Column(23, 15, Ground, 7, DarkOakWood);
        site.Fill(5, Ground, 24, 6, 18, 25, Cobblestone);
        // Terracotta directly behind the panes gives the gable window a yellow back, whatever lies
        // inside the roof.
        site.Fill(14, 15, 19, 16, 16, 19, GlassPane).Fill(14, 15, 20, 16, 16, 20, Terracotta.Yellow).Put(15, 7, 17, Lamp);
        site.Place(18, Ground, 18, Backward, Pieces.Bench).Place(22, Ground, 18, Backward, Pieces.Logs);
        // The smaller disc of ice replaces the middle of the packed ice, which stays visible as a
        // rim.
        site.Disc(22, 8, Lawn, Lawn, 3.8f, PackedIce).Disc(22, 8, Lawn, Lawn, 2.8f, Ice).Snowman(8, Ground, 9, Backward);
        site.Put(6, Lawn, 14, Netherrack).Put(6, Ground, 14, Fire).Fill(4, Ground, 13, 4, Ground, 15, SpruceWood);
        site.Put(6, Ground, 16, SpruceWood).Place(26, Ground, 24, Left, Pieces.Logs).Place(26, Ground, 29, Left, Pieces.Barrels);
        Sleigh(site.At(4, Ground, 5));
        site.Walls((2, 3, 28, 33), Ground, Ground, SpruceFence).LampPost(12, Ground, 3, 2, DarkOakFence, Lamp, DarkOakSlab);
        site.LampPost(16, Ground, 3, 2, DarkOakFence, Lamp, DarkOakSlab);
        // These spruces stand on or near the edges of the plot, clear of the house.
        foreach (var (x, z, height) in new[] { (1, 13, 12), (1, 21, 16), (1, 30, 18), (28, 12, 11), (28, 33, 17), (27, 1, 8) })
            site.Spruce(x, Ground, z, height, 2.8f, SpruceLeaves);
        // Leaves get 0 and other blocks 1.3, the value that XmasLobby gives to the blocks it keeps
        // bare, so the snow settles on the trees.
        site.Snow(0, 0, 28, 33, block => block.IsLeaves ? 0 : 1.3f).EncloseHome(Plan.Layout);
    }

    /// <summary>
    /// The red body covers the slabs from z = 1 on, which leaves only the front pair as the
    /// sleigh's nose. The seats are in front of the raised back.
    /// </summary>
    private static void Sleigh(Site site) => site
        .Fill(0, 0, 0, 1, 0, 4, DarkOakSlab).Fill(0, 0, 1, 1, 0, 4, Plaster.Red).Fill(0, 1, 4, 1, 1, 4, Plaster.Red)
        .Fill(0, 1, 3, 1, 1, 3, RedChair.Facing(Backward)).Put(0, 2, 4, Wool.Lime).Fill(0, 1, 1, 1, 1, 1, SpruceFence);
}
