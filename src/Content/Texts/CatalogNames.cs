namespace Quorvanel.Content;

/// <summary>The texts that the entries of the catalogues are called by. One that is missing stops the build.</summary>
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
