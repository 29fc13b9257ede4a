namespace Quorvanel;

/// <summary>A button that opens a tab of a screen. The screen decides which one of a row is highlighted.</summary>
public sealed class PanelTabBtn : Component, IUpdate
{
    private const float PulseScale = 1.2f;

    private static readonly Color _highlightedOutline = VEColors.HexToColor("4A4B07");
    private static readonly Color _outline = VEColors.HexToColor("1E2836");

    /// <summary>The image of a button without a caption.</summary>
    public Image? texture;

    private Sprite _bg = null!;
    private Sprite _fg = null!;
    private Sprite? _icon;
    private Label? _label;

    // Half of the time in which the icon grows and shrinks again.
    private float _animation_time;
    private double _animation_start_time;

    public bool IsHighlighted
    {
        get => _fg.GetActive();
        set
        {
            _bg.SetActive(!value);
            _fg.SetActive(value);
            if (_label != null)
            {
                _label.Color = value ? VEColors.yellow : Color.White;
                _label.EffectColor = value ? _highlightedOutline : _outline;
            }
            if (value && _icon != null)
            {
                _icon.Transform.LocalScale = Vector3.One;
                _animation_time = 0.15f;
                _animation_start_time = Time.Real;
            }
        }
    }

    public void InitBtnTop(
        string icon, string label_id, Action<PanelTabBtn>? action, string bg = "PanelLightAlpha", string fg = "PanelGreen") =>
        InitBtn(icon, label_id, bg, fg, action);

    public void InitBtnBottom(
        string icon, string label_id, Action<PanelTabBtn>? action, string bg = "PanelLightUpper", string fg = "PanelDarkUpper") =>
        InitBtn(icon, label_id, bg, fg, action);

    /// <param name="icon">The sprite of the icon above the caption; empty for none.</param>
    /// <param name="label_id">
    /// The localization key of the caption, which the panel around the button keeps in the player's language.
    /// </param>
    /// <param name="bg">The background sprite.</param>
    /// <param name="fg">The background sprite while the button is highlighted.</param>
    /// <param name="action">Callback for a click on the button while it is not highlighted.</param>
    public void InitBtn(string icon, string label_id, string bg, string fg, Action<PanelTabBtn>? action)
    {
        var (button, depth) = CreateBackground(bg, fg, action);
        if (icon != "")
        {
            _icon = button.CreateSimpleSprite(depth++, icon, new Vector3(0, 16, 0));
            _icon.ResizeSimpleSprite(62);
        }
        _label = icon != ""
            ? button.CreateLabel(Font_Style.Bold, depth, 26, button.ShrinkBottom(6, 6, 0, 44))
            : button.CreateLabel(Font_Style.Bold, depth, 30, button.ShrinkRect(6, 6, 0, 0));
        _label.WithOutline();
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(_label, label_id);
    }

    /// <summary>Builds a button with an image, whose texture the screen sets.</summary>
    public void InitBtn(string bg, string fg, Action<PanelTabBtn>? action)
    {
        var (button, depth) = CreateBackground(bg, fg, action);
        texture = button.CreateTexture(depth, button.FullRect());
    }

    public void Update()
    {
        if (_icon == null || _animation_time == 0)
            return;
        var t = (float)(Time.Real - _animation_start_time) / _animation_time;
        var scale = t <= 1 ? VEEase.Liner(1, PulseScale, t) : VEEase.Liner(PulseScale, 1, t - 1);
        _icon.Transform.LocalScale = new Vector3(scale);
        if (t >= 2)
            _animation_time = 0;
    }

    private (Widget Button, int Depth) CreateBackground(string bg, string fg, Action<PanelTabBtn>? action)
    {
        var button = GameObject.GetComponent<Widget>()!;
        _bg = button.CreateSlicedSprite(button.Depth + 1, bg, button.FullRect());
        _fg = button.CreateSlicedSprite(button.Depth + 2, fg, button.FullRect());
        button.AttackCollider().Clicked += () =>
        {
            if (IsHighlighted)
                return;
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
            action?.Invoke(this);
        };
        return (button, button.Depth + 3);
    }
}
