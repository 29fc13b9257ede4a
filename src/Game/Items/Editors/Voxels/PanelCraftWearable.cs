namespace Quorvanel;

/// <summary>
/// The common base of the editors for weapons, helmets and capes, which are opened from the wardrobe and return to it.
/// </summary>
public abstract class PanelCraftWearable : PanelCraftWithPreview
{
    private SkinDummy? _dummy;

    /// <summary>The item to edit. It has to be set before the editor is shown.</summary>
    public ItemCrafted Item { get; set; } = null!;

    public override ItemCraftedData Data => Item.data;

    /// <summary>Whether the head or body that the item is built around is visible.</summary>
    public bool IsDummyVisible { set => _dummy?.active = value; }

    /// <summary>The head or body that the item is built around, for editors that have one.</summary>
    protected SkinDummy Dummy => _dummy ??= Events.Models.CreateChild<SkinDummy>("Dummy");

    /// <summary>The size of a voxel in skin pixels.</summary>
    protected float VoxelSize => IsHD ? 0.5f : 1;

    /// <summary>The parameters that open the wardrobe with the list of these items.</summary>
    protected abstract string[] WardrobePage { get; }

    /// <summary>
    /// Returns the cell for a click on a collision box that is a vertical plane. The voxel is placed
    /// on the side that was clicked.
    /// </summary>
    protected static Vector3i CellOnPlane(Vector3 entry) => Vector3i.Floor(entry) with { z = entry.Z > -0.5f ? 0 : -1 };

    protected override void SaveData() => Item.SaveData();

    protected override void SaveWithIcon()
    {
        if (IsPreviewing)
            SetIsPreviewing(false);
        IsDummyVisible = false;
        SaveToDisk(Item);
    }

    protected override void ShowNextPanel() => PanelsManager.ShowUIPanel<PanelProfile>(WardrobePage);

    protected override void OnShowPreview() => IsDummyVisible = false;

    protected override void CleanPreviewModels()
    {
        base.CleanPreviewModels();
        IsDummyVisible = true;
    }
}

/// <summary>The tools of an editor whose item is built around a part of a figure, which can be hidden.</summary>
public class PanelCraftToolsWithDummy : PanelCraftToolsWithPreview
{
    private CraftToggle _toggle_visible = null!;

    private PanelCraftWearable Editor => (PanelCraftWearable)_owner;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_visible = CreateToggle(
            CreateRow(_root_craft, FirstFreeRow), "IconHead", on => _toggle_visible.IsOn = Editor.IsDummyVisible = on);
    }

    public override void ShowCrafting()
    {
        base.ShowCrafting();
        _toggle_visible.IsOn = true;
    }
}
