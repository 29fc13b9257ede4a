namespace Quorvanel;

/// <summary>
/// Converts items to the short ids that the members of a room send each other when they hold or drop something.
/// </summary>
public static class ItemsManager
{
    private const int PrefixLength = 3;

    /// <summary>Returns the id of an item, or null for kinds of items that are never sent.</summary>
    public static string? ItemToStringId(VEItem? item) => item switch
    {
        ItemCraftedWeaponLocal crafted => $"CW_{crafted.id}",
        ItemWeapon weapon => $"WP_{weapon.id}",
        ItemBlock block => $"BK_{block.id}_{block.subId}",
        ItemPainting painting => $"PT_{painting.itemAlbum.id}_{painting.itemPaintingMeta.id}",
        ItemGun gun => $"GN_{gun.id}",
        ItemArmor armor => $"AM_{armor.id}",
        _ => null,
    };

    /// <summary>Returns the item for an id from the catalogues, or null if the id is unknown.</summary>
    public static VEItem? StringIdToItem(string? id)
    {
        if (id is not { Length: > PrefixLength })
            return null;
        var rest = id[PrefixLength..];
        return id[..PrefixLength] switch
        {
            "CW_" or "WP_" when int.TryParse(rest, out var weapon) => ItemWeaponsManager.GetWeapon(weapon),
            "BK_" when ReadPair(rest) is var (block, subId) => ItemBlocksManager.GetBlock(block, subId),
            "PT_" when ReadPair(rest) is var (album, painting) => ItemAlbumsManager.GetItemPainting(album, painting),
            "GN_" => ItemGunsManager.GetItemGun(rest),
            "AM_" when int.TryParse(rest, out var armor) => ItemArmorsManager.GetItemArmor(armor),
            _ => null,
        };
    }

    private static (byte Id, int SubId)? ReadPair(string text)
    {
        var fields = new FieldReader(text, '_');
        return fields.TryRead(out int id) && id is >= 0 and <= byte.MaxValue && fields.TryRead(out int subId)
            ? ((byte)id, subId)
            : null;
    }
}
