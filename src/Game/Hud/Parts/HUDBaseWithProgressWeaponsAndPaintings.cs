namespace Quorvanel;

/// <summary>The base of a game's HUD part with optional hotbar cells for the player's weapon and for paintings.</summary>
public abstract class HUDBaseWithProgressWeaponsAndPaintings : HUDBaseWithProgress
{
    /// <summary>
    /// The hotbar cells for weapon and paintings. Derived classes set those that they have whenever the HUD is shown.
    /// </summary>
    protected HUDShortcut? shortcut_weapons, shortcut_paintings;

    private static ItemWeapon ChosenWeapon => ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon);

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        shortcut_weapons = shortcut_paintings = null;
        Shortcuts.CleanVEComponent();
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        FillWeaponCell();
        FillPaintingCell();
    }

    /// <summary>Fills both cells, and sets the actions of a click on them.</summary>
    protected void RefreshEquipedWeaponsAndPaintings()
    {
        shortcut_weapons?.OnClicked = DrawWeapon;
        shortcut_weapons?.IsChoice = true;
        shortcut_paintings?.OpenOnClick(() => PanelPaintings.Open(Hud, Player.RefreshPlayerModelItem));
        FillWeaponCell();
        FillPaintingCell();
    }

    private static bool IsReady(HUDShortcut cell) => !cell.MaskVisible || cell.MaskFillAmount <= 0;

    private void FillWeaponCell()
    {
        if (shortcut_weapons is not { } cell)
            return;
        // Setting the icon hides the mask, so a running cool-down is restored afterwards.
        var isReady = IsReady(cell);
        var coolDown = cell.MaskFillAmount;
        cell.SetItem(ChosenWeapon);
        if (ChosenWeapon.IsPackage)
            cell.SetAmount(ChosenWeapon.Count);
        if (!isReady)
            cell.SetMaskAmount(coolDown, 0);
        // Any weapon counts as the chosen one, because a drawn bow is an item of its own.
        cell.IsHighlight = Player.equipedItem is ItemWeapon { IsFireworks: false };
    }

    private static void DrawWeapon(HUDShortcut cell)
    {
        if (!IsReady(cell))
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        Player.RefreshPlayerModelItem(ChosenWeapon);
    }

    private void FillPaintingCell()
    {
        if (shortcut_paintings is not { } cell)
            return;
        var held = Player.equipedItem as ItemPainting;
        cell.IsHighlight = held != null;
        if (held == null)
        {
            cell.SetSprite("IconPainting");
            return;
        }
        cell.SetItem(held);
        cell.SetAmount(VEPlayerData.Paintings);
    }
}
