/*
 * Fixes a plate to the cell below, where being solid is not enough: it must hold a CubeBlock.
 */
namespace VoxelEngine;

public sealed class PressureBlockController(PressureBlock block) : ElectricSwitchBlockController(block)
{
    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos + Vector3i.down;

    protected override bool IsSupport(DataBlock cell) => cell is { isSolid: true, block: CubeBlock };
}
