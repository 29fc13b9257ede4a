namespace Quorvanel.Services;

/// <summary>Where a player is. All but the version are empty outside a room.</summary>
/// <param name="Region">The code of the region.</param>
/// <param name="Version">The version of the game that the player runs: only equal ones meet.</param>
/// <param name="RoomId">The room, as the region lists it.</param>
/// <param name="RoomName">What its creator has called it.</param>
/// <param name="Game">The id of its game.</param>
public sealed record Presence(string Region, string Version, string RoomId, string RoomName, string Game);

/// <param name="Time">When the player last said so, by the server's clock.</param>
/// <param name="AccountId">The player's account.</param>
/// <param name="PublicId">The player's public number; null if none was drawn yet.</param>
/// <param name="Presence">What the player said.</param>
public sealed record PresenceReport(DateTime Time, string AccountId, string? PublicId, Presence Presence);

/// <summary>The calls by which friends find each other's rooms; <see cref="FriendsClient"/> says what each does.</summary>
public static class PresenceCalls
{
    public const int MaxTextLength = 500;

    public static readonly ServiceCall<Presence, Nothing> Set = new("/table/set-presence");
    public static readonly ServiceCall<string, PresenceReport> Get = new("/table/get-presence");
}
