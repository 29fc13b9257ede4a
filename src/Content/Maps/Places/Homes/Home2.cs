/*
 * Builds a villa map by writing blocks into a Site, with Plan passing Build on as the delegate.
 * Build works from the street inwards: fence and drive, then the house, then the trim that is laid
 * over its front, and last the pool and plants. Positions are plain map coordinates tied to the
 * house's corner at (4, 19), so moving the house means moving the trim, panels and terrace as
 * well.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A white villa of glass and flat roofs, with a pool and a car.</summary>
internal static class Home2
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home2)), Build)
    {
        Start = (new(13.5f, 3, 6), new(-10, 0)),
        IconView = (new(-4, 15, 0), new(14, 5, 23)),
    };

    private static readonly HouseStyle _style = new(Quartz, Quartz)
    {
        Plinth = Plaster.Gray, Floor = BirchPlanks, Deck = JunglePlanks, Light = SeaLantern, Door = BirchDoor,
        Windows = WindowShape.Full, Joinery = BlockSet.Acacia, Roofing = BlockSet.Quartz, RoofShape = RoofShape.Flat,
        Rug = (Carpet.White, Carpet.LightBlue), HasPaintings = true,
        InnerWall = new Mix((x, _, _) => x % 8 == 0 ? Plaster.Cyan : Plaster.White),
    };

    private static void Build(Site site)
    {
        site.LayLawn(Grass, Dirt);
        // Each step narrows the last: hedge all round, a gray wall from x = 10 to 24, then bars
        // from 12 to 23, which leave gray ends.
        site.Walls((1, 2, 26, 37), Ground, Ground + 1, BirchLeaves).Fill(10, Ground, 2, 24, Ground + 1, 2, Plaster.Gray);
        site.Fill(12, Ground, 2, 23, Ground + 1, 2, IronBars);
        site.Floor((0, 0, 26, 1), Lawn, Powder.Gray).Floor((19, 3, 23, 11), Lawn, SmoothStone).At(20, Ground, 4).Car(Plaster.Red);
        new House(_style,
            """
            kk##w
            ddhll
            ddhll
            ..h..
            """,
            """
            oo##w
            __hbb
            __hbb
            ..Bbb
            """).With('#', HomeGround.Landing).With('h', HomeGround.Landing)
            .Entrance(Backward, 2, 0).Entrance(Left, 2).Build(site.At(4, Ground, 19));
        // A dark wall and a wooden box break up the white.
        site.Fill(24, Ground, 19, 24, 13, 19, Plaster.Gray).Fill(12, 8, 18, 24, 8, 18, AcaciaPlanks);
        // Together with the plank row at y = 8, these lines close a frame one cell in front of the
        // house. It spans x = 12 to 24, the width of the upper storey's last row, "..Bbb", at 4
        // cells a letter.
        site.Fill(12, 13, 18, 24, 13, 18, AcaciaPlanks);
        site.Fill(12, 8, 18, 12, 13, 18, AcaciaPlanks).Fill(24, 8, 18, 24, 13, 18, AcaciaPlanks);
        site.Floor((15, 26, 22, 30), 14, Mix.Stripes(2, SolarPanel, Cell.Air));
        // The pool is sunk into the terrace, so the planks have to be laid first.
        site.Floor((2, 9, 11, 22), Lawn, JunglePlanks).Pool((3, 10, 9, 19), Lawn, Quartz);
        // One row in three is grass, which leaves slabs two cells long.
        site.Floor((13, 3, 14, 17), Lawn, new Mix((_, _, z) => z % 3 == 0 ? Grass : Quartz));
        site.Place(10, Ground, 12, Left, Pieces.Deckchair).Place(10, Ground, 15, Left, Pieces.Deckchair);
        site.Parasol(4, Ground, 21, Wool.Yellow);
        site.Place(19, Ground, 20, Forward, Pieces.CafeTable).Put(22, Ground, 22, Grill.Facing(Backward));
        foreach (var (x, z) in new[] { (1, 27), (1, 34), (26, 14), (26, 33), (26, 3) })
            site.Palm(x, Ground, z, 8 + z % 4);
        site.Scatter((2, 3, 9, 4), 0.8f, Landscape.Flowers).Scatter((25, 4, 25, 18), 0.8f, new Mix((Lilac, 1), (Peony, 1)));
        foreach (var z in new[] { 7, 11, 15 })
            site.Put(16, Lawn, z, SeaLantern).Place(17, Ground, z, Left, Pieces.Topiary);
        site.EncloseHome(Plan.Layout);
    }
}
