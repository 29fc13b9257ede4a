namespace Quorvanel;

/// <summary>
/// Creates buttons and their icons and captions. A button is a sprite, either its background or a bare icon, and everything on it
/// is a child of that sprite.
/// </summary>
public static class UIButtonEx
{
    private const int BORDER_GAP = PanelBase.BORDER_GAP;

    // The brightness of disabled buttons, and of the icons and captions on them.
    private const float DisabledLight = -0.55f;
    private const float DisabledContentLight = -0.4f;

    private static readonly Vector2 _coinsSize = new(44, 40);

    /// <param name="bg">The background sprite.</param>
    /// <param name="fg">The background sprite while the button is pressed.</param>
    public static Button CreateButton(
        this Transform parent, int depth, Rect rect, string bg = "Panel4A", string fg = "Panel3A", Action? action = null) =>
        MakeButton(parent.CreateSlicedSprite(depth, bg, rect), fg, action);

    public static Button CreateButton(
        this Widget parent, int depth, Rect rect, string bg = "Panel4A", string fg = "Panel3A", Action? action = null) =>
        parent.Transform.CreateButton(depth, rect, bg, fg, action);

    /// <summary>Creates a button that is an icon without a background.</summary>
    public static Button CreateButtonAsIcon(this Transform parent, int depth, Vector3 pos, string icon, Action? action = null) =>
        MakeButton(parent.CreateSimpleSprite(depth, icon, pos), icon, action);

    public static Button CreateButtonAsIcon(this Widget parent, int depth, Vector3 pos, string icon, Action? action = null) =>
        parent.Transform.CreateButtonAsIcon(depth, pos, icon, action);

    /// <summary>Creates a button with a price in coins.</summary>
    public static Button CreateButtonWithPrice(
        this Transform parent, int depth, int price, Rect rect, string bg = "Panel4", string fg = "Panel10",
        Action? action = null)
    {
        const int coinsWidth = 53;
        const int border = PanelBase.PANEL_BORDER;
        var button = parent.CreateButton(depth, rect, bg, fg);
        var coins = button.Widget.CreateSimpleSprite(depth + 1, "IconCoins", new Vector3(33 - rect.Width / 2, 0, 0));
        coins.SetDimensions(_coinsSize.X, _coinsSize.Y);
        var label = button.Widget.CreateLabel(
            Font_Style.Regular, depth + 2, 30, button.Widget.ShrinkRect(border + coinsWidth, border, 0, 0));
        label.Color = VEColors.yellow;
        label.Text = $"{price}";
        button.AddClick(action);
        return button;
    }

    public static Button CreateButtonWithPrice(
        this Widget parent, int depth, int price, Rect rect, string bg = "Panel4", string fg = "Panel10",
        Action? action = null) =>
        parent.Transform.CreateButtonWithPrice(depth, price, rect, bg, fg, action);

    /// <summary>
    /// Creates a button with an icon above a caption. The panel around it keeps the caption in the player's language.
    /// </summary>
    public static Button CreateButtonWithIconLabel(
        this Transform parent, int depth, Rect rect, string icon, string text_id, string bg = "Panel4", string fg = "Panel10",
        Action? action = null, int icon_dimension = 0)
    {
        const int captionHeight = 38;
        var button = parent.CreateButton(depth, rect, bg, fg);
        var label = button.Widget.CreateLabel(
            Font_Style.Bold, depth + 1, 26, button.Widget.ShrinkBottom(8, 8, 8, 8 + captionHeight));
        label.Color = VEColors.yellow;
        parent.GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(label, text_id);

        var sprite = button.Widget.CreateSimpleSprite(
            depth + 2, icon, rect.Width - 2 * BORDER_GAP, rect.Height - captionHeight - 2 * BORDER_GAP, new Vector3(0, 19, 0));
        if (icon_dimension > 0)
            sprite.SetDimensionHeight(icon_dimension);
        button.AddClick(UI_Effect.Click, action);
        return button;
    }

    public static Button CreateButtonWithIconLabel(
        this Widget parent, int depth, Rect rect, string icon, string text_id, string bg = "Panel4", string fg = "Panel10",
        Action? action = null, int icon_dimension = 0) =>
        parent.Transform.CreateButtonWithIconLabel(depth, rect, icon, text_id, bg, fg, action, icon_dimension);

