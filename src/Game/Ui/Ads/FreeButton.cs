/*
 * Offers a clickable button whose availability is held by its touch box alone. InitVEComponent has
 * to have built the parts before Create subscribes to the box. The owner then switches IsOffered,
 * and RefreshLocalizations supplies the caption. Update reads the same property to decide whether
 * the rays turn.
 */
namespace Quorvanel;

/// <summary>The red button with turning rays that offers the player something for watching a clip.</summary>
public sealed class FreeButton : VEComponent, IUpdate
{
    /// <summary>The number of depths that the button's widgets take.</summary>
    public const int Depths = 8;

    private const float RaysDegreesPerSecond = 5;

    private Sprite _rays = null!;
    private Sprite _shade = null!;
    private Label _caption = null!;
    private Sprite _plate = null!;
    private TouchBox _box = null!;

    /// <summary>Whether the player can watch a clip now. If not, the button is dark and its rays stand still.</summary>
    public bool IsOffered
    {
        // Reads the touch box instead of a flag of its own, so clicks and rays can't disagree.
        // Only the shade has to be switched along with it.
        get => _box.IsEnabled;
        set
        {
            _box.IsEnabled = value;
            _shade.SetActive(!value);
        }
    }

    public static FreeButton Create(Widget parent, string name, int depth, Rect place, Action click)
    {
        var button = parent.CreateWidget<FreeButton>(name, depth, place);
        button._box.Clicked += () =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            click();
        };
        return button;
    }

    protected override void InitVEComponent()
    {
        // With the widget at depth d, the background takes d+1 and the shade, created last, d+7.
        // That makes eight with d itself, so a further layer here also needs a higher Depths.
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "PanelRedBgThin", widget.FullRect());
        var inside = widget.CreateSubPanel(2, 2).CreateWidget(depth++, widget.ShrinkRect(2));
        _rays = inside.CreateSimpleSprite(depth++, "PanelRays", 200, 200, Vector3.Zero);
        _rays.Color = Color.White.WithAlpha(0.6f);
        inside.CreateSimpleSprite(depth++, "IconVideo2D", 38, 38, new Vector3(28 - widget.widthF() / 2, 0, 0));
        _caption = inside.CreateLabel(Font_Style.Bold, ++depth, 34, inside.ShrinkRect(46, 2, 0, 2)).WithOutline();
        _plate = _caption.CreatePlate();
        _shade = inside.CreateSlicedSprite(++depth, "PanelDarkPlane", inside.FullRect());
        _shade.Color = Color.White.WithAlpha(0.8f);
        _box = widget.AttackCollider();
        // Has to come last, because the setter uses both the box and the shade.
        IsOffered = true;
    }

    public void RefreshLocalizations()
    {
        _caption.Text = VEColors.RainbowText(VELocalization.Get("free")) ?? "";
        _caption.FitPlate(_plate);
    }

    public void Update()
    {
        if (IsOffered)
            _rays.Transform.Rotate(new Vector3(0, 0, RaysDegreesPerSecond * Time.Delta));
    }
}
