using static VoxelEngine.VEConfiguration;

namespace Quorvanel;

/// <summary>Tells the rest of the program about the snowball fight.</summary>
public static class SnowballMode
{
    public static readonly HUDLayout Layout = new() { PlayersPanel = nameof(PanelPlayersVavoRIdude) };

    public static readonly GameMode Mode = new(GameIds.Snowball, () => new SnowballLogic())
    {
        Panels =
        [
            // Cops and robbers has the same two.
            GamePanel.On<PanelPlayersVavoRIdude>(LayerUIPanel2),
            GamePanel.On<PanelSummaryVavoRIdude>(LayerUIPanel3),
        ],
        Layouts = [Layout],
    };
}
