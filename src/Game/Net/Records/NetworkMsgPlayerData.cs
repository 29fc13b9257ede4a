using MessagePack;

namespace Quorvanel;

/// <summary>
/// A player's profile for the other members of a room, with copies of the player's own items. After a change only the new values
/// are sent.
/// </summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerData : ICheckedRecord
{
    private const int MaxTextLength = 128, MaxTailLength = 8 << 10;
    private const int MaxAvatarBytes = 64 << 10, MaxSkinBytes = 512 << 10, MaxCraftedItemBytes = 1 << 20;
    private const int MaxSkins = 6;

    /// <summary>The player's id as the sender claims it. Only the id of the room service can be trusted.</summary>
    [Key(0)] public string? identify;

    [Key(1)] public string? qrv_id;
    [Key(2)] public string? account_id;
    [Key(3)] public string? nickName;

    /// <summary>The icon of the player's skin, as a PNG file.</summary>
    [Key(4)] public byte[]? avatar;

    [Key(5)] public NetworkMsgWeapon? weaponCustomized;
    [Key(6)] public NetworkMsgTail? tailCustomized;
    [Key(7)] public List<NetworkMsgSkin>? skinsCustomized;
    [Key(8)] public NetworkMsgWeapon? helmetCustomized;
    [Key(9)] public NetworkMsgWeapon? capeCustomized;
    [Key(10)] public NetworkMsgSkin? deformationCustomized;

    /// <summary>Fills an empty profile with the local player's data.</summary>
    public void InitNetworkMsgPlayer()
    {
        identify = VEPlayerData.Identify;
        qrv_id = SocialManager.GetQrvId();
        account_id = SocialManager.GetAccountId();
        TakeChanges(LocalProfile.Describe());
    }

    /// <summary>Updates the local player's profile, and sends any changes to the other members.</summary>
    public void RefreshNetworkMsgPlayer()
    {
        if (TakeChanges(LocalProfile.Describe()) is { } delta)
            MsgPlayerRefresh.TriggerNetworkEvent(delta);
    }

    /// <summary>
    /// Copies all changes from a newer profile. Returns a profile with only those changes, or null if there are none.
    /// </summary>
    public NetworkMsgPlayerData? TakeChanges(NetworkMsgPlayerData newer)
    {
        var hasChanged = false;
        var delta = new NetworkMsgPlayerData
        {
            nickName = Take(ref nickName, newer.nickName, (a, b) => a != b),
            avatar = Take(ref avatar, newer.avatar, IsDifferentTextures),
            weaponCustomized = Take(ref weaponCustomized, newer.weaponCustomized, IsDifferentWeapons),
            helmetCustomized = Take(ref helmetCustomized, newer.helmetCustomized, IsDifferentWeapons),
            capeCustomized = Take(ref capeCustomized, newer.capeCustomized, IsDifferentWeapons),
            deformationCustomized = Take(ref deformationCustomized, newer.deformationCustomized, IsDifferentSkins),
            tailCustomized = Take(ref tailCustomized, newer.tailCustomized, IsDifferentTail),
            skinsCustomized = newer.skinsCustomized?.FindAll(IsNewSkin) is { Count: > 0 } skins ? skins : null,
        };
        skinsCustomized = newer.skinsCustomized;
        return hasChanged || delta.skinsCustomized != null ? delta : null;

        T? Take<T>(ref T? held, T? value, Func<T, T, bool> isDifferent) where T : class
        {
            if (value == null || held != null && !isDifferent(held, value))
                return null;
            hasChanged = true;
            held = value;
            return value;
        }
    }

    /// <summary>Removes items that exceed the size limits, because the other members would reject the whole profile.</summary>
    public void RemoveTooLarge()
    {
        avatar = avatar?.Length > MaxAvatarBytes ? null : avatar;
        tailCustomized = tailCustomized?.content?.Length > MaxTailLength ? null : tailCustomized;
        weaponCustomized = weaponCustomized?.bytes?.Length > MaxCraftedItemBytes ? null : weaponCustomized;
        helmetCustomized = helmetCustomized?.bytes?.Length > MaxCraftedItemBytes ? null : helmetCustomized;
        capeCustomized = capeCustomized?.bytes?.Length > MaxCraftedItemBytes ? null : capeCustomized;
        deformationCustomized = Fits(deformationCustomized, MaxCraftedItemBytes) ? deformationCustomized : null;
        skinsCustomized?.RemoveAll(skin => !Fits(skin, MaxSkinBytes));
    }

    public void Check()
    {
        string?[] texts = [identify, qrv_id, account_id, nickName];
        NetworkMsgWeapon?[] items = [weaponCustomized, helmetCustomized, capeCustomized];
        if (texts.Any(text => text?.Length > MaxTextLength) || tailCustomized?.content?.Length > MaxTailLength)
            throw new InvalidDataException("A text of the profile is too long.");
        if (avatar?.Length > MaxAvatarBytes || items.Any(item => item?.bytes?.Length > MaxCraftedItemBytes))
            throw new InvalidDataException("An item of the profile is too large.");
        if (skinsCustomized?.Count > MaxSkins || skinsCustomized?.Exists(skin => !Fits(skin, MaxSkinBytes)) == true
            || deformationCustomized != null && !Fits(deformationCustomized, MaxCraftedItemBytes))
        {
            throw new InvalidDataException("The profile's skins are too many, too large or incomplete.");
        }
        nickName = string.IsNullOrEmpty(nickName) ? null : VEWordFilter.FilterWord(nickName.ReplaceLineEndings(" "));
    }

    private static bool Fits(NetworkMsgSkin? skin, int maxBytes) =>
        skin is { mob.Length: <= MaxTextLength, name.Length: <= MaxTextLength, bytes: { } bytes } && bytes.Length <= maxBytes;

    private static bool IsDifferentTextures(byte[] a, byte[] b) => !a.SequenceEqual(b);

    private static bool IsDifferentWeapons(NetworkMsgWeapon a, NetworkMsgWeapon b) =>
        a.id != b.id || !a.bytes.AsSpan().SequenceEqual(b.bytes);

    private static bool IsDifferentSkins(NetworkMsgSkin a, NetworkMsgSkin b) =>
        a.mob != b.mob || a.name != b.name || IsDifferentTextures(a.bytes, b.bytes);

    private static bool IsDifferentTail(NetworkMsgTail a, NetworkMsgTail b) => a.id != b.id || a.content != b.content;

    private bool IsNewSkin(NetworkMsgSkin skin) => skinsCustomized?.TrueForAll(held => IsDifferentSkins(held, skin)) != false;
}

/// <summary>A weapon, a helmet or a cape that a player has crafted.</summary>
[MessagePackObject]
public sealed class NetworkMsgWeapon
{
    [Key(0)] public int id;

    /// <summary>The compressed data of the crafted item; null while it is empty.</summary>
    [Key(1)] public byte[]? bytes;
}

/// <summary>A tail that a player has put together.</summary>
[MessagePackObject]
public sealed class NetworkMsgTail
{
    [Key(0)] public int id;
    [Key(1)] public string? content;
}
