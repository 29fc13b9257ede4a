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
            ("cell", VEColors.GetColorNameFromIndex(PlayersManager.localPlayer.teamId - 1)), ("part", DescribePart(logic.Parts, VEPlayerData.Identify)),
            ("first", FindColor(logic.Parts, "Impostor1")), ("second", FindColor(logic.Parts, "Impostor2")));
    }

    /// <summary>
    /// Returns a player's role at the start of the round and the number among those with the same role, such as "Crewmate3".
    /// </summary>
    private static string DescribePart(ZivuvIdaziviriServerData parts, string playerId)
    {
        var isImpostor = parts.IsImpostor(playerId);
        var number = parts.TeamIds?.Keys.Count(other =>
            parts.IsImpostor(other) == isImpostor && parts.ColorOf(other) <= parts.ColorOf(playerId));
        return $"{(isImpostor ? "Impostor" : "Crewmate")}{number}";
    }

    /// <summary>Returns the name of the colour in which a part is played, with which the player's cell in a meeting is touched.</summary>
    private static string FindColor(ZivuvIdaziviriServerData parts, string part)
    {
        var player = parts.TeamIds?.Keys.FirstOrDefault(id => DescribePart(parts, id) == part);
        return player == null ? "" : VEColors.GetColorNameFromIndex(parts.ColorOf(player) - 1);
    }

    /// <summary>Formats a task as the cell of its lever and the number of its mini-game, such as "71,100,107:3".</summary>
    private static string DescribeTask(ZivuvIdaziviriTask task)
    {
        var lever = task.RoomData.LeverPosition;
        return $"{lever.x},{lever.y},{lever.z}:{task.TaskIndex}";
    }
}
