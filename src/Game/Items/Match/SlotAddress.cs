namespace Quorvanel;

/// <summary>The groups of slots in a player's inventory during a match.</summary>
public enum SlotGroup
{
    /// <summary>The worn armour, indexed by <see cref="ArmorPart"/>.</summary>
    Armors,

    /// <summary>The slots of the hotbar.</summary>
    Shortcuts,

    Inventory,
}

/// <summary>The address of a slot in <see cref="InventorySlots"/>.</summary>
public readonly record struct SlotAddress(SlotGroup Group, int Index);
