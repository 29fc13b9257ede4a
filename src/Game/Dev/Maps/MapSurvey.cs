namespace Quorvanel;

/// <summary>
/// Validates one of the game's own maps: the rules for all maps, and those of its game mode. The map is not changed.
/// </summary>
public sealed partial class MapSurvey
{
    private const int IndoorGoals = 6, MaxCeiling = 14, LeavesId = 18, DarkLeavesId = 161;

    /// <summary>The share of the indoor floor that players must be able to reach.</summary>
    private const float ReachedShare = 0.97f;

    private readonly Map _map;
    private readonly WalkGraph _graph;
    private readonly List<string> _problems = [];
    private readonly List<WalkRange> _ranges = [];
    private readonly List<List<Foothold>> _routes = [];

    public MapSurvey(MapLayout layout, Map map)
    {
        Layout = layout;
        _map = map;
        _graph = new WalkGraph(map, layout.Max);
        CheckCells();
        CheckSea();
        if (Explore("the start", Vector3i.Floor(map.spawnPosition)) is { } range)
            CheckGame(range);
    }

    public MapLayout Layout { get; }

    public IEnumerable<string> Problems => _problems.Select(problem => $"{Layout.Name}: {problem}");

    /// <summary>All footholds that players can reach on foot.</summary>
    public IEnumerable<Foothold> Reached => _ranges.SelectMany(range => range.Reached).Distinct();

    /// <summary>Selects some of the given places that are as far from each other as possible.</summary>
    public static List<Foothold> Spread(IReadOnlyList<Foothold> places, int count)
    {
        List<Foothold> chosen = [.. places.Skip(places.Count / 2).Take(1)];
        while (chosen.Count < Math.Min(count, places.Count))
            chosen.Add(places.MaxBy(place => chosen.Min(other => Apart(place, other))));
        return chosen;

        // Differences in height count more, so that places in all storeys of a building are selected.
        static float Apart(Foothold one, Foothold other) => ((one.Feet - other.Feet) * new Vector3(1, 3, 1)).LengthSquared();
    }

    /// <summary>
    /// Tests the routes that were found, there and back, with the game's real player physics. The map must be the one that is
    /// shown. Doors on the routes are removed from it.
    /// </summary>
    public void WalkRoutes() => Report("the walker does not get to", _routes.Select(RouteWalker.Walk).OfType<Foothold>());

    /// <summary>Whether a foothold is part of a level floor that extends to all sides.</summary>
    public bool IsOpenFloor(Foothold place) => !_graph.IsLoose(place.Cell) && Vector3i.directions.Take(4).All(step =>
        _graph.Below(place.Feet + step + Vector3.UnitY * 0.1f) is { } beside && MathF.Abs(beside.Height - place.Height) < 0.2f);

    /// <summary>Whether there is a ceiling above a foothold and around it. Eaves and trees don't count.</summary>
    public bool IsIndoors(Foothold place) =>
        IsCovered(place.Cell) && Vector3i.directions.Take(4).All(step => IsCovered(place.Cell + step * 2));

    private bool IsCovered(Vector3i floor) => Enumerable.Range(2, MaxCeiling)
        .Select(up => _map.GetBlock(floor + Vector3i.up * up))
        .FirstOrDefault(cell => cell.isSolid) is { hasValue: true, blockID: not (LeavesId or DarkLeavesId or BlockId.Barrier) };

    /// <summary>
    /// Validates that all blocks are within the map's bounds, and in positions where a player could have placed them.
    /// </summary>
    private void CheckCells()
    {
        // The rooms of the spaceship are higher than the map's bounds.
        var max = Layout is SpaceshipLayout ? (Vector3i)Layout.Max + Vector3i.up * 12 : Layout.Max;
        var (outside, misplaced) = (new List<Vector3i>(), new List<Vector3i>());
        ForEachCell((pos, cell) =>
        {
            if (cell.block == null || !(pos >= Layout.Min && pos <= max))
                outside.Add(pos);
            else if (cell.isTransparent && !IsWellPlaced(pos, cell))
                misplaced.Add(pos);
        });
        Report("unknown or out of bounds:", outside);
        Report("nobody could have put", misplaced.Select(pos => $"{_map.GetBlock(pos).block!.name} at {pos}"));
    }

    /// <summary>Validates that the map's own water reaches the edge, where the endless sea begins.</summary>
    private void CheckSea()
    {
        if (Layout.Sea is not { } row)
            return;
        // The outermost cells are barriers, so the edge is one cell further in.
        var shore = Enumerable.Range(1, Math.Min(Layout.Max.Z, Map.MaskZ) - 1).Select(z => new Vector3i(1, row, z))
            .Concat(Enumerable.Range(1, Layout.Max.X - 1).Select(x => new Vector3i(x, row, 1)));
        if (!shore.Any(pos => _map.GetBlock(pos).block is FluidBlock && _map.GetBlock(pos + Vector3i.up).block is not FluidBlock))
            Report("no water reaches the edge in row", [$"{row}"]);
    }

