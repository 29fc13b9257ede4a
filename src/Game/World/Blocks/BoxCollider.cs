namespace VoxelEngine;

/// <summary>A block with a single collision box. Shadows fall on the top of the box.</summary>
public abstract class BoxCollider(Block block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => ToBounds(GetBox(map, cell, pos));

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(GetBox(map, cell, pos));

    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        // Shadows on the part of a box that extends into other cells are calculated by those cells.
        var box = GetBox(map, cell, pos);
        var top = box.GetRect(BoxSide.Top).Intersect(new Rect(pos.x, pos.z, 1, 1));
        AddShadow(MathF.Min(box.max.Y, pos.y + 1), top, square, result);
    }

    /// <summary>Returns the collision box in world space.</summary>
    protected abstract Box GetBox(Map map, DataBlock cell, Vector3i pos);
}

/// <summary>A collider with the same box in every cell, turned in the direction of the block.</summary>
/// <param name="box">The box of a block that faces forward.</param>
public sealed class TurnedBoxCollider(Block block, Box box) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => box.TransformBox(pos, cell.direction);
}
