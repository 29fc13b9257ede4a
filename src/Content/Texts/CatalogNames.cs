namespace Quorvanel.Content;

/// <summary>The keys of the texts that name the entries of the catalogues. The build fails if one is missing.</summary>
internal static class CatalogNames
{
    private static IEnumerable<string> Keys =>
    [
        .. FlatWeapons.All.Select(weapon => weapon.NameKey),
        .. SolidWeapons.All.Select(weapon => weapon.NameKey),
        .. GunTable.All.Select(gun => gun.NameKey),
        .. ArmorSuit.All.SelectMany(suit => Enum.GetValues<ArmorPart>().Select(part => $"armor_{suit.Id + (int)part}")),
        .. CartKind.All.Select(cart => $"cart_{cart.Id}"),
        .. Album.All.Select(album => $"album_{album.Id}"),
    ];

    public static IEnumerable<string> FindMissing(Func<string, bool> hasText) =>
        Keys.Where(key => !hasText(key)).Select(key => $"{key} names an entry of a catalogue, but has no text");
}
