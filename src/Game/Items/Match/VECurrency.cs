namespace Quorvanel;

/// <summary>What is paid with in a match: the stacks of one item.</summary>
public sealed class VECurrency(int currency_id, int weapon_id, Color color)
{
    /// <summary>Its place among the currencies of the match.</summary>
    public int currency_id { get; } = currency_id;

    public VEItem item { get; } = ItemWeaponsManager.GetWeapon(weapon_id);
    public Color color { get; } = color;
}
