namespace Quorvanel;

/// <summary>A full screen with a title between a button that goes back and one of its own.</summary>
public abstract class PanelWithHeader : PanelBase
{
    public const int HEADER_HEIGHT = BUTTON_HEIGHT + PANEL_BORDER;

    /// <summary>How much of the header's height a title leaves to the ribbon.</summary>
    public const int BelowRibbon = 14;

    protected Widget _widgetHeader = null!;
    protected Sprite _spriteBg = null!;
    protected Label _labelHeader = null!;
    protected Button _buttonPrev = null!;
    protected Button _buttonNext = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _widgetHeader = _root.CreateWidget(_depth++, _root.ShrinkTop(0, 0, HEADER_HEIGHT, 0));
        _spriteBg = _widgetHeader.CreateSlicedSprite(_depth++, "PanelHeader", _widgetHeader.FullRect());
        // The ribbon hangs between the buttons: its ends lie behind them.
        CreateRibbons(_root.CreateWidget(_depth++, _root.ShrinkTop(BUTTON_WIDTH, BUTTON_WIDTH, 20, -30)), light: false);
        _buttonPrev = CreateHeaderButton(_widgetHeader.ShrinkLeft(0, BUTTON_WIDTH, PANEL_BORDER, 0));
        _buttonPrev.Shortcuts = [Key.Escape];
        _buttonNext = CreateHeaderButton(_widgetHeader.ShrinkRight(BUTTON_WIDTH, 0, PANEL_BORDER, 0));
        _buttonNext.SetActive(false);
        _labelHeader = _widgetHeader.CreateTitleLabel(_depth++);
        KeepTitleAwayFrom(BUTTON_WIDTH);
    }

    /// <summary>Sets the title and what the buttons do. To be called once.</summary>
    /// <param name="title">The key of the title.</param>
    /// <param name="onPrev">What the left button does; it goes back if there is nothing else.</param>
    /// <param name="iconNext">What stands on the right button, which is not shown otherwise.</param>
    /// <param name="onNext">What the right button does.</param>
    protected void SetHeaderPanel(string title, Action? onPrev = null, string? iconNext = null, Action? onNext = null)
    {
        localizations.Add(_labelHeader, title);
        _buttonPrev.CreateButtonIcon("IconBack");
        _buttonPrev.AddClick(UI_Effect.Close, onPrev ?? ShowPrevPanels);
        if (!string.IsNullOrEmpty(iconNext))
            SetHeaderPanelRightButton(iconNext, onNext);
    }

    protected void SetHeaderPanelRightButton(string iconNext, Action? onNext)
    {
        var icon = _buttonNext.CreateButtonIcon(iconNext);
        if (iconNext == "IconRefresh")
            icon.SetSize(42, 42);
        _buttonNext.AddClick(UI_Effect.Click, onNext);
        _buttonNext.SetActive(true);
    }

    /// <param name="reach">How far the buttons reach in from an end of the header. The title stays in the middle.</param>
    protected void KeepTitleAwayFrom(int reach) =>
        _labelHeader.SetWidgetRect(_widgetHeader.ShrinkRect(reach + BORDER_GAP, reach + BORDER_GAP, 0, BelowRibbon));

    /// <summary>Darkens what lies behind the screen, and answers the room below the header for a list.</summary>
    /// <param name="bottom">How much is left free along the lower edge.</param>
    protected Widget CreateShadedContent(int bottom = 0)
    {
        var shade = _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(0, 0, 0, HEADER_HEIGHT));
        shade.Color = Color.White.WithAlpha(0.6f);
        return _root.CreateWidget(_depth++, _root.ShrinkRect(0, 0, bottom, HEADER_HEIGHT));
    }

    protected Button CreateHeaderButton(Rect rect)
    {
        var button = _widgetHeader.CreateButton(_depth, rect, "PanelLightUpper", "PanelDarkUpper");
        _depth += 2;
        return button;
    }
}
