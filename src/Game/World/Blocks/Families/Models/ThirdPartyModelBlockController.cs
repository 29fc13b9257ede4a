/*
 * Keeps all cells of a large model in step: they are checked together, filled together and removed
 * together. OnCreate expects the anchor to be in the map already and copies it to the other cells
 * with different flags. OnRemove relies on those flags and on the shared direction to get back
 * from any cell to the anchor. Models in a single cell need none of this.
 */
namespace VoxelEngine;

public class ThirdPartyModelBlockController(ThirdPartyModelBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos)
    {
        if (!block.HasManyCells)
            return true;
        // The region depends on the direction, so a model may fit at a position in one direction
        // but not in another.
        block.GetBlocksRegion(pos, cell.direction, out var min, out var max);
        return WorldPosition.Check(min) && WorldPosition.Check(max) && map.IsRegionBlank(min, max);
    }

    public override (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos)
    {
        block.GetBlocksRegion(pos, cell.direction, out var min, out var max);
        return (min, max);
    }

    /// <summary>
    /// Fills the cells of the model. One flag marks the first cell, another the last, and both together mark the anchor.
    /// </summary>
    public override void OnCreate(Map map, Vector3i pos)
    {
        if (!block.HasManyCells)
            return;
        var cell = map.GetBlock(pos);
        block.GetBlocksRegion(pos, cell.direction, out var min, out var max);
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            // Both flags are set anew for each cell, because the same variable is written every
            // time. For a desk facing forward at x = 10, the cell at x = 9 gets only upsideDown,
            // and x = 10 gets both, as it is the anchor as well as the last cell.
            var part = new Vector3i(x, y, z);
            cell.upsideDown = part == min || part == pos;
            cell.additional = part == max || part == pos;
            map.ChangeBlock(part, cell);
        });
    }

    /// <summary>Removes the other cells of the same model.</summary>
    public override void OnRemove(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        if (!block.HasManyCells || block.FindAnchor(map, cell, pos) is not { } anchor)
            return;
        block.GetBlocksRegion(anchor, cell.direction, out var min, out var max);
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            // Cells that meanwhile hold a different block are left alone.
            if (ThirdPartyModelBlock.IsSameModel(map.GetBlock(x, y, z), cell))
                RemoveBlock(map, new Vector3i(x, y, z));
        });
    }
}
