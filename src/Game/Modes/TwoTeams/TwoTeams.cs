namespace Quorvanel;

/// <summary>
/// The red and the blue team of a round, and their bases. The master assigns the players; after that each member reports
/// its own team to the others.
/// </summary>
public sealed class TwoTeams
{
    private const char TeamSeparator = '\n', PlayerSeparator = '\t';

    /// <summary>The placeholder for the other team in the text for a player who joins late.</summary>
    private const string Nobody = "Dummy";

    public Teams Teams { get; private set; } = Create();

    /// <summary>The cell of the red team's base.</summary>
    public Vector3i RedBase { get; private set; }

    /// <summary>The cell of the blue team's base.</summary>
    public Vector3i BlueBase { get; private set; }

    public TeamId LocalTeam => TeamOf(VEPlayerData.Identify);

    public int RedKills => KillsOf(TeamId.Red);

    public int BlueKills => KillsOf(TeamId.Blue);

    /// <summary>The team with more kills; <see cref="TeamId.Invalid"/> in a tie.</summary>
    public TeamId Leader => (TeamId)(Teams.Leader ?? (int)TeamId.Invalid);

    public static TeamId Opponent(TeamId team) => team == TeamId.Red ? TeamId.Blue : TeamId.Red;

    /// <summary>
    /// Reads the bases from a built-in map, or from the banners that the author of a map has placed. If they are invalid, all
    /// players start at the map's spawn point.
    /// </summary>
    public void ReadBases(MapManager manager)
    {
        RedBase = BlueBase = Vector3i.Floor(manager.map.spawnPosition);
        if (manager.meta is TeamMapMeta shipped)
            (RedBase, BlueBase) = (shipped.TeamRedSpawnPos, shipped.TeamBlueSpawnPos);
        else if (manager.meta?.Banners is { } banners && WorldPosition.Check(banners.Red) && WorldPosition.Check(banners.Blue))
            (RedBase, BlueBase) = (SafeSpawn.FindBase(manager, banners.Red), SafeSpawn.FindBase(manager, banners.Blue));
    }

    /// <summary>The cell of the other team's base, towards which players look when they respawn.</summary>
    public Vector3i EnemyBase => BaseOf(Opponent(LocalTeam));

    public Vector3i BaseOf(TeamId team) => team == TeamId.Red ? RedBase : BlueBase;

    public TeamId TeamOf(string? playerId) => (TeamId)Math.Max(Teams.Of(playerId), (int)TeamId.Invalid);

    public int KillsOf(TeamId team) => Teams.KillsOf((int)team);

    public List<PlayerBase> PlayersOf(TeamId team) => Teams.PlayersOf((int)team);

    /// <summary>
    /// Assigns all players to teams, and returns that as text for the others. Called on the master only.
    /// </summary>
    /// <param name="prefixOf">Returns a game's additional data for a team, which must end with a tab; null for none.</param>
    public string Assign(Func<TeamId, string>? prefixOf = null)
    {
        var teams = Teams.Assign(PlayersManager.GetAllPlayersIdShuffled(), 2);
        return WriteLines(team => prefixOf?.Invoke(team) + string.Concat(teams[(int)team - 1].Select(id => id + PlayerSeparator)));
    }

    /// <summary>
    /// Assigns a player who joins late to a team, and returns that as text for the player. A player who has left the round and
    /// comes back keeps the team. Called on the master only.
    /// </summary>
    /// <param name="playerId">The id of the player who joins.</param>
    /// <param name="prefixOf">Returns a game's additional data for a team, which must end with a tab; null for none.</param>
    public string AssignLatecomer(string playerId, Func<TeamId, string>? prefixOf = null)
    {
        var chosen = TeamOf(playerId) is not TeamId.Invalid and var former ? former : (TeamId)Teams.ChooseForLatecomer();
        // Others may join before this player reports the team.
        Teams.Join(playerId, (int)chosen);
        return WriteLines(team => prefixOf?.Invoke(team) + (team == chosen ? playerId : Nobody));
    }

    /// <summary>
    /// Starts a round with the teams that the master has assigned. If the local player is missing, because of joining a
    /// moment too late, the player is added to the smaller team.
    /// </summary>
    public void Begin(string text)
    {
        Teams = Create();
        var lines = text.Split(TeamSeparator);
        for (var team = TeamId.Blue; team >= TeamId.Red; team--)
        {
            foreach (var id in lines.ElementAtOrDefault((int)team - 1)?.Split(PlayerSeparator) ?? [])
            {
                if (PlayersManager.GetPlayerById(id) != null)
                    Teams.Join(id, (int)team);
            }
        }
        if (LocalTeam == TeamId.Invalid)
            Teams.Join(VEPlayerData.Identify, Teams.ChooseForLatecomer());
    }

    /// <summary>Fills the local player's record before it is sent.</summary>
    public void WriteTo(TwoTeamsRecord record)
    {
        record.teamId = LocalTeam;
        record.teamRedKills = RedKills;
        record.teamBlueKills = BlueKills;
    }

    public void Receive(string playerId, TwoTeamsRecord record)
    {
        Teams.Join(playerId, (int)record.teamId);
        if (playerId != NetworkRoom.MasterClientId)
            return;
        Teams.SetKills((int)TeamId.Red, record.teamRedKills);
        Teams.SetKills((int)TeamId.Blue, record.teamBlueKills);
    }

    /// <summary>Creates a result with both teams, the blue one first.</summary>
    public NetworkMsgFinish ResultOf(TeamId winner, Func<PlayerBase, int> pointsOf) => new()
    {
        reason = NetworkMsgFinishReason.Logic,
        groups =
        [
            Teams.ResultOf((int)TeamId.Blue, winner == TeamId.Blue, pointsOf),
            Teams.ResultOf((int)TeamId.Red, winner == TeamId.Red, pointsOf),
        ],
        parameters = $"{(int)winner}",
    };

    /// <summary>Returns the winning team of a result; <see cref="TeamId.Invalid"/> after a draw.</summary>
    public static TeamId WinnerOf(NetworkMsgFinish result) =>
        int.TryParse(result.parameters, out var team) && team is (int)TeamId.Red or (int)TeamId.Blue ? (TeamId)team : TeamId.Invalid;

    private static Teams Create() => new((int)TeamId.Red, (int)TeamId.Blue);

    private static string WriteLines(Func<TeamId, string> lineOf) => lineOf(TeamId.Red) + TeamSeparator + lineOf(TeamId.Blue);
}
