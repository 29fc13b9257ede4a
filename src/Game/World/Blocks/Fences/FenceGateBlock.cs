namespace VoxelEngine;

/// <summary>A gate across the way of the player who places it. Its wings open to the side it looks to.</summary>
public class FenceGateBlock : ShapedBlock, IBlockWithStatus
{
    private static readonly Box[]
        Posts = [Box.Pixels(0, 3, 7, 2, 14, 9), Box.Pixels(14, 3, 7, 16, 14, 9)],
        Bars = [Box.Pixels(2, 4, 7, 14, 7, 9), Box.Pixels(2, 10, 7, 14, 13, 9), Box.Pixels(6, 7, 7, 10, 10, 9)],
        Wings =
        [
            Box.Pixels(0, 4, 9, 2, 7, 15), Box.Pixels(0, 10, 9, 2, 13, 15), Box.Pixels(0, 7, 13, 2, 10, 15),
            Box.Pixels(14, 4, 9, 16, 7, 15), Box.Pixels(14, 10, 9, 16, 13, 15), Box.Pixels(14, 7, 13, 16, 10, 15),
        ];

    /// <summary>By direction. An open gate is thinner to the touch than it looks: players are nearly as wide as the way through.</summary>
    private static readonly CellShape[]
        Closed = Model([.. Posts, .. Bars], Box.Pixels(0, 0, 6, 16, 16, 10)),
        Open = Model([.. Posts, .. Wings], Box.Pixels(0, 0, 6, 1, 16, 15), Box.Pixels(15, 0, 6, 16, 16, 15));

    public override void Init()
    {
        base.Init();
        controller = new FenceGateBlockController(this);
    }

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) =>
        (GetStatus(cell) ? Open : Closed)[(int)cell.direction];

    public bool GetStatus(DataBlock mainPart) => mainPart.additional;

    public DataBlock SetStatus(DataBlock mainPart, bool status) => mainPart with { additional = status };

    private static CellShape[] Model(Box[] parts, params Box[] boxes) => Array.ConvertAll(Enum.GetValues<BlockDirection>(), dir =>
        new CellShape(
            Array.ConvertAll(parts, part => new ShapePart(part.TransformBox(Vector3.Zero, dir))),
            Array.ConvertAll(boxes, box => box.TransformBox(Vector3.Zero, dir))));
}
