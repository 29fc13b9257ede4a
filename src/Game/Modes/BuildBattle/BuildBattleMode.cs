/*
 * Ties the build battle's logic to its panels and to three HUD layouts, which BuildBattleLogic
 * switches between through EnterRole as a player goes from building to visiting.
 */
using static Quorvanel.HUDButtons;
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the build battle to the rest of the program.</summary>
public static class BuildBattleMode
{
    public static readonly HUDLayout Building = HUDLayout.BuildingOnline with
    {
        Parts = hud => [hud.building, hud.GetPart<HUDBuildBattle>()],
    };

    public static readonly HUDLayout ReviewingSelf = new()
    {
        Parts = hud => [hud.GetPart<HUDBuildBattle>()],
        Buttons = [.. HUDLayout.UsualButtons, BTN_RATE_RECEIVED],
    };

    /// <summary>
    /// Must stay below ReviewingSelf and above Mode, since static fields are initialised in textual
    /// order. The copy keeps Parts but replaces Buttons entirely.
    /// </summary>
    public static readonly HUDLayout Reviewing = ReviewingSelf with
    {
        Buttons = [.. HUDLayout.UsualButtons, BTN_RATE],
        GamePopup = nameof(PanelPopupRate),
    };

    public static readonly GameMode Mode = new(GameIds.BuildBattle, () => new BuildBattleLogic())
    {
        Panels = [GamePanel.On<PanelPopupRate>(LayerUIPanel2), GamePanel.On<PanelSummaryBuildBattle>(LayerUIPanel3)],
        Layouts = [Building, Reviewing, ReviewingSelf],
    };
}
