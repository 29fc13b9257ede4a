using Microsoft.AspNetCore.Identity;

namespace Quorvanel.Server;

internal static class Passwords
{
    private static readonly PasswordHasher<object> _hasher = new();
    private static readonly Lazy<string> _hashOfNobody = new(() => Hash(AccountRules.NewSecret()));

    public static string Hash(string password) => _hasher.HashPassword(_hasher, password);

    /// <summary>
    /// Whether a password matches a hash. Without a hash this takes as long, so that the time does not reveal which names
    /// exist.
    /// </summary>
    public static bool Match(string? hash, string password) =>
        _hasher.VerifyHashedPassword(_hasher, hash ?? _hashOfNobody.Value, password) != PasswordVerificationResult.Failed;
}
