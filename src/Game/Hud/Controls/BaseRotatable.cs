namespace Quorvanel;

/// <summary>The base of controls on which a dragging finger turns the view.</summary>
public abstract class BaseRotatable : BaseControl, IAfterUpdate
{
    /// <summary>The units of the look axes for a pixel, at the lowest and the highest sensitivity.</summary>
    private const float MinSensitivity = 0.132f, MaxSensitivity = 0.308f;

    private bool _isDragging;
    private float _unitsPerPixel;

    public bool IsPressing { get; private set; }

    public override void InitData()
    {
        base.InitData();
        InputsManager.RegisterAxis(InputsManager.ROTATE_ALIAS_X);
        InputsManager.RegisterAxis(InputsManager.ROTATE_ALIAS_Y);
    }

    public override void OnStart()
    {
        OnStop();
        _unitsPerPixel = float.Lerp(MinSensitivity, MaxSensitivity, Math.Clamp(VEPlayerData.Settings.Seneitivity, 0, 1));
    }

    public override void OnStop()
    {
        IsPressing = _isDragging = false;
        SetLook(Vector2.Zero);
    }

    public void AfterUpdate() => SetLook(Vector2.Zero);

    protected static void SetLook(Vector2 look)
    {
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_X, look.X);
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_Y, look.Y);
    }

    protected override void OnPressEvent(Touch touch, bool pressed)
    {
        IsPressing = pressed;
        _isDragging = false;
    }

    protected override void OnDragEvent(Touch touch)
    {
        // The first movement of a finger is ignored: it is mostly noise from touching the glass.
        if (_isDragging)
            SetLook(touch.Movement * Screen.PixelsPerUnit * _unitsPerPixel);
        _isDragging = true;
    }
}
