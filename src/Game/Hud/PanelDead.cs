namespace Quorvanel;

/// <summary>The countdown to a dead player's return. The panel hides itself at the end, for which the game waits.</summary>
public sealed class PanelDead : PanelBase
{
    private const int PauseSeconds = 3, CountedSeconds = 3, BandHeight = 160;

    private Widget _container = null!;
    private Label _labelCountdown = null!;

    private static HUDControls Controls => PanelHUD.Instance.controls;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _container = _root.CreateWidget(_depth++, _root.ShrinkMiddle(_root.Width + 4, BandHeight));
        _container.CreateSlicedSprite(_depth++, "Panel1", _container.FullRect()).Color = Color.White.WithAlpha(0.5f);
        _labelCountdown = _container.CreateLabel(Font_Style.Regular, _depth++, 102, _container.FullRect());
        _labelCountdown.Color = VEColors.green;
    }

    protected override void DoBeforeShown()
    {
        PanelsManager.HideUIPanel<PanelBackdrop>();
        _container.SetActive(false);
        StartTask(CountDown());
        // The pointer stays captured: the panel has no buttons, and further clicks of the fight must not hit another window.
        Window.Main.CapturesPointer = !Controls.IsPointerFree;
    }

    protected override void DoWhenDisable()
    {
        if (!active && !Controls.HasControl)
            Window.Main.CapturesPointer = false;
    }

    private IEnumerator<Wait> CountDown()
    {
        yield return Wait.Seconds(PauseSeconds);
        _container.SetActive(true);
        for (var left = CountedSeconds; left > 0; left--)
        {
            _labelCountdown.Text = $"{left}";
            yield return Wait.Seconds(1);
        }
        active = false;
    }
}
