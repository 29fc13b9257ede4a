namespace Quorvanel;

/// <summary>Script queries about the block party.</summary>
internal static class BlockPartyQueries
{
    /// <summary>
    /// Describes the stage, the number of colours on the floor, a position on the called colour, and one on another colour.
    /// </summary>
    public static string Describe(string[] words)
    {
        if (NetworkRoom.logic is not BlockPartyLogic { CurrentStage: { } stage } logic)
            return "none";
        var map = logic.GetMap(StandOnMapCategory.Game)!.map;
        var cells = logic.Stage.Cells.OrderBy(cell => Vector3.DistanceSquared(cell, logic.Stage.stageCenterPosition)).ToArray();
        var called = BlockPartyStage.BlockOf(stage.colorKept);
        return Script.Describe(
            words,
            ("round", stage.round), ("status", stage.status), ("called", stage.colorKept), ("remaining", logic.RemainingPlayers),
            ("colors", cells.Select(map.GetBlock).Where(block => block.hasValue).Distinct().Count()),
            ("safe", OnTopOf(Array.Find(cells, cell => map.GetBlock(cell) == called))),
            ("unsafe", OnTopOf(Array.Find(cells, cell => map.GetBlock(cell) != called))));
    }

    private static Vector3 OnTopOf(Vector3i cell) => cell + new Vector3(0.5f, 1, 0.5f);
}
