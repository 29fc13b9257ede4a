namespace Quorvanel;

/// <summary>A game's part whose hotbar may also have a cell for the player's weapon and one for paintings.</summary>
public abstract class HUDBaseWithProgressWeaponsAndPaintings : HUDBaseWithProgress
{
    /// <summary>The deriving part assigns those that it has, each time it is activated.</summary>
    protected HUDShortcut? shortcut_weapons, shortcut_paintings;

    private static ItemWeapon ChosenWeapon => ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon);

    private ItemWeapon? DrawnWeapon => shortcut_weapons is { IsHighlight: true } ? ChosenWeapon : null;

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        shortcut_weapons = shortcut_paintings = null;
        Shortcuts.CleanVEComponent();
    }

    public override void RefreshShortcuts()
    {
        base.RefreshShortcuts();
        PutPaintingAway();
        FillWeaponCell();
        PlayersManager.localPlayer.RefreshPlayerModelItem(DrawnWeapon);
    }

    /// <summary>Fills both cells. The player holds the weapon if it is ready.</summary>
    protected void RefreshEquipedWeaponsAndPaintings()
    {
        FillWeaponCell();
        shortcut_weapons?.OnClicked = DrawWeapon;
        shortcut_weapons?.IsChoice = true;
        PlayersManager.localPlayer.equipedItem = DrawnWeapon;
        shortcut_paintings?.OnClicked = _ =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            PanelPaintings.Open(Hud, HoldPainting);
        };
        PutPaintingAway();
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
        cell.IsHighlight = isReady;
    }

    private void DrawWeapon(HUDShortcut cell)
    {
        if (!IsReady(cell))
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        shortcut_actions?.IsHighlight = false;
        cell.IsHighlight = true;
        PutPaintingAway();
        PlayersManager.localPlayer.RefreshPlayerModelItem(ChosenWeapon);
    }

    private void HoldPainting(ItemPainting painting)
    {
        if (shortcut_paintings is not { } cell)
            return;
        shortcut_weapons?.IsHighlight = false;
        cell.IsHighlight = true;
        cell.SetItem(painting);
        cell.SetAmount(VEPlayerData.Paintings);
        PlayersManager.localPlayer.RefreshPlayerModelItem(painting);
    }

    private void PutPaintingAway()
    {
        shortcut_paintings?.IsHighlight = false;
        shortcut_paintings?.SetSprite("IconPainting");
    }
}
