/*
 * Builds the polar bay map: Plan hands Build to the map system, and Build lays flat ice at Ground
 * with cliffs round the edge, breaks a channel into it and then adds the landmarks. The channel is
 * cut before anything stands on the ice, because OpenWater recognises level ice by its top height.
 * Each landmark gets a site of its own and works in coordinates relative to it. Loose items are
 * scattered once the landmarks stand, and the lights and the enclosure finish the map.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A bay of pack ice below the polar lights: a giant penguin, igloos, a research station and an icebreaker.</summary>
internal static class IceWorldMap
{
    private const int Ground = 3, Feet = Ground + 1, Middle = 74, PenguinZ = 84;

    /// <summary>
    /// The half block puts the start in the centre of its column, and Feet is the first free height
    /// above the ice.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("IceWorld"), Build)
    {
        Decor = Decor.Tub(SnowBlock, SpruceLeaves, BlueChair),
        Start = (new(Middle + 0.5f, Feet, 44.5f), new(-12, 0)),
        IconView = (new(62, 23, 34), new(77, 15, 86)),
    };

    private static readonly (int X, int Z)[] _igloos = [(50, 62), (30, 48), (24, 72), (44, 26), (70, 22), (44, 88)];
    private static readonly (int X, int Z, int Height)[] _icebergs = [(24, 104, 17), (128, 122, 20), (22, 24, 12), (126, 22, 14)];

    private static readonly HouseStyle _style = new(Plaster.Orange, IronBlock)
    {
        Windows = WindowShape.Wide, RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Floor = BirchPlanks,
        Plinth = IronBlock, Light = SeaLantern,
        Ceiling = IronBlock, InnerWall = Mix.Panelled(Plaster.Cyan, Plaster.LightBlue), HasPaintings = true,
    };

    /// <summary>
    /// These pieces must stay above _laboratory, which copies _iceCores while the static fields are
    /// initialised in textual order.
    /// </summary>
    private static readonly Piece
        _iceBlocks = Row(PackedIce, Ice).Under(SnowBlock),
        _drums = Row(Plaster.Red, Plaster.Blue).Under(Plaster.Red),
        _furs = Row(Wool.Brown, Wool.White).Under(Wool.LightGray),
        _sledge = Row(SpruceStairs).Behind(NoteBlock).Behind(SpruceSlab),
        _chick = Row(Wool.LightGray).Under(Wool.Black),
        _iceCores = Row(IronBlock, IronBlock, IronBlock).Under(Ice, FrostedIce, PackedIce);

    /// <summary>
    /// The numbers are weights that add up to 12. Air has 5 of them, so the ring of belongings in
    /// an igloo is broken by many gaps.
    /// </summary>
    private static readonly Mix _household =
        new((Cell.Air, 5), (Wool.Brown, 2), (Wool.Red, 1), (NoteBlock, 1), (Bookshelf, 1), (HayBlock, 1), (Furnace, 1));

    private static readonly Furnishing _laboratory = new()
    {
        Once = [Pieces.LabBench, Pieces.Desk], Middle = [_iceCores], Walls = [_iceCores, Pieces.Consoles, Pieces.Ores, Bookshelf],
    };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + ShelfHeight(site, x, z),
            Mix.Patches(16, PackedIce, SnowBlock, SnowBlock, SnowBlock), Mix.Layers(2, PackedIce, Ice, SnowBlock));
        OpenWater(site);
        Penguin(site.At(Middle, Ground, PenguinZ));
        foreach (var (x, z) in _igloos)
            Igloo(site.At(x, Ground, z));
        foreach (var (x, z, height) in _icebergs)
            site.At(x, Feet, z).Crystal(height, Ice, PackedIce);
        Station(site.At(96, Ground, 44));
        Icebreaker(site.At(42, 1, 130, Right));
        Whale(site.At(108, Ground, 104));
        Colony(site);
        // The first two calls give the igloos' side and the station's side their own kinds of
        // clutter; the third mixes plain ice and chicks over nearly the whole map.
        site.ScatterOutside((14, 14, 80, 100), Ground, 70, _sledge, _furs, _iceBlocks, Pieces.Barrels, Pieces.Logs, Cauldron);
        site.ScatterOutside((86, 14, 136, 92), Ground, 60, _drums, Pieces.Crates, Pieces.SolarPanels, IronBlock, _iceBlocks);
        site.ScatterOutside(site.Whole.Grown(-10), Ground, 130, _iceBlocks, _chick, SnowBlock, PackedIce, FrostedIce);
        PolarLights(site);
        site.Enclose(site.Whole);
    }

    /// <summary>Returns the height of the ice cliffs around the bay.</summary>
    private static float ShelfHeight(Site site, int x, int z)
    {
        // The cliff belt varies between 7 and 20 cells in width. Rim values below 0.3 add nothing,
        // which keeps the inner ice at exactly Ground, and the short ramp from 0.3 to 0.6 makes
        // the face steep.
        var width = 7 + 13 * Noise.Wave(x, z, 11);
        return Noise.Ramp(0.3f, 0.6f, site.Rim(x, z, width)) * (5 + 8 * Noise.Hills(x, z, 12));
    }

    /// <summary>Clears the channel that the ship has broken, with floes in it.</summary>
    private static void OpenWater(Site site)
    {
        // Only columns whose top is exactly Ground are considered, so the cliffs are never turned
        // into water.
        foreach (var (x, z) in new Plot(16, 94, 132, 144).Cells.Where(cell => site.TopOf(cell.X, cell.Z) == Ground))
        {
            // The threshold wavers between 0.85 and 1.15 of an ellipse around (80, 120), which
            // gives the bay a ragged shore. Inside it, a finer noise of 0.62 or more leaves the
            // ice standing as floes.
            var isBay = float.Hypot((x - 80) / 48f, (z - 120) / 22f) < 0.85f + 0.3f * Noise.Wave(x, z, 7);
            if (isBay && Noise.Wave(x, z, 4.5f, 3) < 0.62f)
                site.Column(x, z, Ground - 1, Ground, Water);
        }
    }

    private static void Penguin(Site site)
    {
        const int Chin = 21, Eyes = 26;
        var plumage = new Mix((x, y, z) =>
        {
            // The front is z < 0. The breast narrows with the square of the height, from 7 cells
            // on each side at the foot to 3 at the chin, since 7.5 - 441 / 110 is about 3.5. Its
            // top three rows, 19 to 21, are yellow.
            var isBreast = z < 0 && y <= Chin && Math.Abs(x) < 7.5f - y * y / 110f;
            return !isBreast ? Plaster.Black : y > Chin - 3 ? Plaster.Yellow : Plaster.White;
        });
        Piece[] larder = [_iceBlocks, Pieces.Barrels, Cauldron, Trades.SweetJars], nest = [_chick, Pieces.Hay, _furs, BoneBlock];
        var lining = Mix.Panelled(PackedIce, SnowBlock);
        new Lathe(30, 8.4f, 10.4f, 10.4f, 10, 9.2f, 8, 6.6f, 5.8f, 6.2f, 5.6f, 2.6f) { Lining = lining }
            .Build(site, plumage).Inhabit(site, BirchPlanks, BlockSet.Quartz, larder, nest, [Bookshelf, _furs, JukeBox]);
        foreach (var half in new[] { site, site.Mirrored() })
        {
            half.Ball(5, 1, -10, 2.8f, 1.3f, 4, Plaster.Orange);
            // The black pupil lies within the white block of the eye, so it has to be written
            // second.
            half.Fill(2, Eyes - 1, -6, 3, Eyes + 1, -4, Plaster.White).Column(2, -6, Eyes - 1, Eyes, CoalBlock);
            // Ten overlapping balls form a flipper: each is 0.8 further out, one lower and a
            // little thinner than the one before, from height 19 down to 10.
            for (var drop = 0; drop < 10; drop++)
                half.Ball(8 + drop * 0.8f, 19 - drop, 0, 1.4f, 1.4f, 3.4f - drop * 0.2f, Plaster.Black);
        }
        site.Fill(-1, Eyes - 3, -8, 1, Eyes - 2, -5, Plaster.Orange).Fill(0, Eyes - 3, -10, 0, Eyes - 3, -9, Plaster.Orange);
    }

    private static void Igloo(Site site)
    {
        const float Radius = 7.9f;
        site.Disc(0, 0, 0, 0, Radius, BirchPlanks).Dome(0, 1, 0, Radius, 7.5f, Mix.Layers(1, SnowBlock, Quartz), isHollow: true);
        site.Ring(0, 0, 1, 1, 6.9f, _household);
        // Turning the site about the centre before stepping 6 outward lets the same tunnel serve
        // both sides. The tunnels follow the dome and the ring of belongings, which would
        // otherwise wall them up.
        foreach (var side in new[] { Backward, Right })
            site.At(0, 1, 0, side).At(0, 0, 6).Vault(2.9f, 3.9f, 5, PackedIce).Put(0, 3, 4, SeaLantern);
        foreach (var (x, z) in Plot.Around(0, 0, 3).Corners)
            site.Put(x, 0, z, SeaLantern).Put(x, 5, z, SeaLantern);
        site.Put(0, 0, 0, Glowstone).Put(0, 1, 0, Cauldron).Bed(-4, 1, 0, Forward).Put(0, 5, 0, Torch);
        site.Scatter(Plot.Around(0, 0, 5), 0, 8, _furs, Furnace, CraftingTable, HayBlock, Pumpkin, Ice);
    }

    private static void Station(Site site)
    {
        const int Radome = 18;
        // The station is built from its corner rather than centred, so the mast, the flag and the
        // vehicles below are placed by offsets from that corner and have to follow any change of
        // the plan.
        new House(_style,
            "ttt...mmm ttt...mmm ##hhhhh## aaa.h.ggg aaa.h.ggg aaa...ggg",
            "bbB...wkk bbB...ddd ##hhhhh## lll._.ooo lll._.ooo lll...ooo",
            "___...___ ___...___ ##_____## ___...___ ___...___ ___...___")
            .With('a', _laboratory).Entrance(Backward, 1, 4, 7).Entrance(Forward, 1, 4, 7).Entrance(Left, 1).Build(site);
        // The lattice ends at 15, inside the ball, which reaches down to about 13, so no gap shows
        // between mast and dome.
        site.Lattice((28, 3, 32, 7), 11, Radome - 3, IronBlock).Ball(30, Radome, 5, 4.6f, 4.6f, 4.6f, Quartz);
        site.Column(6, 20, 11, 26, IronBars).Fill(7, 24, 20, 11, 26, 20, Mix.Layers(1, Wool.Blue, Wool.White));
        site.At(4, 1, -10, Left).FarmTractor(Plaster.Red);
        site.At(24, 1, -14).RescueHelicopter(Plaster.Yellow);
    }

    private static void Icebreaker(Site site)
    {
        // The site's origin is at world height 1, so heights here are one less than in the world:
        // Ground - 1 is the level of the ice and Ground is where feet stand.
        const int Deck = 6, Beam = 9;
        new ShipHull(62, Beam, Deck) { Sides = Plaster.Red, Deck = Plaster.Green, Rail = IronBars }.Build(site);
        var bridge = _style with { Wall = Mix.Panelled(Plaster.Blue, Plaster.White), Glazing = StainedPane.Blue };
        new House(bridge, "##t khh mmm mmm", "##w bhh bhl Bhl", "##o ooo ___ ___")
            .Entrance(Backward, 1).Entrance(Forward, 2).BuildCentred(site.At(0, Deck, 14));
        site.Disc(0, 26, Deck + 16, Deck + 21, 2.3f, Mix.Layers(2, Plaster.Yellow, Plaster.Black));
        foreach (var board in new[] { site, site.Mirrored() })
        {
            // The ship lies in the channel, so each gangway gets its own snow floe. Four steps
            // then climb from x = 13, height 3, to x = 10 at Deck, where the side of the ship has
            // been opened.
            board.Floor((Beam + 1, 29, Beam + 7, 37), Ground - 1, SnowBlock).Clear(Beam - 1, Deck + 1, 32, Beam, Deck + 1, 34);
            board.Flight(Beam + 4, Ground, 32, Deck - Ground + 1, 3, Left, SpruceStairs, SprucePlanks);
        }
        site.Scatter((-7, 2, 7, 52), Deck, 16, _drums, Pieces.Crates, Pieces.Barrels, CoalBlock);
    }

    private static void Whale(Site site)
    {
        // The bodies are centred at ice level, so only their upper halves rise above it. The tail
        // climbs at x = 17 and 18, and its flukes are spread by the large z radius.
        site.Dome(0, 0, 0, 6.4f, 5, Plaster.Blue).Ball(6, 0, 0, 9, 4, 5, Plaster.Blue).Put(-4, 2, -4, Plaster.White);
        site.Ball(17, 3, 0, 2, 5, 2, Plaster.Blue).Ball(18, 8, 0, 1.4f, 1.6f, 6, Plaster.Blue);
        site.Column(0, 0, 6, 10, StainedGlass.LightBlue).Ring(0, 0, 11, 11, 2.3f, StainedGlass.White);
    }

    private static void Colony(Site site)
    {
        // The condition leaves a lane nine cells wide, x from 70 to 78, in front of the giant
        // penguin. In each bird the white column replaces the middle of the black front, so it
        // comes after the fill.
        site.Grove((56, 58, 94, 98), 9, SnowBlock, (bird, _) =>
        {
            bird.Fill(-1, 0, 0, 1, 2, 1, Wool.Black).Column(0, 0, 0, 2, Wool.White).Fill(0, 3, 0, 0, 3, 1, Wool.Black);
            bird.Put(0, 3, -1, AcaciaSlab).Put(-1, 0, -1, AcaciaSlab).Put(1, 0, -1, AcaciaSlab);
        }, where: (x, _) => Math.Abs(x - Middle) > 4);
    }

    private static void PolarLights(Site site)
    {
        MapBlock[] glow = [StainedGlass.Lime, StainedGlass.Lime, StainedGlass.Cyan, StainedGlass.Cyan, StainedGlass.Magenta];
        for (var x = 2; x < site.Size.X - 2; x++)
        {
            // The casts cut towards zero, so the hem runs between 25 and 29. At x = 20 it is 27,
            // with z = 120. Both waves are shallow enough that neighbouring columns differ by at
            // most one cell, which keeps the curtain unbroken.
            var (hem, z) = (27 + (int)(2.9f * MathF.Sin(x / 7f)), 112 + (int)(9 * MathF.Sin(x / 13f)));
            foreach (var (row, glass) in glow.Index())
                site[x, hem + row, z] = glass;
        }
    }
}
