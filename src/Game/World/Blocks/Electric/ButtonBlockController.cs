using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A reset button gives power for a second, a repeat button blinks, and a lever stays where it is put. The cell's upside-down bit
/// says in which seconds the repeat button is on, and whether the lever is.
/// </summary>
public sealed class ButtonBlockController(ButtonBlock block) : ElectricSwitchBlockController(block)
{
    /// <summary>What the others are told a click was, by the kind of the button.</summary>
    private static readonly string[] _actions =
        [BlockOperations.PressResetButton, BlockOperations.PressRepeatButton, BlockOperations.FlipLever];

    /// <summary>Does what another player did. It is ignored unless that kind of button stands there.</summary>
    public static void Replay(Map map, NetworkMsgPlayerAdvancedOperation action)
    {
        if (map.GetBlock(action.position) is { block: ButtonBlock button } && _actions[button.subId] == action.action_id)
            Press(map, action.position, isUp: action.action_content == "1");
    }

    public override bool OnClick(Map map, Vector3i pos)
    {
        var isUp = !map.GetBlock(pos).upsideDown;
        if (!Press(map, pos, isUp))
            return true;
        PlayersManager.activeLocalPlayer?.AddNetworkMsgAction(block.subId == ButtonBlock.Reset
            ? new NetworkMsgPlayerAdvancedOperation { position = pos, action_id = BlockOperations.PressResetButton }
            : BlockOperations.Switch(_actions[block.subId], pos, isUp));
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
