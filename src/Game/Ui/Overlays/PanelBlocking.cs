namespace Quorvanel;

/// <summary>Blocks all input while a request is running.</summary>
public sealed class PanelBlocking : PanelBase
{
    /// <summary>
    /// Shows the panel and runs a task on it. When the panel is hidden, by the task or by others, the task ends.
    /// </summary>
    public static void During(IEnumerator<Wait> steps) => PanelsManager.ShowUIPanel<PanelBlocking>().StartTask(steps);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-2)).Color = Color.White.WithAlpha(0.7f);
        _root.CreateSlicedSprite(_depth++, "PanelProgress", _root.ShrinkMiddle(128, 128));
        _root.CreateWidget<VELoadingStyle2>(_depth++, _root.ShrinkMiddle(72, 72));
    }
}
