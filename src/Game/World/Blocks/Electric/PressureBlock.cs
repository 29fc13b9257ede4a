namespace VoxelEngine;

/// <summary>A plate that gives power while somebody stands on it. It is then half as high.</summary>
public sealed class PressureBlock : ShapedBlock
{
    private static readonly CellShape
        _released = new(new ShapePart(Box.Pixels(1, 0, 1, 15, 2, 15))),
        _pressed = new(new ShapePart(Box.Pixels(1, 0, 1, 15, 1, 15)));

    public override bool isElectric => true;
    public override bool isElectricPower => true;

    public override bool HasFlatTop(DataBlock cell) => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => cell.upsideDown ? _pressed : _released;

    public override void Init()
    {
        base.Init();
        controller = new PressureBlockController(this);
    }
}
