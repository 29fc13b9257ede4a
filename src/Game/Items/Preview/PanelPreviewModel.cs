namespace Quorvanel;

/// <summary>The preview's turntable, with its camera and light. A drag turns it, a tap makes a figure attack.</summary>
public sealed class PanelPreviewModel : VEComponent, IUpdate
{
    private const uint Layers = 1u << VEConfiguration.LayerPreview | 1u << VEConfiguration.LayerParticles;
    private const float FacingThePlayer = 180;
    private const float MinDistance = 3;

    /// <summary>How much of the view's angle lies between the middle and the edge of what is shown.</summary>
    private const float FittedShare = 0.4f;

    /// <summary>Between the cameras of the backdrop and of the screens.</summary>
    private const float CameraOrder = 1.5f;

    private Transform _container = null!;
    private Light _light = null!;
    private Camera _camera = null!;
    private VERenderer _shadow = null!;
    private Action? _removeModel;

    /// <summary>What figures on the turntable look at.</summary>
    public Transform cameraTransform => _camera.Transform;

    /// <summary>What models stand below.</summary>
    public Transform modelsContainer { get; private set; } = null!;

    /// <summary>The figure on which things are tried; see <see cref="ShowFigure"/>.</summary>
    public Avatar Figure { get; private set; } = null!;

    public bool shadowVisible { set => _shadow.active = value; }

    /// <summary>In degrees about the upright axis.</summary>
    public float modelsRotation { set => modelsContainer.LocalEuler = new Vector3(0, value, 0); }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var touches = GameObject.GetComponent<Widget>()!.AttackCollider();
        touches.LightsUp = false;
        touches.Dragged += touch => modelsContainer.Rotate(new Vector3(0, -touch.Movement.X, 0));
        touches.Clicked += () => Figure.Attack();

        // Undoes the scale of the interface: below it a unit is a block again.
        _container = parent!.CreateChild("Container");
        _container.LocalScale = new Vector3(VEConfiguration.ScreenHeightF / 2);
        _light = _container.CreateChild<Light>("Light");
        _light.LayerMask = 1u << VEConfiguration.LayerPreview;
        _light.Transform.LocalEuler = new Vector3(45, 45, 0);
        CreateCamera();
        _shadow = _container.CreateChild<VERenderer>("Shadow");
        _shadow.InitVEComponent();
        _shadow.mesh = VEBoxBuilder.Instance.BuildSimplePlane(1.2f, 1.2f);
        _shadow.sharedMaterial = VEResources.shadowMaterial;
        modelsContainer = _container.CreateChild("Models");
        Figure = new Avatar(modelsContainer, OwnCraftedWear.Instance);
    }

    /// <summary>Centres what stands below a container, and moves that so far from a camera that all is seen.</summary>
    /// <param name="ignorClamp">Whether small things come as near as they need to fill the view.</param>
    /// <returns>Half the size of what stands there.</returns>
    public static Vector3 ClampBoundaryOfContents(Transform container, Camera camera, bool ignorClamp)
    {
        if (Bounds.Of(container.GameObject).IsEmpty)
            return Vector3.Zero;

        var turn = container.LocalRotation;
        container.Normalize();
        container.Children.ExecuteForEach(child => child.Normalize());
        var bounds = Bounds.Of(container.GameObject);
        container.Children.ExecuteForEach(child => child.LocalPosition = container.Position - bounds.Center);
        container.LocalRotation = turn;

        var half = bounds.Size / 2;
        // The arms of a human may still be spread out.
        var isHuman = container.GameObject.GetComponentsBelow<HumanAnimatorController>().Any();
        var distance = DistanceToFit(isHuman ? half with { X = half.Z } : half, camera);
        container.LocalPosition = camera.Transform.Forward * (ignorClamp ? distance : MathF.Max(distance, MinDistance));
        return half;
    }

    /// <summary>Shows an item in place of what stood there; with null, nothing.</summary>
    public void CreateItemModel(VEItem? item)
    {
        ResetPanelPreviewModel();
        shadowVisible = item is not (null or ItemBlock or ItemArtifact or ItemPainting or ItemGun);
        _removeModel = item?.ShowInPreview(cameraTransform, modelsContainer);
        if (_removeModel != null)
            RefreshBoundaryOfContents(ignorClamp: item is ItemGun);
    }

    /// <summary>Shows a figure of the player's. One that stands there already keeps its pose, and what it holds.</summary>
    public void ShowFigure(NetworkMsgPlayerAppearanceData look)
    {
        if (!Figure.TryChange(look))
        {
            ResetPanelPreviewModel();
            shadowVisible = true;
            Figure.Show(look);
            _removeModel = Figure.Release;
        }
        FitFigure();
    }

    /// <summary>Brings all of the figure into view after it has grown or shrunk.</summary>
    public void FitFigure()
    {
        // What it has just been given changes its pose.
        Figure.Idle(walks: false);
        RefreshBoundaryOfContents(ignorClamp: false);
    }

    public void Update() => Figure.Idle(walks: true);

    /// <summary>Fits the view and the shadow to what stands on the turntable now.</summary>
    public void RefreshBoundaryOfContents(bool ignorClamp)
    {
        var half = ClampBoundaryOfContents(modelsContainer, _camera, ignorClamp);
        _shadow.position = modelsContainer.Position - Vector3.UnitY * half.Y;
    }

    public void ResetPanelPreviewModel()
    {
        _removeModel?.Invoke();
        _removeModel = null;
        cameraTransform.Normalize();
    }

    public override void CleanVEComponent()
    {
        ResetPanelPreviewModel();
        modelsRotation = FacingThePlayer;
    }

    /// <summary>The preview has a new owner, whose layer it has been given.</summary>
    internal void Prepare(float lightIntensity)
    {
        _container.SetLayerForAllChildren(VEConfiguration.LayerPreview);
        _light.Intensity = lightIntensity;
    }

    protected override void OnDisable()
    {
        if (!IsDestroyed)
            CleanVEComponent();
    }

    private static float DistanceToFit(Vector3 half, Camera camera)
    {
        var width = MathF.Max(half.X, half.Z);
        var depth = MathF.Min(half.X, half.Z);
        var upright = float.DegreesToRadians(camera.FieldOfView);
        var across = 2 * MathF.Atan(MathF.Tan(upright / 2) * camera.Aspect);
        var isWide = width >= half.Y * camera.Aspect;
        return depth + (isWide ? width / MathF.Tan(FittedShare * across) : half.Y / MathF.Tan(FittedShare * upright));
    }

    private void CreateCamera()
    {
        _camera = _container.CreateChild<Camera>("Camera");
        _camera.Order = CameraOrder;
        _camera.Clear = Clear.Depth;
        _camera.LayerMask = Layers;
        _camera.Viewport = new Rect(0, 0.15f, 0.38f, 0.7f);
        _camera.FieldOfView = 45;
    }
}
