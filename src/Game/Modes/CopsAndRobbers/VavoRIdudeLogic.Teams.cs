/*
 * Carries the team state between members in two ways. The start parameters hold the text with the
 * teams and their ammunition points, which OnRoundAnnounced reads back; during the round, each
 * member's record repeats the teams and flag carriers.
 */
namespace Quorvanel;

/// <content>The data that members send each other: teams, ammunition points, kills and flags.</content>
public sealed partial class VavoRIdudeLogic
{
    private readonly Dictionary<TeamId, AmmoPoint> _ammoPoints = [];

    public override byte[] GetParametersForStartGame()
    {
        var map = _gameMap!.map;
        // Both points must be chosen before Assign runs, because DescribeAmmoPoint looks them up
        // in the dictionary.
        _ammoPoints[TeamId.Red] = AmmoPoint.Choose(map, Sides.RedBase);
        _ammoPoints[TeamId.Blue] = AmmoPoint.Choose(map, Sides.BlueBase);
        return Records.Encode(Sides.Assign(DescribeAmmoPoint));
    }

    /// <summary>
    /// No new points are chosen here, so a latecomer gets those already in use.
    /// </summary>
    public override byte[] GetParametersForStartGameLater(string playerId) =>
        Records.Encode(Sides.AssignLatecomer(playerId, DescribeAmmoPoint));

    public override byte[]? GetGameRelatedData()
    {
        // The record is filled before the base call, so that it is up to date when that runs.
        Sides.WriteTo(_localData);
        _localData.teamRedFlagCarrier = _flags.RedCarrier;
        _localData.teamBlueFlagCarrier = _flags.BlueCarrier;
        return base.GetGameRelatedData();
    }

    public override void OnPlayerKillEnemies(string playerId, int kills) => Sides.Teams.CountKills(playerId, kills);

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => Sides.Teams.AreEnemies(attacker, victim);

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        Records.TryDecode<string>(StartParameters ?? [], "The teams", out var teams);
        Sides.Begin(teams ?? "");
        foreach (var (line, text) in (teams ?? "").Split('\n').Take(2).Index())
            _ammoPoints[(TeamId)(line + 1)] = AmmoPoint.Read(text) ?? AmmoPoint.At(Sides.BaseOf((TeamId)(line + 1)));
    }

    protected override void OnRecordReceived(string playerId, VavoRIdudePlayerData record)
    {
        Sides.Receive(playerId, record);
        // Every member's record names carriers, but only the master decides them; accepting others
        // would let outdated copies overwrite its decision.
        if (playerId == NetworkRoom.MasterClientId)
            _flags.Receive(record.teamRedFlagCarrier, record.teamBlueFlagCarrier);
    }

    private string DescribeAmmoPoint(TeamId team) => _ammoPoints.GetValueOrDefault(team).ToString();
}
