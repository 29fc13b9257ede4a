using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Services;

/// <summary>
/// Decides whether to trust a server's certificate. One that the system trusts proves the host name. Any other is trusted on
/// first use, and from then on only that one.
/// </summary>
/// <param name="host">The host name of the server.</param>
/// <param name="knownIdentity">The <see cref="Identity"/> that an earlier connection returned; null for the first one.</param>
public sealed class ServerTrust(string host, string? knownIdentity)
{
    private readonly string _namedIdentity = $"host:{host}";

    /// <summary>
    /// The identity that the first connection has proved: the host name if the system trusts the certificate, else the
    /// certificate's fingerprint. Stored secrets belong to this identity, so every later connection must prove the same one.
    /// </summary>
    public string? Identity { get; private set; }

    /// <summary>The fingerprint that the server sends for the certificates of its regions.</summary>
    internal string? RegionFingerprint { get; set; }

    /// <summary>
    /// Returns the SHA-256 of a certificate's public key, which stays the same when the certificate is renewed.
    /// </summary>
    public static string Fingerprint(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()));

    /// <param name="calledHost">The host name that was connected to: the server's, or that of one of its regions.</param>
    /// <param name="certificate">The certificate that the other end has sent.</param>
    /// <param name="errors">The problems that the system found with the certificate.</param>
    public bool Accepts(string calledHost, X509Certificate? certificate, SslPolicyErrors errors)
    {
        if (certificate is not X509Certificate2 presented)
            return false;
        var fingerprint = Fingerprint(presented);
        var isTrusted = errors == SslPolicyErrors.None;
        if (Identity == null)
            return Identify(fingerprint, isTrusted);
        if (fingerprint == Identity || fingerprint == RegionFingerprint)
            return true;
        return isTrusted && (Identity == _namedIdentity || !calledHost.Equals(host, StringComparison.OrdinalIgnoreCase));
    }

    // The owner of a host name could forward the first connection to another server. So a trusted certificate never inherits
    // the fingerprint that was stored for its host name.
    private bool Identify(string fingerprint, bool isTrusted)
    {
        if (fingerprint == knownIdentity)
            Identity = fingerprint;
        else if (isTrusted)
            Identity = _namedIdentity;
        else if (knownIdentity == null)
            Identity = fingerprint;
        return Identity != null;
    }
}
