namespace Quorvanel;

/// <content>When a round is decided, and what everybody has earned in it.</content>
public sealed partial class MurderMysteryLogic
{
    /// <summary>Marks the entry of the one who has killed the murderer.</summary>
    public const string Hero = "HERO";

    /// <summary>What a result says of who has won. When the time has run out, it says nothing.</summary>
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

    /// <summary>The first to die gets one point, and each after him one more.</summary>
    private NetworkMsgFinishPlayer EntryOf(string playerId, int place) => new()
    {
        id = playerId,
        points = _playerDatas[playerId].PointsWith(IsLiving(playerId) ? SurvivalPoints(playerId) : _playerDatas.Count - place),
        parameters = playerId == _hero ? Hero : null,
    };
}
