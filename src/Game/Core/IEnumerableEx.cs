namespace VoxelEngine;

/// <summary>Going through choices in a circle, picking one by chance, and small searches.</summary>
public static class IEnumerableEx
{
    public static void ExecuteForEach<T>(this IEnumerable<T> ie, Action<T> action)
    {
        foreach (var item in ie)
            action(item);
    }

    public static void ForEachWithIndex<T>(this IEnumerable<T> ie, Action<T, int> action)
    {
        var index = 0;
        foreach (var item in ie)
            action(item, index++);
    }

    /// <summary>Leaves out what stands before the index.</summary>
    public static void FromEach<T>(this IEnumerable<T> ie, int index, Action<T> action) =>
        ie.Skip(index).ExecuteForEach(action);

    public static T? FindFirst<T>(this IEnumerable<T> ie, Func<T, bool> predicate) => ie.FirstOrDefault(predicate);

    public static int GetItemIndex<T>(this IEnumerable<T> ie, Func<T, bool> predicate)
    {
        var index = 0;
        foreach (var item in ie)
        {
            if (predicate(item))
                return index;
            index++;
        }
        return -1;
    }

    /// <summary>The one after an item; the first after the last, and for an item that is not there.</summary>
    public static T GetNextItem<T>(this IEnumerable<T> ie, T item)
    {
        var items = ie.ToList();
        return items[(items.IndexOf(item) + 1) % items.Count];
    }

    /// <summary>The one before an item; the last before the first, and the last but one for an item that is not there.</summary>
    public static T GetPrevItem<T>(this IEnumerable<T> ie, T item)
    {
        var items = ie.ToList();
        return items[(items.IndexOf(item) + items.Count - 1) % items.Count];
    }

    public static T GetRandomItem<T>(this IEnumerable<T> ie)
    {
        var items = ie as IReadOnlyList<T> ?? ie.ToList();
        return items[GameRandom.Shared.Next(items.Count)];
    }

    /// <summary>The same among items that are not all as likely.</summary>
    /// <param name="weightOf">How likely one is, compared with the others.</param>
    public static T GetRandomItem<T>(this IReadOnlyList<T> items, Func<T, float> weightOf)
    {
        var lot = GameRandom.Shared.NextSingle() * items.Sum(weightOf);
        return items.FirstOrDefault(item => (lot -= weightOf(item)) < 0, items[^1]);
    }

    /// <summary>The item that stands so many places before the end, or none.</summary>
    public static T? Last<T>(this IList<T>? list, int delta) =>
        list == null || delta >= list.Count ? default : list[list.Count - 1 - delta];

    public static void Refresh<TKey, TValue>(this IDictionary<TKey, TValue> dic, TKey key, TValue value) => dic[key] = value;
}
