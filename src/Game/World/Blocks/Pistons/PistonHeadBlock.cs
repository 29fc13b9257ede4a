namespace VoxelEngine;

/// <summary>Keeps the cell free into which a piston has pushed its plate. The piston draws it.</summary>
public sealed class PistonHeadBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => controller = new PistonHeadBlockController(this);
}

public sealed class PistonHeadBlockController(PistonHeadBlock block) : BlockController(block)
{
    /// <summary>Draws the plate back, like a click on its piston.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        var piston = pos - PistonBlock.GetStep(map.GetBlock(pos));
        TakeAway(map, pos);
        if (map.GetBlockStatus(piston))
            map.SwitchBlockStatusByHand(piston, user);
        return true;
    }
}
