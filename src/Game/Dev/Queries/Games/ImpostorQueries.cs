namespace Quorvanel;

/// <summary>Script queries about the impostor game.</summary>
internal static class ImpostorQueries
{
    public static string Describe(string[] words)
    {
        if (NetworkRoom.logic is not ZivuvIdaziviriLogic logic)
            return "none";
        logic.GetImpostorsCrewmatesCount(out var crewmates, out var impostors);
        return Script.Describe(
            words, ("role", logic.IsImpostor ? "Impostor" : logic.IsGhost ? "Ghost" : "Crewmate"), ("crewmates", crewmates),
            ("impostors", impostors), ("tasks", string.Join(' ', logic.Tasks.Select(DescribeTask))),
            ("done", MathF.Round(logic.CompletedTasksPercent * 100)), ("stage", logic.Stage),
            ("color", PlayersManager.localPlayer.teamId));
    }

    /// <summary>Formats a task as the cell of its lever and the number of its mini-game, such as "71,100,107:3".</summary>
    private static string DescribeTask(ZivuvIdaziviriTask task)
    {
        var lever = task.RoomData.LeverPosition;
        return $"{lever.x},{lever.y},{lever.z}:{task.TaskIndex}";
    }
}