    /// <summary>Adds a click sound to a button, and an action if there is one.</summary>
    public static void AddClick(this Button button, UI_Effect sound, Action? action)
    {
        button.Clicks.Add(() => VEAudioPlayer.instance?.PlayUISound(sound));
        button.AddClick(action);
    }

    /// <summary>Makes any widget clickable, with the sound and the reaction of a button.</summary>
    public static void AddClick(this Widget widget, UI_Effect sound, Action action) => widget.AttackCollider().Clicked += () =>
    {
        VEAudioPlayer.instance?.PlayUISound(sound);
        action();
    };

    /// <summary>Adds an icon at one side of a button, which leaves room for a caption at the other side.</summary>
    public static Sprite CreateButtonIcon(this Button button, string icon, Font_Alignment alignment = Font_Alignment.Center)
    {
        var x = alignment switch
        {
            Font_Alignment.Left => -button.Widget.widthF() / 4,
            Font_Alignment.Right => button.Widget.widthF() / 4,
            _ => 0,
        };
        var sprite = button.CreateButtonIcon(icon, new Vector3(x, 0, 0));
        if (icon == "IconCoins")
            sprite.SetDimensions(_coinsSize.X, _coinsSize.Y);
        else
            sprite.ResizeSimpleSprite(button.Widget.Height * 0.68f);
        return sprite;
    }

    public static Sprite CreateButtonIcon(this Button button, string icon, Vector3 position) =>
        button.Widget.CreateSimpleSprite(button.Widget.Depth + 1, icon, position);

    /// <param name="alignment">The side of the caption. A quarter of the button stays free for an icon at the other side.</param>
    public static Label CreateButtonLabel(
        this Button button, int fontSize = 26, Font_Style style = Font_Style.Bold,
        Font_Alignment alignment = Font_Alignment.Center)
    {
        var quarter = button.Widget.widthF() / 4;
        var rect = button.Widget.ShrinkRect(
            alignment == Font_Alignment.Right ? quarter : BORDER_GAP,
            alignment == Font_Alignment.Left ? quarter : BORDER_GAP, 0, 0);
        return button.Widget.CreateLabel(style, button.Widget.Depth + 1, fontSize, rect);
    }

    public static Label CreateButtonLabelRegular(
        this Button button, int fontSize = 26, Font_Alignment alignment = Font_Alignment.Center) =>
        button.CreateButtonLabel(fontSize, Font_Style.Regular, alignment);

    /// <summary>Returns the rectangle of one of several buttons beside each other in a strip.</summary>
    public static Rect ButtonPlace(this Widget strip, int number, int count)
    {
        const int gap = 6;
        var width = (strip.widthF() + gap) / count;
        return strip.ShrinkLeft(number * width, (number + 1) * width - gap, 0, gap);
    }

    /// <summary>Resizes a button and centres its icons and captions again.</summary>
    public static void ResizeButton(this Button button, Rect rect)
    {
        button.Widget.SetWidgetRect(rect);
        button.Widget.RefreshCollider();
        if (button.GameObject.GetComponentsBelow<Label>().FirstOrDefault() is { } label)
            Center(label);
        foreach (var sprite in button.GameObject.GetComponentsBelow<Sprite>())
        {
            if (sprite != button.Widget)
                Center(sprite);
        }
    }

    /// <summary>
    /// Enables or disables a button. A disabled button ignores touches, and is drawn dark with everything on it.
    /// </summary>
    public static void SetIsEnabled(this Button button, bool isEnabled)
    {
        foreach (var widget in button.GameObject.GetComponentsBelow<Widget>())
        {
            var disabledLight = widget == button.Widget ? DisabledLight : DisabledContentLight;
            widget.Light = isEnabled ? 0 : disabledLight;
        }
        button.IsUsable = isEnabled;
    }

    public static void SetActive(this Button button, bool active) => button.GameObject.IsActive = active;

    private static Button MakeButton(Sprite sprite, string pressed, Action? action)
    {
        var button = sprite.GameObject.AddComponent<Button>();
        button.PressedSprite = pressed;
        button.AddClick(action);
        return button;
    }

    private static void AddClick(this Button button, Action? action)
    {
        if (action != null)
            button.Clicks.Add(action);
    }

    private static void Center(Widget widget) =>
        widget.Transform.LocalPosition = widget.Transform.LocalPosition with { X = 0 };
}
