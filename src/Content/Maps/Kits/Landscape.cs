using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Builds ground, water, woods and islands for a whole map.</summary>
internal static class Landscape
{
    public static readonly Mix
        Rock = Mix.Patches(7, Cobblestone, Andesite, Stone, Stone, Gravel),
        Meadow = new((TallGrass, 9), (Fern, 1), (Dandelion, 2), (Poppy, 2), (OxeyeDaisy, 2), (AzureBluet, 1)),
        Flowers = new((RedTulip, 1), (OrangeTulip, 1), (PinkTulip, 1), (Allium, 1), (BlueOrchid, 1), (OxeyeDaisy, 1)),
        Foliage = new((OakLeaves, 4), (JungleLeaves, 1)),
        Paving = new((StoneBricks, 5), (Cobblestone, 1), (Andesite, 1), (CrackedStoneBricks, 1));

    /// <summary>Builds the ground of the whole map. On steep slopes the material below the surface shows.</summary>
    public static Site Land(this Site site, Func<int, int, float> height, Mix surface, Mix below)
    {
        var tops = site.Whole.Grown(1).Cells.ToDictionary(cell => cell, cell => (int)MathF.Round(height(cell.X, cell.Z)));
        foreach (var (x, z) in site.Whole.Cells)
        {
            var top = Math.Min(tops[(x, z)], site.Size.Y - 1);
            var isSteep =
                Math.Min(Math.Min(tops[(x - 1, z)], tops[(x + 1, z)]), Math.Min(tops[(x, z - 1)], tops[(x, z + 1)])) < top - 2;
            site.Column(x, z, 0, top, below).Column(x, z, top, top, isSteep ? below : surface);
        }
        return site;
    }

    /// <summary>
    /// Returns a height that is level on a plot, and blends smoothly into another height within some cells around it.
    /// </summary>
    public static float Levelled(float height, int x, int z, Plot plot, float level, float reach) =>
        float.Lerp(level, height, Noise.Ramp(0, reach, plot.DistanceTo(x, z)));

    /// <summary>
    /// Returns a slope for hills around a map: 0 at the given distance from the edge, rising smoothly to 1 on the edge.
    /// </summary>
    public static float Rim(this Site site, int x, int z, float width) => Noise.Ramp(width, 0, site.Whole.DepthOf(x, z));

    /// <summary>
    /// Fills the land below a row with water up to that row, and makes its bed and its shore of another material.
    /// </summary>
    public static Site Flood(this Site site, Plot plot, int level, Mix shore)
    {
        foreach (var (x, z) in plot.Cells)
        {
            var top = site.TopOf(x, z);
            if (top >= 0 && top <= level)
                site[x, top, z] = shore.At(x, top, z);
            if (top < level)
                site.Column(x, z, top + 1, level, Water);
        }
        return site;
    }

    /// <summary>Digs a pond with a ragged shore, in ground whose surface is row y.</summary>
    public static Site Pond(this Site site, int x, int y, int z, float radiusX, float radiusZ, Mix shore)
    {
        foreach (var (cellX, cellZ) in Plot.Around(x, z, (int)Math.Max(radiusX, radiusZ) + 3).Cells)
        {
            var distance =
                float.Hypot((cellX - x) / radiusX, (cellZ - z) / radiusZ) + (Noise.Wave(cellX, cellZ, 4) - 0.5f) * 0.35f;
            if (distance < 1 + 1.3f / Math.Min(radiusX, radiusZ))
                site.Column(cellX, cellZ, y - 2, y, shore);
            if (distance < 1)
                site.Column(cellX, cellZ, distance < 0.6f ? y - 1 : y, y, Water);
            if (distance < 0.9f && Noise.Grain(cellX, cellZ) < 0.08f)
                site[cellX, y + 1, cellZ] = LilyPad;
        }
        return site;
    }

