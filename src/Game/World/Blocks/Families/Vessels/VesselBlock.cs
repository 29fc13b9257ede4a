namespace VoxelEngine;

/// <summary>A pot or cauldron. It is open at the top, may have a visible content, and needs firm ground.</summary>
public abstract class VesselBlock(CellShape shape) : ShapedBlock
{
    /// <summary>The shape of the content, and its texture.</summary>
    public (SheetBuilder Sheets, Face Face)? content;

    public override void Init()
    {
        base.Init();
        builder = new VesselBlockBuilder(this);
        controller = new GroundedBlockController(this);
    }

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => shape;
}
