namespace VoxelEngine;

/// <summary>
/// A controller for all sources of power. A source feeds the block that it is attached to, and two sources must not feed the
/// same block. The map stores the positions of all sources.
/// </summary>
public class ElectricSwitchBlockController(Block block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos)
    {
        if (map.actived_electric_switches.Count >= Map.MaxOfOneKind)
            return false;
        var supports = GetSupports(map, cell, pos).ToArray();
        return supports.Length > 0 && !Array.Exists(supports, support =>
            IsPower(map, support) || Array.Exists(Vector3i.directions, step => IsPower(map, support + step)));
    }

    public override void OnCreate(Map map, Vector3i pos)
    {
        if (!map.actived_electric_switches.Contains(pos))
            map.actived_electric_switches.Add(pos);
        MapElectrics.Switch(map, pos, MapElectrics.IsOnByItself(map.GetBlock(pos)));
    }

    public override void OnRemove(Map map, Vector3i pos)
    {
        MapElectrics.SetElectricOff(map, pos);
        map.actived_electric_switches.RemoveAll(other => other == pos);
    }

    /// <summary>Removes a button or plate when the block that it is attached to is gone.</summary>
    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (map.GetBlock(adjacentPos).hasValue || GetSupport(map.GetBlock(pos), pos) != adjacentPos)
            return;
        OnRemove(map, pos);
        RemoveBlock(map, pos);
    }

    /// <summary>Whether the source feeds a neighbouring block.</summary>
    public bool Feeds(DataBlock cell, Vector3i pos, Vector3i carrier) =>
        _block is ElectricStationBlock || GetSupport(cell, pos) == carrier;

    /// <summary>Returns the position of the block that the source is attached to, or null when it stands alone.</summary>
    protected virtual Vector3i? GetSupport(DataBlock cell, Vector3i pos) => null;

    /// <summary>Whether the source can be attached to a cell.</summary>
    protected virtual bool IsSupport(DataBlock cell) => cell.isSolid;

    /// <summary>Returns the positions of the blocks that the source would feed.</summary>
    private IEnumerable<Vector3i> GetSupports(Map map, DataBlock cell, Vector3i pos)
    {
        if (GetSupport(cell, pos) is not { } support)
            return Vector3i.directions.Select(step => pos + step);
        return IsSupport(map.GetBlock(support)) ? [support] : [];
    }

    private static bool IsPower(Map map, Vector3i pos) => map.GetBlock(pos).isElectricPower;
}
