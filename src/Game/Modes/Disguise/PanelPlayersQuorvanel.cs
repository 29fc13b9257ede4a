namespace Quorvanel;

/// <summary>
/// The list of players in the hiding game. It shows the block as which a player is disguised, or else the item in hand.
/// </summary>
public sealed class PanelPlayersQuorvanel : PanelPlayers<PanelPlayersCellQuorvanel>;

public sealed class PanelPlayersCellQuorvanel : PanelPlayersCell
{
    private Image _status = null!;

    protected override int ExtraWidth => widget.Height;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _status = box.CreateTexture(_depth++, box.FullRect());
    }

    protected override void ShowStatus(PlayerBase player)
    {
        var item = player.DisguiseItem ?? player.equipedItem;
        _status.SetActive(item?.icon != null);
        if (item != null)
            _status.ShowIcon(item, ExtraWidth - 2 * PanelBase.BORDER_GAP);
    }
}
