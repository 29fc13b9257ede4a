namespace Quorvanel;

/// <summary>A game's part whose hotbar may also have a cell for the player's weapon and one for paintings.</summary>
public abstract class HUDBaseWithProgressWeaponsAndPaintings : HUDBaseWithProgress
{
    /// <summary>The deriving part assigns those that it has, each time it is activated.</summary>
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

    /// <summary>Fills both cells, and has a click on them offer what they stand for.</summary>
    protected void RefreshEquipedWeaponsAndPaintings()
    {
        shortcut_weapons?.OnClicked = DrawWeapon;
        shortcut_weapons?.IsChoice = true;
        shortcut_paintings?.OnClicked = _ =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            PanelPaintings.Open(Hud, Player.RefreshPlayerModelItem);
        };
        FillWeaponCell();
        FillPaintingCell();
    }

    private static bool IsReady(HUDShortcut cell) => !cell.MaskVisible || cell.MaskFillAmount <= 0;

    private void FillWeaponCell()
    {
        if (shortcut_weapons is not { } cell)
            return;
        // Showing the icon takes the mask away, and a running cool-down must go on.
        var isReady = IsReady(cell);
        var coolDown = cell.MaskFillAmount;
        cell.SetItem(ChosenWeapon);
        if (ChosenWeapon.IsPackage)
            cell.SetAmount(ChosenWeapon.Count);
        if (!isReady)
            cell.SetMaskAmount(coolDown, 0);
        // A bow that is drawn is another item.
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
