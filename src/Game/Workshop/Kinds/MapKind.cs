using System.Security.Cryptography;

namespace Quorvanel;

/// <summary>Maps, which are shared as their entry in the player's list and their data.</summary>
internal sealed class MapKind : IWorkshopKind
{
    private const int MaxNameLength = 128, MaxLogicLength = 1 << 10, MaxDayNightMode = 3;

    private static readonly Vector3i _lastCell = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    public IWorkshopCreation? Find(string id) => ThirdPartyMapsManager.GetMap(id) is { } meta ? new Creation(meta) : null;

    public IWorkshopContent? Read(byte[] bytes, string name)
    {
        const string source = "A map of the workshop";
        if (!Records.TryDecode<WorkshopBytesArray>(bytes, source, out var files) || files is not { meta: { } meta, bytes: { } map })
            return null;
        // Validate everything before the purchase, so that players can open the maps they pay for.
        if (!Records.TryDecode<VEDataMap3rd>(meta, source, out var entry) || !IsSound(entry)
            || !Records.TryDecode<Map>(map, source, out var decoded))
        {
            return null;
        }
        ThirdPartyMapsManager.MigrateSky(entry);
        // The buyer knows the map by this name. Its own is often the one that the game gave it.
        entry.name = name;
        return new Content(entry, map, FingerprintOf(decoded, entry));
    }

    public void DeleteRemains(string id) => ThirdPartyMapsManager.DeleteRemains(id);

    /// <summary>
    /// Returns a hash of the map without the player's last position, which is saved after each visit, and one of its settings.
    /// </summary>
    private static string FingerprintOf(Map map, VEDataMap3rd entry)
    {
        map.spawnPosition = default;
        map.spawnForward = default;
        var settings = new VEDataMap3rd
        {
            name = entry.name, game = entry.game, day_night = entry.day_night, logic = entry.logic ?? "",
        };
        return HashOf(map) + HashOf(settings);

        static string HashOf<T>(T record) => Convert.ToHexString(SHA256.HashData(Records.Encode(record)));
    }

    private static bool IsSound(VEDataMap3rd entry)
    {
        Vector3i[] corners = [entry.min, entry.max, entry.min_valid, entry.max_valid];
        return VEPath.IsPlainName(entry.id) && entry.name is { Length: <= MaxNameLength }
            && entry.logic is null or { Length: <= MaxLogicLength } && entry.day_night is >= 0 and <= MaxDayNightMode
            && ClassesManager.GetMeta(entry.game) is ClassMetaVisible
            && corners.All(corner => corner >= Vector3i.zero && corner <= _lastCell)
            && entry.min <= entry.max && entry.min_valid <= entry.max_valid;
    }

    private sealed class Creation(ThirdPartyMapMeta map) : IWorkshopCreation
    {
        public Texture? Icon => map.icon;
        public DateTime Updated => map.data.updated;

        public IEnumerator<Wait> LoadIcon() => map.DoLoadIcon();

        public Task<string> GetFingerprint() =>
            Task.Run(() => RecordFile.Read<Map>(map.DataPath) is { } decoded ? FingerprintOf(decoded, map.data) : "");

        public Task<byte[]?> Export()
        {
            var entry = Records.EncodeLZ4(map.data);
            return Task.Run(() => PlayerFile.TryReadBytes(map.DataPath) is { } bytes
                ? Records.Encode(new WorkshopBytesArray { meta = entry, bytes = bytes })
                : null);
        }

        public void Delete() => ThirdPartyMapsManager.DeleteMap(map);
    }

    private sealed class Content(VEDataMap3rd entry, byte[] map, string fingerprint) : IWorkshopContent
    {
        private const int IconWidth = 16, IconHeight = 9;

        public string Fingerprint => fingerprint;

        /// <summary>
        /// Returns the map's own id if neither a listed map nor a folder has
        /// it. Maps that could not be read have a folder, but are not listed.
        /// </summary>
        public string ChooseId(string documentId) =>
            ThirdPartyMapsManager.GetMap(entry.id) == null && !Directory.Exists(new ThirdPartyMapMeta(entry).ParentPath)
                ? entry.id
                : Guid.NewGuid().ToString();

        public bool Install(Texture icon, string id)
        {
            // The player can change the copy's settings, but not the document that others have shared.
            var copy = entry.Copy();
            copy.id = id;
            copy.logic ??= "";
            var hasShapeOfIcon = Math.Abs(icon.Width * IconHeight - icon.Height * IconWidth) <= IconWidth;
            return ThirdPartyMapsManager.AddMap(copy, hasShapeOfIcon ? Images.EncodeJpeg(icon) : null, map) != null;
        }
    }
}
