/*
 * Ends the round when time is up or the variant's own condition is met, and turns the outcome into
 * a result with points. Judge returns null as long as the round goes on; afterwards it finds the
 * winner first, because each player's points depend on whether their team won.
 */
namespace Quorvanel;

/// <content>Determines when a round is over, which team has won, and the points of each player.</content>
public sealed partial class VavoRIdudeLogic
{
    private const int PointsForSurviving = 5, PointsForLastTeam = 3, PointsForWinning = 4, MaxPoints = 120;

    protected override double SecondsToSettle => IsSurvival ? 1.5 : 0;

    protected override NetworkMsgFinish? Judge()
    {
        if (!IsTimeUp && !IsDecided())
            return null;
        var winner = FindWinner();
        return Sides.ResultOf(winner, player => PointsOf(player, Sides.TeamOf(player.identify) == winner));
    }

    protected override bool HasWon(NetworkMsgFinish result) => TwoTeams.WinnerOf(result) == Sides.LocalTeam;

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryVavoRIdude>();

    private static int PointsOf(PlayerBase player, bool hasWon)
    {
        // Outside Survival, staying alive earns nothing: 6 kills on the winning team give 6 + 4 =
        // 10 points.
        if (!IsSurvival)
            return Math.Min(player.killed + (hasWon ? PointsForWinning : 0), MaxPoints);
        // In Survival, a living winner with 2 kills gets 2 + 5 + 3 = 10 points, and a dead
        // teammate with 2 kills gets 5.
        var points = player.killed + (player.IsAlive ? PointsForSurviving : 0);
        return hasWon ? Math.Min(points + PointsForLastTeam, MaxPoints) : points;
    }

    /// <summary>
    /// Without a delivered flag, CaptureTheFlag falls through to the last case, which it shares
    /// with Deathmatch: the round ends early only once a team has no players left.
    /// </summary>
    private bool IsDecided() => Variant switch
    {
        CopsAndRobbersVariant.Survival => CountAlive(TeamId.Red) == 0 || CountAlive(TeamId.Blue) == 0,
        CopsAndRobbersVariant.CaptureTheFlag when _flags.FindWinner() != TeamId.Invalid => true,
        _ => Sides.PlayersOf(TeamId.Red).Count == 0 || Sides.PlayersOf(TeamId.Blue).Count == 0,
    };

    /// <summary>Returns the team that has won; <see cref="TeamId.Invalid"/> after a draw.</summary>
    private TeamId FindWinner()
    {
        var winner = Variant switch
        {
            CopsAndRobbersVariant.Survival => (CountAlive(TeamId.Red) - CountAlive(TeamId.Blue)) switch
            {
                > 0 => TeamId.Red,
                < 0 => TeamId.Blue,
                _ => TeamId.Invalid,
            },
            CopsAndRobbersVariant.CaptureTheFlag => _flags.FindWinner(),
            _ => TeamId.Invalid,
        };
        // Deathmatch arrives here without a winner, as do equal numbers of survivors and a flag
        // round that ran out of time; the leading team then decides.
        return winner == TeamId.Invalid ? Sides.Leader : winner;
    }

    /// <summary>
    /// A team without players counts as zero, so in Survival it ends the round just like a team
    /// whose players are all dead.
    /// </summary>
    private int CountAlive(TeamId team) => Sides.PlayersOf(team).Count(player => player.IsAlive);
}
