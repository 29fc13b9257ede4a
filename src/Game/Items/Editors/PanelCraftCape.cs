namespace Quorvanel;

/// <summary>The editor for capes, which are built on a plane behind a body.</summary>
public sealed class PanelCraftCape : PanelCraftWearable
{
    private static readonly Vector3i _bodySize = new(8, 12, 4);

    /// <summary>Whether the cape does not swing.</summary>
    public bool CapeIsStatic
    {
        get => Data.yaw == 1;
        set
        {
            Data.yaw = value ? 1 : 0;
            Figure?.IsCapeStatic = value;
            MarkChanged();
        }
    }

    protected override string[] WardrobePage => ["4", "2"];

    /// <summary>The camera looks at the back of the body.</summary>
    protected override Vector2 FirstView => new(10, IsPreviewing ? 215 : 195);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelCraftWithPreview<PanelCraftCapeTools>();
    }

    protected override void RefreshCraftedItemBoundary()
    {
        var resolution = IsHD ? 2 : 1;
        RefreshCollisionBoundary(Data.min_block with { z = -1 }, Data.max_block with { z = 0 }, 8 * resolution, VEBoxSide.Back);

        // The shoulders are at the height of the plane's upper edge.
        Vector3 size = _bodySize * resolution;
        var min = new Vector3(-size.X / 2, Data.max_block.y - size.Y, 0.1f);
        Dummy.Show(new Bounds(min, min + size), _bodySize, net: new(16, 16), outerNet: new(16, 32));
    }

    protected override Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit) => CellOnPlane(entry);

    protected override void OnShowPreview()
    {
        base.OnShowPreview();
        var figure = ShowFigure();
        figure.AttachItemToCape(_root_item);
        figure.IsCapeStatic = CapeIsStatic;
        ItemCraftedCape.PoseOnBack(VoxelSize).ApplyTo(_root_item);
    }
}

/// <summary>The tools of the cape editor. In the preview, a switch makes the cape hang still.</summary>
public sealed class PanelCraftCapeTools : PanelCraftToolsWithDummy
{
    private CraftToggle _toggle_static = null!;

    private PanelCraftCape Editor => (PanelCraftCape)_owner;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_static = CreateToggle(
            CreateRow(_root_preview, 0), "IconBackpack", on => _toggle_static.IsOn = Editor.CapeIsStatic = on);
    }

    public override void ShowPreviewing()
    {
        base.ShowPreviewing();
        _toggle_static.IsOn = Editor.CapeIsStatic;
    }
}
