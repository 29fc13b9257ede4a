/*
 * Draws the ground tiles on a canvas of 64 by 64 units. All maps a tile's name to an action that
 * paints the tile it is given, mostly through a helper for a kind of surface, such as Turf,
 * Ripples or Frozen. A helper first fills the tile and then adds details, so later steps cover
 * earlier ones; Overgrown and Stars instead expect a tile that is already filled. Positions come
 * from fixed tables, formulas or fixed numbers passed to the drawing calls.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>Earth, sand, snow and ice.</summary>
internal static class GroundPictures
{
    /// <summary>
    /// Used for the top and the side of the block alike, so a change keeps the two matching.
    /// </summary>
    private static readonly Pigment _podzol = "#7A5326";
    private static readonly Pigment _mycelium = "#8E7A94";
    private static readonly Pigment _path = "#C7A45A";
    private static readonly Pigment _ice = "#9FCDF5";

    /// <summary>
    /// An action returns nothing, so the tile that a helper returns is dropped here. The drawing
    /// has to happen in the tile passed in, and returning it merely allows calls to be chained.
    /// </summary>
    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["dirt"] = tile => Earth(tile),
        ["coarse_dirt"] = tile => Earth(tile).Stains(5, 4, 4, 0.22f, "#A5896C").Stains(8, 4, 4, 0.1f, "#C0A78A"),
        ["grass_top"] = tile => Turf(tile, Grass),
        ["grass_side"] = tile => Overgrown(Earth(tile), Grass),
        ["dirt_podzol_top"] = tile => Litter(tile, _podzol),
        ["dirt_podzol_side"] = tile => Overgrown(Earth(tile), _podzol),
        ["mycelium_top"] = tile => Turf(tile, _mycelium).Flecks(8, 16, 3, 3, 1),
        ["mycelium_side"] = tile => Overgrown(Earth(tile), _mycelium),
        ["grass_path_top"] = tile => Trodden(tile),
        ["grass_path_side"] = tile => Overgrown(Earth(tile), _path),
        ["soul_sand"] = tile => Furrows(tile, "#5D4430"),
        ["sand"] = tile => Ripples(tile, Sand),
        ["red_sand"] = tile => Ripples(tile, "#C9703A"),
        ["gravel"] = tile => tile.Fill("#6E6A69")
            .Cells(3, 8, 8, 0.6f, i => (i * 7 % 5) switch { 0 => "#A39C97", 1 => "#7F7A78", 2 => "#8D7F74", _ => "#918C8A" }, 2),
        ["clay"] = tile => tile.Fill(new Pigment(0x9A, 0xA5, 0xB4).Soft).Patches(4, 4, 8, 0.25f, -1).Patches(9, 4, 8, 0.2f, 1),
        ["snow"] = tile => tile.Fill(Snow with { Contrast = 0.4f }).Flecks(2, 16, 6, 2, -1).Flecks(5, 16, 4, 2, -1),
        ["ice"] = tile => Frozen(tile, _ice),
        ["ice_packed"] = tile => Frozen(tile, "#7FA9EA").Cells(3, 3, 3, 0.8f, _ => "#86B0EE", 2, 2),
        ["frosted_ice_0"] = tile => Stars(tile.Fill("#B4DBF7").Patches(4, 3, 3, 0.2f, 1)),
        ["netherrack"] = tile => tile.Fill("#5E2325")
            .Cells(8, 5, 6, 0.7f, i => i % 3 == 0 ? "#8F3A39" : "#7E3030", 2.5f, 0.9f, 0.9f),
        ["magma"] = tile => tile.Fill("#FFA32B").Patches(3, 5, 5, 0.3f, 1)
            .Cells(6, 4, 4, 1.7f, i => i % 4 == 0 ? "#6B2C20" : "#4C2420", 2.5f, 0.8f, 0.9f),
        ["end_stone"] = tile => Craters(tile, "#DFDDA4"),
        ["glowstone"] = tile => tile.Fill("#8C5B24").Cells(4, 5, 5, 0.9f, i => i % 3 == 0 ? "#FFE9A0" : "#F6B84B", 3, 0.6f, 0.9f),
        ["slime"] = tile => tile.Fill("#7CC764").Rim(4).Raise(Shape.Box(14, 14, 36, 36, 5), "#5DAE4B", 4)
            .Draw(Shape.Box(20, 20, 8, 6, 2), "#5DAE4B", 2),
        ["sponge"] = tile => Holes(tile, "#D9C84A"),
        ["sponge_wet"] = tile => Holes(tile, "#9BA04A").Flecks(6, 16, 2, 4, 1),
    };

    /// <summary>
    /// Also the ground beneath every Overgrown side, so a change here shows on grass, podzol,
    /// mycelium and path blocks as well as on dirt.
    /// </summary>
    public static Tile Earth(Tile tile) =>
        tile.Fill(Dirt with { Contrast = 0.8f }).Patches(11, 6, 6, 0.2f, -1).Flecks(2, 16, 4, 3, 1).Flecks(9, 16, 3, 3, -1)
            .Flecks(13, 32, 3, 2, -2);

    private static Tile Turf(Tile tile, Pigment ink)
    {
        // This sets the contrast outright, whereas Soft multiplies the one the pigment has.
        tile.Fill(ink with { Contrast = 0.85f }).Patches(7, 6, 6, 0.13f, -1);
        return tile.Flecks(1, 8, 2, 5, 1).Flecks(2, 8, 2, 4, -1).Flecks(3, 16, 2, 3, 2);
    }

    /// <summary>What grows on top hangs over the edge in uneven tufts and throws a shadow.</summary>
    private static Tile Overgrown(Tile tile, Pigment ink)
    {
        // One length for each column 4 units wide. Sixteen of them span the 64 units, so a shorter
        // list would leave bare earth on the right.
        int[] tufts = [15, 21, 17, 12, 19, 24, 16, 13, 18, 22, 14, 17, 23, 15, 12, 20];
        // The shadow has to come before the tuft. For a length of 15 it covers 11 to 18, and the
        // tuft then hides all but the 3 units below its end.
        for (var i = 0; i < tufts.Length; i++)
            tile.Shade(Shape.Box(i * 4, tufts[i] - 4, 4, 7), -1);
        for (var i = 0; i < tufts.Length; i++)
        {
            tile.Draw(Shape.Box(i * 4, 0, 4, tufts[i]), ink);
            // The last 3 units of the tuft are darker, which sets its tip off from the earth.
            tile.Draw(Shape.Box(i * 4, tufts[i] - 3, 4, 3), ink, -1);
            // A blade half a column wide, starting between 3 and 9. Column 4 gives 20 % 7 + 3 = 9
            // and ends at 13, above the dark tip that begins at 16. Shorter tufts could break
            // this.
            tile.Draw(Shape.Box(i * 4, i * 5 % 7 + 3, 2, 4), ink, i % 3 == 0 ? -1 : 1);
        }
        return tile.Draw(Shape.Box(0, 0, 64, 2), ink, 1);
    }

    private static Tile Litter(Tile tile, Pigment ink)
    {
        tile.Fill(ink).Patches(3, 6, 6, 0.25f, -1);
        var dice = new Dice(6);
        for (var i = 0; i < 16; i++)
        {
            // One leaf for each cell of 16 units. Its middle keeps 3 units from the cell's edges,
            // but a leaf reaches up to 5, so it may overlap the next cell. Half a turn is enough,
            // as an oval looks the same after 180 degrees.
            var (x, y, turn) = (i % 4 * 16 + dice.Between(3, 13), i / 4 * 16 + dice.Between(3, 13), dice.Between(0, 180));
            tile.Raise(Shape.Oval(x, y, 5, 2.2f, turn), i % 3 == 0 ? "#B07A35" : "#94652D", 2);
        }
        return tile;
    }

    private static Tile Trodden(Tile tile) => tile.Fill(_path).Flecks(4, 16, 6, 2, 1).Flecks(7, 16, 5, 3, -1)
        .Flecks(9, 16, 4, 2, -1).Rim(2);

    private static Tile Furrows(Tile tile, Pigment ink)
    {
        tile.Fill(ink);
        for (var row = 0; row < 4; row++)
        {
            for (var x = 0; x < 64; x++)
            {
                // The wave repeats every 32 units, so it fits twice and the left and right edges
                // of the tile meet. Each row is shifted by 0.37 of a wave. At x = 8 in row 0 the
                // sine is 1, and 1.5 rounds to 2.
                var bend = (int)MathF.Round(1.5f * MathF.Sin((x / 32f + row * 0.37f) * MathF.Tau));
                var top = row * 16 + bend;
                // Each furrow has a light crest of 2 units and a dark trough from 8 to 13. The
                // part from 11 to 13 is shaded twice.
                tile.Shade(Shape.Box(x, top, 1, 2), 1).Shade(Shape.Box(x, top + 8, 1, 5), -1)
                    .Shade(Shape.Box(x, top + 11, 1, 2), -1);
            }
        }
        return tile.Flecks(5, 16, 3, 2, 1).Flecks(6, 16, 3, 2, -1);
    }

    /// <summary>
    /// A hex string arrives with contrast 1, so Soft makes it 0.6 and keeps the ripples faint.
    /// </summary>
    private static Tile Ripples(Tile tile, Pigment ink) => tile.Fill(ink.Soft).Patches(5, 3, 8, 0.2f, -1)
        .Flecks(2, 16, 7, 1, 1).Flecks(3, 16, 6, 1, -1).Flecks(4, 16, 2, 2, -1);

    private static Tile Frozen(Tile tile, Pigment ink)
    {
        tile.Fill(ink.Soft);
        // Streaks rise to the right at 45 degrees: the first runs from (6, 26) to (24, 8). They
        // use the full ink, not the soft one, to stand out from the ground.
        foreach (var (x, y, length) in new[] { (6, 26, 18), (12, 27, 9), (38, 56, 20), (44, 57, 10), (44, 20, 12) })
            tile.Draw(Shape.Line(x, y, x + length, y - length, 2), ink, 2);
        return tile.Draw(Shape.Line(10, 56, 18, 48, 2), ink, -1);
    }

    private static Tile Stars(Tile tile)
    {
        foreach (var (x, y, size) in new[] { (17, 18, 11), (49, 44, 12), (48, 11, 6), (14, 50, 7) })
        {
            for (var i = 0; i < 3; i++)
            {
                // Three lines through the middle, 60 degrees apart, make a star with six arms.
                var (dx, dy) = (size * MathF.Cos(i * MathF.PI / 3), size * MathF.Sin(i * MathF.PI / 3));
                tile.Draw(Shape.Line(x - dx, y - dy, x + dx, y + dy, 1.8f), Snow);
            }
        }
        return tile;
    }

    private static Tile Craters(Tile tile, Pigment ink)
    {
        tile.Fill(ink.Soft).Patches(4, 5, 5, 0.2f, -1);
        foreach (var (x, y, size) in new[] { (12, 13, 6), (42, 10, 4), (30, 30, 7), (56, 36, 5), (10, 46, 5), (40, 54, 6),
            (58, 60, 3), (24, 60, 3) })
        {
            // The floor is drawn before Press works on the same oval, so the pressing acts on the
            // floor and is not painted over.
            tile.Draw(Shape.Oval(x, y, size, size * 0.8f), ink, -1).Press(Shape.Oval(x, y, size, size * 0.8f), 2.2f);
        }
        return tile;
    }

    private static Tile Holes(Tile tile, Pigment ink)
    {
        tile.Fill(ink).Patches(4, 5, 5, 0.2f, 1);
        foreach (var (x, y, size) in new[] { (10, 10, 5), (30, 7, 3), (50, 14, 6), (22, 26, 4), (40, 32, 5), (8, 38, 4),
            (58, 36, 3), (26, 48, 6), (48, 53, 4), (10, 58, 3), (38, 18, 2), (62, 58, 2) })
        {
            // The light strip lies on the lowest 2 units of the hole. For (10, 10, 5) the hole
            // spans 5 to 15 and the strip 13 to 15.
            tile.Draw(Shape.Box(x - size, y - size, size * 2, size * 2, size * 0.7f), ink, -2)
                .Shade(Shape.Box(x - size, y + size - 2, size * 2, 2, 1), 1);
        }
        return tile;
    }
}
