namespace Quorvanel;

/// <content>How the master leads from phase to phase and from build to build, and how the others follow him.</content>
public sealed partial class BuildBattleLogic
{
    /// <summary>How long a build is looked at. It is also how long the master waits for one to be packed, or to arrive.</summary>
    private const int ReviewingSeconds = 30;

    private readonly VETimer _reviewingTimer = new(ReviewingSeconds);

    private bool IsPackingOver => _reviewingTimer.secondsLeft < 1 || _playerDatas.Values.All(record => record.hasCompressed);

    /// <summary>A build that is shown has its time, also if its builder leaves.</summary>
    private bool IsReviewOver => _localData.reviewingPlayer is not { } builder
        || _reviewingTimer.secondsLeft < 1
        || builder != ShownBuilder && GetPlayerData(builder) == null;

    private void AdvancePhase()
    {
        _reviewingTimer.UpdateTimer();
        if (Phase == BuildBattleStatus.Building && IsTimeUp)
        {
            _localData.status = BuildBattleStatus.Compressing;
            _reviewingTimer.ResetTimer(ReviewingSeconds);
        }
        if (Phase == BuildBattleStatus.Compressing && IsPackingOver)
            _localData.status = BuildBattleStatus.Reviewing;
        if (Phase == BuildBattleStatus.Reviewing && IsReviewOver)
        {
            PutUnderReview(DrawBuilder());
            _reviewingTimer.ResetTimer(ReviewingSeconds);
        }
    }

    /// <summary>Null when every build has had its turn.</summary>
    private string? DrawBuilder() => PlayersManager.GetPlayersAny(player =>
        GetPlayerData(player.identify) is { hasBuiltSomething: true, hasCompressed: true, hasReviewed: false }
        && !_ratings.WasOpened(player.identify!))?.identify;

    private void FollowPhase(BuildBattlePlayerData master)
    {
        if (master.status > Phase)
            _localData.status = master.status;
        if (master.reviewingPlayer != _localData.reviewingPlayer)
            PutUnderReview(master.reviewingPlayer);
        _reviewingTimer.ResetTimer(ReviewingSeconds, Math.Clamp(master.reviewingPlayerSecondsLeft, 0, ReviewingSeconds));
    }
}
