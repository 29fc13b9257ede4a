namespace Quorvanel;

/// <summary>What the editors of weapons, helmets and capes share: they come from the wardrobe and lead back.</summary>
public abstract class PanelCraftWearable : PanelCraftWithPreview
{
    private SkinDummy? _dummy;

    /// <summary>What is edited; to be set before the editor is shown.</summary>
    public ItemCrafted Item { get; set; } = null!;

    public override ItemCraftedData Data => Item.data;

    /// <summary>Whether the part of the figure that the item is built around is shown.</summary>
    public bool IsDummyVisible
    {
        get => _dummy?.active ?? false;
        set => _dummy?.active = value;
    }

    /// <summary>That part, for an editor that has one.</summary>
    protected SkinDummy Dummy => _dummy ??= Events.Models.CreateChild<SkinDummy>("Dummy");

    /// <summary>The size of a voxel in pixels of a skin.</summary>
    protected float VoxelSize => IsHD ? 0.5f : 1;

    /// <summary>The parameters that open the wardrobe on the list of such items.</summary>
    protected abstract string[] WardrobePage { get; }

    /// <summary>For a collision box that is a plane across the middle: a voxel lies on the side that is clicked.</summary>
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

/// <summary>The column of an editor whose item is built around a part of the figure, which can be hidden.</summary>
public class PanelCraftToolsWithDummy : PanelCraftToolsWithPreview
{
    private CraftToggle _toggle_visible = null!;

    private PanelCraftWearable Editor => (PanelCraftWearable)_owner;

    public override void InitVEComponent()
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
