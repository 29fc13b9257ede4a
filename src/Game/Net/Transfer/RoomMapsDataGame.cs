using MessagePack;

namespace Quorvanel;

/// <summary>
/// The maps of a game room: the waiting room, which is one of the creator's homes, and the map of the rounds, if the game has
/// one. For built-in maps only the name is sent.
/// </summary>
[MessagePackObject]
public sealed class RoomMapsDataGame : ICheckedRecord
{
    /// <summary>The name of the file in the room's folder on the server.</summary>
    public const string ObjectName = "server.dat";

    [Key(0)] public string home_name = "";
    [Key(1)] public int home_day_night_mode;
    [Key(2)] public byte[]? home_data;
    [Key(3)] public Vector3i home_min_block;
    [Key(4)] public Vector3i home_max_block;
    [Key(5)] public string? game_id;
    [Key(6)] public string? game_name;
    [Key(7)] public int game_day_night_mode;
    [Key(8)] public byte[]? game_data;
    [Key(9)] public Vector3i game_min_block;
    [Key(10)] public Vector3i game_max_block;
    [Key(11)] public string? game_logic;

    /// <summary>Compresses the maps that were chosen for a new room. Returns null if one of them can't be read.</summary>
    public static RoomMapsDataGame? CreateRoomMapsDataGame(RoomPlan plan)
    {
        if (plan.Home is not { } home || PlayerFile.TryReadBytes(home.DataPath) is not { } homeFile)
            return null;
        var maps = new RoomMapsDataGame
        {
            home_name = home.mapName,
            home_day_night_mode = home.DayNightMode,
            home_data = homeFile,
            home_min_block = home.minBlock,
            home_max_block = home.maxBlock,
            game_id = plan.Game.id,
            game_name = plan.Map?.mapName,
        };
        if (plan.Map is not ThirdPartyMapMeta own)
            return maps;
        maps.game_day_night_mode = own.DayNightMode;
        maps.game_data = PlayerFile.TryReadBytes(own.DataPath);
        maps.game_min_block = own.minBlock;
        maps.game_max_block = own.maxBlock;
        maps.game_logic = own.data.logic;
        return maps.game_data == null ? null : maps;
    }

    /// <summary>
    /// Loads the maps invisibly, and passes them to the room's logic. If one can't be read, the logic does not get it.
    /// </summary>
    /// <param name="logic">The logic of the room.</param>
    /// <param name="progress">Callback that gets the progress, from 0 to 1.</param>
    public IEnumerator<Wait> BuildHomeAndGameMaps(LogicBase logic, Action<float> progress)
    {
        var maps = MapsManager.instance;
        var home = DescribeHome();
        yield return RoomTasks.Start(Load(home, home_data, share => progress(share / 2)));
        if (maps.GetMap(home) is not { } homeMap)
            yield break;
        SafeSpawn.Ensure(homeMap);
        logic.SetHomeMap(homeMap);
        if (string.IsNullOrEmpty(game_name))
            yield break;

        var game = DescribeGameMap(game_name);
        yield return RoomTasks.Start(Load(game, game_data, share => progress(0.5f + share / 2)));
        if (maps.GetMap(game) is not { } gameMap)
            yield break;
        if (game is MapMetaRemote)
            SafeSpawn.Ensure(gameMap);
        if (!logic.SetGameMap(gameMap))
            yield break;
        // The map is shown for a frame, because hidden maps don't build the meshes of blocks that the game has changed.
        gameMap.isShown = true;
        yield return Wait.Frame;
        yield return Wait.EndOfFrame;
        gameMap.isShown = false;
    }

    public void Check()
    {
        RoomMaps.Check(home_name, home_day_night_mode, null, home_min_block, home_max_block);
        if (!string.IsNullOrEmpty(game_name))
            RoomMaps.Check(game_name, game_day_night_mode, game_logic, game_min_block, game_max_block);
        if (game_name == home_name)
            throw new InvalidDataException("Both maps have the same name.");
    }

    private static IEnumerator<Wait> Load(MapMeta meta, byte[]? data, Action<float> progress) =>
        RoomMaps.Load(meta, meta is MapMetaLocal builtIn
            ? MapsManager.instance.DoLoadMap(builtIn, progress)
            : MapsManager.instance.DoLoadRemoteMap((MapMetaRemote)meta, data, CompressAlgorithm.LZ4, progress));

    private MapMetaRemote DescribeHome() => new(home_name)
    {
        sun_night_mode = home_day_night_mode,
        minBlock = home_min_block,
        maxBlock = home_max_block,
    };

    private MapMeta DescribeGameMap(string name) =>
        (MapMeta?)ClassesManager.GetMapMeta(game_id ?? "", name) ?? new MapMetaRemote(name)
        {
            game = game_id ?? "",
            sun_night_mode = game_day_night_mode,
            minBlock = game_min_block,
            maxBlock = game_max_block,
            logicProperties = game_logic ?? "",
        };
}
