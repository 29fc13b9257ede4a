namespace Quorvanel;

/// <summary>A player's row in a summary, with face and name at the left, and the points at the right.</summary>
public abstract class PanelSummaryCell : VEComponent
{
    protected const int Gap = PanelBase.BORDER_GAP;

    /// <summary>The minimum width for the points.</summary>
    private const int MinScoreWidth = 220 - Gap;

    protected int _depth;
    protected Label _labelScore = null!;

    private Sprite _background = null!;
    private Image _icon = null!;
    private Label _name = null!;

    /// <summary>The width at the right end that the points leave free.</summary>
    protected virtual int EndWidth => 0;

    /// <summary>The part of the row beside the face.</summary>
    private Rect TextPlace => widget.ShrinkRect(widget.Height + Gap, Gap + EndWidth, 0, 0);

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        _background = widget.CreateSlicedSprite(_depth++, "PanelDarkPlane", widget.FullRect());
        _icon = widget.CreateTexture(_depth++, widget.ShrinkLeft(4, widget.Height - 4, 4, 4));
        _name = widget.CreateLabel(Font_Style.Dynamic, _depth++, 24, TextPlace, Font_Alignment.Left);
        _labelScore = widget.CreateLabel(Font_Style.Bold, _depth++, 32, TextPlace, Font_Alignment.Right);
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
        DivideRow();
    }

    /// <summary>Gives the points as much width as they need and the name leaves. The text that still has too little shrinks.</summary>
    private void DivideRow()
    {
        _name.SetWidgetRect(TextPlace);
        _labelScore.SetWidgetRect(TextPlace);
        var free = TextPlace.Width - Gap - _name.PrintedSize.X;
        var scoreWidth = MathF.Max(MinScoreWidth, MathF.Min(_labelScore.PrintedSize.X, free));
        _name.SetWidgetRect(TextPlace with { Width = TextPlace.Width - Gap - scoreWidth });
        _labelScore.SetWidgetRect(TextPlace with { X = TextPlace.Right - scoreWidth, Width = scoreWidth });
    }

    protected abstract string ScoreText(NetworkMsgFinishPlayer data);
}
