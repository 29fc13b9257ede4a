namespace Quorvanel;

/// <summary>
/// The builds that have been put under review in a round, and what each was given. Every member counts along, so that no
/// builder has to be believed, and any member can take over from the master.
/// </summary>
public sealed class BuildRatings
{
    /// <summary>Five stars. One star is worth nothing.</summary>
    public const int Best = 4;

    /// <summary>By the ids of builder and rater.</summary>
    private readonly Dictionary<string, Dictionary<string, int>> _ratings = [];

    public void Open(string builder) => _ratings.TryAdd(builder, []);

    public bool WasOpened(string builder) => _ratings.ContainsKey(builder);

    /// <summary>Only a rater's first word on a build counts, and nobody's on his own.</summary>
    public void Add(string? builder, string rater, int rating)
    {
        if (rating > 0 && rater != builder && _ratings.TryGetValue(builder ?? "", out var received))
            received.TryAdd(rater, rating);
    }

    public int ScoreOf(string builder) => _ratings.GetValueOrDefault(builder)?.Values.Sum() ?? 0;
}
