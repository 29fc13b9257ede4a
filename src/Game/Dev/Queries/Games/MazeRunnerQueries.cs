/*
 * Gives scripts the name and terminal position of the current maze, or "none" without one.
 */
namespace Quorvanel;

/// <summary>Script queries about the maze runner.</summary>
internal static class MazeRunnerQueries
{
    public static string Describe(string[] words) => NetworkRoom.logic is MazeRunnerLogic { Maze: { } maze }
        ? Script.Describe(words, ("name", maze.name), ("goal", maze.terminalPosition))
        : "none";
}
