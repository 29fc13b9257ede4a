namespace Quorvanel;

/// <summary>
/// The screen of an editor: a model that is turned and worked on with the pointer, tools below it and palettes beside it.
/// The work is saved when the player goes back, and also now and then, and however else the screen comes to an end.
/// </summary>
public abstract class PanelCraft : PanelWithHeader, IUpdate, IQuit
{
    /// <summary>Between the edges of the screen and the columns at its sides.</summary>
    public const int Margin = 20;

    /// <summary>A change is written after so many seconds at the latest.</summary>
    private const double AutosaveSeconds = 20;

    /// <summary>When the oldest change was made that is in no file yet.</summary>
    private double? _changedSince;

    private bool _needsSaving;

    public PanelCraftEvents Events { get; private set; } = null!;
    public PanelCraftTools Tools { get; private set; } = null!;
    public PanelCraftToolsBrushes Brushes { get; private set; } = null!;
    public PanelCraftToolsPalettes Palettes { get; private set; } = null!;

    /// <summary>What the tools draw with.</summary>
    public Color PaletteColor { get; private set; }

    /// <summary>In the order of their buttons. The editor opens with the first.</summary>
    public abstract CraftTool[] SupportedToolsBtns { get; }

    /// <summary>Whether erasing and repainting offer brushes.</summary>
    public virtual bool HasBrushes => false;

    /// <summary>How far the camera looks down and around at first, in degrees.</summary>
    protected virtual Vector2 FirstView => new(15, 30);

    public override void InitVEComponent()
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

    /// <summary>Shows all of the model, from where it was seen at first.</summary>
    public void ResetPreviewCamera() => Events.ResetCamera(FirstView, GetBounds());

    /// <summary>Notes an edit, with what takes it back.</summary>
    public void AddOperation(Action undo)
    {
        Tools.AddOperation(undo);
        MarkChanged();
    }

    /// <summary>Notes a change that can't be taken back, so that it is saved.</summary>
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

    /// <summary>The player uses the tool.</summary>
    /// <param name="ray">Through the pointer, in the world.</param>
    public abstract void OnClickEvent(Ray ray);

    /// <summary>Each frame: where a click would use the tool, or null if it would not.</summary>
    public virtual void OnHover(Ray? ray) { }

    /// <summary>The camera has moved: the editor keeps it outside by <see cref="PanelCraftEvents.KeepOutOf"/>.</summary>
    public abstract void OnRePositionCamera();

    /// <summary>Writes the work into its file, and leaves the screen as it is.</summary>
    protected abstract void SaveData();

    /// <summary>The same while the player works on. An editor of large things does it in the background.</summary>
    protected virtual void SaveDraft() => SaveData();

    /// <summary>Writes the work with a new icon. It is the last thing that happens in the editor.</summary>
    protected abstract void SaveWithIcon();

    /// <summary>Shows the screen that comes after the editor.</summary>
    protected abstract void ShowNextPanel();

    /// <summary>What the camera is fitted to, in the world.</summary>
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

    protected override void DoWhenDisable()
    {
        if (_needsSaving)
            SaveData();
        _needsSaving = false;
    }

    /// <summary>Adds a part of the screen above all earlier ones.</summary>
    protected T CreatePart<T>(string name, Rect rect) where T : PanelCraftPart, new()
    {
        var part = _root.CreateWidget<T>(name, _depth, rect);
        _depth += PanelCraftPart.Depths;
        part.InitVEComponent();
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

/// <summary>A part of an editor's screen, on a widget of its own.</summary>
public abstract class PanelCraftPart : VEComponent
{
    /// <summary>How many depths it may use.</summary>
    public const int Depths = 200;

    protected PanelCraft _owner = null!;
    protected Widget _root = null!;
    protected int _depth;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _owner = GameObject.GetComponentInParents<PanelCraft>()!;
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
    }

    protected static void Play(UI_Effect sound) => VEAudioPlayer.instance?.PlayUISound(sound);
}
