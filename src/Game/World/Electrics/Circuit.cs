namespace VoxelEngine;

/// <summary>
/// Calculates which wires and consumers of a map have power. Two electric blocks are linked when they touch, or when both
/// touch the same block without electric function, a carrier. Power flows from a source to its links, through wires of one
/// colour, and ends in consumers.
/// </summary>
internal sealed class Circuit(Map map)
{
    private enum Role : byte { None, Carrier, Wire, Source, Consumer }

    /// <summary>The role of each block id.</summary>
    private static readonly Role[] _roles = [.. BlocksManager.blockTable.Select(subTypes => RoleOf(subTypes?[0]))];

    /// <summary>The offsets to all cells within two steps, which is the maximum length of a link.</summary>
    private static readonly Vector3i[] _nearby =
        [.. Vector3i.directions.SelectMany(step => Vector3i.directions.Select(next => step + next).Append(step)).Distinct()];

    private readonly CellSet _visited = new();
    private readonly List<Vector3i> _wires = [], _consumers = [];
    private readonly List<(Vector3i Pos, DataBlock Cell)> _links = [];

    /// <summary>The cells that the current edit has changed.</summary>
    private readonly List<Vector3i> _changed = [];

    /// <summary>Updates the circuit after a cell was written.</summary>
    /// <param name="old">The former content of the cell.</param>
    public void OnCellChanged(Vector3i pos, DataBlock old)
    {
        var cell = map.GetRealBlock(pos);
        var isSameLink = RoleOf(cell) switch
        {
            Role.None or Role.Carrier => RoleOf(cell) == RoleOf(old),
            Role.Consumer => false,
            _ => cell with { upsideDown = old.upsideDown } == old,
        };
        if (isSameLink)
            return;
        MapElectrics.SetBlockElectricStatus(map, pos, false);
        RefreshAround([pos]);
    }

    /// <summary>Updates all wires and consumers whose power may depend on these cells, at the end of the current edit.</summary>
    public void RefreshAround(ReadOnlySpan<Vector3i> changed) => _changed.AddRange(changed);

    /// <summary>Updates the power at the end of an edit.</summary>
    public void CatchUp()
    {
        if (_changed.Count == 0)
            return;
        foreach (var pos in _changed)
        {
            foreach (var offset in _nearby)
                Visit(pos + offset);
        }
        _changed.Clear();
        var switched = _consumers.FindAll(RefreshConsumer);
        _consumers.Clear();
        _visited.Clear();
        foreach (var pos in switched)
            NotifyConsumer(pos);
    }

    private void Visit(Vector3i pos)
    {
        var cell = map.GetRealBlock(pos);
        if (RoleOf(cell) == Role.Consumer && _visited.Add(pos))
            _consumers.Add(pos);
        else if (RoleOf(cell) == Role.Wire && _visited.Add(pos))
            RefreshWires(pos, cell.subId);
    }

    /// <summary>Updates all connected wires of one colour. They have power if a source feeds any of them.</summary>
    private void RefreshWires(Vector3i first, int colour)
    {
        var isFed = false;
        _wires.Clear();
        _wires.Add(first);
        for (var next = 0; next < _wires.Count; next++)
        {
            foreach (var (pos, cell) in FindLinks(_wires[next]))
            {
                switch (RoleOf(cell))
                {
                    case Role.Source:
                        isFed |= HasPower(pos);
                        break;
                    case Role.Wire when cell.subId == colour && _visited.Add(pos):
                        _wires.Add(pos);
                        break;
                    case Role.Consumer when _visited.Add(pos):
                        _consumers.Add(pos);
                        break;
                }
            }
        }
        foreach (var pos in _wires)
            MapElectrics.SetBlockElectricStatus(map, pos, isFed);
    }

    /// <returns>Whether the consumer was switched on or off.</returns>
    private bool RefreshConsumer(Vector3i consumer)
    {
        var isFed = false;
        foreach (var (pos, cell) in FindLinks(consumer))
            isFed |= RoleOf(cell) != Role.Consumer && HasPower(pos);
        if (isFed == HasPower(consumer))
            return false;
        MapElectrics.SetBlockElectricStatus(map, consumer, isFed);
        return true;
    }

    private void NotifyConsumer(Vector3i pos)
    {
        if (map.GetRealBlock(pos).block is not IElectricConsumer consumer)
            return;
        if (HasPower(pos))
            consumer.OnElectricOn(map, pos);
        else
            consumer.OnElectricOff(map, pos);
    }

    /// <summary>Returns all electric blocks that a block is linked with. The next call reuses the list.</summary>
    private List<(Vector3i Pos, DataBlock Cell)> FindLinks(Vector3i from)
    {
        _links.Clear();
        foreach (var step in Vector3i.directions)
        {
            var cell = map.GetRealBlock(from + step);
            if (RoleOf(cell) == Role.Carrier)
                FindLinksThrough(from + step, from);
            else if (cell.hasValue)
                _links.Add((from + step, cell));
        }
        return _links;
    }

    private void FindLinksThrough(Vector3i carrier, Vector3i from)
    {
        foreach (var step in Vector3i.directions)
        {
            var pos = carrier + step;
            var cell = map.GetRealBlock(pos);
            var isLinked = RoleOf(cell) switch
            {
                Role.Wire or Role.Consumer => pos != from,
                Role.Source => cell.block!.controller is ElectricSwitchBlockController source && source.Feeds(cell, pos, carrier),
                _ => false,
            };
            if (isLinked)
                _links.Add((pos, cell));
        }
    }

    private bool HasPower(Vector3i pos) => MapElectrics.GetBlockElectricStatus(map, pos);

    private static Role RoleOf(DataBlock cell) => _roles[cell.blockID];

    private static Role RoleOf(Block? block) => block switch
    {
        null => Role.None,
        WireBlock => Role.Wire,
        { isElectricPower: true } => Role.Source,
        { isElectricConsumer: true } => Role.Consumer,
        _ => Role.Carrier,
    };
}
