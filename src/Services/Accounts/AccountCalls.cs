namespace Quorvanel.Services;

/// <param name="SessionId">The id by which a device names the account. Others may know it.</param>
/// <param name="DeviceKey">The secret that proves the device to be one of the account's.</param>
/// <param name="PlayerId">A player to claim at once, as a renewed login does.</param>
public sealed record DeviceLogin(string SessionId, string DeviceKey, string? PlayerId = null);

/// <summary>Also makes the device one of the account's.</summary>
public sealed record PasswordLogin(string UserName, string Password, string DeviceKey);

public sealed record Signup(string UserName, string Password, string Email);

/// <param name="AccountId">What other players ask for its profile by.</param>
/// <param name="CustomId">The session id.</param>
/// <param name="UserName">Null for a guest.</param>
/// <param name="DisplayName">The public number, once one was drawn and set.</param>
public sealed record AccountInfo(string AccountId, string CustomId, string? UserName, string? DisplayName);

/// <summary>What proves a login until it expires: the token for calls and rooms, the key pair for objects.</summary>
public sealed record Credentials(string Token, KeyPair Keys, DateTimeOffset Issued, DateTimeOffset Expires);

/// <param name="Account">Who logged in.</param>
/// <param name="Credentials">What proves the player's identity in further calls.</param>
/// <param name="TitleData">What the operator has set for all players.</param>
public sealed record LoginResponse(AccountInfo Account, Credentials Credentials, Dictionary<string, string> TitleData);

/// <summary>What all players may read of an account. When it is set, a member that is null stays as it was.</summary>
/// <param name="Profile">A JSON object, whose "id" and "qrv_id" are the account's own.</param>
/// <param name="Avatar">The name of a skin, or an image in Base64.</param>
public sealed record PublicProfile(string? Profile, string? Avatar);

/// <summary>The calls of the accounts service; <see cref="AccountsClient"/> says what each does.</summary>
public static class AccountCalls
{
    /// <summary>The keys of the title data that hold the addresses of the server's two legal pages.</summary>
    public const string TermsOfUseKey = "TermsOfUse", PrivacyPolicyKey = "PrivacyPolicy";

    public static readonly ServiceCall<DeviceLogin, LoginResponse> LoginWithCustomId = new("/accounts/login");
    public static readonly ServiceCall<PasswordLogin, LoginResponse> LoginWithPassword = new("/accounts/password-login");
    public static readonly ServiceCall<string, Credentials> ClaimPlayer = new("/accounts/claim-player");
    public static readonly ServiceCall<Signup, AccountInfo> AddUserName = new("/accounts/sign-up");
    public static readonly ServiceCall<string, Nothing> SetContactEmail = new("/accounts/contact-email");
    public static readonly ServiceCall<string, Nothing> SendRecoveryEmail = new("/accounts/recovery-email");
    public static readonly ServiceCall<string, Nothing> SetDisplayName = new("/accounts/display-name");
    public static readonly ServiceCall<string, string> FindByDisplayName = new("/accounts/find");
    public static readonly ServiceCall<string, PublicProfile> GetProfile = new("/accounts/get-profile");
    public static readonly ServiceCall<PublicProfile, Nothing> SetProfile = new("/accounts/set-profile");
    public static readonly ServiceCall<Nothing, string> GetPrivacyPage = new("/accounts/privacy-page");
}
