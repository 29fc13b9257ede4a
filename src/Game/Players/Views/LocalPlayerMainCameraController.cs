namespace Quorvanel;

/// <summary>The camera that shows the world to the local player: at the eyes, behind the head, or in front of it.</summary>
public sealed class LocalPlayerMainCameraController : VEComponent
{
    /// <summary>
    /// The view distance on built-in maps, as a multiple of the one in the settings. Their landmarks shall be visible from the
    /// spawn point.
    /// </summary>
    private const float BuiltInMapReach = 3;

    private const float RunningFov = 1.1f, FovDegreesPerSecond = 24;

    /// <summary>
    /// The usual distance between head and camera in third person, and the distance below which the gap to a wall shrinks.
    /// </summary>
    private const float OrbitDistance = 5, CloseOrbitDistance = 0.5f;

    /// <summary>The usual and the minimum distance between the camera and a wall.</summary>
    private const float WallGap = 0.25f, MinWallGap = 0.1f;

    /// <summary>The directions from the head to the camera while the player looks straight ahead.</summary>
    private static readonly Vector3 _toBack = Vector3.Normalize(new(0, 1.5f, -4.8f)), _toFront = _toBack with { Z = -_toBack.Z };

    /// <summary>The offsets of the rays that look for walls: the camera's own ray, and the corners of its near plane.</summary>
    private static readonly Vector3[] _probes =
        [Vector3.Zero, new(-0.07f, -0.04f, 0), new(0.07f, -0.04f, 0), new(-0.07f, 0.04f, 0), new(0.07f, 0.04f, 0)];

    private LocalPlayer _player = null!;
    private CameraRig _rig = null!;
    private Camera _mc = null!;
    private AnimCamera _animCamera = null!;
    private AnimWeaponTilt _lean = null!;
    private AngleOfView _view;

    public Transform mcTransform => _mc.Transform;

    /// <summary>The field of view in degrees.</summary>
    public float mcFov
    {
        get => _mc.FieldOfView;
        set => _mc.FieldOfView = value;
    }

    /// <summary>The view distance in blocks.</summary>
    public float mcDistance
    {
        get => _mc.Far;
        set => _mc.Far = value;
    }

    /// <summary>Whether the world is visible, and not covered by a screen.</summary>
    public bool IsShowing => _mc.IsRunning;

    /// <summary>The distance between the camera and the player's head in third person.</summary>
    public float DistanceFromHead { get; private set; }

    /// <summary>The view distance from the settings, unless the player's role needs a longer one.</summary>
    private float ViewDistance => MathF.Max(DistanceOn(MapsManager.activedMapManager?.meta), _player.Role.MinViewDistance);

    private Ray OrbitRay => new(_player.rotationPitch.Position + _rig.Lag, Vector3.Transform(ToCamera, rotation));

    private Vector3 ToCamera => _view == AngleOfView.FromFront ? _toFront : _toBack;

    /// <summary>
    /// The rotation of the camera in third person. It is relative to the rig, because in world space the camera would flip over
    /// above the head.
    /// </summary>
    private Quaternion AimRotation => rotation * Rotation.Look(-ToCamera);

    /// <summary>Returns the view distance that follows from the settings on a map.</summary>
    public static float DistanceOn(MapMeta? meta) =>
        VEPlayerData.Settings.Distance * (meta is { IsBuiltIn: true } ? BuiltInMapReach : 1);

    protected override void InitVEComponent()
    {
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _rig = GameObject.GetComponentInParents<CameraRig>()!;
        _animCamera = CreateChild<AnimCamera>("CameraAnimations");
        _lean = _animCamera.CreateChild<AnimWeaponTilt>("CameraKnifeAnim");
        _mc = _lean.CreateChild<Camera>("MainCamera");
        _mc.Order = -1;
        _mc.Near = 0.05f;
        _mc.LayerMask = VEConfiguration.WorldLayers & ~(1u << VEConfiguration.LayerWeapons);
        _mc.GameObject.AddComponent<FluidView>();
        ApplySettings();
    }

    public override void CleanVEComponent() => mcTransform.Normalize();

