namespace Quorvanel;

/// <content>Determines when a round is over, and the points of each player.</content>
public sealed partial class ZivuvIdaziviriLogic
{
    /// <summary>The text in the result's entry of an impostor.</summary>
    public const string ImpostorEntry = "IM";

    /// <summary>The text in a result that tells which side has won.</summary>
    public const string CrewWon = "CREW", ImpostorsWon = "IMPOSTORS";

    private const int MaxPoints = 31;
    private const int PointsPerKill = 2, PointsForImpostorsWin = 5, PointsForCrewsWin = 2;

    protected override double SecondsToSettle => 1.5;

    /// <summary>The side that has won by the tasks or by the number of the living; null while the round is open.</summary>
    private string? Winner
    {
        get
        {
            GetImpostorsCrewmatesCount(out var crewmates, out var impostors);
            if (_masterData.FinishedTasks >= TaskGoal || impostors == 0)
                return CrewWon;
            return impostors < crewmates ? null : ImpostorsWon;
        }
    }

    /// <summary>Counts the living players by role.</summary>
    public void GetImpostorsCrewmatesCount(out int crewmates, out int impostors)
    {
        crewmates = impostors = 0;
        foreach (var player in PlayersManager.AllPlayers)
        {
            if (!player.IsAlive || !Parts.TakesPart(player.identify))
                continue;
            if (Parts.IsImpostor(player.identify))
                impostors++;
            else
                crewmates++;
        }
    }

    /// <summary>
    /// Returns the result once the round is decided. During a meeting it never is, because the vote can change everything.
    /// </summary>
    protected override NetworkMsgFinish? Judge() => _meeting == null && Winner is { } winner ? DescribeResult(winner) : null;

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryZivuvIdaziviri>();

    private NetworkMsgFinish DescribeResult(string winner) =>
        ResultOf(PlayersManager.AllPlayers.Select(player => EntryOf(player, winner)), winner);

    private NetworkMsgFinishPlayer EntryOf(PlayerBase player, string winner)
    {
        // Impostors who are dead do tasks as well, but they stay impostors.
        var isImpostor = Parts.IsImpostor(player.identify);
        var points = GetPlayerData(player.identify) switch
        {
            null => 0,
            _ when isImpostor => player.killed * PointsPerKill + (winner == ImpostorsWon ? PointsForImpostorsWin : 0),
            var crewmate => crewmate.Tasks + (winner == CrewWon ? PointsForCrewsWin : 0),
        };
        return new NetworkMsgFinishPlayer
        {
            id = player.identify!,
            points = Math.Clamp(points, 0, MaxPoints),
            parameters = isImpostor ? ImpostorEntry : null,
        };
    }
}
