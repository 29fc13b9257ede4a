namespace Quorvanel;

/// <summary>
/// The crafted items that an appearance names. Their ids mean something only among those of the player who made them.
/// </summary>
public interface ICraftedWear
{
    /// <summary>A helmet of the game, or one that the player has built.</summary>
    ItemArmor? FindHelmet(int id);

    ItemCraftedCape? FindCape(string name);

    ItemDeformation? FindBody(string? id);
}

/// <summary>The items of the player at this machine.</summary>
public sealed class OwnCraftedWear : ICraftedWear
{
    public static readonly OwnCraftedWear Instance = new();

    private OwnCraftedWear() { }

    public ItemArmor? FindHelmet(int id) => ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, id);

    public ItemCraftedCape? FindCape(string name) => ItemCraftedCapesManager.GetCapeCraftedByName(name);

    public ItemDeformation? FindBody(string? id) => ItemDeformationsManager.GetDeformation(id);
}
