namespace VoxelEngine;

/// <summary>Touched alike, whether it is on or off.</summary>
/// <param name="box">Facing forward.</param>
public sealed class ButtonBlockCollider(ButtonBlock block, Box box) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var turned = box;
        return turned.TransformBox(pos, cell.direction);
    }
}
