using System.Collections;

namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>Gives a player everything from folders that no session leads to any more, and puts them aside.</summary>
    /// <param name="folder">The name of the player's folder. Without one, nothing happens.</param>
    /// <param name="isOwn">Whether another folder belongs to this player too.</param>
    internal static void JoinLeftFolders(string? folder, Predicate<string> isOwn)
    {
        while (folder != null && FindLatestFolder(other => KnownServer.CountSessionsOf(other) == 0 && isOwn(other)) is { } left
            && Join(Path.Combine(PlayersPath, folder), Path.Combine(PlayersPath, left)))
        {
            Log.Info($"The player in {folder} has the things from {left} now.");
        }
    }

    private static bool Join(string folder, string other)
    {
        if (ReadRecord(Path.Combine(folder, RecordFileName)) is not { } data || ReadRecord(Path.Combine(other, RecordFileName)) is not { } added)
            return false;
        data.coins += added.coins;
        data.maps = [.. data.maps ?? [], .. (added.maps ?? []).ExceptBy(data.maps?.Select(map => map.id) ?? [], map => map.id)];
        foreach (var items in typeof(VEDataItems).GetFields())
            items.SetValue(data.items, Join(items.GetValue(data.items) as IDictionary, items.GetValue(added.items) as IDictionary));
        return BackupArchive.Join(folder, other, data);
    }

    /// <summary>Adds the entries that a table of items lacks, and the numbers of those that both have.</summary>
    private static IDictionary? Join(IDictionary? items, IDictionary? added)
    {
        if (items == null)
            return added;
        foreach (DictionaryEntry item in added ?? new Hashtable())
            items[item.Key] = (items[item.Key], item.Value) is (int count, int more) ? count + more : items[item.Key] ?? item.Value;
        return items;
    }
}
