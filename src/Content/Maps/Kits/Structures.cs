using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Builds large structures that are no houses: vaults, tubes, scaffolds and crystals.</summary>
internal static class Structures
{
    /// <summary>
    /// Builds a barrel vault that stands on row 0 and runs forward from x = 0. The space below it is cleared.
    /// </summary>
    /// <param name="ends">The material that closes both ends. They are open without it.</param>
    public static Site Vault(this Site site, float radius, float height, int length, Mix cover, Mix? ends = null)
    {
        for (var x = -(int)radius; x <= radius; x++)
        {
            for (var y = 0; IsInside(x, y); y++)
            {
                var isCover = !IsInside(Math.Abs(x) + 1, y) || !IsInside(x, y + 1);
                site.Fill(x, y, 0, x, y, length - 1, isCover ? cover : Cell.Air);
                if (!isCover && ends != null)
                    site.Column(x, 0, y, y, ends).Column(x, length - 1, y, y, ends);
            }
        }
        return site;

        bool IsInside(int x, int y) => float.Hypot(x / radius, y / height) <= 1;
    }

    /// <summary>Returns a material of glass between ribs that follow each other along z.</summary>
    public static Mix Ribbed(int spacing, MapBlock rib, MapBlock glass) =>
        new((x, _, z) => z % spacing == 0 || x == 0 ? rib : glass);

    /// <summary>Builds a tank, a wheel or a ring around the z axis.</summary>
    /// <param name="bore">The radius of the hole through the tube.</param>
    public static Site Tube(this Site site, float radius, int length, Mix mix, float bore = 0)
    {
        foreach (var (x, y) in Plot.Around(0, 0, (int)radius).Cells)
        {
            if (float.Hypot(x, y) is var distance && distance <= radius && distance >= bore)
                site.Fill(x, y, 0, x, y, length - 1, mix);
        }
        return site;
    }

    /// <summary>Builds a mast of four posts on the corners of a plot, with frames and diagonal braces between them.</summary>
    public static Site Lattice(this Site site, Plot plot, int from, int to, Mix steel)
    {
        var step = Math.Max(plot.Width, plot.Depth) - 1;
        foreach (var (index, post) in plot.Corners.Index())
        {
            var next = plot.Corners[(index + 1) % 4];
            site.Column(post.X, post.Z, from, to, steel);
            for (var y = to; y - step >= from; y -= step)
            {
                var joint = (next.X, y, next.Z);
                site.Beam((post.X, y, post.Z), joint, steel).Beam((post.X, y - step, post.Z), joint, steel);
            }
        }
        return site;
    }

    /// <summary>Builds a prism of glass with a glowing core, and four smaller ones that lean away from its foot.</summary>
    public static Site Crystal(this Site site, int height, MapBlock glass, MapBlock core)
    {
        var reach = 1 + height / 12;
        foreach (var (turn, side) in Compass.All.Index())
            Prism(site.At(0, 0, 0, side).At(0, 0, reach + 1), height * (4 + turn) / 12, (reach + 1) / 2, lean: 0.5f, glass, core);
        Prism(site, height, reach, lean: 0, glass, core);
        return site;
    }

    /// <summary>
    /// Lights a hall with invisible torches in one row. Houses built from a <see cref="FloorPlan"/> have their own light.
    /// </summary>
    public static Site Brighten(this Site site, Plot plot, int y)
    {
        foreach (var (x, z) in plot.Cells.Where(cell => (cell.X - plot.X1) % 4 == 1 && (cell.Z - plot.Z1) % 4 == 1))
        {
            if (site[x, y, z].IsAir)
                site[x, y, z] = Torch;
        }
        return site;
    }

    /// <summary>
    /// Opens the flat roof in row y and the ceiling below it. Only the beams from which chandeliers hang are kept.
    /// </summary>
    public static Site OpenRoof(this Site site, Plot plot, int y)
    {
        for (var x = plot.X1; x <= plot.X2; x++)
        {
            var isBeam = Enumerable.Range(plot.Z1, plot.Depth).Any(z => !site[x, y - 2, z].IsAir);
            site.Clear(x, isBeam ? y : y - 1, plot.Z1, x, y + 1, plot.Z2);
        }
        return site;
    }

    /// <param name="lean">The distance by which each row lies further forward than the one below.</param>
    private static void Prism(Site site, int height, int reach, float lean, MapBlock glass, MapBlock core)
    {
        for (var y = 0; y < height; y++)
        {
            var (row, radius) = (site.At(0, y, (int)(y * lean)), Math.Min(reach, (height - 1 - y) / 2));
            foreach (var (x, z) in Plot.Around(0, 0, radius).Cells.Where(cell => Math.Abs(cell.X) + Math.Abs(cell.Z) <= radius))
                row[x, 0, z] = Math.Abs(x) + Math.Abs(z) == radius ? glass : y % 3 == 0 ? SeaLantern : core;
        }
    }
}
