namespace Quorvanel;

/// <summary>The phases of a room: waiting, counting down, playing, and showing the summary.</summary>
public enum GameStatus
{
    Idle = 0,
    Counting = 1,
    Playing = 2,
    Summary = 3,
}
