namespace VoxelEngine;

/// <summary>Stops nobody. The cursor outlines the part of the cell that most plants fill.</summary>
public sealed class CrossBlockCollider(CrossBlock block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) =>
        new(pos + new Vector3(0.1f, 0, 0.1f), pos + new Vector3(0.9f, 0.8f, 0.9f));
}
