using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <summary>The response to a greeting: the addresses of all regions, and who the server is.</summary>
/// <param name="Addresses">The addresses by region code; null for a region that the requested server hosts itself.</param>
/// <param name="Fingerprint">The fingerprint of the self-signed certificate that all servers of one operator can use.</param>
/// <param name="Proof">The proof that the server has the key of that certificate; null if the request had no challenge.</param>
public sealed record RegionList(Dictionary<string, Uri?> Addresses, string Fingerprint, KeyProof? Proof = null)
{
    public const string Path = "/regions";
    public const string ChallengeParameter = "challenge";

    public static IReadOnlyList<string> Codes { get; } = ["us", "eu", "au", "ru", "jp", "kr", "sa"];
}

/// <summary>The server's first message on a room connection.</summary>
/// <param name="Time">The current time of the shared clock.</param>
/// <param name="FollowsScript">Whether the games' scripts advance that clock, and not real time.</param>
public sealed record RoomWelcome(double Time, bool FollowsScript);

/// <summary>A room in the lobby's list. One that was removed or hidden is listed a last time, marked as removed.</summary>
public sealed record RoomListing(
    string Name, bool IsOpen, int MaxPlayers, int PlayerCount, Dictionary<string, string> Properties, bool IsRemoved = false);

/// <summary>A room to create. It is closed and hidden until its master changes that.</summary>
/// <param name="Name">A new GUID.</param>
/// <param name="MaxPlayers">The maximum number of players; 0 for 255.</param>
/// <param name="Properties">The room's properties, which never change. Keys without a value are dropped.</param>
/// <param name="LobbyKeys">
/// The keys of the properties that the lobby shows, and by which a random join can select the room.
/// </param>
public sealed record RoomCreation(string Name, byte MaxPlayers, Dictionary<string, string?> Properties, string[] LobbyKeys)
{
    /// <summary>The key of the property that must be the creator's own player id, if it is set.</summary>
    public const string CreatorKey = "CREATORID";

    /// <summary>
    /// The key of the property that holds the hash of the room's password (see <see cref="RoomPassword"/>), or nothing.
    /// </summary>
    public const string PasswordKey = "PASSWORD";
}

public sealed record RoomJoin(string Name, string Password);

public sealed record RoomFlags(bool IsOpen, bool IsVisible);

/// <summary>A member of a room.</summary>
/// <param name="ActorNumber">
/// The member's number, counted from 1 in the order of joining. A room never uses a number twice.
/// </param>
/// <param name="Identify">The player's id, which the server has verified.</param>
public sealed record RoomMember(int ActorNumber, [property: JsonPropertyName("userId")] string Identify);

/// <summary>The server's message to a player who enters a room: the room with all its properties, and its members, the
/// master first.</summary>
public sealed record RoomEntry(RoomListing Room, RoomMember[] Members, int ActorNumber);

/// <summary>Whether a player is connected to the same region, and the name of the player's room, if any.</summary>
public sealed record FriendState([property: JsonPropertyName("userId")] string Identify, bool IsOnline, string Room);
