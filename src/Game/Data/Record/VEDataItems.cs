using MessagePack;

namespace Quorvanel;

/// <summary>The items that the player owns, with their numbers. <see cref="VEPlayerData.Items"/> creates the keys.</summary>
[MessagePackObject]
public sealed class VEDataItems
{
    [Key(0)] public Dictionary<string, bool>? atlas;
    [Key(1)] public Dictionary<byte, bool>? albums;
    [Key(2)] public Dictionary<int, bool>? armors;
    [Key(3)] public Dictionary<string, int>? blocks;

    /// <summary>Furniture that was bought by the piece. It is refunded in coins.</summary>
    [Key(4)] public Dictionary<int, int>? furnitures;

    [Key(5)] public Dictionary<string, bool>? guns;
    [Key(6)] public Dictionary<int, int>? timers;
    [Key(7)] public Dictionary<string, bool>? humans;
    [Key(8)] public Dictionary<string, bool>? pets;
    [Key(9)] public Dictionary<int, int>? weapons;
    [Key(10)] public Dictionary<int, VEDataWeapon3rd>? weapons_3rd;

    /// <summary>Flags and counters for all items without a dictionary of their own.</summary>
    [Key(11)] public Dictionary<string, bool>? others_bool;
    [Key(12)] public Dictionary<string, int>? others_int;

    /// <summary>The time when each of the player's own skins was last changed.</summary>
    [Key(13)] public Dictionary<string, DateTime>? skins_3rd;
}

/// <summary>A crafted weapon. The list is kept in the record, but not used.</summary>
[MessagePackObject]
public sealed class VEDataWeapon3rd
{
    [Key(0)] public string? name;
    [Key(1)] public bool sharing;
}
