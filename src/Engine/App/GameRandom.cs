namespace Quorvanel.Engine;

/// <summary>The game's chance, which <c>--seed</c> makes repeat. Only the game's own thread may draw from it.</summary>
public static class GameRandom
{
    public static Random Shared { get; internal set; } = new();
}
