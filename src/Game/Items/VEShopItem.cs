namespace Quorvanel;

/// <summary>A stack of one item in a match.</summary>
/// <param name="stackable">Whether it joins other stacks of that item.</param>
/// <param name="parameters">What a mode needs to know of it beside its item.</param>
public sealed record VEItemInventory(VEItem item, int amount, bool stackable, string? parameters = null);

/// <summary>What is paid with in a match: the stacks of one item.</summary>
public sealed class VECurrency(int currency_id, int weapon_id, Color color)
{
    /// <summary>Its place among the currencies of the match.</summary>
    public int currency_id { get; } = currency_id;

    public VEItem item { get; } = ItemWeaponsManager.GetWeapon(weapon_id);
    public Color color { get; } = color;
}

/// <summary>A row of a shop in a match.</summary>
/// <param name="slot">Its place in the shop's panel.</param>
/// <param name="currency">The <see cref="VECurrency.currency_id"/> of what pays for it.</param>
public sealed record VEShopItem(int slot, int currency, int price, VEItemInventory item);
