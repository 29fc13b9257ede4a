using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Services;

/// <summary>
/// Proves that the server at the other end of a connection has a key, although its certificate may be another. The signature
/// covers that certificate, so nobody can pass the proof on over a connection of their own.
/// </summary>
/// <param name="PublicKey">The public key, in the form that certificates contain.</param>
/// <param name="Signature">The key's signature.</param>
public sealed record KeyProof(byte[] PublicKey, byte[] Signature)
{
    /// <param name="key">The server's key pair.</param>
    /// <param name="challenge">The random text that the client has sent.</param>
    /// <param name="certificate">The <see cref="ServerTrust.Fingerprint"/> of the connection's certificate.</param>
    public static KeyProof Create(ECDsa key, string challenge, string certificate) =>
        new(key.ExportSubjectPublicKeyInfo(), key.SignData(Statement(challenge, certificate), HashAlgorithmName.SHA256));

    /// <summary>Returns the fingerprint of the key that was proved; null if the proof is invalid.</summary>
    public string? Verify(string challenge, string certificate)
    {
        try
        {
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(PublicKey, out _);
            return key.VerifyData(Statement(challenge, certificate), Signature, HashAlgorithmName.SHA256)
                ? RequestSigner.Hash(PublicKey)
                : null;
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static byte[] Statement(string challenge, string certificate) =>
        Encoding.UTF8.GetBytes($"This Quorvanel server has the certificate {certificate}. {challenge}");
}
