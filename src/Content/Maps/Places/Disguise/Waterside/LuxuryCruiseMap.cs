/*
 * Builds a map that is filled by one ocean liner. Build floods the seabed, raises the hull and
 * then works from a site whose y 0 is the deck and whose z counts from the stern, handing each
 * part its own offset along the ship. AftHouse and ForeHouse share Decks for their storeys and
 * Funnel for what stands on their roofs, while Board runs twice, the second time mirrored, for
 * lifeboats and boarding stairs. Below Build, heights are thus relative to the deck, and the sea
 * lies at a negative y.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>An ocean liner: a theatre aft, a pool with a slide amidships, cabins around an atrium, three red funnels.</summary>
internal static class LuxuryCruiseMap
{
    /// <summary>
    /// Length is measured along z from SternZ, and Beam is half the width: the sides lie at x 23 -
    /// 18 = 5 and 23 + 18 = 41.
    /// </summary>
    private const int Sea = 4, Deck = 11, KeelX = 23, SternZ = 8, Beam = 18, Length = 240;

    /// <summary>The distance of each part of the ship from the stern.</summary>
    private const int AftHouseZ = 20, LidoZ = 82, GolfZ = 113, ForeHouseZ = 132, ForedeckZ = 196;

    /// <summary>
    /// The start follows the constants: z is 8 + 82 - 1.5 = 88.5, just aft of where Lido begins, so
    /// moving LidoZ moves the start too.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("LuxuryCruise"), Build)
    {
        Decor = Decor.Tub(AcaciaPlanks, JungleLeaves, BlueChair),
        Start = (new(KeelX + 0.5f, Deck + 1, SternZ + LidoZ - 1.5f), new(-14, 0)),
        IconView = (new(-32, 32, 262), new(23, 17, 190)),
    };

    private static readonly HouseStyle _style = new(new Mix((_, y, _) => y == 4 ? Plaster.LightBlue : Plaster.White), Quartz)
    {
        HasFoundation = false, Windows = WindowShape.Wide, Glazing = StainedPane.LightBlue, Plinth = Quartz,
        Floor = Mix.Checker(Wool.Blue, Powder.Blue), Deck = JunglePlanks,
        Ceiling = Plaster.White, InnerWall = Mix.Panelled(AcaciaPlanks, Quartz),
        Joinery = BlockSet.Quartz, Door = AcaciaDoor, RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Light = SeaLantern,
        Rug = (Carpet.Yellow, Carpet.Red), HasPaintings = true,
    };

    private static readonly Piece
        _suitcases = Row(Wool.Red, Wool.Black).Under(Wool.Brown),
        _towels = Row(Wool.White, Wool.Yellow).Under(Wool.Blue),
        _buffet = Row(Quartz, PackedIce, Quartz).Under(Cake, Melon, Cake);

    private static readonly Furnishing
        _sunDeck = new()
        {
            Middle = [Pieces.Deckchair, _towels, Pieces.CafeTable, Pieces.Topiary],
            Walls = [Pieces.Shrub, _towels, Wool.Orange], Density = 0.35f,
        },
        _theatre = new()
        {
            Once = [Pieces.Piano, Trades.Speakers], Middle = [Row(RedChair, RedChair, Wool.Red)], Floor = OakPlanks,
            Walls = [Trades.Speakers, Pieces.Showcase, Pieces.ClothStand],
        },
        _atrium = new()
        {
            Once = [Pieces.Piano, Pieces.Till], Middle = [Pieces.Lounge, _suitcases, Pieces.Showcase],
            Walls = [_suitcases, Pieces.Vase, Pieces.Topiary], Floor = Mix.Checker(Quartz, GoldBlock, 2),
        },
        _corridor = new()
        {
            Middle = [_suitcases, Pieces.Lounge, Pieces.Topiary, Pieces.LowBookcase],
            Walls = [_suitcases, _towels, Pieces.Shrub, Bookshelf], Density = 0.45f,
        },
        _restaurant = Furnishings.Dining with { Walls = [_buffet, Pieces.FruitStand, Pieces.Shrub], Floor = BirchPlanks };

    private static void Build(Site site)
    {
        site.Land((_, _) => 0, Sand, Sand).Flood(site.Whole, Sea, Sand);
        // Red reaches one cell above the water. At y 9 a lantern sits at each third z, and the
        // cells between them fail the condition and fall through to blue. The deck edge at y 11 is
        // gold.
        var sides = new Mix((_, y, z) => y switch
        {
            <= Sea + 1 => Plaster.Red,
            Deck - 2 when z % 3 == 0 => SeaLantern,
            Deck => GoldBlock,
            _ => Plaster.Blue,
        });
        new ShipHull(Length, Beam, Deck) { Sides = sides, Deck = JunglePlanks, Rail = GlassPane, Bow = 0.24f }
            .Build(site.At(KeelX, 0, SternZ));
        // From here on y 0 is the deck itself, so things that stand on it start at y 1, while
        // floors and scatter areas are given as 0.
        var deck = site.At(KeelX, Deck, SternZ);
        AftHouse(deck.At(0, 0, AftHouseZ));
        Lido(deck.At(0, 0, LidoZ));
        MiniGolf(deck.At(0, 0, GolfZ));
        ForeHouse(deck.At(0, 0, ForeHouseZ));
        Foredeck(deck.At(0, 0, ForedeckZ));
        Board(deck);
        Board(deck.Mirrored());
        deck.Scatter((-13, 2, 13, AftHouseZ - 2), 0, 16, Pieces.CafeTable, _buffet, Pieces.Deckchair, Pieces.Shrub);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// The 'e' groups are the theatre, and the '^' groups in the second string open the storey
    /// above it. Stage is placed by a fixed offset, not found from the plan, so moving these groups
    /// means moving the stage as well.
    /// </summary>
    private static void AftHouse(Site site)
    {
        Decks(site,
            "iihhh## iihhhww dddhkkk dddhkkk dddhttt dddhmmm hhhhhhh eeeeeee eeeeeee eeeeeee eeeeeee eeeeeee ffhhhrr ##hhhrr",
            "bbhhh## BBhhhww bbhhhbb BBhhhBB bbhhhbb yyyhzzz yyyhzzz hhhhhhh h^^^^^h h^^^^^h h^^^^^h hhhhhhh __hhh__ ##hhh__",
            "__hhh## __fff__ __fff__ __fff__ __fff__ __hhh__ __lll__ __lll__ _______ _______ _______ _______ ....... .......");
        Stage(site.At(0, 1, 17));
        // The factor 3 is the number of strings above, which puts the funnel on the roof.
        // ForeHouse uses 4 for its four storeys.
        Funnel(site.At(0, 3 * _style.StoreyHeight, 38));
    }

    /// <summary>
    /// Builds the stage, which rises into the gallery of the theatre. Players can walk through its curtain to the rooms
    /// behind.
    /// </summary>
    private static void Stage(Site site)
    {
        const int HalfWidth = 9, Top = 7;
        Plot backstage = (-13, 4, 13, 10);
        // Clears two cells of height from in front of the stage to the back wall of the rooms
        // behind. It must come first, because the stage is then built inside the cleared area. The
        // scatter is given y -1, the floor below this site.
        site.Fill(backstage with { Z1 = -2 }, 0, 1, Cell.Air).Scatter(backstage, -1, 12, Pieces.ClothStand, Pieces.Crates);
        site.Fill(-HalfWidth, 0, 0, HalfWidth, 0, 2, BirchSlab);
        // The cleared doorway is three cells wide and three high, and it also removes the slab
        // under the curtain.
        site.Fill(-HalfWidth, 0, 2, HalfWidth, Top, 2, Mix.Stripes(1, Wool.Red, Plaster.Red)).Clear(-1, 0, 2, 1, 2, 2);
        site.Fill(-HalfWidth, Top, 1, HalfWidth, Top, 1, Mix.Stripes(1, GoldBlock, Glowstone));
        site.Place(-4, 0, 1, Backward, Trades.Speakers).Place(6, 0, 1, Backward, Pieces.Piano);
    }

    /// <summary>
    /// The '^' cells of the second and third strings lie above one another, in columns 2 to 4 over
    /// the middle three of the five 'c' groups. They make the atrium a single shaft, so change them
    /// together.
    /// </summary>
    private static void ForeHouse(Site site)
    {
        Decks(site,
            ".llhoo. ##hhhww bbhhhbb BBhhhBB jjjhaaa jjjhaaa ccccccc ccccccc ccccccc ccccccc ccccccc nnnhvvv nnnhvvv hhhhh##",
            ".lllll. ##hhhww bbhhhbb BBhhhBB bbhhhbb BBhhhBB hhhhhhh hh^^^hh hh^^^hh hh^^^hh hhhhhhh dddhfff dddhfff __hhh##",
            "._____. ##hhhww _bbhbb_ _BBhBB_ _bbhbb_ _llhyy_ _hhhhh_ _h^^^h_ _h^^^h_ _h^^^h_ _hhhhh_ _bbhbb_ _BBhBB_ __hhh##",
            "....... ##mmmmm .oohoo. .__h__. .__h__. .__h__. ._____. ._____. ._____. ._____. ._____. .__i__. .__i__. ..__h##");
        Funnel(site.At(0, 4 * _style.StoreyHeight, 38));
        Funnel(site.At(0, 4 * _style.StoreyHeight, 9));
    }

    /// <summary>
    /// Both houses use this one legend and the same doors, so a new meaning for a letter changes
    /// both. The side doors are at 4 and 7, which needs plans of at least eight groups.
    /// </summary>
    private static void Decks(Site site, params string[] decks) => new House(_style, decks)
        .With('_', _sunDeck).With('e', _theatre).With('c', _atrium).With('h', _corridor).With('d', _restaurant)
        .Entrance(Backward, 3).Entrance(Forward, 3).Entrance(Left, 4, 7).Entrance(Right, 4, 7).BuildCentred(site);

    /// <summary>Builds a funnel that leans towards the stern.</summary>
    private static void Funnel(Site site)
    {
        const int Height = 15;
        for (var y = 0; y <= Height; y++)
        {
            // The top three layers, y 13 to 15, are black and y 11 is white. Layer 12 is red
            // again, which makes the white a separate band.
            var paint = y > Height - 3 ? Plaster.Black : y == Height - 4 ? Plaster.White : Plaster.Red;
            // Integer division shifts the funnel one cell towards the stern for every five layers:
            // 0 for y 0 to 4, 1 for y 5 to 9, 2 for y 10 to 14 and 3 at y 15. Two overlapping
            // discs, three cells apart, make it longer along the ship than across.
            site.Disc(0, -y / 5, y, y, 3.9f, paint).Disc(0, 3 - y / 5, y, y, 3.9f, paint);
        }
        site.Ball(0, Height + 5, -7, 2.6f, 2.2f, 5, Wool.White, 0.2f);
    }

    private static void Lido(Site site)
    {
        const int Slide = 10;
        site.Pool((-7, 8, 7, 26), 0, PrismarineBricks);
        var tower = site.At(-12, 0, 22).Floor(Plot.Around(0, 0, 3), Slide, Plaster.Yellow).WindingStairs(Slide, BlockSet.Quartz);
        tower.Awning(Plot.Around(0, 0, 3), Slide + 1, Wool.Orange);
        // The slide starts at x 4, next to the platform that ends at x 3. Step 0 fills y 9 to 10
        // and step 8 fills y 1 to 2 at x 12. Each step is two cells high, so neighbours overlap
        // and leave no hole. With the tower at x -12 it ends at x 0, over the middle of the pool.
        for (var step = 0; step < Slide - 1; step++)
            tower.Fill(4 + step, Slide - 1 - step, -1, 4 + step, Slide - step, 1, Mix.Stripes(1, Plaster.Orange, Plaster.Red));
        for (var z = 8; z < 28; z += 6)
            site.Parasol(13, 1, z, Wool.Cyan).Place(11, 1, z + 2, Left, Pieces.Deckchair);
        site.Palm(-12, 1, 4, 8).Palm(12, 1, 29, 8);
        site.Scatter((-16, -4, 16, 30), 0, 40, _towels, _buffet, Pieces.Deckchair, Sponge, Melon, Pieces.Shrub);
    }

    private static void MiniGolf(Site site)
    {
        Plot course = (-13, 0, 13, 14);
        site.Floor(course, 0, Mix.Patches(4, Sand, Wool.Lime, Wool.Lime, Wool.Green));
        // The shrunken plot gives holes at x -10 and 10 and z 3 and 11, each with a pole beside it
        // and a flag at the top.
        foreach (var (x, z) in course.Grown(-3).Corners)
            site.Put(x, 0, z, CoalBlock).Column(x + 1, z, 1, 3, BirchFence).Put(x + 2, 3, z, Wool.Red);
        site.Scatter(course, 0, 16, Trades.ToyBricks, Pieces.Topiary, RedMushroomBlock, Pumpkin, OakLeaves);
    }

    private static void Foredeck(Site site)
    {
        site.Disc(0, 8, 0, 0, 8.4f, Powder.Green).Ring(0, 8, 0, 0, 8.4f, Plaster.White);
        site.At(0, 1, 9).RescueHelicopter(Plaster.Black);
        site.At(0, 1, 28).Mast(18, 0, Wool.White, Wool.Blue);
        // This covers 184 to 232 from the stern, short of the hull's Length of 240.
        site.Scatter((-15, -12, 15, 36), 0, 34, [_suitcases, IronBlock, .. Pieces.YardClutter]);
    }

    /// <summary>
    /// Builds what both sides of the ship have: lifeboats, and stairs from the sea for players who fell overboard.
    /// </summary>
    private static void Board(Site site)
    {
        // The sea surface as seen from the deck: 4 - 11 = -7.
        const int Water = Sea - Deck;
        foreach (var z in new[] { 44, 58, 138, 151, 164 })
        {
            // The boat is split in colour at its centre, white below y 6 and orange from there up.
            // The iron arm at y 8 lies right on top of it.
            site.Ball(Beam, 6, z, 2.2f, 1.6f, 5.4f, new Mix((_, y, _) => y < 6 ? Plaster.White : Plaster.Orange));
            site.Fill(Beam - 3, 8, z, Beam, 8, z, IronBlock);
        }
        site.Scatter((Beam - 2, AftHouseZ, Beam - 2, ForedeckZ), 0, 18, Wool.Orange, Pieces.Shrub, NoteBlock);
        foreach (var z in new[] { 30, 96, 170 })
        {
            // A platform at sea level carries the stairs, and the landing at deck height begins at
            // z + 7, where the flight ends.
            site.Fill(Beam - 5, Water, z - 3, Beam + 2, Water, z + 9, Quartz).Floor((Beam, z + 7, Beam + 2, z + 9), 0, Quartz);
            // Seven steps rise from y -6 to 0 over z to z + 6. The clearing then opens the rail
            // beside the landing, without which the stairs would end at a barrier.
            site.Flight(Beam + 1, Water + 1, z, -Water, 2, Forward, QuartzStairs, Quartz).Clear(Beam, 1, z + 7, Beam, 1, z + 9);
        }
    }
}
