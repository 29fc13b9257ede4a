namespace Quorvanel;

/// <summary>What scripts may ask about the build battle.</summary>
internal static class BuildBattleAnswers
{
    /// <summary>The builder whose build is shown is told by his number in the room; 0 for none.</summary>
    public static string Tell(string[] words) => NetworkRoom.logic is BuildBattleLogic battle
        ? Script.Tell(
            words,
            ("phase", battle.Phase), ("subject", battle.Subject ?? ""), ("builder", RoundAnswers.NumberOf(battle.ShownBuilder)))
        : "none";
}
