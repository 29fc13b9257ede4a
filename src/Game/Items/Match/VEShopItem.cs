namespace Quorvanel;

/// <summary>A row of a shop in a match.</summary>
/// <param name="slot">Its place in the shop's panel.</param>
/// <param name="currency">The <see cref="VECurrency.currency_id"/> of what pays for it.</param>
public sealed record VEShopItem(int slot, int currency, int price, VEItemInventory item);
