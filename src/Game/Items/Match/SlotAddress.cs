namespace Quorvanel;

/// <summary>The three groups of slots in which a player carries things in a match.</summary>
public enum SlotGroup
{
    /// <summary>Worn pieces, by their <see cref="ArmorPart"/>.</summary>
    Armors,

    /// <summary>The cells of the hotbar.</summary>
    Shortcuts,

    Inventory,
}

/// <summary>One slot of an <see cref="InventorySlots"/>.</summary>
public readonly record struct SlotAddress(SlotGroup Group, int Index);
