namespace VoxelEngine;

/// <summary>A block that does something while it has power.</summary>
public interface IElectricConsumer
{
    void OnElectricOn(Map map, Vector3i pos);

    void OnElectricOff(Map map, Vector3i pos);
}

/// <summary>
/// Which cells of a map are under power. Sources are switched here, and wires and consumers follow at once. It is never saved:
/// it depends on nothing but the cells and on which sources are on, so that all members of a room see the same.
/// </summary>
public static class MapElectrics
{
    public static bool GetBlockElectricStatus(Map map, Vector3i pos) =>
        map.GetChunk(WorldPosition.ToChunkPosition(pos))?.electricStatus[WorldPosition.ToBlockIndex(pos)] == true;

    /// <summary>Writes it, and has the chunk drawn again: many blocks look different under power.</summary>
    public static void SetBlockElectricStatus(Map map, Vector3i pos, bool status)
    {
        var index = WorldPosition.ToBlockIndex(pos);
        if (map.GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk || chunk.electricStatus[index] == status)
            return;
        chunk.electricStatus[index] = status;
        MapUtils.MarkBlockAsDirty(map, pos);
    }

    public static void SetElectricOn(Map map, Vector3i pos) => Switch(map, pos, isOn: true);

    public static void SetElectricOff(Map map, Vector3i pos) => Switch(map, pos, isOn: false);

    /// <summary>Switches the source that stands there, if one does.</summary>
    public static void Switch(Map map, Vector3i pos, bool isOn)
    {
        if (!Circuit.GetCell(map, pos).isElectricPower || GetBlockElectricStatus(map, pos) == isOn)
            return;
        SetBlockElectricStatus(map, pos, isOn);
        map.circuit.RefreshAround([pos]);
    }

    /// <summary>Switches on what is on by itself in a map that was just read, and lets go of the plates.</summary>
    public static void PowerUp(Map map)
    {
        var sources = map.actived_electric_switches;
        sources.RemoveAll(pos => !map.GetBlock(pos).isElectricPower);
        foreach (var pos in sources)
        {
            var cell = map.GetBlock(pos);
            if (cell is { block: PressureBlock, upsideDown: true })
                map.SetBlock(pos, cell with { upsideDown = false });
            SetBlockElectricStatus(map, pos, IsOnByItself(cell));
        }
        if (sources.Count > 0)
            map.circuit.RefreshAround([.. sources]);
    }

    /// <summary>Whether a source gives power with nobody at it: a station, or a lever that is up.</summary>
    internal static bool IsOnByItself(DataBlock source) =>
        source is { block: ElectricStationBlock } or { block: LeverBlock, upsideDown: true };
}
