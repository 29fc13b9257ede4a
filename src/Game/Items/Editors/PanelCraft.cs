namespace Quorvanel;

/// <summary>
/// The base of all editor screens: a model that the player turns and edits with the pointer, tools below it and palettes
/// beside it. The work is saved when the player goes back, regularly during the work, and whenever the screen closes.
/// </summary>
public abstract class PanelCraft : PanelWithHeader, IUpdate, IQuit
{
    /// <summary>The distance of the side columns from the edges of the screen.</summary>
    public const int Margin = 20;

    /// <summary>The maximum time until a change is saved.</summary>
    private const double AutosaveSeconds = 20;

    /// <summary>The time of the oldest unsaved change, or null.</summary>
    private double? _changedSince;

    private bool _needsSaving;

    public PanelCraftEvents Events { get; private set; } = null!;
    public PanelCraftTools Tools { get; private set; } = null!;
    public PanelCraftToolsBrushes Brushes { get; private set; } = null!;
    public PanelCraftToolsPalettes Palettes { get; private set; } = null!;

    /// <summary>The colour that the tools use.</summary>
    public Color PaletteColor { get; private set; }

    /// <summary>The tools, in the order of their buttons. The first one is selected when the editor opens.</summary>
    public abstract CraftTool[] SupportedToolsBtns { get; }

    /// <summary>Whether the tools for erasing and repainting have brushes of different sizes.</summary>
    public virtual bool HasBrushes => false;

    /// <summary>The initial pitch and yaw of the camera, in degrees.</summary>
    protected virtual Vector2 FirstView => new(15, 30);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("weapons_craft", GoBack, "IconCamera", ResetPreviewCamera);
        const int barHeight = PanelCraftTools.Height;
        Events = CreatePart<PanelCraftEvents>("View", _root.ShrinkRect(0, 0, barHeight, HEADER_HEIGHT));
        Tools = CreatePart<PanelCraftTools>("Tools", _root.ShrinkBottom(0, 0, 0, barHeight));
        Brushes = CreatePart<PanelCraftToolsBrushes>("Brushes", _root.ShrinkBottom(Margin, _root.Width - 280, 42, 94));
        Palettes = CreatePart<PanelCraftToolsPalettes>("Palettes", _root.ShrinkRight(
            PanelCraftToolsPalettes.Width + Margin, Margin, PanelCraftTools.HintHeight, HEADER_HEIGHT + BORDER_GAP));
    }

    public void SetPaletteColor(Color color)
    {
        PaletteColor = color;
        Tools.UpdateColor(color);
        Palettes.Mark(color);
    }

    /// <summary>Moves the camera back to its first angle, with the whole model in view.</summary>
    public void ResetPreviewCamera() => Events.ResetCamera(FirstView, GetBounds());

    /// <summary>Records an edit, with a callback that undoes it.</summary>
    public void AddOperation(Action undo)
    {
        Tools.AddOperation(undo);
        MarkChanged();
    }

    /// <summary>Records that something has to be saved, for changes that can't be undone.</summary>
    public void MarkChanged()
    {
        _changedSince ??= Time.Real;
        _needsSaving = true;
    }

    public virtual void Update()
    {
        if (_changedSince == null || Time.Real < _changedSince + AutosaveSeconds || Input.Touches.Count > 0)
            return;
        _changedSince = null;
        SaveDraft();
    }

    public void Quit() => SaveAll();

    /// <summary>Uses the current tool.</summary>
    /// <param name="ray">The ray from the camera through the pointer, in world space.</param>
    public abstract void OnClickEvent(Ray ray);

    /// <summary>Shows where a click would use the tool. Called in each frame, with null if a click would do nothing.</summary>
    public virtual void OnHover(Ray? ray) { }

    /// <summary>
    /// Called after the camera has moved. The editor keeps it outside of the model with <see
    /// cref="PanelCraftEvents.MoveCameraOutOf"/>.
    /// </summary>
    public abstract void OnRePositionCamera();

    /// <summary>Writes the work to its file, without changing the screen.</summary>
    protected abstract void SaveData();

    /// <summary>Writes the work while the player continues. Editors of large items do this on another thread.</summary>
    protected virtual void SaveDraft() => SaveData();

    /// <summary>Writes the work with a new icon. Called last, before the editor closes.</summary>
    protected abstract void SaveWithIcon();

    /// <summary>Shows the screen that follows the editor.</summary>
    protected abstract void ShowNextPanel();

    /// <summary>Returns the box that the camera has to keep in view, in world space.</summary>
    protected virtual Bounds GetBounds() => BoundsOfMeshes(Events.Models);

    protected static Bounds BoundsOfMeshes(Transform root) => root.GameObject.GetComponentsBelow<MeshRenderer>()
        .Where(renderer => renderer is { IsRunning: true, IsVisible: true })
        .Aggregate(Bounds.Empty, (all, renderer) => all.Union(renderer.Bounds));

    protected override void DoBeforeShown()
    {
        _changedSince = null;
        _needsSaving = false;
        Tools.OnPanelEnabled();
        Brushes.OnPanelEnabled();
        Palettes.OnPanelEnabled();
    }

    /// <summary>
    /// Saves the work if something else than the back button closes the editor. The model below the panel can still be drawn:
    /// it is disabled afterwards.
    /// </summary>
    protected override void DoWhenDisable()
    {
        if (_needsSaving)
            SaveAll();
    }

    /// <summary>Adds a part of the screen in front of all earlier ones.</summary>
    protected T CreatePart<T>(string name, Rect rect) where T : PanelCraftPart, new()
    {
        var part = _root.CreateWidget<T>(name, _depth, rect);
        _depth += PanelCraftPart.Depths;
        return part;
    }

    private void GoBack()
    {
        SaveAll();
        active = false;
        ShowNextPanel();
    }

    private void SaveAll()
    {
        SaveWithIcon();
        _needsSaving = false;
    }
}

/// <summary>A part of an editor's screen, with its own widget.</summary>
public abstract class PanelCraftPart : VEComponent
{
    /// <summary>The range of drawing depths that is reserved for each part.</summary>
    public const int Depths = 200;

    protected PanelCraft _owner = null!;
    protected int _depth;

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PanelCraft>()!;
        _depth = widget.Depth + 1;
    }

    protected static void Play(UI_Effect sound) => VEAudioPlayer.instance?.PlayUISound(sound);
}
