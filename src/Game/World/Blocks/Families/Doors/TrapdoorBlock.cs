namespace VoxelEngine;

/// <summary>A thin slab on the floor or below the ceiling of its cell. An open one stands vertically at a wall.</summary>
public sealed class TrapdoorBlock : ShapedBlock, IBlockWithStatus
{
    private static readonly CellShape
        _lower = new(new ShapePart(Box.Pixels(0, 0, 0, 16, 3, 16))),
        _upper = new(new ShapePart(Box.Pixels(0, 13, 0, 16, 16, 16)));

    private static readonly CellShape[] _open = CellShape.Turn(new ShapePart(Box.Pixels(0, 0, 0, 16, 16, 3)));

    public override bool isDirected => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) =>
        GetStatus(cell) ? _open[(int)cell.direction] : cell.upsideDown ? _upper : _lower;

    public override bool HasFlatTop(DataBlock cell) => !GetStatus(cell);

    public override void Init()
    {
        base.Init();
        controller = new TrapdoorBlockController(this);
    }

    public bool GetStatus(DataBlock mainPart) => mainPart.additional;

    public DataBlock SetStatus(DataBlock mainPart, bool status)
    {
        mainPart.additional = status;
        return mainPart;
    }
}

public sealed class TrapdoorBlockController(TrapdoorBlock block) : BlockController(block)
{
    /// <summary>A trapdoor is placed at the top of its cell if there is a block above but none below.</summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => base.Create(map, pos, dir) with
    {
        upsideDown = map.GetBlock(pos + Vector3i.down).isEmpty && map.GetBlock(pos + Vector3i.up).hasValue,
    };
}
