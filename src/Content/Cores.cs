namespace Quorvanel.Content;

/// <summary>Lets a product use the cores that others leave free.</summary>
internal static class Cores
{
    /// <summary>Makes something of each thing, in any order. It never waits for a core, as a parallel query would.</summary>
    public static TResult[] MakeOfEach<T, TResult>(this IReadOnlyList<T> things, Func<T, TResult> make)
    {
        var made = new TResult[things.Count];
        Parallel.For(0, made.Length, i => made[i] = make(things[i]));
        return made;
    }
}
