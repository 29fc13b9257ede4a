namespace Quorvanel;

/// <content>Determines the winners.</content>
public sealed partial class BedWarsLogic
{
    /// <summary>The text in the result's entry of each winner.</summary>
    public const string Win = "WIN";

    private const int PointsForWinning = 5, MaxPoints = 31;

    protected override NetworkMsgFinish? Judge()
    {
        var teams = PlayersManager.GetPlayers(player => TeamOf(player.identify) != Teams.None)
            .OrderBy(player => TeamOf(player.identify)).ToLookup(player => TeamOf(player.identify));
        var alive = teams.Where(team => team.Any(player => !player.isUnseen)).ToArray();
        if (alive.Length > 1 && !IsTimeUp)
            return null;
        var winner = IsTimeUp ? FindMostKills(teams) : alive.FirstOrDefault()?.Key;
        return ResultOf(teams.SelectMany(team => team.Select(player => EntryOf(player, hasWon: team.Key == winner))), $"{winner}");
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryBedWars>();

    /// <summary>Returns the team with the most kills, the first one in a tie, and null if there were no kills.</summary>
    private static int? FindMostKills(ILookup<int, PlayerBase> teams)
    {
        var best = teams.MaxBy(CountKills);
        return best != null && CountKills(best) > 0 ? best.Key : null;

        static int CountKills(IEnumerable<PlayerBase> team) => team.Sum(player => player.killed);
    }

    private static NetworkMsgFinishPlayer EntryOf(PlayerBase player, bool hasWon) => new()
    {
        id = player.identify!,
        points = Math.Clamp(player.killed + (hasWon ? PointsForWinning : 0), 0, MaxPoints),
        parameters = hasWon ? Win : null,
    };
}
