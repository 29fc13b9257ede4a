using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Shows players where they can't go on, by something that suits the ground: a hedge, firs, a wall or a roadblock.
/// </summary>
internal static class Borders
{
    private const int Height = 2, MaxStep = 3;

    private static readonly Mix
        _hedge = new((OakLeaves, 5), (JungleLeaves, 1)),
        _firs = SpruceLeaves,
        _sandstone = Mix.Layers(1, Sandstone, SmoothSandstone),
        _roadblock = Mix.Checker(Plaster.Red, Plaster.White),
        _stones = new((StoneBricks, 5), (Cobblestone, 1), (MossyStoneBricks, 1));

    /// <summary>
    /// Puts a hedge, a wall or a roadblock on the edge of a plot, wherever level ground would end at an invisible wall.
    /// </summary>
    public static Site Border(this Site site, Plot plot)
    {
        foreach (var (x, z) in plot.Cells.Where(cell => plot.DepthOf(cell.X, cell.Z) == 0).ToList())
        {
            var (insideX, insideZ) = (Math.Clamp(x, plot.X1 + 1, plot.X2 - 1), Math.Clamp(z, plot.Z1 + 1, plot.Z2 - 1));
            var (ground, y) = SurfaceAt(site, insideX, insideZ);
            // The ground may rise or fall by a step towards the edge.
            if (site[x, y + 1, z].Block == ground)
                y++;
            var foot = Enumerable.Range(0, MaxStep + 1).Select(step => y - step)
                .FirstOrDefault(row => !IsFree(site[x, row, z]), -1);
            // Painted blocks on top of each other belong to a building.
            if (foot < 0 || !IsFree(site[x, y + 1, z]) || Plaster.All.Contains(site[x, foot - 1, z].Block))
                continue;
            if (site[x, foot, z].Block is not { IsSolid: true } below)
                continue;
            var border = BorderOn(below);
            for (var row = foot + 1; row <= y + Height; row++)
                site[x, row, z] = border.At(x, row, z);
        }
        return site;
    }

    /// <summary>Returns the topmost block of the ground or of the water on it, without what stands there, and its row.</summary>
    private static (MapBlock? Block, int Y) SurfaceAt(Site site, int x, int z)
    {
        var y = 0;
        while (site[x, y, z].Block is { IsSolid: true, IsLeaves: false } or { Form: BlockForm.Water })
            y++;
        return (site[x, y - 1, z].Block, y - 1);
    }

    private static bool IsFree(Cell cell) => !cell.StopsPlayers && cell.Block?.Form != BlockForm.Water;

    private static Mix BorderOn(MapBlock ground)
    {
        if (ground == Grass || ground == Dirt || ground == Podzol || ground == CoarseDirt)
            return _hedge;
        if (ground == SnowBlock || ground == Ice || ground == PackedIce)
            return _firs;
        if (ground == Sand || ground == RedSand || ground == Sandstone || ground == SmoothSandstone)
            return _sandstone;
        return ground == Powder.Gray || ground == Powder.White ? _roadblock : _stones;
    }
}
