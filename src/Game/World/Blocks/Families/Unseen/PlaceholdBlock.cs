namespace VoxelEngine;

/// <summary>
/// A block that reserves the cells of a painting that a game mode hangs up. Players can neither see nor touch it.
/// </summary>
public sealed class PlaceholdBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => collider = new PlaceholdBlockCollider(this);
}

public sealed class PlaceholdBlockCollider(PlaceholdBlock block) : BlockCollider(block)
{
    /// <summary>A place far above the world, where the cursor does not outline the block.</summary>
    private static readonly Bounds _defBounds = new(new Vector3(-0.5f, 9998.5f, -0.5f), new Vector3(0.5f, 9999.5f, 0.5f));

    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => _defBounds;
}
