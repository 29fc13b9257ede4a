using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Server;

/// <summary>Creates or loads the server's TLS certificate.</summary>
internal static class ServerCertificate
{
    /// <summary>
    /// Creates a self-signed certificate whose key pair is derived from the server's key. So it has the same fingerprint at
    /// every start and on every machine of one operator, and need not be stored.
    /// </summary>
    public static X509Certificate2 Make(ServerKey key)
    {
        using var pair = ECDsa.Create(new ECParameters { Curve = ECCurve.NamedCurves.nistP256, D = key.Derive("certificate") });
        var request = new CertificateRequest("CN=Quorvanel server", pair, HashAlgorithmName.SHA256);
        var now = DateTimeOffset.UtcNow;
        return Usable(request.CreateSelfSigned(now.AddDays(-1), now.AddYears(10)));
    }

    /// <summary>Loads the operator's certificate with its chain. Relative paths start at the server's folder.</summary>
    public static (X509Certificate2 Certificate, X509Certificate2Collection Chain) Load(
        CertificateSettings settings, ServerFolder folder)
    {
        var path = folder.PathOf(settings.Path);
        var chain = new X509Certificate2Collection();
        chain.ImportFromPemFile(path);
        var keyPath = settings.KeyPath == null ? null : folder.PathOf(settings.KeyPath);
        return (Usable(X509Certificate2.CreateFromPemFile(path, keyPath)), chain);
    }

    /// <summary>
    /// Returns a certificate that TLS can use: that of Windows does not accept a key that exists in memory only.
    /// </summary>
    private static X509Certificate2 Usable(X509Certificate2 certificate) => OperatingSystem.IsWindows()
        ? X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null)
        : certificate;
}
