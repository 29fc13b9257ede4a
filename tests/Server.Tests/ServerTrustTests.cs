using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Server.Tests;

public sealed class ServerTrustTests
{
    private const string Host = "play.example.org";
    private const SslPolicyErrors Trusted = SslPolicyErrors.None;
    private const SslPolicyErrors SelfMade = SslPolicyErrors.RemoteCertificateChainErrors;

    private readonly X509Certificate2 _server = NewCertificate();
    private readonly X509Certificate2 _ownerOfTheName = NewCertificate();

    [Fact]
    public void ATrustedCertificateDoesNotInheritTheFingerprintRememberedForItsName()
    {
        var trust = new ServerTrust(Host, ServerTrust.Fingerprint(_server));

        Assert.True(trust.Accepts(Host, _ownerOfTheName, Trusted));
        Assert.Equal($"host:{Host}", trust.Identity);
        Assert.False(trust.Accepts(Host, _server, SelfMade));
    }

    [Fact]
    public void AfterTheGreetingATrustedCertificateCanBeARegionButNotTheServer()
    {
        var trust = new ServerTrust(Host, null);

        Assert.True(trust.Accepts(Host, _server, SelfMade));
        Assert.False(trust.Accepts(Host, _ownerOfTheName, Trusted));
        Assert.True(trust.Accepts("eu.example.org", _ownerOfTheName, Trusted));
        Assert.False(trust.Accepts("eu.example.org", _ownerOfTheName, SelfMade));
        Assert.Equal(ServerTrust.Fingerprint(_server), trust.Identity);
    }

    [Fact]
    public void ATrustedCertificateMayBeReplacedByAnother()
    {
        var trust = new ServerTrust(Host, $"host:{Host}");

        Assert.True(trust.Accepts(Host, _server, Trusted));
        Assert.True(trust.Accepts(Host, _ownerOfTheName, Trusted));
    }

    private static X509Certificate2 NewCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={Host}", key, HashAlgorithmName.SHA256);
        return request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(1));
    }
}
