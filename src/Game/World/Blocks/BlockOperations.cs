namespace VoxelEngine;

/// <summary>
/// Operations of players on blocks that remain in place. The names are part of the messages to the other players.
/// </summary>
public static class BlockOperations
{
    /// <summary>Switches a door, a gate or a piston: "1" opens or extends it.</summary>
    public const string SwitchStatus = "switch_status";

    /// <summary>Sets the code of a door guard.</summary>
    public const string SetCode = "dg_set_pass";

    public const string PressResetButton = "dg_set_btn_0", PressRepeatButton = "dg_set_btn_1", FlipLever = "dg_set_btn_2";

    /// <summary>Sets the lowest and the highest cell that a region block hides.</summary>
    public const string SetRegion = "dg_set_region_visible";

    /// <summary>Sits down on a chair. The content is the player's position before that.</summary>
    public const string SitDown = "dg_sit_chair";

    /// <summary>
    /// The room's master refuses a player whose chair is already taken. The content is the player's former position.
    /// </summary>
    public const string RefuseSeat = "dg_sit_chair_invalid";

    /// <summary>Returns the content of an operation that sets one of the two states of a block.</summary>
    public static string ToContent(bool isOn) => isOn ? "1" : "0";

    public static bool IsOn(string? content) => content == "1";
}
