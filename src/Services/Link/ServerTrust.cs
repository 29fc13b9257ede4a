using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Services;

/// <summary>
/// Decides which certificates are the server's. One that the system trusts always is. Any other is believed at first
/// contact, and from then on only that one.
/// </summary>
/// <param name="host">The name under which the server is called.</param>
/// <param name="knownIdentity">The <see cref="Identity"/> of an earlier contact, if there was one.</param>
public sealed class ServerTrust(string host, string? knownIdentity)
{
    /// <summary>
    /// What the server has proved to be, and no other can pretend to: its host name if the system trusted its first
    /// certificate, else that certificate's fingerprint.
    /// </summary>
    public string? Identity { get; private set; } = knownIdentity;

    /// <summary>The fingerprint that the server names for its regions.</summary>
    internal string? RegionFingerprint { get; set; }

    /// <summary>The SHA-256 of a certificate's public key, which stays the same when the certificate is renewed.</summary>
    public static string Fingerprint(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()));

    public bool Accepts(X509Certificate? certificate, SslPolicyErrors errors)
    {
        if (certificate is not X509Certificate2 presented)
            return false;
        if (errors == SslPolicyErrors.None)
        {
            Identity ??= $"host:{host}";
            return true;
        }
        var fingerprint = Fingerprint(presented);
        Identity ??= fingerprint;
        return fingerprint == Identity || fingerprint == RegionFingerprint;
    }
}
