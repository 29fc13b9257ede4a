namespace Quorvanel;

/// <summary>What scripts may ask about each of the games.</summary>
internal static class GameAnswers
{
    public static void Register()
    {
        Script.Answers["disguise"] = TellDisguise;
        Script.Answers["maze"] = TellMaze;
        Script.Answers["battle"] = TellBattle;
        Script.Answers["mystery"] = TellMystery;
        Script.Answers["party"] = TellParty;
        Script.Answers["tnt"] = TellTnt;
    }

    private static string TellDisguise(string[] words) => Script.Tell(
        words,
        ("look", PlayersManager.localPlayer.appearanceType),
        ("timer", (NetworkRoom.logic as QuorvanelLogic)?.PlayerTimer.cdTime ?? 0),
        ("timers", ItemQuorvanelTimersManager.Timers.Sum(timer => timer.Count)));

    private static string TellMaze(string[] words) => NetworkRoom.logic is MazeRunnerLogic { Maze: { } maze }
        ? Script.Tell(words, ("name", maze.name), ("goal", maze.terminalPosition))
        : "none";

    /// <summary>The builder whose build is shown is told by his number in the room; 0 for none.</summary>
    private static string TellBattle(string[] words) => NetworkRoom.logic is BuildBattleLogic battle
        ? Script.Tell(
            words,
            ("phase", battle.Phase), ("subject", battle.Subject ?? ""), ("builder", RoundAnswers.NumberOf(battle.ShownBuilder)))
        : "none";

    private static string TellMystery(string[] words) => NetworkRoom.logic is MurderMysteryLogic mystery
        ? Script.Tell(words, ("role", mystery.Role), ("ghost", PlayersManager.localPlayer.isUnseen))
        : "none";

    /// <summary>The stage; how many colours lie on the floor; a place on the called colour, and one on another.</summary>
    private static string TellParty(string[] words)
    {
        if (NetworkRoom.logic is not BlockPartyLogic { CurrentStage: { } stage } logic)
            return "none";
        var map = logic.GetMap(StandOnMapCategory.Game)!.map;
        var cells = logic.Stage.Cells.OrderBy(cell => Vector3.DistanceSquared(cell, logic.Stage.stageCenterPosition)).ToArray();
        var called = BlockPartyStage.BlockOf(stage.colorKept);
        return Script.Tell(
            words,
            ("round", stage.round), ("status", stage.status), ("called", stage.colorKept), ("remaining", logic.RemainingPlayers),
            ("colors", cells.Select(map.GetBlock).Where(block => block.hasValue).Distinct().Count()),
            ("safe", OnTopOf(Array.Find(cells, cell => map.GetBlock(cell) == called))),
            ("unsafe", OnTopOf(Array.Find(cells, cell => map.GetBlock(cell) != called))));
    }

    private static Vector3 OnTopOf(Vector3i cell) => cell + new Vector3(0.5f, 1, 0.5f);

    private static string TellTnt(string[] words) => NetworkRoom.logic is TNTRunLogic logic
        ? Script.Tell(
            words,
            ("remaining", logic.RemainingPlayers), ("blocks", logic.Floors.ToBytes().Sum(flags => byte.PopCount(flags))),
            ("rank", PanelsManager.GetShownPanel<PanelPopupRank>()?.parameters?[0] ?? "none"))
        : "none";
}
