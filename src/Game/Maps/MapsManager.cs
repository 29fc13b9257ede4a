namespace Quorvanel;

/// <summary>Keeps the loaded maps, at most one of which is shown. It outlives all scenes.</summary>
public sealed class MapsManager : VEComponent
{
    /// <summary>Reading a file is this share of loading its map.</summary>
    private const float ProgressAfterReading = 0.3f;

    private static MapsManager? _instance;
    private static MapManager? _activedMapManager;

    /// <summary>By the key in their description.</summary>
    private readonly Dictionary<string, MapManager> _mapManagers = [];

    public static MapsManager instance => _instance is { IsDestroyed: false }
        ? _instance
        : _instance = VEPersistent.instance.CreateChild<MapsManager>("MapsManager");

    /// <summary>The one that is shown; null while there is none.</summary>
    public static MapManager? activedMapManager
    {
        get => _activedMapManager is { IsDestroyed: false } manager ? manager : null;
        private set => _activedMapManager = value;
    }

    public static Map? activedMap => activedMapManager?.map;

    /// <summary>
    /// Loads a map from its file. Without a readable one it is missing afterwards.
    /// </summary>
    /// <param name="meta">Nothing is done when it is loaded already.</param>
    /// <param name="progress">Is told how far it is, from 0 to 1.</param>
    public IEnumerator<Wait> DoLoadMap(MapMetaLocal meta, Action<float>? progress = null)
    {
        if (GetMap(meta) == null)
        {
            var isPlayersFile = meta is ThirdPartyMapMeta && File.Exists(meta.DataPath);
            // Maps that players change are saved often, the others are read more often than written.
            var reading = Task.Run(() => meta is MapMetaCraftable
                ? RecordFile.Read<Map>(meta.DataPath)
                : RecordFile.ReadLZMA<Map>(meta.DataPath));
            yield return Wait.For(reading);
            if (isPlayersFile && reading.Result == null)
                PlayerFile.TellUnread(meta.DataPath);
            if (reading.Result is not { } map)
                yield break;
            progress?.Invoke(ProgressAfterReading);
            yield return StartTask(DoLoadRemoteMap(meta, map,
                progress == null ? null : share => progress(ProgressAfterReading + (1 - ProgressAfterReading) * share)));
        }
        progress?.Invoke(1);
    }

    /// <summary>Takes in a map that was read or made elsewhere.</summary>
    public IEnumerator<Wait> DoLoadRemoteMap(MapMeta meta, Map map, Action<float>? progress = null)
    {
        if (GetMap(meta) != null)
            yield break;
        var manager = Transform.CreateChild<MapManager>(meta.mapName);
        manager.InitVEComponent();
        manager.map = map;
        manager.meta = meta;
        manager.isShown = false;
        _mapManagers.Add(meta.gameMapKey, manager);
        yield return StartTask(manager.LoadMapFromSerialize(progress));
    }

    public MapManager? GetMap(MapMeta meta) => GetMap(meta.gameMapKey);

    public MapManager? GetMap(string key) => _mapManagers.GetValueOrDefault(key);

    /// <summary>Shows a loaded map, which everything that happens in the world then happens in.</summary>
    public MapManager? ShowMap(MapMeta meta)
    {
        if (GetMap(meta) is not { } manager)
            return null;
        manager.isShown = true;
        SkysManager.Instance.ShowSkyBox(meta is ThirdPartyMapMeta own ? own.data.day_night : 1, meta);
        return activedMapManager = manager;
    }

    public MapManager? HideMap(MapMeta meta)
    {
        if (GetMap(meta) is not { } manager)
            return null;
        manager.isShown = false;
        Leave(manager);
        return manager;
    }

    /// <summary>Takes a map out of the memory. What was changed in it must have been saved.</summary>
    public void DestroyMap(MapMeta meta)
    {
        if (!_mapManagers.Remove(meta.gameMapKey, out var manager))
            return;
        Leave(manager);
        manager.GameObject.Destroy();
    }

    private static void Leave(MapManager manager)
    {
        if (activedMapManager != manager)
            return;
        activedMapManager = null;
        SkysManager.Instance.HideClouds();
    }
}
