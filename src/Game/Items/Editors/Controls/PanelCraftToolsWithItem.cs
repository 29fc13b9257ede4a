namespace Quorvanel;

/// <summary>The tools of a voxel editor. The first two rows switch the resolution and the mirror mode.</summary>
public class PanelCraftToolsWithItem : PanelCraftColumn
{
    /// <summary>The first row of <see cref="_root_craft"/> that derived classes can use.</summary>
    protected const int FirstFreeRow = 2;

    /// <summary>The parent of the rows for editing.</summary>
    protected Widget _root_craft = null!;

    private CraftToggle _toggle_hd = null!;
    private CraftToggle _toggle_mirror = null!;

    /// <summary>The rectangle of the rows for editing.</summary>
    protected virtual Rect CraftRect => widget.FullRect();

    private PanelCraftWithItem Editor => (PanelCraftWithItem)_owner;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _root_craft = widget.CreateWidget("Crafting", _depth++, CraftRect);
        _toggle_hd = CreateToggle(CreateRow(_root_craft, 0), "IconHD", _ => AskToSwitchHD(Editor.IsHD, Editor.SwitchHD));
        _toggle_mirror = CreateToggle(CreateRow(_root_craft, 1), "IconMirror", on => _toggle_mirror.IsOn = Editor.IsMirror = on);
    }

    /// <summary>Shows the rows for editing, updated to the state of the editor.</summary>
    public virtual void ShowCrafting()
    {
        _root_craft.SetActive(true);
        _toggle_hd.IsOn = Editor.IsHD;
        _toggle_mirror.IsOn = Editor.IsMirror;
    }
}

/// <summary>The tools of an editor with a preview on a figure. The first row switches between editing and preview.</summary>
public class PanelCraftToolsWithPreview : PanelCraftToolsWithItem
{
    /// <summary>The parent of the rows that are visible during the preview.</summary>
    protected Widget _root_preview = null!;

    private CraftToggle _toggle_preview = null!;

    protected override Rect CraftRect => widget.ShrinkRect(0, 0, 0, RowHeight);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_preview = CreateToggle(CreateRow(widget, 0), "IconPreview", ((PanelCraftWithPreview)_owner).SetIsPreviewing);
        _root_preview = widget.CreateWidget("Preview", _depth++, CraftRect);
    }

    public override void ShowCrafting()
    {
        base.ShowCrafting();
        _root_preview.SetActive(false);
        _toggle_preview.IsOn = false;
    }

    /// <summary>Shows the rows for the preview, updated to the state of the item.</summary>
    public virtual void ShowPreviewing()
    {
        _root_craft.SetActive(false);
        _root_preview.SetActive(true);
        _toggle_preview.IsOn = true;
    }
}
