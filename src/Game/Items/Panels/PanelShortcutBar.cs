/*
 * Builds a row of equal slots inside a framed panel and shows one item or a blank icon in each.
 * InitBar must run before Refresh has any effect, as it creates the slots. Refresh then asks its
 * callback for the item at each index, and a slot switches between its blank and filled widgets.
 */
namespace Quorvanel;

/// <summary>The player's shortcuts above a list. Each slot shows an icon, and a button that removes the item.</summary>
public sealed class PanelShortcutBar : VEComponent
{
    private const int Gap = 8;
    private const int IconSize = 64, GunIconWidth = 104;

    private Slot[] _slots = [];

    /// <param name="remove">The callback for removing an item.</param>
    public void InitBar(int slots, string blankIcon, Action<VEItem> remove)
    {
        widget.CreateSlicedSprite(widget.Depth + 1, "Panel3A", widget.FullRect());
        var inner = widget.ShrinkRect(Gap);
        // The gaps lie only between slots, so there is one fewer than slots. With 5 slots and an
        // inner width of 432, each is (432 - 32) / 5 = 80 wide, and the last spans 352 to 432.
        var width = (inner.Width - (slots - 1) * Gap) / slots;
        _slots = new Slot[slots];
        for (var i = 0; i < slots; i++)
        {
            var place = inner with { X = inner.X + i * (width + Gap), Width = width };
            _slots[i] = new Slot(widget.CreateSlicedSprite("Slot", widget.Depth + 2, "Panel26", place), blankIcon, remove);
        }
    }

    /// <param name="itemIn">Returns the item in the slot with an index.</param>
    public void Refresh(Func<int, VEItem?> itemIn)
    {
        foreach (var (index, slot) in _slots.Index())
            slot.SetItem(itemIn(index));
    }

    private sealed class Slot
    {
        private readonly Sprite _blank;
        private readonly Widget _notBlank;
        private readonly Image _icon;
        private VEItem? _item;

        public Slot(Widget frame, string blankIcon, Action<VEItem> remove)
        {
            var depth = frame.Depth + 1;
            _blank = frame.CreateSimpleSprite(depth, blankIcon, 80, IconSize);
            _notBlank = frame.CreateWidget(depth, frame.FullRect());
            _icon = _notBlank.CreateTexture(depth + 1, frame.ShrinkMiddle(IconSize, IconSize));
            var corner = _notBlank.CreateWidget("Remove", depth + 2, frame.ShrinkTopRight(40, 0, 36, 0));
            corner.CreateSimpleSprite(depth + 3, "IconCross", 26, 26);
            // Reads the field at the time of the click, so one handler serves whatever item the
            // slot holds then. The button sits below _notBlank, which is hidden while the item is
            // null.
            corner.AddClick(UI_Effect.Click, () => remove(_item!));
        }

        public void SetItem(VEItem? item)
        {
            _item = item;
            _blank.SetActive(item == null);
            _notBlank.SetActive(item != null);
            if (item != null)
                _icon.ShowIcon(item, item is ItemGun ? GunIconWidth : IconSize);
        }
    }
}
