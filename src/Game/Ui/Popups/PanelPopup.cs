namespace Quorvanel;

/// <summary>The base of all dialogs: a dimmed screen, and a box with a title and a strip of buttons.</summary>
public abstract class PanelPopup : PanelBase
{
    private const int TitleHeight = 66;
    private const int BottomHeight = 72;

    protected Sprite _bgMask = null!;

    /// <summary>The box together with its buttons.</summary>
    protected Widget _rootContent = null!;

    /// <summary>The box without its buttons. The title takes its upper 66 units.</summary>
    protected Sprite _body = null!;

    protected Label _headerLabel = null!;
    protected Widget _rootBtns = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _bgMask = _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-2));
        _bgMask.Color = Color.White.WithAlpha(0.8f);
        _rootContent = _root.CreateWidget(_depth++, _root.ShrinkMiddle(900, 320));
        _body = _rootContent.CreateSlicedSprite(_depth++, "PanelPopup", BodyRect);
        _headerLabel = _rootContent.CreateLabel(Font_Style.Bold, _depth++, 42, TitleRect);
        _headerLabel.Color = VEColors.green;
        _rootBtns = _rootContent.CreateWidget(_depth++, ButtonsRect);
    }

    private Rect BodyRect => _rootContent.ShrinkRect(0, 0, BottomHeight, 0);
    private Rect TitleRect => _rootContent.ShrinkTop(BORDER_GAP, BORDER_GAP, TitleHeight, PANEL_BORDER);
    private Rect ButtonsRect => _rootContent.ShrinkBottom(0, 0, 0, BottomHeight);

    /// <summary>The place of a single button, which is as wide as the strip.</summary>
    protected Rect FullStrip => _rootBtns.ButtonPlace(0, 1);
    protected Rect LeftHalf => _rootBtns.ButtonPlace(0, 2);
    protected Rect RightHalf => _rootBtns.ButtonPlace(1, 2);

    /// <summary>Makes the box high enough for content of the given height, but not lower than usual.</summary>
    public void ResizeBodyDimension(int height = 320) => ResizeBodyDimension(_rootContent.Width, Math.Max(height, 320));

    public void ResizeBodyDimension(int width, int height)
    {
        _rootContent.SetWidgetRect(_root.ShrinkMiddle(width, height + TitleHeight + BottomHeight));
        _body.SetWidgetRect(BodyRect);
        _headerLabel.SetWidgetRect(TitleRect);
        _rootBtns.SetWidgetRect(ButtonsRect);
        RefreshRibbons();
    }

    /// <param name="title_id">The localization key of the title.</param>
    public void ResizeBodyDimension(int width, int height, string title_id)
    {
        ResizeBodyDimension(width, height);
        localizations.Add(_headerLabel, title_id);
    }

    /// <summary>Creates a button that goes back without an effect. Escape presses it too.</summary>
    protected Button CreateBackButton(Rect rect, Action click) =>
        CreatePopupButton(rect, "IconBack", UI_Effect.Close, click, "Panel4A", "Panel3A", Key.Escape);

    /// <summary>Creates the button for the dialog's main action. Enter presses it too.</summary>
    protected Button CreateConfirmButton(Rect rect, UI_Effect sound, Action click, params Key[] shortcuts) =>
        CreatePopupButton(rect, "IconAvailable", sound, click, "Panel4", "Panel10", [Key.Return, Key.KeypadEnter, .. shortcuts]);

    /// <summary>Creates the button for an action that can't be undone. No key presses it by accident.</summary>
    protected Button CreateDestroyButton(Rect rect, Action click) =>
        CreatePopupButton(rect, "IconAvailable", UI_Effect.Click, click, "PanelRed", "PanelRedPressed");

    /// <summary>Creates a button with an icon and a caption beside it. The caller adds its action.</summary>
    protected Button CreateCaptionButton(
        Rect rect, string icon, string textId, int fontSize, string bg = "Panel4A", string fg = "Panel3A")
    {
        var button = _rootBtns.CreateButton(_depth, rect, bg, fg);
        _depth += 2;
        button.CreateButtonIcon(icon, Font_Alignment.Left);
        var caption = button.CreateButtonLabel(fontSize);
        caption.SetWidgetRect(button.Widget.ShrinkRect(rect.Width / 4 + 32, BORDER_GAP, 0, 0));
        localizations.Add(caption, textId);
        return button;
    }

    protected void Close() => active = false;

    /// <summary>Sets the keyboard focus to an input.</summary>
    protected void TakeFocus(TextInput input)
    {
        StartTask(DoTakeFocus());

        // The focus is set after this frame, because the key that opened the dialog would end the typing at once.
        IEnumerator<Wait> DoTakeFocus()
        {
            yield return Wait.EndOfFrame;
            Focus.Set(input);
        }
    }

    private Button CreatePopupButton(
        Rect rect, string icon, UI_Effect sound, Action click, string bg, string fg, params Key[] shortcuts)
    {
        var button = _rootBtns.CreateButton(_depth++, rect, bg, fg);
        button.CreateButtonIcon(icon);
        _depth++;
        button.Shortcuts = shortcuts;
        button.AddClick(sound, click);
        return button;
    }

    /// <summary>Hangs chains of lights along the upper edge of the box, as many as fit between its corners.</summary>
    private void RefreshRibbons()
    {
        const int corner = 14;
        const int twoLights = 96;
        _body.Transform.Find("Ribbons")?.GameObject.Destroy();
        var side = corner + (_body.Width - 2 * corner) % twoLights / 2;
        var strip = _body.CreateWidget("Ribbons", _depth++, _body.ShrinkTop(side, side, 20, -50));
        var panel = strip.CreateSubPanel(0, 4);
        CreateRibbons(panel.CreateWidget(_depth++, strip.ShrinkRect(0, 0, -4, 4)), light: true);
    }
}
