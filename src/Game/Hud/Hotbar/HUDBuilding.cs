namespace Quorvanel;

/// <summary>
/// Fills the hotbar with the player's building materials, and gives the player the material of the chosen cell. On a map for two
/// teams it also has a cell for each team's banner.
/// </summary>
public sealed class HUDBuilding : HUDBase, IBuildingBar
{
    private const int MaterialCount = VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT, EraserIndex = MaterialCount;
    private const int BannerCellSize = 100;
    private const float AskSeconds = 3;

    /// <summary>The cells of the banners, each with the name of its banner's skin.</summary>
    private readonly Dictionary<HUDShortcut, string> _bannerCells = [];

    public VEItem? MaterialSelected
    {
        get
        {
            foreach (var (cell, banner) in _bannerCells)
            {
                if (cell.IsHighlight)
                    return GetBanner(banner);
            }
            return ChosenMaterial;
        }
    }

    /// <summary>Whether a tap on the world breaks a block.</summary>
    public bool IsDestroyingBlocks => Shortcuts.GetHighlightedShortcutIndex() == EraserIndex;

    private static VEItem? ChosenMaterial => VEPlayerData.Settings.GetShortcutMaterial(Shortcuts.GetHighlightedShortcutIndex());

    /// <summary>The chosen material, or the weapon that the player carries for show.</summary>
    public VEItem? ItemToHold => ChosenMaterial ?? ProfileAppearance.CarriedWeapon;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBannerCell(TeamBanners.BlueName, Key.D7, top: 104);
        CreateBannerCell(TeamBanners.RedName, Key.D8, top: 104 + BannerCellSize + BORDER_GAP);
    }

    /// <summary>Sets up the materials for a map.</summary>
    public void SetCraftingMapMeta(MapMeta? map_meta)
    {
        UnchooseBanners();
        foreach (var (cell, banner) in _bannerCells)
        {
            cell.active = map_meta?.HasTeamBanners == true;
            if (cell.active)
                cell.SetItem(GetBanner(banner), 0.76f);
        }
    }

    /// <summary>Tells the player to choose a material, or which key takes the one that was chosen.</summary>
    public void AskForMaterial()
    {
        var filled = Enumerable.Range(0, MaterialCount)
            .FirstOrDefault(i => VEPlayerData.Settings.GetShortcutMaterial(i) != null, -1);
        var text = filled < 0 ? VELocalization.Get("empty_material") : VELocalization.Get("take_material", filled + 1);
        Shortcuts.ShowLabel(text, AskSeconds);
    }

    public void RefuseMaterial() => Shortcuts.ShowLabel(VELocalization.Get("cannot_place"), AskSeconds);

    /// <summary>Puts the banner away after it was placed, because there is only one of each.</summary>
    public void ConsumeBanner() => UnchooseBanners();

    public override void OnPanelHUDActivated()
    {
        var hasEraser = !VEPlayerData.Settings.ClassicBuild;
        Hud.controls.SetButtonStatus(typeof(ButtonBuild), !hasEraser);
        var chosen = Shortcuts.GetHighlightedShortcutIndex();
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(MaterialCount + (hasEraser ? 1 : 0));
        FillCells();
        if (hasEraser)
            FillEraser(Shortcuts.GetShortcut(EraserIndex)!);
        Shortcuts.HighlightShortcut(chosen < MaterialCount ? chosen : -1);
    }

    public override void OnPanelHUDUpdated()
    {
        if (!Hud.controls.HasControl)
            return;
        foreach (var cell in _bannerCells.Keys)
            cell.HandleKey();
    }

    public override void RefreshShortcuts() => FillCells();

    /// <summary>Gives the player the material of a cell; -1 puts it away.</summary>
    public void Choose(int index)
    {
        Shortcuts.HighlightShortcut(index);
        Shortcuts.HideLabel();
        UnchooseBanners();
        Player.TakeUsualItem();
    }

    private static ItemSkin GetBanner(string name) => ItemSkinsManager.GetSkinFromLocal(PlayerShapes.Banner.Name, name)!;

    private void CreateBannerCell(string name, Key key, int top)
    {
        var place = widget.ShrinkTopRight(BORDER_GAP + BannerCellSize, BORDER_GAP, top + BannerCellSize, top);
        var cell = widget.CreateWidget<HUDShortcut>(name, depth++, place);
        _bannerCells[cell] = name;
        cell.SetKey(key);
        cell.OnClicked = ToggleBanner;
    }

    private void FillCells()
    {
        for (var i = 0; i < MaterialCount; i++)
        {
            var cell = Shortcuts.GetShortcut(i)!;
            var material = VEPlayerData.Settings.GetShortcutMaterial(i);
            cell.OnClicked = Toggle;
            cell.IsChoice = true;
            if (material == null)
                cell.SetSprite("IconMaterialsBlank");
            else
                cell.SetItem(material);
            if (material is ItemPainting)
                cell.SetAmount(VEPlayerData.Paintings);
        }
    }

    /// <summary>
    /// Fills the cell of the eraser. The mouse wheel skips it, because only players who build by tapping need it.
    /// </summary>
    private void FillEraser(HUDShortcut cell)
    {
        cell.SetBackground("PanelCell3");
        cell.SetSprite("IconEraser");
        cell.OnClicked = Toggle;
    }

    private void Toggle(HUDShortcut cell) => Choose(cell.IsHighlight ? -1 : Shortcuts.GetShortcutIndex(cell));

    private void ToggleBanner(HUDShortcut cell)
    {
        var wasChosen = cell.IsHighlight;
        Choose(-1);
        cell.IsHighlight = !wasChosen;
    }

    private void UnchooseBanners()
    {
        foreach (var cell in _bannerCells.Keys)
            cell.IsHighlight = false;
    }
}
