/*
 * Builds a preview line, a row of buttons for the ways of colouring, and below them an area with
 * the controls of the chosen way. InitVEComponent creates the widgets and records them in _types
 * and _swatches; RefreshMessageType then fills in texts, colours and visibility from the settings
 * ColorType, ColorSingle, ColorStart and ColorEnd. Choose and PickColor write a setting first and
 * refresh afterwards, so what is shown follows from the settings.
 */
using static Quorvanel.VEPlayerData.Settings;

namespace Quorvanel;

/// <summary>The settings for the colours of the player's chat messages.</summary>
public sealed class PanelSettingsMessageColor : FieldControlToggleOperations
{
    /// <summary>
    /// These numbers are the values of ColorType and also the indexes into _typeKeys and _types, so
    /// the three must stay in step.
    /// </summary>
    private const byte SingleColor = 0, Rainbow = 1, Gradual = 2;
    private const int Margin = 20;

    /// <summary>The localization keys of the ways of colouring, by their numbers.</summary>
    private static readonly string[] _typeKeys = ["single_color", "rainbow_color", "gradual_color"];

    private readonly List<(Sprite Button, Label Caption, Widget Area)> _types = [];
    /// <summary>
    /// Color is a function and not a value, so that each refresh reads the setting as it is then.
    /// </summary>
    private readonly List<(Label Caption, string Key, Sprite Swatch, Func<string> Color)> _swatches = [];
    private Label _labelPreview = null!;
    private Label _labelRainbow = null!;
    /// <summary>
    /// The next free depth. Each piece takes one and raises it, so pieces created later lie above
    /// earlier ones.
    /// </summary>
    private int _depth;

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        widget.CreateSlicedSprite(_depth++, "Panel27A", widget.FullRect());
        var preview = widget.CreateSlicedSprite(_depth++, "PanelDarkPlane", widget.ShrinkTop(Margin, Margin, 68, 20));
        _labelPreview = preview.CreateLabel(Font_Style.Regular, _depth++, 24, preview.FullRect());

        // CreateType appends to _types, so the calls must come in the order of the numbers 0, 1,
        // 2.
        var single = CreateType(SingleColor);
        CreateSwatch(single, "message_color", single.widthF() / 2, () => ColorSingle, color => ColorSingle = color);

        var rainbow = CreateType(Rainbow);
        _labelRainbow = rainbow.CreateLabel(Font_Style.Bold, _depth++, 30, rainbow.FullRect());

        var gradual = CreateType(Gradual);
        var half = gradual.widthF() / 2;
        var start = gradual.CreateWidget(_depth++, gradual.ShrinkLeft(0, half, 0, 0));
        var end = gradual.CreateWidget(_depth++, gradual.ShrinkRight(half, 0, 0, 0));
        CreateSwatch(start, "start_color", 220, () => ColorStart, color => ColorStart = color);
        CreateSwatch(end, "end_color", 220, () => ColorEnd, color => ColorEnd = color);
    }

    public override void OnActive() => RefreshMessageType();

    /// <summary>
    /// A ColorType outside 0 to 2 matches no button: every area is then hidden, and Colored returns
    /// the preview text unchanged.
    /// </summary>
    private void RefreshMessageType()
    {
        foreach (var (type, (button, caption, area)) in _types.Index())
        {
            var isChosen = type == ColorType;
            button.SpriteName = isChosen ? "Panel26" : "Panel27A";
            caption.Text = VELocalization.Get(_typeKeys[type]);
            caption.Color = isChosen ? VEColors.green : VEColors.white;
            area.SetActive(isChosen);
        }
        foreach (var (caption, key, swatch, color) in _swatches)
        {
            caption.Text = VELocalization.Get(key);
            swatch.Color = VEColors.HexToColor(color());
        }
        _labelRainbow.Text = VEColors.RainbowText(VELocalization.Get("sample_rainbow_text")) ?? "";
        _labelPreview.Text = Colored(VELocalization.Get("sample_text"));
    }

    private static string Colored(string text) => ColorType switch
    {
        SingleColor => VEColors.SingleColorText(text, VEColors.HexToColor(ColorSingle)),
        Rainbow => VEColors.RainbowText(text) ?? "",
        Gradual => VEColors.GradualColorText(text, ColorStart, ColorEnd),
        _ => text,
    };

    /// <summary>Adds the button for a way of colouring, and returns the area that is visible while that way is chosen.</summary>
    private Widget CreateType(byte type)
    {
        // The strip runs from 88 to 140 below the top edge, under the preview, which ends at 68.
        // With a strip 600 wide, each button gets 200, and that of Gradual (2) starts 400 from the
        // left end.
        var strip = widget.ShrinkTop(Margin, Margin, 140, 88);
        var width = strip.Width / _typeKeys.Length;
        var button = widget.CreateSlicedSprite(_depth++, "Panel27A", strip with { X = strip.X + type * width, Width = width });
        button.AttackCollider().Clicked += () => Choose(type);
        var caption = button.CreateLabel(Font_Style.Bold, _depth++, 26, button.ShrinkRect(PanelBase.PANEL_BORDER)).WithOutline();
        // The areas of the three ways cover the same place, from 160 below the top, so only one
        // may be active at a time.
        var area = widget.CreateWidget(_depth++, widget.ShrinkRect(0, 0, Margin, 160));
        _types.Add((button, caption, area));
        return area;
    }

    /// <summary>
    /// The caption fills the left part up to captionWidth, and the clickable colour field the rest.
    /// The get function serves both the refresh and the palette, while set is called only when the
    /// palette closes.
    /// </summary>
    private void CreateSwatch(Widget area, string key, float captionWidth, Func<string> get, Action<string> set)
    {
        var captionPlace = area.ShrinkLeft(Margin, captionWidth - PanelBase.BORDER_GAP, 0, 0);
        var caption = area.CreateLabel(Font_Style.Regular, _depth++, 26, captionPlace, Font_Alignment.Left);
        var place = area.CreateWidget(_depth++, area.ShrinkRect(captionWidth, 0, 0, 0));
        var swatch = place.CreateSlicedSprite(_depth++, "Panel0", place.ShrinkRect(2, 92, 2, 2));
        place.CreateSlicedSprite(_depth++, "Panel36", place.ShrinkRect(0, 90, 0, 0));
        // The position counts from the centre, so the icon's middle lies 50 from the right edge.
        // At a width of 56 it covers 22 to 78 from that edge, within the 90 that the frame leaves
        // free.
        place.CreateSimpleSprite(_depth++, "IconPalette", 56, 48, new Vector3(place.widthF() / 2 - 50, 0, 0));
        place.AttackCollider().Clicked += () => PickColor(get(), set);
        _swatches.Add((caption, key, swatch, get));
    }

    private void Choose(byte type)
    {
        // A click on the way already chosen does nothing, except for Rainbow, where the refresh
        // builds the rainbow texts again.
        if (type == ColorType && type != Rainbow)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        ColorType = type;
        RefreshMessageType();
    }

    private void PickColor(string current, Action<string> set)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        // The setting must be written before the refresh, which reads it back for the swatch and
        // the preview.
        PanelsManager.ShowUIPanel<PanelPopupPalette>([current]).OnClosed = color =>
        {
            set(VEColors.ColorToHex(color));
            RefreshMessageType();
        };
    }
}
