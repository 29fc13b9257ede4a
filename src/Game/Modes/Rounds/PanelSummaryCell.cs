namespace Quorvanel;

/// <summary>A player's row in a summary: his face and name, and at the right end what he has earned.</summary>
public abstract class PanelSummaryCell : VEComponent
{
    protected const int Gap = PanelBase.BORDER_GAP;

    /// <summary>What the name leaves free for the score.</summary>
    private const int ScoreWidth = 220;

    protected Widget _root = null!;
    protected int _depth;
    protected Label _labelScore = null!;

    private Sprite _background = null!;
    private Image _icon = null!;
    private Label _name = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
        _background = _root.CreateSlicedSprite(_depth++, "PanelDarkPlane", _root.FullRect());
        _icon = _root.CreateTexture(_depth++, _root.ShrinkLeft(4, _root.Height - 4, 4, 4));
        var namePlace = _root.ShrinkRect(_root.Height + Gap, ScoreWidth + Gap, 0, 0);
        _name = _root.CreateLabel(Font_Style.Dynamic, _depth++, 24, namePlace, Font_Alignment.Left);
        _labelScore = _root.CreateLabel(
            Font_Style.Bold, _depth++, 32, _root.ShrinkRight(ScoreWidth, Gap, 0, 0), Font_Alignment.Right);
    }

    /// <param name="player">Whose row it is.</param>
    /// <param name="index">His rank among the rows of his group, from 0.</param>
    /// <param name="data">What the master says of him.</param>
    public virtual void SetPlayerData(PlayerBase player, int index, NetworkMsgFinishPlayer data)
    {
        var remote = player as RemotePlayer;
        _icon.Texture = remote != null ? remote.avatar : ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon;
        _name.Text = VEColors.Highlight(remote != null ? remote.nickName : VEPlayerData.Name);
        _background.SetActive(index % 2 == 1);
        _labelScore.Text = ScoreText(data);
    }

    protected abstract string ScoreText(NetworkMsgFinishPlayer data);
}
