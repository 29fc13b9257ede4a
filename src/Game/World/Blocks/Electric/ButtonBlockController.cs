namespace VoxelEngine;

public sealed class ButtonBlockController(ButtonBlock block) : ElectricSwitchBlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);

    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos - cell.direction.ToVector3i();
}
