/*
 * Builds a sample screen from the header down through a row of buttons to inputs and bars, all
 * with fixed captions and values. The base method has to run first, because it creates the root
 * widget and starts the depth counter that the later calls use.
 */
namespace Quorvanel;

/// <summary>Shows every kind of widget in its states.</summary>
public sealed class PanelGallery : PanelBase
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root.CreateSlicedSprite(_depth++, "PanelDark", _root.ShrinkRect(-4));
        var header = _root.CreateWidget(_depth++, _root.ShrinkTop(0, 0, BUTTON_HEIGHT, 0));
        header.CreateSlicedSprite(_depth++, "PanelHeader", header.FullRect());
        header.CreateTitleLabel(_depth++).Text = "Interface";
        // The local function below captures this variable, and each call moves it right by 180 +
        // 12 = 192.
        var x = -650f;
        AddButton("Play", "Panel4A", "Panel3A", true);
        AddButton("Off", "Panel4A", "Panel3A", false);
        AddButton("Panel4", "Panel4", "Panel10", true);
        AddButton("Green", "PanelGreen", "Panel3A", true);

        // Four buttons have moved x from -650 to 118, so this one continues their row.
        var price = _root.CreateButtonWithPrice(_depth, 250, new Rect(x, 200, 180, 80));
        // The button was given the current depth without an increment, so the counter skips a
        // range here before the next widget is placed.
        _depth += 3;
        x = -650;
        var input = _root.CreateInput(_depth, new Rect(x, 110, 360, 56), "Panel10A");
        input.Hint = "Type something";
        _depth += 3;
        var slider = _root.CreateSlider(_depth, new Rect(x + 380, 110, 360, 56));
        slider.Value = 0.4f;
        slider.CreateSliderLabel(Font_Alignment.Left).Text = "Volume";
        _depth += 6;
        _root.CreateToggle(Toggle_Style.Simple, _depth, new Rect(x + 760, 110, 136, 57)).IsOn = true;
        _depth += 2;
        _root.CreateToggle(Toggle_Style.Simple, _depth, new Rect(x + 910, 110, 136, 57));
        _depth += 2;
        _root.CreateProgressBar(_depth, new Rect(x, 50, 360, 40)).Value = 0.6f;
        _depth += 2;
        _root.CreateProgressBar2(_depth, new Rect(x + 380, 50, 360, 40)).Value = 0.6f;
        _depth += 10;

        void AddButton(string caption, string bg, string fg, bool isEnabled)
        {
            var button = _root.CreateButton(_depth, new Rect(x, 200, BUTTON_WIDTH, BUTTON_HEIGHT), bg, fg);
            button.CreateButtonLabel().Text = caption;
            button.SetIsEnabled(isEnabled);
            _depth += 2;
            x += BUTTON_WIDTH + BORDER_GAP;
        }
    }
}
