using MessagePack;

namespace Quorvanel;

/// <summary>
/// Everything the player owns and has chosen: the content of "data.dat" in the player's folder. The game reads and changes it
/// through <see cref="VEPlayerData"/>. If a file lacks members that are never null, <see cref="VEDataRepair"/> fills them in.
/// </summary>
[MessagePackObject]
public sealed class VEData
{
    /// <summary>The id by which other players know this player.</summary>
    [Key(0)] public string identify = null!;

    [Key(1)] public string name = null!;
    [Key(2)] public int points;
    [Key(3)] public int coins;

    /// <summary>The number of blank paintings. Hanging up a painting uses one.</summary>
    [Key(4)] public int paintings;

    [Key(5)] public bool reserved_5;
    [Key(6)] public bool reserved_6;

    /// <summary>The id of the texture pack in use.</summary>
    [Key(7)] public string atlas = null!;

    [Key(8)] public int weapon;
    [Key(9)] public bool weapon_enabled;
    [Key(10)] public List<string>? reserved_10;

    /// <summary>The player's own maps, in the order in which they were added.</summary>
    [Key(11)] public List<VEDataMap3rd>? maps;

    /// <summary>The ping of each region in milliseconds; -1 while it is being measured.</summary>
    [Key(12)] public Dictionary<string, int>? pings;

    /// <summary>Friends by id, until they are moved to the social data.</summary>
    [Key(13)] public Dictionary<string, VEDataFriend>? friends;

    /// <summary>The player's creatures by kind, in lower case.</summary>
    [Key(14)] public Dictionary<string, VEDataMob>? mobs;

    [Key(15)] public VEDataProfile profile = null!;
    [Key(16)] public VEDataItems items = null!;
    [Key(17)] public VEDataSettings settings = null!;
    [Key(18)] public string? cart;

    /// <summary>The workshop's authors whom the player follows, the latest at the end.</summary>
    [Key(19)] public List<VEDataFollowed>? followings;
}

/// <summary>The player's choices and possessions for one kind of creature.</summary>
[MessagePackObject]
public sealed class VEDataMob
{
    [Key(0)] public bool purchased;

    /// <summary>The chosen skin; null for the default one.</summary>
    [Key(1)] public string? skin;
}

/// <summary>An author of the workshop whom the player follows.</summary>
[MessagePackObject]
public sealed class VEDataFollowed
{
    [Key(0)] public string id = null!;
    [Key(1)] public string? name;
    [Key(2)] public DateTime followed_time;

    /// <summary>The identity of the author's server. Older versions have not stored it.</summary>
    [Key(3)] public string? server;

    [IgnoreMember] public Texture? icon;
}

/// <summary>A friend in the player's record, who is moved to the social data.</summary>
[MessagePackObject]
public sealed class VEDataFriend
{
    [Key(0)] public string? name;
    [Key(1)] public bool vip;
    [Key(2)] public DateTime created;
    [Key(3)] public DateTime updated;
}
