/*
 * Shows one document at a time, either as a flat image or as a model in a small scene with its own
 * light and camera. Show resets the preview and starts Prepare, which waits for the data behind a
 * loading cover; TryShow then picks the way to display it. Each method that creates a model
 * returns the action that gives it back, which is kept in _remove until CleanVEComponent runs it.
 * Update and clicks reach the model through _motor.
 */
namespace Quorvanel;

/// <summary>The preview of a document: the icon of a map, or a model that the player can turn and hit.</summary>
internal sealed class WorkshopPreview : VEComponent, IUpdate
{
    /// <summary>
    /// The camera order of the model: in front of the panel that contains the preview, and behind all messages.
    /// </summary>
    private const float CameraOrder = 5.5f;

    private const float FirstTurn = 145;
    /// <summary>
    /// The timeout covers only the polling in Prepare, not the task that runs before it.
    /// </summary>
    private const float TimeoutSeconds = 30, PollSeconds = 0.1f;

    private Image _image = null!;
    private ListCover _cover = null!;
    private Transform _scene = null!, _container = null!;
    private Camera _camera = null!;

    /// <summary>The animation controller of a figure or a body; null for other models.</summary>
    private MobMotor? _motor;
    /// <summary>
    /// Gives the present model back in the way that suits its kind; null while there is no model,
    /// as with the image of a map.
    /// </summary>
    private Action? _remove;

    private GameTask? _preparation;

    protected override void InitVEComponent()
    {
        widget.CreateSlicedSprite(widget.Depth + 1, "PanelDarkPlane", widget.FullRect());
        _image = widget.CreateTexture(widget.Depth + 2, widget.FullRect());
        CreateScene();
        _cover = widget.CreateWidget<ListCover>(widget.Depth + 3, widget.FullRect());
        var touches = widget.AttackCollider();
        touches.LightsUp = false;
        // Only the horizontal movement counts: a drag by 10 turns the model by -10 degrees around
        // its vertical axis. The turns add up until the next cleaning.
        touches.Dragged += touch => _container.Rotate(new Vector3(0, -touch.Movement.X, 0));
        touches.Clicked += () => _motor?.Attack();
    }

    /// <summary>Shows a document as soon as its content is loaded.</summary>
    /// <param name="ready">The callback for when the preview is shown.</param>
    public void Show(WorkshopDocument document, Action ready)
    {
        // Has to come before ShowLoading, because it hides the cover.
        CleanVEComponent();
        _cover.ShowLoading();
        // The panel runs the task, because the tab with this preview may be hidden meanwhile.
        _preparation = GameObject.GetComponentInParents<PanelWorkshopDocument>()!.StartTask(Prepare(document, ready));
    }

    public override void CleanVEComponent()
    {
        // Stopped first, so that the task for an earlier document can't fill the preview again
        // after the cleaning. Its ready callback is then not called.
        _preparation?.Stop();
        _remove?.Invoke();
        // Cleared, so that a second cleaning in a row doesn't release the same model twice.
        _remove = null;
        _motor = null;
        _cover.active = false;
        _image.SetActive(false);
        _scene.GameObject.IsActive = false;
        _container.Normalize();
        // Undoes the player's dragging, so that the next model starts at the same angle.
        _container.LocalEuler = new Vector3(0, FirstTurn, 0);
    }

    public void Update() => _motor?.UpdateMotorAnimation();

    private void CreateScene()
    {
        // This scale compensates that of the interface, so that one unit is one block.
        _scene = widget.Transform.CreateChild("preview");
        _scene.LocalScale = new Vector3(VEConfiguration.ScreenHeightF / 2);
        _scene.GameObject.Layer = VEConfiguration.LayerWorkshopPreview;
        var light = _scene.CreateChild<Light>("light");
        light.LayerMask = 1u << VEConfiguration.LayerWorkshopPreview;
        light.Intensity = 0.4f;
        light.Transform.LocalEuler = new Vector3(45, 45, 0);
        _camera = _scene.CreateChild<Camera>("camera");
        _camera.Order = CameraOrder;
        // Only the depth is cleared, so the interface drawn before stays visible around the model.
        _camera.Clear = Clear.Depth;
        _camera.LayerMask = 1u << VEConfiguration.LayerWorkshopPreview;
        _camera.FieldOfView = 45;
        _container = _scene.CreateChild("container");
    }

