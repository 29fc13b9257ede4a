using System.Collections;

namespace VoxelEngine;

/// <summary>A block that does something while it has power.</summary>
public interface IElectricConsumer
{
    void OnElectricOn(Map map, Vector3i pos);

    void OnElectricOff(Map map, Vector3i pos);
}

/// <summary>
/// Stores which cells of a map have power. Switching a source updates wires and consumers at once. The status is never saved:
/// it follows from the cells and the switched-on sources, so all members of a room see the same.
/// </summary>
public static class MapElectrics
{
    public static bool GetBlockElectricStatus(Map map, Vector3i pos) =>
        map.GetChunk(WorldPosition.ToChunkPosition(pos))?.electricStatus?[WorldPosition.ToBlockIndex(pos)] == true;

    /// <summary>Sets whether a cell has power. Its chunk is built again soon, because many blocks look different then.</summary>
    public static void SetBlockElectricStatus(Map map, Vector3i pos, bool status)
    {
        if (map.GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk || GetBlockElectricStatus(map, pos) == status)
            return;
        chunk.electricStatus ??= new BitArray(Chunk.ArraySize);
        chunk.electricStatus[WorldPosition.ToBlockIndex(pos)] = status;
        // Wires are followed cell by cell, so the chunk is usually one of the last in the list.
        if (map.switchedChunks.LastIndexOf(chunk) < 0)
            map.switchedChunks.Add(chunk);
    }

    public static void SetElectricOn(Map map, Vector3i pos) => Switch(map, pos, isOn: true);

    public static void SetElectricOff(Map map, Vector3i pos) => Switch(map, pos, isOn: false);

    /// <summary>Switches the source at a position. Does nothing if there is no source.</summary>
    public static void Switch(Map map, Vector3i pos, bool isOn)
    {
        if (!map.GetRealBlock(pos).isElectricPower || GetBlockElectricStatus(map, pos) == isOn)
            return;
        using var edit = map.BeginEdit();
        SetBlockElectricStatus(map, pos, isOn);
        map.circuit.RefreshAround([pos]);
    }

    /// <summary>Switches on stations and levers in a map that was just loaded, and releases all pressure plates.</summary>
    public static void PowerUp(Map map)
    {
        using var edit = map.BeginEdit();
        var sources = map.actived_electric_switches;
        sources.RemoveAll(pos => !map.GetBlock(pos).isElectricPower);
        foreach (var pos in sources)
        {
            var cell = map.GetBlock(pos);
            if (cell is { block: PressureBlock, upsideDown: true })
                map.SetBlock(pos, cell with { upsideDown = false });
            SetBlockElectricStatus(map, pos, IsOnByItself(cell));
        }
        map.circuit.RefreshAround([.. sources]);
    }

    /// <summary>Whether a source gives power permanently: a station, or a lever that is on.</summary>
    internal static bool IsOnByItself(DataBlock source) =>
        source is { block: ElectricStationBlock } or { block: LeverBlock, upsideDown: true };
}
