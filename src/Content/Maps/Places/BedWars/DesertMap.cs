/*
 * Builds the sandstone map for the layout named Desert and offers it as Plan. Build lays the oasis
 * in the middle, then the shrines at the diamond generators, and has Bases call Temple with a site
 * and the wool of a team. All three kinds of island rest on Hanging, which makes the ground at row
 * 0 and the rock below it; the rest is placed on top. Symmetrical things are written for one half
 * and run again on a mirrored site.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Six temples on pyramids that hang upside down, around an oasis that a sphinx guards.</summary>
internal static class DesertMap
{
    /// <summary>
    /// Plan reads this field while the class is initialised, so it has to come first in the text.
    /// </summary>
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("Desert");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(88, 83, 88), new(95, 72, 128)),
    };

    private static readonly Mix _courses = Mix.Layers(1, Sandstone, SmoothSandstone, Sandstone, SmoothSandstone, Plaster.Blue,
        GoldBlock, Sandstone, Sandstone, SmoothSandstone);

    private static readonly Mix _reeds = new((Fern, 3), (TallGrass, 3), (OrangeTulip, 1));

    /// <summary>The ruins of a colonnade. The first two columns carry the gate in front of the sphinx.</summary>
    private static readonly (int X, int Z, int Height)[] _columns =
        [(-7, -19, 5), (1, -19, 5), (-7, -15, 3), (-11, -19, 2), (19, 0, 5), (19, 4, 2), (19, 8, 4), (-2, 19, 5), (3, 19, 3)];

    private static readonly Piece[] _finds =
    [
        Piece.Row(Sandstone, ChiseledSandstone).Under(SandstoneSlab), Piece.Row(Glazed.Orange).Under(PottedCactus),
        Piece.Row(Cactus).Under(Cactus), Piece.Row(SandstoneStairs, Sandstone).Under(Cell.Air, Sandstone), Pieces.Barrels,
    ];

    private static void Build(Site site)
    {
        Oasis(site.At(95, 70, 126));
        site.AtGenerators(_layout.Diamonds, ground =>
        {
            Hanging(ground, Plot.Around(0, 0, 5));
            ground.Shrine(3, ChiseledSandstone, BlockSet.Sandstone, RoofShape.Flat).Cone(0, 0, 6, 3, 2, GoldBlock);
        });
        site.Bases(_layout, Temple).Equip(_layout, SmoothSandstone);
    }

    /// <summary>Builds a pyramid with its point down, whose base is row 0.</summary>
    private static void Hanging(Site site, Plot top)
    {
        // Integer division makes each step two rows high: rows 0 and 1 have the full plot, rows 2
        // and 3 lose one cell on each side, rows 6 and 7 lose three. The loop ends when the
        // shorter side is used up, so a wider top also hangs deeper.
        for (var row = 0; top.Grown(-row / 2) is { Width: > 0, Depth: > 0 } course; row++)
            site.Floor(course, -row, row == 0 ? Sand : _courses);
    }

    private static void Oasis(Site site)
    {
        Hanging(site, Plot.Around(0, 0, 21));
        // The chiselled rim replaces the edge of the sand. The air and the sand one row lower then
        // make a pit one cell deep.
        site.Walls(Plot.Around(0, 0, 21), 0, 0, ChiseledSandstone).Disc(-15, 1, 0, 0, 3.3f, Cell.Air);
        site.Disc(-15, 1, -1, -1, 3.3f, Sand).Disc(1, 11, 1, 1, 3.3f, SmoothSandstone);
        // Mind the order of arguments: Disc, Column and Cone take x and z before the rows, whereas
        // Pond, Put and Fill take x, y, z. The pond comes after the grass so that it is sunk into
        // it.
        site.Disc(11, -11, 0, 0, 8, Grass).Pond(11, 0, -11, 4.5f, 4.5f, Grass).Disc(-11, 13, 0, 0, 7, Grass);
        site.Pond(-11, 0, 13, 4, 3.5f, Grass);
        // Heights vary with x: 17 gives 8 + 37 % 4 = 9 and -17 gives 8 + 3 = 11. Adding 20 keeps
        // the remainder from going negative for x down to -20.
        foreach (var (x, z) in new[] { (17, -15), (6, -17), (17, -5), (-17, 10), (-6, 17), (-15, 18) })
            site.Palm(x, 1, z, 8 + (x + 20) % 4);
        Obelisk(site.At(-16, 1, -16), 16);
        Obelisk(site.At(16, 1, 16), 16);
        // The figure is modelled looking along positive z, so it is turned backward to face the
        // gate. Its x of -3 is midway between the gate's columns at -7 and 1.
        Sphinx(site.At(-3, 1, 6, Backward));
        site.Floor((-5, -20, -1, -14), 0, Mix.Checker(SmoothSandstone, Terracotta.Orange));
        // Columns higher than 4 get a blue capital, and shorter ones a slab, as if broken off.
        foreach (var (x, z, height) in _columns)
            site.Column(x, z, 1, height, ChiseledSandstone).Put(x, height + 1, z, height > 4 ? Plaster.Cyan : SandstoneSlab);
        // The beam lies in row 7, on columns of 5 and capitals in row 6. If the height of the
        // first two columns changes, this row must follow.
        site.Fill(-7, 7, -19, 1, 7, -19, SmoothSandstone).Put(-3, 7, -19, GoldBlock);
        site.At(8, 1, 17).Stall(Wool.Red, 3).Awning((-19, -10, -14, -6), 1, Wool.Blue);
        site.Place(-18, 1, -9, Forward, Pieces.Treasure);
        Camel(site.At(8, 1, -2));
        site.ScatterOutside(Plot.Around(0, 0, 19), 0, 16, _finds).Scatter(Plot.Around(0, 0, 20), 0.12f, _reeds);
    }

    private static void Sphinx(Site site)
    {
        var stripes = Mix.Layers(1, GoldBlock, Plaster.Blue);
        site.Fill(-3, 0, 0, 3, 4, 9, Sandstone).Fill(-2, 5, 1, 2, 5, 9, SmoothSandstone).Fill(-2, 0, 10, 2, 6, 10, Sandstone);
        site.Fill(-4, 7, 7, 4, 12, 9, stripes).Fill(-3, 13, 7, 3, 13, 10, stripes);
        // The face is set into the striped headdress, so it has to come after it; mouth and eyes
        // then replace cells of the face.
        site.Fill(-2, 7, 8, 2, 12, 11, SmoothSandstone).Column(0, 12, 9, 10, SandstoneWall);
        site.Fill(-1, 8, 11, 1, 8, 11, Terracotta.Red).Column(0, 11, 5, 6, GoldBlock);
        // Only the parts off the centre line are built twice. The eye at x 1 and 2 appears again
        // at -1 and -2.
        foreach (var half in new[] { site, site.Mirrored() })
        {
            half.Fill(2, 0, 10, 3, 1, 14, Sandstone).Fill(4, 0, 0, 4, 2, 4, Sandstone).Put(1, 11, 11, CoalBlock);
            half.Put(2, 11, 11, Quartz).Fill(3, 5, 9, 3, 8, 10, stripes);
        }
    }

    private static void Camel(Site site)
    {
        foreach (var (x, z) in new Plot(0, 0, 1, 4).Corners)
            site.Column(x, z, 0, 1, JungleFence);
        // The saddle cloth replaces the top of the back in row 3 and rises one row above it.
        site.Fill(0, 2, 0, 1, 3, 4, HardenedClay).Fill(0, 3, 1, 1, 4, 2, Mix.Layers(1, Wool.Red, Wool.Yellow));
        site.Fill(0, 3, 5, 1, 5, 5, HardenedClay).Fill(0, 5, 6, 1, 5, 6, HardenedClay);
    }

    /// <summary>
    /// The height is the row of the gold tip, not the number of rows. With 16, the foot fills rows
    /// 0 and 1, the shaft 2 to 15 and the tip 16; a shaft needs a height of at least 3.
    /// </summary>
    private static void Obelisk(Site site, int height) => site
        .Fill(-1, 0, -1, 2, 1, 2, Sandstone).Fill(0, 2, 0, 1, height - 1, 1, Mix.Layers(1, ChiseledSandstone, SmoothSandstone))
        .Fill(0, height, 0, 1, height, 1, GoldBlock);

    /// <summary>
    /// Builds the temple of a team. The shop keepers stand in a hall of columns behind two pylons, the generator at its far
    /// end.
    /// </summary>
    private static void Temple(Site site, MapBlock wool)
    {
        // The hall's floor is row 1, on top of the sand in row 0, and its roof is row 7. This
        // leaves rows 2 to 6 for walls, columns and furniture.
        Plot hall = (-6, -20, 6, -5);
        Hanging(site, (-9, -21, 9, 5));
        site.Floor(hall, 1, Mix.Checker(SmoothSandstone, Terracotta.White)).Floor(hall, 7, Sandstone);
        site.Walls(hall, 8, 8, SandstoneSlab).Fill(-6, 2, -20, 6, 6, -20, Mix.Layers(1, ChiseledSandstone, Sandstone, wool));
        foreach (var half in new[] { site, site.Mirrored() })
        {
            // Gives columns at z -17, -13 and -9. The next would be at -5, where the pylons stand.
            // The glowstone replaces a cell of the roof and so must follow it.
            for (var z = -17; z < -5; z += 4)
                half.Column(6, z, 2, 5, ChiseledSandstone).Put(6, 6, z, Plaster.Cyan).Put(2, 7, z, Glowstone);
            half.Fill(3, 1, -5, 8, 6, -4, Sandstone).Fill(3, 7, -5, 7, 10, -4, SmoothSandstone);
            half.Fill(3, 11, -5, 7, 11, -4, SandstoneSlab).Column(5, -3, 3, 9, wool);
            half.Put(7, 1, 3, ChiseledSandstone).Put(7, 2, 3, Netherrack).Put(7, 3, 3, Fire);
            half.Place(5, 2, -19, Forward, Pieces.Vase);
            half.Place(5, 2, -16, Left, Piece.Row(GoldBlock, LapisBlock, GoldBlock)).Put(5, 2, -11, Cauldron);
            half.Put(5, 2, -12, HayBlock).Put(3, 5, -11, Torch);
        }
        // The pylons leave x -2 to 2 open, and this gold beam closes the gap above the entrance.
        site.Rug(-1, 2, -16, 1, -6, Carpet.Blue, Carpet.Yellow).Fill(-2, 7, -4, 2, 7, -4, GoldBlock);
    }
}
