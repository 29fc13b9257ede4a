namespace VoxelEngine;

public sealed class PistonBlockController(PistonBlock block) : BlockController(block)
{
    /// <summary>
    /// A piston faces up if there is a block below, down if there is one above, and otherwise towards the player.
    /// </summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir)
    {
        var facing = map.GetBlock(pos + Vector3i.down).hasValue ? BoxSide.Top
            : map.GetBlock(pos + Vector3i.up).hasValue ? BoxSide.Bottom
            : (BoxSide)dir;
        return new DataBlock(_block) { upperValue = Array.IndexOf(PistonBlock.Facings, facing) };
    }

    public override void OnRemove(Map map, Vector3i pos)
    {
        // In front of a retracted piston may be another one's plate.
        if (map.GetBlockStatus(pos))
            RemoveHead(map, pos + PistonBlock.GetStep(map.GetBlock(pos)));
    }

    /// <summary>Extends or retracts the piston. Returns false if the plate's cell is occupied.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user) =>
        Use(map, pos, user, BlockOperations.SwitchStatus, BlockOperations.ToContent(!map.GetBlockStatus(pos)));

    public override bool Operate(Map map, Vector3i pos, string operation, string? content) =>
        operation == BlockOperations.SwitchStatus && map.GetBlockStatus(pos) != BlockOperations.IsOn(content)
        && TryMoveHead(map, pos) && base.Operate(map, pos, operation, content);

    /// <summary>Retracts or extends the plate. Returns false when its cell is occupied.</summary>
    private bool TryMoveHead(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        var front = pos + PistonBlock.GetStep(cell);
        if (block.GetStatus(cell))
            RemoveHead(map, front);
        else if (IsFree(map, front))
            map.ChangeBlock(front, new DataBlock(PistonBlock.HeadId) { upperValue = cell.upperValue });
        else
            return false;
        return true;
    }

    private static void RemoveHead(Map map, Vector3i pos)
    {
        if (map.GetBlock(pos).blockID == PistonBlock.HeadId)
            RemoveBlock(map, pos);
    }
}
