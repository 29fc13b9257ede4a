using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Tells the rest of the program about the murder mystery.</summary>
public static class MurderMysteryMode
{
    public static readonly HUDLayout Living = new() { PlayersPanel = nameof(PanelPlayersMurderMystery) };
    public static readonly HUDLayout Ghost = Living with { Feed = FeedMode.ReadOnly };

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