    /// <summary>
    /// Plants things all over a plot, with about the given spacing, wherever the right ground lies open to the sky.
    /// </summary>
    /// <param name="plant">
    /// Builds one plant. It gets a site on the ground, and a random number from 0 to 1 that depends on the position.
    /// </param>
    /// <param name="where">Returns whether something may be planted at x and z.</param>
    public static Site Grove(
        this Site site, Plot plot, int spacing, MapBlock ground, Action<Site, float> plant, Func<int, int, bool>? where = null)
    {
        var places = new Plot(0, 0, (plot.Width - 1) / spacing, (plot.Depth - 1) / spacing).Cells
            .Select(cell => (
                X: plot.X1 + (int)((cell.X + Noise.Grain(cell.X, plot.X1, cell.Z) * 0.7f) * spacing),
                Z: plot.Z1 + (int)((cell.Z + Noise.Grain(cell.Z, plot.Z1 + 1, cell.X) * 0.7f) * spacing)))
            .Where(cell => plot.Contains(cell.X, cell.Z) && where?.Invoke(cell.X, cell.Z) != false)
            .Select(cell => (cell.X, Y: site.TopOf(cell.X, cell.Z), cell.Z))
            .Where(top =>
                Plot.Around(top.X, top.Z, 1).Cells.All(cell => site[cell.X, site.TopOf(cell.X, cell.Z), cell.Z].Block == ground))
            .ToList();
        foreach (var (x, y, z) in places)
            plant(site.At(x, y + 1, z), Noise.Grain(x, y, z));
        return site;
    }

    /// <summary>Plants a <see cref="Grove"/> of broad trees on the grass of the whole map.</summary>
    public static Site Woods(this Site site, int spacing, Mix leaves, Func<int, int, bool> where) =>
        site.Grove(site.Whole.Grown(-2), spacing, Grass,
            (tree, luck) => tree.BroadTree(0, 0, 0, 9 + (int)(luck * 4), 3.6f, OakWood, leaves), where);

    /// <summary>Plants a <see cref="Grove"/> of conifers, with room to walk below their branches.</summary>
    public static Site Firs(this Site site, int spacing, MapBlock ground, Func<int, int, bool> where) =>
        site.Grove(site.Whole.Grown(-2), spacing, ground,
            (tree, luck) => tree.Column(0, 0, 0, 2, SpruceWood).Spruce(0, 3, 0, 9 + (int)(luck * 6), 2.7f, SpruceLeaves), where);

    /// <summary>Plants small plants on the free soil of a plot. The chance is that of each cell.</summary>
    public static Site Scatter(this Site site, Plot plot, float chance, Mix plants) =>
        site.Scatter(plot.X1, plot.Z1, plot.X2, plot.Z2, chance, plants);

    public static Site Boulder(this Site site, int x, int y, int z, float size, Mix rock) =>
        site.Ball(x, y, z, size * 1.2f, size * 0.9f, size, rock, 0.25f);

    /// <summary>Plants rows of a crop between furrows of water.</summary>
    public static Site Field(this Site site, Plot plot, int y, Mix crop)
    {
        foreach (var (x, z) in plot.Cells)
        {
            var isFurrow = (x - plot.X1) % 5 == 2 && plot.DepthOf(x, z) > 0;
            site.Put(x, y, z, isFurrow ? Water : Farmland).Put(x, y + 1, z, isFurrow ? Cell.Air : crop.At(x, y, z));
        }
        return site;
    }

    /// <summary>Builds an island in the air with a level top in row y, a ragged edge and rock that hangs below it.</summary>
    public static Site Island(this Site site, float x, int y, float z, float radiusX, float radiusZ, int depth, Mix surface,
        Mix below)
    {
        foreach (var (cellX, cellZ) in Plot.Around((int)x, (int)z, (int)Math.Max(radiusX, radiusZ) + 2).Cells)
        {
            var inside =
                1 - float.Hypot((cellX - x) / radiusX, (cellZ - z) / radiusZ) - (Noise.Wave(cellX, cellZ, 4, y) - 0.5f) * 0.2f;
            if (inside < 0)
                continue;
            var crag = MathF.Pow(inside, 0.75f) * (0.55f + 0.45f * Noise.Wave(cellX, cellZ, 2.5f, 5));
            site.Column(cellX, cellZ, y - 1 - (int)(crag * depth), y - 1, below).Column(cellX, cellZ, y, y, surface);
        }
        return site;
    }

    /// <summary>Keeps players within a plot: an invisible wall on its edge ends a little above what stands near it.</summary>
    public static Site Enclose(this Site site, Plot plot)
    {
        const int Near = 10, Margin = 4;
        var edge = plot.Cells.Where(cell => plot.DepthOf(cell.X, cell.Z) == 0).ToList();
        var top = plot.Cells.Where(cell => plot.DepthOf(cell.X, cell.Z) < Near).Max(cell => site.TopOf(cell.X, cell.Z)) + Margin;
        site.Border(plot);
        foreach (var (x, z) in edge)
        {
            for (var y = 0; y <= top; y++)
            {
                if (!site[x, y, z].StopsPlayers)
                    site[x, y, z] = Blocks.Barrier;
            }
        }
        return site;
    }
}
