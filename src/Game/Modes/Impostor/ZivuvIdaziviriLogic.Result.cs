namespace Quorvanel;

/// <content>When a round is decided, and what everybody has earned in it.</content>
public sealed partial class ZivuvIdaziviriLogic
{
    /// <summary>Marks the entry of an impostor.</summary>
    public const string ImpostorEntry = "IM";

    /// <summary>What a result says of who has won.</summary>
    public const string CrewWon = "CREW", ImpostorsWon = "IMPOSTORS";

    private const int MaxPoints = 31;
    private const int PointsForAKill = 2, PointsForImpostorsWin = 5, PointsForCrewsWin = 2;

    protected override double SecondsToSettle => 1.5;

    /// <summary>Counts the living by the parts that the master has drawn.</summary>
    public void GetImpostorsCrewmatesCount(out int crewmates, out int impostors)
    {
        crewmates = impostors = 0;
        foreach (var player in PlayersManager.AllPlayers)
        {
            if (!player.IsAlive || !_parts.TakesPart(player.identify))
                continue;
            if (_parts.IsImpostor(player.identify))
                impostors++;
            else
                crewmates++;
        }
    }

    /// <summary>Nothing is decided during a meeting, whose result is not known yet.</summary>
    protected override NetworkMsgFinish? Judge()
    {
        if (_meeting != null)
            return null;
        GetImpostorsCrewmatesCount(out var crewmates, out var impostors);
        if (_masterData.FinishedTasks >= TaskGoal || impostors == 0)
            return DescribeResult(CrewWon);
        return impostors < crewmates ? null : DescribeResult(ImpostorsWon);
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryZivuvIdaziviri>();

    private NetworkMsgFinish DescribeResult(string winner) =>
        ResultOf(PlayersManager.AllPlayers.Select(player => EntryOf(player, winner)), winner);

    private NetworkMsgFinishPlayer EntryOf(PlayerBase player, string winner)
    {
        var points = GetPlayerData(player.identify) switch
        {
            null => 0,
            { IsImpostor: true } => player.killed * PointsForAKill + (winner == ImpostorsWon ? PointsForImpostorsWin : 0),
            var crewmate => crewmate.Tasks + (winner == CrewWon ? PointsForCrewsWin : 0),
        };
        return new NetworkMsgFinishPlayer
        {
            id = player.identify!,
            points = Math.Clamp(points, 0, MaxPoints),
            parameters = GetPlayerData(player.identify) is { IsImpostor: true } ? ImpostorEntry : null,
        };
    }
}
