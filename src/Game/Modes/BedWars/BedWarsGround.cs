namespace Quorvanel;

/// <summary>
/// The map of a round. It keeps a copy of the original map, to distinguish
/// built blocks from original ones and to restore the map afterwards.
/// </summary>
public sealed class BedWarsGround
{
    private readonly MapManager _manager;
    private readonly BedWarsMapMeta _meta;
    private readonly Map _shipped;

    /// <summary>The team that each cell of a bed belongs to.</summary>
    private readonly Dictionary<Vector3i, int> _beds = [];

    public BedWarsGround(MapManager manager, BedWarsMapMeta meta)
    {
        (_manager, _meta) = (manager, meta);
        _shipped = manager.map.Copy();
        foreach (var (team, place) in meta.teams_meta.Index())
        {
            _beds.TryAdd(meta.FromRaw(place.bed_position_1), team);
            _beds.TryAdd(meta.FromRaw(place.bed_position_2), team);
        }
    }

    /// <summary>The middle of the map, towards which players look when they respawn.</summary>
    public Vector3 Middle => (Vector3)(_meta.minBlock + _meta.maxBlock) / 2;

    private Map Map => _manager.map;

    /// <summary>Whether any part of a team's bed is left, so that its players can respawn.</summary>
    public bool HasBed(int team) => _beds.Any(bed => bed.Value == team && FindBed(bed.Key) == team);

    /// <summary>Returns the team whose bed is in a cell; <see cref="Teams.None"/> if there is none.</summary>
    public int FindBed(Vector3i cell) => FindBed(cell, Map.GetRealBlock(cell));

    /// <summary>Returns the team whose bed was in a cell with this content.</summary>
    public int FindBed(Vector3i cell, DataBlock content) =>
        _beds.TryGetValue(cell, out var team) && content.blockID == _shipped.GetBlock(cell).blockID ? team : Teams.None;

    /// <summary>
    /// Whether a team can break the block in a cell. Only blocks that
    /// were built in this round and other teams' beds can be broken.
    /// </summary>
    public bool CanBreak(int team, Vector3i cell)
    {
        if (FindBed(cell) is not Teams.None and var owner)
            return owner != team;
        var shipped = _shipped.GetBlock(cell);
        return Map.GetBlock(cell).blockID != shipped.blockID && (!shipped.isSolid || _beds.ContainsKey(cell));
    }

    /// <summary>Returns a team's spawn point: the first free position above the ground of its base.</summary>
    public Vector3 GetSpawnPosition(int team)
    {
        var cell = _meta.FromRaw(_meta.teams_meta[team].spawn_position);
        while (cell.y < Map.SizeY && !IsFree(cell))
            cell.y++;
        return cell + new Vector3(0.5f);

        bool IsFree(Vector3i feet) =>
            Enumerable.Range(0, 3).All(height => Map.GetBlock(feet + Vector3i.up * height).isEmpty);
    }

    /// <summary>Returns the spawn point for spectators, above the middle of the map.</summary>
    public Vector3 GetDeadSpawnPosition()
    {
        var top = MapUtils.GetMaxY(Map, (int)Middle.X, (int)Middle.Z);
        return Middle with { Y = top < 1 ? Map.SizeY : top + 1.5f };
    }

    /// <summary>Adds the changes of this round to the data for a player who joins now.</summary>
    /// <param name="agreed">The map as all members have it.</param>
    public void Describe(BedWarsStartGameParameters parameters, Map agreed)
    {
        parameters.bed_blocks = _beds.Keys.ToDictionary(cell => cell, agreed.GetRealBlock);
        parameters.exist_blocks =
            agreed.FindChanges(_shipped).Where(cell => !_beds.ContainsKey(cell)).ToDictionary(cell => cell, agreed.GetRealBlock);
    }

    /// <summary>Applies the changes that the master has sent to a player who joins during the round.</summary>
    public void Apply(BedWarsStartGameParameters parameters)
    {
        foreach (var (cell, block) in (parameters.exist_blocks ?? []).Concat(parameters.bed_blocks ?? []))
        {
            if (_meta.IsValidCraftPosition(cell) && (block.isEmpty || block.block != null))
                Map.ChangeBlock(cell, block);
        }
    }

    /// <summary>Restores the original map.</summary>
    public void Restore()
    {
        SharedMap.Of(_manager).Forget();
        foreach (var cell in Map.FindChanges(_shipped))
            Map.ChangeBlock(cell, _shipped.GetBlock(cell));
    }
}
