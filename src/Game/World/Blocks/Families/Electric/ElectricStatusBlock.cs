namespace VoxelEngine;

/// <summary>A cube that consumes power, and has a different front while it is powered.</summary>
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

public sealed class ElectricStatusBlockBuilder(ElectricStatusBlock block) : CubeBlockBuilder(block)
{
    protected override Face GetFace(MeshBuilder builder, BlockPosition pos, BoxSide side) =>
        side == BoxSide.Front && builder.HasPower(pos) ? block.front_on : base.GetFace(builder, pos, side);
}
