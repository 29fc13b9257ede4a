/*
 * Shows an image for each control that has a texture, which the player can drag, select and scale.
 * The images hold the changes until SaveAndLeave writes their rectangles to the settings; Reset
 * writes the default places there at once. The field _selected decides which image is bright,
 * which of the two strips is visible and what the size buttons act on. ControlMetasManager has to
 * be initialized before this panel is built, since its list is empty until then.
 */
namespace Quorvanel;

/// <summary>
/// The screen on which the player moves and resizes the touch controls. They are stored when the player leaves it.
/// </summary>
public sealed class PanelControls : PanelWithHeader
{
    private const float NON_SELECTED_ALPHA = 0.4f;
    private const int NameHeight = 46;

    /// <summary>
    /// The lowest depth of the controls. They all lie below the header, so that none can cover the back button.
    /// </summary>
    private const int FieldDepth = -20;

    /// <summary>A size that is larger than every screen.</summary>
    private const int MaxSide = 4096;

    private readonly Dictionary<ControlMeta, Image> _controls = [];
    private Widget _objNonSelected = null!, _objSelected = null!;
    private Label _labelName = null!;
    private ControlMeta? _selected;
    /// <summary>
    /// Tells the end of a drag from a plain click: a press clears it, Move sets it and Toggle reads
    /// it.
    /// </summary>
    private bool _wasDragged;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("customized_ctls", SaveAndLeave, "IconRefresh", Reset);
        CreateStrip(_root.ShrinkTop(0, 0, HEADER_HEIGHT + BUTTON_HEIGHT, HEADER_HEIGHT));

        // The mask goes to the bottom with the field, and the images lie above it at FieldDepth
        // plus their own depth: a control of depth 2 is at -18, one of depth 8 at -12.
        _mask.Depth = FieldDepth;
        var field = _root.CreateWidget("Controls", FieldDepth, _root.FullRect());
        // The look pad has no texture and gets no image, so neither saving nor resetting touches
        // its stored place.
        foreach (var meta in ControlMetasManager.Controls.Where(meta => meta.texture != null))
            CreateImage(field, meta);

        const int nameTop = HEADER_HEIGHT + BUTTON_HEIGHT;
        _labelName = _root.CreateLabel(Font_Style.Regular, _depth++, 26, _root.ShrinkTop(0, 0, nameTop + NameHeight, nameTop));
        _labelName.WithOutline().Color = VEColors.yellow;
    }

    /// <summary>Shows all controls at their stored places, with none selected.</summary>
    public void RefreshAllControls()
    {
        foreach (var (meta, image) in _controls)
            image.SetWidgetRect(meta.Boundary);
        Select(null);
    }

    protected override void DoBeforeShown() => RefreshAllControls();

    /// <summary>
    /// Both strips take the same place, and Select shows one of them at a time: the hint, or the
    /// size buttons.
    /// </summary>
    private void CreateStrip(Rect place)
    {
        _objNonSelected = _root.CreateSlicedSprite(_depth++, "Panel4A", place);
        var hint = _objNonSelected.CreateLabel(Font_Style.Regular, _depth++, 26, _objNonSelected.ShrinkRect(BORDER_GAP));
        hint.Color = VEColors.yellow;
        localizations.Add(hint, "empty_ctl");

        _objSelected = _root.CreateWidget(_depth++, place);
        CreateSizeButton(0, "IconSub", tenths: 9);
        CreateSizeButton(1, "IconAdd", tenths: 11);
        _depth += 2;
    }

    private void CreateSizeButton(int place, string icon, int tenths)
    {
        var button = _objSelected.CreateButton(_depth, _objSelected.ButtonPlace(place, 2));
        button.CreateButtonIcon(icon);
        // A selection exists whenever this button can be clicked, because Select hides the strip
        // while _selected is null.
        button.AddClick(UI_Effect.Click, () => Resize(_controls[_selected!], tenths));
    }

    private void CreateImage(Widget field, ControlMeta meta)
    {
        var image = _controls[meta] = field.CreateTexture(FieldDepth + meta.depth, meta.defBoundary, meta.texture);
        image.GameObject.Name = meta.id;
        var box = image.AttackCollider();
        box.Pressed += _ => _wasDragged = false;
        box.Dragged += touch => Move(image, touch.Position);
        box.Clicked += () => Toggle(meta);
    }

    private void Move(Image image, Vector2 to)
    {
        _wasDragged = true;
        image.Transform.LocalPosition = new Vector3(to, 0);
    }

    /// <summary>
    /// Each step scales the current size, so the two buttons do not undo each other: 100 shrinks to
    /// 90, which grows to 99. MaxSide stops the growth of each side.
    /// </summary>
    private static void Resize(Image image, int tenths) =>
        image.SetSize(Math.Min(image.Width * tenths / 10, MaxSide), Math.Min(image.Height * tenths / 10, MaxSide));

    private void Toggle(ControlMeta meta)
    {
        // Only a click without movement on the selected control clears the selection. A control
        // that was just dragged is selected or stays so.
        var selects = meta != _selected || _wasDragged;
        VEAudioPlayer.instance?.PlayUISound(selects ? UI_Effect.Tab : UI_Effect.Close);
        Select(selects ? meta : null);
    }

    private void Select(ControlMeta? selected)
    {
        _selected = selected;
        foreach (var (meta, image) in _controls)
            image.Color = Color.White.WithAlpha(meta == selected ? 1 : NON_SELECTED_ALPHA);
        _objSelected.SetActive(selected != null);
        _objNonSelected.SetActive(selected == null);
        _labelName.Text = selected?.ControlName ?? "";
    }

    private void SaveAndLeave()
    {
        // Every image is stored, moved or not, including any inward shift that Boundary applied
        // for a narrower screen.
        foreach (var (meta, image) in _controls)
            VEPlayerData.Settings.SetControlRect(meta.id, image.Rect);
        ShowPrevPanels();
    }

    private void Reset()
    {
        // The defaults have to be stored before the refresh, which reads the places back through
        // Boundary. Unsaved moves and sizes are lost.
        foreach (var meta in _controls.Keys)
            VEPlayerData.Settings.SetControlRect(meta.id, meta.defBoundary);
        RefreshAllControls();
    }
}
