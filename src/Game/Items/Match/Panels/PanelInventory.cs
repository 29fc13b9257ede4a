/*
 * Builds the grids for armour, hotbar and inventory, and turns the end of a drag into a change of
 * the match's slots. A grid reports the release through on_drop to OnDrop, which asks the grids in
 * turn for a cell at that point. A hit moves the stack; a miss opens PanelInventoryDrop, whose
 * confirmation leads to ThrowAway. RefreshPanelInventory redraws the grids from Items, before the
 * window is shown and whenever the slots change.
 */
namespace Quorvanel;

/// <summary>The inventory of a match. Items are dragged from one cell to another, or out of the window to drop them.</summary>
public sealed class PanelInventory : PanelInventoryCurrencies
{
    private const int StripTop = 140, StripBottom = 302;
    private const float ArmorShare = 0.45f;

    private PanelInventoryCellsDragable[] _grids = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetPanelInformation("inventory", 960, 486);
        var strip = _body.CreateWidget(_depth++, _body.ShrinkTop(SideGap, SideGap, StripBottom, StripTop));
        // On a strip 880 wide, middle is 396, so the parts are 388 and 476 wide with a gap of 16.
        // Their four and five cells then have the same size, since the grid height of 100 limits
        // both.
        var middle = ArmorShare * strip.Width;
        var armors = CreateInventoryDescription(strip, strip.ShrinkLeft(0, middle - 8, 0, 0), "armors_text", "armors_tips");
        var shortcuts = CreateInventoryDescription(
            strip, strip.ShrinkLeft(middle + 8, strip.Width, 0, 0), "shortcuts", "shortcuts_tips");
        _grids =
        [
            CreateGrid(SlotGroup.Armors, armors, armors.ShrinkBottom(0, 0, 0, 100), 1, 4, "Panel57A"),
            CreateGrid(SlotGroup.Shortcuts, shortcuts, shortcuts.ShrinkBottom(0, 0, 0, 100), 1, 5, "Panel57A"),
            CreateGrid(SlotGroup.Inventory, _body, _body.ShrinkTop(SideGap, SideGap, 538, 314), 2, 8, "PanelFrameThinDark"),
        ];
        // CreateInventoryDescription has already drawn a dark plane behind these two grids, so
        // their own is hidden.
        _grids[0].BackgroundVisible = _grids[1].BackgroundVisible = false;
    }

    public override void RefreshPanelInventory()
    {
        base.RefreshPanelInventory();
        foreach (var grid in _grids)
            grid.RefreshInventoryItems(Items?.slots[grid.Id] ?? []);
    }

    private Widget CreateInventoryDescription(Widget strip, Rect place, string titleId, string hintId)
    {
        var part = strip.CreateWidget(_depth++, place);
        part.CreateSlicedSprite(_depth++, "PanelDarkPlane", part.FullRect());
        localizations.Add(
            part.CreateLabel(Font_Style.Bold, _depth++, 26, part.ShrinkTop(12, 12, 36, 4), Font_Alignment.Left), titleId);
        var hint = part.CreateLabel(Font_Style.Regular, _depth++, 18, part.ShrinkTop(12, 12, 56, 36), Font_Alignment.Left);
        hint.Color = VEColors.gray;
        localizations.Add(hint, hintId);
        return part;
    }

    private PanelInventoryCellsDragable CreateGrid(SlotGroup id, Widget parent, Rect place, int rows, int columns, string cell)
    {
        var grid = parent.CreateWidget<PanelInventoryCellsDragable>($"{id}", _depth, place);
        // A grid reaches up to _depth + 6: its background, its root, the cells and three layers
        // inside a cell. The step must stay above that.
        _depth += 10;
        grid.CreateCells(rows, columns, cell);
        grid.Id = id;
        grid.on_drop = OnDrop;
        return grid;
    }

    /// <summary>
    /// Called when the player releases a dragged stack. Outside of all cells, the stack is dropped on the ground.
    /// </summary>
    private void OnDrop(SlotAddress from, Vector2 point)
    {
        if (Items is not { } items || items.slots[from] is not { } stack)
            return;
        // Restores the icon that the drag has faded. If the player then goes back in the drop
        // window, no slot changes and nothing else would redraw it.
        RefreshPanelInventory();
        foreach (var grid in _grids)
        {
            if (grid.GetEventCellIndex(point) is >= 0 and var index)
            {
                items.slots.Move(from, new SlotAddress(grid.Id, index));
                return;
            }
        }
        // Only cells are tested, so a release in a gap inside the window also leads here.
        PanelInventoryDrop.Open(stack, amount => ThrowAway(items, from, stack, amount));
    }

    /// <summary>Drops a stack after the player has confirmed it, unless the slot contains another item by now.</summary>
    private static void ThrowAway(VEItemsSystemManager items, SlotAddress slot, VEItemInventory asked, int amount)
    {
        // The slot is read again because it can change while the popup is open. An emptied slot
        // gives null and drops nothing.
        if (items.slots[slot]?.item == asked.item)
            items.DropFromSlot(slot, amount);
    }
}
