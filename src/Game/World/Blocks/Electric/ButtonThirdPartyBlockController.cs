/*
 * Refuses every placement outright, without the base class's checks on supports.
 */
namespace VoxelEngine;

public sealed class ButtonThirdPartyBlockController(ButtonThirdPartyBlock block) : ElectricSwitchBlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => false;
}
