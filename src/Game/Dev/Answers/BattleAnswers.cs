namespace Quorvanel;

/// <summary>What scripts may ask about a build battle and a murder mystery.</summary>
internal static class BattleAnswers
{
    public static void Register()
    {
        Script.Answers["battle"] = TellBattle;
        Script.Answers["mystery"] = TellMystery;
    }

    /// <summary>The builder whose build is shown is told by his number in the room; 0 for none.</summary>
    private static string TellBattle(string[] words) => NetworkRoom.logic is BuildBattleLogic battle
        ? Script.Tell(
            words,
            ("phase", battle.Phase), ("subject", battle.Subject ?? ""), ("builder", RoundAnswers.NumberOf(battle.ShownBuilder)))
        : "none";

    private static string TellMystery(string[] words) => NetworkRoom.logic is MurderMysteryLogic mystery
        ? Script.Tell(words, ("role", mystery.Role), ("ghost", PlayersManager.localPlayer.isUnseen))
        : "none";
}
