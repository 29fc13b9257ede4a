namespace VoxelEngine;

public sealed class ButtonBlockController(ButtonBlock block) : ElectricSwitchBlockController(block)
{
    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos - cell.direction.ToVector3i();
}
