using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>
/// Describes cops and robbers to the rest of the program. The list of players and the summary are those of the snowball fight.
/// </summary>
public static class CopsAndRobbersMode
{
    public static readonly HUDLayout Watching = new()
    {
        Parts = hud => [hud.GetPart<HUDVavoRIdudeHidden>()],
        Buttons = [BTN_MENU, BTN_PLAYERS],
        PlayersPanel = nameof(PanelPlayersVavoRIdude),
    };

    public static readonly HUDLayout Playing = Watching with
    {
        Parts = hud => [hud.GetPart<HUDVavoRIdude>()],
        Crosshair = CrosshairCategory.None,
        Controls = HUDLayout.GunControls,
        HasDamage = true,
    };

    public static readonly GameMode Mode = new(GameIds.CopsAndRobbers, () => new VavoRIdudeLogic())
    {
        Layouts = [Watching, Playing],
    };
}
