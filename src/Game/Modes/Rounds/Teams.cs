namespace Quorvanel;

/// <summary>
/// The teams of a round: who plays in which, and how many kills each has made. A team is known by its number. The logic that
/// owns the teams tells them what it hears: who has joined or left, and who has killed.
/// </summary>
public sealed class Teams
{
    /// <summary>The team of those who have none.</summary>
    public const int None = -1;

    private readonly Dictionary<string, int> _teams = [];
    private readonly SortedDictionary<int, int> _kills = [];

    /// <param name="numbers">Of the teams that take part in the round.</param>
    public Teams(params IEnumerable<int> numbers)
    {
        foreach (var team in numbers)
            _kills.Add(team, 0);
    }

    /// <summary>In ascending order.</summary>
    public IReadOnlyCollection<int> Numbers => _kills.Keys;

    /// <summary>The team with the most kills; null if several have as many.</summary>
    public int? Leader
    {
        get
        {
            var most = _kills.Values.Max();
            return _kills.Values.Count(kills => kills == most) == 1 ? _kills.First(team => team.Value == most).Key : null;
        }
    }

    /// <summary>Deals players to teams by turns, so that no team has two players more than another.</summary>
    /// <returns>The players of each team.</returns>
    public static List<string>[] Deal(IEnumerable<string> players, int teamCount)
    {
        var teams = Enumerable.Range(0, teamCount).Select(_ => new List<string>()).ToArray();
        foreach (var (place, player) in players.Index())
            teams[place % teamCount].Add(player);
        return teams;
    }

    /// <summary>The team of a player; <see cref="None"/> if the player has none.</summary>
    public int Of(string? playerId) => _teams.GetValueOrDefault(playerId ?? "", None);

    /// <summary>Puts a player into a team. A number that no team has leaves the player without one.</summary>
    public void Join(string playerId, int team)
    {
        if (_kills.ContainsKey(team))
            _teams[playerId] = team;
        else
            _teams.Remove(playerId);
    }

    public void Leave(string playerId) => _teams.Remove(playerId);

    /// <summary>Whether both have a team, and not the same one.</summary>
    public bool AreEnemies(PlayerBase player, PlayerBase other) =>
        Of(player.identify) is not None and var team && Of(other.identify) is not None and var otherTeam && team != otherTeam;

    /// <summary>The players of a team who are in the room, those with the most kills first.</summary>
    public List<PlayerBase> PlayersOf(int team) =>
        [.. PlayersManager.AllPlayers.Where(player => Of(player.identify) == team).OrderByDescending(player => player.killed)];

    public int KillsOf(int team) => _kills.GetValueOrDefault(team);

    /// <summary>Takes over a tally, as the master has told it.</summary>
    public void SetKills(int team, int kills)
    {
        if (_kills.ContainsKey(team))
            _kills[team] = kills;
    }

    /// <summary>A player has killed this many more. Those of a player without a team don't count.</summary>
    public void CountKills(string playerId, int kills) => SetKills(Of(playerId), KillsOf(Of(playerId)) + kills);

    /// <summary>
    /// The team that needs a newcomer most: the one with the fewest players, of those the one with the fewest kills, and of
    /// those any.
    /// </summary>
    public int ChooseForNewcomer()
    {
        var needs = _kills.ToLookup(team => (_teams.Values.Count(other => other == team.Key), team.Value), team => team.Key);
        return needs.MinBy(group => group.Key)!.ToArray().GetRandomItem();
    }

    /// <summary>
    /// A team's part in the result of a round. Its text tells the team, whether it has won, and its kills; that of a player
    /// tells the player's kills.
    /// </summary>
    public NetworkMsgFinishGroup ResultOf(int team, bool hasWon, Func<PlayerBase, int> pointsOf) => new()
    {
        players =
        [
            .. PlayersOf(team).Select(player => new NetworkMsgFinishPlayer
            {
                id = player.identify!,
                points = pointsOf(player),
                parameters = $"{player.killed}",
            }),
        ],
        parameters = $"{team},{(hasWon ? 1 : 0)},{KillsOf(team)}",
    };
}
