/*
 * Bundles what the hiding game needs: its id, a factory for its logic, its panels and the HUD
 * layouts for hiders and seekers.
 */
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the hiding game to the rest of the program.</summary>
public static class DisguiseMode
{
    public static readonly HUDLayout Hiding = new()
    {
        Parts = hud => [hud.GetPart<HUDQuorvanelHider>()],
        PlayersPanel = nameof(PanelPlayersQuorvanel),
        HasDamage = true,
    };

    /// <summary>
    /// The copy keeps the players panel and damage setting of Hiding, which must stay declared
    /// above because static fields are initialized in textual order.
    /// </summary>
    public static readonly HUDLayout Seeking = Hiding with { Parts = hud => [hud.GetPart<HUDQuorvanelSeeker>()] };

    public static readonly GameMode Mode = new(GameIds.Disguise, () => new QuorvanelLogic())
    {
        Panels =
        [
            GamePanel.On<PanelQuorvanelTimers>(LayerUIPanel1),
            GamePanel.On<PanelPlayersQuorvanel>(LayerUIPanel2),
            GamePanel.On<PanelSummaryQuorvanel>(LayerUIPanel3),
        ],
        Layouts = [Hiding, Seeking],
    };
}
