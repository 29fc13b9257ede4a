/*
 * Builds one editable map by writing blocks into a Site. Plan holds the size, the start and the
 * picture view, and passes Build on as the delegate that does the work. The steps share only that
 * Site, and a later step writes over what an earlier one left, so their order decides which block
 * stays. Ground lays the soil, Street and House raise hedges and shell, the two room methods
 * furnish the house, and Garden plants around it. Bounds has to come last, because it fills only
 * cells that are still air.
 */
using System.Numerics;
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Side;

namespace Quorvanel.Content;

/// <summary>
/// A cottage with a garden, the first home of every player. The street side is at z = 0; players may build from the third
/// row on, between the hedges.
/// </summary>
internal static class Home6
{
    /// <summary>
    /// These heights are y layers. Floor is the first layer above the grass, and Upstairs = 7
    /// leaves y = 4 to 6 for the lower rooms. Windows, Porch and UpstairsRooms also use plain
    /// numbers such as 5, 7 and 12, so a changed height has to be carried over to them by hand.
    /// </summary>
    private const int Lawn = 2;
    private const int Floor = 3;
    private const int Upstairs = 7;
    private const int Eaves = 10;
    /// <summary>
    /// The top layer that Bounds closes. It has to stay above the chimney, which ends at y = 16,
    /// and below the map's height of 23.
    /// </summary>
    private const int Sky = 19;

    private static readonly Mix _plinth = new((StoneBricks, 6), (MossyStoneBricks, 1), (CrackedStoneBricks, 1));
    private static readonly Mix _hedge = new((OakLeaves, 3), (DarkOakLeaves, 1));
    private static readonly Mix _flowers = new((Dandelion, 2), (Poppy, 2), (OxeyeDaisy, 3), (AzureBluet, 2), (TallGrass, 6));
    private static readonly RoofStyle _tiles = new(BrickStairs, BrickSlab, SprucePlanks, DarkOakStairs, Plaster.White);

    public static readonly MapPlan Plan = new("HT/Home6", 31, 23, 31, Build)
    {
        IsEditable = true,
        Start = (new(19.5f, 3, 5.2f), new(-6, -14)),
        Picture = (new(27, 17, -8), new(15.5f, 6, 16)),
    };

    private static void Build(Site site)
    {
        Ground(site);
        Street(site);
        House(site);
        DownstairsRooms(site);
        UpstairsRooms(site);
        Garden(site);
        Bounds(site);
    }

    private static void Ground(Site site) =>
        site.Fill(0, 0, 0, 30, Lawn - 1, 30, Dirt).Fill(0, Lawn, 0, 30, Lawn, 30, Grass);

    /// <summary>A lane between hedges, and the garden's wall with its gate.</summary>
    private static void Street(Site site)
    {
        site.Fill(0, Lawn, 1, 30, Lawn, 2, new Mix((Gravel, 3), (GrassPath, 2)));
        site.Fill(0, Floor, 0, 30, Floor + 2, 0, _hedge);
        site.Fill(1, Floor, 3, 30, Floor, 3, new Mix((CobblestoneWall, 4), (MossyCobblestoneWall, 1)));
        foreach (var x in new[] { 17, 22 })
            site.Column(x, 3, Floor, Floor + 1, StoneBricks)[x, Floor + 2, 3] = Lamp;
        // The bars replace the low wall between the two pillars, so the wall has to be there
        // first.
        site.Fill(18, Floor, 3, 21, Floor + 1, 3, IronBars);
        // The left hedge is two cells thick, x = 0 and 1, but the right one only one, x = 30. Both
        // overwrite the ends of the street wall at z = 3.
        site.Fill(0, Floor, 3, 1, Floor + 2, 30, _hedge).Fill(30, Floor, 3, 30, Floor + 2, 30, _hedge);
        site.Fill(0, Floor, 30, 30, Floor + 2, 30, _hedge);
    }

