namespace Quorvanel.Content;

/// <summary>Builds round towers, stairs and ladders.</summary>
internal static class Towers
{
    /// <summary>
    /// Builds a round tower with two doorways, windows, winding stairs and an open platform in the row of its height. It
    /// stands around (0, 0, 0), which is a cell of its floor. The radius is at least 4.
    /// </summary>
    public static Site RoundTower(this Site site, float radius, int height, Mix wall, BlockSet stairs)
    {
        var reach = (int)radius;
        site.Disc(0, 0, -3, height, radius, wall).Disc(0, 0, 1, height - 1, radius - 1.2f, Cell.Air);
        site.Disc(0, 0, height, height, radius + 1, stairs.Block).Ring(0, 0, height + 1, height + 1, radius + 1, stairs.Fence);
        foreach (var side in Compass.All)
        {
            for (var y = 5; y + 2 < height; y += 5)
                site.At(0, y, 0, side).Fill(0, 0, reach, 0, 1, reach, Blocks.GlassPane).Clear(0, 0, reach - 1, 0, 1, reach - 1);
        }
        site.Clear(0, 1, -reach, 0, 2, reach).Put(0, 3, -reach, Blocks.Lamp).Put(0, 3, reach, Blocks.Lamp);
        return site.WindingStairs(height, stairs);
    }

    /// <summary>
    /// Builds stairs of half steps around a lit pillar at (0, 0, 0), five cells across, from the floor in row 0 up through
    /// another one.
    /// </summary>
    public static Site WindingStairs(this Site site, int height, BlockSet set)
    {
        site.Column(0, 0, 1, height + 1, Mix.Layers(1, set.Block, set.Block, Blocks.Lamp));
        for (var step = 0; step < 2 * height; step++)
        {
            var quarter = site.At(0, 1 + step / 2, 0, Side.Right.Turned(step / 2));
            Plot tread = step % 2 == 0 ? (0, 1, 0, 2) : (1, 1, 2, 2);
            quarter.Fill(tread, 1, 3, Cell.Air).Floor(tread, 0, step % 2 == 0 ? set.Slab : set.Slab.Upper);
        }
        return site;
    }

    /// <summary>Puts a ladder on the wall behind it, from one row to another, with room to climb it.</summary>
    public static Site Ladder(this Site site, int x, int z, int from, int to, Side facing) =>
        site.Clear(x, from, z, x, to + 2, z).Column(x, z, from, to, Blocks.Ladder.Facing(facing));
}
