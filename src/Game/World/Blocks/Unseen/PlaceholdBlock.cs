namespace VoxelEngine;

/// <summary>Keeps the cells free that a painting of a game covers. Nobody notices it.</summary>
public sealed class PlaceholdBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => collider = new PlaceholdBlockCollider(this);
}

public sealed class PlaceholdBlockCollider(PlaceholdBlock block) : BlockCollider(block)
{
    /// <summary>Far above the world, where no cursor outlines it.</summary>
    private static readonly Bounds _defBounds = new(new Vector3(-0.5f, 9998.5f, -0.5f), new Vector3(0.5f, 9999.5f, 0.5f));

    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => _defBounds;
}
