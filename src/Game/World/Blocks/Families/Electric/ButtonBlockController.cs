namespace VoxelEngine;

/// <summary>
/// Switches power with a button: a reset button gives power for a second, a repeat button blinks, and a lever keeps
/// its position. The upside-down bit of the cell is set when a lever is on; for a repeat button, it selects the
/// seconds in which the button is on.
/// </summary>
public sealed class ButtonBlockController(ButtonBlock block) : ElectricSwitchBlockController(block)
{
    /// <summary>Repeats a click that another player made. It is ignored if there is no button of that kind.</summary>
    public static void Replay(Map map, Vector3i pos, string operation, bool isUp)
    {
        if (map.GetBlock(pos) is { block: ButtonBlock button } && button.Operation == operation)
            Press(map, pos, isUp);
    }

    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        var isUp = !map.GetBlock(pos).upsideDown;
        if (!Press(map, pos, isUp))
            return true;
        user?.Report(block.Operation, pos, block.subId == ButtonBlock.Reset ? null : BlockOperations.ToContent(isUp));
        return true;
    }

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
