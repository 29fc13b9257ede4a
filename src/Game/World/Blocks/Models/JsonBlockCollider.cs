namespace VoxelEngine;

public sealed class JsonBlockCollider(JsonBlock block) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var box = block.Extent;
        return box.TransformBox(pos, block.GetTurn(cell));
    }
}
