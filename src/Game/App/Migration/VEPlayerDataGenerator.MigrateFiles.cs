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

    /// <summary>They were flat pictures, and become voxels.</summary>
    private static void MigrateCraftedWeapons(string path, OlderFiles files, Dictionary<int, int> weapons)
    {
        foreach (var name in FindImages("CustomizedWeapons"))
        {
            // A number of the game's own weapons would never lead to this one.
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

    /// <summary>The names of a folder's pictures.</summary>
    private static IEnumerable<string> FindImages(string folder) =>
        Path.Combine(Folders.Data, folder) is var path && !Directory.Exists(path) ? []
        : Directory.GetFiles(path, "*.png").Select(file => Path.GetFileName(file)).Where(VEPath.IsPlainName).Order(StringComparer.Ordinal);

    /// <summary>The entries of a JSON array in a file.</summary>
    private static JsonElement[] ReadList(OlderFiles files, string path) => files.TryRead(path, ParseList) ?? [];

    /// <summary>Null if the text is something else. An empty one is an empty list.</summary>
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

    /// <summary>A member of a JSON object, whether it is a text or a number; null if it has none of that name.</summary>
    private static string? TextOf(JsonElement entry, string member) =>
        entry.ValueKind == JsonValueKind.Object && entry.TryGetProperty(member, out var value)
        && value.ValueKind != JsonValueKind.Null ? value.ToString() : null;
}
