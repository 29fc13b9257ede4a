using System.Globalization;
using System.Text.Json;

namespace Quorvanel;

public static partial class VEPlayerDataGenerator
{
    private const int MaxTextBytes = 16 << 20;

    private static void MigrateFriends(string path, Dictionary<string, VEDataFriend> friends)
    {
        var folder = Path.Combine(Folders.Data, "Friends");
        var stored = TryRead(Path.Combine(folder, "friends.dat"), file => Records.Decode<FriendDatas>(File.ReadAllBytes(file)));
        foreach (var friend in stored?.friends ?? [])
        {
            if (!VEPath.IsPlainName(friend?.identify) || friends.ContainsKey(friend.identify))
                continue;
            Copy(Path.Combine(folder, "Icons", friend.identify), Path.Combine(path, "friends_icons", $"{friend.identify}.png"));
            friends[friend.identify] = new VEDataFriend
            {
                name = friend.nickName,
                vip = friend.isVip,
                created = friend.createdTime,
                updated = friend.updatedTime,
            };
        }
    }

    private static void MigrateMobs(string path, Dictionary<string, VEDataMob> mobs)
    {
        var folder = Path.Combine(Folders.Data, "CustomizedPlayerSkins");
        foreach (var kind in ItemMobsManager.Metas.Select(meta => meta.mobName))
        {
            var key = kind.ToLowerInvariant();
            mobs[key] = new VEDataMob { purchased = IsOn($"Available_{kind}"), skin = Preferences.Get($"SK_{kind}", "") };
            foreach (var skin in FindImages(Path.Combine(folder, kind)))
            {
                var name = Path.GetFileName(skin);
                Copy(skin, Path.Combine(path, "skins", key, name));
                Copy(Path.Combine(folder, $"{kind}_Icons", name), Path.Combine(path, "skins_icons", key, name));
            }
        }
    }

    private static void MigrateTails(Dictionary<int, string?> tails)
    {
        foreach (var entry in ReadList(Path.Combine(Folders.Data, "Tails", "tails.info")))
        {
            if (int.TryParse(TextOf(entry, "id"), out var id) && int.TryParse(TextOf(entry, "plane"), out var plane)
                && float.TryParse(TextOf(entry, "scale"), out var scale) && float.IsFinite(scale))
            {
                tails.TryAdd(id, $"{plane},{scale.ToString("G7", CultureInfo.InvariantCulture)},{TextOf(entry, "tails")}");
            }
        }
    }

    /// <summary>They were flat pictures, and become voxels.</summary>
    private static void MigrateCraftedWeapons(string path, Dictionary<int, int> weapons)
    {
        foreach (var image in FindImages(Path.Combine(Folders.Data, "CustomizedWeapons")))
        {
            // A number of the game's own weapons would never lead to this one.
            if (!int.TryParse(Path.GetFileNameWithoutExtension(image), NumberStyles.None, null, out var id)
                || ItemWeaponsManager.GetWeapon(id).id == id
                || TryRead(image, file => VETexture.TextureFromBytes(File.ReadAllBytes(file))) is not { } texture)
            {
                continue;
            }
            if (Preferences.Get(CountKey(id), 0) is > 0 and var count)
                weapons[id] = count;
            var files = new CraftedFiles(Path.Combine(path, "weapons"), id);
            Copy(image, files.IconPath);
            if (File.Exists(files.DataPath))
                continue;
            var data = ItemCraftedData.CreateNew(ItemCraftedWeapon.Size);
            data.CreateFromTexture(texture);
            files.WriteData(data);
        }
    }

    private static IEnumerable<string> FindImages(string folder) => !Directory.Exists(folder) ? []
        : Directory.GetFiles(folder, "*.png").Where(file => VEPath.IsPlainName(Path.GetFileName(file))).Order(StringComparer.Ordinal);

    /// <summary>
    /// Copies a file if there is one. What an interrupted migration has copied already is whole, and stays.
    /// </summary>
    private static void Copy(string source, string target)
    {
        if (!File.Exists(target) && TryRead(source, File.ReadAllBytes) is { } bytes)
            PlayerFile.TryWriteBytes(target, bytes);
    }

    /// <summary>Null if there is no such file, or if it is damaged.</summary>
    private static T? TryRead<T>(string path, Func<string, T?> read) where T : class
    {
        try
        {
            return File.Exists(path) ? read(path) : null;
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"{path} was left out: {failure.Message}");
            return null;
        }
    }

    /// <summary>The entries of a JSON array in a file.</summary>
    private static JsonElement[] ReadList(string path) => TryRead(path, file =>
    {
        if (new FileInfo(file).Length is 0 or > MaxTextBytes)
            return null;
        var list = JsonSerializer.Deserialize<JsonElement>(File.ReadAllText(file));
        return list.ValueKind == JsonValueKind.Array ? list.EnumerateArray().ToArray() : null;
    }) ?? [];

    /// <summary>A member of a JSON object, whether it is a text or a number; null if it has none of that name.</summary>
    private static string? TextOf(JsonElement entry, string member) =>
        entry.ValueKind == JsonValueKind.Object && entry.TryGetProperty(member, out var value)
        && value.ValueKind != JsonValueKind.Null ? value.ToString() : null;
}
