/*
 * Declares the HUD layouts for the phases of a round, and the GameMode that joins them with the
 * panels and a factory for SkyrendLogic. That logic enters the layouts as the local player goes
 * from plane to parachute to fight, or spectates. The order of the fields matters, because static
 * initializers run from top to bottom: the other layouts copy Preparing, and Mode reads all four.
 */
using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>Describes the battle royale to the rest of the program.</summary>
public static class BattleRoyaleMode
{
    public static readonly HUDLayout Preparing = new()
    {
        Parts = hud => [hud.GetPart<HUDSkyrendPreparing>()],
        Controls = HUDLayout.ControlsWithoutJump,
        PlayersPanel = nameof(PanelPlayersSkyrend),
        GamePopup = nameof(PanelMiniMap),
    };

    /// <summary>
    /// Setting Parts to null names no HUD of its own, while the players panel and the map popup
    /// stay those of Preparing.
    /// </summary>
    public static readonly HUDLayout Parachuting = Preparing with { Parts = null, Controls = HUDLayout.Pads };
    public static readonly HUDLayout Watching = Preparing with
    {
        Parts = hud => [hud.GetPart<HUDSkyrendHidden>()],
        Controls = HUDLayout.UsualControls,
        Buttons = [.. HUDLayout.UsualButtons, BTN_MAP],
    };

    public static readonly HUDLayout Playing = Preparing with
    {
        Parts = hud => [hud.GetPart<HUDSkyrendPlaying>()],
        Controls = HUDLayout.GunControls,
        Buttons = [BTN_MENU, BTN_PLAYERS, BTN_MAP],
        HasDamage = true,
    };

    public static readonly GameMode Mode = new(GameIds.BattleRoyale, static () => new SkyrendLogic())
    {
        Layouts = [Preparing, Parachuting, Playing, Watching],
        Panels =
        [
            GamePanel.On<PanelPlayersSkyrend>(VEConfiguration.LayerUIPanel1),
            GamePanel.On<PanelMiniMap>(VEConfiguration.LayerUIPanel3),
            GamePanel.On<PanelSummarySkyrend>(VEConfiguration.LayerUIPanel3),
        ],
    };
}
