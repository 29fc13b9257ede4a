/*
 * Builds a bed wars map around a giant hollow toadstool at (98, 40, 98). Build raises the middle,
 * repeats one description of a quarter on four sides of it, and then has SkyIslands place
 * generator islands and bases. Equip follows Bases, so that its pads and beds cut into finished
 * islands. Glade builds a single base in coordinates that start at the team's bed.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Four houses in toadstools around a forest of giant toadstools.</summary>
internal static class MushroomsMap
{
    /// <summary>
    /// Must stay above Plan: static fields are initialised in the order of the text, and Plan reads
    /// the layout at once.
    /// </summary>
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("Mushrooms");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(70, 60, -16), new(100, 44, 70)),
    };

    private static readonly Mix
        _soil = Mix.Patches(7, Grass, Grass, Mycelium, Mycelium),
        _below = Mix.Patches(5, MossyCobblestone, Stone, Dirt, Dirt, CoarseDirt),
        _undergrowth = new((RedMushroom, 2), (BrownMushroom, 2), (Fern, 3), (Allium, 1));

    /// <summary>
    /// Under names what lies on top of the row, cell by cell: the cake rests on the bone block,
    /// because Cell.Air skips the first cell.
    /// </summary>
    private static readonly Piece[] _parlour =
    [
        Piece.Row(RedMushroomBlock, BoneBlock, RedMushroomBlock).Under(Cell.Air, Cake), Piece.Row(BrownMushroomBlock).Under(PottedFern),
        Piece.Row(Cauldron, BrownMushroomBlock).Under(Cell.Air, RedMushroomBlock), Piece.Row(MossyCobblestone).Under(Glowstone),
    ];

    private static void Build(Site site)
    {
        var middle = site.At(98, 40, 98);
        middle.Island(0, 0, 0, 28, 28, 36, _soil, _below).Island(0, 1, 0, 20, 20, 1, _soil, Dirt);
        middle.Toadstool(0, 2, 0, 15, 16, RedMushroomBlock);
        // The hollow stops at layer 5, so layers 6 and 7 of the stem remain as a ceiling. The
        // passages are cut before the cauldron is put in, because they cross the centre and would
        // remove it.
        middle.Disc(0, 0, 2, 7, 5.4f, BoneBlock).Disc(0, 0, 2, 5, 4.2f, Cell.Air).Clear(-6, 2, -1, 6, 4, 1);
        middle.Clear(-1, 2, -6, 1, 4, 6).Put(0, 2, 0, Cauldron).Put(0, 6, 0, Glowstone);
        foreach (var quarter in Compass.All.Select(side => middle.At(0, 0, 0, side)))
        {
            quarter.Column(3, 2, 2, 3, Bookshelf).Put(2, 2, 3, JackOLantern.Facing(Backward));
            quarter.Chandelier(7, 14, 7, 8, OakFence, Glowstone);
            quarter.Toadstool(17, 1, 16, 8, 6, Spotted(Plaster.Purple)).Toadstool(9, 1, 22, 4, 3.2f, BrownMushroomBlock);
            quarter.Boulder(22, 1, 7, 2, MossyCobblestone);
            quarter.Island(46, 6, 44, 7, 7, 14, _soil, _below).Toadstool(46, 7, 44, 11, 8, Spotted(Plaster.Cyan));
            quarter.Island(64, -10, 62, 5, 5, 10, _soil, _below).Toadstool(64, -9, 62, 7, 5, Spotted(Plaster.Yellow));
        }
        middle.Scatter(Plot.Around(0, 0, 18), 1, 18, _parlour);
        site.AtGenerators(_layout.Diamonds, ground =>
            ground.Island(0, 0, 0, 6.5f, 6.5f, 14, _soil, _below).Toadstool(3, 1, 3, 6, 4.4f, Spotted(Plaster.LightBlue)));
        site.Bases(_layout, Glade).Equip(_layout, MossyStoneBricks).Scatter(site.Whole, 0.14f, _undergrowth);
    }

    /// <summary>
    /// Adding y * 3 shifts the noise sideways from layer to layer, so spots do not run straight up:
    /// x 4 in layer 1 and x 1 in layer 2 both read 7.
    /// </summary>
    private static Mix Spotted(MapBlock cap) => new((x, y, z) => Noise.Wave(x + y * 3, z, 1.8f) > 0.76f ? Wool.White : cap);

    /// <summary>
    /// Builds the base of a team. The generator stands in the stem of a toadstool whose cap has the colour of the team.
    /// </summary>
    private static void Glade(Site site, MapBlock wool)
    {
        site.Island(7, 0, 1, 14, 10, 20, _soil, _below).Path(2, GrassPath, (2, 4), (9, 3), (13, 4));
        var house = site.At(9, 0, -3);
        house.Toadstool(0, 1, 0, 6, 7, Spotted(wool)).Disc(0, 0, 0, 6, 3.9f, BoneBlock).Disc(0, 0, 1, 4, 2.9f, Cell.Air);
        house.Put(0, 5, 0, Glowstone);
        house.Clear(-1, 1, 3, 1, 3, 3).Clear(-3, 1, 0, -3, 2, 0).Fill(3, 2, 0, 3, 3, 0, GlassPane).Put(2, 1, -2, Chest);
        house.Put(-2, 1, -2, CraftingTable).Put(-1, 1, -2, Furnace);
        site.Toadstool(17, 1, 5, 5, 4.2f, BrownMushroomBlock).Toadstool(-4, 1, -3, 3, 2.6f, RedMushroomBlock);
        site.LampPost(6, 1, 7, 2, OakFence, Glowstone, OakSlab);
    }
}
