using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Services;

/// <summary>Hashes a room's password for its properties: a salt, a colon, and the SHA-256 of salt and password.</summary>
public static class RoomPassword
{
    private const int SaltLength = 32;

    public static string CreateVerifier(string password) =>
        Verifier(RandomNumberGenerator.GetHexString(SaltLength, lowercase: true), password);

    /// <summary>Whether a typed password is right. A room without a stored hash accepts any.</summary>
    public static bool Matches(string? verifier, string typed) =>
        string.IsNullOrEmpty(verifier) || (verifier.Length > SaltLength && verifier == Verifier(verifier[..SaltLength], typed));

    private static string Verifier(string salt, string password) =>
        $"{salt}:{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(salt + password)))}";
}
