namespace Quorvanel;

/// <summary>The player's maps, pings, followed authors and creatures.</summary>
public static partial class VEPlayerData
{
    public const int NoPing = -1;

    public static void ProcessAllMaps(Action<VEDataMap3rd> action) => _data.maps?.ForEach(action);

    public static void AddMap(VEDataMap3rd map) => Append(ref _data.maps, map);

    public static void RemoveMap(string id) => _data_updated |= _data.maps?.RemoveAll(map => map.id == id) > 0;

    /// <summary>Returns the ping of a region in milliseconds; -1 if it is unknown.</summary>
    public static int GetRegionPing(string region) => _data.pings?.GetValueOrDefault(region, NoPing) ?? NoPing;

    public static void SetRegionPing(string region, int ping) => Put(ref _data.pings, region, ping);

    /// <summary>Removes the friends of earlier versions from the record, and returns them by their ids.</summary>
    public static IReadOnlyDictionary<string, VEDataFriend> TakeFriends()
    {
        var friends = _data.friends ?? [];
        Set(ref _data.friends, []);
        return friends;
    }

    /// <summary>The authors whom the player follows on the present server.</summary>
    public static IEnumerable<VEDataFollowed> Followings =>
        (_data.followings ?? []).Where(author => author.server == null || author.server == Backend.Identity);

    public static VEDataFollowed? GetAuthorFollowing(string id) => Followings.FirstOrDefault(author => author.id == id);

    /// <summary>Adds an author to the followed ones. An author who is followed already moves to the end.</summary>
    public static void AddFollowing(VEDataFollowed data)
    {
        RemoveFollowing(data.id);
        data.server = Backend.Identity;
        Append(ref _data.followings, data);
    }

    public static void RemoveFollowing(string id)
    {
        if (GetAuthorFollowing(id) is { } author)
            _data_updated |= _data.followings!.Remove(author);
    }

    public static bool IsMobPurchased(string mob) => FindMob(mob)?.purchased ?? false;

    public static void PurchaseMob(string mob) => Set(ref FindOrAddMob(mob).purchased, true);

    /// <summary>Returns the skin that the player has chosen for a kind of creature, or else its default skin.</summary>
    public static string GetMobSkin(string mob)
    {
        var defaultSkin = ItemSkinsManager.GetDefaultSkinName(mob);
        if (FindMob(mob) is not { skin.Length: > 0 } entry)
            return defaultSkin;
        // These two skins mark the teams in games, and can't be chosen.
        if (mob.Equals("banner", StringComparison.OrdinalIgnoreCase) && entry.skin is "bannerRed" or "bannerBlue")
            Set(ref entry.skin, defaultSkin);
        return entry.skin ?? defaultSkin;
    }

    public static void SetMobSkin(string mob, string? skin) => Set(ref FindOrAddMob(mob).skin, skin);

    private static VEDataMob? FindMob(string mob) => Get(_data.mobs, mob.ToLowerInvariant());

    private static VEDataMob FindOrAddMob(string mob)
    {
        var entry = FindMob(mob) ?? new VEDataMob();
        Put(ref _data.mobs, mob.ToLowerInvariant(), entry);
        return entry;
    }
}
