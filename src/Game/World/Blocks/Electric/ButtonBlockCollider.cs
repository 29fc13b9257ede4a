namespace VoxelEngine;

/// <summary>Buttons and levers are touched alike, whether they are on or off.</summary>
public sealed class ButtonBlockCollider(ButtonBlock block) : BoxCollider(block)
{
    private static readonly Box _box = Box.Pixels(4, 5, 0, 12, 11, 6.4f);

    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var box = _box;
        return box.TransformBox(pos, cell.direction);
    }
}
