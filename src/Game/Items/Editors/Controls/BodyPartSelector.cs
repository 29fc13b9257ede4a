namespace Quorvanel;

/// <summary>A small figure whose parts can be clicked, at the upper edge of its widget.</summary>
public sealed class BodyPartSelector : PanelCraftPart
{
    public const int Height = 204;

    // The rectangles are in the order of the parts. A figure on two legs is seen from the front,
    // one on four legs from the side.
    private static readonly Rect[] _twoLegs =
    [
        new(-24, -48, 48, 48), new(-24, -126, 48, 72),
        new(-54, -126, 24, 72), new(30, -126, 24, 72), new(-27, -204, 24, 72), new(3, -204, 24, 72),
    ];

    private static readonly Rect[] _fourLegs =
    [
        new(-77, -48, 48, 48), new(-20, -48, 96, 48),
        new(-47, -105, 24, 48), new(-14, -105, 24, 48), new(19, -105, 24, 48), new(52, -105, 24, 48),
    ];

    private readonly List<Sprite> _selectors = [];
    private Sprite _highlight = null!;

    public event Action<BodyPartEnum>? Clicked;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        foreach (var part in Enum.GetValues<BodyPartEnum>())
        {
            var selector = widget.CreateSlicedSprite($"Select{part}", _depth++, "Panel63", widget.FullRect());
            selector.AttackCollider().Clicked += () =>
            {
                Play(UI_Effect.Choose);
                Clicked?.Invoke(part);
            };
            _selectors.Add(selector);
        }
        _highlight = widget.CreateSlicedSprite(_depth++, "Panel0", widget.FullRect());
        _highlight.Color = VEColors.purple;
    }

    /// <summary>Arranges the parts of the figure, and highlights one of them or none.</summary>
    public void Show(bool is4Legs, BodyPartEnum? highlighted)
    {
        foreach (var (selector, place) in _selectors.Zip(is4Legs ? _fourLegs : _twoLegs))
            selector.SetWidgetRect(place with { Y = place.Y + widget.heightF() / 2 });
        _highlight.SetActive(highlighted != null);
        if (highlighted is not { } part)
            return;
        var frame = _selectors[(int)part].Rect;
        _highlight.SetWidgetRect(new Rect(frame.X + 4, frame.Y + 4, frame.Width - 8, frame.Height - 8));
    }

    /// <summary>Shows whether a part is visible in the editor.</summary>
    public void ShowVisibility(BodyPartEnum part, bool isVisible) =>
        _selectors[(int)part].SpriteName = isVisible ? "Panel63" : "Panel62";
}
