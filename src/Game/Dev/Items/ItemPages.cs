namespace Quorvanel;

/// <summary>The scene "items": everything that is held or worn.</summary>
internal sealed class PanelItemGallery() : PanelExhibits(ItemPages.All, yaw: 115);

/// <summary>What the gallery of items shows, a tab for each line.</summary>
internal static class ItemPages
{
    public static readonly (string Title, Func<IEnumerable<ItemExhibit>> Exhibits)[] All =
    [
        ("Flat", () => ItemWeaponsManager.Weapons2D.Select(weapon => ItemExhibit.Held(NameOf(weapon), weapon))),
        ("Solid", () => ItemWeaponsManager.Weapons3D.Select(weapon => ItemExhibit.Held(NameOf(weapon), weapon))),
        ("Guns", () => ItemGunsManager.GunsById.Values.Select(gun => ItemExhibit.Held(gun.DisplayName, gun))),
        ("Humans", () => Weapons.Select(weapon => ItemExhibit.HeldByHuman(NameOf(weapon), weapon))),
        ("First person", () => Weapons.Select(weapon => ItemExhibit.InFirstPerson(NameOf(weapon), weapon))),
    ];

    private static IEnumerable<ItemWeapon> Weapons => [.. ItemWeaponsManager.Weapons2D, .. ItemWeaponsManager.Weapons3D];

    private static string NameOf(ItemWeapon weapon) => VELocalization.Get($"weapon_{weapon.id}");
}
