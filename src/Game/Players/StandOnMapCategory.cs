namespace Quorvanel;

/// <summary>The kinds of maps in a room, which say where a player is.</summary>
public enum StandOnMapCategory
{
    Invalid = 0,
    WaitingRoom = 1,
    Game = 2,
    Crafting = 3,
}
