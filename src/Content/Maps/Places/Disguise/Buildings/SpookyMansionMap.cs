/*
 * Builds a haunted mansion and its grounds on land that rises towards the back. Build shapes the
 * terrain first, then the path, pond and buildings, which stand at the fixed row Ground, whereas
 * the dead trees ask the site for the height at their spot. Helpers such as Spire and DeadTree
 * count from the site they are given, so one shape serves several places, heights and directions.
 * The graveyard tests the surface before placing stones, so its crypt has to be built earlier;
 * scattered clutter and Enclose finish the map.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A mouldering house with violet spires, above a graveyard, a bog and a pumpkin large enough to live in.</summary>
internal static class SpookyMansionMap
{
    private const int Ground = 3, Feet = Ground + 1, Middle = 50, FrontZ = 38;

    /// <summary>
    /// Middle + 0.5f puts the starting point at the centre of a cell on the path, which runs along
    /// x = Middle to the front door.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("SpookyMansion"), Build)
    {
        Decor = Decor.Tub(NetherBricks, BrownMushroomBlock, Throne),
        Start = (new(Middle + 0.5f, Feet, 8.5f), new(-17, 0)),
        IconView = (new(46, 15, -12), new(55, 15, 44)),
    };

    private static readonly Plot _graveyard = (7, 7, 41, 31);

    private static readonly HouseStyle _style = new(new Mix((StoneBricks, 3), (MossyStoneBricks, 2)), DarkOakWood)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Tall, Glazing = StainedPane.Orange, Sill = StoneBrickStairs,
        Plinth = MossyStoneBricks, Floor = SprucePlanks, Ceiling = DarkOakPlanks, Deck = MossyCobblestone, Door = DarkOakDoor,
        InnerWall = Mix.Panelled(DarkOakPlanks, Terracotta.Cyan), Joinery = BlockSet.NetherBrick,
        Roofing = BlockSet.NetherBrick, HasPaintings = true,
        Light = Glowstone, Rug = (Carpet.Black, Carpet.Red), SlopeCells = 5,
    };

    /// <summary>
    /// Pieces are written from the bottom row up. Cell.Air holds a column open: in _organ it pushes
    /// the last IronBars above the gold in the middle, and in _potions it keeps the cauldron
    /// uncovered.
    /// </summary>
    private static readonly Piece
        _armour = Piece.Row(IronBlock).Under(CobblestoneWall).Under(Pumpkin),
        _coffin = Piece.Row(DarkOakPlanks).Under(Cobweb).Behind(DarkOakPlanks),
        _sheeted = Piece.Row(Wool.White, Wool.White).Under(Wool.White, Cobweb),
        _potions = Piece.Row(Obsidian, Cauldron, Obsidian).Under(StainedGlass.Lime, Cell.Air, StainedGlass.Purple),
        _organ = Piece.Row(NoteBlock, JukeBox, NoteBlock).Under(IronBars, GoldBlock, IronBars).Under(Cell.Air, IronBars),
        _grave = Piece.Row(MossyStoneBricks).Under(MossyCobblestoneWall).Behind(CobblestoneSlab),
        _tomb = Piece.Row(ChiseledStoneBricks).Under(StoneBrickSlab).Behind(CoarseDirt);

    private static readonly Furnishing
        _passage = Furnishings.Hall with { Walls = [_armour, Cobweb, JackOLantern, Bookshelf, _sheeted], Density = 0.45f },
        _ballroom = new()
        {
            Once = [_organ, Pieces.Fireplace], Middle = [_sheeted, Pieces.Piano, Throne], Walls = [_armour, JackOLantern, Cobweb],
            Aisle = 3, Floor = Mix.Checker(CoalBlock, PolishedDiorite),
        },
        _laboratory = new() { Middle = [_potions, Pieces.LabBench], Walls = [_potions, Cage, Bookshelf, Slime, RedstoneBlock] },
        _attic = new() { Middle = [_sheeted, _coffin], Walls = [_sheeted, _coffin, Cobweb, Chest, Pieces.Crates, Pumpkin] };

    private static void Build(Site site)
    {
        // The rise is a product, so the land stays at Ground wherever one factor is zero. The ramp
        // depends on z between 10 and 50, which keeps the front low and lets the hills grow
        // towards the back.
        site.Land((x, z) => Ground + site.Rim(x, z, 6) * Noise.Ramp(10, 50, z) * 7 * Noise.Hills(x, z, 12),
            Mix.Patches(8, Mycelium, Podzol, Podzol, Terracotta.Green), MossyCobblestone);
        // The path ends five cells beyond FrontZ and is laid before the mansion, so no gap is left
        // between it and the door.
        site.Path(5, new Mix((MossyCobblestone, 1), (Gravel, 2)), (Middle, 1), (Middle, FrontZ + 5));
        site.Pond(88, Ground, 46, 5, 8, Mycelium);
        Mansion(site.At(Middle, Ground, FrontZ));
        Graveyard(site);
        GreatPumpkin(site.At(74, Ground, 21));
        site.Railings(site.Whole, Feet, MossyStoneBricks, NetherBrickFence);
        // TopOf + 1 starts the trunk on top of the terrain. The direction comes from the position,
        // so it stays the same from build to build: (11, 44) gives 55 % 4 = 3. Coordinates must
        // not be negative, or the index could be.
        foreach (var (x, z) in new[] { (11, 44), (9, 62), (88, 62), (64, 33), (92, 8), (37, 27), (16, 53) })
            DeadTree(site.At(x, site.TopOf(x, z) + 1, z, Compass.All[(x + z) % 4]));
        site.Firs(6, Podzol, (x, z) => z > 30 && site.Whole.DepthOf(x, z) < 9);
        // Lamps stand at z 6, 15, 24 and 33, and at x = 46 they are beside the five-cell path.
        for (var z = 6; z < FrontZ; z += 9)
            site.LampPost(Middle - 4, Feet, z, 2, NetherBrickFence, JackOLantern, NetherBrickSlab);
        site.ScatterOutside((55, 3, 96, 36), Ground, 44, Pumpkin, Pumpkin, JackOLantern, HayBlock, Melon);
        site.ScatterOutside(site.Whole, Ground, 50, MossyCobblestone, Cauldron, DarkOakWood, Pumpkin, Cobweb, BrownMushroomBlock);
        site.Scatter(site.Whole, 0.04f, DeadBush).Enclose(site.Whole);
    }

    private static void Mansion(Site site)
    {
        // Eleven bays of 5 cells make 55, centred on x = 0. Three plans give three storeys, and
        // the spires and tower below start at row 18, on top of them.
        new House(_style,
            "##kkdddmm## hhhhhhhhhhh yyyeeeeelll yyyeeeeelll yy..eee..ll",
            "##bbwBBbb## hhhhhhhhhhh bbh^^^^^hoo BBhhhhhhhmm BB..lll..mm",
            "##ttttttt## tthhhhhhhtt tt__ttt__tt tt..ttt..tt tt..._...tt")
            .With('h', _passage).With('e', _ballroom).With('m', _laboratory).With('t', _attic).With('_', _attic)
            .Entrance(Backward, 5, 2, 8).Entrance(Forward, 3, 7).Entrance(Left, 3).Entrance(Right, 3).BuildCentred(site);
        // The front wings are two bays wide, about x -27 to -17 and 18 to 28, so -22 and 23 are
        // their middles. A change to the plan or to Bay must move the spires.
        Spire(site.At(-22, 18, 5), 4, 3);
        Spire(site.At(23, 18, 5), 4, 3);
        // The tower spans z 6 to 14, so the yellow face at z = 6 lies in its front wall. The spire
        // on row 24 has a reach of 5 against the tower's 4 and overhangs it by one cell.
        site.Fill(Plot.Around(0, 10, 4), 18, 23, NetherBricks).Fill(-1, 20, 6, 1, 22, 6, Terracotta.Yellow);
        Spire(site.At(0, 24, 10), 5, 2);
        site.At(-13, 20, -3).Figure(
            """
            ..www..
            .wwwww.
            .wkwkw.
            wwwwwww
            w.wkw.w
            ..www..
            ..wwww.
            ...w.ww
            """, 2, Wool);
        site.At(13, 25, 2).Figure("k...k.k...k kk..kkk..kk kkkkykykkkk .kkkkkkkkk. .k.k.k.k.k.", 1, Wool);
    }

    /// <param name="pitch">The number of rows by which the spire rises with each cell.</param>
    private static void Spire(Site site, int reach, int pitch)
    {
        // A colour band is as high as one tier, so tiers alternate between the two colours.
        var slates = Mix.Layers(pitch, Obsidian, Plaster.Purple);
        // Tiers shrink by one cell on each side: reach 4 and pitch 3 give half-widths 4, 3, 2 and
        // 1 on rows 0 to 11, and the finial starts on row 12. The last tier is still three cells
        // wide, which supports it.
        for (var step = 0; step < reach; step++)
            site.Fill(Plot.Around(0, 0, reach - step), step * pitch, (step + 1) * pitch - 1, slates);
        site.Column(0, 0, reach * pitch, reach * pitch + 2, NetherBrickFence);
    }

    private static void Graveyard(Site site)
    {
        var crypt = new HouseStyle(new Mix((MossyStoneBricks, 2), (CrackedStoneBricks, 1)), ChiseledStoneBricks)
        {
            Door = null, Glazing = IronBars, Floor = Cobblestone, Ceiling = StoneBricks, Light = SeaLantern,
            RoofShape = RoofShape.GableZ, Roofing = BlockSet.Cobble,
        };
        // The clearing spans the plot from X1 to X2, so it opens a gate three cells wide in both
        // side walls. It comes before the crypt and graves, which it would otherwise cut.
        site.Walls(_graveyard, Feet, Feet, MossyCobblestoneWall).Clear(_graveyard.X1, Feet, 13, _graveyard.X2, Feet, 15);
        new House(crypt, "ttt ttt ttt").With('t', _attic with { Walls = [_coffin, BoneBlock, GoldBlock, Cobweb] })
            .Entrance(Backward, 1).Entrance(Right, 1).Build(site.At(_graveyard.X1, Ground, _graveyard.Z2 - 12));
        // Shrinking the plot by 2 keeps graves off the wall. They stand at x 10, 14 and so on to
        // 38, in rows at z 11, 17, 23 and 29.
        foreach (var (x, z) in _graveyard.Grown(-2).Cells.Where(cell => cell.X % 4 == 2 && cell.Z % 6 == 5))
        {
            // A spot counts only if its top is still Ground, which rules out the crypt and raised
            // land. Grain then leaves some spots empty, and swapping the arguments gives a second
            // value for choosing the stone, not tied to the first.
            if (site.TopOf(x, z) == Ground && Noise.Grain(x, z) < 0.85f)
                site.Place(x, Feet, z, Backward, Noise.Grain(z, x) < 0.6f ? _grave : _tomb);
        }
    }

    private static void GreatPumpkin(Site site)
    {
        // Adding 20 keeps the scaled angle positive, between about 7.4 and 32.6, so truncation
        // makes equal ribs; one in three is terracotta.
        var rind = new Mix((x, _, z) => (int)(MathF.Atan2(x, z) * 4 + 20) % 3 == 0 ? Terracotta.Orange : Plaster.Orange);
        // The ball reaches from about row -2.4 to 12.4, so its base is sunk into the ground. The
        // floor and the hollow must follow it, as the ball would fill them again.
        site.Ball(0, 5, 0, 9.4f, 7.4f, 9.4f, rind).Disc(0, 0, 0, 0, 7, Plaster.Yellow).Disc(0, 0, 1, 5, 6.4f, Cell.Air);
        site.Fill(0, 13, 0, 1, 15, 1, Wool.Green).Put(2, 15, 0, Wool.Green).Clear(-1, 1, -9, 1, 3, 9);
        // Half a face is drawn at positive x and repeated on the mirrored site. The halves start
        // at x = 2, leaving x -1 to 1 for the doorway cut above.
        foreach (var cheek in new[] { site, site.Mirrored() })
        {
            cheek.Fill(2, 7, -8, 4, 7, -7, Glowstone).Fill(2, 8, -8, 3, 8, -7, Glowstone).Put(2, 9, -7, Glowstone);
            cheek.Fill(2, 3, -8, 4, 3, -7, CoalBlock).Fill(4, 4, -8, 5, 4, -7, CoalBlock).Put(3, 6, 0, Glowstone);
        }
        site.Scatter(Plot.Around(0, 0, 5), 0, 9, _potions, Cauldron, JackOLantern, Pieces.Bookcase);
        site.Brighten(Plot.Around(0, 0, 4), 4);
    }

    private static void DeadTree(Site site)
    {
        site.Column(0, 0, 0, 8, DarkOakWood).Beam((0, 8, 0), (1, 12, 1), DarkOakWood);
        // Each turn forks one row higher, at 4, 5, 6 and 7, and rises three rows over four cells.
        // The trunk reaches row 8, so the forks all meet wood.
        foreach (var (turn, side) in Compass.All.Index())
        {
            var (fork, end) = (4 + turn, 7 + turn);
            // Three cells out the branch is a little over two rows above its fork, so the cobweb
            // at fork + 1 hangs just beneath it.
            site.At(0, 0, 0, side).Beam((0, fork, 0), (0, end, 4), DarkOakWood).Column(0, 4, end + 1, end + 2, DarkOakFence)
                .Put(0, fork + 1, 3, Cobweb);
        }
    }
}