    private bool IsWellPlaced(Vector3i pos, DataBlock cell) => cell.block switch
    {
        DoorBlock => _map.GetBlock(pos + (cell.additional ? Vector3i.up : Vector3i.down)).block == cell.block,
        DoublePlantBlock => _map.GetBlock(pos + (cell.additional ? Vector3i.down : Vector3i.up)).block == cell.block,
        BedBlock => _map.GetBlock(BedBlock.GetOtherHalf(cell, pos)).block == cell.block,
        // Pots on tables, lily pads on water and cobwebs in corners are allowed, although no player could place them.
        VesselBlock => _map.GetBlock(pos + Vector3i.down).isSolid,
        { name: "Lily Pad" or "Cobweb" } or ThirdPartyModelBlock => true,
        _ => cell.block!.controller.CanCreate(_map, cell, pos),
    };

    /// <summary>
    /// Validates that players can't leave the map or get trapped, and that they can reach nearly all floors indoors.
    /// </summary>
    private void CheckOnFoot(WalkRange range)
    {
        Report("one gets off the map at", range.Exits);
        Report("there is no way back from", range.Traps);
        Report("nothing shows why one can't go on at", range.Reached.Where(IsStoppedByNothing));
        var indoors = new List<Foothold>();
        ForEachCell((pos, cell) =>
        {
            var isFloor = !cell.isTransparent && cell.blockID is not (LeavesId or DarkLeavesId) || cell.block is CarpetBlock;
            if (isFloor && _map.GetBlock(pos + Vector3i.up).isEmpty
                && _graph.At(pos.x, pos.y, pos.z) is { } place && IsIndoors(place) && IsOpenFloor(place))
            {
                indoors.Add(place);
            }
        });
        var reached = indoors.FindAll(place => range.Reaches(place));
        if (reached.Count < indoors.Count * ReachedShare)
            Report($"of {indoors.Count} floor cells indoors one does not get to", indoors.Except(reached));
        _routes.AddRange(Spread(reached, IndoorGoals).Select(range.RoundTrip));
    }

    /// <summary>
    /// Whether an invisible wall stands on the ground beside a foothold, where players expect a hedge or a fence. Swimmers and
    /// those who have climbed onto a hedge don't.
    /// </summary>
    private bool IsStoppedByNothing(Foothold place)
    {
        var feet = place.Cell + Vector3i.up;
        return _map.GetBlock(place.Cell).blockID is not (LeavesId or DarkLeavesId) && _map.GetBlock(feet).block is not FluidBlock
            && Vector3i.directions.Take(4).Any(step => _map.GetBlock(feet + step).blockID == BlockId.Barrier
                && _map.GetBlock(place.Cell + step) is { isSolid: true, isTransparent: false, blockID: not LeavesId });
    }

    /// <summary>
    /// Finds all footholds that can be reached from a cell. Returns null and reports a problem if nobody can stand there.
    /// </summary>
    private WalkRange? Explore(string what, Vector3i feet)
    {
        if (Standing(what, feet) is not { } start)
            return null;
        _ranges.Add(new WalkRange(_graph, start));
        return _ranges[^1];
    }

    /// <summary>Validates that players can stand in a cell and reach it.</summary>
    private void Visit(WalkRange range, string what, Vector3i feet)
    {
        if (Standing(what, feet) is not { } goal)
            return;
        if (range.Reaches(goal))
            _routes.Add(range.RoundTrip(goal));
        else
            _problems.Add($"there is no way to {what} at {feet}");
    }

    private Foothold? Standing(string what, Vector3i feet)
    {
        if (HasRoom(feet))
            return _graph.At(feet.x, feet.y - 1, feet.z);
        _problems.Add($"{what} at {feet} needs ground below and two free cells");
        return null;
    }

    private bool HasRoom(Vector3i feet) =>
        _map.GetBlock(feet + Vector3i.down).isSolid && _map.GetBlock(feet).isEmpty && _map.GetBlock(feet + Vector3i.up).isEmpty;

    private void ForEachCell(Action<Vector3i, DataBlock> visit)
    {
        foreach (var chunk in _map.chunks.OfType<Chunk>())
        {
            for (var index = 0; index < Chunk.ArraySize; index++)
            {
                if (chunk.blocks[index].hasValue)
                    visit(WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(index)), chunk.blocks[index]);
            }
        }
    }

    private void Report(string what, IEnumerable<Foothold> places) => Report(what, places.Select(place => place.Cell));

    /// <summary>Adds a problem with some examples to the list, if there are any.</summary>
    private void Report<T>(string what, IEnumerable<T> cases)
    {
        const int Examples = 8;
        var all = cases.ToList();
        var examples = all.Where((_, index) => index % ((all.Count + Examples - 1) / Examples) == 0);
        if (all.Count > 0)
            _problems.Add($"{what} {string.Join(", ", examples)} ({all.Count} in all)");
    }
}