    /// <summary>
    /// Each floor is laid before its Storey, whose walls start in the floor's own layer and replace
    /// its rim. The door, windows and chimney cut into finished walls, so they follow both storeys
    /// and the roof.
    /// </summary>
    private static void House(Site site)
    {
        site.Fill(9, Floor, 15, 23, Floor, 24, OakPlanks).Fill(9, Floor, 11, 15, Floor, 15, OakPlanks);
        Storey(site, Floor, Upstairs - 1);
        site.Fill(9, Upstairs, 15, 23, Upstairs, 24, SprucePlanks).Fill(9, Upstairs, 11, 15, Upstairs, 15, SprucePlanks);
        Storey(site, Upstairs, Eaves - 1);
        // The plinth replaces the lowest course of both wall rings, posts included. Both rings
        // cross the inside of the house at z = 15, so x = 10 to 14 is turned back into floor
        // there.
        site.Walls(9, Floor, 15, 23, Floor, 24, _plinth).Walls(9, Floor, 11, 15, Floor, 15, _plinth).Fill(10, Floor, 15, 14, Floor, 15, OakPlanks);
        new Roof(_tiles).Gable(9, 15, 23, 24, Eaves, alongX: true).Gable(9, 11, 15, 20, Eaves, alongX: false).Build(site);

        // Inside, the wing and the main house are one.
        site.Clear(10, Floor + 1, 15, 14, Upstairs - 1, 15).Clear(10, Upstairs + 1, 15, 14, Eaves - 1, 15);

        site.Door(17, Floor + 1, 15, SpruceDoor, Backward);
        Windows(site);
        Chimney(site);
        Porch(site);
    }

    /// <summary>White walls between posts of timber, with a beam on top.</summary>
    private static void Storey(Site site, int from, int to)
    {
        site.Walls(9, from, 15, 23, to, 24, Plaster.White).Walls(9, from, 11, 15, to, 15, Plaster.White);
        // The posts replace plaster, so they come after the walls. Those at (9, 15) and (15, 15)
        // frame the opening that House later clears between them, from x = 10 to 14.
        foreach (var (x, z) in new[] { (9, 11), (15, 11), (9, 15), (15, 15), (23, 15), (9, 24), (23, 24), (16, 24) })
            site.Column(x, z, from, to, SpruceWood);
    }

    private static void Windows(Site site)
    {
        // The single pane at y = 10 sits at the height of Eaves, in the middle of the wing's front
        // (x = 9 to 15), so it has to be set after the roof.
        site.Fill(11, 5, 11, 13, 6, 11, GlassPane).Fill(11, 8, 11, 13, 9, 11, GlassPane)[12, 10, 11] = GlassPane;
        site.Fill(20, 5, 15, 21, 6, 15, GlassPane).Fill(19, 8, 15, 20, 9, 15, GlassPane);
        site.Fill(23, 5, 18, 23, 6, 19, GlassPane).Fill(23, 8, 19, 23, 10, 20, GlassPane);
        site.Fill(19, 5, 24, 20, 6, 24, GlassPane).Fill(11, 5, 24, 12, 6, 24, GlassPane).Fill(19, 8, 24, 20, 9, 24, GlassPane);
        site.Fill(9, 5, 13, 9, 6, 13, GlassPane).Fill(9, 8, 13, 9, 9, 13, GlassPane).Fill(9, 5, 22, 9, 6, 22, GlassPane);
    }

    private static void Chimney(Site site)
    {
        site.Fill(8, Floor, 17, 8, 15, 19, Bricks).Fill(8, 16, 17, 8, 16, 19, BrickSlab).Column(8, 18, 16, 16, Bricks);
        // The hearth is cut into the house wall at x = 9, with the stack at x = 8 as its back. The
        // fire burns at y = 4 with one cell of air above it, and the bricks at y = 6 close the
        // opening.
        site.Fill(9, Floor, 17, 9, Upstairs - 1, 19, Bricks);
        site[9, Floor, 18] = Netherrack;
        site[9, Floor + 1, 18] = Fire;
        site[9, Floor + 2, 18] = Cell.Air;
    }

    private static void Porch(Site site)
    {
        site.Fill(16, Floor, 12, 23, Floor, 14, SprucePlanks);
        foreach (var x in new[] { 16, 19, 23 })
            site.Column(x, 12, Floor + 1, 6, SpruceFence);
        // The railing leaves x = 17 and 18 open. The steps at z = 11 lead up there, in line with
        // the door at x = 17.
        site.Fill(20, Floor + 1, 12, 22, Floor + 1, 12, SpruceFence).Fill(23, Floor + 1, 13, 23, Floor + 1, 14, SpruceFence);
        // Lower slabs in front and upper slabs by the house make the porch roof rise by half a
        // block towards the wall.
        site.Fill(16, 7, 11, 24, 7, 12, BrickSlab).Fill(16, 7, 13, 24, 7, 14, BrickSlab.Upper);
        site.Fill(17, Floor, 11, 18, Floor, 11, StoneBrickStairs.Facing(Backward));
        site[22, Floor + 1, 14] = ParkBench.Facing(Backward);
        site[21, Floor + 1, 14] = ParkBench.Facing(Backward);
    }

