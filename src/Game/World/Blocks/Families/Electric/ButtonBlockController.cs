namespace VoxelEngine;

/// <summary>
/// Switches power with a button: a reset button gives power for a second, a repeat button blinks, and a lever keeps
/// its position. The upside-down bit of the cell is set when a lever is on; for a repeat button, it selects the
/// seconds in which the button is on.
/// </summary>
public sealed class ButtonBlockController(ButtonBlock block) : ElectricSwitchBlockController(block)
{
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        var isUp = !map.GetBlock(pos).upsideDown;
        Use(map, pos, user, block.Operation, block.subId == ButtonBlock.Reset ? null : BlockOperations.ToContent(isUp));
        return true;
    }

    public override bool Operate(Map map, Vector3i pos, string operation, string? content) =>
        operation == block.Operation && Press(map, pos, isUp: BlockOperations.IsOn(content));

    public override void OnRemove(Map map, Vector3i pos)
    {
        RuntimeRadioButtonBlock.RemoveRuntimeRadioButton(map, pos);
        base.OnRemove(map, pos);
    }

    protected override Vector3i? GetSupport(DataBlock cell, Vector3i pos) => pos - cell.direction.ToVector3i();

    /// <returns>False for a reset button that is still pressed.</returns>
    private static bool Press(Map map, Vector3i pos, bool isUp)
    {
        var cell = map.GetBlock(pos);
        if (cell.block!.subId != ButtonBlock.Reset)
        {
            map.ChangeBlock(pos, cell with { upsideDown = isUp });
            map.usedSwitches.Add(pos);
            MapElectrics.Switch(map, pos, isOn: isUp && cell.block is LeverBlock);
            return true;
        }
        if (MapElectrics.GetBlockElectricStatus(map, pos))
            return false;
        MapElectrics.SetElectricOn(map, pos);
        RuntimeRadioButtonBlock.AddRuntimeRadioButton(map, pos);
        return true;
    }
}
