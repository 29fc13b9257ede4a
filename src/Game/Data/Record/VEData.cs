using MessagePack;

namespace Quorvanel;

/// <summary>
/// Everything the player owns and has chosen: the content of "data.dat" in his folder. The game reads and changes it through
/// <see cref="VEPlayerData"/>. Members that are never null are made so by <see cref="VEDataRepair"/> when a file lacks them.
/// </summary>
[MessagePackObject]
public sealed class VEData
{
    /// <summary>The id by which other players know him.</summary>
    [Key(0)] public string identify = null!;

    [Key(1)] public string name = null!;
    [Key(2)] public int points;
    [Key(3)] public int coins;

    /// <summary>Blank paintings; hanging up a painting takes one.</summary>
    [Key(4)] public int paintings;

    [Key(5)] public bool reserved_5;
    [Key(6)] public bool reserved_6;

    /// <summary>The id of the texture pack in use.</summary>
    [Key(7)] public string atlas = null!;

    [Key(8)] public int weapon;
    [Key(9)] public bool weapon_enabled;
    [Key(10)] public List<string>? reserved_10;

    /// <summary>His own maps, in the order in which they were added.</summary>
    [Key(11)] public List<VEDataMap3rd>? maps;

    /// <summary>Milliseconds by region; -1 while one is measured.</summary>
    [Key(12)] public Dictionary<string, int>? pings;

    /// <summary>Friends by id as earlier versions kept them, until they have moved to the social data.</summary>
    [Key(13)] public Dictionary<string, VEDataFriend>? friends;

    /// <summary>By the kind of creature, in lower case.</summary>
    [Key(14)] public Dictionary<string, VEDataMob>? mobs;

    [Key(15)] public VEDataProfile profile = null!;
    [Key(16)] public VEDataItems items = null!;
    [Key(17)] public VEDataSettings settings = null!;
    [Key(18)] public string? cart;

    /// <summary>Authors of the workshop, the one followed last at the end.</summary>
    [Key(19)] public List<VEDataFollowed>? followings;
}

/// <summary>What the player has of one kind of creature.</summary>
[MessagePackObject]
public sealed class VEDataMob
{
    [Key(0)] public bool purchased;

    /// <summary>Null for the kind's default skin.</summary>
    [Key(1)] public string? skin;
}

/// <summary>An author of the workshop whom the player follows.</summary>
[MessagePackObject]
public sealed class VEDataFollowed
{
    [Key(0)] public string id = null!;
    [Key(1)] public string? name;
    [Key(2)] public DateTime followed_time;

    [IgnoreMember] public Texture? icon;
}

/// <summary>A friend as earlier versions kept him.</summary>
[MessagePackObject]
public sealed class VEDataFriend
{
    [Key(0)] public string? name;
    [Key(1)] public bool vip;
    [Key(2)] public DateTime created;
    [Key(3)] public DateTime updated;
}
