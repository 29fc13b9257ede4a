/*
 * Builds a sampler of single controls on the twelve-column page. InitVEComponent runs the Add
 * methods in a fixed order: AddTexts must come before AddChoices, whose colour picker reads and
 * writes the _styled label. Captions that are plain keys go through AddButton and AddText, which
 * register them for translation, while composed texts and those of inputs and the drop-down belong
 * to widgets kept in fields and are written by Refresh. Refresh therefore needs the widgets to
 * exist already.
 */
namespace Quorvanel;

/// <summary>A gallery page with buttons, inputs, sliders, switches, progress bars and texts in all their states.</summary>
public sealed class GalleryControls : GalleryPage
{
    private TextInput _name = null!;
    private TextInput _lines = null!;
    private Label _styled = null!;
    private Label _rainbow = null!;
    private DropDownList _times = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        AddButtons();
        AddInputs();
        AddBars();
        AddTexts();
        AddChoices();
        AddSmallThings();
    }

    /// <summary>
    /// Writes sample values as well as translations, so reopening the page, changing the language
    /// or clicking the refresh icon overwrites what was typed in _lines and selects the first time
    /// of day again.
    /// </summary>
    public override void Refresh()
    {
        _name.Hint = VELocalization.Get("user_name");
        _rainbow.Text = VEColors.RainbowText(VELocalization.Get("sample_rainbow_text"))!;
        _lines.SetInputValue(VELocalization.Get("role_play_warning"));
        var word = VELocalization.Get("chat_plain");
        _styled.Text = $"[b]{word}[/b]  [i]{word}[/i]  [u]{word}[/u]";
        // Without clearing, three more entries would pile up with each call. The range gives the
        // keys day_time_1 to day_time_3.
        _times.Items.Clear();
        _times.Items.AddRange(Enumerable.Range(1, 3).Select(time => VELocalization.Get($"day_time_{time}")));
        _times.Value = _times.Items[0];
    }

    private void AddButtons()
    {
        AddButton(At(0, 2, 0, 64), "play_plain", "Panel4", "Panel10");
        AddButton(At(2, 2, 0, 64), "options");
        AddButton(At(4, 2, 0, 64), "delete", "PanelRed", "PanelRedBgThin");
        AddButton(At(6, 2, 0, 64), "edit").SetIsEnabled(false);
        widget.CreateButtonWithPrice(Take(3), 250, At(8, 2, 0, 64));
        AddButton(At(10, 2, 0, 64), "filter", "Panel7A", "Panel8A");

        // Six buttons, two columns wide, start at columns 0, 2, 4 and so on up to 10, which fills
        // the row of twelve.
        var column = 0;
        foreach (var (icon, key) in new[]
        {
            ("IconSettings", "settings"), ("IconProfile", "profile"), ("IconPet", "pets"),
            ("IconFriends", "friends"), ("IconMaps", "maps"), ("IconExit3", "btn_exit"),
        })
        {
            widget.CreateButtonWithIconLabel(Take(3), At(column, 2, 80, 120), icon, key, "Panel7A", "Panel8A", icon_dimension: 52);
            column += 2;
        }
    }

    private void AddInputs()
    {
        _name = widget.CreateInput(Take(4), At(0, 4, 220, 56), "Panel10A");
        var password = widget.CreateInput(Take(4), At(4, 4, 220, 56), "Panel10A");
        password.IsSecret = true;
        password.Value = "secret";
        widget.CreateToggle(Toggle_Style.Simple, Take(2), Within(At(8, 2, 220, 56))).IsOn = true;
        widget.CreateToggle(Toggle_Style.Simple, Take(2), Within(At(10, 2, 220, 56)));

        // In narrow windows there is less room than the usual width of a switch.
        static Rect Within(Rect place)
        {
            // The place caps the width and the height follows in the ratio 57 to 136, so a place
            // 100 wide gives a switch of about 100 by 42, centred vertically.
            var width = MathF.Min(136, place.Width);
            var height = width * 57 / 136;
            return new Rect(place.X, place.Center.Y - height / 2, width, height);
        }
    }

    private void AddBars()
    {
        var slider = widget.CreateSlider(Take(5), At(0, 4, 296, 56));
        var label = slider.CreateSliderLabel(Font_Alignment.Center);
        // The handler is attached before the value is set, so that a change raised by that
        // assignment already reaches the caption; 0.7 is shown as 70%.
        slider.Changed += value => label.Text = $"{value * 100:0}%";
        slider.Value = 0.7f;
        widget.CreateProgressBar(Take(2), At(4, 4, 304, 40)).Value = 0.6f;
        widget.CreateProgressBar2(Take(8), At(8, 4, 304, 40)).Value = 0.6f;
    }

    private void AddTexts()
    {
        AddText(At(0, 3, 360, 40), Font_Style.Bold, 30, "btn_workshop").Color = VEColors.yellow;
        _styled = widget.CreateLabel(Font_Style.Dynamic, Take(1), 24, At(3, 4, 360, 40));
        _rainbow = widget.CreateLabel(Font_Style.Dynamic, Take(1), 24, At(7, 5, 360, 40));
        _lines = widget.CreateInputWithLines(Take(4), At(0, 8, 492), "Panel10A");
    }

    private void AddChoices()
    {
        _times = widget.CreateWidget<DropDownList>(Take(3), At(0, 3, 414, 60));

        var frame = widget.CreateSlicedSprite(Take(1), "Panel10A", At(8, 4, 414));
        var picker = frame.CreateColorPicker(Take(1), frame.ShrinkRect(10));
        // Gives the picker and the label the same starting colour; later picks reach the label
        // through Picked.
        picker.Value = _styled.Color = VEColors.green;
        picker.Picked += color => _styled.Color = color;
    }

    private void AddSmallThings()
    {
        widget.CreateButtonAsIcon(Take(1), Middle(3), "IconRefresh").AddClick(UI_Effect.Click, Refresh);
        var clock = widget.CreateSimpleSprite(Take(1), "IconTime", 52, 52, Middle(4));
        (clock.Shape, clock.FillFrom, clock.Fill) = (SpriteShape.Filled, FillFrom.Clockwise, 0.7f);
        Place(5, 48, 48).CreateTiledSprite(Take(1), "Progress2_fg_line");
        Place(6, 56, 56).GameObject.AddComponent(new VELoadingStyle1(3));
        Place(7, 48, 48).GameObject.AddComponent<VELoadingStyle2>();

        // Samples of different sizes line up because they share the centre of a one-column cell in
        // the same row.
        Vector3 Middle(int column) => new(At(column, 1, 414, 60).Center, 0);

        // A Rect starts at a corner, so half the size is taken off the centre. The halves are
        // integer divisions, exact for the even sizes used here, such as 56 to 28.
        Widget Place(int column, int width, int height) => widget.CreateWidget(
            Take(10), new Rect(Middle(column).X - width / 2, Middle(column).Y - height / 2, width, height));
    }
}
