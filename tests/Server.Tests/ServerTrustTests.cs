/*
 * Checks how ServerTrust decides which certificates a connection may show and which identity a
 * server gets. Greet carries each test: it lets a ServerTrust accept one certificate, hands it a
 * key proof signed by _own, and returns it for the test to read Identity or to offer further
 * certificates. The policy errors are passed in as arguments, so no real TLS connection or chain
 * check takes part.
 */
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Server.Tests;

public sealed class ServerTrustTests
{
    private const string Host = "play.example.org";
    private const SslPolicyErrors Trusted = SslPolicyErrors.None;
    private const SslPolicyErrors SelfMade = SslPolicyErrors.RemoteCertificateChainErrors;

    // The server's own certificate, one that it has bought, and one of somebody else.
    private readonly X509Certificate2 _own = NewCertificate();
    private readonly X509Certificate2 _bought = NewCertificate();
    private readonly X509Certificate2 _stranger = NewCertificate();

    /// <summary>
    /// Every proof in Greet is signed with this key, whichever certificate the connection shows.
    /// </summary>
    private string Key => ServerTrust.Fingerprint(_own);

    [Theory]
    [InlineData(Trusted)]
    [InlineData(SelfMade)]
    public void AServerIsRecognisedByItsKeyWhateverItsCertificate(SslPolicyErrors errors)
    {
        Assert.Equal(Key, Greet(Key, _own, errors).Identity);
        Assert.Equal(Key, Greet(Key, _bought, errors).Identity);
        Assert.Equal(Key, Greet(null, _bought, errors).Identity);
    }

    [Fact]
    public void AProofCantBePassedOnByAnotherServer()
    {
        // The proof names the fingerprint of _bought while the connection shows _stranger, so it
        // does not count here.
        Assert.Null(Greet(Key, _stranger, SelfMade, proofFor: _bought).Identity);
        // With a trusted certificate it is a new server, which gets none of the secrets that belong to the other.
        Assert.Equal($"host:{Host}", Greet(Key, _stranger, Trusted, proofFor: _bought).Identity);
        // A proof answers one challenge only, so one made for another challenge gives no identity.
        Assert.Null(Greet(Key, _bought, SelfMade, challenge: "an earlier one").Identity);
        // A server known by its name needs a trusted certificate. A valid key proof doesn't
        // replace it.
        Assert.Null(Greet($"host:{Host}", _bought, SelfMade).Identity);
    }

    [Fact]
    public void OnlyATrustedNameLetsAnotherCertificateFollow()
    {
        var trust = Greet(null, _own, SelfMade);
        Assert.True(trust.Accepts(Host, _own, SelfMade));
        // The greeting was made with a certificate that is not trusted, so Host stays bound to it,
        // even against a trusted one.
        Assert.False(trust.Accepts(Host, _stranger, Trusted));
        Assert.True(trust.Accepts("eu.example.org", _stranger, Trusted));
        Assert.False(trust.Accepts("eu.example.org", _stranger, SelfMade));

        trust = Greet(Key, _bought, Trusted);
        Assert.True(trust.Accepts(Host, _stranger, Trusted));
        // The identity is the key of _own, so its certificate passes without being trusted.
        Assert.True(trust.Accepts("eu.example.org", _own, SelfMade));
        Assert.False(trust.Accepts(Host, _stranger, SelfMade));
    }

    [Fact]
    public void AServerKnownByItsTrustedNameStaysKnownByIt()
    {
        Assert.Equal($"host:{Host}", Greet($"host:{Host}", _bought, Trusted).Identity);
        Assert.Equal($"host:{Host}", Greet($"host:{Host}", _stranger, Trusted, proofFor: _bought).Identity);
    }

    /// <summary>Greets a server that has a proof of its own key, for a connection with its certificate unless one is given.</summary>
    private ServerTrust Greet(
        string? known, X509Certificate2 certificate, SslPolicyErrors errors, X509Certificate2? proofFor = null, string? challenge = null)
    {
        var trust = new ServerTrust(Host, known);
        Assert.True(trust.Accepts(Host, certificate, errors));
        // Until the server is identified, the first certificate accepted for the host is the only
        // one.
        Assert.False(trust.Accepts(Host, NewCertificate(), Trusted));
        var proof = KeyProof.Create(
            _own.GetECDsaPrivateKey()!, challenge ?? trust.Challenge, ServerTrust.Fingerprint(proofFor ?? certificate));
        // Identify runs before Identity is read, as arguments are evaluated from left to right.
        // Its result has to agree with whether an identity was set.
        Assert.Equal(trust.Identify(new RegionList([], Key, proof)), trust.Identity != null);
        return trust;
    }

    private static X509Certificate2 NewCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={Host}", key, HashAlgorithmName.SHA256);
        return request.CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(1));
    }
}
