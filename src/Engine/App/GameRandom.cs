namespace Quorvanel.Engine;

/// <summary>The game's random generator, which <c>--seed</c> makes repeatable. Only the main thread may use it.</summary>
public static class GameRandom
{
    public static Random Shared { get; internal set; } = new();
}
