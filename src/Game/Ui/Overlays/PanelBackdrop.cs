namespace Quorvanel;

/// <summary>A blurred picture of the world behind a full screen. The world itself is not drawn meanwhile.</summary>
public sealed class PanelBackdrop : PanelBase
{
    private Image _backdrop = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _backdrop = _root.CreateTexture(_depth++, _root.FullRect());
    }

    protected override void DoBeforeShown()
    {
        _backdrop.Texture = VECamera.CaptureBlurScreeshot();
        VECamera.SetCameraVisible(false);
        // Nothing is behind it from which it could fade in.
        Alpha = 1;

        // Things that are shown on the screen look as they do by day.
        Rendering.Ambient = SkysManager.DAY_LIGHT;
    }

    protected override void DoWhenDisable()
    {
        VECamera.SetCameraVisible(true);
        if (MapsManager.activedMapManager != null)
            SkysManager.Instance.RestoreAmbient();
    }
}
