/*
 * Shows the guns of one category at a time and lets clicks put them into the shortcuts or take
 * them out. HighlightButton rebuilds the shared grid for a tab, and Toggled, Buy and the shortcut
 * bar all go through Equip. Equip changes VEPlayerData.Settings, which holds the shortcuts, and
 * then redraws the bar from it.
 */
namespace Quorvanel;

/// <summary>The screen for buying guns, and for adding them to the shortcuts.</summary>
public sealed class PanelGuns : PanelItemChoice
{
    private const int Columns = 4;

    /// <summary>
    /// The position in this array is the index of the tab: CreateTabs hands it to HighlightButton,
    /// which looks up the category with it. Index 1, for example, lists the rifles. Reordering the
    /// rows also changes which tab opens first.
    /// </summary>
    private static readonly (ItemGunCategory Category, string Icon, string Label)[] _tabs =
    [
        (ItemGunCategory.Pistol, "IconGunPistol", "guns_pistols"),
        (ItemGunCategory.Rifle, "IconGunRifle", "guns_rifles"),
        (ItemGunCategory.Heavy, "IconGunHeavy", "guns_heavy"),
        (ItemGunCategory.Others, "IconGunOthers", "guns_others"),
    ];

    private PanelShortcutBar _shortcuts = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("guns");
        // The bar cuts its strip off the top of _container and the tabs cut theirs off the bottom.
        // The grid gets the remaining area when BeginList passes _container on.
        _shortcuts = CreateShortcutBar(
            VEPlayerData.Settings.SHORTCUT_GUNS_COUNT, "IconBlankGun", gun => Equip((ItemGun)gun, false));
        CreateTabs(HighlightButton, [.. _tabs.Select((tab, index) => (index, tab.Icon, tab.Label))]);
        CreatePlaceholder("IconPreviewGun", 72, 160, "empty_guns");
    }

    public void RefreshShortcuts() => _shortcuts.Refresh(VEPlayerData.Settings.GetShortcutGun);

    public void HighlightButton(int index)
    {
        HighlightTab(index);
        BeginList(Toggled, PanelCellsBackgroundType.Full);
        // Registered again for each tab, since BeginList has just cleaned the preview's events.
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        Cells.AddGroup(ItemGunsManager.GetItemGuns(_tabs[index].Category)!, Columns, (cell, gun) => cell.SetItemGun(gun));
        Cells.RefreshPanelCells();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, 90);
        RefreshShortcuts();
        HighlightButton(0);
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var gun = cell.itemGun!;
        if (isChosen && !gun.IsAvailable)
            Preview.ShowButtons(gun.price, PanelPreview.BTN_PRICE);
        // Runs for a deselected gun too, which takes it out of the shortcuts.
        Equip(gun, isChosen);
    }

    private void Buy(PanelCell? cell)
    {
        // An owned gun ends here, before any payment, as does a missing cell or one without a gun.
        if (cell?.itemGun is not { IsAvailable: false } gun || !TryToPurchase(gun.price))
            return;
        VEPlayerData.Items.PurchaseGun(gun.id);
        cell.SetItemGun(gun);
        Equip(gun, true);
        // Called without a price or a button, because there is nothing left to buy for this gun.
        Preview.ShowButtons();
    }

    private void Equip(ItemGun gun, bool isEquipped)
    {
        if (isEquipped)
            VEPlayerData.Settings.AddShortcutGun(gun);
        else
            VEPlayerData.Settings.RemoveShortcutGun(gun);
        RefreshShortcuts();
    }
}
