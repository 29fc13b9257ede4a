namespace Quorvanel;

/// <summary>
/// Finds the crafted items in a player's appearance. Their ids are only valid among the items of the player who made them.
/// </summary>
public interface ICraftedWear
{
    /// <summary>Returns a built-in helmet, or one that the player has built.</summary>
    ItemArmor? FindHelmet(int id);

    ItemCraftedCape? FindCape(string name);

    ItemDeformation? FindBody(string? id);

    /// <summary>Returns a skin for a creature. Two players may have different skins with the same name.</summary>
    ItemSkin? FindSkin(string mob, string? name);
}

/// <summary>Finds the crafted items of the local player.</summary>
public sealed class OwnCraftedWear : ICraftedWear
{
    public static readonly OwnCraftedWear Instance = new();

    private OwnCraftedWear() { }

    public ItemArmor? FindHelmet(int id) => ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, id);

    public ItemCraftedCape? FindCape(string name) => ItemCraftedCapesManager.GetCapeCraftedByName(name);

    public ItemDeformation? FindBody(string? id) => ItemDeformationsManager.GetDeformation(id);

    public ItemSkin? FindSkin(string mob, string? name) => ItemSkinsManager.GetSkinFromAllAvailable(mob, name);
}
