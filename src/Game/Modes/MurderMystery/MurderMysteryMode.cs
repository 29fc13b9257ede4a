/*
 * Two screen layouts and the descriptor that ties the mode's id to a new logic object, its panels
 * and both layouts. The field order matters: static initializers run from top to bottom, so Living
 * must exist before Ghost and Mode use it.
 */
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the murder mystery to the rest of the program.</summary>
public static class MurderMysteryMode
{
    public static readonly HUDLayout Living = new()
    {
        Parts = hud => [hud.GetPart<HUDMurderMystery>()],
        PlayersPanel = nameof(PanelPlayersMurderMystery),
    };

    /// <summary>
    /// Copies everything but the parts and the feed from Living, so the players panel stays the
    /// same.
    /// </summary>
    public static readonly HUDLayout Ghost = Living with
    {
        Parts = hud => [hud.GetPart<HUDMurderMysteryHidden>()],
        Feed = FeedMode.ReadOnly,
    };

    public static readonly GameMode Mode = new(GameIds.MurderMystery, () => new MurderMysteryLogic())
    {
        Panels =
        [
            GamePanel.On<PanelPlayersMurderMystery>(LayerUIPanel2),
            GamePanel.On<PanelSummaryMurderMystery>(LayerUIPanel3),
        ],
        Layouts = [Living, Ghost],
    };
}
