namespace VoxelEngine;

/// <summary>Extensions of collections, such as a weighted random choice.</summary>
public static class IEnumerableEx
{
    public static void ExecuteForEach<T>(this IEnumerable<T> ie, Action<T> action)
    {
        foreach (var item in ie)
            action(item);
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
}
