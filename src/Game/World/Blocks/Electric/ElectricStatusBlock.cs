namespace VoxelEngine;

/// <summary>A cube that takes power, and shows another front while it has it.</summary>
public abstract class ElectricStatusBlock : DirectedCubeBlock
{
    public required Face front_on;

    public override bool isElectric => true;
    public override bool isElectricConsumer => true;

    public override void Init()
    {
        base.Init();
        builder = new ElectricStatusBlockBuilder(this);
    }
}
