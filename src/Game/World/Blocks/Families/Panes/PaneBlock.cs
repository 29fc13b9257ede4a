namespace VoxelEngine;

/// <summary>
/// A thin vertical sheet through the middle of its cell, which connects to neighbouring cubes and other sheets.
/// </summary>
public abstract class PaneBlock(CellShape[] shapes) : JoinedBlock(shapes)
{
    /// <summary>The collision box, which is thicker than the sheet, so that players can aim at it easily.</summary>
    protected static readonly Box Beam = new(new(0.325f, 0, 0), new(0.675f, 1, 1));

    public override bool Joins(DataBlock neighbour) => neighbour.block is CubeBlock or PaneBlock;

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        Joins(neighbour) || base.IsHidden(cell, face, neighbour);
}
