namespace Quorvanel.Content;

/// <summary>Furnishes a room, so that a player can still walk from every doorway to every piece of furniture.</summary>
/// <param name="site">The site in whose row 0 the furniture stands.</param>
/// <param name="room">The cells between the walls.</param>
internal sealed class Furnisher(Site site, HashSet<(int X, int Z)> room)
{
    private readonly Plot _bounds = Plot.BoundsOf(room);

    /// <summary>The cells of the floor on which nothing stands.</summary>
    private readonly HashSet<(int X, int Z)> _free = [.. room.Where(cell => IsFloor(site, cell.X, cell.Z))];

    /// <summary>The cells that must stay free and reachable: before doorways, stairs and furniture.</summary>
    private readonly HashSet<(int X, int Z)> _ways = [];

    public void Furnish(Furnishing furnishing, (MapBlock Border, MapBlock Middle) rug)
    {
        furnishing = site.Decor.Of(furnishing);
        var random = site.RandomAt(_bounds.X1, 0, _bounds.Z1);
        KeepDoorwaysFree();
        var spots = (from cell in _free from side in Compass.All where IsWall(Step(cell, side.Opposite())) select (cell, side))
            .OrderBy(_ => random.Next()).ToList();
        foreach (var piece in furnishing.Once)
            _ = spots.Any(spot => TryAtWall(piece, spot.cell, spot.side));
        if (furnishing.Middle.Length > 0)
            FillMiddle(furnishing, random);
        var left = furnishing.Walls.Length == 0 ? 0 : spots.Count(spot => _free.Contains(spot.cell)) * furnishing.Density * 0.7f;
        foreach (var (cell, side) in spots.TakeWhile(_ => left > 0))
        {
            var piece = furnishing.Walls[random.Below(furnishing.Walls.Length)];
            left -= TryAtWall(piece, cell, side) ? piece.Width : 0;
        }
        if (furnishing.HasRug)
            LayRug(rug.Border, rug.Middle);
    }

    private static bool IsFloor(Site site, int x, int z) =>
        site[x, -1, z].Block is { IsSolid: true } && site[x, 0, z].IsAir && site[x, 1, z].IsAir;

    private static (int X, int Z) Step((int X, int Z) cell, Side side, int steps = 1) =>
        (cell.X + side.Step().X * steps, cell.Z + side.Step().Z * steps);

    private bool IsWall((int X, int Z) cell) =>
        !room.Contains(cell)
            && site[cell.X, 0, cell.Z].Block is { Form: not (BlockForm.Door or BlockForm.Gate or BlockForm.Stairs) };

    private void KeepDoorwaysFree()
    {
        foreach (var cell in _free)
        {
            foreach (var side in Compass.All.Where(side => !_free.Contains(Step(cell, side)) && !IsWall(Step(cell, side))))
                _ways.UnionWith(new[] { cell, Step(cell, side, -1) }.Where(_free.Contains));
        }
    }

    private bool TryAtWall(Piece piece, (int X, int Z) corner, Side facing)
    {
        var behind = Area(corner, facing, new Plot(0, -1, piece.Width - 1, -1));
        var hidesWindow = piece.Height > 1 && behind.Any(cell => site[cell.X, 1, cell.Z].Block is not { IsSolid: true });
        var before = Area(corner, facing, new Plot(0, piece.Depth, piece.Width - 1, piece.Depth));
        return behind.All(IsWall) && !hidesWindow && TryPlace(piece, corner, facing, before);
    }

    /// <summary>Places rows of furniture around the middle of the room, and leaves space for furniture at the walls.</summary>
    private void FillMiddle(Furnishing furnishing, SeededRandom random)
    {
        var (width, depth) = (furnishing.Middle.Max(piece => piece.Width), furnishing.Middle.Max(piece => piece.Depth));
        foreach (var z in Starts(_bounds.Z1, _bounds.Depth, depth, furnishing.Aisle))
        {
            foreach (var x in Starts(_bounds.X1, _bounds.Width, width, furnishing.Aisle))
            {
                var piece = furnishing.Middle[random.Below(furnishing.Middle.Length)];
                var corner = (X: x + (width - piece.Width) / 2, Z: z + (depth - piece.Depth) / 2);
                var covered = new Plot(corner.X, corner.Z, corner.X + piece.Width - 1, corner.Z + piece.Depth - 1);
                TryPlace(piece, corner, Side.Forward, [.. covered.Grown(1).Cells.Except(covered.Cells)]);
            }
        }
    }

    private static IEnumerable<int> Starts(int first, int length, int size, int aisle)
    {
        var count = Math.Max((length - 4 + aisle) / (size + aisle), length >= size + 3 ? 1 : 0);
        var start = first + (length - count * (size + aisle) + aisle) / 2;
        return Enumerable.Range(0, count).Select(index => start + index * (size + aisle));
    }

