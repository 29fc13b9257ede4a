/*
 * Puts the model's extent at the cell with the same turn that the builder draws it with.
 */
namespace VoxelEngine;

public sealed class JsonBlockCollider(JsonBlock block) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => block.Extent.TransformBox(pos, block.GetTurn(cell));
}
