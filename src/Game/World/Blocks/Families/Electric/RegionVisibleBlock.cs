namespace VoxelEngine;

/// <summary>A block that hides all blocks of a region while it is powered.</summary>
public sealed class RegionVisibleBlock(string pack, string modelOff, string modelOn)
    : SwitchedModelBlock(pack, modelOff, modelOn)
{
    public override bool isElectricConsumer => true;

    public override void Init()
    {
        base.Init();
        controller = new RegionVisibleBlockController(this);
    }
}
