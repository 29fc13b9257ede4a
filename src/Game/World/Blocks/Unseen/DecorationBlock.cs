namespace VoxelEngine;

/// <summary>Fills the free cells that paintings and the like cover. Those are what can be touched there.</summary>
public sealed class DecorationBlock : Block
{
    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new DecorationBlockCollider(this);
}
