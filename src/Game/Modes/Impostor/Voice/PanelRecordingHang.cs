namespace Quorvanel;

/// <summary>Tells the player that releasing the button now cancels the voice message. It fills its widget of 220 x 220.</summary>
public sealed class PanelRecordingHang : VEComponent
{
    private Label _label = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "PanelRR", widget.FullRect()).Color = VEColors.black.WithAlpha(0.5f);
        widget.CreateSimpleSprite(depth++, "IconMicrophoneCancel", new Vector3(0, 30, 0));
        var strip = widget.CreateSlicedSprite(depth++, "PanelRR", widget.ShrinkBottom(8, 8, 8, 58));
        strip.Color = VEColors.HexToColor("971e13");
        _label = strip.CreateLabel(Font_Style.Regular, depth, 30, strip.ShrinkRect(4, 4, 0, 0));
        _label.Color = VEColors.HexToColor("FEFEFE");
        _label.Fit = TextFit.Shrink;
    }

    public void DoBeforeShown() => _label.Text = VELocalization.Get("recording_cancel");
}
