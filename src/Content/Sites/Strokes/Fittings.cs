namespace Quorvanel.Content;

/// <summary>Builds doors, beds, stairs and lamps.</summary>
internal static class Fittings
{
    /// <summary>Builds a closed door that faces a side.</summary>
    public static Site Door(this Site site, int x, int y, int z, MapBlock door, Side side, bool hangsRight = false)
    {
        site[x, y, z] = new Cell(door, side, IsMarked: true);
        site[x, y + 1, z] = new Cell(door, IsUpper: hangsRight);
        return site;
    }

    /// <summary>Builds a bed with its head towards a side.</summary>
    public static Site Bed(this Site site, int x, int y, int z, Side head)
    {
        var (stepX, stepZ) = head.Step();
        site[x, y, z] = Blocks.Bed.Facing(head);
        site[x + stepX, y, z + stepZ] = new Cell(Blocks.Bed, head, IsMarked: true);
        return site;
    }

    public static Site Rug(this Site site, int x1, int y, int z1, int x2, int z2, MapBlock border, MapBlock middle) =>
        site.Fill(x1, y, z1, x2, y, z2, border)
            .Fill(x1 + 1, y, z1 + 1, Math.Max(x1 + 1, x2 - 1), y, Math.Max(z1 + 1, z2 - 1), middle);

    /// <summary>Builds a flight of stairs that climbs towards a side, on whole blocks, with free headroom above.</summary>
    public static Site Flight(
        this Site site, int x, int y, int z, int steps, int width, Side climb, MapBlock stairs, Mix below)
    {
        var flight = site.At(x, y, z, climb);
        for (var step = 0; step < steps; step++)
        {
            flight.Fill(0, step, step, width - 1, step, step, stairs.Facing(Backward));
            if (step > 0)
                flight.Fill(0, 0, step, width - 1, step - 1, step, below);
            flight.Clear(0, step + 1, step, width - 1, Math.Min(step + 3, steps + 1), step);
        }
        return site;
    }

    /// <summary>Builds a chandelier: a cross of lights on a chain that hangs from a ceiling.</summary>
    /// <param name="y">The first row of the chain.</param>
    public static Site Chandelier(this Site site, int x, int y, int z, int length, MapBlock chain, MapBlock light)
    {
        var low = y - length;
        site.Column(x, z, low, y, chain).Fill(x - 1, low + 1, z, x + 1, low + 1, z, chain);
        site.Fill(x, low + 1, z - 1, x, low + 1, z + 1, chain);
        foreach (var (stepX, stepZ) in Compass.All.Select(side => side.Step()))
            site[x + stepX, low + 2, z + stepZ] = Blocks.EndRod;
        return site.Put(x, low, z, light);
    }

    /// <summary>Builds a lamp on a post.</summary>
    public static Site LampPost(this Site site, int x, int y, int z, int height, MapBlock post, MapBlock lamp, MapBlock hat)
    {
        site.Column(x, z, y, y + height - 1, post);
        site[x, y + height, z] = lamp;
        site[x, y + height + 1, z] = hat;
        return site;
    }
}
