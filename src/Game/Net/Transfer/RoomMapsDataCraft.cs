using MessagePack;

namespace Quorvanel;

/// <summary>The map of a crafting room, which belongs to the room's creator, and on which all members build.</summary>
[MessagePackObject]
public sealed record RoomMapsDataCraft : ICheckedRecord
{
    [Key(0)] public string? game_id;
    [Key(1)] public string name = "";
    [Key(2)] public int day_night_mode;
    [Key(3)] public byte[]? data;
    [Key(4)] public Vector3i min_block;
    [Key(5)] public Vector3i max_block;

    /// <summary>The first and the last cell that players may change.</summary>
    [Key(6)] public Vector3i min_block_valid;
    [Key(7)] public Vector3i max_block_valid;

    [Key(8)] public string? logic;

    /// <summary>
    /// The position where new members appear, which is the creator's. If it lies below the world, they appear at the map's spawn.
    /// </summary>
    [Key(9)] public Vector3 owner_position;

    /// <summary>
    /// The creator's own map, from which this was made. It is null for all others, since only the creator saves the map.
    /// </summary>
    [IgnoreMember] public ThirdPartyMapMeta? Original { get; private init; }

    /// <summary>
    /// Compresses the map that was chosen for a new room. Returns null if it does not belong to the player, or can't be read.
    /// </summary>
    public static RoomMapsDataCraft? CreateRoomMapsDataCraft(MapMetaLocal? map) =>
        map is ThirdPartyMapMeta own && PlayerFile.TryReadBytes(own.DataPath) is { } file
            ? new RoomMapsDataCraft
            {
                game_id = own.gameId,
                name = own.mapName,
                day_night_mode = own.DayNightMode,
                data = file,
                min_block = own.minBlock,
                max_block = own.maxBlock,
                min_block_valid = own.allowedMinBlock,
                max_block_valid = own.allowedMaxBlock,
                logic = own.data.logic,
                owner_position = -Vector3.UnitY,
                Original = own,
            }
            : null;

    /// <summary>Loads the map and passes it to the room's logic. If the map can't be read, the logic gets none.</summary>
    /// <param name="rules">The logic of the room.</param>
    /// <param name="progress">Callback that gets the progress, from 0 to 1.</param>
    public IEnumerator<Wait> BuildCraftedMap(LogicBase rules, Action<float> progress)
    {
        var meta = new MapMetaRemoteCraftable(name)
        {
            game = game_id ?? "",
            sun_night_mode = day_night_mode,
            minBlock = min_block,
            maxBlock = max_block,
            allowedMinBlock = min_block_valid,
            allowedMaxBlock = max_block_valid,
            logicProperties = logic ?? "",
            original = Original,
        };
        var maps = MapsManager.instance;
        yield return RoomTasks.Start(RoomMaps.Load(meta, maps.DoLoadRemoteMap(meta, data, CompressAlgorithm.LZ4, progress)));
        if (maps.GetMap(meta) is { } map)
            rules.SetCraftingMap(map);
    }

    public void Check()
    {
        RoomMaps.Check(name, day_night_mode, logic, min_block, max_block, min_block_valid, max_block_valid);
        if (!(owner_position >= min_block && owner_position <= max_block + Vector3i.one))
            owner_position = -Vector3.UnitY;
    }
}
