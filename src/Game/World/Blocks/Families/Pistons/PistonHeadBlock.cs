namespace VoxelEngine;

/// <summary>An invisible block that reserves the cell of an extended piston's plate. The piston draws the plate.</summary>
public sealed class PistonHeadBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => controller = new PistonHeadBlockController(this);
}

public sealed class PistonHeadBlockController(PistonHeadBlock block) : BlockController(block)
{
    /// <summary>Retracts the piston when a player breaks its plate, or builds in its cell.</summary>
    public override void OnRemove(Map map, Vector3i pos)
    {
        var piston = pos - PistonBlock.GetStep(map.GetBlock(pos));
        if (map.GetBlock(piston).block is PistonBlock)
            map.SwitchBlockStatus(piston, false);
    }

    /// <summary>Retracts the plate, like a click on the piston.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        var piston = pos - PistonBlock.GetStep(map.GetBlock(pos));
        return map.GetBlockStatus(piston) && map.GetBlock(piston).block!.controller.OnClick(map, piston, user);
    }
}
