namespace Quorvanel;

/// <summary>
/// The maps that the signed-in player made or downloaded. Each has an entry in the player's record and a folder.
/// </summary>
public static class ThirdPartyMapsManager
{
    private const int Day = 1, Night = 2;

    /// <summary>An empty map is as high as the world if both of its sides are shorter than this number of blocks.</summary>
    private const int WideSide = 55;

    private const int WideHeight = 90;

    /// <summary>The maps whose files exist, the last added first.</summary>
    private static readonly List<ThirdPartyMapMeta> _maps = [];

    /// <summary>The icon of a map that has none, as JPEG.</summary>
    public static byte[] EmptyIconBytes => field ??= ClassesManager.IconMapEmpty is { } image ? Images.EncodeJpeg(image) : [];

    /// <summary>Lists the maps of the player who has just signed in. A player without a home gets one.</summary>
    public static IEnumerator<Wait> LoadMaps()
    {
        _maps.Clear();
        var hasMigrated = false;
        VEPlayerData.ProcessAllMaps(entry =>
        {
            hasMigrated |= MigrateSky(entry);
            var meta = new ThirdPartyMapMeta(entry);
            if (meta.IsValidThirdPartyMap())
                _maps.Add(meta);
        });
        if (VEPlayerData.HasRestoredRecord)
            AddForgottenMaps();
        if (hasMigrated)
            VEPlayerData.SavePlayerData(force_update: true);
        if (GetMapsCount(GameIds.Home) > 0)
            yield break;
        yield return VEPersistent.instance.StartTask(CreateMap(Day, GameIds.Home, template_name: null, map_name: null));
        // Save the new home's entry now: without it, what the player builds there would be lost in a crash.
        VEPlayerData.SavePlayerData(force_update: false);
    }

    /// <summary>
    /// Adds the maps that were made after the backup from which the record was restored. The record had their names and games.
    /// </summary>
    private static void AddForgottenMaps()
    {
        foreach (var folder in Directory.CreateDirectory(Path.Combine(VEPlayerData.SessionPath, "maps")).GetDirectories())
        {
            var entry = NewEntry(Day, GameIds.Home, name: null);
            entry.id = folder.Name;
            var meta = new ThirdPartyMapMeta(entry);
            if (GetMap(entry.id) != null || !meta.IsValidThirdPartyMap() || RecordFile.Read<Map>(meta.DataPath) is not { } map)
                continue;
            SetBounds(entry, map);
            VEPlayerData.AddMap(entry);
            _maps.Add(new ThirdPartyMapMeta(entry));
        }
        if (VEPlayerData.SavePlayerData(force_update: false))
            VEPlayerData.ForgetRestoredRecord();
    }

    /// <summary>Lets the player build within the outer columns of a map.</summary>
    private static void SetBounds(VEDataMap3rd entry, Map map)
    {
        var columns = Enumerable.Range(0, Map.SizeX * Map.SizeZ).Select(i => (X: i % Map.SizeX, Z: i / Map.SizeX))
            .Where(column => MapUtils.GetMaxY(map, column.X, column.Z) >= 0).DefaultIfEmpty().ToArray();
        entry.min = new Vector3i(columns.Min(column => column.X), 1, columns.Min(column => column.Z));
        entry.max = new Vector3i(columns.Max(column => column.X), Map.MaskY, columns.Max(column => column.Z));
        (entry.min_valid, entry.max_valid) = (entry.min + Vector3i.one, entry.max - Vector3i.one);
    }

    /// <summary>Returns the maps for a game; null if it has none.</summary>
    /// <param name="sort">Whether the maps are sorted by their last change, newest first.</param>
    public static ThirdPartyMapMeta[]? GetMaps(string gameId, bool sort)
    {
        var maps = _maps.Where(meta => meta.gameId == gameId);
        // Entries that were read from a file hold UTC, new ones local time.
        var listed = (sort ? maps.OrderByDescending(meta => meta.data.updated.ToUniversalTime()) : maps).ToArray();
        return listed.Length == 0 ? null : listed;
    }

    public static ThirdPartyMapMeta? GetMap(string? id) => _maps.Find(meta => meta.data.id == id);

    public static int GetMapsCount(string gameId) => _maps.Count(meta => meta.gameId == gameId);

    public static ThirdPartyMapMeta? GetNewlyCreatedMap(string game_id) => GetMaps(game_id, sort: true)?[0];

    /// <summary>Creates a map as a copy of a home template, or of the first template if there is none of that name.</summary>
    /// <param name="created">The callback that receives the new map, or null if its files could not be written.</param>
    public static IEnumerator<Wait> CreateMap(
        int day_night_mode, string game_id, string? template_name, string? map_name, Action<ThirdPartyMapMeta?>? created = null)
    {
        var template = ClassesManager.GetHomeTemplate(template_name) ?? ClassesManager.GetHomeTemplates().FirstOrDefault();
        var meta = template == null ? null : Copy(template, NewEntry(day_night_mode, game_id, map_name));
        created?.Invoke(meta);
        yield break;
    }

    /// <summary>
    /// Creates a flat map of grass between invisible walls, which count
    /// towards its size. Returns null if its files could not be written.
    /// </summary>
    public static ThirdPartyMapMeta? CreateMap(int day_night_mode, string game_id, int width, int depth, string? map_name)
    {
        var height = width < WideSide && depth < WideSide ? Map.SizeY : WideHeight;
        var entry = NewEntry(day_night_mode, game_id, map_name);
        entry.min = Vector3i.up;
        entry.max = new Vector3i(width, height, depth) - Vector3i.one;
        entry.min_valid = entry.min + Vector3i.one;
        entry.max_valid = entry.max - Vector3i.one;
        PlaceBanners(entry);
        return AddMap(entry, null, Records.EncodeLZ4(BuildFlatMap(entry)));
    }

