namespace VoxelEngine;

/// <summary>What players do to blocks that stay. The names are sent to the others in the room.</summary>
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

    /// <summary>The content of an operation that puts a block into one of its two states.</summary>
    public static string ToContent(bool isOn) => isOn ? "1" : "0";
}
