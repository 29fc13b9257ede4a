namespace Quorvanel;

/// <summary>
/// The base of the voxel editors. The first voxels are placed against a collision box with a grid, such as a floor or a head,
/// and further ones against existing voxels.
/// </summary>
public abstract class PanelCraftWithItem : PanelCraft
{
    /// <summary>The minimum distance between the camera and the model, in world units.</summary>
    private const float CameraClearance = 0.25f;

    private static readonly Color _eraserCursor = new(1, 0.35f, 0.3f);

    /// <summary>The parent of the item's meshes, whose unit is a voxel.</summary>
    protected Transform _root_item = null!;

    /// <summary>The collision box that the first voxels are placed against, in voxels.</summary>
    protected Bounds _boundary_collision;

    private PanelCraftToolsWithItem _tools = null!;
    private CraftedChunks _chunks = null!;

    /// <summary>Whether adding and erasing affect both sides of the item.</summary>
    public bool IsMirror { get; set; }

    /// <summary>The voxels that are being edited.</summary>
    public abstract ItemCraftedData Data { get; }

    public virtual bool IsHD => Data.dimension.y == 2 * ItemCraftedData.UsualHeight;

    public override CraftTool[] SupportedToolsBtns => Enum.GetValues<CraftTool>();

    protected CraftGuides Guides { get; private set; } = null!;

    /// <summary>Whether the tools can be used, as opposed to the preview.</summary>
    protected virtual bool IsEditing => true;

    /// <summary>Whether voxels are placed inside the collision box instead of around it.</summary>
    protected virtual bool IsCollisionBoxHollow => false;

    /// <summary>The collision box in world space.</summary>
    protected Bounds CollisionBounds => _boundary_collision.Transform(Events.Models.World);

    /// <summary>Switches between normal and high resolution.</summary>
    public virtual void SwitchHD()
    {
        Data.SwitchDimension(extend: !IsHD);
        MarkChanged();
        ReCreateChunks();
    }

    /// <summary>Builds the meshes of <see cref="Data"/> from scratch, and clears the undo history.</summary>
    public virtual void ReCreateChunks()
    {
        Tools.CleanOperations();
        _tools.ShowCrafting();
        RefreshCraftedItemBoundary();
        Guides.ShowLimits(Data);
        _chunks.Show(Data);
        ResetPreviewCamera();
    }

    public override void OnClickEvent(Ray ray)
    {
        if (FindTarget(ray) is not { } cell)
            return;
        if (Tools.Chosen == CraftTool.Picker)
        {
            SetPaletteColor(Data.GetColor(cell));
            return;
        }
        var color = Tools.Chosen == CraftTool.Eraser ? Color.Clear : PaletteColor;
        Edit(cell, color);
        if (TwinOf(cell) is { } twin)
            Edit(twin, color);
        OnRePositionCamera();
    }

    public override void OnHover(Ray? ray)
    {
        var cell = ray == null ? null : FindTarget(ray.Value);
        Guides.ShowCursor(
            cell, cell == null ? null : TwinOf(cell.Value), Tools.Chosen == CraftTool.Eraser ? _eraserCursor : Color.White);
    }

    public override void OnRePositionCamera()
    {
        var model = IsEditing ? _chunks.Extent.Transform(_root_item.World).Union(CollisionBounds) : GetBounds();
        Events.MoveCameraOutOf(model.Grow(CameraClearance));
    }

    /// <summary>Creates the column of tools. Has to be called once, after the other parts of the screen were created.</summary>
    protected T InitPanelCraftWithItem<T>() where T : PanelCraftToolsWithItem, new()
    {
        _root_item = Events.Models.CreateChild("Item");
        _chunks = new CraftedChunks(_root_item);
        Guides = new CraftGuides(Events.Models);
        var place = _root.ShrinkLeft(Margin, Margin + PanelCraftColumn.Width, 0, HEADER_HEIGHT + Margin);
        var column = CreatePart<T>("Column", place);
        _tools = column;
        return column;
    }

