/*
 * Builds four areas with three sliders each, and keeps the figure's proportions in _scales while
 * the tab is used. A slider, the reset button and the opening of the tab all go through SetScale,
 * which only writes the number and raises _scalesUpdated; Update then stores the scales in the
 * profile and dresses the figure again. InitVEComponent must have filled _sliders before OnActive
 * moves them. A figure that isn't classic gets a message instead.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Changes the proportions of the classic figure's head, body, arms and legs, with a slider for each axis.</summary>
public sealed class PanelProfileTab5Sub1 : PanelProfileTab, IUpdate
{
    private const float MIN_VALUE = MobPlayer.MinScale, MAX_VALUE = MobPlayer.MaxScale;
    private const int BORDER_GAP = PanelBase.BORDER_GAP;
    private const int TitleHeight = 50, AxisWidth = 40, RowGap = 4, ResetWidth = 230;

    /// <summary>The number of slider steps. Each changes the scale by 0.02, so that the middle is easy to hit.</summary>
    private const int SliderSteps = 61;

    private static readonly string[] _parts = ["shape_head", "shape_body", "shape_arms", "shape_legs"];
    private static readonly string[] _axes = ["x_axis", "y_axis", "z_axis"];

    private readonly Slider[,] _sliders = new Slider[_parts.Length, _axes.Length];
    /// <summary>
    /// Indexed by part as in _parts, then by axis: _scales[1][2] is the z scale of the body.
    /// </summary>
    private readonly Vector3[] _scales = new Vector3[_parts.Length];
    private bool _scalesUpdated;

    private Dictionary<Label, string> Localizations => GameObject.GetComponentInParents<PanelBase>()!.localizations;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateHeader();
        var size = new Vector2(_body.Width, _body.Height) / 2;
        for (var part = 0; part < _parts.Length; part++)
        {
            var (row, column) = Math.DivRem(part, 2);
            // Coordinates count from the middle of the body, so part 2 (row 1, column 0) starts at
            // (-size.X, -size.Y).
            var quarter = new Rect((column - 1) * size.X, -row * size.Y, size.X, size.Y);
            CreateAppearancePart(part, _body.CreateSlicedSprite(_depth++, "Panel34A", quarter));
        }
    }

    public override void OnActive()
    {
        base.OnActive();
        TryOn(Outfit.Bare);
        if (Profile.Type != ModelType.Classic)
        {
            ShowUnAvailable("shape_off");
            return;
        }
        var saved = Profile.GetScalesAsArray(Profile.Scales);
        SetScales(saved);
        // SetScales has raised the flag in either case. Saved scales needn't be stored again, so
        // it is lowered for them; without saved ones it stays up, and Update stores a scale of 1
        // for each axis.
        _scalesUpdated = saved == null;
    }

    /// <summary>Shows and stores changed sliders once per frame, however often they moved.</summary>
    public void Update()
    {
        if (!_scalesUpdated)
            return;
        _scalesUpdated = false;
        // TryOn is given no scales, so they are stored before the figure is dressed again.
        Profile.SetScales(_scales);
        TryOn(Outfit.Bare);
    }

    private void CreateHeader()
    {
        var strip = widget.CreateSlicedSprite(_depth++, "Panel3A", widget.ShrinkTop(0, ResetWidth, _HEADER_HEIGHT, 0));
        var place = strip.ShrinkRect(BORDER_GAP, BORDER_GAP, RowGap, RowGap);
        var hint = strip.CreateLabel(Font_Style.Regular, _depth++, 26, place, Font_Alignment.Left);
        hint.MaxLines = 2;
        Localizations.Add(hint, "shape_tips");

        var reset = widget.CreateButton(_depth++, widget.ShrinkTopRight(ResetWidth, 0, _HEADER_HEIGHT, 0));
        reset.AddClick(UI_Effect.Click, () => SetScales(null));
        // Puts the icon's middle 33 from the button's left edge (33 - 115 = -82 from the centre),
        // so at size 43 it ends at 54.5, before the caption at 58.
        reset.CreateButtonIcon("IconSwitch", new Vector3(33 - ResetWidth / 2, 0, 0)).ResizeSimpleSprite(43);
        var caption = reset.Widget.CreateLabel(Font_Style.Bold, _depth++, 32, reset.Widget.ShrinkRect(58, 8, 0, 0));
        Localizations.Add(caption, "reset");
    }

    private void CreateAppearancePart(int part, Widget area)
    {
        var top = area.ShrinkTop(BORDER_GAP, BORDER_GAP, TitleHeight, RowGap);
        Localizations.Add(area.CreateLabel(Font_Style.Bold, _depth++, 30, top, Font_Alignment.Left), _parts[part]);
        var step = (area.Height - TitleHeight - BORDER_GAP) / _axes.Length;
        foreach (var (axis, key) in _axes.Index())
        {
            // With a step of 40, the row of axis 1 lies from 94 to 130 below the top: RowGap is
            // taken out of the row's own step.
            var below = TitleHeight + axis * step;
            var row = area.CreateWidget(_depth++, area.ShrinkTop(BORDER_GAP, BORDER_GAP, below + step, below + RowGap));
            Localizations.Add(row.CreateLabel(Font_Style.Bold, _depth++, 30, row.ShrinkLeft(0, AxisWidth, 0, 0)), key);
            var slider = row.CreateSlider(_depth++, row.ShrinkRect(AxisWidth + RowGap, 0, 0, 0));
            slider.Steps = SliderSteps;
            slider.Changed += position => SetScale(part, axis, float.Lerp(MIN_VALUE, MAX_VALUE, position));
            _sliders[part, axis] = slider;
        }
    }

    /// <summary>Moves all sliders to the given scales, or to the middle if they are null.</summary>
    private void SetScales(Vector3[]? scales)
    {
        for (var part = 0; part < _parts.Length; part++)
        {
            for (var axis = 0; axis < _axes.Length; axis++)
            {
                var scale = scales?[part][axis] ?? 1;
                _sliders[part, axis].Value = (scale - MIN_VALUE) / (MAX_VALUE - MIN_VALUE);
                // Comes after the slider has moved, so that the exact scale stays in _scales even
                // if the move raises Changed with a rounded position.
                SetScale(part, axis, scale);
            }
        }
    }

    private void SetScale(int part, int axis, float scale)
    {
        _scales[part][axis] = scale;
        _scalesUpdated = true;
    }
}
