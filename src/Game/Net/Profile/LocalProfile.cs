/*
 * Builds the message that carries the local player's filtered name, avatar, tail and own skins.
 * Describe reads the settings anew at each call, so a later change of looks needs another call.
 * For the skins it collects the kinds in use, looks up the local skin of each and encodes the
 * customized ones.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Gathers what the others need to show the local player as he looks now.</summary>
internal static class LocalProfile
{
    private const string BannerKind = "Banner";

    public static NetworkMsgPlayerData Describe() => new()
    {
        nickName = VEWordFilter.FilterWord(VEPlayerData.Name),
        avatar = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon is { } icon ? Images.EncodePng(icon) : null,
        tailCustomized = ItemTailsManager.GetItemTail(ProfileAppearance.Tail) is ItemTail3rd tail
            ? new NetworkMsgTail { id = tail.id, content = tail.ToContent() }
            : null,
        skinsCustomized = DescribeSkins(),
    };

    /// <summary>The kinds of creatures that he shows, whose skins may be his own.</summary>
    private static IEnumerable<string> GetMobsRequirekins()
    {
        string?[] kinds =
        [
            Profile.Type == ModelType.Classic ? ItemSkin.PlayerKind : null,
            Profile.CapeEnabled ? ItemSkin.CapeKind : null,
            Profile.BannerEnabled ? BannerKind : null,
            Profile.Type == ModelType.Creature ? Profile.Other : null,
            Profile.MountEnabled ? Profile.Mount : null,
            Profile.PetEnabled && Profile.PetEquiped != Profile.PetRare ? Profile.PetEquiped : null,
        ];
        // OfType drops the nulls of parts that are switched off. Distinct keeps a skin from being
        // encoded twice, for example when mount and pet are the same kind.
        return kinds.OfType<string>().Where(kind => kind != "").Distinct();
    }

    private static List<NetworkMsgSkin>? DescribeSkins()
    {
        // A kind whose local skin is null or not an ItemSkinCustomized adds no entry.
        var skins = GetMobsRequirekins()
            .Select(ItemSkinsManager.GetLocalSkin)
            .OfType<ItemSkinCustomized>()
            .Select(own => new NetworkMsgSkin { mob = own.mob, name = own.name, bytes = Images.EncodePng(own.skin) })
            .ToList();
        return skins.Count > 0 ? skins : null;
    }
}
