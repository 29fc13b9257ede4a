namespace Quorvanel;

/// <summary>The names of a room's properties. All values are texts, which the room's creator sets once.</summary>
public static class RoomKeys
{
    /// <summary>"0" for a game room, "1" for a crafting room.</summary>
    public const string Lobby = "LOBBY";

    public const string Game = "GAME";

    /// <summary>"TRUE" or "FALSE", so that a random join can ask for any game but role play.</summary>
    public const string RolePlay = "RP";

    public const string Creator = "CREATOR";
    public const string CreatorId = RoomCreation.CreatorKey;
    public const string Map = "MAP";
    public const string Password = RoomCreation.PasswordKey;
    public const string Name = "NAME";
    public const string Capacity = "CAPACITY";

    /// <summary>The length of a round in minutes.</summary>
    public const string Time = "TIME";

    public const string Mode = "MODE";
    public const string AllowPaintings = "ALLOWPAINTINGS";
    public const string TeamCapacity = "TEAM_CAPACITY";
}
