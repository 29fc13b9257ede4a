namespace Quorvanel;

/// <summary>
/// The reviewed builds of a round with their ratings. Every member counts the ratings, so that no builder has to be trusted, and
/// any member can become the master.
/// </summary>
public sealed class BuildRatings
{
    /// <summary>The rating for five stars. One star is rated 0.</summary>
    public const int MaxRating = 4;

    /// <summary>The ratings by the builder's id, then by the rater's.</summary>
    private readonly Dictionary<string, Dictionary<string, int>> _ratings = [];

    public void Open(string builder) => _ratings.TryAdd(builder, []);

    public bool WasOpened(string builder) => _ratings.ContainsKey(builder);

    /// <summary>Counts a player's first rating for a build. Players can't rate their own.</summary>
    public void Add(string? builder, string rater, int rating)
    {
        if (rating > 0 && rater != builder && _ratings.TryGetValue(builder ?? "", out var received))
            received.TryAdd(rater, rating);
    }

    public int ScoreOf(string builder) => _ratings.GetValueOrDefault(builder)?.Values.Sum() ?? 0;
}
