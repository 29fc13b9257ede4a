namespace Quorvanel;

/// <summary>The capes that the local player has built.</summary>
public static class ItemCraftedCapesManager
{
    /// <summary>The prefix that distinguishes the names of crafted capes from those of skins.</summary>
    public const string NamePrefix = "cape_3rd_";

    internal static readonly CraftedStore<ItemCraftedCapeLocal, ItemCraftedData> Store = new("capes", numberBase: 0,
        data => data.HasSize(ItemCraftedCape.Size), ItemCrafted.Bake, (id, icon, data) => new(id, icon, data));

    public static IReadOnlyList<ItemCraftedCapeLocal> Capes3rd => Store.Items;

    public static string PathCapes => Store.Folder;

    public static ItemCraftedCapeLocal CreateCapeCrafted() => Store.Create(ItemCraftedData.CreateNew(ItemCraftedCape.Size));

    public static void DeleteCapeCrafted(ItemCraftedCapeLocal cape) => Store.Delete(cape);

    public static ItemCraftedCapeLocal? GetCapeCraftedByName(string? name) =>
        Capes3rd.FirstOrDefault(cape => cape.SkinName == name);
}
