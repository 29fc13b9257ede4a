namespace Quorvanel.Content;

/// <summary>Fills simple shapes. Boxes are given by two opposite corners.</summary>
internal static class Shapes
{
    public static Site Fill(this Site site, int x1, int y1, int z1, int x2, int y2, int z2, Mix mix)
    {
        for (var z = Math.Min(z1, z2); z <= Math.Max(z1, z2); z++)
        {
            for (var x = Math.Min(x1, x2); x <= Math.Max(x1, x2); x++)
            {
                for (var y = Math.Min(y1, y2); y <= Math.Max(y1, y2); y++)
                    site[x, y, z] = mix.At(x, y, z);
            }
        }
        return site;
    }

    public static Site Fill(this Site site, Plot plot, int from, int to, Mix mix) =>
        site.Fill(plot.X1, from, plot.Z1, plot.X2, to, plot.Z2, mix);

    /// <summary>Fills one row of a plot.</summary>
    public static Site Floor(this Site site, Plot plot, int y, Mix mix) => site.Fill(plot, y, y, mix);

    public static Site Walls(this Site site, Plot plot, int from, int to, Mix mix) =>
        site.Walls(plot.X1, from, plot.Z1, plot.X2, to, plot.Z2, mix);

    public static Site Put(this Site site, int x, int y, int z, Cell cell)
    {
        site[x, y, z] = cell;
        return site;
    }

    /// <summary>Fills a straight line of cells in any direction.</summary>
    public static Site Beam(this Site site, (int X, int Y, int Z) from, (int X, int Y, int Z) to, Mix mix)
    {
        var steps = Math.Max(1, Math.Max(Math.Abs(to.X - from.X), Math.Max(Math.Abs(to.Y - from.Y), Math.Abs(to.Z - from.Z))));
        for (var step = 0; step <= steps; step++)
        {
            var share = step / (float)steps;
            var (x, y, z) = (Between(from.X, to.X), Between(from.Y, to.Y), Between(from.Z, to.Z));
            site[x, y, z] = mix.At(x, y, z);

            int Between(int first, int last) => (int)MathF.Round(float.Lerp(first, last, share));
        }
        return site;
    }

    /// <summary>
    /// Builds an upright image in the plane z = 0 from rows of letters, the top one first. Cells of other letters are not
    /// changed.
    /// </summary>
    public static Site Mural(this Site site, string rows, params (char Letter, Cell Cell)[] legend)
    {
        var lines = rows.Split('\n');
        for (var row = 0; row < lines.Length; row++)
        {
            for (var x = 0; x < lines[row].Length; x++)
            {
                foreach (var (_, cell) in legend.Where(entry => entry.Letter == lines[row][x]))
                    site[x, lines.Length - 1 - row, 0] = cell;
            }
        }
        return site;
    }

    public static Site Clear(this Site site, int x1, int y1, int z1, int x2, int y2, int z2) =>
        site.Fill(x1, y1, z1, x2, y2, z2, Cell.Air);

    public static Site Column(this Site site, int x, int z, int from, int to, Mix mix) => site.Fill(x, from, z, x, to, z, mix);

    /// <summary>Fills the four sides of a box.</summary>
    public static Site Walls(this Site site, int x1, int y1, int z1, int x2, int y2, int z2, Mix mix) => site
        .Fill(x1, y1, z1, x2, y2, z1, mix).Fill(x1, y1, z2, x2, y2, z2, mix)
        .Fill(x1, y1, z1, x1, y2, z2, mix).Fill(x2, y1, z1, x2, y2, z2, mix);

    /// <summary>Fills a vertical cylinder or disc around a cell.</summary>
    public static Site Disc(this Site site, int x, int z, int from, int to, float radius, Mix mix)
    {
        var reach = (int)radius + 1;
        for (var dz = -reach; dz <= reach; dz++)
        {
            for (var dx = -reach; dx <= reach; dx++)
            {
                if (dx * dx + dz * dz <= radius * radius)
                    site.Column(x + dx, z + dz, from, to, mix);
            }
        }
        return site;
    }

    /// <summary>Fills only the rim of a disc.</summary>
    public static Site Ring(this Site site, int x, int z, int from, int to, float radius, Mix mix)
    {
        var reach = (int)radius + 1;
        for (var dz = -reach; dz <= reach; dz++)
        {
            for (var dx = -reach; dx <= reach; dx++)
            {
                var isSurrounded = IsInside(dx + 1, dz) && IsInside(dx - 1, dz) && IsInside(dx, dz + 1) && IsInside(dx, dz - 1);
                if (IsInside(dx, dz) && !isSurrounded)
                    site.Column(x + dx, z + dz, from, to, mix);
            }
        }
        return site;

        bool IsInside(int dx, int dz) => dx * dx + dz * dz <= radius * radius;
    }

    /// <summary>Fills a cone with its tip at the top.</summary>
    public static Site Cone(this Site site, int x, int z, int from, int height, float radius, Mix mix)
    {
        for (var row = 0; row < height; row++)
            site.Disc(x, z, from + row, from + row, radius * (1 - row / (float)height), mix);
        return site;
    }

    /// <summary>
    /// Fills a ball or an ellipsoid, but only cells with air. A ragged one has dents of up to that share of its size.
    /// </summary>
    public static Site Ball(
        this Site site, float x, float y, float z, float radiusX, float radiusY, float radiusZ, Mix mix, float ragged = 0)
    {
        for (var cellZ = (int)MathF.Floor(z - radiusZ); cellZ <= z + radiusZ + 1; cellZ++)
        {
            for (var cellX = (int)MathF.Floor(x - radiusX); cellX <= x + radiusX + 1; cellX++)
            {
                for (var cellY = (int)MathF.Floor(y - radiusY); cellY <= y + radiusY + 1; cellY++)
                {
                    var (dx, dy, dz) = ((cellX - x) / radiusX, (cellY - y) / radiusY, (cellZ - z) / radiusZ);
                    var distance = MathF.Sqrt(dx * dx + dy * dy + dz * dz);
                    if (distance <= 1 - ragged * Noise.Grain(cellX, cellY, cellZ) && site[cellX, cellY, cellZ].IsAir)
                        site[cellX, cellY, cellZ] = mix.At(cellX, cellY, cellZ);
                }
            }
        }
        return site;
    }
}
