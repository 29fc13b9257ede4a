namespace Quorvanel;

/// <summary>Script queries about the build battle.</summary>
internal static class BuildBattleQueries
{
    /// <summary>
    /// Describes the phase, the subject, and the number in the room of the player whose build is shown; 0 for none.
    /// </summary>
    public static string Describe(string[] words) => NetworkRoom.logic is BuildBattleLogic battle
        ? Script.Describe(
            words,
            ("phase", battle.Phase), ("subject", battle.Subject ?? ""), ("builder", RoundQueries.NumberOf(battle.ShownBuilder)))
        : "none";
}
