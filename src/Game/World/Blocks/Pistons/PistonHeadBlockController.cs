namespace VoxelEngine;

public sealed class PistonHeadBlockController(PistonHeadBlock block) : BlockController(block)
{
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
