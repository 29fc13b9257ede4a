namespace Quorvanel;

/// <summary>What a <see cref="NetworkMsgPlayerAdvancedOperation"/> can be.</summary>
public static class BlockOperations
{
    /// <summary>A door, a gate or a piston: "1" opens or extends it.</summary>
    public const string SwitchStatus = "switch_status";

    /// <summary>The new code of a door's guard.</summary>
    public const string SetCode = "dg_set_pass";

    public const string PressResetButton = "dg_set_btn_0", PressRepeatButton = "dg_set_btn_1", FlipLever = "dg_set_btn_2";

    /// <summary>The lowest and the highest cell that a region block hides.</summary>
    public const string SetRegion = "dg_set_region_visible";

    /// <summary>Where the player stood before he sat down.</summary>
    public const string SitDown = "dg_sit_chair";

    /// <summary>From the master: whose chair was taken, and where he stood.</summary>
    public const string RefuseSeat = "dg_sit_chair_invalid";

    /// <summary>An operation that puts a block into one of its two states.</summary>
    public static NetworkMsgPlayerAdvancedOperation Switch(string id, Vector3i pos, bool isOn) =>
        new() { position = pos, action_id = id, action_content = isOn ? "1" : "0" };

    /// <summary>What makes a map, as it was read, like this one in which doors and levers have been used since.</summary>
    public static IEnumerable<NetworkMsgPlayerAdvancedOperation> DescribeSwitches(Map map)
    {
        foreach (var pos in map.usedSwitches)
        {
            var cell = Circuit.GetCell(map, pos);
            if (cell.block is IBlockWithStatus door)
                yield return Switch(SwitchStatus, pos, door.GetStatus(cell));
            else if (cell.block is ButtonBlock)
                yield return Switch(cell.block is LeverBlock ? FlipLever : PressRepeatButton, pos, cell.upsideDown);
        }
    }
}
