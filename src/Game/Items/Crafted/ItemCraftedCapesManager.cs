namespace Quorvanel;

/// <summary>The capes that the player at this machine has built.</summary>
public static class ItemCraftedCapesManager
{
    /// <summary>What the name of a crafted cape begins with, unlike that of a skin.</summary>
    public const string NamePrefix = "cape_3rd_";

    internal static readonly CraftedStore<ItemCraftedCapeLocal, ItemCraftedData> Store = new("capes", numberBase: 0,
        data => data.HasSize(ItemCraftedCape.Size), ItemCrafted.Bake, (id, icon, data) => new(id, icon, data));

    public static IReadOnlyList<ItemCraftedCapeLocal> Capes3rd => Store.Items;

    public static string PathCapes => Store.Folder;

    public static ItemCraftedCapeLocal CreateCapeCrafted() => Store.Create(ItemCraftedData.CreateNew(ItemCraftedCape.Size));

    /// <summary>Gives the player somebody else's. Null if the record is no cape.</summary>
    public static ItemCraftedCapeLocal? AddCapeCrafted(Texture icon, ItemCraftedData data) => Store.Add(icon, data);

    public static void DeleteCapeCrafted(ItemCraftedCapeLocal cape) => Store.Delete(cape);

    /// <summary>By the id of its record.</summary>
    public static ItemCraftedCapeLocal? GetCapeCrafted(string? id) => Store.Find(id);

    public static ItemCraftedCapeLocal? GetCapeCraftedByName(string? name) =>
        Capes3rd.FirstOrDefault(cape => cape.SkinName == name);
}
