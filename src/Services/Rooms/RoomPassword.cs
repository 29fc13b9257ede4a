using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Services;

/// <summary>A room's password among its properties: a salt, a colon, and the SHA-256 of salt and password.</summary>
public static class RoomPassword
{
    private const int SaltLength = 32;

    public static string CreateVerifier(string password) =>
        Verifier(RandomNumberGenerator.GetHexString(SaltLength, lowercase: true), password);

    /// <summary>A room without a verifier takes any password.</summary>
    public static bool Matches(string? verifier, string typed) =>
        string.IsNullOrEmpty(verifier) || (verifier.Length > SaltLength && verifier == Verifier(verifier[..SaltLength], typed));

    private static string Verifier(string salt, string password) =>
        $"{salt}:{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(salt + password)))}";
}
