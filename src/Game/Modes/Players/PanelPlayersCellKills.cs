namespace Quorvanel;

/// <summary>A row with a player's kills, or a skull for a player who is out of the round.</summary>
public abstract class PanelPlayersCellKills : PanelPlayersCell
{
    protected Label _labelKills = null!;

    private Sprite _iconSkull = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _labelKills = box.CreateLabel(Font_Style.Bold, _depth++, 32, box.FullRect());
        _iconSkull = box.CreateSimpleSprite(_depth++, "IconSkull", 52, 56);
    }

    protected override void ShowStatus(PlayerBase player)
    {
        _iconSkull.SetActive(player.isUnseen);
        _labelKills.SetActive(!player.isUnseen);
        _labelKills.Text = VELocalization.Get("x_kills", player.killed);
    }
}
