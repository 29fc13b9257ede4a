/*
 * Defines a lakeside holiday map. Plan passes Build on as a callback, and Build then puts land,
 * pond, lodge, deck, sauna, camp and plants onto one shared Site in that order. Where two steps
 * write the same cell the later block stays, so big solid shapes come first and scattered details
 * last. Lodge gets a Site moved to its own origin, while DeckAndJetty and Camp start from map
 * coordinates.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A steep red A-frame on a forest lake, with a sun deck, a sauna, a jetty and a camp around a fire.</summary>
internal static class VacationHouseMap
{
    private const int Ground = 3, Feet = Ground + 1, Middle = 30, FrontZ = 35;

    public static readonly MapPlan Plan = new(MapLayouts.Named("VacationHouse"), Build)
    {
        Decor = Decor.Flowers(Lilac, PlainChair),
        Start = (new(Middle - 0.5f, Feet, 10.5f), new(-16, 0)),
        IconView = (new(42, 13, -3), new(28, 12, 38)),
    };

    private static readonly Plot _deck = (18, 26, 43, FrontZ), _jetty = (29, 9, 31, 26), _camp = (3, 6, 16, 32);

    /// <summary>
    /// The flat roof suits the lodge because Lodge raises the steep red one itself; the sauna
    /// copies this style and swaps in a gable.
    /// </summary>
    private static readonly HouseStyle _style = new(BirchPlanks, DarkOakWood)
    {
        Windows = WindowShape.Full, RoofShape = RoofShape.Flat, Roofing = BlockSet.Birch, Plinth = Cobblestone,
        InnerWall = Mix.Panelled(SprucePlanks, BirchPlanks), Ceiling = JunglePlanks, Deck = JunglePlanks, Door = SpruceDoor,
        Rug = (Carpet.Green, Carpet.White), HasPaintings = true,
    };

    private static readonly Piece
        _rucksacks = Row(Wool.Green, Wool.Orange),
        _coolBox = Row(Plaster.LightBlue).Under(QuartzSlab),
        _picnic = Row(OakWood, OakWood).Under(Cake, Melon);

    private static readonly Furnishing
        _games = Furnishings.Living with
        {
            Once = [Trades.Speakers],
            Middle = [Row(Wool.Green, Wool.Green, Wool.Green)],
            HasRug = false,
            Walls = [_rucksacks, Trades.Teddy, Pieces.Bookcase, JukeBox],
        },
        _sauna = new()
        {
            Once = [Pieces.Stove], Middle = [Row(Cobblestone, Magma)], Density = 0.9f,
            Walls = [Row(BirchSlab, BirchSlab), Cauldron, Pieces.Logs, Sponge, Wool.White],
        };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 5) * 3 * Noise.Ramp(14, 30, z), Grass, Dirt);
        site.Pond(36, Ground, 12, 17, 10, Sand);
        Lodge(site.At(Middle, Ground, FrontZ));
        DeckAndJetty(site);
        new House(_style with { Wall = SprucePlanks, Windows = WindowShape.Small, RoofShape = RoofShape.GableZ }, "aa aa aa")
            .With('a', _sauna).Entrance(Backward, 1).Entrance(Forward, 0).Build(site.At(3, Ground, 38));
        Camp(site);
        site.Firs(4, Grass, (x, z) => site.Whole.DepthOf(x, z) < 7 && (z > 24 || x < 4));
        site.ScatterOutside(site.Whole.Grown(-3), Ground, 34, Pieces.Logs, OakLeaves, MossyCobblestone, RedMushroomBlock,
            OakWood);
        site.Scatter(site.Whole, 0.1f, new Mix((Fern, 4), (RedMushroom, 1), (BlueOrchid, 1))).Enclose(site.Whole);
    }

    private static void Lodge(Site site)
    {
        const int HalfWidth = 17, Ridge = 23, Length = 24;
        for (var x = -HalfWidth; x <= HalfWidth; x++)
        {
            // Falls by five rows in four columns: x = 0, 1, 2, 3, 4 gives 23, 22, 21, 20, 18. The
            // red skin is two rows thick because a single row would leave a gap in the overhang at
            // each double step, as between 20 and 18.
            var top = Ridge - Math.Abs(x) * 5 / 4;
            site.Fill(x, 0, 0, x, top, Length, BirchPlanks).Fill(x, top - 1, -2, x, top, Length + 1, Plaster.Red);
            site.Column(x, -3, top - 1, top, Quartz);
        }
        // Comes after the solid planks of the loop, which would otherwise fill the rooms again.
        // The lettered part of the rows narrows from six to four to two cells per storey to stay
        // under the slope.
        new House(_style,
            "tt##ww tthhgg kkhhyy kkllyy ddllll ddllll", ".b##B. .bhhB. .whhB. .aaaa. .aaaa. .____.",
            "..##.. ..hh.. ..bb.. ..oo.. ..oo.. ..oo..")
            .With('a', _games).Entrance(Backward, 1, 3).Entrance(Forward, 0, 5).BuildCentred(site);
        // The chain stays at row 18, so the chimney runs from 18 - 2 = 16, right on the roof at x
        // = 7 (23 - 8 = 15), to 24, one row above the ridge.
        site.At(0, 18, 0).Tube(1.5f, 1, Glowstone).Fill(5, -2, 12, 7, 6, 14, Cobblestone).Ball(6, 8, 14, 2, 1, 2, Wool.White);
    }

    private static void DeckAndJetty(Site site)
    {
        site.Floor(_deck with { Z2 = FrontZ - 1 }, Ground, JunglePlanks).Floor(_jetty, Ground, SprucePlanks);
        site.Floor(_jetty, Feet, Cell.Air).Pool((37, 27, 42, 31), Ground, DarkOakPlanks).Parasol(21, Feet, 28, Wool.Yellow);
        for (var z = _jetty.Z1; z < _jetty.Z2; z += 8)
            site.LampPost(_jetty.X2 + 1, Ground, z, 3, SpruceWood, Lamp, SpruceSlab);
        site.At(36, Ground, 12).Dinghy(Plaster.Yellow);
        site.At(22, Ground, 6).Dinghy(Plaster.White, Wool.Cyan);
        site.Scatter(_deck, Ground, 9, Pieces.Deckchair, Grill, _coolBox, _picnic, Pieces.Shrub);
    }

    private static void Camp(Site site)
    {
        var fire = site.At(11, Ground, 20).Disc(0, 0, 0, 0, 4.4f, CoarseDirt).Ring(0, 0, 1, 1, 1.5f, CobblestoneSlab);
        fire.Put(0, 0, 0, Glowstone).Put(0, 1, 0, Cauldron).Fill(-3, 1, -1, -3, 1, 1, OakWood).Fill(3, 1, -1, 3, 1, 1, BirchWood);
        // Each tent is six cells long, z 8 to 13 and 26 to 31, which keeps both off the fire's
        // disc of radius 4.4 around z = 20.
        foreach (var (z, cloth) in new[] { (8, Wool.Orange), (26, Wool.Cyan) })
            site.At(10, Feet, z).Vault(3.4f, 4, 6, cloth).Bed(1, 0, 2, Forward).Put(-2, 0, 3, Lamp);
        site.ScatterOutside(_camp, Ground, 7, _rucksacks, _coolBox, _picnic);
    }
}
