namespace Quorvanel;

/// <summary>The blurred background of full screens: a screenshot of the world, which is not drawn meanwhile.</summary>
public sealed class PanelBackdrop : PanelBase
{
    private Image _backdrop = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _backdrop = _root.CreateTexture(_depth++, _root.FullRect());
    }

    protected override void DoBeforeShown()
    {
        _backdrop.Texture = VECamera.CaptureBlurScreeshot();
        VECamera.SetCameraVisible(false);
        // The backdrop does not fade in, since nothing is drawn behind it.
        Alpha = 1;

        // Models on screens are lit as in daylight.
        Rendering.Ambient = SkysManager.DAY_LIGHT;
    }

    protected override void DoWhenDisable()
    {
        VECamera.SetCameraVisible(true);
        if (MapsManager.activedMapManager != null)
            SkysManager.Instance.RestoreAmbient();
    }
}
