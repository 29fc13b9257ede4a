namespace Quorvanel;

/// <summary>An item that is bought with coins. The player's data stores whether the player owns it.</summary>
public abstract class VEItemPersistent : VEItem
{
    /// <summary>The price in coins. Below 1, the item is free.</summary>
    public int price { get; set; }

    public bool IsFree => price < 1;
}
