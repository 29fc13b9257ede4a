/*
 * Lists the tabs of the item gallery as pairs of a title and a function that creates the exhibits.
 * PanelItemGallery passes the list to PanelExhibits, which calls a function whenever its tab is
 * opened, so the item managers are read at that moment and not when the table is initialised.
 * Simple tabs use the factories of ItemExhibit directly, while suits, tails, carts and poses have
 * helpers here that build on them.
 */
namespace Quorvanel;

/// <summary>The scene "items": shows everything that players can hold or wear.</summary>
internal sealed class PanelItemGallery() : PanelExhibits(ItemPages.All, yaw: 115);

/// <summary>The exhibits of the item gallery, sorted into tabs.</summary>
internal static class ItemPages
{
    public static readonly (string Title, Func<IEnumerable<ItemExhibit>> Exhibits)[] All =
    [
        ("Flat", () => ItemWeaponsManager.Weapons2D.Select(weapon => ItemExhibit.Held(NameOf(weapon), weapon))),
        ("Solid", () => ItemWeaponsManager.Weapons3D.Select(weapon => ItemExhibit.Held(NameOf(weapon), weapon))),
        ("Guns", () => ItemGunsManager.GunsById.Values.Select(gun => ItemExhibit.Held(gun.DisplayName, gun))),
        ("Gun drill", () => ItemGunsManager.GunsById.Values.Select(GunDrill.Of)),
        ("Humans", () => Weapons.Select(weapon => ItemExhibit.HeldByHuman(NameOf(weapon), weapon))),
        ("First person", () => Weapons.Select(weapon => ItemExhibit.InFirstPerson(NameOf(weapon), weapon))),
        ("Armor", () => ArmorSuit.All.Select(Worn)),
        ("Tails", () => ItemTailsManager.Tails.Select(Trailing)),
        ("Blocks", () => ItemBlocksManager.Blocks.Select(block => ItemExhibit.Held(block.DisplayName, block))),
        ("Paintings", () => Paintings.Select(painting => ItemExhibit.Held(painting.itemAlbum.AlbumName, painting))),
        ("Carts", () => ItemCartsManager.Carts.Select(Ridden)),
        ("Poses", () => Samples.SelectMany(Poses)),
    ];

    private static IEnumerable<ItemPainting> Paintings => ItemAlbumsManager.Albums.SelectMany(album => album.paintings.Values);

    /// <summary>The ids of one item of each shape that is not a weapon.</summary>
    private static IEnumerable<string> Samples => ["BK_2_0", "BK_38_0", "BK_64_0", "PT_0_23", "AM_314", "AM_303"];

    private static IEnumerable<ItemWeapon> Weapons => [.. ItemWeaponsManager.Weapons2D, .. ItemWeaponsManager.Weapons3D];

    /// <summary>
    /// Shows one item in three ways. The six samples give 6 * 3 = 18 exhibits, which fills one page
    /// of PanelExhibits, with two samples in each row.
    /// </summary>
    private static ItemExhibit[] Poses(string id)
    {
        var item = ItemsManager.StringIdToItem(id)!;
        return [ItemExhibit.Held(id, item), ItemExhibit.HeldByHuman(id, item), ItemExhibit.InFirstPerson(id, item)];
    }

    private static ItemExhibit Worn(ArmorSuit suit) => ItemExhibit.OnFigure(suit.Material, figure =>
    {
        foreach (var part in Enum.GetValues<ArmorPart>())
            figure.SetEquipedArmor(part, suit.Id + (int)part);
    });

    private static ItemExhibit Trailing(ItemTail tail) => new($"{(ParticleType)tail.id}", (stand, camera) =>
    {
        // Adds the particles' layer to the mask, because the stand's camera otherwise draws only
        // the gallery's own layer.
        camera.LayerMask |= 1u << VEConfiguration.LayerParticles;
        camera.FieldOfView = 42;
        camera.Transform.LocalPosition += Vector3.UnitY * 0.6f;
        camera.StartTask(Emit());
        // Borrows only the figure and its release callback from the inner exhibit. Its empty
        // caption is not shown, as the panel reads the caption of the outer one.
        return ItemExhibit.OnFigure("", _ => { }).Show(stand, camera);

        IEnumerator<Wait> Emit()
        {
            while (true)
            {
                tail.CreateTail(stand, camera.Transform, 1.6f);
                yield return Wait.Seconds(0.3);
            }
        }
    });

    private static ItemExhibit Ridden(ItemCart kind) => new(kind.DisplayName, (stand, camera) =>
    {
        var cart = kind.GetUnusedCart(stand);
        var rider = ItemExhibit.OnFigure("", figure => figure.localPosition += cart.PlayerPosition);
        var release = rider.Show(stand, camera);
        // Has to follow the rider's Show, because Frame measures all that is on the stand, and
        // cart and rider must both fit into the picture.
        ItemExhibit.Frame(stand, camera);
        // Combined delegates run in order, so the figure is released before the cart on which it
        // sits.
        return release + (() => ItemCartsManager.RemoveCart(cart));
    });

    private static string NameOf(ItemWeapon weapon) => VELocalization.Get($"weapon_{weapon.id}");
}
