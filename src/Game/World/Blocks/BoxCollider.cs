namespace VoxelEngine;

/// <summary>A block that is touched as a single box. Shadows fall on its top.</summary>
public abstract class BoxCollider(Block block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => ToBounds(GetBox(map, cell, pos));

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(GetBox(map, cell, pos));

    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        // A box that reaches into other cells is shaded there by those.
        var box = GetBox(map, cell, pos);
        var top = box.GetRect(BoxSide.Top).Intersect(new Rect(pos.x, pos.z, 1, 1));
        AddShadow(MathF.Min(box.max.Y, pos.y + 1), top, square, result);
    }

    /// <summary>The box in the world's space.</summary>
    protected abstract Box GetBox(Map map, DataBlock cell, Vector3i pos);
}

/// <summary>One and the same box in every cell, turned with the block.</summary>
/// <param name="box">Facing forward.</param>
public sealed class TurnedBoxCollider(Block block, Box box) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => box.TransformBox(pos, cell.direction);
}
