using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Quorvanel.Services;

/// <summary>
/// Validates ids, names, passwords and mail addresses. The game uses the rules to help the player, the server for safety.
/// </summary>
public static partial class AccountRules
{
    private const int MaxEmailLength = 254;

    /// <summary>
    /// Whether a text is a GUID in lower case with hyphens, the only form of id that may become part of a key or file name.
    /// </summary>
    public static bool IsId(string? text) => Guid.TryParseExact(text, "D", out var id) && id.ToString() == text;

    public static bool IsUserName(string? text) => text != null && UserName().IsMatch(text);

    public static bool IsPassword(string? text) => text != null && Password().IsMatch(text);

    public static bool IsEmail(string? text) => text is { Length: <= MaxEmailLength } && Email().IsMatch(text);

    /// <summary>Whether a text has the form of device keys and of the tokens in mailed links.</summary>
    public static bool IsSecret(string? text) => text is { Length: 64 } && text.All(char.IsAsciiHexDigitLower);

    public static string NewSecret() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    [GeneratedRegex(@"^[A-Za-z_0-9]{4,32}\z")]
    private static partial Regex UserName();

    [GeneratedRegex(@"^[A-Za-z_0-9]{6,16}\z")]
    private static partial Regex Password();

    [GeneratedRegex(@"^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+\z")]
    private static partial Regex Email();
}
