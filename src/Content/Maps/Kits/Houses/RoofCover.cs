namespace Quorvanel.Content;

internal enum RoofShape
{
    /// <summary>A flat roof with a low rim.</summary>
    Flat,

    /// <summary>A flat roof with battlements.</summary>
    Battlements,

    /// <summary>A roof that slopes to all sides.</summary>
    Hipped,

    /// <summary>A roof that slopes to all sides, half as steep.</summary>
    LowHipped,

    /// <summary>A roof with two slopes and its ridge along x.</summary>
    GableX,

    GableZ,
}

internal static class Roofs
{
    public static bool IsFlat(this RoofShape shape) => shape is RoofShape.Flat or RoofShape.Battlements;

    /// <summary>Builds a roof over the walls around a plot. The walls end below row y.</summary>
    public static Site Roof(this Site site, Plot walls, int y, RoofShape shape, BlockSet cover, Mix? filling = null)
    {
        new RoofCover(shape, cover, filling ?? cover.Block, SlopeCells: 12).Build(site, [.. walls.Cells], y, (_, _) => false);
        return site;
    }

    /// <summary>Builds a dome that stands on row y: half a ball, or half an egg.</summary>
    public static Site Dome(this Site site, int x, int y, int z, float radius, float height, Mix mix, bool isHollow = false)
    {
        foreach (var (dx, dz) in Plot.Around(0, 0, (int)radius).Cells)
        {
            for (var dy = 0; IsInside(dx, dy, dz); dy++)
            {
                var isWithinWall = IsInside(Math.Abs(dx) + 1, dy, dz) && IsInside(dx, dy, Math.Abs(dz) + 1);
                if (!isHollow || !isWithinWall || !IsInside(dx, dy + 1, dz))
                    site[x + dx, y + dy, z + dz] = mix.At(dx, dy, dz);
            }
        }
        return site;

        bool IsInside(int dx, int dy, int dz) => (dx * dx + dz * dz) / (radius * radius) + dy * dy / (height * height) <= 1;
    }
}

/// <summary>
/// Builds a roof over walls of any outline. A sloping one juts out over them by a cell, and is filled up to its cover.
/// </summary>
/// <param name="Filling">The material of the gables, or the deck of a flat roof.</param>
/// <param name="SlopeCells">The number of cells over which the roof rises from its eaves.</param>
internal sealed record RoofCover(RoofShape Shape, BlockSet Cover, Mix Filling, int SlopeCells)
{
    /// <param name="isSpared">Returns whether a column is left out, because a higher storey stands there.</param>
    public void Build(Site site, HashSet<(int X, int Z)> walls, int y, Func<int, int, bool> isSpared)
    {
        var steps = StepsFromEdge(Shape.IsFlat() ? walls : [.. walls.SelectMany(cell => Plot.Around(cell.X, cell.Z, 1).Cells)]);
        foreach (var ((x, z), step) in steps.Where(entry => !isSpared(entry.Key.X, entry.Key.Z)))
        {
            var column = site.At(x, y, z);
            if (Shape.IsFlat())
            {
                BuildFlat(column, Filling.At(x, y, z), isRim: step == 0, isMerlon: (x + z) % 2 == 0);
                continue;
            }
            var row = Shape == RoofShape.LowHipped ? step / 2 : step;
            var top = Shape == RoofShape.LowHipped ? HalfStep(step) : Slope(steps, x, z);
            if (walls.Contains((x, z)) && row > 0)
                site.Column(x, z, y, y + row - 1, Filling);
            else if (row > 0 && Shape != RoofShape.LowHipped && column[0, row - 1, 0].IsAir)
                column[0, row - 1, 0] = top.Block == Cover.Stairs ? Cover.Stairs.Upper.Facing(top.Side.Opposite()) : Cover.Block;
            if (column[0, row, 0].IsAir)
                column[0, row, 0] = top;
        }
    }

    private void BuildFlat(Site column, Cell deck, bool isRim, bool isMerlon)
    {
        column[0, 0, 0] = isRim ? Cover.Block : deck;
        if (isRim)
            column[0, 1, 0] = Shape == RoofShape.Battlements && isMerlon ? Cover.Block : Cover.Slab;
    }

    private MapBlock HalfStep(int step) => step % 2 == 0 ? Cover.Slab : Cover.Block;

    /// <summary>Returns the block of the roof's surface: stairs that face downhill, or a slab on a ridge.</summary>
    private Cell Slope(Dictionary<(int X, int Z), int> steps, int x, int z)
    {
        var downhill = Slopes.Where(side => IsLower(side.Step().X, side.Step().Z)).ToList();
        if (steps[(x, z)] == SlopeCells || downhill.Any(side => downhill.Contains(side.Opposite())))
            return Cover.Slab;
        if (downhill.Count > 0)
            return Cover.Stairs.Facing(downhill[0]);
        // In a valley of the roof, only a diagonal neighbour is lower.
        return Cover.Stairs.Facing(IsLower(1, 1) || IsLower(-1, 1) ? Side.Forward : Side.Backward);

        bool IsLower(int dx, int dz) => steps.GetValueOrDefault((x + dx, z + dz), -1) < steps[(x, z)];
    }

    private Side[] Slopes => Shape switch
    {
        RoofShape.GableX => [Side.Forward, Side.Backward],
        RoofShape.GableZ => [Side.Left, Side.Right],
        _ => Compass.All,
    };

    /// <summary>
    /// Returns the distance of each cell from the edge of an area. It removes the outermost ring again and again.
    /// </summary>
    private Dictionary<(int X, int Z), int> StepsFromEdge(HashSet<(int X, int Z)> area)
    {
        var around = (Slopes.Length == 2 ? Slopes.Select(side => side.Step()) : Plot.Around(0, 0, 1).Cells).ToArray();
        var steps = new Dictionary<(int X, int Z), int>();
        var left = area.ToHashSet();
        for (var step = 0; left.Count > 0; step++)
        {
            var isLast = step == (Shape.IsFlat() ? 1 : SlopeCells);
            var ring = left.Where(cell => isLast || around.Any(next => !left.Contains((cell.X + next.X, cell.Z + next.Z))))
                .ToList();
            ring.ForEach(cell => steps[cell] = step);
            left.ExceptWith(ring);
        }
        return steps;
    }
}
