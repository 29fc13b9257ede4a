namespace Quorvanel;

/// <summary>How far the round of a room has come.</summary>
public enum GameStatus
{
    Idle = 0,
    Counting = 1,
    Playing = 2,
    Summary = 3,
}
