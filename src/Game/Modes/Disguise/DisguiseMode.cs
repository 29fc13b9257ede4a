using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the hiding game to the rest of the program.</summary>
public static class DisguiseMode
{
    public static readonly HUDLayout Layout = new() { PlayersPanel = nameof(PanelPlayersQuorvanel), HasDamage = true };

    public static readonly GameMode Mode = new(GameIds.Disguise, () => new QuorvanelLogic())
    {
        Panels =
        [
            GamePanel.On<PanelQuorvanelTimers>(LayerUIPanel1),
            GamePanel.On<PanelPlayersQuorvanel>(LayerUIPanel2),
            GamePanel.On<PanelSummaryQuorvanel>(LayerUIPanel3),
        ],
        Layouts = [Layout],
    };
}
