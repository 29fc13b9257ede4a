namespace Quorvanel;

/// <summary>Tells the rest of the program about the maze runner.</summary>
public static class MazeRunnerMode
{
    public static readonly HUDLayout Layout = new();

    public static readonly GameMode Mode = new(GameIds.MazeRunner, () => new MazeRunnerLogic())
    {
        Layouts = [Layout],
    };
}
