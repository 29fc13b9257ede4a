namespace VoxelEngine;

/// <summary>A sign on a wall. The chunk stores its text.</summary>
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

public sealed class SignBlockController(SignBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos - cell.direction.ToVector3i()).isSolid;

    public override void OnRemove(Map map, Vector3i pos) => map.SetSignText(pos, null);

    /// <summary>Opens the dialog in which builders write on the sign.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user) => user is { CanBuild: true } && user.WriteSign(pos);
}
