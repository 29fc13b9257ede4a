namespace Quorvanel;

/// <summary>The banner that announces a meeting. Its two lines slide out to opposite sides.</summary>
public sealed class PanelAIMeetingStage1 : VEComponent, IUpdate
{
    private Meeting _meeting = null!;
    private Widget _root = null!;
    private Label _label_top = null!, _label_bottom = null!;

    protected override void InitVEComponent()
    {
        _root = widget;
        var depth = _root.Depth + 1;
        _root.CreateSimpleSprite(depth++, "Scope0").SetSize(_root.Width, 300);
        _root.CreateSimpleSprite(depth++, "BgFocus2").SetSize(_root.Width, 4);
        _label_top = CreateLine(Font_Style.Bold, depth++, 68, from: 0, to: 80);
        _label_bottom = CreateLine(Font_Style.Regular, depth, 52, from: -60, to: 0);
    }

    public void Show(Meeting meeting)
    {
        _meeting = meeting;
        _label_top.Text = VEColors.RainbowText(VELocalization.Get("meeting"), 0.15f, 0.3f) ?? "";
        _label_bottom.Text = VEColors.RainbowText($"{VELocalization.Get("start_plain")}!", 0.5f, 0.65f) ?? "";
        Update();
        active = true;
    }

    public void Update()
    {
        var share = (_meeting.StageSeconds - Meeting.BannerSeconds) / Meeting.BannerLeavesSeconds;
        var x = VEEase.BackIn(0, 1.5f * _root.Width, share);
        Move(_label_top, x);
        Move(_label_bottom, -x);
    }

    private static void Move(Label line, float x) =>
        line.Transform.LocalPosition = line.Transform.LocalPosition with { X = x };

    /// <param name="from">The line's lower edge, relative to the middle of the banner.</param>
    private Label CreateLine(Font_Style font, int depth, int size, int from, int to)
    {
        var line = _root.CreateLabel(font, depth, size, new Rect(-_root.Width / 2f, from, _root.Width, to - from)).WithOutline();
        line.Spacing = new Vector2(4, 0);
        return line;
    }
}
