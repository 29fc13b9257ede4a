using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Handles pressure plates, which have to lie on a cube. The upside-down bit of the cell is set while the plate is pressed.
/// </summary>
public sealed class PressureBlockController(PressureBlock block) : ElectricSwitchBlockController(block)
{
    /// <summary>
    /// Presses the plate in the cell of a player's feet. Does nothing if there is none or if it is already pressed.
    /// </summary>
    public static void OnPlayerStandOn(Map map, Vector3i pos)
    {
        if (map.GetBlock(pos) is not { block: PressureBlock } plate || map.runtime_pressure_blocks.Contains(pos))
            return;
        VEAudioPlayer.instance?.Play3DSound("door_close", pos, 1);
        map.ChangeBlock(pos, plate with { upsideDown = true });
        map.runtime_pressure_blocks.Add(pos);
        MapElectrics.SetElectricOn(map, pos);
    }

    /// <summary>Releases the plate in a cell. Does nothing if there is none or if it is not pressed.</summary>
    public static void OnPlayerStandOff(Map map, Vector3i pos)
    {
        if (Circuit.GetCell(map, pos) is not { block: PressureBlock, upsideDown: true })
            return;
        VEAudioPlayer.instance?.Play3DSound("door_open", pos, 1);
        MapElectrics.SetElectricOff(map, pos);
        // The cell is read again, because the plate may have hidden itself until the power went off.
        if (map.GetBlock(pos) is { block: PressureBlock } plate)
            map.ChangeBlock(pos, plate with { upsideDown = false });
    }

    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos + Vector3i.down;

    protected override bool IsSupport(DataBlock cell) => cell is { isSolid: true, block: CubeBlock };
}
