namespace VoxelEngine;

/// <summary>
/// For everything that gives power. The block that a button or plate is fixed to leads its power on, so no two sources may
/// share one. The map lists where sources stand.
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

    /// <summary>Buttons and plates fall with what they are fixed to.</summary>
    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (map.GetBlock(adjacentPos).hasValue || GetSupport(map.GetBlock(pos), pos) != adjacentPos)
            return;
        OnRemove(map, pos);
        TakeAway(map, pos);
    }

    /// <summary>Whether a block beside the source leads its power on.</summary>
    public bool Feeds(DataBlock cell, Vector3i pos, Vector3i carrier) =>
        _block is ElectricStationBlock || GetSupport(cell, pos) == carrier;

    /// <summary>What the block is fixed to; null when it stands by itself.</summary>
    protected virtual Vector3i? GetSupport(DataBlock cell, Vector3i pos) => null;

    /// <summary>Whether a block can be fixed to a cell.</summary>
    protected virtual bool IsSupport(DataBlock cell) => cell.isSolid;

    /// <summary>The cells that would lead the power on.</summary>
    private IEnumerable<Vector3i> GetSupports(Map map, DataBlock cell, Vector3i pos)
    {
        if (GetSupport(cell, pos) is not { } support)
            return Vector3i.directions.Select(step => pos + step);
        return IsSupport(map.GetBlock(support)) ? [support] : [];
    }

    private static bool IsPower(Map map, Vector3i pos) => map.GetBlock(pos).isElectricPower;
}
