namespace VoxelEngine;

/// <summary>Extensions of collections: cycling through items, weighted random choice, and small searches.</summary>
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

    /// <summary>Runs an action for each item from the index on.</summary>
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

    /// <summary>
    /// Returns the item after the given one. The last item, and one that is not in the list, are followed by the first.
    /// </summary>
    public static T GetNextItem<T>(this IEnumerable<T> ie, T item)
    {
        var items = ie.ToList();
        return items[(items.IndexOf(item) + 1) % items.Count];
    }

    /// <summary>
    /// Returns the item before the given one. The first item is preceded by the last, and one that is not in
    /// the list by the last but one.
    /// </summary>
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

    /// <summary>Returns a random item, where heavier items are more likely.</summary>
    /// <param name="weightOf">Returns the weight of an item, relative to the others.</param>
    public static T GetRandomItem<T>(this IReadOnlyList<T> items, Func<T, float> weightOf)
    {
        var lot = GameRandom.Shared.NextSingle() * items.Sum(weightOf);
        return items.FirstOrDefault(item => (lot -= weightOf(item)) < 0, items[^1]);
    }

    /// <summary>
    /// Returns the item at <paramref name="delta"/> places before the end, or the default value if the list is too short.
    /// </summary>
    public static T? Last<T>(this IList<T>? list, int delta) =>
        list == null || delta >= list.Count ? default : list[list.Count - 1 - delta];

    public static void Refresh<TKey, TValue>(this IDictionary<TKey, TValue> dic, TKey key, TValue value) => dic[key] = value;
}
