/*
 * Gives a full cube the plain switch controller, which lets this block type feed its neighbours
 * without a support.
 */
namespace VoxelEngine;

/// <summary>A block that always gives power.</summary>
public sealed class ElectricStationBlock : CubeBlock
{
    public override bool isElectric => true;
    public override bool isElectricPower => true;

    public override void Init()
    {
        base.Init();
        controller = new ElectricSwitchBlockController(this);
    }
}
