namespace Quorvanel;

/// <summary>What scripts may ask about the build battle.</summary>
internal static class BuildBattleQueries
{
    /// <summary>The builder whose build is shown is told by his number in the room; 0 for none.</summary>
    public static string Describe(string[] words) => NetworkRoom.logic is BuildBattleLogic battle
        ? Script.Describe(
            words,
            ("phase", battle.Phase), ("subject", battle.Subject ?? ""), ("builder", RoundQueries.NumberOf(battle.ShownBuilder)))
        : "none";
}
