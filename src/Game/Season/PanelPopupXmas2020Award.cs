namespace Quorvanel;

/// <summary>Shows the player the prize that the wheel has given, under a shower of confetti.</summary>
public sealed class PanelPopupXmas2020Award : PanelPopup
{
    /// <summary>The camera order of the confetti: in front of the popup, and behind messages.</summary>
    private const float CameraOrder = 5.5f;

    private PanelPopupXmas2020Cell _cell = null!;
    private Label _label_tip = null!;
    private GameObject _confetti_1 = null!;
    private GameObject _confetti_2 = null!;

    public static void Open(Prize prize)
    {
        var popup = PanelsManager.GetUIPanel<PanelPopupXmas2020Award>();
        popup._cell.SetItem(prize);
        popup.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(620, 240, "congra");
        _cell = _body.CreateWidget<PanelPopupXmas2020Cell>("Prize", _depth, _body.ShrinkMiddle(120, 120));
        _depth += 4;
        var strip = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(40, 40, 16, 72));
        _label_tip = strip.CreateLabel(Font_Style.Bold, _depth++, 28, strip.ShrinkRect(8, 8, 0, 0));
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
        CreateConfetti();
    }

    protected override void DoBeforeShown()
    {
        _label_tip.Text = VEColors.RainbowText(VELocalization.Get("congra_tip"))!;
        _confetti_1.IsActive = _confetti_2.IsActive = true;
    }

    // The particle systems restart when they are activated again.
    protected override void DoWhenDisable() => _confetti_1.IsActive = _confetti_2.IsActive = false;

    /// <summary>Creates two particle systems beyond the screen's upper corners. The unit is half the screen's height.</summary>
    private void CreateConfetti()
    {
        var particles = Transform.CreateChild("Particles");
        particles.LocalScale = new Vector3(VEConfiguration.ScreenHeightF / 2);
        _confetti_1 = SpawnConfetti(particles, side: -1);
        _confetti_2 = SpawnConfetti(particles, side: 1);
        particles.SetLayerForAllChildren(VEConfiguration.LayerUIParticles);

        var camera = particles.CreateChild<Camera>("Camera", new Vector3(0, 0, -3.14f));
        camera.IsOrthographic = true;
        camera.OrthographicSize = 1;
        camera.Order = CameraOrder;
        camera.Clear = Clear.Depth;
        camera.LayerMask = 1u << VEConfiguration.LayerUIParticles;
    }

    private static GameObject SpawnConfetti(Transform parent, int side)
    {
        var confetti = VEPrefabs.SpawnInstance("ConfettiDirectionalRainbow")!;
        confetti.IsActive = false;
        confetti.Transform.NormalizeToParent(parent);
        confetti.Transform.LocalPosition = new Vector3(2 * side, 1, 0);
        confetti.Transform.LocalEuler = new Vector3(15, -90 * side, 0);
        return confetti;
    }
}
