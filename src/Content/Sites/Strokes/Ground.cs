namespace Quorvanel.Content;

/// <summary>Shapes the ground and plants what grows on it.</summary>
internal static class Ground
{
    /// <summary>Returns the row of the highest cell in a column that is not air, or -1 if there is none.</summary>
    public static int TopOf(this Site site, int x, int z)
    {
        for (var y = site.Size.Y - 1; y >= 0; y--)
        {
            if (!site[x, y, z].IsAir)
                return y;
        }
        return -1;
    }

    /// <summary>
    /// Raises the ground to a height that depends on the position. It consists of a surface, and earth or rock below.
    /// </summary>
    public static Site Terrain(this Site site, int x1, int z1, int x2, int z2, Func<int, int, int> height, Mix surface, Mix below)
    {
        for (var z = z1; z <= z2; z++)
        {
            for (var x = x1; x <= x2; x++)
            {
                var top = height(x, z);
                site.Column(x, z, 0, top - 1, below);
                site[x, top, z] = surface.At(x, top, z);
            }
        }
        return site;
    }

    /// <summary>Plants small plants in groups on free soil. The chance is that of each cell, from 0 to 1.</summary>
    public static Site Scatter(this Site site, int x1, int z1, int x2, int z2, float chance, Mix plants)
    {
        for (var z = z1; z <= z2; z++)
        {
            for (var x = x1; x <= x2; x++)
            {
                var isGroup = Noise.Wave(x, z, 3.5f, 11) * 2;
                if (Noise.Grain(x, 5, z) < chance * isGroup * isGroup)
                    site.Plant(x, site.TopOf(x, z) + 1, z, plants.At(x, 0, z));
            }
        }
        return site;
    }

    /// <summary>Plants something if there is soil below and the cell is free.</summary>
    public static Site Plant(this Site site, int x, int y, int z, Cell plant)
    {
        if (!site[x, y, z].IsAir || site[x, y - 1, z].Block is not { } soil || !IsSoil(soil))
            return site;
        site[x, y, z] = plant;
        if (plant.Block!.Form == BlockForm.TallPlant)
            site[x, y + 1, z] = plant with { IsMarked = true };
        return site;
    }

    /// <summary>Removes plants, carpets and halves of doors and beds that lost their support to later building.</summary>
    public static Site Tidy(this Site site)
    {
        foreach (var (x, z) in site.Whole.Cells)
        {
            for (var y = 0; y < site.Size.Y; y++)
            {
                if (site[x, y, z].Block is { IsSolid: false } && !IsHeld(site, x, y, z))
                    site[x, y, z] = Cell.Air;
            }
        }
        return site;
    }

    /// <summary>
    /// Builds a path along some points. Cells that are nearer to the line than half the width get another surface.
    /// </summary>
    public static Site Path(this Site site, float width, Mix surface, params (float X, float Z)[] points)
    {
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            var reach = width / 2 + 1;
            for (var z = (int)(Math.Min(from.Z, to.Z) - reach); z <= Math.Max(from.Z, to.Z) + reach; z++)
            {
                for (var x = (int)(Math.Min(from.X, to.X) - reach); x <= Math.Max(from.X, to.X) + reach; x++)
                {
                    var edge = width / 2 + (Noise.Wave(x, z, 3, 7) - 0.5f) * 0.9f;
                    var top = site.TopOf(x, z);
                    if (DistanceTo(x, z, from, to) <= edge && site[x, top, z].Block is { } block && IsSoil(block))
                        site[x, top, z] = surface.At(x, top, z);
                }
            }
        }
        return site;
    }

    private static bool IsHeld(Site site, int x, int y, int z)
    {
        var (cell, below) = (site[x, y, z], site[x, y - 1, z].Block);
        var (block, isOnGround) = (cell.Block!, below is { IsSolid: true });
        var (toHeadX, toHeadZ) = (cell.IsMarked ? cell.Side.Opposite() : cell.Side).Step();
        return block.Form switch
        {
            BlockForm.Plant => isOnGround || below == block || block == Blocks.Cobweb,
            BlockForm.Sheet => isOnGround || block == Blocks.LilyPad && below == Blocks.Water,
            BlockForm.TallPlant => cell.IsMarked ? below == block : isOnGround && site[x, y + 1, z].Block == block,
            BlockForm.Door => cell.IsMarked ? site[x, y + 1, z].Block == block : below == block,
            BlockForm.Bed => site[x + toHeadX, y, z + toHeadZ].Block == block,
            _ => true,
        };
    }

    private static bool IsSoil(MapBlock block) =>
        block == Blocks.Grass || block == Blocks.Dirt || block == Blocks.CoarseDirt || block == Blocks.Podzol
        || block == Blocks.Farmland || block == Blocks.SnowBlock || block == Blocks.Sand || block == Blocks.RedSand
        || block == Blocks.Mycelium;

    private static float DistanceTo(float x, float z, (float X, float Z) from, (float X, float Z) to)
    {
        var (dx, dz) = (to.X - from.X, to.Z - from.Z);
        var share = Math.Clamp(((x - from.X) * dx + (z - from.Z) * dz) / (dx * dx + dz * dz), 0, 1);
        return MathF.Sqrt(MathF.Pow(from.X + dx * share - x, 2) + MathF.Pow(from.Z + dz * share - z, 2));
    }
}
