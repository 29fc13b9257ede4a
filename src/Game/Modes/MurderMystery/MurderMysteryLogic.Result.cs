namespace Quorvanel;

/// <content>Determines when a round is over, and the points of each player.</content>
public sealed partial class MurderMysteryLogic
{
    /// <summary>The text in the result's entry of the player who has killed the murderer.</summary>
    public const string Hero = "HERO";

    /// <summary>The text in a result that tells which side has won. It is null if the time has run out.</summary>
    public const string InnocentsWon = "INNOCENTS", MurdererWon = "MURDERER";

    private string? _hero;

    protected override double SecondsToSettle => 1.5;

    private string? Winner
    {
        get
        {
            if (!IsLiving(_localData.currentMurder))
                return InnocentsWon;
            return IsLiving(_localData.currentDetective) || PlayersManager.ExistPlayers(IsLivingInnocent) ? null : MurdererWon;
        }
    }

    protected override NetworkMsgFinish? Judge()
    {
        var winner = Winner;
        if (winner == null && !IsTimeUp)
            return null;
        var ranking = _playerDatas.Keys.OrderByDescending(SurvivalPoints).ThenByDescending(id => _playerDatas[id].killedTime);
        return ResultOf(ranking.Select(EntryOf), winner);
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryMurderMystery>();

    private int SurvivalPoints(string playerId) => !IsLiving(playerId) ? 0 : RoleOf(playerId) switch
    {
        MurderMysteryRole.Detective => 15,
        MurderMysteryRole.Murder => 10,
        _ => 5,
    };

    /// <summary>
    /// Creates a player's entry in the result. The first player to die
    /// gets one point for it, and each later one an additional point.
    /// </summary>
    private NetworkMsgFinishPlayer EntryOf(string playerId, int place) => new()
    {
        id = playerId,
        points = _playerDatas[playerId].PointsWith(IsLiving(playerId) ? SurvivalPoints(playerId) : _playerDatas.Count - place),
        parameters = playerId == _hero ? Hero : null,
    };
}
