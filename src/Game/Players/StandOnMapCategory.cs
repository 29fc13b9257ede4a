namespace Quorvanel;

/// <summary>Which of a room's maps a player is on.</summary>
public enum StandOnMapCategory
{
    Invalid = 0,
    WaitingRoom = 1,
    Game = 2,
    Crafting = 3,
}