    private IEnumerator<Wait> Prepare(WorkshopDocument document, Action ready)
    {
        yield return VEPersistent.instance.StartTask(document.PreparePreviewData());
        // The condition is checked before the first wait, so a document that is ready is shown
        // without delay. Damage ends the loop early, as more waiting would not help.
        for (var end = Time.Real + TimeoutSeconds; !document.IsPreviewReady() && !IsDamaged() && Time.Real < end;)
            yield return Wait.RealSeconds(PollSeconds);
        if (!document.IsPreviewReady() || !TryShow(document))
            _cover.ShowEmpty(VELocalization.Get(IsDamaged() ? "ws_damaged" : "ws_error_2"));
        else
            _cover.active = false;
        // Reached after a failure, too, when the cover shows a message instead of the preview.
        ready();

        bool IsDamaged() => document is WorkshopNetworkDocument { IsDamaged: true };
    }

    private bool TryShow(WorkshopDocument document)
    {
        if (document.share_type == WorkshopShareType.Map)
        {
            ShowImage(document.icon!);
            return true;
        }
        _scene.GameObject.IsActive = true;
        // The order decides: a skin comes before a deformation, and that before a crafted mesh.
        // The first arm that matches creates its model in the container; without a match, the
        // result is null and Prepare shows the error.
        _remove = document switch
        {
            { skin_texture: { } skin } => ShowFigure(skin),
            _ when document.PreviewDeformationData() is { } body => ShowBody(body),
            _ when document.PreviewModelData()?.mesh is { } mesh => ShowModel(mesh),
            _ => null,
        };
        if (_remove == null)
            return false;
        // The viewport is set before the clamping, which receives this camera together with the
        // filled container.
        PlaceCamera();
        PanelPreviewModel.ClampBoundaryOfContents(_container, _camera, ignorClamp: false);
        return true;
    }

    private void ShowImage(Texture image)
    {
        // Keeps the proportions at full width: an image of 200 x 100 in a widget 400 wide becomes
        // 200 high. The height is then capped at that of the widget.
        var height = widget.widthF() * image.Height / image.Width;
        _image.SetWidgetRect(widget.ShrinkMiddle(widget.Width, MathF.Min(height, widget.Height)));
        _image.Texture = image;
        _image.SetActive(true);
    }

    private Action ShowFigure(Texture skin)
    {
        var figure = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(_container);
        figure.skinTexture = skin;
        figure.UpdateMobInPreview(needMovement: false);
        _motor = figure.motor;
        return () => ItemMobsManager.Release(figure);
    }

    private Action ShowBody(ItemDeformation body)
    {
        var model = body.CreateDeformation(_container);
        model.UpdateMobInPreview(needMovement: false);
        _motor = model.motor;
        return model.Remove;
    }

    /// <summary>
    /// Leaves _motor null, so a click on such a model does nothing.
    /// </summary>
    private Action ShowModel(ItemCraftedMesh mesh)
    {
        var renderer = mesh.CreateRenderer(_container);
        return () => VEPool<VERenderer>.instance.Release(renderer);
    }

    /// <summary>Restricts the camera's viewport to the widget's area.</summary>
    private void PlaceCamera()
    {
        // The widget's position relative to the root, which is taken as the middle of the screen;
        // hence the 0.5 below. With a screen width of 1000, a widget 400 wide and centred at X =
        // 100 starts at 0.5 + 0.1 - 0.2 = 0.4 and is 0.4 wide.
        var middle = GameObject.GetComponentInParents<WidgetRoot>()!.Transform.ToLocal(widget.Transform.Position);
        var (width, height) = (widget.Width / VEConfiguration.ScreenWidthF, widget.Height / VEConfiguration.ScreenHeightF);
        _camera.Viewport = new Rect(
            0.5f + middle.X / VEConfiguration.ScreenWidthF - width / 2,
            0.5f + middle.Y / VEConfiguration.ScreenHeightF - height / 2, width, height);
    }
}
