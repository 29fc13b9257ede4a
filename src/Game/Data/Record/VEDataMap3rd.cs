using MessagePack;

namespace Quorvanel;

/// <summary>One of the player's maps, as the list of them remembers it. The map itself lies in a folder of its own.</summary>
[MessagePackObject]
public sealed class VEDataMap3rd
{
    /// <summary>The class of games it is made for.</summary>
    [Key(0)] public string game = "";

    /// <summary>Also the name of its folder.</summary>
    [Key(1)] public string id = "";

    [Key(2)] public string name = "";
    [Key(3)] public bool sharing;
    [Key(4)] public DateTime updated;

    /// <summary>The first and the last cell with something in it.</summary>
    [Key(5)] public Vector3i min;
    [Key(6)] public Vector3i max;

    /// <summary>The first and the last cell that may be changed.</summary>
    [Key(7)] public Vector3i min_valid;
    [Key(8)] public Vector3i max_valid;

    /// <summary>What the rules of its game need to know of the map.</summary>
    [Key(9)] public string logic = "";

    [Key(10)] public bool night_mode;
    [Key(11)] public float night_light;

    /// <summary>1 for day, 2 for night, 3 for both in turn.</summary>
    [Key(12)] public int day_night;
}
