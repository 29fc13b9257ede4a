namespace Quorvanel.Services;

/// <summary>The reasons why a player can't enter a room. The game shows them in the player's language.</summary>
public static class RoomRefusals
{
    public const string Closed = "The room is closed.";
    public const string Full = "The room is full.";
    public const string WrongPassword = "The password is wrong.";
    public const string AlreadyIn = "You are in this room already.";
    public const string NoSuchRoom = "The room does not exist.";
    public const string NoMatch = "No matching room was found.";
}
