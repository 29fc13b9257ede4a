namespace Quorvanel;

/// <summary>
/// The list of players in a murder mystery. A skull marks players who are dead, or don't take part in the round yet.
/// </summary>
public sealed class PanelPlayersMurderMystery : PanelPlayers<PanelPlayersCellMurderMystery>;

public sealed class PanelPlayersCellMurderMystery : PanelPlayersCell
{
    private Sprite _iconSkull = null!;

    protected override int ExtraWidth => widget.Height;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _iconSkull = CreateStatusBox().CreateSimpleSprite(_depth++, "IconSkull", 60, 60);
    }

    protected override void ShowStatus(PlayerBase player) =>
        _iconSkull.SetActive(!player.IsAlive || NetworkRoom.logic is MurderMysteryLogic logic && !logic.IsTakingPart(player));
}
