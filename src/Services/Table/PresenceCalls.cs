using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <summary>Where a player is. All members but the version are empty outside of a room.</summary>
/// <param name="Region">The code of the region.</param>
/// <param name="Version">The version of the player's game. Only players with the same version can meet.</param>
/// <param name="RoomId">The name by which the region lists the room.</param>
/// <param name="RoomName">The title that the room's creator has chosen.</param>
/// <param name="Game">The id of the game mode.</param>
public sealed record Presence(string Region, string Version, string RoomId, string RoomName, string Game);

/// <param name="Time">When the player last reported it, by the server's clock.</param>
/// <param name="AccountId">The player's account.</param>
/// <param name="QrvId">The player's public number; null if none was drawn yet.</param>
/// <param name="Presence">The reported presence.</param>
public sealed record PresenceReport(
    DateTime Time, string AccountId, [property: JsonPropertyName("publicId")] string? QrvId, Presence Presence);

/// <summary>
/// The paths of the service that tells friends where a player is; <see cref="FriendsClient"/> describes its calls.
/// </summary>
public static class PresenceCalls
{
    public const int MaxTextLength = 500;

    public static readonly ServiceCall<Presence, Nothing> Set = new("/table/set-presence");
    public static readonly ServiceCall<string, PresenceReport> Get = new("/table/get-presence");
}
