namespace Quorvanel.Content;

/// <summary>
/// Builds what all homes have: ground that players can't dig through, and an invisible box around the area in which they may
/// build.
/// </summary>
internal static class HomeGround
{
    /// <summary>The row below the first one that the player may change.</summary>
    public const int Lawn = 2;

    /// <summary>The furniture of the few cells that the stairs leave free.</summary>
    public static readonly Furnishing Landing = new()
    {
        Walls = [Pieces.FloorLamp, Pieces.FernStand, Pieces.LowBookcase, Pieces.Vase, Blocks.Chest], Density = 0.7f,
        HasRug = true,
    };

    public static Site LayLawn(this Site site, Mix surface, Mix below) =>
        site.Fill(site.Whole, 0, Lawn - 1, below).Floor(site.Whole, Lawn, surface);

    public static Site EncloseHome(this Site site, MapLayout layout)
    {
        var (min, max) = ((BuildingLayout)layout).BuildRegion;
        var walls = new Plot(min.X, min.Z, max.X, max.Z).Grown(1);
        site.Border(walls);
        foreach (var (x, z) in walls.Cells)
        {
            for (var y = walls.DepthOf(x, z) == 0 ? min.Y : max.Y + 1; y <= max.Y + 1; y++)
            {
                if (!site[x, y, z].StopsPlayers)
                    site[x, y, z] = Blocks.Barrier;
            }
        }
        return site.WithoutTorches().LightRugs();
    }

    /// <summary>Removes the invisible torches, which would be in the way of players who rebuild the house.</summary>
    private static Site WithoutTorches(this Site site) =>
        site.Fill(site.Whole, 0, site.Size.Y - 1,
            new Mix((x, y, z) => site[x, y, z].Block == Blocks.Torch ? Cell.Air : site[x, y, z]));

    /// <summary>Puts lamps into the floor below the rugs. They replace the invisible torches.</summary>
    private static Site LightRugs(this Site site) =>
        site.Fill(site.Whole, Lawn + 1, site.Size.Y - 2, new Mix((x, y, z) =>
            (x + z) % 2 == 0 && Blocks.Carpet.All.Contains(site[x, y + 1, z].Block) ? Blocks.Lamp : site[x, y, z]));
}
