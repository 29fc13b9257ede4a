namespace Quorvanel;

/// <summary>The list of the game of disguises: it shows the block that each player is, or else what he holds.</summary>
public sealed class PanelPlayersQuorvanel : PanelPlayers<PanelPlayersCellQuorvanel>;

public sealed class PanelPlayersCellQuorvanel : PanelPlayersCell
{
    private Image _status = null!;

    protected override int ExtraWidth => _root.Height;

    public override void InitVEComponent()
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
