namespace VoxelEngine;

/// <summary>A thin upright sheet through the middle of the cell, out to the cubes and other sheets around it.</summary>
public abstract class PaneBlock(CellShape[] shapes) : JoinedBlock(shapes)
{
    /// <summary>Thicker than the sheet, so that it is easy to aim at.</summary>
    protected static readonly Box Beam = new(new(0.325f, 0, 0), new(0.675f, 1, 1));

    public override bool Joins(DataBlock neighbour) => neighbour.block is CubeBlock or PaneBlock;

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        Joins(neighbour) || base.IsHidden(cell, face, neighbour);
}
