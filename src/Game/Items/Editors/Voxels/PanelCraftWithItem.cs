namespace Quorvanel;

/// <summary>
/// An editor of voxels. The first ones are put against a collision box that carries a grid, such as a floor or a head, and
/// further ones against those.
/// </summary>
public abstract class PanelCraftWithItem : PanelCraft
{
    /// <summary>How far the camera stays from the model, in the world.</summary>
    private const float CameraClearance = 0.25f;

    private static readonly Color _eraserCursor = new(1, 0.35f, 0.3f);

    /// <summary>Holds the item's meshes. A unit in it is a voxel.</summary>
    protected Transform _root_item = null!;

    /// <summary>In voxels.</summary>
    protected Bounds _boundary_collision;

    private PanelCraftToolsWithItem _tools = null!;
    private CraftedChunks _chunks = null!;

    /// <summary>Whether adding and erasing happen on both sides.</summary>
    public bool IsMirror { get; set; }

    /// <summary>What is being edited.</summary>
    public abstract ItemCraftedData Data { get; }

    public virtual bool IsHD => Data.dimension.y == 2 * ItemCraftedData.UsualHeight;

    public override CraftTool[] SupportedToolsBtns => Enum.GetValues<CraftTool>();

    protected CraftGuides Guides { get; private set; } = null!;

    /// <summary>Whether the tools can be used.</summary>
    protected virtual bool IsEditing => true;

    /// <summary>Whether voxels are built into the collision box, instead of onto it.</summary>
    protected virtual bool IsCollisionBoxHollow => false;

    /// <summary>The collision box in the world.</summary>
    protected Bounds CollisionBounds => _boundary_collision.Transform(Events.Models.World);

    /// <summary>Doubles the resolution, or halves it.</summary>
    public virtual void SwitchHD()
    {
        Data.SwitchDimension(extend: !IsHD);
        MarkChanged();
        ReCreateChunks();
    }

    /// <summary>Shows <see cref="Data"/> from the start. Earlier edits can no longer be taken back.</summary>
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
        Events.KeepOutOf(model.Grow(CameraClearance));
    }

    /// <summary>Builds the editor's own column. To be called once, after the screen stands.</summary>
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

    /// <summary>Sets the collision box and its grid, by <see cref="RefreshCollisionBoundary"/>.</summary>
    protected abstract void RefreshCraftedItemBoundary();

    /// <summary>The cell that gets a voxel when a click meets the collision box.</summary>
    /// <param name="entry">Where the ray enters the box, in voxels.</param>
    /// <param name="exit">Where it leaves.</param>
    protected abstract Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit);

    /// <param name="boldEvery">So many voxels lie between two bold lines; 0 for none.</param>
    /// <param name="gridSides">The sides of the box that carry the grid.</param>
    protected void RefreshCollisionBoundary(Vector3i min, Vector3i max, int boldEvery, params VEBoxSide[] gridSides)
    {
        _boundary_collision = new Bounds(min, max);
        Guides.ShowGrid(_boundary_collision, boldEvery, gridSides);
    }

    /// <summary>Has the camera see nothing but the item, as large as it can be, and saves it with that picture.</summary>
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

    /// <summary>Adding needs an empty cell of the item's box, the other tools a voxel.</summary>
    private bool SuitsTool(Vector3i cell) =>
        Data.ValidWorldPosition(cell) && Data.IsBlank(cell) == (Tools.Chosen == CraftTool.Add);

    private Vector3i? TwinOf(Vector3i cell)
    {
        var twin = Data.Mirrored(cell);
        return IsMirror && Tools.Chosen is CraftTool.Add or CraftTool.Eraser && SuitsTool(twin) ? twin : null;
    }

    /// <summary>The cell that the tool would change.</summary>
    private Vector3i? FindTarget(Ray worldRay)
    {
        if (!IsEditing)
            return null;
        var origin = _root_item.ToLocal(worldRay.Origin);
        var ray = new Ray(origin, Vector3.Normalize(_root_item.ToLocal(worldRay.At(1)) - origin));
        var target = Tools.Chosen == CraftTool.Add ? FindFreeCell(ray) : Data.Raycast(ray, out var hit, out _) ? hit : null;
        return target is { } cell && SuitsTool(cell) ? cell : null;
    }

    /// <summary>Before the first voxel on a ray, or against the collision box if that is nearer.</summary>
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
