namespace Quorvanel;

/// <summary>
/// The red and the blue team of a round, and their bases. The master deals the teams; after that each member tells the
/// others which one is theirs.
/// </summary>
public sealed class TwoTeams
{
    private const char TeamSeparator = '\n', PlayerSeparator = '\t';

    /// <summary>Stands in the text for a newcomer in place of the team that gets nobody.</summary>
    private const string Nobody = "Dummy";

    public Teams Teams { get; private set; } = Create();

    /// <summary>The cells in which the bases stand.</summary>
    public Vector3i RedBase { get; private set; }

    /// <inheritdoc cref="RedBase"/>
    public Vector3i BlueBase { get; private set; }

    public TeamId LocalTeam => TeamOf(VEPlayerData.Identify);

    public int RedKills => KillsOf(TeamId.Red);

    public int BlueKills => KillsOf(TeamId.Blue);

    /// <summary>The team with more kills; none if both have as many.</summary>
    public TeamId Leader => (TeamId)(Teams.Leader ?? (int)TeamId.Invalid);

    public static TeamId Opponent(TeamId team) => team == TeamId.Red ? TeamId.Blue : TeamId.Red;

    /// <summary>
    /// Takes the bases from a shipped map, or from the banners that its author has put into a map. Where they make no sense, all
    /// players begin at the map's spawn.
    /// </summary>
    public void ReadBases(MapManager manager)
    {
        RedBase = BlueBase = Vector3i.Floor(manager.map.spawnPosition);
        if (manager.meta is TeamMapMeta shipped)
            (RedBase, BlueBase) = (shipped.TeamRedSpawnPos, shipped.TeamBlueSpawnPos);
        else if (manager.meta?.Banners is { } banners && WorldPosition.Check(banners.Red) && WorldPosition.Check(banners.Blue))
            (RedBase, BlueBase) = (banners.Red, banners.Blue);
    }

    public Vector3i BaseOf(TeamId team) => team == TeamId.Red ? RedBase : BlueBase;

    public TeamId TeamOf(string? playerId) => (TeamId)Math.Max(Teams.Of(playerId), (int)TeamId.Invalid);

    public int KillsOf(TeamId team) => Teams.KillsOf((int)team);

    public List<PlayerBase> PlayersOf(TeamId team) => Teams.PlayersOf((int)team);

    /// <summary>On the master: deals all players.</summary>
    /// <param name="prefixOf">What else a game has to say to each team; it ends with a tab.</param>
    public string Deal(Func<TeamId, string>? prefixOf = null)
    {
        var teams = Teams.Deal(PlayersManager.GetAllPlayersIdShuffled(), 2);
        return WriteLines(team => prefixOf?.Invoke(team) + string.Concat(teams[(int)team - 1].Select(id => id + PlayerSeparator)));
    }

    /// <summary>On the master: chooses a team for one who joins late.</summary>
    /// <inheritdoc cref="Deal"/>
    public string DealNewcomer(string playerId, Func<TeamId, string>? prefixOf = null)
    {
        var chosen = (TeamId)Teams.ChooseForNewcomer();
        return WriteLines(team => prefixOf?.Invoke(team) + (team == chosen ? playerId : Nobody));
    }

    /// <summary>
    /// Begins a round with the teams that the master has dealt. If that text doesn't name the local player, who may have come
    /// a moment too late for it, the player joins the team that needs one.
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
            Teams.Join(VEPlayerData.Identify, Teams.ChooseForNewcomer());
    }

    /// <summary>Fills the local player's record, before it is sent.</summary>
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

    /// <summary>A result for both teams, the blue one first.</summary>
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

    /// <summary>The team that a result names as the winner; none after a draw.</summary>
    public static TeamId WinnerOf(NetworkMsgFinish result) =>
        int.TryParse(result.parameters, out var team) && team is (int)TeamId.Red or (int)TeamId.Blue ? (TeamId)team : TeamId.Invalid;

    private static Teams Create() => new((int)TeamId.Red, (int)TeamId.Blue);

    private static string WriteLines(Func<TeamId, string> lineOf) => lineOf(TeamId.Red) + TeamSeparator + lineOf(TeamId.Blue);
}
