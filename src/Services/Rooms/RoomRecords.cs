namespace Quorvanel.Services;

/// <summary>Where the regions are served.</summary>
/// <param name="Addresses">By their codes; null for a region of the server that was asked.</param>
/// <param name="Fingerprint">Of the certificate that the operator's servers make for themselves.</param>
public sealed record RegionList(Dictionary<string, Uri?> Addresses, string Fingerprint)
{
    public const string Path = "/regions";

    public static IReadOnlyList<string> Codes { get; } = ["us", "eu", "au", "ru", "jp", "kr", "sa"];
}

/// <summary>The server's first message.</summary>
/// <param name="Time">The shared clock.</param>
/// <param name="FollowsScript">Whether that clock is moved by the games, and not by real time.</param>
public sealed record RoomWelcome(double Time, bool FollowsScript);

/// <summary>A room as the lobby sees it. One that is removed, or hidden again, is listed a last time with that mark.</summary>
public sealed record RoomListing(
    string Name, bool IsOpen, int MaxPlayers, int PlayerCount, Dictionary<string, string> Properties, bool IsRemoved = false);

/// <summary>A room to make. It is closed and hidden until its master says otherwise.</summary>
/// <param name="Name">A new GUID.</param>
/// <param name="MaxPlayers">0 is as many as a byte counts.</param>
/// <param name="Properties">They never change. A key without a value is dropped.</param>
/// <param name="LobbyKeys">The properties that the lobby sees, and that a random join can ask for.</param>
public sealed record RoomCreation(string Name, byte MaxPlayers, Dictionary<string, string?> Properties, string[] LobbyKeys)
{
    /// <summary>The property that must be the creator's own id, if it is there.</summary>
    public const string CreatorKey = "CREATORID";

    /// <summary>The property that holds the room's <see cref="RoomPassword"/> verifier, or nothing.</summary>
    public const string PasswordKey = "PASSWORD";
}

public sealed record RoomJoin(string Name, string Password);

public sealed record RoomFlags(bool IsOpen, bool IsVisible);

/// <summary>Somebody in a room.</summary>
/// <param name="ActorNumber">Counts from 1 in the order of arrival, and is never given twice in one room.</param>
/// <param name="UserId">The player's id, which the server has checked.</param>
public sealed record RoomMember(int ActorNumber, string UserId);

/// <summary>What the server sends to a player who enters a room: the room with all its properties, and its members.</summary>
public sealed record RoomEntry(RoomListing Room, RoomMember[] Members, int ActorNumber, int MasterNumber);

public sealed record RoomDeparture(int ActorNumber, int MasterNumber);

/// <summary>Whether a player is connected to the same region, and the name of the player's room, if any.</summary>
public sealed record FriendState(string UserId, bool IsOnline, string Room);
