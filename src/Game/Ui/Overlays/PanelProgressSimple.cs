namespace Quorvanel;

/// <summary>A small box with the progress of an upload or a download.</summary>
public sealed class PanelProgressSimple : PanelBase
{
    private Label _label = null!;
    private ProgressBar _progress = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-2)).Color = Color.White.WithAlpha(0.8f);
        var box = _root.CreateWidget(_depth++, _root.ShrinkMiddle(800, 100));
        box.CreateSlicedSprite(_depth++, "PanelProgress", box.FullRect());
        _label = box.CreateLabel(Font_Style.Bold, _depth++, 24, box.ShrinkTop(20, 20, 48, 4));
        _progress = box.CreateProgressBar(_depth, box.ShrinkBottom(16, 16, 14, 48));
        _depth += 2;
    }

    /// <param name="label">The caption, which names what is uploaded or downloaded.</param>
    /// <param name="percent">The progress, from 0 to 1.</param>
    public void UpdateProgress(string label, float percent)
    {
        _progress.Value = percent;
        _label.Text = label;
    }

    protected override void DoBeforeShown() => UpdateProgress("", 0);
}
