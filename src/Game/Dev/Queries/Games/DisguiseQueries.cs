/*
 * Tells scripts how the local player looks and what the disguise timers hold; without a
 * QuorvanelLogic room the timer reads 0.
 */
namespace Quorvanel;

/// <summary>Script queries about the game of disguises.</summary>
internal static class DisguiseQueries
{
    public static string Describe(string[] words) => Script.Describe(
        words,
        ("look", PlayersManager.localPlayer.appearanceType),
        ("timer", (NetworkRoom.logic as QuorvanelLogic)?.PlayerTimer.cdTime ?? 0),
        ("timers", ItemQuorvanelTimersManager.Timers.Sum(timer => timer.Count)));
}
