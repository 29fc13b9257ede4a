namespace VoxelEngine;

/// <summary>A board on a wall. Its text is kept with the chunk.</summary>
public sealed class SignBlock : ShapedBlock
{
    private static readonly CellShape[] _shapes = CellShape.Turn(new ShapePart(Box.Pixels(0, 2, 0, 16, 14, 2)));

    public override bool isDirected => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => _shapes[(int)cell.direction];

    public override void Init()
    {
        base.Init();
        controller = new SignBlockController(this);
    }
}
