/*
 * Binds the generic crafted-item store to helmets of one fixed size and passes creation and
 * deletion on to it.
 */
namespace Quorvanel;

/// <summary>The helmets that the local player has built.</summary>
public static class ItemCraftedArmorsManager
{
    /// <summary>
    /// An empty folder yields number 5201 first; records of another size are rejected when read.
    /// </summary>
    internal static readonly CraftedStore<ItemCraftedHelmetLocal, ItemCraftedData> Store = new(
        Path.Combine("armors", "helmets"), numberBase: 5200,
        data => data.HasSize(ItemCraftedHelmet.Size), ItemCrafted.Bake, (id, icon, data) => new(id, icon, data));

    /// <summary>
    /// Stays empty until the store loads, creates or installs a helmet.
    /// </summary>
    public static IReadOnlyList<ItemCraftedHelmetLocal> Helmets3rd => Store.Items;

    public static string PathHelmets => Store.Folder;

    public static ItemCraftedHelmetLocal CreateHelmetCrafted() => Store.Create(ItemCraftedData.CreateNew(ItemCraftedHelmet.Size));

    public static void DeleteHelmetCrafted(ItemCraftedHelmetLocal helmet) => Store.Delete(helmet);
}
