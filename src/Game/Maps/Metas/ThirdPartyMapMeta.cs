namespace Quorvanel;

/// <summary>A map that a player made or downloaded.</summary>
public class ThirdPartyMapMeta : MapMetaCraftable
{
    /// <summary>The maximum age of an icon compared with its map. An older icon is outdated and not shown.</summary>
    private static readonly TimeSpan _maxIconAge = TimeSpan.FromSeconds(2);

    public ThirdPartyMapMeta(VEDataMap3rd data) : base(data.game, data.id, data.min, data.max)
    {
        this.data = data;
        allowedMinBlock = data.min_valid;
        allowedMaxBlock = data.max_valid;
    }

    /// <summary>The map's entry in the player's record. Changes to it are saved with the record.</summary>
    public readonly VEDataMap3rd data;

    public string ParentPath => Path.Combine(VEPlayerData.SessionPath, "maps", data.id);

    public override Vector3i Dimension => allowedMaxBlock - allowedMinBlock + Vector3i.one;

    public override bool IsBuiltIn => false;

    public override string IconPath => Path.Combine(ParentPath, "icon.jpg");

    public override string DataPath => Path.Combine(ParentPath, "data.bin");

    /// <summary>The path of the map's icon, stored with the time at which it was taken.</summary>
    public string EncodedIconPath => Path.Combine(ParentPath, "map.meta");

    public override string? LogicText
    {
        get => data.logic;
        set
        {
            data.logic = value ?? "";
            VEPlayerData.SavePlayerData(force_update: true);
        }
    }

    public override int DayNightMode => data.day_night;

    /// <summary>Whether the map's files exist.</summary>
    public bool IsValidThirdPartyMap() =>
        VEPath.IsPlainName(data.id) && (File.Exists(EncodedIconPath) || File.Exists(IconPath)) && File.Exists(DataPath);

    public bool IsValidPlayerStandPosition(Vector3 position) =>
        position + new Vector3(0, 0.5f, 0) >= allowedMinBlock && position <= allowedMaxBlock + Vector3i.one;

    /// <summary>
    /// Whether a player outside of the editable region is only leaning on its fence, or swimming in a pond below it.
    /// </summary>
    public bool IsAtEdgeOfRegion(Vector3 position)
    {
        var beyond = position - Vector3.Clamp(position, allowedMinBlock, allowedMaxBlock + Vector3i.one);
        return IsValidPosition(position) && beyond.Y <= 0 && MathF.Abs(beyond.X) < 0.5f && MathF.Abs(beyond.Z) < 0.5f;
    }

    /// <summary>
    /// Returns the spawn point for a player whose saved position is outside the editable region: high above its middle.
    /// </summary>
    public Vector3 GetCorrectSpawnPosition() => new(
        (allowedMinBlock.x + allowedMaxBlock.x) * 0.5f, allowedMaxBlock.y - 3, (allowedMinBlock.z + allowedMaxBlock.z) * 0.5f);

    /// <summary>Loads <see cref="MapMetaLocal.icon"/>, or the placeholder if it can't be read.</summary>
    public override IEnumerator<Wait> DoLoadIcon()
    {
        for (var loading = DoLoadIcon(() => ReadEncodedIcon() ?? ReadOldIcon()); loading.MoveNext();)
            yield return loading.Current;
        icon ??= ClassesManager.IconMapEmpty;
    }

    /// <summary>Returns the content of the file at <see cref="EncodedIconPath"/>.</summary>
    public byte[] EncodeIcon(byte[] jpeg) =>
        Records.EncodeLZ4(new NetworkMsgSkin { mob = DateTime.Now.ToLongTimeString(), name = data.id, bytes = jpeg });

    private Texture? ReadEncodedIcon() =>
        AtomicFile.Read(EncodedIconPath) is { } bytes && Records.TryDecode<NetworkMsgSkin>(bytes, EncodedIconPath, out var record)
            ? VETexture.TextureFromBytes(record.bytes)
            : null;

    /// <summary>
    /// Reads an icon that was stored without a time. It may be older than the map.
    /// </summary>
    private Texture? ReadOldIcon()
    {
        if (!File.Exists(IconPath) || !File.Exists(DataPath))
            return null;
        var taken = File.GetLastWriteTimeUtc(IconPath);
        var isCurrent = File.GetLastWriteTimeUtc(DataPath) - taken <= _maxIconAge
            || data.updated.Kind != DateTimeKind.Local && data.updated - taken <= _maxIconAge
            || data.updated.Kind != DateTimeKind.Utc && data.updated - taken.ToLocalTime() <= _maxIconAge;
        return isCurrent ? VETexture.TextureFromFile(IconPath) : null;
    }
}
