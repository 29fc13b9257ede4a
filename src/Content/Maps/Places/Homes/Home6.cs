/*
 * Builds a two-storey cottage and its plot block by block on a single Site, which Build hands from
 * method to method. Soil, street and the shell of the house come first, then the rooms, then the
 * grounds. Steps rely on overwriting: windows replace wall cells, lamps replace floor cells, rugs
 * replace the carpets over those lamps. Some steps also read the site back, such as the bedroom's
 * partition and the hanging lamps, which search upward for the roof. Changing the order of calls
 * therefore changes the result.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// A cottage with a garden, the first home of every player. The street runs along z = 0; players may build between
/// the hedges.
/// </summary>
internal static class Home6
{
    /// <summary>
    /// Rows of y that the rest is measured from. Each storey's floor lies in its named row and its
    /// walls begin one above: 4 to 6 for the ground floor, 8 to 9 upstairs. Row 7 is both ceiling
    /// and floor, and the main roof starts in row 10.
    /// </summary>
    private const int Lawn = 2;
    private const int Ground = 3;
    private const int Upstairs = 7;
    private const int Eaves = 10;

    private static readonly Mix _plinth = new((StoneBricks, 6), (MossyStoneBricks, 1), (CrackedStoneBricks, 1));
    /// <summary>
    /// Shared by the hedges, the tree that grows out of the front hedge and the bushes behind the
    /// house, so a change here shows in all three.
    /// </summary>
    private static readonly Mix _hedge = new((OakLeaves, 3), (JungleLeaves, 1));
    private static readonly RoofStyle _tiles = new(AcaciaStairs, AcaciaSlab, BirchPlanks, DarkOakStairs, Plaster.White);

    /// <summary>
    /// The layout is looked up by the name of the class, so renaming the class changes the key.
    /// Build is only passed here, not called.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home6)), Build)
    {
        // The player starts on the garden path, two cells behind the gate at z = 3, in the row
        // above the lawn.
        Start = (new(19.5f, 3, 5), new(-6, -12)),
        IconView = (new(29, 18, -9), new(15.5f, 5, 17)),
    };

    private static void Build(Site site)
    {
        // Both corners of a Fill are inclusive: rows 0 and 1 become dirt and row 2 grass, over 31
        // by 31 cells.
        site.Fill(0, 0, 0, 30, Lawn - 1, 30, Dirt).Fill(0, Lawn, 0, 30, Lawn, 30, Grass);
        Street(site);
        // The shell has to stand before the rooms are furnished, because they cut into its floors
        // and look for its roof.
        Cottage(site);
        LivingRoom(site);
        Kitchen(site);
        // Follows the two rooms below, whose ceiling lamps leave gray carpets on this floor. The
        // rugs laid now replace some of them.
        Landing(site);
        Bedroom(site);
        Pond(site);
        Terrace(site);
        BehindTheHouse(site);
        Garden(site);
        // Comes last, because it reads the finished site: barriers go only into cells that don't
        // stop players yet, and lamps go below carpets that are already laid.
        site.EncloseHome(Plan.Layout);
    }

    /// <summary>Builds a lane between hedges, and the garden's wall with its gate.</summary>
    private static void Street(Site site)
    {
        site.Fill(0, Lawn, 1, 30, Lawn, 2, Gravel);
        site.Fill(0, Ground, 0, 30, Ground + 2, 0, _hedge);
        site.Fill(0, Ground, 1, 0, Ground + 2, 2, _hedge).Fill(30, Ground, 1, 30, Ground + 2, 2, _hedge);
        site.Fill(1, Ground, 3, 30, Ground, 3, new Mix((CobblestoneWall, 4), (MossyCobblestoneWall, 1)));
        // Replaces four cells of the wall with the gate. The posts at x = 17 and 22 then replace
        // the cells on both sides of it.
        site.Fill(18, Ground, 3, 21, Ground, 3, IronBars);
        foreach (var x in new[] { 17, 22 })
            site.Column(x, 3, Ground, Ground + 1, StoneBricks)[x, Ground + 2, 3] = Lamp;
        // The left hedge is two cells deep and the right one only one. Both start at z = 3 and so
        // replace the ends of the garden wall at x = 1 and x = 30.
        site.Fill(0, Ground, 3, 1, Ground + 2, 30, _hedge).Fill(30, Ground, 3, 30, Ground + 2, 30, _hedge);
        site.Fill(0, Ground, 30, 30, Ground + 2, 30, _hedge);

        // Birches of the neighbours, which are seen over the hedges.
        (int, int, int)[] birches =
            [(0, 5, 9), (0, 12, 12), (0, 25, 10), (5, 30, 12), (13, 30, 9), (24, 30, 11), (30, 26, 9), (30, 12, 11)];
        // The height also picks the leaves: the trees of 10 and 12 get birch leaves, those of 9
        // and 11 oak leaves.
        foreach (var (x, z, height) in birches)
            site.SlimTree(x, Ground, z, height, 2.1f, BirchWood, height % 2 == 0 ? BirchLeaves : OakLeaves);
        site.BroadTree(4, Ground, 0, 8, 3, OakWood, _hedge);
    }

    /// <summary>
    /// Builds the house. It lies along x, with a wing toward the street on its left and a porch on its right.
    /// </summary>
    private static void Cottage(Site site)
    {
        Storey(site, Ground, Upstairs - 1, _plinth);
        Storey(site, Upstairs, Eaves - 1, SprucePlanks);
        // The small gable over the front starts one row higher than the main roof. This strip
        // continues the front wall through row 10, which would otherwise be left open below it.
        site.Fill(18, Eaves, 18, 21, Eaves, 18, Plaster.White);
        // The wing's gable runs on to z = 22, four cells past the front wall at z = 18, so that it
        // meets the slope of the main roof.
        new Roof(_tiles)
            .Gable(9, 18, 23, 27, Eaves, alongX: true)
            .Gable(9, 14, 15, 22, Eaves, alongX: false)
            .Gable(18, 18, 21, 23, Eaves + 1, alongX: false)
            .Build(site);

        // Beams close the open ends of the roof.
        site.Fill(10, Eaves, 14, 14, Eaves, 14, SprucePlanks);
        // Each beam ends one cell inside the gable's width: z = 19 to 26 for a roof from 18 to 27.
        site.Fill(9, Eaves, 19, 9, Eaves, 26, SprucePlanks).Fill(23, Eaves, 19, 23, Eaves, 26, SprucePlanks);

        site.Door(17, Ground + 1, 18, SpruceDoor, Backward);
        // Needs the walls and beams in place, since the panes replace them.
        Windows(site);
        Chimney(site);
        Porch(site);
    }

    /// <summary>
    /// Builds white walls between posts of timber, on a floor of planks with a rim. The wing is open to the house.
    /// </summary>
    private static void Storey(Site site, int floor, int to, Mix rim)
    {
        site.Fill(9, floor, 18, 23, floor, 27, rim).Fill(9, floor, 14, 15, floor, 18, rim);
        // The planks leave a rim one cell wide. Those of the wing reach z = 18 and so cross the
        // rim of the house, which joins the two floors.
        site.Fill(10, floor, 19, 22, floor, 26, OakPlanks).Fill(10, floor, 15, 14, floor, 18, OakPlanks);
        site.Walls(9, floor + 1, 18, 23, to, 27, Plaster.White).Walls(9, floor + 1, 14, 15, to, 18, Plaster.White);
        // Removes the wall that both rectangles share, between x = 10 and 14. It must follow the
        // walls, or they would close the opening again.
        site.Clear(10, floor + 1, 18, 14, to, 18);
        // Posts stand at the corners, at both ends of the opening, and at x = 16 in the back wall.
        foreach (var (x, z) in new[] { (9, 14), (15, 14), (9, 18), (15, 18), (23, 18), (9, 27), (23, 27), (16, 27) })
            site.Column(x, z, floor + 1, to, SpruceWood);
    }

    /// <summary>
    /// Heights are absolute here: rows 5 and 6 belong to the ground floor, 8 and 9 to the upper
    /// one. They have to be moved by hand if the constants change.
    /// </summary>
    private static void Windows(Site site)
    {
        // The windows toward the street, with boxes of flowers.
        site.Fill(11, 5, 14, 13, 6, 14, GlassPane).Fill(11, 8, 14, 13, 9, 14, GlassPane).Fill(12, 11, 14, 12, 11, 14, GlassPane);
        site.Fill(20, 5, 18, 21, 6, 18, GlassPane).Fill(19, 9, 18, 20, 10, 18, GlassPane);
        // These are the lower rows of the wing's two front windows. Soil lies one row below the
        // glass and one cell in front of the wall, trapdoors face it, and the flowers stand on the
        // soil before the panes.
        foreach (var y in new[] { 5, 8 })
        {
            site.Fill(11, y - 1, 13, 13, y - 1, 13, Podzol);
            site.Fill(11, y - 1, 12, 13, y - 1, 12, new Cell(OakTrapdoor, Backward, IsMarked: true));
            site[11, y, 13] = RedTulip;
            site[12, y, 13] = OxeyeDaisy;
            site[13, y, 13] = PinkTulip;
        }

        // The upper window takes rows 9 to 11 and so cuts through the beam that Cottage laid in
        // row 10.
        site.Fill(23, 5, 21, 23, 6, 22, GlassPane).Fill(23, 9, 22, 23, 11, 23, GlassPane);
        site.Fill(19, 5, 27, 21, 6, 27, GlassPane).Fill(11, 5, 27, 12, 6, 27, GlassPane).Fill(20, 8, 27, 21, 9, 27, GlassPane);
        site.Fill(9, 5, 16, 9, 6, 16, GlassPane).Fill(9, 8, 16, 9, 9, 16, GlassPane).Fill(9, 5, 25, 9, 6, 25, GlassPane);
    }

    private static void Chimney(Site site)
    {
        // The stack stands outside the wall at x = 9. It is three cells wide up to the eaves and
        // one cell wide from there to row 17; stairs slope its two shoulders.
        site.Fill(8, Ground, 20, 8, Eaves, 22, Bricks).Column(8, 21, Eaves, 17, Bricks);
        site[8, Eaves + 1, 20] = BrickStairs.Facing(Backward);
        site[8, Eaves + 1, 22] = BrickStairs.Facing(Forward);
        // The bricks replace the house wall, so that the hearth opens into the living room.
        // Netherrack sits in the floor row and the fire one above it.
        site.Fill(9, Ground, 20, 9, Upstairs - 1, 22, Bricks);
        site[9, Ground, 21] = Netherrack;
        site[9, Ground + 1, 21] = Fire;
    }

    private static void Porch(Site site)
    {
        site.Fill(16, Ground, 15, 23, Ground, 17, SprucePlanks);
        foreach (var x in new[] { 19, 23 })
            site.Column(x, 15, Ground + 1, Ground + 3, SpruceFence);
        // The railing leaves x = 16 to 18 open, where the steps at x = 17 and 18 lead up.
        site.Fill(20, Ground + 1, 15, 22, Ground + 1, 15, SpruceFence).Fill(23, Ground + 1, 16, 23, Ground + 1, 17, SpruceFence);
        // Lower slabs in front and upper slabs at the wall make the roof fall by half a cell
        // toward the street.
        site.Fill(16, Upstairs, 14, 24, Upstairs, 15, AcaciaSlab).Fill(16, Upstairs, 16, 24, Upstairs, 17, AcaciaSlab.Upper);
        site.Fill(17, Ground, 14, 18, Ground, 14, StoneBrickStairs.Facing(Backward));
        site.Fill(21, Ground + 1, 17, 22, Ground + 1, 17, ParkBench.Facing(Backward));
        site[16, Ground + 1, 17] = Barrel.Facing(Backward);
        site[18, Upstairs, 17] = Lamp;
    }

    /// <summary>
    /// Furnishes the living room: chairs around the fire, books, the stairs along the back wall, and a seat in the bay of the
    /// wing.
    /// </summary>
    private static void LivingRoom(Site site)
    {
        site.Fill(10, Ground, 20, 10, Ground, 22, StoneBricks);
        site.Rug(11, Ground + 1, 20, 12, 23, Carpet.Red, Carpet.Red);
        site[13, Ground + 1, 21] = site[13, Ground + 1, 22] = RedChair.Facing(Left);
        site[11, Ground + 1, 19] = PlainChair.Facing(Forward);
        site.Fill(10, Ground + 1, 23, 10, Ground + 3, 24, Bookshelf);
        site[10, Ground + 1, 26] = Commode.Facing(Backward);
        // Four steps climb from row 4 to row 7, the row of the upper floor. Landing fences this
        // stairwell off, so both must move together.
        site.Flight(13, Ground + 1, 26, 4, 2, Right, OakStairs, Bookshelf);

        site.Fill(11, Ground + 1, 15, 13, Ground + 1, 15, SpruceStairs.Facing(Forward));
        site[10, Ground + 1, 15] = site[14, Ground + 1, 15] = Bookshelf;
        site[10, Ground + 2, 15] = PottedFern;
        site[14, Ground + 2, 15] = PottedOrchid;
        site.Rug(11, Ground + 1, 16, 13, 18, Carpet.LightBlue, Carpet.White);
        site.Fill(16, Ground + 1, 19, 17, Ground + 1, 19, Carpet.Gray);
        CeilingLamps(site, (11, 17), (13, 17), (12, 21), (16, 21));
    }

    private static void Kitchen(Site site)
    {
        // The partition is three rows high and the doorway two, which leaves one row as a lintel.
        site.Fill(18, Ground + 1, 19, 18, Upstairs - 1, 26, Plaster.White).Clear(18, Ground + 1, 21, 18, Ground + 2, 22);
        MapBlock[] row = [Cabinet, Counter, Sink, Counter, Furnace];
        // The row runs along the right wall from z = 19 to 23, which puts the sink (i = 2) at z =
        // 21, under the window.
        for (var i = 0; i < row.Length; i++)
            site[22, Ground + 1, 19 + i] = row[i].Facing(Left);
        // The wall cupboards skip z = 21 and 22, where the window is.
        foreach (var z in new[] { 19, 20, 23 })
            site[22, Ground + 3, z] = SpruceStairs.Upper.Facing(Left);
        site[19, Ground + 1, 19] = Barrel.Facing(Forward);
        site[20, Ground + 1, 25] = site[21, Ground + 1, 25] = Table.Facing(Backward);
        site[19, Ground + 1, 25] = PlainChair.Facing(Right);
        site[22, Ground + 1, 25] = PlainChair.Facing(Left);
        site[20, Ground + 1, 26] = site[21, Ground + 1, 26] = PlainChair.Facing(Backward);
        CeilingLamps(site, (20, 21), (20, 25));
    }

    private static void Landing(Site site)
    {
        // Fences two sides of the stairwell, x = 13 to 16 and z = 25 to 26; the house walls and
        // the open end at x = 17 make up the rest.
        site.Fill(12, Upstairs + 1, 24, 16, Upstairs + 1, 24, SpruceFence);
        site.Fill(12, Upstairs + 1, 25, 12, Upstairs + 1, 26, SpruceFence);
        site[12, Upstairs + 1, 15] = Table.Facing(Forward);
        site[12, Upstairs + 2, 15] = Computer.Facing(Forward);
        site[12, Upstairs + 1, 16] = BlueChair.Facing(Backward);
        site.Fill(10, Upstairs + 1, 19, 10, Upstairs + 2, 23, Bookshelf);
        site[17, Upstairs + 1, 19] = Commode.Facing(Left);
        site[17, Upstairs + 1, 20] = PottedCactus;
        site.Rug(12, Upstairs + 1, 20, 15, 22, Carpet.Red, Carpet.Orange);
        site.Fill(11, Upstairs + 1, 17, 13, Upstairs + 1, 18, Carpet.Gray);
        HangingLamp(site, 13, 22, cord: 1);
        HangingLamp(site, 12, 17, cord: 0);
    }

    private static void Bedroom(Site site)
    {
        for (var z = 19; z <= 26; z++)
        {
            // Raises each column until it meets the roof, so the partition follows the slope. A
            // cell already taken in the first row would leave its column empty.
            for (var y = Upstairs + 1; site[18, y, z].IsAir; y++)
                site[18, y, z] = Plaster.White;
        }
        // Set after the partition, because a door standing there earlier would have ended that
        // column at once.
        site.Door(18, Upstairs + 1, 22, SpruceDoor, Left);
        site.Bed(21, Upstairs + 1, 22, Right).Bed(21, Upstairs + 1, 23, Right);
        site[22, Upstairs + 1, 21] = site[22, Upstairs + 1, 24] = Commode.Facing(Left);
        site.Rug(19, Upstairs + 1, 21, 20, 24, Carpet.White, Carpet.White);
        site[22, Upstairs + 1, 26] = site[21, Upstairs + 1, 26] = Cabinet.Facing(Backward);
        site[19, Upstairs + 1, 19] = GreenChair.Facing(Forward);
        HangingLamp(site, 20, 22, cord: 0);
    }

    /// <summary>Puts lamps into the floor above, and hides them under a rug.</summary>
    private static void CeilingLamps(Site site, params (int X, int Z)[] places)
    {
        foreach (var (x, z) in places)
        {
            // The lamp takes the place of a floor block and stays level with it. Of the kitchen's
            // two lamps, the one at (20, 21) ends up under the bedroom's white rug, while the one
            // at (20, 25) keeps its gray carpet.
            site[x, Upstairs, z] = Lamp;
            site[x, Upstairs + 1, z] = Carpet.Gray;
        }
    }

    private static void HangingLamp(Site site, int x, int z, int cord)
    {
        // Searches upward for the first cell that is neither air nor a flat sheet such as a
        // carpet, so a rug below doesn't count as the ceiling. Other furniture in this column
        // would.
        var y = Upstairs + 1;
        while (site[x, y, z].IsAir || site[x, y, z].Block!.Form == BlockForm.Sheet)
            y++;
        // With the ceiling in row 12 and a cord of 1, fence fills rows 10 and 11 and the lamp then
        // replaces the lower one. A cord of 0 puts the lamp directly under the ceiling, in row 11.
        site.Fill(x, y - 1 - cord, z, x, y - 1, z, SpruceFence)[x, y - 1 - cord, z] = Lamp;
    }

    private static void Pond(Site site)
    {
        // Sand is laid first and shows only where the two overlapping discs of water leave it. The
        // last disc makes the middle two rows deep.
        site.Disc(9, 8, Lawn, Lawn, 3.3f, Sand).Disc(8, 8, Lawn, Lawn, 2.6f, Water).Disc(10, 8, Lawn, Lawn, 1.9f, Water)
            .Disc(8, 8, Lawn - 1, Lawn - 1, 1.9f, Water);
        site[8, Ground, 9] = site[10, Ground, 7] = LilyPad;
        site.Column(6, 11, Ground, Ground + 1, SugarCane).Column(5, 10, Ground, Ground + 2, SugarCane);
        site[12, Ground, 10] = SugarCane;
    }

    /// <summary>Builds a paved terrace beside the house, with seats and a grill.</summary>
    private static void Terrace(Site site)
    {
        site.Fill(25, Lawn, 18, 29, Lawn, 25, new Mix((StoneBricks, 4), (Cobblestone, 1), (MossyStoneBricks, 1)));
        site[27, Ground, 21] = Table.Facing(Left);
        site[26, Ground, 21] = ParkBench.Facing(Right);
        site[28, Ground, 21] = ParkBench.Facing(Left);
        site[29, Ground, 18] = Grill.Facing(Left);
    }

    private static void Garden(Site site)
    {
        // The main path leads from the gate to the porch steps, and the narrow one branches off it
        // at z = 9 toward the terrace.
        site.Path(2.4f, Gravel, (19.5f, 4), (19.4f, 8), (17.5f, 13)).Path(1.5f, Gravel, (19, 9), (25, 12), (26.5f, 17));
        site.BroadTree(4, Ground, 16, 10, 4.2f, OakWood, new Mix((OakLeaves, 4), (JungleLeaves, 1)));
        site.BroadTree(26, Ground, 7, 6, 2.6f, DarkOakWood, new Mix((AcaciaLeaves, 3), (BirchLeaves, 1)));
        site.Scatter(16, 13, 24, 14, 0.5f, new Mix((RedTulip, 1), (PinkTulip, 1), (OxeyeDaisy, 1)));
        var border = new Mix((RoseBush, 3), (Peony, 2), (Lilac, 2), (Fern, 2));
        // Dense borders line the left, right and back hedges, one cell inside them. The sparse
        // flowers for the whole garden follow.
        site.Scatter(2, 4, 2, 29, 0.9f, border).Scatter(29, 4, 29, 29, 0.9f, border).Scatter(3, 29, 28, 29, 0.9f, border);
        site.Scatter(2, 4, 29, 29, 0.13f, new Mix((Dandelion, 2), (Poppy, 2), (OxeyeDaisy, 3), (AzureBluet, 2), (TallGrass, 7)));
    }

    /// <summary>Puts firewood and plants along the walls of the house.</summary>
    private static void BehindTheHouse(Site site)
    {
        site.Fill(12, Ground, 28, 14, Ground, 28, SpruceWood).Fill(13, Ground + 1, 28, 13, Ground + 1, 28, SpruceWood);
        site[16, Ground, 28] = Barrel.Facing(Forward);
        // The length of each vine comes from a wave along z, cut to whole cells: a value of 0.5
        // gives 3, which fills rows 3 to 6.
        for (var z = 19; z <= 26; z++)
            site.Column(24, z, Ground, Ground + (int)(Noise.Wave(z, 0, 3, 2) * 7), Vine.Facing(Right));
        // Takes the vines away again in front of the window at z = 21 and 22.
        site.Clear(24, Ground, 21, 24, Eaves, 22);
        (int, int, float)[] bushes = [(20, 29, 1.4f), (26, 28, 1.7f), (5, 27, 1.9f), (3, 24, 1.3f), (28, 14, 1.6f), (3, 6, 1.5f)];
        foreach (var (x, z, size) in bushes)
            site.Bush(x, Ground, z, size, _hedge);
    }
}
