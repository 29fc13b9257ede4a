namespace Quorvanel;

/// <summary>
/// The teams of a round, with their players and kills. A team is identified by a number. The game's logic has to report players
/// who join, and kills. Players who leave the room keep their team, in case they come back.
/// </summary>
public sealed class Teams
{
    /// <summary>The team number of players without a team.</summary>
    public const int None = -1;

    private readonly Dictionary<string, int> _teams = [];
    private readonly SortedDictionary<int, int> _kills = [];

    /// <param name="numbers">The numbers of the teams in the round.</param>
    public Teams(params IEnumerable<int> numbers)
    {
        foreach (var team in numbers)
            _kills.Add(team, 0);
    }

    /// <summary>The numbers of the teams, in ascending order.</summary>
    public IReadOnlyCollection<int> Numbers => _kills.Keys;

    /// <summary>The team with the most kills; null in a tie.</summary>
    public int? Leader
    {
        get
        {
            var most = _kills.Values.Max();
            return _kills.Values.Count(kills => kills == most) == 1 ? _kills.First(team => team.Value == most).Key : null;
        }
    }

    /// <summary>Distributes players evenly among teams, so that their sizes differ by at most one.</summary>
    /// <returns>The players of each team.</returns>
    public static List<string>[] Assign(IEnumerable<string> players, int teamCount)
    {
        var teams = Enumerable.Range(0, teamCount).Select(_ => new List<string>()).ToArray();
        foreach (var (place, player) in players.Index())
            teams[place % teamCount].Add(player);
        return teams;
    }

    /// <summary>Returns the team of a player; <see cref="None"/> if the player has none.</summary>
    public int Of(string? playerId) => _teams.GetValueOrDefault(playerId ?? "", None);

    /// <summary>Adds a player to a team. With an unknown number, the player has no team.</summary>
    public void Join(string playerId, int team)
    {
        if (_kills.ContainsKey(team))
            _teams[playerId] = team;
        else
            _teams.Remove(playerId);
    }

    public void Leave(string playerId) => _teams.Remove(playerId);

    /// <summary>Whether two players are in different teams. Players without a team are nobody's enemies.</summary>
    public bool AreEnemies(PlayerBase player, PlayerBase other) =>
        Of(player.identify) is not None and var team && Of(other.identify) is not None and var otherTeam && team != otherTeam;

    /// <summary>Returns the players of a team who are in the room, sorted by their kills.</summary>
    public List<PlayerBase> PlayersOf(int team) =>
        [.. PlayersManager.AllPlayers.Where(player => Of(player.identify) == team).OrderByDescending(player => player.killed)];

    public int KillsOf(int team) => _kills.GetValueOrDefault(team);

    /// <summary>Sets a team's kills to the number that the master has sent.</summary>
    public void SetKills(int team, int kills)
    {
        if (_kills.ContainsKey(team))
            _kills[team] = kills;
    }

    /// <summary>Adds kills of a player to those of the player's team, if there is one.</summary>
    public void CountKills(string playerId, int kills) => SetKills(Of(playerId), KillsOf(Of(playerId)) + kills);

    /// <summary>
    /// Returns the team for a player who joins late: the one with the fewest players. Among those it is the one with the fewest
    /// kills, and in a tie a random one.
    /// </summary>
    public int ChooseForLatecomer()
    {
        var needs = _kills.ToLookup(team => (PlayersOf(team.Key).Count, team.Value), team => team.Key);
        return needs.MinBy(group => group.Key)!.ToArray().GetRandomItem();
    }

    /// <summary>
    /// Creates a team's group in the result of a round. The group's text contains the team, whether it has won, and its kills.
    /// The text of a player's entry contains the player's kills.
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
