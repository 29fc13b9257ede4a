/*
 * Builds four vertical sliders whose values are stored only as the Fill of their bars, from 0 to
 * 1. Touching or dragging on a slider sets its bar, and Check then compares all four with their
 * targets in percent. The game is won as soon as all match at the same time, even in the middle of
 * a drag; a slider that is moved away again turns red and no longer counts.
 */
namespace Quorvanel;

/// <summary>
/// A mini-game: the player sets four sliders to the numbers above them. A number turns green when its slider is right.
/// </summary>
public sealed class PanelAIMission9 : PanelAIMission
{
    private const int Count = 4, Gap = 48, LabelHeight = 80, CapHeight = 32, CapOverhang = 6;
    /// <summary>
    /// With the tolerance, the accepted values range from 11 to 88. An empty slider therefore
    /// doesn't match at the start, and no target needs the very end of a bar.
    /// </summary>
    private const int MinTarget = 15, MaxTarget = 84, Tolerance = 4;

    private readonly Label[] _labels = new Label[Count];

    /// <summary>The bars of the sliders, filled up to their values.</summary>
    private readonly Sprite[] _sliders = new Sprite[Count];

    private readonly int[] _targets = new int[Count];

    protected override void InitVEComponent() => SetDimension(396, 460);

    protected override void CreateMissionBody(Widget body)
    {
        var area = body.CreateWidget(_depth++, body.ShrinkRect(20, 20, 8, 8));
        // Integer division: an area 340 wide gives (340 - 144) / 4 = 49 for each slider.
        var width = (area.Width - (Count - 1) * Gap) / Count;
        for (var i = 0; i < Count; i++)
        {
            var left = (width + Gap) * i;
            _labels[i] = area.CreateLabel(Font_Style.Regular, _depth++, 32, area.ShrinkTopLeft(left, left + width, LabelHeight, 0));
            _sliders[i] = CreateScroll(area.CreateWidget(_depth++, area.ShrinkLeft(left, left + width, 0, LabelHeight)));
        }
    }

    protected override void DoBeforeShown()
    {
        for (var i = 0; i < Count; i++)
        {
            // The upper bound of Next is exclusive, hence the + 1.
            _targets[i] = GameRandom.Shared.Next(MinTarget, MaxTarget + 1);
            _labels[i].Text = $"{_targets[i]}";
            _labels[i].Color = VEColors.red;
            _sliders[i].Fill = 0;
        }
    }

    private Sprite CreateScroll(Widget area)
    {
        var track = area.CreateSimpleSprite(_depth++, "gas_inner_gray");
        track.SetSize(area.Width, area.Height);
        var bar = area.CreateSimpleSprite(_depth++, "gas_inner");
        bar.SetSize(area.Width, area.Height);
        bar.Shape = SpriteShape.Filled;
        bar.FillFrom = FillFrom.Bottom;
        for (var quarter = 1; quarter < 4; quarter++)
        {
            // Marks are placed from the centre: the first quarter is at -0.25 of the height, the
            // second at 0.
            var mark = area.CreateSimpleSprite(_depth++, "Panel0", new Vector3(0, (quarter / 4f - 0.5f) * area.Height, 0));
            mark.SetSize(area.Width, 2);
            mark.Color = VEColors.black.WithAlpha(0.3f);
        }
        // Each cap covers 26 of the bar and sticks out by 6, which makes up its height of 32.
        const int reach = CapHeight - CapOverhang;
        area.CreateSlicedSprite(_depth++, "ScifiMask1", area.ShrinkBottom(0, 0, -CapOverhang, reach));
        area.CreateSlicedSprite(_depth++, "ScifiMask1", area.ShrinkTop(0, 0, reach, -CapOverhang))
            .Transform.LocalEuler = new Vector3(0, 0, 180);

        var touch = area.AttackCollider();
        touch.Pressed += SetTo;
        touch.Dragged += SetTo;
        return bar;

        void SetTo(Touch to)
        {
            // The touch is relative to the area's centre, so half is added: in an area 200 high, a
            // Y of 50 gives 0.75 and -100 gives 0.
            bar.Fill = touch.ToWidget(to.Position).Y / area.heightF() + 0.5f;
            Check();
        }
    }

    private void Check()
    {
        var matches = 0;
        for (var i = 0; i < Count; i++)
        {
            // For a target of 50, a fill of 0.47 is 3 off and matches, while 0.45 is 5 off and
            // does not.
            var isMatched = MathF.Abs(_sliders[i].Fill * 100 - _targets[i]) <= Tolerance;
            _labels[i].Color = isMatched ? VEColors.green : VEColors.red;
            matches += isMatched ? 1 : 0;
        }
        if (matches == Count)
            MissionComplete();
    }
}
