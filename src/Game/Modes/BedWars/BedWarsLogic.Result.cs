namespace Quorvanel;

/// <content>Determines the winners.</content>
public sealed partial class BedWarsLogic
{
    /// <summary>The text in the result's entry of each winner.</summary>
    public const string Win = "WIN";

    private const int PointsForWinning = 5, MaxPoints = 31;

    protected override NetworkMsgFinish? Judge()
    {
        var players = PlayersManager.GetPlayers(player => TeamOf(player.identify) != Teams.None)
            .ToLookup(player => TeamOf(player.identify));
        int? winner;
        if (IsTimeUp)
        {
            var best = players.OrderByDescending(CountKills).ThenBy(team => team.Key).FirstOrDefault();
            winner = best != null && CountKills(best) > 0 ? best.Key : null;
        }
        else
        {
            var alive = players.Where(team => team.Any(player => !player.isUnseen)).Select(team => team.Key).ToArray();
            if (alive.Length > 1)
                return null;
            winner = alive.Length == 0 ? null : alive[0];
        }
        var entries = players.OrderBy(team => team.Key).SelectMany(team => team.Select(player => new NetworkMsgFinishPlayer
        {
            id = player.identify!,
            points = Math.Clamp(player.killed + (team.Key == winner ? PointsForWinning : 0), 0, MaxPoints),
            parameters = team.Key == winner ? Win : null,
        }));
        return ResultOf(entries, $"{winner}");

        static int CountKills(IEnumerable<PlayerBase> team) => team.Sum(player => player.killed);
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryBedWars>();
}
