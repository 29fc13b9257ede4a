using MessagePack;

namespace Quorvanel;

/// <summary>The entry for one of the player's maps. The map itself is stored in a folder of its own.</summary>
[MessagePackObject]
public sealed class VEDataMap3rd
{
    /// <summary>The id of the game that the map is made for.</summary>
    [Key(0)] public string game = "";

    /// <summary>The map's id, which is also its folder's name.</summary>
    [Key(1)] public string id = "";

    [Key(2)] public string name = "";
    [Key(3)] public bool sharing;
    [Key(4)] public DateTime updated;

    /// <summary>The corners of the box that contains all blocks of the map.</summary>
    [Key(5)] public Vector3i min;
    [Key(6)] public Vector3i max;

    /// <summary>The corners of the box in which blocks can be changed.</summary>
    [Key(7)] public Vector3i min_valid;
    [Key(8)] public Vector3i max_valid;

    /// <summary>The settings for the rules of the map's game, as text.</summary>
    [Key(9)] public string logic = "";

    [Key(10)] public bool night_mode;
    [Key(11)] public float night_light;

    /// <summary>The map's sky: 1 for day, 2 for night, 3 for both in turn.</summary>
    [Key(12)] public int day_night;

    public VEDataMap3rd Copy() => (VEDataMap3rd)MemberwiseClone();
}
