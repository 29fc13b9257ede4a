namespace VoxelEngine;

/// <summary>Hides the blocks of a box while it has power.</summary>
public sealed class RegionVisibleBlock(string pack, string modelOff, string modelOn) : SwitchedModelBlock(pack, modelOff, modelOn)
{
    public override bool isElectricConsumer => true;

    public override void Init()
    {
        base.Init();
        controller = new RegionVisibleBlockController(this);
    }
}
