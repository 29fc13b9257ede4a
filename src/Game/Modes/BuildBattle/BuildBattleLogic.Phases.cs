namespace Quorvanel;

/// <content>The phases of a round and the order of the builds, which the master controls and the others follow.</content>
public sealed partial class BuildBattleLogic
{
    /// <summary>
    /// The duration of a review in seconds. It is also the timeout for compressing all builds, and for receiving one.
    /// </summary>
    private const int ReviewingSeconds = 30;

    private readonly VETimer _reviewingTimer = new(ReviewingSeconds);

    private bool IsCompressionOver => _reviewingTimer.secondsLeft < 1 || _playerDatas.Values.All(record => record.hasCompressed);

    /// <summary>
    /// Whether the current review has ended. A build that is shown keeps its full time, even if its builder leaves.
    /// </summary>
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
        if (Phase == BuildBattleStatus.Compressing && IsCompressionOver)
            _localData.status = BuildBattleStatus.Reviewing;
        if (Phase == BuildBattleStatus.Reviewing && IsReviewOver)
        {
            PutUnderReview(PickBuilder());
            _reviewingTimer.ResetTimer(ReviewingSeconds);
        }
    }

    /// <summary>Returns the player whose build is reviewed next; null if all builds were reviewed.</summary>
    private string? PickBuilder() => PlayersManager.GetPlayersAny(player =>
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
