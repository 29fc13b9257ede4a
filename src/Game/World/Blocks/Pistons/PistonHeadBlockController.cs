namespace VoxelEngine;

public sealed class PistonHeadBlockController(PistonHeadBlock block) : BlockController(block)
{
    /// <summary>Without the cell for its plate, the piston is shut.</summary>
    public override void OnRemove(Map map, Vector3i pos)
    {
        var piston = pos - PistonBlock.GetStep(map.GetBlock(pos));
        if (map.GetBlock(piston) is { block: PistonBlock block } cell)
            map.ChangeBlock(piston, block.SetStatus(cell, false));
    }

    /// <summary>Draws the plate back, like a click on its piston.</summary>
    public override bool OnClick(Map map, Vector3i pos)
    {
        var piston = pos - PistonBlock.GetStep(map.GetBlock(pos));
        TakeAway(map, pos);
        if (map.GetBlockStatus(piston))
            map.SwitchBlockStatusByHand(piston);
        return true;
    }
}
