namespace VoxelEngine;

/// <summary>Stands on firm ground, open at the top, and may hold something that is seen in it.</summary>
public abstract class VesselBlock(CellShape shape) : ShapedBlock
{
    /// <summary>What is in it, and its picture.</summary>
    public (SheetBuilder Sheets, Face Face)? content;

    public override void Init()
    {
        base.Init();
        builder = new VesselBlockBuilder(this);
        controller = new GroundedBlockController(this);
    }

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => shape;
}
