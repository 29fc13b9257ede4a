/*
 * Builds one page of the gallery on initialization, with a method each for buttons, inputs and
 * switches, bars, and texts, all placed by At. Most captions are handed to helpers as localization
 * keys, while the name input and the rainbow label are kept in fields so that Refresh can set
 * their texts itself. Refresh therefore needs InitVEComponent to have run first.
 */
namespace Quorvanel;

/// <summary>Buttons, inputs, sliders, switches, bars and texts in their states.</summary>
public sealed class GalleryControls : GalleryPage
{
    private TextInput _name = null!;
    private Label _rainbow = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        AddButtons();
        AddInputs();
        AddBars();
        AddTexts();
    }

    public override void Refresh()
    {
        _name.Hint = VELocalization.Get("user_name");
        // The colors are worked into the string, so it has to be built again from the localized
        // text whenever that text changes.
        _rainbow.Text = VEColors.RainbowText(VELocalization.Get("sample_rainbow_text"))!;
    }

    private void AddButtons()
    {
        AddButton(At(0, 2, 0, 64), "play_plain", "Panel4", "Panel10");
        AddButton(At(2, 2, 0, 64), "options");
        AddButton(At(4, 2, 0, 64), "delete", "PanelRed", "PanelRedBgThin");
        AddButton(At(6, 2, 0, 64), "edit").SetIsEnabled(false);
        _root.CreateButtonWithPrice(Take(3), 250, At(8, 2, 0, 64));
        AddButton(At(10, 2, 0, 64), "filter", "Panel7A", "Panel8A");

        // Six buttons of two columns each fill columns 0 to 11, so the last one starts at column
        // 10.
        var column = 0;
        foreach (var (icon, key) in new[]
        {
            ("IconSettings", "settings"), ("IconProfile", "profile"), ("IconPet", "pets"),
            ("IconFriends", "friends"), ("IconMaps", "maps"), ("IconExit3", "btn_exit"),
        })
        {
            _root.CreateButtonWithIconLabel(Take(3), At(column, 2, 80, 120), icon, key, "Panel7A", "Panel8A", icon_dimension: 52);
            column += 2;
        }
    }

    private void AddInputs()
    {
        _name = _root.CreateInput(Take(4), At(0, 4, 220, 56), "Panel10A");
        var password = _root.CreateInput(Take(4), At(4, 4, 220, 56), "Panel10A");
        password.IsSecret = true;
        password.Value = "secret";
        _root.CreateToggle(Toggle_Style.Simple, Take(2), Within(At(8, 2, 220, 56))).IsOn = true;
        _root.CreateToggle(Toggle_Style.Simple, Take(2), Within(At(10, 2, 220, 56)));

        // Narrow windows have less room than a switch likes to take.
        static Rect Within(Rect place)
        {
            // The height keeps the ratio of 57 to 136, so a place 68 wide gets a switch of 68 by
            // 28.5, centred vertically and kept at the left edge.
            var width = MathF.Min(136, place.Width);
            var height = width * 57 / 136;
            return new Rect(place.X, place.Center.Y - height / 2, width, height);
        }
    }

    private void AddBars()
    {
        var slider = _root.CreateSlider(Take(5), At(0, 4, 296, 56));
        var label = slider.CreateSliderLabel(Font_Alignment.Center);
        // The handler is attached before the value is set, because nothing else here writes the
        // label; 0.7 reads as "70%".
        slider.Changed += value => label.Text = $"{value * 100:0}%";
        slider.Value = 0.7f;
        _root.CreateProgressBar(Take(2), At(4, 4, 304, 40)).Value = 0.6f;
        _root.CreateProgressBar2(Take(8), At(8, 4, 304, 40)).Value = 0.6f;
    }

    private void AddTexts()
    {
        AddText(At(0, 3, 372, 40), Font_Style.Bold, 30, "btn_workshop").Color = VEColors.yellow;
        AddText(At(3, 3, 372, 40), Font_Style.Regular, 26, "skins_customized").Color = VEColors.green;
        _rainbow = _root.CreateLabel(Font_Style.Dynamic, Take(1), 24, At(6, 6, 372, 40));

        var frame = _root.CreateSlicedSprite(Take(1), "Panel10A", At(0, 12, 428));
        var text = Localize(frame.CreateLabel(Font_Style.Dynamic, Take(1), 22, frame.ShrinkRect(20, 20, 12, 12), Font_Alignment.Left), "eula_content");
        text.MaxLines = 0;
    }
}
