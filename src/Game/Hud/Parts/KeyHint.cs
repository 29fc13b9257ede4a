namespace Quorvanel;

/// <summary>Small key caps on buttons, which show the key to press while the mouse turns the view.</summary>
public static class KeyHint
{
    public const int Height = 22;

    private const int FontSize = 14, Padding = 6;

    /// <summary>Makes a key press a button, and shows the key in the button's corner.</summary>
    public static Sprite SetKey(this Button button, Key key)
    {
        button.Shortcuts = [key];
        return button.Widget.CreateKeyHint(button.Widget.Depth + 4, key, inset: -3);
    }

    /// <summary>Creates a key cap in the upper left corner of a control. It takes two depths.</summary>
    public static Sprite CreateKeyHint(this Widget control, int depth, Key key, int inset) => control.CreateKeyCap(
        depth, Keys.NameOf(key), new Vector2(control.LocalRect.X + inset, control.LocalRect.Top - inset - Height));

    /// <summary>Creates a key cap as wide as its caption. It takes two depths.</summary>
    /// <param name="keys">The names of keys, each shown as in the player's keyboard layout. Other words stay as they are.</param>
    /// <param name="corner">The position of the cap's lower left corner.</param>
    public static Sprite CreateKeyCap(this Widget parent, int depth, string keys, Vector2 corner)
    {
        var cap = parent.CreateSlicedSprite(depth, "KeyCap", new Rect(corner.X, corner.Y, 100, Height));
        var label = cap.CreateLabel(Font_Style.Bold, depth + 1, FontSize, cap.ShrinkRect(0, 0, 2, 0));
        cap.GameObject.AddComponent(new Caption(cap, label, keys));
        return cap;
    }

    /// <summary>Returns the caption of a key in the player's keyboard layout.</summary>
    public static string NameOf(Key key) => key switch
    {
        Key.Escape => "Esc",
        Key.Return => "Enter",
        Key.PageUp => "PgUp",
        Key.PageDown => "PgDn",
        _ => Window.Main.CaptionOf(key),
    };

    /// <summary>Updates a key cap when the keyboard's layout changes.</summary>
    private sealed class Caption(Sprite cap, Label label, string keys) : Component
    {
        protected override void OnEnable()
        {
            Window.KeyboardChanged += Refresh;
            Refresh();
        }

        protected override void OnDisable() => Window.KeyboardChanged -= Refresh;

        private void Refresh()
        {
            var words = keys.Split(' ').Select(word => Keys.Parse(word) is not Key.None and var key ? NameOf(key) : word);
            label.Text = string.Join(' ', words);
            var width = MathF.Max(Height, 2 * MathF.Ceiling(label.PrintedSize.X / 2 + Padding));
            cap.SetWidgetRect(cap.Rect with { Width = width });
            label.SetWidgetRect(cap.ShrinkRect(0, 0, 2, 0));
        }
    }
}
