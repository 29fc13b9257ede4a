namespace Quorvanel;

/// <summary>A currency of a match. Players pay with stacks of its item.</summary>
public sealed class VECurrency(int currency_id, int weapon_id, Color color)
{
    /// <summary>The index among the currencies of the match.</summary>
    public int currency_id { get; } = currency_id;

    public VEItem item { get; } = ItemWeaponsManager.GetWeapon(weapon_id);
    public Color color { get; } = color;
}
