namespace VoxelEngine;

public sealed class ButtonThirdPartyBlockController(ButtonThirdPartyBlock block) : ElectricSwitchBlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);

    public override bool CanCreate(Map map, DataBlock blockData, Vector3i pos) => false;
}
