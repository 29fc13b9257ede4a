namespace VoxelEngine;

/// <summary>One and the same box in every cell, turned with the block.</summary>
/// <param name="box">Facing forward.</param>
public sealed class TurnedBoxCollider(Block block, Box box) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => box.TransformBox(pos, cell.direction);
}
