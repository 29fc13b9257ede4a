using System.Globalization;
using System.Text.Json;

namespace Quorvanel;

public static partial class VEPlayerDataGenerator
{
    private const int MaxTextBytes = 16 << 20;

    private static void MigrateFriends(string path, OlderFiles files, Dictionary<string, VEDataFriend> friends)
    {
        var stored = files.TryRead("Friends/friends.dat", bytes => Records.Decode<FriendDatas>(bytes));
        foreach (var friend in stored?.friends ?? [])
        {
            if (!VEPath.IsPlainName(friend?.identify) || friends.ContainsKey(friend.identify))
                continue;
            files.Copy($"Friends/Icons/{friend.identify}", Path.Combine(path, "friends_icons", $"{friend.identify}.png"));
            friends[friend.identify] = new VEDataFriend
            {
                name = friend.nickName,
                vip = friend.isVip,
                created = friend.createdTime,
                updated = friend.updatedTime,
            };
        }
    }

    private static void MigrateMobs(string path, OlderFiles files, Dictionary<string, VEDataMob> mobs)
    {
        foreach (var kind in ItemMobsManager.Metas.Select(meta => meta.mobName))
        {
            var key = kind.ToLowerInvariant();
            mobs[key] = new VEDataMob { purchased = IsOn($"Available_{kind}"), skin = Preferences.Get($"SK_{kind}", "") };
            foreach (var name in FindImages($"CustomizedPlayerSkins/{kind}"))
            {
                files.Copy($"CustomizedPlayerSkins/{kind}/{name}", Path.Combine(path, "skins", key, name),
                    bytes => ItemSkinsManager.DecodeSkin(kind, bytes) != null);
                files.Copy($"CustomizedPlayerSkins/{kind}_Icons/{name}", Path.Combine(path, "skins_icons", key, name));
            }
        }
    }

    private static void MigrateTails(OlderFiles files, Dictionary<int, string?> tails)
    {
        foreach (var entry in ReadList(files, "Tails/tails.info"))
        {
            if (int.TryParse(TextOf(entry, "id"), out var id) && int.TryParse(TextOf(entry, "plane"), out var plane)
                && float.TryParse(TextOf(entry, "scale"), out var scale) && float.IsFinite(scale))
            {
                tails.TryAdd(id, $"{plane},{scale.ToString("G7", CultureInfo.InvariantCulture)},{TextOf(entry, "tails")}");
            }
        }
    }

    /// <summary>Converts the weapons that the player has drawn: they were flat images, and become voxels.</summary>
    private static void MigrateCraftedWeapons(string path, OlderFiles files, Dictionary<int, int> weapons)
    {
        foreach (var name in FindImages("CustomizedWeapons"))
        {
            // The ids of the game's own weapons are taken, so a drawn weapon with such an id could never be found.
            if (!int.TryParse(Path.GetFileNameWithoutExtension(name), NumberStyles.None, null, out var id)
                || ItemWeaponsManager.GetWeapon(id).id == id
                || files.TryRead($"CustomizedWeapons/{name}", bytes => VETexture.TextureFromBytes(bytes)) is not { } texture)
            {
                continue;
            }
            if (Preferences.Get(CountKey(id), 0) is > 0 and var count)
                weapons[id] = count;
            var crafted = new CraftedFiles(Path.Combine(path, "weapons"), id);
            files.Copy($"CustomizedWeapons/{name}", crafted.IconPath);
            files.Add(crafted.DataPath, () =>
            {
                var data = ItemCraftedData.CreateNew(ItemCraftedWeapon.Size);
                data.CreateFromTexture(texture);
                return Records.EncodeLZ4(data);
            });
        }
    }

    /// <summary>Lists the names of the PNG files in a folder.</summary>
    private static IEnumerable<string> FindImages(string folder) =>
        Path.Combine(Folders.Data, folder) is var path && !Directory.Exists(path) ? []
        : Directory.GetFiles(path, "*.png").Select(file => Path.GetFileName(file)).Where(VEPath.IsPlainName).Order(StringComparer.Ordinal);

    /// <summary>Reads the entries of a JSON array from a file; returns none if the file is missing or damaged.</summary>
    private static JsonElement[] ReadList(OlderFiles files, string path) => files.TryRead(path, ParseList) ?? [];

    /// <summary>Parses a JSON array; returns null if the text is anything else. An empty text is an empty array.</summary>
    private static JsonElement[]? ParseList(byte[] text)
    {
        if (text.Length is 0 or > MaxTextBytes)
            return text.Length == 0 ? [] : null;
        try
        {
            var list = JsonSerializer.Deserialize<JsonElement>(text);
            return list.ValueKind == JsonValueKind.Array ? [.. list.EnumerateArray()] : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Returns a string or number of a JSON object as text; null if it has no member of that name.</summary>
    private static string? TextOf(JsonElement entry, string member) =>
        entry.ValueKind == JsonValueKind.Object && entry.TryGetProperty(member, out var value)
        && value.ValueKind != JsonValueKind.Null ? value.ToString() : null;
}
