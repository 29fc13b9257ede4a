using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Services;

/// <summary>
/// Decides which certificates are the server's. One that the system trusts proves a host name. Any other is believed at first
/// contact, and from then on only that one.
/// </summary>
/// <param name="host">The name under which the server is called.</param>
/// <param name="knownIdentity">The <see cref="Identity"/> of an earlier contact, if there was one.</param>
public sealed class ServerTrust(string host, string? knownIdentity)
{
    private readonly string _namedIdentity = $"host:{host}";

    /// <summary>
    /// What the first connection has proved the server to be: its host name if the system trusts its certificate, else that
    /// certificate's fingerprint. Secrets are kept by it, so every later connection must prove the same.
    /// </summary>
    public string? Identity { get; private set; }

    /// <summary>The fingerprint that the server names for its regions.</summary>
    internal string? RegionFingerprint { get; set; }

    /// <summary>The SHA-256 of a certificate's public key, which stays the same when the certificate is renewed.</summary>
    public static string Fingerprint(X509Certificate2 certificate) =>
        Convert.ToHexStringLower(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()));

    /// <param name="calledHost">The server's host, or that of one of its regions.</param>
    /// <param name="certificate">What the other end has presented.</param>
    /// <param name="errors">What the system holds against it.</param>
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

    // Whoever owns a host name can pass a first contact on to another server. So a trusted certificate never inherits the
    // fingerprint that was remembered for its name.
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
