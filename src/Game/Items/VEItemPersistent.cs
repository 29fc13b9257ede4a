namespace Quorvanel;

/// <summary>An item that is bought with coins. Whether the player owns it is kept with the player's data.</summary>
public abstract class VEItemPersistent : VEItem
{
    /// <summary>In coins; below 1 it is free.</summary>
    public int price { get; set; }

    public bool IsFree => price < 1;
}
