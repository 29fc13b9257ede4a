namespace Quorvanel;

/// <summary>
/// The view of an editor, with its camera and its light. A click uses the tool, and dragging turns the model. The other mouse
/// buttons or two fingers move the model, and the wheel or a pinch zooms.
/// </summary>
public sealed class PanelCraftEvents : PanelCraftPart, IUpdate
{
    private const int LeftButton = -1;

    /// <summary>The maximum movement of the pointer for a press that still counts as a click.</summary>
    private const float MaxClickMovement = 6;

    private const float DegreesPerUnit = 0.35f;
    private const float MaxPitch = 89;
    private const float ZoomPerWheelStep = 0.87f;
    private const float MinDistance = 0.2f, MaxDistance = 100;

    /// <summary>The share of the view's height that stays free above the model, and below it.</summary>
    private const float FitMargin = 0.05f;

    /// <summary>The drawing order of the camera, which is between those of the backdrop and of the screens.</summary>
    private const float CameraOrder = 1.5f;

    private static readonly Color32 _background = new(0x74, 0x88, 0xA3);
    private static readonly Vector3 _firstLight = new(35, 25, 0);

    private TouchBox _touches = null!;
    private Transform _pivot = null!;
    private Transform _light = null!;
    private Vector2 _angles;
    private float _distance;
    private Vector2 _pressedAt;
    private bool _isDragging;

