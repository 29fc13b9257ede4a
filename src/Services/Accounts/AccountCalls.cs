using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <param name="SessionId">The id by which a device names the account. It is not a secret.</param>
/// <param name="DeviceKey">The secret that proves the device to be one of the account's.</param>
/// <param name="Identify">The id of a player to claim together with the login, as a renewal does; null for none.</param>
public sealed record DeviceLogin(
    string SessionId, string DeviceKey, [property: JsonPropertyName("playerId")] string? Identify = null);

/// <summary>A login with user name and password, which also adds the device to the account.</summary>
public sealed record PasswordLogin(string UserName, string Password, string DeviceKey);

/// <summary>The response to a request for a new password. It does not reveal whether the address is known.</summary>
/// <param name="Outbox">
/// The folder on the server in which the link lies, for the operator to forward; null if the server sends mail. Players on the
/// server's own machine get its whole path.
/// </param>
public sealed record RecoveryResponse(string? Outbox = null);

public sealed record Signup(string UserName, string Password, string Email);

/// <param name="AccountId">The id by which other players ask for the account's profile.</param>
/// <param name="SessionId">The id by which a device names the account.</param>
/// <param name="UserName">The name for logging in; null for a guest.</param>
/// <param name="QrvId">The public number; null until one was drawn and set.</param>
public sealed record AccountInfo(
    string AccountId,
    [property: JsonPropertyName("customId")] string SessionId,
    string? UserName,
    [property: JsonPropertyName("displayName")] string? QrvId);

/// <summary>
/// The proof of a login until it expires: a token for calls and rooms, and a key pair that signs requests for objects.
/// </summary>
public sealed record Credentials(string Token, KeyPair Keys, DateTimeOffset Issued, DateTimeOffset Expires);

/// <param name="Account">The account that has logged in.</param>
/// <param name="Credentials">The proof of the player's identity in further calls.</param>
/// <param name="TitleData">Values that the server's operator has set for all players.</param>
public sealed record LoginResponse(AccountInfo Account, Credentials Credentials, Dictionary<string, string> TitleData);

/// <summary>
/// The part of an account that all players may read. When it is set, members that are null keep their old value.
/// </summary>
/// <param name="Profile">A JSON object, whose "id" and "qrv_id" are the account's own.</param>
/// <param name="Avatar">The name of a skin, or an image in Base64.</param>
public sealed record PublicProfile(string? Profile, string? Avatar);

/// <summary>The paths of the accounts service; <see cref="AccountsClient"/> describes its calls.</summary>
public static class AccountCalls
{
    /// <summary>The keys of the title data that hold the addresses of the terms of use and the privacy policy.</summary>
    public const string TermsOfUseKey = "TermsOfUse", PrivacyPolicyKey = "PrivacyPolicy";

    /// <summary>The key of the title data that holds the latest published version of the game.</summary>
    public const string LatestVersionKey = "LatestVersion";

    public static readonly ServiceCall<DeviceLogin, LoginResponse> LoginWithDevice = new("/accounts/login");
    public static readonly ServiceCall<PasswordLogin, LoginResponse> LoginWithPassword = new("/accounts/password-login");
    public static readonly ServiceCall<string, Credentials> ClaimPlayer = new("/accounts/claim-player");
    public static readonly ServiceCall<Signup, AccountInfo> AddUserName = new("/accounts/sign-up");
    public static readonly ServiceCall<string, Nothing> SetContactEmail = new("/accounts/contact-email");
    public static readonly ServiceCall<string, RecoveryResponse> SendRecoveryEmail = new("/accounts/recovery-email");
    public static readonly ServiceCall<string, Nothing> SetQrvId = new("/accounts/display-name");
    public static readonly ServiceCall<string, string> FindByQrvId = new("/accounts/find");
    public static readonly ServiceCall<string, PublicProfile> GetProfile = new("/accounts/get-profile");
    public static readonly ServiceCall<PublicProfile, Nothing> SetProfile = new("/accounts/set-profile");
    public static readonly ServiceCall<Nothing, string> GetPrivacyPage = new("/accounts/privacy-page");
}
