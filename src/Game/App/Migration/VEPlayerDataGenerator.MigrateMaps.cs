using System.Text.Json;

namespace Quorvanel;

public static partial class VEPlayerDataGenerator
{
    /// <summary>Lists the maps of a folder in the order of its catalogue, and their files to be copied.</summary>
    /// <param name="path">The folder with the catalogue "homes.info", and a folder for each map.</param>
    /// <param name="game_id">The game that the maps are for.</param>
    /// <param name="taken">The ids of the maps from other folders. The ids of this folder's maps are added.</param>
    private static List<VEDataMap3rd> MigrateMaps(string path, string game_id, OlderFiles files, HashSet<string> taken)
    {
        var maps = new List<VEDataMap3rd>();
        var seen = NewIdSet();
        foreach (var entry in ReadList(files, $"{path}/homes.info"))
        {
            var name = TextOf(entry, "name");
            if (!VEPath.IsPlainName(name) || !File.Exists(Path.Combine(Folders.Data, path, name, "data.bin")) || !seen.Add(name))
                continue;
            // Two games could each have a map of the same name, but now all maps share one folder.
            var id = taken.Add(name) ? name : $"{game_id}_{name}";
            var map = Describe(entry, game_id, id);
            CopyMap(files, $"{path}/{name}", new ThirdPartyMapMeta(map));
            maps.Add(map);
        }
        return maps;
    }

    private static List<VEDataMap3rd> MigrateAllMaps(OlderFiles files)
    {
        var taken = NewIdSet();
        var maps = MigrateMaps("Homes", GameIds.Home, files, taken);
        foreach (var game in ClassesManager.classMetas.OfType<ClassMetaGame>().Where(game => game.allowThirdPartyMaps))
            maps.AddRange(MigrateMaps($"ThirdPartyMaps/{game.id}", game.id, files, taken));
        return maps;
    }

    /// <summary>
    /// Creates a set of map ids that ignores case: ids are folder names, and some file systems ignore case, too.
    /// </summary>
    private static HashSet<string> NewIdSet() => new(StringComparer.OrdinalIgnoreCase);

    private static void CopyMap(OlderFiles files, string folder, ThirdPartyMapMeta map)
    {
        files.Copy($"{folder}/data.bin", map.DataPath);
        files.Copy($"{folder}/Icon.jpg", map.IconPath);
        // Maps without an icon would not be listed, so they get the placeholder.
        files.Add(map.EncodedIconPath,
            () => File.Exists(map.IconPath) ? null : map.EncodeIcon(ThirdPartyMapsManager.EmptyIconBytes));
    }

    private static VEDataMap3rd Describe(JsonElement entry, string game, string id)
    {
        var map = new VEDataMap3rd
        {
            game = game,
            id = id,
            name = TextOf(entry, "display") ?? id,
            logic = TextOf(entry, "logic") ?? "",
        };
        if (TextOf(entry, "updated") is { } updated)
            map.updated = DateTime.TryParse(updated, out var time) ? time : DateTime.Now;

        (map.min, map.max) = (Vector3i.zero, new Vector3i(200, 64, 200));
        (map.min_valid, map.max_valid) = (Vector3i.one, new Vector3i(199, 63, 199));
        if (ClassesManager.GetHomeTemplate(TextOf(entry, "template")) is { } template)
        {
            (map.min, map.max) = (template.rawMinBlock, template.rawMaxBlock);
            map.min_valid = template.FromRaw(template.allowedMinBlockRaw);
            map.max_valid = template.FromRaw(template.allowedMaxBlockRaw);
        }
        else if (TextOf(entry, "template") == null
            && int.TryParse(TextOf(entry, "width"), out var width) && int.TryParse(TextOf(entry, "depth"), out var depth))
        {
            SetBounds(map, Vector3i.up, new Vector3i(width - 1, Map.MaskY, depth - 1));
        }
        else
        {
            ReadBound(entry, "min", ref map.min);
            ReadBound(entry, "max", ref map.max);
            ReadBound(entry, "minValid", ref map.min_valid);
            ReadBound(entry, "maxValid", ref map.max_valid);
        }
        return map;
    }

    /// <summary>Sets the area of a map that can be edited: all but one row of cells along each side.</summary>
    private static void SetBounds(VEDataMap3rd map, Vector3i min, Vector3i max)
    {
        if (!IsInWorld(max) || !(max - min >= Vector3i.one * 2))
            return;
        (map.min, map.max) = (min, max);
        (map.min_valid, map.max_valid) = (min + Vector3i.one, max - Vector3i.one);
    }

    private static void ReadBound(JsonElement entry, string member, ref Vector3i bound)
    {
        if (VEString.Parse(TextOf(entry, member), 3, ',') is { } parts
            && int.TryParse(parts[0], out var x) && int.TryParse(parts[1], out var y) && int.TryParse(parts[2], out var z)
            && IsInWorld(new Vector3i(x, y, z)))
        {
            bound = new Vector3i(x, y, z);
        }
    }

    private static bool IsInWorld(Vector3i cell) =>
        cell >= Vector3i.zero && cell <= new Vector3i(Map.MaskX, Map.MaskY, Map.MaskZ);
}