    /// <summary>The parent of all visible models, whose unit is a voxel.</summary>
    public Transform Models { get; private set; } = null!;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Half the height of the view at a distance of 1.</summary>
    private float Spread => MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2));

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _touches = widget.AttackCollider();
        _touches.Pressed += Press;
        _touches.Dragged += Drag;
        _touches.Released += Release;
        _touches.Wheel = TurnWheel;
        CreateScene();
    }

    public void Update()
    {
        var isPointing = _touches.IsHovered && !(_touches.IsPressed && _isDragging);
        _owner.OnHover(isPointing ? RayThrough(Input.Pointer) : null);
    }

    /// <summary>Resets the light, and moves the camera so that a box fills the view.</summary>
    /// <param name="angles">The pitch and yaw of the camera, in degrees.</param>
    /// <param name="bounds">The box in world space.</param>
    public void ResetCamera(Vector2 angles, Bounds bounds)
    {
        _light.LocalEuler = _firstLight;
        _angles = angles;
        FitCamera(bounds);
    }

    /// <summary>Moves the camera so that a box fills the view, without changing its angles.</summary>
    public void FitCamera(Bounds bounds)
    {
        if (bounds.IsEmpty)
            bounds = new Bounds(-Vector3.One, Vector3.One);
        var toView = Quaternion.Conjugate(Rotation.FromEuler(_angles.X, _angles.Y, 0));
        var upright = Spread * (1 - 2 * FitMargin);
        var across = Spread * (widget.Width - 2 * (PanelCraftToolsPalettes.Width + PanelCraft.Margin)) / widget.Height;
        _distance = MinDistance;
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f);
            var seen = Vector3.Transform(side * bounds.Size, toView);
            _distance = MathF.Max(_distance, MathF.Max(MathF.Abs(seen.X) / across, MathF.Abs(seen.Y) / upright) - seen.Z);
        }
        _pivot.Position = bounds.Center;
        PlaceCamera();
    }

    /// <summary>Moves the camera backwards out of a box, if it is inside.</summary>
    public void MoveCameraOutOf(Bounds box)
    {
        var back = new Ray(Camera.Transform.Position, -Camera.Transform.Forward);
        if (back.Cross(box) is (0, var exit))
            Camera.Transform.Position = back.At(exit);
    }

    /// <param name="drag">The movement of the light's handle on the screen.</param>
    public void RotateLight(Vector2 drag) => _light.Rotate(new Vector3(-drag.Y, -drag.X, 0) / 2);

    /// <summary>Returns the ray from the camera through a point, in world space.</summary>
    /// <param name="point">The point on the virtual screen.</param>
    public Ray RayThrough(Vector2 point)
    {
        var offset = _touches.ToWidget(point) / widget.Height * 2 * Spread;
        var direction = Vector3.Transform(Vector3.Normalize(new Vector3(offset, 1)), Camera.Transform.Rotation);
        return new Ray(Camera.Transform.Position, direction);
    }

    private void CreateScene()
    {
        // This compensates the scale of the interface.
        var scene = _owner.CreateChild("Staffs");
        scene.LocalScale = new Vector3(VEConfiguration.ScreenHeightF / 2);
        scene.SetLayerForAllChildren(VEConfiguration.LayerCraftModel);

        _pivot = scene.CreateChild("CameraContainer");
        Camera = _pivot.CreateChild<Camera>("Camera");
        Camera.Order = CameraOrder;
        Camera.Clear = Clear.Color;
        Camera.Background = _background;
        Camera.LayerMask = 1u << VEConfiguration.LayerCraftModel;
        Camera.FieldOfView = 45;
        Camera.Near = 0.1f;
        Camera.Far = 500;
        Camera.Viewport = new Rect(
            0, PanelCraftTools.Height / VEConfiguration.ScreenHeightF, 1, widget.Height / VEConfiguration.ScreenHeightF);

        // The light turns with the camera, so that colours look the same from all sides.
        var light = _pivot.CreateChild<Light>("Light");
        light.LayerMask = Camera.LayerMask;
        light.Intensity = 0.25f;
        _light = light.Transform;

        Models = scene.CreateChild("Model");
        Models.LocalEuler = new Vector3(0, 180, 0);
        Models.LocalScale = new Vector3(1f / 8);
    }

    private void Press(Touch touch)
    {
        _pressedAt = touch.Position;
        _isDragging = touch.Id < LeftButton || Input.Touches.Count > 1;
    }

    private void Drag(Touch touch)
    {
        _isDragging |= Vector2.Distance(touch.Position, _pressedAt) > MaxClickMovement;
        if (!_isDragging)
            return;
        if (touch.Id < LeftButton)
            Pan(touch.Movement);
        else if (Input.Touches is [{ Id: >= 0 } first, { Id: >= 0 } second])
            Pinch(touch, other: (touch.Id == first.Id ? second : first).Position);
        else if (Input.Touches.Count == 1)
            Turn(touch.Movement);
        PlaceCamera();
    }

    private void Release(Touch touch)
    {
        if (!_isDragging)
            _owner.OnClickEvent(RayThrough(_pressedAt));
    }

    private void Turn(Vector2 drag)
    {
        _angles.Y += drag.X * DegreesPerUnit;
        _angles.X = Math.Clamp(_angles.X - drag.Y * DegreesPerUnit, -MaxPitch, MaxPitch);
    }

    /// <summary>Moves the camera, so that everything at the distance of the pivot follows the pointer exactly.</summary>
    private void Pan(Vector2 drag) =>
        _pivot.Position -= (_pivot.Right * drag.X + _pivot.Up * drag.Y) * 2 * Spread * _distance / widget.Height;

    private void Pinch(Touch touch, Vector2 other)
    {
        Pan(touch.Movement / 2);
        var (before, now) = (Vector2.Distance(touch.Position - touch.Movement, other), Vector2.Distance(touch.Position, other));
        if (before > 0 && now > 0)
            Zoom(before / now, (touch.Position + other) / 2);
    }

    private bool TurnWheel(float steps)
    {
        Zoom(MathF.Pow(ZoomPerWheelStep, steps), Input.Pointer);
        PlaceCamera();
        return true;
    }

    /// <summary>Zooms around a point of the screen, which keeps showing the same part of the model.</summary>
    private void Zoom(float factor, Vector2 about)
    {
        var offset = _touches.ToWidget(about);
        Pan(-offset);
        _distance = Math.Clamp(_distance * factor, MinDistance, MaxDistance);
        Pan(offset);
    }

    private void PlaceCamera()
    {
        _pivot.LocalEuler = new Vector3(_angles, 0);
        Camera.Transform.LocalPosition = new Vector3(0, 0, -_distance);
        _owner.OnRePositionCamera();
    }
}
