namespace Quorvanel;

/// <summary>A control on which a sliding finger turns the view.</summary>
public abstract class BaseRotatable : BaseControl, IAfterUpdate
{
    /// <summary>Units of the look axes for a pixel, at the lowest and the highest sensitivity.</summary>
    private const float SlowestLook = 0.132f, FastestLook = 0.308f;

    private bool _isDragging;
    private float _unitsAPixel;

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
        _unitsAPixel = float.Lerp(SlowestLook, FastestLook, Math.Clamp(VEPlayerData.Settings.Seneitivity, 0, 1));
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
        // The first step of a finger is mostly its settling on the glass.
        if (_isDragging)
            SetLook(touch.Movement * Screen.PixelsPerUnit * _unitsAPixel);
        _isDragging = true;
    }
}
