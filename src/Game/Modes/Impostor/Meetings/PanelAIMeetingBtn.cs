/*
 * Builds one meeting button and runs its cooldown. InitButton must come first, since it creates
 * the widgets and sets the type that picks the caption. Reset then sets whether the button can be
 * used, and Rest greys it and starts a countdown that Update runs down before enabling it again.
 */
namespace Quorvanel;

/// <summary>
/// The values are indexes into _looks, so both must keep the same order.
/// </summary>
public enum PanelAIMeetingBtnType { Voice = 0, Message = 1, Skip = 2 }

/// <summary>
/// A button below the vote. It is grey for players who can't take part in the meeting, or have used it already.
/// </summary>
public sealed class PanelAIMeetingBtn : VEComponent, IUpdate
{
    private const float VoiceRestSeconds = 4.99f;
    private const int IconSize = 52, IconRoom = 70;

    private static readonly (string TextKey, float Hue)[] _looks = [("press_to_speak", 0), ("click_to_chat", 0.2f), ("skip_vote", 0.4f)];

    private PanelAIMeetingBtnType _type;
    private Sprite _panel = null!, _plate = null!, _icon = null!;
    private Label _label = null!;
    private float _count_down;

    public TouchBox Box { get; private set; } = null!;

    public void InitButton(string icon, PanelAIMeetingBtnType type)
    {
        _type = type;
        var depth = widget.Depth + 1;
        _panel = widget.CreateSlicedSprite(depth++, "Panel4A", widget.FullRect());
        _label = widget.CreateLabel(Font_Style.Bold, ++depth, 32, widget.ShrinkRect(IconRoom, 2 * PanelBase.BORDER_GAP, 0, 0));
        _plate = _label.CreatePlate();
        _label.Fit = TextFit.Shrink;
        _icon = widget.CreateSimpleSprite(++depth, icon, IconSize, IconSize, new Vector3(36 - widget.Width / 2f, 0, 0));
        Box = widget.AttackCollider();
    }

    /// <summary>Enables or disables the button, and ends its cooldown.</summary>
    public void Reset(bool isUsable)
    {
        // A countdown left running would let Update enable a button that Reset has just disabled.
        _count_down = 0;
        SetUsable(isUsable);
    }

    /// <summary>Disables the button for the cooldown after a voice message.</summary>
    public void Rest()
    {
        // Writes the grey caption first; ShowCountDown then replaces it with the number.
        SetUsable(false);
        _count_down = VoiceRestSeconds;
        ShowCountDown();
    }

    public void Update()
    {
        // No countdown is running, so a button disabled by Reset stays disabled.
        if (_count_down <= 0)
            return;
        _count_down -= Time.Delta;
        if (_count_down <= 0)
            SetUsable(true);
        else
            ShowCountDown();
    }

    public bool IsPositionInRange(Vector2 screenPoint) => Box.Widget.LocalRect.Contains(Box.ToWidget(screenPoint));

    public void SetBackgroundHighlight(bool highlight) => _panel.SpriteName = highlight ? "Panel4A" : "Panel3A";

    private void SetUsable(bool isUsable)
    {
        var (key, hue) = _looks[(int)_type];
        var text = VELocalization.Get(key);
        // Each type spans 0.2 of hue from its start, so Skip runs from 0.4 to 0.6.
        _label.Text = isUsable ? VEColors.RainbowText(text, hue, hue + 0.2f) ?? "" : $"[AAAAAA]{text}[-]";
        _label.FitPlate(_plate);
        _icon.Color = isUsable ? VEColors.white : VEColors.gray;
        Box.CanClick = Box.IsEnabled = isUsable;
        SetBackgroundHighlight(isUsable);
    }

    private void ShowCountDown()
    {
        // Rounds up, so 4.99 shows 5 and the last part of a second shows 1, never 0.
        var text = $"[AAAAAA]{(int)MathF.Ceiling(_count_down)}[-]";
        // Skips the new layout in frames where the whole second has not changed.
        if (_label.Text == text)
            return;
        _label.Text = text;
        _label.FitPlate(_plate);
    }
}
