/*
 * Collects the local player's name, avatar and self-made parts into one message. Describe first
 * has DescribeAll fill every field from the current settings, then removes what is too large.
 * Skins, crafted items and a custom body are each looked up by the player's present choice, and a
 * part that is not the player's own creation stays null.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Creates the local player's profile, which the other members need to show the player's current appearance.</summary>
internal static class LocalProfile
{
    public static NetworkMsgPlayerData Describe()
    {
        // The size check works on the filled profile, so it has to come last; a part added after
        // it would go out unchecked.
        var profile = DescribeAll();
        profile.RemoveTooLarge();
        return profile;
    }

    /// <summary>
    /// The type patterns decide what is packed: a lookup that gives null or another type, such as a
    /// weapon that is not an ItemCraftedWeaponLocal, leaves its field null.
    /// </summary>
    private static NetworkMsgPlayerData DescribeAll() => new()
    {
        nickName = VEPlayerData.PublicName,
        avatar = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon is { } icon ? Images.EncodePng(icon) : null,
        tailCustomized = ItemTailsManager.GetItemTail(ProfileAppearance.Tail) is ItemTail3rd tail
            ? new NetworkMsgTail { id = tail.id, content = tail.ToContent() }
            : null,
        skinsCustomized = DescribeSkins(),
        weaponCustomized = ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) is ItemCraftedWeaponLocal weapon
            ? Pack(weapon.id, weapon.Weapon)
            : null,
        helmetCustomized = ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, Profile.Helmet) is ItemCraftedHelmetLocal helmet
            ? Pack(helmet.id, helmet.Helmet)
            : null,
        capeCustomized = ItemCraftedCapesManager.GetCapeCraftedByName(ProfileAppearance.Cape) is ItemCraftedCapeLocal cape
            ? Pack(cape.id, cape.Cape)
            : null,
        deformationCustomized = Profile.Type == ModelType.CustomBody ? DescribeBody() : null,
    };

    private static NetworkMsgWeapon Pack(int id, ItemCrafted item) => new() { id = id, bytes = item.data.DuplicateToBytes() };

    /// <summary>
    /// A custom body travels as a skin record whose mob is the Deformation constant, the same
    /// marker that the appearance record uses for such bodies. The result is null if the chosen
    /// body is not found.
    /// </summary>
    private static NetworkMsgSkin? DescribeBody() => ItemDeformationsManager.GetDeformation(Profile.Deformation) is { } body
        ? new NetworkMsgSkin
        {
            mob = NetworkMsgPlayerAppearanceOthers.Deformation,
            name = body.RecordId!,
            bytes = Records.EncodeLZ4(body.DeformationData.Duplicate()),
        }
        : null;

    /// <summary>
    /// Returns the kinds of creatures in the player's appearance, whose skins the player may have made. Some games show everybody
    /// as a classic figure.
    /// </summary>
    private static IEnumerable<string> GetMobsRequirekins()
    {
        // A switched-off part gives null. So does a pet equal to PetRare, which is thus never
        // looked up as a skin kind.
        string?[] kinds =
        [
            ItemSkin.PlayerKind,
            Profile.CapeEnabled ? ItemSkin.CapeKind : null,
            Profile.BannerEnabled ? ItemSkin.BannerKind : null,
            Profile.Type == ModelType.Creature ? Profile.Other : null,
            Profile.MountEnabled ? Profile.Mount : null,
            Profile.PetEnabled && Profile.PetEquiped != Profile.PetRare ? Profile.PetEquiped : null,
        ];
        // With cape and banner off, and a mount and pet of the same kind, two kinds remain: the
        // player and that creature.
        return kinds.OfType<string>().Where(kind => kind != "").Distinct();
    }

    private static List<NetworkMsgSkin>? DescribeSkins()
    {
        var skins = GetMobsRequirekins()
            .Select(ItemSkinsManager.GetLocalSkin)
            .OfType<ItemSkinCustomized>()
            .Select(own => new NetworkMsgSkin { mob = own.mob, name = own.name, bytes = Images.EncodePng(own.skin) })
            .ToList();
        // Without own skins the field is null, not an empty list.
        return skins.Count > 0 ? skins : null;
    }
}
