using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Services;

/// <summary>
/// Decides whether to trust a server. Its identity is that of its key, which it proves whatever certificate it uses. A new
/// identity is trusted on first use, and later only if the system trusts the certificate, which proves the host name.
/// </summary>
/// <param name="host">The host name of the server.</param>
/// <param name="knownIdentity">The <see cref="Identity"/> that an earlier connection returned; null for the first one.</param>
public sealed class ServerTrust(string host, string? knownIdentity)
{
    // Older versions know a server with a trusted certificate by its host name.
    private readonly string _namedIdentity = $"host:{host}";

    private string? _certificate;
    private bool _isNameProved;
    private string? _regionFingerprint;

    /// <summary>The random text that the server has to sign in its response to the greeting.</summary>
    public string Challenge { get; } = AccountRules.NewSecret();

    /// <summary>
    /// What the server has proved to be: the fingerprint of its key, or that by which it was known. Stored secrets belong to this
    /// identity. Null until the greeting has succeeded.
    /// </summary>
    public string? Identity { get; private set; }

    /// <summary>
    /// Returns the SHA-256 of a certificate's public key, which stays the same when the certificate is renewed.
    /// </summary>
    public static string Fingerprint(X509Certificate2 certificate) =>
        RequestSigner.Hash(certificate.PublicKey.ExportSubjectPublicKeyInfo());

    /// <summary>
    /// Whether a connection may be used. The greeting may use any, since it contains no secret; <see cref="Identify"/> follows.
    /// </summary>
    /// <param name="calledHost">The host name that was connected to: the server's, or that of one of its regions.</param>
    /// <param name="certificate">The certificate that the other end has sent.</param>
    /// <param name="errors">The problems that the system found with the certificate.</param>
    public bool Accepts(string calledHost, X509Certificate? certificate, SslPolicyErrors errors)
    {
        if (certificate is not X509Certificate2 presented)
            return false;
        var fingerprint = Fingerprint(presented);
        var isTrusted = errors == SslPolicyErrors.None;
        if (_certificate == null)
            (_certificate, _isNameProved) = (fingerprint, isTrusted);
        if (fingerprint == _certificate)
            return true;
        if (Identity == null)
            return false;
        return fingerprint == Identity || fingerprint == _regionFingerprint
            || (isTrusted && (_isNameProved || !calledHost.Equals(host, StringComparison.OrdinalIgnoreCase)));
    }

    /// <summary>Identifies the server by its response to the greeting. Returns false if it may be another than the known one.</summary>
    public bool Identify(RegionList greeting)
    {
        if (_certificate == null)
            return false;
        _regionFingerprint = greeting.Fingerprint;
        var key = greeting.Proof?.Verify(Challenge, _certificate);
        if (knownIdentity != null && (knownIdentity == key || knownIdentity == _certificate))
            Identity = knownIdentity;
        else if (_isNameProved)
            Identity = knownIdentity == _namedIdentity ? knownIdentity : key ?? _namedIdentity;
        else if (knownIdentity == null)
            Identity = key ?? _certificate;
        return Identity != null;
    }
}
