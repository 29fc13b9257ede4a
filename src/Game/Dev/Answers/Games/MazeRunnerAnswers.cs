namespace Quorvanel;

/// <summary>What scripts may ask about the maze runner.</summary>
internal static class MazeRunnerAnswers
{
    public static string Tell(string[] words) => NetworkRoom.logic is MazeRunnerLogic { Maze: { } maze }
        ? Script.Tell(words, ("name", maze.name), ("goal", maze.terminalPosition))
        : "none";
}
