using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Describes the snowball fight to the rest of the program.</summary>
public static class SnowballMode
{
    public static readonly HUDLayout Layout = new()
    {
        Parts = hud => [hud.GetPart<HUDSnowball>()],
        PlayersPanel = nameof(PanelPlayersVavoRIdude),
    };

    public static readonly GameMode Mode = new(GameIds.Snowball, () => new SnowballLogic())
    {
        Panels =
        [
            // Cops and robbers uses the same two panels.
            GamePanel.On<PanelPlayersVavoRIdude>(LayerUIPanel2),
            GamePanel.On<PanelSummaryVavoRIdude>(LayerUIPanel3),
        ],
        Layouts = [Layout],
    };
}
