namespace VoxelEngine;

/// <summary>Every cell of a model is touched as the box around all of it.</summary>
public sealed class ThirdPartyModelBlockCollider(ThirdPartyModelBlock block) : BoxCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => ToBounds(GetWholeBox(map, cell, pos));

    /// <summary>A thing in a single cell is no higher than that, whatever stands out at its top.</summary>
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var box = GetWholeBox(map, cell, pos);
        if (!block.HasManyCells)
            box.max.Y = MathF.Min(box.max.Y, pos.y + 1);
        return box;
    }

    private Box GetWholeBox(Map map, DataBlock cell, Vector3i pos) => block.FindAnchor(map, cell, pos) is { } anchor
        ? block.Extent.TransformBox(anchor, cell.direction)
        : Box.MinSize(pos, Vector3.One);
}
