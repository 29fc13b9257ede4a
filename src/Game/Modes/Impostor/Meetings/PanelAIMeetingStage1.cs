/*
 * Places two lines of text over a backdrop and drives them from the meeting's clock. Show has to
 * come before Update, since it supplies the meeting whose StageSeconds sets the positions. No
 * animation state is kept here, so the lines follow the clock even if frames are missed.
 */
namespace Quorvanel;

/// <summary>The banner that announces a meeting. Its two lines slide out to opposite sides.</summary>
public sealed class PanelAIMeetingStage1 : VEComponent, IUpdate
{
    private Meeting _meeting = null!;
    private Label _label_top = null!, _label_bottom = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSimpleSprite(depth++, "Scope0").SetSize(widget.Width, 300);
        widget.CreateSimpleSprite(depth++, "BgFocus2").SetSize(widget.Width, 4);
        _label_top = CreateLine(Font_Style.Bold, depth++, 68, from: 0, to: 80);
        _label_bottom = CreateLine(Font_Style.Regular, depth, 52, from: -60, to: 0);
    }

    public void Show(Meeting meeting)
    {
        _meeting = meeting;
        _label_top.Text = VEColors.RainbowText(VELocalization.Get("meeting"), 0.15f, 0.3f) ?? "";
        _label_bottom.Text = VEColors.RainbowText($"{VELocalization.Get("start_plain")}!", 0.5f, 0.65f) ?? "";
        // Positions the lines before the banner becomes active, so that it doesn't appear with
        // offsets left from an earlier meeting.
        Update();
        active = true;
    }

    public void Update()
    {
        // The share reaches 0 after BannerSeconds and 1 after another BannerLeavesSeconds, when
        // each line is 1.5 widths from the middle.
        var share = (_meeting.StageSeconds - Meeting.BannerSeconds) / Meeting.BannerLeavesSeconds;
        var x = VEEase.BackIn(0, 1.5f * widget.Width, share);
        Move(_label_top, x);
        Move(_label_bottom, -x);
    }

    private static void Move(Label line, float x) =>
        line.Transform.LocalPosition = line.Transform.LocalPosition with { X = x };

    /// <param name="from">The line's lower edge, relative to the middle of the banner.</param>
    private Label CreateLine(Font_Style font, int depth, int size, int from, int to)
    {
        var line = widget.CreateLabel(font, depth, size, new Rect(-widget.Width / 2f, from, widget.Width, to - from)).WithOutline();
        line.Spacing = new Vector2(4, 0);
        return line;
    }
}
