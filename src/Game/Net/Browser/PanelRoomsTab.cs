namespace Quorvanel;

/// <summary>One of the two tabs above the game rooms, with the number of its rooms.</summary>
public sealed class PanelRoomsTab : VEComponent
{
    /// <summary>The number of widget depths that a tab takes.</summary>
    public const int Depths = 3;

    private string _title_id = "";
    private Color _title_color;
    private Sprite _indicator = null!;
    private Label _label_title = null!;
    private Label _label_rooms_count = null!;

    public bool IsHighlighted
    {
        get => _indicator.GetActive();
        set
        {
            _indicator.SetActive(value);
            _label_rooms_count.Color = value ? VEColors.green : VEColors.gray;
            _label_title.Color = value ? _title_color : VEColors.gray;
            _label_title.Text = VELocalization.Get(_title_id);
        }
    }

    /// <param name="title_id">The localization key of the title.</param>
    /// <param name="color">The colour of the title while the tab is highlighted.</param>
    /// <param name="alignment">The half of the screen in which the tab lies: left or right.</param>
    /// <param name="chosen">Callback for a click on the tab while it is not highlighted.</param>
    public void InitPanelRoomsTab(string title_id, Color color, Font_Alignment alignment, Action chosen)
    {
        _title_id = title_id;
        _title_color = color;
        var line = widget.ShrinkBottom(0, 0, 0, PanelBase.PANEL_BORDER);
        _indicator = widget.CreateSlicedSprite(widget.Depth + 1, "Panel0", line);
        _indicator.Color = color;
        var texts = widget.CreateWidget(widget.Depth + 1, widget.ShrinkRect(20, 20, 6, PanelWithHeader.BelowRibbon));
        _label_title = texts.CreateLabel(Font_Style.Bold, widget.Depth + 2, 32, texts.ShrinkRect(0, 0, 22, 0), alignment);
        _label_rooms_count = texts.CreateLabel(Font_Style.Regular, widget.Depth + 2, 19, texts.ShrinkBottom(0, 0, 0, 26), alignment);
        widget.AttackCollider().Clicked += () =>
        {
            if (IsHighlighted)
                return;
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
            chosen();
        };
    }

    public void SetRoomsCount(string text) => _label_rooms_count.Text = $"[i]{text}";
}
