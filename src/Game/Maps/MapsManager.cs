using System.Diagnostics.CodeAnalysis;

namespace Quorvanel;

/// <summary>Holds the loaded maps, at most one of which is shown. It outlives all scenes.</summary>
public sealed class MapsManager : VEComponent
{
    /// <summary>The share of a map's progress bar that stands for reading its file.</summary>
    private const float ProgressAfterReading = 0.3f;

    /// <summary>The loaded maps by <see cref="MapMeta.gameMapKey"/>.</summary>
    private readonly Dictionary<string, MapManager> _mapManagers = [];

    private static readonly Dictionary<Texture, Material> _furnitureMaterials = [];

    public static MapsManager instance => VEPersistent.GetManager(ref field);

    /// <summary>The map that is shown; null if there is none.</summary>
    public static MapManager? activedMapManager
    {
        get => field is { IsDestroyed: false } manager ? manager : null;
        private set => field = value;
    }

    public static Map? activedMap => activedMapManager?.map;

    /// <summary>Loads a map from its file. After an error, <see cref="GetMap(MapMeta)"/> returns null.</summary>
    /// <param name="meta">The map's description. A map that is loaded already is not loaded again.</param>
    /// <param name="progress">The callback for the progress, from 0 to 1.</param>
    public IEnumerator<Wait> DoLoadMap(MapMetaLocal meta, Action<float>? progress = null)
    {
        if (GetMap(meta) == null)
        {
            var isPlayersFile = meta is ThirdPartyMapMeta && File.Exists(meta.DataPath);
            // Maps that players change are saved often, so they are compressed with the faster LZ4; all others with LZMA.
            var reading = Task.Run(() => meta is MapMetaCraftable
                ? RecordFile.Read<Map>(meta.DataPath)
                : RecordFile.ReadLZMA<Map>(meta.DataPath));
            yield return Wait.For(reading);
            if (isPlayersFile && reading.Result == null)
                PlayerFile.ReportUnreadable(meta.DataPath);
            progress?.Invoke(ProgressAfterReading);
            if (reading.Result is not { } map)
                yield break;
            yield return StartTask(DoLoadRemoteMap(meta, map,
                progress == null ? null : share => progress(ProgressAfterReading + (1 - ProgressAfterReading) * share)));
        }
        progress?.Invoke(1);
    }

    /// <summary>Loads a map that another player sent. If it can't be read, no such map is loaded afterwards.</summary>
    public IEnumerator<Wait> DoLoadRemoteMap(
        MapMetaRemote meta, byte[]? bytes, CompressAlgorithm algorithm, Action<float>? progress = null)
    {
        var map = GetMap(meta)?.map;
        if (map == null && bytes != null)
        {
            var decoding = Task.Run(() => Decode(meta, bytes, algorithm));
            yield return Wait.For(decoding);
            map = decoding.Result;
        }
        if (map != null)
            yield return StartTask(DoLoadRemoteMap(meta, map, progress));
    }

    /// <summary>Adds a map that was read or generated elsewhere.</summary>
    public IEnumerator<Wait> DoLoadRemoteMap(MapMeta meta, Map map, Action<float>? progress = null)
    {
        if (GetMap(meta) != null)
        {
            progress?.Invoke(1);
            yield break;
        }
        var manager = Transform.CreateChild<MapManager>(meta.mapName);
        manager.map = map;
        manager.meta = meta;
        manager.isShown = false;
        _mapManagers.Add(meta.gameMapKey, manager);
        yield return StartTask(manager.LoadMapFromSerialize(progress));
    }

    public MapManager? GetMap(MapMeta meta) => GetMap(meta.gameMapKey);

    public MapManager? GetMap(string key) => _mapManagers.GetValueOrDefault(key);

    /// <summary>Shows a loaded map, which becomes the world that all players, creatures and blocks belong to.</summary>
    public MapManager? ShowMap(MapMeta meta) => ShowMap(meta.gameMapKey);

    public MapManager? ShowMap(string key) => GetMap(key) is { } manager ? ShowMap(manager) : null;

    public MapManager ShowMap(MapManager manager)
    {
        manager.isShown = true;
        SkysManager.Instance.ShowSkyBox(manager.meta!.DayNightMode, manager.meta);
        return activedMapManager = manager;
    }

    public MapManager? HideMap(MapMeta meta) => HideMap(meta.gameMapKey);

    public MapManager? HideMap(string key) => GetMap(key) is { } manager ? HideMap(manager) : null;

    public MapManager HideMap(MapManager manager)
    {
        manager.isShown = false;
        if (activedMapManager == manager)
        {
            activedMapManager = null;
            SkysManager.Instance.HideClouds();
        }
        return manager;
    }

    /// <summary>Unloads a map. Its changes must have been saved.</summary>
    public void DestroyMap(MapMeta meta) => DestroyMap(meta.gameMapKey);

    public void DestroyMap(string key)
    {
        if (GetMap(key) is { } manager)
            DestroyMap(manager);
    }

    public void DestroyMap(MapManager manager)
    {
        if (manager.IsDestroyed)
            return;
        _mapManagers.Remove(manager.meta!.gameMapKey);
        manager.GameObject.Destroy();
    }

    /// <summary>
    /// Updates the artifacts in the file of one of the player's maps to their present versions. To be run before the map is
    /// opened or sent. A file that can't be read or written stays as it is.
    /// </summary>
    public static IEnumerator<Wait> RefreshMapData(ThirdPartyMapMeta meta)
    {
        if (ItemArtifactsManager.Artifacts.Count == 0)
            yield break;
        var reading = Task.Run(() => Decode(meta, AtomicFile.Read(meta.DataPath) ?? [], CompressAlgorithm.LZ4));
        yield return Wait.For(reading);
        if (reading is { IsCompletedSuccessfully: true, Result: { } map } && map.RefreshArtifacts())
            yield return Wait.For(RecordFile.WriteLater(meta.DataPath, map));
    }

    /// <summary>Returns the material that all decorations with the same texture share.</summary>
    [return: NotNullIfNotNull(nameof(texture))]
    public static Material? GetFurnitureMaterial(Texture? texture)
    {
        if (texture == null)
            return null;
        var shader = Resources.Shader("AtlasMaterials/Decoration")!;
        if (!_furnitureMaterials.TryGetValue(texture, out var material))
            _furnitureMaterials[texture] = material = new Material(shader) { Texture = texture };
        return material;
    }

    private static Map? Decode(MapMeta meta, byte[] bytes, CompressAlgorithm algorithm)
    {
        try
        {
            return algorithm switch
            {
                CompressAlgorithm.LZ4 => Records.Decode<Map>(bytes),
                CompressAlgorithm.LZMA => Records.DecodeLZMA<Map>(bytes),
                _ => throw new InvalidDataException($"There is no compression algorithm {algorithm}."),
            };
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"The map {meta.mapName} was refused: {failure.Message}");
            return null;
        }
    }
}