    /// <summary>Sets the collision box and its grid with <see cref="RefreshCollisionBoundary"/>.</summary>
    protected abstract void RefreshCraftedItemBoundary();

    /// <summary>Returns the cell in which to place a voxel after a click on the collision box.</summary>
    /// <param name="entry">The point where the ray enters the box, in voxels.</param>
    /// <param name="exit">The point where the ray leaves the box.</param>
    protected abstract Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit);

    /// <param name="boldEvery">The number of voxels between two bold lines, or 0 for none.</param>
    /// <param name="gridSides">The sides of the box that show the grid.</param>
    protected void RefreshCollisionBoundary(Vector3i min, Vector3i max, int boldEvery, params VEBoxSide[] gridSides)
    {
        _boundary_collision = new Bounds(min, max);
        Guides.ShowGrid(_boundary_collision, boldEvery, gridSides);
    }

    /// <summary>Saves the item with a new icon, for which the camera shows nothing but the item.</summary>
    protected void SaveToDisk(ItemCrafted item)
    {
        Guides.Root.GameObject.IsActive = false;
        Events.FitCamera(BoundsOfMeshes(_root_item));
        item.SaveToDisk(Events.Camera);
        if (item.IsTooDetailed)
            PanelPopupOk.Refuse(VELocalization.Get("crafted_too_detailed"));
    }

    protected override Bounds GetBounds() => IsEditing ? base.GetBounds().Union(CollisionBounds) : base.GetBounds();

    protected override void DoBeforeShown()
    {
        IsMirror = false;
        Guides.Root.GameObject.IsActive = true;
        base.DoBeforeShown();
        ReCreateChunks();
    }

    protected override void DoWhenDisable()
    {
        base.DoWhenDisable();
        _chunks.Clear();
    }

    private static float Distance(Ray ray, Vector3i cell) => Vector3.DistanceSquared(ray.Origin, cell + new Vector3(0.5f));

    private void Edit(Vector3i cell, Color color)
    {
        var before = Data.GetColor(cell);
        if (before == color)
            return;
        _chunks.Set(cell, color);
        AddOperation(() => _chunks.Set(cell, before));
    }

    /// <summary>Whether the current tool can change a cell. Adding needs an empty cell, all other tools need a voxel.</summary>
    private bool SuitsTool(Vector3i cell) =>
        Data.ValidWorldPosition(cell) && Data.IsBlank(cell) == (Tools.Chosen == CraftTool.Add);

    private Vector3i? TwinOf(Vector3i cell)
    {
        var twin = Data.Mirrored(cell);
        return IsMirror && Tools.Chosen is CraftTool.Add or CraftTool.Eraser && SuitsTool(twin) ? twin : null;
    }

    /// <summary>Returns the cell that the current tool would change, or null.</summary>
    private Vector3i? FindTarget(Ray worldRay)
    {
        if (!IsEditing)
            return null;
        var origin = _root_item.ToLocal(worldRay.Origin);
        var ray = new Ray(origin, Vector3.Normalize(_root_item.ToLocal(worldRay.At(1)) - origin));
        var target = Tools.Chosen == CraftTool.Add ? FindFreeCell(ray) : Data.Raycast(ray, out var hit, out _) ? hit : null;
        return target is { } cell && SuitsTool(cell) ? cell : null;
    }

    /// <summary>
    /// Returns the cell in front of the first voxel on a ray, or the one at the collision box if that is nearer.
    /// </summary>
    private Vector3i? FindFreeCell(Ray ray)
    {
        var hitsVoxel = Data.Raycast(ray, out _, out var front)
            && (IsCollisionBoxHollow || _boundary_collision.DistanceTo(front + new Vector3(0.5f)) > 0);
        if (ray.Cross(_boundary_collision) is not var (entry, exit))
            return hitsVoxel ? front : null;
        var cell = HandleIntesectedPoint(ray.At(entry), ray.At(exit));
        return hitsVoxel && (Distance(ray, front) <= Distance(ray, cell) || !Data.ValidWorldPosition(cell)) ? front : cell;
    }
}
