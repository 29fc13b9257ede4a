using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Handles pressure plates, which have to lie on a cube. A pressed plate is covered by one whose upside-down bit is set.
/// </summary>
public sealed class PressureBlockController(PressureBlock block) : ElectricSwitchBlockController(block)
{
    /// <summary>
    /// Presses the plate in the cell of a player's feet. Does nothing if there is none or if it is already pressed.
    /// </summary>
    public static void OnPlayerStandOn(Map map, Vector3i pos)
    {
        if (map.GetRealBlock(pos) is not { block: PressureBlock } plate)
            return;
        // A pressed plate looks released if its cell was hidden, or covered around the local player, and is shown again.
        if (MapElectrics.GetBlockElectricStatus(map, pos) && map.GetBlock(pos) != plate)
            return;
        VEAudioPlayer.instance?.Play3DSound("door_close", pos, 1);
        map.Cover(pos, plate with { upsideDown = true });
        if (!map.runtime_pressure_blocks.Contains(pos))
            map.runtime_pressure_blocks.Add(pos);
        MapElectrics.SetElectricOn(map, pos);
    }

    /// <summary>Releases the plate in a cell. Does nothing if there is none or if it is not pressed.</summary>
    public static void OnPlayerStandOff(Map map, Vector3i pos)
    {
        if (map.GetRealBlock(pos).block is not PressureBlock)
            return;
        VEAudioPlayer.instance?.Play3DSound("door_open", pos, 1);
        MapElectrics.SetElectricOff(map, pos);
        map.Uncover(pos);
    }

    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos + Vector3i.down;

    protected override bool IsSupport(DataBlock cell) => cell is { isSolid: true, block: CubeBlock };
}
