namespace Quorvanel;

/// <summary>An offer of a shop in a match.</summary>
/// <param name="slot">The index of the cell in the shop's panel.</param>
/// <param name="currency">The <see cref="VECurrency.currency_id"/> of the price.</param>
public sealed record VEShopItem(int slot, int currency, int price, VEItemInventory item);
