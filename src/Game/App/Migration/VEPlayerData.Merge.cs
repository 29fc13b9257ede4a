namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>Gives a player everything from a second folder, unless a session leads to that, and puts it aside.</summary>
    /// <param name="folder">The name of the player's folder; null if there is none.</param>
    /// <param name="other">The name of the second folder.</param>
    internal static void MergeFolder(string? folder, string other)
    {
        if (folder == null || KnownServer.CountSessionsOf(other) > 0 || !HasRecord(folder) || !HasRecord(other))
            return;
        var (path, otherPath) = (Path.Combine(PlayersPath, folder), Path.Combine(PlayersPath, other));
        if (ReadRecord(Path.Combine(path, RecordFileName)) is not { } data || ReadRecord(Path.Combine(otherPath, RecordFileName)) is not { } added)
            return;
        VEDataRepair.Repair(data);
        VEDataRepair.Repair(added);
        Merge(data, added);
        if (BackupArchive.Merge(path, otherPath, WriteLists))
            Log.Info($"The player in {folder} has the things from {other} now.");

        void WriteLists()
        {
            RecordFile.Write(Path.Combine(path, RecordFileName), data);
            foreach (var list in Directory.GetFiles(otherPath, "workshop*.dat"))
                MergeDocuments(Path.Combine(path, Path.GetFileName(list)), list);
        }
    }

    private static void Merge(VEData data, VEData added)
    {
        // New players get homes of their own. If both have the same map, one comes from a backup of the other, or the game was stopped
        // while it merged them: what both have counts once.
        var areRelated = (data.maps ?? []).IntersectBy((added.maps ?? []).Select(map => map.id), map => map.id).Any();
        Func<int, int, int> add = areRelated ? Math.Max : static (count, more) => count + more;
        data.points = add(data.points, added.points);
        data.coins = add(data.coins, added.coins);
        data.paintings = add(data.paintings, added.paintings);
        data.maps = [.. (data.maps ?? []).Concat(added.maps ?? []).DistinctBy(map => map.id)];
        data.mobs = Merge(data.mobs, added.mobs);
        data.followings = [.. (added.followings ?? []).Concat(data.followings ?? []).DistinctBy(author => (author.id, author.server))];
        var (items, others) = (data.items, added.items);
        items.atlas = Merge(items.atlas, others.atlas);
        items.albums = Merge(items.albums, others.albums);
        items.armors = Merge(items.armors, others.armors);
        items.blocks = Merge(items.blocks, others.blocks, add);
        items.furnitures = Merge(items.furnitures, others.furnitures, add);
        items.guns = Merge(items.guns, others.guns);
        items.timers = Merge(items.timers, others.timers, add);
        items.humans = Merge(items.humans, others.humans);
        items.pets = Merge(items.pets, others.pets);
        items.weapons = Merge(items.weapons, others.weapons, add);
        items.others_bool = Merge(items.others_bool, others.others_bool);
        items.others_int = Merge(items.others_int, others.others_int, add);
        items.skins_3rd = Merge(items.skins_3rd, others.skins_3rd);
    }

    /// <summary>Adds the documents of another list. Without them, what was bought would count as the player's own creation.</summary>
    private static void MergeDocuments(string list, string other)
    {
        var documents = new[] { list, other }.SelectMany(path => RecordFile.Read<WorkshopPersistent>(path)?.jsons ?? []);
        RecordFile.Write(list, new WorkshopPersistent
        {
            jsons = documents.GroupBy(type => type.Key, type => type.Value ?? [])
                .ToDictionary(type => type.Key, string?[]? (type) => [.. type.SelectMany(texts => texts).Distinct()]),
        });
    }

    /// <summary>Adds the entries that a table lacks.</summary>
    private static Dictionary<TKey, TValue> Merge<TKey, TValue>(Dictionary<TKey, TValue>? table, Dictionary<TKey, TValue>? added)
        where TKey : notnull =>
        (table ?? []).Concat(added ?? []).DistinctBy(entry => entry.Key).ToDictionary();

    /// <summary>Adds the numbers of items.</summary>
    private static Dictionary<TKey, int> Merge<TKey>(Dictionary<TKey, int>? counts, Dictionary<TKey, int>? added, Func<int, int, int> add)
        where TKey : notnull =>
        (counts ?? []).Concat(added ?? []).GroupBy(entry => entry.Key, entry => entry.Value)
            .ToDictionary(entries => entries.Key, entries => entries.Aggregate(add));
}
