namespace Quorvanel;

/// <summary>A full screen whose header has a title between two buttons: one goes back, the other is up to the screen.</summary>
public abstract class PanelWithHeader : PanelBase
{
    public const int HEADER_HEIGHT = BUTTON_HEIGHT + PANEL_BORDER;

    /// <summary>The height of the ribbon in the header, below which titles are centred.</summary>
    public const int BelowRibbon = 14;

    private const int MinTitleWidth = 400;

    protected Widget _widgetHeader = null!;
    protected Sprite _spriteBg = null!;
    protected Label _labelHeader = null!;
    protected Button _buttonPrev = null!;
    protected Button _buttonNext = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _widgetHeader = _root.CreateWidget(_depth++, _root.ShrinkTop(0, 0, HEADER_HEIGHT, 0));
        _spriteBg = _widgetHeader.CreateSlicedSprite(_depth++, "PanelHeader", _widgetHeader.FullRect());
        // The ribbon hangs between the buttons, which cover its ends.
        CreateRibbons(_root.CreateWidget(_depth++, _root.ShrinkTop(BUTTON_WIDTH, BUTTON_WIDTH, 20, -30)), light: false);
        _buttonPrev = CreateHeaderButton(_widgetHeader.ShrinkLeft(0, BUTTON_WIDTH, PANEL_BORDER, 0));
        _buttonPrev.Shortcuts = [Key.Escape];
        _buttonNext = CreateHeaderButton(_widgetHeader.ShrinkRight(BUTTON_WIDTH, 0, PANEL_BORDER, 0));
        _buttonNext.SetActive(false);
        _labelHeader = _widgetHeader.CreateTitleLabel(_depth++);
        KeepTitleAwayFrom(BUTTON_WIDTH);
    }

    /// <summary>Sets the title and the buttons of the header. It may be called only once.</summary>
    /// <param name="title">The localization key of the title.</param>
    /// <param name="onPrev">The action of the left button; by default it goes back.</param>
    /// <param name="iconNext">The sprite of the icon on the right button; without one the button is hidden.</param>
    /// <param name="onNext">The action of the right button.</param>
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

    /// <summary>Limits the title to the area between the buttons. It is centred on the screen if that leaves enough room.</summary>
    /// <param name="right">The width of the buttons at the right end of the header.</param>
    protected void KeepTitleAwayFrom(int right)
    {
        var left = _widgetHeader.Width - 2 * right < MinTitleWidth ? BUTTON_WIDTH : right;
        _labelHeader.SetWidgetRect(_widgetHeader.ShrinkRect(left + BORDER_GAP, right + BORDER_GAP, 0, BelowRibbon));
    }

    /// <summary>Darkens the background, and returns a widget for a list below the header.</summary>
    /// <param name="bottom">The height that is left free along the lower edge.</param>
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
