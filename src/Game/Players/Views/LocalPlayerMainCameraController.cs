namespace Quorvanel;

/// <summary>The camera that shows the world to the local player: at his eyes, or on a line behind or before his head.</summary>
public sealed class LocalPlayerMainCameraController : VEComponent
{
    private const float RunningFov = 1.1f, FovDegreesPerSecond = 24;

    /// <summary>From the head to the camera in third person: unhindered, and where it begins to give up its gap.</summary>
    private const float OrbitDistance = 5, CloseOrbitDistance = 0.5f;

    /// <summary>What the camera keeps between itself and a wall: where there is room, and at the least.</summary>
    private const float WallGap = 0.25f, MinWallGap = 0.1f;

    /// <summary>From the head towards the camera while he looks straight ahead.</summary>
    private static readonly Vector3 _toBack = Vector3.Normalize(new(0, 1.5f, -4.8f)), _toFront = _toBack with { Z = -_toBack.Z };

    /// <summary>Around the camera's line, as far out as the corners of its near plane.</summary>
    private static readonly Vector3[] _probes =
        [Vector3.Zero, new(-0.07f, -0.04f, 0), new(0.07f, -0.04f, 0), new(-0.07f, 0.04f, 0), new(0.07f, 0.04f, 0)];

    private LocalPlayer _player = null!;
    private CameraRig _rig = null!;
    private Camera _mc = null!;
    private AnimCamera _animCamera = null!;
    private AnimWeaponTilt _lean = null!;
    private AngleOfView _view;

    public Transform mcTransform => _mc.Transform;

    /// <summary>The field of view, in degrees.</summary>
    public float mcFov
    {
        get => _mc.FieldOfView;
        set => _mc.FieldOfView = value;
    }

    /// <summary>How far he sees.</summary>
    public float mcDistance
    {
        get => _mc.Far;
        set => _mc.Far = value;
    }

    /// <summary>Where the camera looks, level and with a length of 1.</summary>
    public Vector3 NormizedForward => VEMath.Normalize(mcTransform.Forward with { Y = 0 });

    /// <summary>False while a screen covers the world.</summary>
    public bool IsShowing => _mc.IsRunning;

    /// <summary>How far it is from his head in third person.</summary>
    public float DistanceFromHead { get; private set; }

    /// <summary>From the head, along the line on which the camera stands in third person.</summary>
    private float ViewDistance => MathF.Max(VEPlayerData.Settings.Distance, _player.Role.MinViewDistance);

    private Ray OrbitRay => new(_player.rotationPitch.Position + _rig.Lag, Vector3.Transform(ToCamera, rotation));

    private Vector3 ToCamera => _view == AngleOfView.FromFront ? _toFront : _toBack;

    /// <summary>Aimed within the rig: aimed in the world, the camera would flip over as it passes above the head.</summary>
    private Quaternion AimRotation => rotation * Rotation.Look(-ToCamera);

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _rig = GameObject.GetComponentInParents<CameraRig>()!;
        _animCamera = CreateChild<AnimCamera>("CameraAnimations");
        _animCamera.InitVEComponent();
        _lean = _animCamera.CreateChild<AnimWeaponTilt>("CameraKnifeAnim");
        _mc = _lean.CreateChild<Camera>("MainCamera");
        _mc.Order = -1;
        _mc.Near = 0.05f;
        _mc.LayerMask = VEConfiguration.WorldLayers & ~(1u << VEConfiguration.LayerWeapons);
        _mc.GameObject.AddComponent<FluidView>();
        ApplySettings();
    }

    public override void CleanVEComponent() => mcTransform.Normalize();

    /// <summary>Takes the field of view and the view distance that the player has chosen, or that the role needs.</summary>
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

    /// <summary>Widens the view and bobs it while he runs.</summary>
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

    /// <summary>Places the camera for third person: as far from the head as the blocks allow.</summary>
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

    /// <summary>Pulls the camera in front of the first of some boxes that would hide the player.</summary>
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

    /// <summary>Through a point of the view, from 0 to 1 across.</summary>
    public Ray GetMainCameraRay(float x, float y) => _mc.ViewportToRay(new Vector2(x, y));

    /// <summary>Through the point that was touched last.</summary>
    public Ray GetMainCameraRay()
    {
        var fromMiddle = Pointers.LastPosition / new Vector2(Screen.VirtualWidth, Screen.VirtualHeight);
        return _mc.ViewportToRay(fromMiddle + new Vector2(0.5f));
    }

    /// <summary>Where a point is seen: from 0 to 1 across the view, and how far in front of the camera.</summary>
    public Vector3 WorldPositionToViewport(Vector3 position) => _mc.WorldToViewport(position);

    /// <summary>A picture of the world as he sees it, without his hand.</summary>
    public Texture CaptureViewportToTexture(int width, int height) => VECamera.CaptureScreeshot(_mc, width, height);

    private void WidenForRun()
    {
        var fov = VEPlayerData.Settings.Fov * (_player.isInputRun ? RunningFov : 1);
        mcFov = VEMath.MoveTowards(mcFov, fov, FovDegreesPerSecond * Time.Delta);
    }

    private static float InFrontOf(float wall) =>
        Math.Clamp(wall - WallGap, Math.Clamp(wall - MinWallGap, 0, CloseOrbitDistance), OrbitDistance);

    /// <summary>The distance to the cell of the first block that would hide him. Water does for those not in it.</summary>
    private float? FindWall(Ray ray)
    {
        if (MapsManager.activedMap is not { } map)
            return null;
        // It looks further by the gap, so that a wall that comes into reach moves the camera without a jump.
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
