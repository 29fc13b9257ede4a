using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>Tells the rest of the program about the battle royale.</summary>
public static class BattleRoyaleMode
{
    public static readonly HUDLayout Preparing = new() { Controls = HUDLayout.ControlsWithoutJump };
    public static readonly HUDLayout Parachuting = new() { Controls = HUDLayout.Pads };
    public static readonly HUDLayout Playing =
        new() { Controls = HUDLayout.GunControls, Buttons = [BTN_MENU, BTN_PLAYERS, BTN_MAP] };
    public static readonly HUDLayout Watching = new() { Buttons = [.. HUDLayout.UsualButtons, BTN_MAP] };

    public static readonly GameMode Mode = new(GameIds.BattleRoyale, CreateLogic: null)
    {
        Layouts = [Preparing, Parachuting, Playing, Watching],
    };
}