    private static void DownstairsRooms(Site site)
    {
        // The living room, around the fire.
        site.Fill(11, Floor + 1, 17, 14, Floor + 1, 19, Carpet.Red);
        site[14, Floor + 1, 18] = RedChair.Facing(Left);
        site[12, Floor + 1, 20] = PlainChair.Facing(Backward);
        site.Fill(10, Floor + 1, 20, 10, Floor + 3, 21, Bookshelf);
        site.Fill(10, Floor + 1, 16, 10, Floor + 2, 16, Bookshelf)[10, Floor + 3, 16] = PottedFern;

        // A place to read in the bay.
        site.Fill(11, Floor + 1, 12, 13, Floor + 1, 12, SpruceStairs.Facing(Forward));
        site[14, Floor + 1, 12] = Bookshelf;
        site[14, Floor + 2, 12] = PottedDandelion;

        // The kitchen behind a wall with an opening.
        site.Fill(18, Floor + 1, 16, 18, Upstairs - 1, 23, Plaster.White).Clear(18, Floor + 1, 18, 18, Upstairs - 2, 19);
        site[22, Floor + 1, 16] = Cabinet.Facing(Left);
        site[22, Floor + 1, 17] = Counter.Facing(Left);
        site[22, Floor + 1, 18] = Sink.Facing(Left);
        site[22, Floor + 1, 19] = Counter.Facing(Left);
        site[22, Floor + 1, 20] = BurningFurnace.Facing(Left);
        site[20, Floor + 1, 22] = Table.Facing(Backward);
        site[19, Floor + 1, 22] = PlainChair.Facing(Right);
        site[21, Floor + 1, 22] = PlainChair.Facing(Left);

        // The lamps replace cells of the upper floor, which is the ceiling of these rooms.
        // UpstairsRooms lays a red carpet over three of them, so a lamp moved here needs its
        // carpet moved too.
        foreach (var (x, z) in new[] { (12, 13), (13, 18), (16, 18), (20, 18), (20, 22) })
            site[x, Upstairs, z] = Lamp;
        site.Flight(13, Floor + 1, 23, 4, 2, Right, OakStairs, OakPlanks);
    }

    private static void UpstairsRooms(Site site)
    {
        // The railing guards the stairwell on two sides, z = 21 and x = 12. It stays open towards
        // x = 17, where the flight from below arrives.
        site.Fill(12, Upstairs + 1, 21, 16, Upstairs + 1, 21, SpruceFence).Fill(12, Upstairs + 1, 22, 12, Upstairs + 1, 23, SpruceFence);
        site.Fill(18, Upstairs + 1, 15, 18, 13, 23, Plaster.White).Clear(18, Upstairs + 1, 19, 18, Upstairs + 2, 19);
        site.Bed(21, Upstairs + 1, 18, Right);
        site.Fill(20, Upstairs + 1, 19, 21, Upstairs + 1, 20, Carpet.LightBlue);
        site[12, Upstairs + 1, 13] = Carpet.Red;
        site[13, Upstairs + 1, 18] = Carpet.Red;
        site[16, Upstairs + 1, 18] = Carpet.Red;
        site[12, 12, 18] = site[16, 12, 18] = site[21, 12, 20] = Lamp;
    }

    private static void Garden(Site site)
    {
        // The first path joins the gate to the porch steps, and the second branches off it and
        // passes the right side of the house to the back garden.
        site.Path(2.2f, new Mix((GrassPath, 4), (Gravel, 1)), (19.5f, 4), (19, 7), (17.5f, 10));
        site.Path(1.6f, new Mix((GrassPath, 4), (Gravel, 1)), (19, 8), (26, 11), (26.5f, 20), (24, 27));
        site.BroadTree(5, Floor, 8, 8, 3.4f, OakWood, new Mix((OakLeaves, 4), (JungleLeaves, 1)));
        site.SlimTree(27, Floor, 6, 9, 2, BirchWood, BirchLeaves);
        site.Disc(5, 20, Lawn, Lawn, 2.6f, Water);
        // The area, x = 2 to 29 and z = 4 to 29, is what the hedges and the street wall leave
        // free.
        site.Scatter(2, 4, 29, 29, 0.16f, _flowers);
    }

    /// <summary>Keeps players in the garden.</summary>
    private static void Bounds(Site site)
    {
        // Closes the four sides and the layer y = Sky, but leaves any cell that holds a block. At
        // (1, 3, 10) the hedge stays, while (1, 6, 10) above it is air and becomes a barrier. The
        // lane at z = 1 and 2 lies outside this shell.
        for (var x = 1; x <= 30; x++)
            for (var z = 3; z <= 30; z++)
                for (var y = Floor; y <= Sky; y++)
                    if ((x == 1 || x == 30 || z == 3 || z == 30 || y == Sky) && site[x, y, z].IsAir)
                        site[x, y, z] = Blocks.Barrier;
    }
}
