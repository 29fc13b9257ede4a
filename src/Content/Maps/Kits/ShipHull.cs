namespace Quorvanel.Content;

/// <summary>
/// The hull of a ship. Its keel runs from the stern at (0, 0, 0) forward to the bow; it is solid up to its deck, on which or
/// into which a <see cref="House"/> can be built.
/// </summary>
/// <param name="Beam">The distance from the keel to either side.</param>
/// <param name="Height">The row of the deck.</param>
internal sealed record ShipHull(int Length, int Beam, int Height)
{
    /// <summary>The material of the sides. Use <see cref="Mix.Layers"/> for a waterline.</summary>
    public Mix Sides { get; init; } = Blocks.SprucePlanks;

    public Mix Deck { get; init; } = Blocks.OakPlanks;
    public Cell Rail { get; init; } = Blocks.SpruceFence;

    /// <summary>The share of the length over which the hull narrows towards the bow.</summary>
    public float Bow { get; init; } = 0.35f;

    public void Build(Site site)
    {
        foreach (var (x, z) in new Plot(-Beam, 0, Beam, Length - 1).Cells)
        {
            for (var y = 0; y <= Height; y++)
            {
                if (Holds(x, y, z))
                    site[x, y, z] = Sides.At(x, y, z);
            }
            if (!Holds(x, Height, z))
                continue;
            if (Plot.Around(x, z, 1).Cells.All(cell => Holds(cell.X, Height, cell.Z)))
                site[x, Height, z] = Deck.At(x, Height, z);
            else
                site[x, Height + 1, z] = Rail;
        }
    }

    private bool Holds(int x, int y, int z)
    {
        var up = (y + 1f) / (Height + 1);
        // The stem and the stern lean outward.
        var (first, last) = ((1 - up) * Height * 0.4f, Length - 1 - (1 - up) * Height);
        var bow = Math.Clamp((last - z) / (Length * Bow), 0, 1);
        var stern = 0.75f + 0.25f * Noise.Ramp(0, Length * 0.15f, z - first);
        return z >= first && z <= last && Math.Abs(x) <= (Beam + 0.5f) * bow * (2 - bow) * stern * MathF.Pow(up, 0.4f);
    }
}

internal static class Rigging
{
    /// <summary>Builds a mast with square sails that swell forward.</summary>
    /// <param name="reach">The length of the lowest yard on either side of the mast.</param>
    public static Site Mast(this Site site, int height, int reach, Mix cloth, MapBlock flag)
    {
        site.Column(0, 0, 0, height, Blocks.SpruceWood).Fill(0, height - 1, -3, 0, height, -1, flag);
        for (var foot = 4; reach > 1 && foot + reach + 3 < height; foot += reach + 3, reach--)
        {
            var rows = reach + 1;
            site.Fill(-reach, foot + rows, 0, reach, foot + rows, 0, Blocks.DarkOakPlanks);
            for (var row = 0; row < rows; row++)
            {
                var swell = row == 0 || row == rows - 1 ? 1 : 2;
                site.Fill(-reach, foot + row, swell, reach, foot + row, swell, cloth);
            }
        }
        return site;
    }
}
