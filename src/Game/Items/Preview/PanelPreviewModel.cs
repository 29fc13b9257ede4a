namespace Quorvanel;

/// <summary>
/// The turntable of the preview, with its camera and light. Dragging turns the model, and a tap makes a figure attack.
/// </summary>
public sealed class PanelPreviewModel : VEComponent, IUpdate
{
    private const uint Layers = 1u << VEConfiguration.LayerPreview | 1u << VEConfiguration.LayerParticles;
    private const float FacingThePlayer = 180;
    private const float MinDistance = 3;

    /// <summary>The share of the camera's field of view that lies between the middle of a model and its edge.</summary>
    private const float FittedShare = 0.4f;

    /// <summary>The drawing order of the camera, which is between those of the backdrop and of the screens.</summary>
    private const float CameraOrder = 1.5f;

    private Transform _container = null!;
    private Light _light = null!;
    private Camera _camera = null!;
    private VERenderer _shadow = null!;
    private Action? _removeModel;

    /// <summary>The camera that figures on the turntable look at.</summary>
    public Transform cameraTransform => _camera.Transform;

    /// <summary>The parent of the models.</summary>
    public Transform modelsContainer { get; private set; } = null!;

    /// <summary>The figure for trying on items, which <see cref="ShowFigure"/> shows.</summary>
    public Avatar Figure { get; private set; } = null!;

    public bool shadowVisible { set => _shadow.active = value; }

    /// <summary>The rotation around the vertical axis, in degrees.</summary>
    public float modelsRotation { set => modelsContainer.LocalEuler = new Vector3(0, value, 0); }

    protected override void InitVEComponent()
    {
        var touches = widget.AttackCollider();
        touches.LightsUp = false;
        touches.Dragged += touch => modelsContainer.Rotate(new Vector3(0, -touch.Movement.X, 0));
        touches.Clicked += () => Figure.Attack();

        // This compensates the scale of the interface, so that one unit is a block.
        _container = parent!.CreateChild("Container");
        _container.LocalScale = new Vector3(VEConfiguration.ScreenHeightF / 2);
        _light = _container.CreateChild<Light>("Light");
        _light.LayerMask = 1u << VEConfiguration.LayerPreview;
        _light.Transform.LocalEuler = new Vector3(45, 45, 0);
        CreateCamera();
        _shadow = _container.CreateChild<VERenderer>("Shadow");
        _shadow.mesh = VEBoxBuilder.Instance.BuildSimplePlane(1.2f, 1.2f);
        _shadow.sharedMaterial = VEResources.shadowMaterial;
        modelsContainer = _container.CreateChild("Models");
        Figure = new Avatar(modelsContainer, OwnCraftedWear.Instance);
    }

    /// <summary>Centres the contents of a container, and moves it away from the camera until everything is visible.</summary>
    /// <param name="ignorClamp">Whether small contents are moved close to the camera to fill the view.</param>
    /// <returns>Half the size of the contents.</returns>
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
        // A human figure may still have its arms spread, which would make it appear too wide.
        var isHuman = container.GameObject.GetComponentsBelow<HumanAnimatorController>().Any();
        var distance = DistanceToFit(isHuman ? half with { X = half.Z } : half, camera);
        container.LocalPosition = camera.Transform.Forward * (ignorClamp ? distance : MathF.Max(distance, MinDistance));
        return half;
    }

    /// <summary>Replaces the current model by that of an item. Null removes it.</summary>
    public void CreateItemModel(VEItem? item)
    {
        ResetPanelPreviewModel();
        shadowVisible = item is not (null or ItemBlock or ItemArtifact or ItemPainting or ItemGun);
        _removeModel = item?.ShowInPreview(cameraTransform, modelsContainer);
        if (_removeModel != null)
            RefreshBoundaryOfContents(ignorClamp: item is ItemGun);
    }

    /// <summary>
    /// Shows the player's figure with an appearance. If the figure is already visible, it keeps its pose and its held item.
    /// </summary>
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

    /// <summary>Adjusts the view after the size of the figure has changed.</summary>
    public void FitFigure()
    {
        // A newly held item changes the pose, and with it the size.
        Figure.Idle(walks: false);
        RefreshBoundaryOfContents(ignorClamp: false);
    }

    public void Update() => Figure.Idle(walks: true);

    /// <summary>Adjusts the view and the shadow to the current model.</summary>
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

    /// <summary>Prepares the preview for another panel, after it was attached to that panel.</summary>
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
