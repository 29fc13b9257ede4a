namespace Quorvanel;

/// <summary>What scripts may ask about the game of disguises.</summary>
internal static class DisguiseAnswers
{
    public static string Tell(string[] words) => Script.Tell(
        words,
        ("look", PlayersManager.localPlayer.appearanceType),
        ("timer", (NetworkRoom.logic as QuorvanelLogic)?.PlayerTimer.cdTime ?? 0),
        ("timers", ItemQuorvanelTimersManager.Timers.Sum(timer => timer.Count)));
}
