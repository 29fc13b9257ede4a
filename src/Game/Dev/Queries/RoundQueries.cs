namespace Quorvanel;

/// <summary>Script queries about the current round.</summary>
internal static class RoundQueries
{
    public static void Register()
    {
        Script.SetClock = SetClock;
        Script.Queries["result"] = DescribeResult;
    }

    private static void SetClock(double secondsLeft)
    {
        if (!NetworkRoom.IsMasterClient || NetworkRoom.logic is not { status: GameStatus.Playing, timer: var clock })
            throw new InvalidOperationException("only the master of a round has its clock");
        clock.ResetTimer(clock.secondsTotal, (int)secondsLeft);
    }

    /// <summary>Returns why the last round has ended, and each member's number and points, as in "Logic 2:20 1:0".</summary>
    private static string DescribeResult(string[] words)
    {
        if (NetworkRoom.logic?.paramFinishGame is not { } result)
            return "none";
        var entries = result.groups.SelectMany(group => group.players).Select(entry => $"{NumberOf(entry.id)}:{entry.points}");
        return string.Join(' ', entries.Prepend($"{result.reason}"));
    }

    public static int NumberOf(string? playerId) =>
        Backend.Rooms.Room?.Members.FirstOrDefault(member => member.Identify == playerId)?.ActorNumber ?? 0;
}
