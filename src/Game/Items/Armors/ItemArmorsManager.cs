namespace Quorvanel;

/// <summary>Finds pieces of armour by id. Null stands for an empty slot.</summary>
public static class ItemArmorsManager
{
    /// <summary>The ids of the armour that appears as loot: the suits of obsidian, of the paladin and of Saturn.</summary>
    public static readonly IReadOnlyList<int> PvpArmors = [624, 625, 626, 627, 676, 677, 678, 679, 684, 685, 686, 687];

    public static Texture? emptyHelmet => Resources.Texture("armors/emptys/empty_helmet");
    public static Texture? emptyChestplate => Resources.Texture("armors/emptys/empty_chestplate");
    public static Texture? emptyLegs => Resources.Texture("armors/emptys/empty_legs");
    public static Texture? emptyBoots => Resources.Texture("armors/emptys/empty_boots");

    public static void InitItemArmorsManager() => ItemDefaultArmorsManager.InitItemDefaultArmorsManager();

    public static ItemArmor? GetItemArmor(int id) =>
        ItemDefaultArmorsManager.Pieces.FirstOrDefault(piece => piece.id == id)
        ?? (ItemArmor?)ItemCraftedArmorsManager.Store.Find(id);

    /// <summary>Returns the piece with an id, or null if it is not worn on the given part.</summary>
    public static ItemArmor? GetItemArmor(ArmorPart part, int id) =>
        GetItemArmor(id) is { } piece && piece.part == part ? piece : null;

    /// <summary>Returns the piece with an id among those that come with the game.</summary>
    public static ItemDefaultArmor? GetItemArmorFromSystem(ArmorPart part, int id) => GetItemArmor(part, id) as ItemDefaultArmor;
}
