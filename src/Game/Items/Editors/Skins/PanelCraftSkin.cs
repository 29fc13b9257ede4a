/*
 * Edits a square skin texture through a figure that wears it. A ray from a click or the pointer
 * becomes a skin pixel by way of the figure's raycast. Painting changes the texture at once and
 * returns an edit with the old colours, which Commit turns into an undo step. Switching the arm
 * width or the resolution converts the texture itself, drops the undo steps and refreshes the
 * tools column from the editor's state.
 */
namespace Quorvanel;

/// <summary>The editor for skins, which are painted pixel by pixel on a figure.</summary>
public sealed class PanelCraftSkin : PanelCraft
{
    /// <summary>The width and height of a skin in high resolution.</summary>
    public const int MaxSide = 2 * SkinLayout.Size;

    /// <summary>The minimum distance between the camera and the figure, in world units.</summary>
    private const float CameraClearance = 0.75f;

    private PanelCraftSkinTools _tools = null!;
    private SkinCursor _cursor = null!;

    /// <summary>The skin to edit, which is square. It has to be set before the editor is shown.</summary>
    public ItemSkinCustomized itemSkin { get; set; } = null!;

    public SkinFigure Figure { get; private set; } = null!;

    /// <summary>Whether the arms are three pixels wide instead of four.</summary>
    public bool IsSlim { get; private set; }

    public bool IsHD => Skin.Width == MaxSide;

    public bool IsGridVisible
    {
        get;
        set
        {
            // The number of lines follows from the resolution of the worn skin, so the figure has
            // to wear one before this is set.
            field = value;
            Figure.ShowGrid(value);
        }
    }

    public override CraftTool[] SupportedToolsBtns =>
        [CraftTool.Repaint, CraftTool.Eraser, CraftTool.Picker, CraftTool.Palette, CraftTool.Undo];

    public override bool HasBrushes => true;

    protected override Vector2 FirstView => Vector2.Zero;

    private Texture Skin => itemSkin.skin;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        Figure = Events.Models.CreateChild<SkinFigure>("Figure");
        Figure.localEuler = new Vector3(0, 180, 0);
        _cursor = new SkinCursor(Figure);
        var place = _root.ShrinkLeft(Margin, Margin + PanelCraftColumn.Width, 0, HEADER_HEIGHT + Margin);
        _tools = CreatePart<PanelCraftSkinTools>("Column", place);
    }

    public override void OnClickEvent(Ray ray)
    {
        if (Figure.Raycast(ray) is not { } hit)
            return;
        if (Tools.Chosen == CraftTool.Picker)
        {
            SetPaletteColor(Skin[hit.uvX, hit.uvY]);
            return;
        }
        var color = Tools.Chosen == CraftTool.Eraser ? Color.Clear : PaletteColor;
        Commit(PanelCraftOperationEditSkin.Paint(Skin, hit, Brushes.GetNeighbours(), color));
    }

    public override void OnHover(Ray? ray)
    {
        // The picker's brush is the single offset (0, 0), so the outline covers just the pixel
        // whose colour a click would take.
        if (ray == null || Figure.Raycast(ray.Value) is not { } hit)
            _cursor.Hide();
        else
            _cursor.Show(hit, Tools.Chosen == CraftTool.Picker ? [default] : Brushes.GetNeighbours(), Skin[hit.uvX, hit.uvY]);
    }

    public override void OnRePositionCamera()
    {
        foreach (var layer in Figure.OutermostLayers)
            Events.MoveCameraOutOf(layer.bounds.Grow(CameraClearance));
    }

    /// <summary>Paints a limb as the mirror image of the opposite one.</summary>
    public void CopyBodyPart(BodyPartEnum to) => Commit(PanelCraftOperationEditSkin.CopyBodyPart(Skin, to, IsSlim));

    public void SwitchSkinSlim()
    {
        IsSlim = !IsSlim;
        PanelCraftSkinUtils.ChangeSkinSlim(Skin, IsSlim);
        Figure.Wear(Skin, IsSlim);
        // The stored steps hold pixels of the old arm layout, and undoing one would write them
        // into the converted skin.
        Tools.CleanOperations();
        MarkChanged();
        // Wear has hidden the second layers and swapped the arms, so an open popup could still
        // refer to an arm that is now inactive.
        _tools.OnPanelEnabled();
    }

    public void SwitchHD()
    {
        if (IsHD)
            PanelCraftSkinUtils.ChangeSkinNonHD(Skin);
        else
            PanelCraftSkinUtils.ChangeSkinHD(Skin);
        SaveData();
        // A side 8 pixels wide has 16 after switching to high resolution, so visible lines have to
        // be built again.
        Figure.ShowGrid(IsGridVisible);
        Tools.CleanOperations();
        _tools.OnPanelEnabled();
    }

    /// <summary>
    /// Wear comes before the grid, which needs the resolution of the worn texture, and before the
    /// tools, which look up the active parts.
    /// </summary>
    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        IsSlim = ItemSkin.IsSlimPlayerSkin(Skin);
        Figure.Wear(Skin, IsSlim);
        IsGridVisible = true;
        _tools.OnPanelEnabled();
        ResetPreviewCamera();
    }

    protected override void SaveData() => itemSkin.SaveSkinToDisk();

    protected override void SaveWithIcon() => SaveData();

    protected override void ShowNextPanel() => PanelsManager.ShowUIPanel<PanelProfile>();

    private void Commit(PanelCraftOperationEditSkin edit)
    {
        // A click on pixels that already have the chosen colour changes nothing and leaves no undo
        // step.
        if (edit.IsEmpty)
            return;
        itemSkin.ApplyChanging();
        AddOperation(() =>
        {
            edit.Undo();
            Skin.Apply();
        });
    }
}