    /// <param name="around">The cells around the piece that must stay free.</param>
    private bool TryPlace(Piece piece, (int X, int Z) corner, Side facing, List<(int X, int Z)> around)
    {
        var covered = Area(corner, facing, new Plot(0, 0, piece.Width - 1, piece.Depth - 1));
        var place = site.At(corner.X, 0, corner.Z, facing);
        var hasRoom = covered.Concat(around).All(_free.Contains) && !covered.Any(_ways.Contains) && piece.Fits(place);
        if (!hasRoom || CutsAWay(covered, around))
            return false;
        piece.Build(place);
        _free.ExceptWith(covered);
        _ways.UnionWith(around);
        return true;
    }

    /// <summary>
    /// Returns whether a piece would block the way between the free cells at its sides. Only ways close around the piece
    /// count.
    /// </summary>
    private bool CutsAWay(List<(int X, int Z)> covered, List<(int X, int Z)> around)
    {
        var near = Plot.BoundsOf(covered).Grown(2);
        var reached =
            Compass.Flood(around[0], cell => near.Contains(cell.X, cell.Z) && _free.Contains(cell) && !covered.Contains(cell));
        return covered.SelectMany(cell => Compass.All.Select(side => Step(cell, side)))
            .Any(cell => _free.Contains(cell) && !covered.Contains(cell) && !reached.Contains(cell));
    }

    /// <summary>Lays a rug, with a narrower edge in a narrow room.</summary>
    private void LayRug(MapBlock border, MapBlock middle)
    {
        var rug = _bounds.Grown(Math.Min(_bounds.Width, _bounds.Depth) >= 6 ? -2 : -1);
        if (Math.Max(rug.Width, rug.Depth) < 2 || !rug.Cells.All(room.Contains))
            return;
        foreach (var (x, z) in rug.Cells.Where(_free.Contains))
            site[x, 0, z] = rug.DepthOf(x, z) == 0 ? border : middle;
    }

    /// <summary>Returns the cells of a plot that is counted from a corner and turned to a side.</summary>
    private static List<(int X, int Z)> Area((int X, int Z) corner, Side facing, Plot plot) =>
        [.. plot.Cells.Select(cell => Step(Step(corner, facing, cell.Z), facing.Turned(1), cell.X))];
}

internal static class Furnishers
{
    /// <summary>
    /// Furnishes a deck, a yard or a room that was not built from a <see cref="FloorPlan"/>. Its walls and doors must stand
    /// already.
    /// </summary>
    /// <param name="inside">The cells between the walls.</param>
    /// <param name="y">The row of the floor's blocks.</param>
    public static Site Furnish(this Site site, Plot inside, int y, Furnishing furnishing)
    {
        new Furnisher(site.At(0, y + 1, 0), [.. inside.Cells]).Furnish(furnishing, (Blocks.Carpet.Red, Blocks.Carpet.Orange));
        return site;
    }

    /// <summary>Scatters up to the given number of things on level ground, each with free cells all around it.</summary>
    /// <param name="y">The row of the ground's blocks.</param>
    public static Site Scatter(this Site site, Plot plot, int y, int count, params Piece[] pieces) =>
        Scatter(site, plot, site.RandomAt(plot.X1, y + count, plot.Z2), count, pieces, (_, _) => y);

    /// <summary>Scatters things under the open sky, on any level ground that is not above a row.</summary>
    public static Site ScatterOutside(this Site site, Plot plot, int highest, int count, params Piece[] pieces) =>
        Scatter(site, plot, site.RandomAt(plot.X1, count, plot.Z2), count, pieces, (x, z) =>
            site.TopOf(x, z) is var top && top <= highest && site[x, top, z].Block is { IsLeaves: false } ? top : null);

    /// <summary>Puts a piece so that the left end of its back is in the given cell.</summary>
    public static Site Place(this Site site, int x, int y, int z, Side facing, Piece piece)
    {
        piece.Build(site.At(x, y, z, facing));
        return site;
    }

    private static Site Scatter(
        Site site, Plot plot, SeededRandom random, int count, Piece[] pieces, Func<int, int, int?> groundAt)
    {
        pieces = site.Decor.Of(pieces);
        for (var tries = count * 20; count > 0 && tries > 0; tries--)
        {
            var piece = pieces[random.Below(pieces.Length)];
            var (x, z) = (plot.X1 + random.Below(plot.Width), plot.Z1 + random.Below(plot.Depth));
            var facing = Compass.All[random.Below(4)];
            var inMap = site.PlaceOf(x, 0, z);
            if (site.Clearing?.Contains(inMap.X, inMap.Z) == true || groundAt(x, z) is not { } y)
                continue;
            var place = site.At(x, y + 1, z, facing);
            var isFree = new Plot(-1, -1, piece.Width, piece.Depth).Cells
                .All(cell => place[cell.X, -1, cell.Z].Block is { IsSolid: true } && place[cell.X, 0, cell.Z].IsAir);
            if (!isFree || !piece.Fits(place))
                continue;
            piece.Build(place);
            count--;
        }
        return site;
    }
}
