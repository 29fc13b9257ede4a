namespace VoxelEngine;

public sealed class RailBlock(RailKind kind) : Block
{
    public RailKind Kind => kind;

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init()
    {
        builder = new RailBlockBuilder(this);
        collider = new RailBlockCollider(this);
        controller = new RailBlockController(this);
    }
}
