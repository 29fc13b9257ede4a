namespace Quorvanel.Content;

/// <summary>Plain bodies. Boxes are given by two opposite corners.</summary>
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

    public static Site Clear(this Site site, int x1, int y1, int z1, int x2, int y2, int z2) =>
        site.Fill(x1, y1, z1, x2, y2, z2, Cell.Air);

    public static Site Column(this Site site, int x, int z, int from, int to, Mix mix) => site.Fill(x, from, z, x, to, z, mix);

    /// <summary>The four sides of a box.</summary>
    public static Site Walls(this Site site, int x1, int y1, int z1, int x2, int y2, int z2, Mix mix) => site
        .Fill(x1, y1, z1, x2, y2, z1, mix).Fill(x1, y1, z2, x2, y2, z2, mix)
        .Fill(x1, y1, z1, x1, y2, z2, mix).Fill(x2, y1, z1, x2, y2, z2, mix);

    /// <summary>A round column or disc around a cell.</summary>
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

    /// <summary>Only the rim of a disc.</summary>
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

    /// <summary>A round spire that ends in a point.</summary>
    public static Site Cone(this Site site, int x, int z, int from, int height, float radius, Mix mix)
    {
        for (var row = 0; row < height; row++)
            site.Disc(x, z, from + row, from + row, radius * (1 - row / (float)height), mix);
        return site;
    }

    /// <summary>A ball, or an egg of any shape. A ragged one has dents up to that share of its size. It only fills air.</summary>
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
