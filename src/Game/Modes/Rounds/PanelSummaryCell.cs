namespace Quorvanel;

/// <summary>A player's row in a summary, with face and name at the left, and the points at the right.</summary>
public abstract class PanelSummaryCell : VEComponent
{
    protected const int Gap = PanelBase.BORDER_GAP;

    /// <summary>The width that is reserved for the points.</summary>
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

    /// <param name="player">The player to show.</param>
    /// <param name="index">The player's rank in the group, starting at 0.</param>
    /// <param name="data">The player's entry in the result.</param>
    public virtual void SetPlayerData(PlayerBase player, int index, NetworkMsgFinishPlayer data)
    {
        _icon.Texture = player.avatar;
        _name.Text = VEColors.Highlight(player.nickName);
        _background.SetActive(index % 2 == 1);
        _labelScore.Text = ScoreText(data);
    }

    protected abstract string ScoreText(NetworkMsgFinishPlayer data);
}
