namespace Quorvanel;

/// <summary>
/// The editor for furniture, which is built up from a floor. Placed copies in the current map are updated too.
/// </summary>
public sealed class PanelCraftArtifact : PanelCraftWithItem
{
    private ItemArtifact _artifact = null!;

    public override ItemCraftedData Data => _artifact.Artifact.data;

    public override bool IsHD => _artifact.IsHD;

    /// <summary>The light level of the furniture, from 0 to the level of the brightest block.</summary>
    public int Glow
    {
        get => Data.yaw;
        set
        {
            if (Data.yaw == value)
                return;
            Data.yaw = value;
            MarkChanged();
        }
    }

    protected override Vector2 FirstView => new(28, 25);

    public static void Open(ItemArtifact artifact)
    {
        PanelsManager.HideUIPanel<PanelMaterials>();
        PanelsManager.GetUIPanel<PanelCraftArtifact>()._artifact = artifact;
        PanelsManager.ShowUIPanel<PanelCraftArtifact>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelCraftWithItem<PanelCraftArtifactTools>();
    }

    protected override void RefreshCraftedItemBoundary() => RefreshCollisionBoundary(
        Data.min_block + Vector3i.down, Data.max_block with { y = Data.min_block.y }, ItemArtifact.VoxelsPerBlock(Data),
        VEBoxSide.Top);

    /// <summary>Returns the cell below the item for a click from below. Nothing can be built there.</summary>
    protected override Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit) =>
        Vector3i.Floor(entry) with { y = entry.Y > Data.min_block.y - 0.5f ? Data.min_block.y : Data.min_block.y - 1 };

    /// <summary>The box contains all blocks of the item, even empty ones.</summary>
    protected override Bounds GetBounds() => new Bounds(Data.min_block, Data.max_block).Transform(_root_item.World);

    protected override void SaveData() => _artifact.Artifact.SaveData();

    protected override void SaveDraft() => _artifact.Artifact.SaveDraft();

    protected override void SaveWithIcon()
    {
        SaveToDisk(_artifact.Artifact);
        if (MapsManager.activedMapManager is not { } manager || !manager.map.artifacts_data.ContainsKey(Data.id!))
            return;
        if (!manager.map.UpdateArtifactData(Data))
        {
            PanelPopupOk.Refuse(VELocalization.Get("furniture_change_too_large"));
            return;
        }
        MsgCraftArtifact.TriggerNetworkEvent(Data);
        manager.SaveMapDataQuicklyForce();
    }

    protected override void ShowNextPanel() => PanelsManager.ShowUIPanel<PanelMaterials>([$"{PanelMaterials.FurnitureTab}"]);
}

/// <summary>The tools of the furniture editor, with a switch and a slider for the light level.</summary>
public sealed class PanelCraftArtifactTools : PanelCraftToolsWithItem
{
    private const int MaxGlow = Lightmap.MaxLight;

    private CraftToggle _toggle_glow = null!;
    private Slider _glow_slider = null!;
    private Label _glowLabel = null!;

    private PanelCraftArtifact Editor => (PanelCraftArtifact)_owner;

    private int SliderGlow => 1 + (int)MathF.Round(_glow_slider.Value * (MaxGlow - 1));

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_glow = CreateToggle(CreateRow(_root_craft, FirstFreeRow), "IconLight", on => SetGlow(on ? SliderGlow : 0));
        var row = CreateRow(_root_craft, FirstFreeRow + 1);
        _glow_slider = row.CreateSlider(_depth, row.ShrinkRect(0, 0, 10, 10));
        _glow_slider.GameObject.Name = "Glow";
        _glow_slider.Steps = MaxGlow;
        _glow_slider.Value = 1;
        _glowLabel = _glow_slider.CreateSliderLabel(Font_Alignment.Center);
        _glow_slider.Changed += _ => SetGlow(SliderGlow);
    }

    public override void ShowCrafting()
    {
        base.ShowCrafting();
        if (Editor.Glow > 0)
            _glow_slider.Value = (Editor.Glow - 1f) / (MaxGlow - 1);
        SetGlow(Editor.Glow);
    }

    private void SetGlow(int glow)
    {
        Editor.Glow = glow;
        _toggle_glow.IsOn = _glow_slider.GameObject.IsActive = glow > 0;
        _glowLabel.Text = $"{glow}";
    }
}
