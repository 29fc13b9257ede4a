namespace Quorvanel;

/// <content>Shows the player's inventory in the hotbar during a match.</content>
public sealed partial class HUDShortcuts
{
    private VEItemsSystemManager? _items;

    /// <summary>Shows the hotbar slots of the player's inventory, followed by a cell that opens the inventory.</summary>
    /// <param name="extraCells">The number of cells that follow for the game's own use.</param>
    /// <returns>The index of the first cell for the game's own use.</returns>
    public int ShowInventory(
        VEItemsSystemManager items, int extraCells = 0, string background = "Panel5", string highlight = "Panel23")
    {
        const int Count = VEItemsSystemManager.SHORTCUTS_COUNT;
        CleanVEComponent();
        ShowShortcuts(Count + 1 + extraCells, background, highlight);
        for (var i = 0; i < Count; i++)
        {
            _shortcuts[i].IsChoice = true;
            _shortcuts[i].OnClicked = ToggleItem;
        }
        var inventory = _shortcuts[Count];
        inventory.SetBackground("Panel5A");
        inventory.SetSprite("IconInventory", 0.7f);
        inventory.OpenOnClick(static () => PanelHUD.Instance.OpenScreen<PanelInventory>());
        _items = items;
        items.slots.Changed += RefreshFromInventory;
        items.ShortcutChosen += HighlightChosen;
        RefreshFromInventory();
        return Count + 1;
    }

    public void ShowGotItemsIndicator(VEItemInventory itemInventory) =>
        ShowGotItemsIndicator(itemInventory.GetDisplayTitle(), itemInventory.amount);

    private void RefreshFromInventory()
    {
        foreach (var (i, stack) in _items!.slots[SlotGroup.Shortcuts].Index())
        {
            var cell = _shortcuts[i];
            if (stack == null)
                cell.SetBlank();
            else
                cell.SetItem(stack.item, stack.IconShare);
            if (stack is { amount: > 1 })
                cell.SetAmount(stack.amount);
        }
        HighlightChosen();
    }

    private void HighlightChosen() => HighlightShortcut(_items!.ChosenShortcut);

    /// <summary>Takes the item of a cell into the hand, or puts it away. A gun can't be put away while it is reloaded.</summary>
    private void ToggleItem(HUDShortcut cell)
    {
        if (PlayersManager.localPlayer.rig.fpvController.Gun is { isReloading: true })
            return;
        _items!.ChooseShortcut(cell.IsHighlight ? -1 : GetShortcutIndex(cell));
    }

    private void LeaveInventory()
    {
        if (_items == null)
            return;
        _items.slots.Changed -= RefreshFromInventory;
        _items.ShortcutChosen -= HighlightChosen;
        _items = null;
    }
}