    /// <summary>Applies the field of view and the view distance from the settings.</summary>
    public void ApplySettings()
    {
        mcFov = VEPlayerData.Settings.Fov;
        mcDistance = ViewDistance;
    }

    public void SetAngleOfView(AngleOfView view)
    {
        _view = view;
        _lean.isOn = view == AngleOfView.FirstPerson;
        mcTransform.Normalize();
    }

    /// <summary>Widens the field of view and shakes the camera while the player runs.</summary>
    public void DoUpdateMainCameraController()
    {
        VECamera.SetCamera(_mc);
        if (_rig.fpvController.Gun == null)
            WidenForRun();
        mcDistance = ViewDistance;
        if (_view == AngleOfView.FirstPerson && _player is { isGrounding: true, isRunning: true })
            _animCamera.CameraRunAnim();
        else
            _animCamera.CameraIdleAnim();
    }

    /// <summary>Moves the camera to its third-person position, as far from the head as the blocks allow.</summary>
    public void DoUpdateMainCameraControllerTpv()
    {
        var ray = OrbitRay;
        var aim = AimRotation;
        var distance = OrbitDistance;
        foreach (var probe in _probes)
        {
            if (FindWall(new Ray(ray.Origin + Vector3.Transform(probe, aim), ray.Direction)) is { } wall)
                distance = MathF.Min(distance, InFrontOf(wall));
        }
        PlaceOn(ray, distance);
    }

    /// <summary>Moves the camera in front of the first of several boxes that would hide the player.</summary>
    public void DoUpdateMainCameraControllerTpvCollider(ReadOnlySpan<OrientedBox> bounds)
    {
        var ray = OrbitRay;
        foreach (var box in bounds)
        {
            if (ray.Cross(box) is not ( < OrbitDistance and var entry, _))
                continue;
            PlaceOn(ray, InFrontOf(entry));
            return;
        }
    }

    /// <summary>Returns the ray through a point of the view, whose coordinates go from 0 to 1.</summary>
    public Ray GetMainCameraRay(float x, float y) => _mc.ViewportToRay(new Vector2(x, y));

    /// <summary>Returns the ray through the last touched point.</summary>
    public Ray GetMainCameraRay()
    {
        var fromMiddle = Pointers.LastPosition / new Vector2(Screen.VirtualWidth, Screen.VirtualHeight);
        return _mc.ViewportToRay(fromMiddle + new Vector2(0.5f));
    }

    /// <summary>Takes a screenshot of the world from the player's view, without the hand.</summary>
    public Texture CaptureViewportToTexture(int width, int height) => VECamera.CaptureScreeshot(_mc, width, height);

    private void WidenForRun()
    {
        var fov = VEPlayerData.Settings.Fov * (_player.isInputRun ? RunningFov : 1);
        mcFov = VEMath.MoveTowards(mcFov, fov, FovDegreesPerSecond * Time.Delta);
    }

    private static float InFrontOf(float wall) =>
        Math.Clamp(wall - WallGap, Math.Clamp(wall - MinWallGap, 0, CloseOrbitDistance), OrbitDistance);

    /// <summary>
    /// Returns the distance to the first block that would hide the player, or null. Water only counts if the player is not in it.
    /// </summary>
    private float? FindWall(Ray ray)
    {
        if (MapsManager.activedMap is not { } map)
            return null;
        // The ray is longer by the gap, so that the camera does not jump when a wall comes near.
        var block = MapRaycast.Raycast(
            map, ray, OrbitDistance + WallGap, out var cell, out _,
            pickFluid: !IsInFluid(map, ray.Origin), pickNotSolid: false, pickInvisible: false);
        return block.isEmpty ? null : ray.Cross(new Bounds(cell, cell + Vector3.One))?.Entry;
    }

    private bool IsInFluid(Map map, Vector3 head) => _player.isSwimming || map.GetBlock(Vector3i.Floor(head)).block is FluidBlock;

    private void PlaceOn(Ray ray, float distance)
    {
        DistanceFromHead = distance;
        mcTransform.Position = ray.At(distance);
        mcTransform.Rotation = AimRotation;
    }
}
