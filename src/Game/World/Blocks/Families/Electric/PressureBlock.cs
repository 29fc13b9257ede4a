namespace VoxelEngine;

/// <summary>A pressure plate, which gives power while a player stands on it. A pressed plate is half as high.</summary>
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