    /// <summary>Stores a finished map. Returns null if its id is not a plain name or its files could not be written.</summary>
    /// <param name="icon_bytes">The map's icon as JPEG, if it has one.</param>
    /// <param name="bytes">The map, compressed with LZ4.</param>
    public static ThirdPartyMapMeta? AddMap(VEDataMap3rd entry, byte[]? icon_bytes, byte[] bytes)
    {
        if (!VEPath.IsPlainName(entry.id))
        {
            Log.Warning("A map was refused: its id can't be a file's name.");
            return null;
        }
        var meta = new ThirdPartyMapMeta(entry);
        var isWritten = TryFiles(entry, () =>
        {
            // The map comes last: if the disk is full, an earlier version stays as it is.
            VEPath.WriteBytes(meta.EncodedIconPath, meta.EncodeIcon(icon_bytes ?? EmptyIconBytes));
            VEPath.WriteBytes(meta.DataPath, bytes);
        });
        if (!isWritten)
        {
            DeleteRemains(entry.id);
            return null;
        }
        // Two entries with the same id would share a folder.
        _maps.RemoveAll(listed => listed.data.id == entry.id);
        VEPlayerData.RemoveMap(entry.id);
        _maps.Insert(0, meta);
        VEPlayerData.AddMap(entry);
        return meta;
    }

    /// <summary>Sets a map's game, name and sky, and saves them at once if any of them has changed.</summary>
    public static void ChangeMap(ThirdPartyMapMeta meta, string gameId, string name, int dayNightMode)
    {
        var entry = meta.data;
        if (entry.game == gameId && entry.name == name && entry.day_night == dayNightMode)
            return;
        entry.game = meta.gameId = gameId;
        entry.name = name;
        entry.day_night = dayNightMode;
        entry.updated = DateTime.Now;
        PlaceBanners(entry);
        VEPlayerData.SavePlayerData(force_update: true);
    }

    /// <summary>Removes a listed map with all its files.</summary>
    public static void DeleteMap(ThirdPartyMapMeta? meta)
    {
        if (meta == null || !_maps.Remove(meta))
            return;
        TryFiles(meta.data, () => AtomicFile.DeleteFolder(meta.ParentPath));
        VEPlayerData.RemoveMap(meta.data.id);
        // On a write-protected disk the map returns at the next start. This informs the player.
        VEPlayerData.SavePlayerData(force_update: false);
    }

    /// <summary>
    /// Deletes the files of a map that is not listed, because the game was stopped or the disk was full while it was added.
    /// </summary>
    public static void DeleteRemains(string id)
    {
        if (GetMap(id) != null || !VEPath.IsPlainName(id))
            return;
        var meta = new ThirdPartyMapMeta(new VEDataMap3rd { id = id });
        TryFiles(meta.data, () => AtomicFile.DeleteFolder(meta.ParentPath));
    }

    /// <summary>Sets the sky of a map whose entry only distinguishes day and night.</summary>
    /// <returns>Whether the entry was changed.</returns>
    public static bool MigrateSky(VEDataMap3rd entry)
    {
        if (entry.day_night >= Day)
            return false;
        entry.day_night = entry.night_mode ? Night : Day;
        return true;
    }

    private static VEDataMap3rd NewEntry(int dayNight, string gameId, string? name) => new()
    {
        game = gameId,
        id = Guid.NewGuid().ToString(),
        name = string.IsNullOrWhiteSpace(name) ? $"My map ({GetMapsCount(gameId) + 1})" : name,
        updated = DateTime.Now,
        day_night = dayNight,
    };

    /// <summary>Places banners on a map for two teams that has none yet: on the ground, in opposite corners.</summary>
    private static void PlaceBanners(VEDataMap3rd entry)
    {
        if (ClassesManager.GetMeta(entry.game) is not ClassMetaGame { hasTeamBanners: true } || !string.IsNullOrEmpty(entry.logic))
            return;
        var red = entry.min_valid + Vector3i.one;
        var blue = entry.max_valid - Vector3i.one;
        entry.logic = $"{new TeamBanners(red, blue with { y = red.y })}";
    }

    private static ThirdPartyMapMeta? Copy(HomeTemplateMapMeta template, VEDataMap3rd entry)
    {
        entry.min = template.rawMinBlock;
        entry.max = template.rawMaxBlock;
        entry.min_valid = template.FromRaw(template.allowedMinBlockRaw);
        entry.max_valid = template.FromRaw(template.allowedMaxBlockRaw);
        ThirdPartyMapMeta? meta = null;
        TryFiles(entry, () => meta = AddMap(entry, AtomicFile.Read(template.IconPath), File.ReadAllBytes(template.DataPath)));
        return meta;
    }

    private static Map BuildFlatMap(VEDataMap3rd entry)
    {
        var map = new Map { spawnPosition = new Vector3((entry.max.x + 1) * 0.5f, 3.5f, (entry.max.z + 1) * 0.5f) };
        Map.ExecuteForBlocks(entry.min, entry.max, (x, y, z) =>
        {
            var pos = new Vector3i(x, y, z);
            if (!(pos >= entry.min_valid && pos <= entry.max_valid))
                map.SetBlock(pos, new DataBlock(BlockId.Barrier));
            else if (y == entry.min_valid.y)
                map.SetBlock(pos, new DataBlock(BlockId.Grass));
        });
        return map;
    }

    private static bool TryFiles(VEDataMap3rd entry, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The files of the map {entry.id} could not be changed: {failure.Message}");
            return false;
        }
    }
}
