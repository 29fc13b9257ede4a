/*
 * Registers bed wars through one static GameMode, whose factory creates a new BedWarsLogic on each
 * call; that logic switches between the two layouts as the local player spectates or plays.
 */
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes bed wars to the rest of the program.</summary>
public static class BedWarsMode
{
    public static readonly HUDLayout Watching = new()
    {
        Parts = hud => [hud.GetPart<HUDBedWarsHidden>()],
        PlayersPanel = nameof(PanelPlayersBedwars),
    };

    /// <summary>
    /// Copies Watching, so the players panel stays the same. Static fields initialise from top to
    /// bottom, so Watching must stay above this one, and both above Mode.
    /// </summary>
    public static readonly HUDLayout Playing = Watching with
    {
        Parts = hud => [hud.GetPart<HUDBedWars>()],
        Controls = HUDLayout.BuildControls,
    };

    public static readonly GameMode Mode = new(GameIds.BedWars, () => new BedWarsLogic())
    {
        Panels =
        [
            GamePanel.On<PanelPlayersBedwars>(LayerUIPanel2),
            GamePanel.On<PanelBedWarsShopItems>(LayerUIPanel2),
            GamePanel.On<PanelBedWarsShopUpgrades>(LayerUIPanel2),
            GamePanel.On<PanelSummaryBedWars>(LayerUIPanel3),
        ],
        Layouts = [Watching, Playing],
    };
}
