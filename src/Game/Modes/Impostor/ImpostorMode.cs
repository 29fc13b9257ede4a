/*
 * Registers the impostor game: the factory for its logic, the panels it can open with their
 * layers, and the two HUD layouts, one for living players and one for ghosts. Static fields are
 * initialised from top to bottom, so Living must stay above Ghost, which copies it, and both above
 * Mode, which lists them.
 */
using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the impostor game to the rest of the program.</summary>
public static class ImpostorMode
{
    public static readonly HUDLayout Living = new()
    {
        Parts = hud => [hud.GetPart<HUDZivuvIdaziviri>()],
        HasMarkers = true,
        PlayersPanel = nameof(PanelPlayersZivuvIdaziviri),
    };

    /// <summary>
    /// Keeps the markers and the players panel of Living; only the HUD part and the feed differ.
    /// </summary>
    public static readonly HUDLayout Ghost = Living with
    {
        Parts = hud => [hud.GetPart<HUDZivuvIdaziviriHidden>()],
        Feed = FeedMode.ReadOnly,
    };

    /// <summary>
    /// The factory returns a new logic object on each call.
    /// </summary>
    public static readonly GameMode Mode = new(GameIds.Impostors, () => new ZivuvIdaziviriLogic())
    {
        Panels =
        [
            GamePanel.On<PanelAIMission0>(LayerUIPanel2),
            GamePanel.On<PanelAIMission1>(LayerUIPanel2),
            GamePanel.On<PanelAIMission2>(LayerUIPanel2),
            GamePanel.On<PanelAIMission3>(LayerUIPanel2),
            GamePanel.On<PanelAIMission4>(LayerUIPanel2),
            GamePanel.On<PanelAIMission5>(LayerUIPanel2),
            GamePanel.On<PanelAIMission6>(LayerUIPanel2),
            GamePanel.On<PanelAIMission7>(LayerUIPanel2),
            GamePanel.On<PanelAIMission8>(LayerUIPanel2),
            GamePanel.On<PanelAIMission9>(LayerUIPanel2),
            GamePanel.On<PanelAIMissionO2>(LayerUIPanel2),
            GamePanel.On<PanelPlayersZivuvIdaziviri>(LayerUIPanel2),
            GamePanel.On<PanelMinimapZivuvIdaziviri>(LayerUIPanel2),
            GamePanel.On<PanelAIMeeting>(LayerUIPanel3),
            GamePanel.On<PanelSummaryZivuvIdaziviri>(LayerUIPanel3),
        ],
        Layouts = [Living, Ghost],
    };
}
