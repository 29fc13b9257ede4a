namespace VoxelEngine;

/// <summary>Can be touched where the shape of the cell has its boxes.</summary>
public sealed class ShapedBlockCollider(ShapedBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        foreach (var box in GetShape(map, cell, pos).Boxes)
            result.Add(box.TransformBox(pos));
    }

    public override VEShadowRect[]? GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square)
    {
        var shadows = new List<VEShadowRect>();
        foreach (var floor in GetShape(map, cell, pos).Floors)
        {
            var box = floor.TransformBox(pos);
            if (CalcShadowMap(box.max.Y, box.GetRect(BoxSide.Top), square) is { } shadow)
                shadows.Add(shadow);
        }
        return shadows.Count == 0 ? null : [.. shadows];
    }

    private CellShape GetShape(Map map, DataBlock cell, Vector3i pos)
    {
        Span<DataBlock> around = stackalloc DataBlock[6];
        for (var side = 0; side < around.Length; side++)
            around[side] = map.GetBlock(pos + Vector3i.directions[side]);
        return block.GetShape(cell, around);
    }
}
