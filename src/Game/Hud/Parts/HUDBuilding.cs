/*
 * Ties the player's held item to the highlighted hotbar cell. No selection is stored here: the
 * material and the item to hold are worked out from the hotbar's highlighted index at each read.
 * Keys and clicks both end in Choose, which moves the highlight and then equips.
 */
namespace Quorvanel;

/// <summary>Fills the hotbar with the player's materials, and keeps what he holds in step with the chosen cell.</summary>
public sealed class HUDBuilding : HUDBase, IBuildingBar
{
    private const int MaterialCount = VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT;
    private const float NameSeconds = 2;

    public VEItem? MaterialSelected => VEPlayerData.Settings.GetShortcutMaterial(Shortcuts.GetHighlightedShortcutIndex());

    /// <summary>
    /// A material wins; without one the weapon is held if weapons are enabled, otherwise null.
    /// </summary>
    private VEItem? ItemToHold =>
        MaterialSelected ?? (VEPlayerData.WeaponEnabled ? ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) : null);

    public override void OnPanelHUDActivated()
    {
        // Read before the hotbar is cleaned and highlighted again once the cells are filled, so
        // the choice carries over.
        var chosen = Shortcuts.GetHighlightedShortcutIndex();
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(MaterialCount);
        FillCells();
        Shortcuts.HighlightShortcut(chosen);
        PlayersManager.localPlayer.SetAppearanceProfile(ignorePet: false);
        PlayersManager.localPlayer.equipedItem = ItemToHold;
    }

    public override void OnPanelHUDUpdated()
    {
        if (Hud.HasControl && Shortcuts.ReadChoice() is { } index)
            Choose(index);
    }

    public override void RefreshShortcuts()
    {
        FillCells();
        PlayersManager.localPlayer.RefreshPlayerModelItem(ItemToHold);
    }

    /// <summary>Takes the material of a cell into the hand; -1 puts it away.</summary>
    public void Choose(int index)
    {
        // Must come first, because ItemToHold and MaterialSelected below read the highlighted
        // index.
        Shortcuts.HighlightShortcut(index);
        PlayersManager.localPlayer.RefreshPlayerModelItem(ItemToHold);
        Shortcuts.ShowLabel((MaterialSelected as ItemBlock)?.DisplayName ?? "", NameSeconds);
    }

    private void FillCells()
    {
        for (var i = 0; i < MaterialCount; i++)
        {
            var cell = Shortcuts.GetShortcut(i)!;
            var material = VEPlayerData.Settings.GetShortcutMaterial(i);
            cell.OnClicked = Toggle;
            if (material == null)
                cell.SetSprite("IconMaterialsBlank");
            else
                cell.SetItem(material);
            if (material is ItemPainting)
                cell.SetAmount(VEPlayerData.Paintings);
        }
    }

    /// <summary>
    /// With cell 2 highlighted, clicking it passes -1, while clicking cell 3 passes 3.
    /// </summary>
    private void Toggle(HUDShortcut cell) => Choose(cell.IsHighlight ? -1 : Shortcuts.GetShortcutIndex(cell));
}
