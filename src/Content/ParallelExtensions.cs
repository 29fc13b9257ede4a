namespace Quorvanel.Content;

/// <summary>Runs the steps of a product in parallel, on the cores that other products leave free.</summary>
internal static class ParallelExtensions
{
    /// <summary>Makes a result of each item, in any order. It never waits for a core, as a parallel query would.</summary>
    public static TResult[] SelectParallel<T, TResult>(this IReadOnlyList<T> items, Func<T, TResult> make)
    {
        var results = new TResult[items.Count];
        Parallel.For(0, results.Length, i => results[i] = make(items[i]));
        return results;
    }
}
