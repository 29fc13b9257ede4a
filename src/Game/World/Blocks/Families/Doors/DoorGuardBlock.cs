namespace VoxelEngine;

/// <summary>A keypad on the wall beside a door. Only players who know the code can open the door.</summary>
public sealed class DoorGuardBlock : ShapedBlock
{
    private static readonly CellShape[] _shapes =
        CellShape.Turn(new ShapePart(Box.Pixels(6, 5, 0, 10, 11, 2)) { IsStretched = true });

    public override bool isDirected => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => _shapes[(int)cell.direction];

    public override void Init()
    {
        base.Init();
        controller = new DoorGuardBlockController(this);
    }
}
