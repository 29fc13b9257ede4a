namespace Quorvanel;

/// <summary>Describes the maze runner to the rest of the program.</summary>
public static class MazeRunnerMode
{
    public static readonly HUDLayout Layout = new() { Parts = hud => [hud.GetPart<HUDMazeRunner>()] };

    public static readonly GameMode Mode = new(GameIds.MazeRunner, () => new MazeRunnerLogic())
    {
        Layouts = [Layout],
    };
}
