namespace Quorvanel;

/// <content>The data that members send each other: teams, ammunition points, kills and flags.</content>
public sealed partial class VavoRIdudeLogic
{
    private const char LineSeparator = '\n', NameSeparator = '\t';

    private readonly Dictionary<TeamId, AmmoPoint> _ammoPoints = [];

    /// <summary>The players who were killed in this round. In a survival they don't come back to it alive.</summary>
    private readonly HashSet<string> _killed = [];

    public override byte[] GetParametersForStartGame()
    {
        var map = _gameMap!.map;
        _ammoPoints[TeamId.Red] = AmmoPoint.Choose(map, Sides.RedBase);
        _ammoPoints[TeamId.Blue] = AmmoPoint.Choose(map, Sides.BlueBase);
        return Records.Encode(Sides.Assign(DescribeAmmoPoint));
    }

    /// <summary>
    /// Returns the teams with the new player, and a third line with those who were killed, who may have left and come back.
    /// </summary>
    public override byte[] GetParametersForStartGameLater(string playerId) => Records.Encode(
        Sides.AssignLatecomer(playerId, DescribeAmmoPoint) + LineSeparator + string.Join(NameSeparator, _killed));

    public override byte[]? GetGameRelatedData()
    {
        Sides.WriteTo(_localData);
        _localData.teamRedFlagCarrier = _flags.RedCarrier;
        _localData.teamBlueFlagCarrier = _flags.BlueCarrier;
        return base.GetGameRelatedData();
    }

    public override void OnPlayerKillEnemy(string playerId, string enemyId) => _killed.Add(enemyId);

    public override void OnPlayerKillEnemies(string playerId, int kills) => Sides.Teams.CountKills(playerId, kills);

    public override void OnRemotePlayerDisconnected(string playerId)
    {
        base.OnRemotePlayerDisconnected(playerId);
        Sides.Teams.Leave(playerId);
    }

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => Sides.Teams.AreEnemies(attacker, victim);

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        Records.TryDecode<string>(StartParameters ?? [], "The teams", out var teams);
        Sides.Begin(teams ?? "");
        var lines = (teams ?? "").Split(LineSeparator);
        foreach (var (line, text) in lines.Take(2).Index())
            _ammoPoints[(TeamId)(line + 1)] = AmmoPoint.Read(text) ?? AmmoPoint.At(Sides.BaseOf((TeamId)(line + 1)));
        _killed.Clear();
        _killed.UnionWith(lines.ElementAtOrDefault(2)?.Split(NameSeparator) ?? []);
    }

    protected override void OnRecordReceived(string playerId, VavoRIdudePlayerData record)
    {
        Sides.Receive(playerId, record);
        if (playerId == NetworkRoom.MasterClientId)
            _flags.Receive(record.teamRedFlagCarrier, record.teamBlueFlagCarrier);
    }

    private string DescribeAmmoPoint(TeamId team) => _ammoPoints.GetValueOrDefault(team).ToString();
}
