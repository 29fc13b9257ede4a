using static Quorvanel.Content.Side;

namespace Quorvanel.Content;

/// <summary>Doors, windows, stairs and lamps.</summary>
internal static class Fittings
{
    /// <summary>A closed door that looks to a side.</summary>
    public static Site Door(this Site site, int x, int y, int z, MapBlock door, Side side, bool hangsRight = false)
    {
        site[x, y, z] = new Cell(door, side, IsMarked: true);
        site[x, y + 1, z] = new Cell(door, IsUpper: hangsRight);
        return site;
    }

    /// <summary>A bed with its head to a side.</summary>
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

    /// <summary>A flight of stairs that climbs to a side, on whole blocks, with room for a head above.</summary>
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

    /// <summary>A cross of lights on a chain, which hangs from below a ceiling.</summary>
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

    /// <summary>A lamp on a post.</summary>
    public static Site LampPost(this Site site, int x, int y, int z, int height, MapBlock post, MapBlock lamp, MapBlock hat)
    {
        site.Column(x, z, y, y + height - 1, post);
        site[x, y + height, z] = lamp;
        site[x, y + height + 1, z] = hat;
        return site;
    }
}
