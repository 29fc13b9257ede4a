/*
 * Answers collision and shadow queries from the shape that the block chooses for the cell. Each
 * query reads the neighbours from the map again, so the boxes follow changes beside the cell.
 */
namespace VoxelEngine;

/// <summary>A collider with the collision boxes of the cell's shape.</summary>
public sealed class ShapedBlockCollider(ShapedBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        // The boxes are relative to the cell and shared, so moved copies are added.
        foreach (var box in GetShape(map, cell, pos).Boxes)
            result.Add(box.TransformBox(pos));
    }

    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        foreach (var floor in GetShape(map, cell, pos).Floors)
        {
            var box = floor.TransformBox(pos);
            AddShadow(box.max.Y, box.GetRect(BoxSide.Top), square, result);
        }
    }

    private CellShape GetShape(Map map, DataBlock cell, Vector3i pos)
    {
        Span<DataBlock> around = stackalloc DataBlock[6];
        // The directions are in BoxSide order, which GetShape expects.
        for (var side = 0; side < around.Length; side++)
            around[side] = map.GetBlock(pos + Vector3i.directions[side]);
        return block.GetShape(cell, around);
    }
}
