namespace Quorvanel;

/// <summary>A banner across the screen for important messages. It stays for a while and fades.</summary>
public sealed class HUDInformation : VEComponent, IUpdate
{
    /// <summary>The distance from the middle of the screen to the banner's upper edge.</summary>
    public const int Top = Raise + Height / 2;

    private const int Height = 116, Margin = 24;

    /// <summary>
    /// The banner's distance above the middle of the screen, where it covers neither the crosshair nor the player's figure.
    /// </summary>
    private const int Raise = 92;

    private const float ShownSeconds = 5, FadeSeconds = 0.4f;

    private Widget _root_information = null!;
    private Label _label_title = null!, _label_title_sub = null!;
    private double _information_faded_time;

    public bool IsShown => _root_information.GetActive();

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        var middle = widget.ShrinkMiddle(widget.Width + 4, Height);
        var banner = _root_information = widget.CreateWidget(depth++, middle with { Y = middle.Y + Raise });
        banner.CreateSlicedSprite(depth++, "Panel1", banner.FullRect()).Color = Color.White.WithAlpha(0.75f);
        _label_title = banner.CreateLabel(Font_Style.Bold, depth++, 68, banner.ShrinkRect(Margin, Margin, 40, 0)).WithOutline();
        _label_title_sub = banner.CreateLabel(Font_Style.Regular, depth, 40, banner.ShrinkBottom(Margin, Margin, 0, 48));
        _label_title_sub.WithOutline();
        CleanVEComponent();
    }

    public override void CleanVEComponent() => _root_information.SetActive(false);

    public void ShowInformations(string title, string title_sub)
    {
        _label_title.Text = title;
        _label_title_sub.Text = title_sub;
        _root_information.Color = Color.White;
        _root_information.SetActive(true);
        _information_faded_time = Time.Real + ShownSeconds;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Orb);
    }

    public void Update()
    {
        if (!IsShown || Time.Real <= _information_faded_time)
            return;
        var alpha = 1 - (float)(Time.Real - _information_faded_time) / FadeSeconds;
        _root_information.Color = Color.White.WithAlpha(alpha);
        _root_information.SetActive(alpha > 0);
    }
}
