/*
 * Starts real servers to check how they treat their settings. One test gives a single wrong option
 * and expects an exception that names it. The other runs two servers in turn on the same folder
 * and storage, the second with a certificate, and expects a guest to find the same server and
 * account again.
 */
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Quorvanel.Server.Tests;

public sealed class SettingsTests
{
    [Theory]
    [InlineData("--S3:Address=s3.example.org", "S3:Address")]
    [InlineData("--Limits:Connections=0", "Limits:Connections")]
    [InlineData("--Limits:PasswordsPerMinute=-1", "Limits:PasswordsPerMinute")]
    [InlineData("--Limits:Conections=1", "Conections")]
    [InlineData("--Listen=here", "Listen")]
    [InlineData("--Mail:Host=mail.example.org", "Mail:From is missing.")]
    public async Task AWrongSettingIsNamed(string option, string name)
    {
        // The rest of the S3 settings are given along with the address, so that the address is the
        // only thing wrong.
        string[] s3 = ["--S3:Bucket=b", "--S3:AccessKey=a", "--S3:SecretKey=s"];
        string[] options = option.Contains("S3") ? [option, .. s3] : [option];

        var problem = await Assert.ThrowsAsync<SettingException>(() => RunningServer.StartAsync(options));

        Assert.Contains(name, problem.Message);
    }

    [Fact]
    public async Task AServerThatGetsACertificateKeepsItsGuests()
    {
        using var pair = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=play.example.org", pair, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow, DateTimeOffset.UtcNow.AddDays(1));
        var folder = Directory.CreateTempSubdirectory("quorvanel-certificate-").FullName;
        await File.WriteAllTextAsync(Path.Combine(folder, "full.pem"), certificate.ExportCertificatePem());
        await File.WriteAllTextAsync(Path.Combine(folder, "key.pem"), pair.ExportPkcs8PrivateKeyPem());
        // This folder follows the one that RunningServer passes and takes its place. RunningServer
        // deletes only its own, so the keys and data here outlive the first server. NewStorage is
        // called once, which gives both servers the same storage.
        string[] storage = [$"--Folder={folder}", .. Engines.NewStorage()];
        using var guest = new OnlinePlayer();
        string identity;
        await using (var before = await RunningServer.StartOnAsync(storage))
        {
            identity = await guest.Link.OpenAsync(before.Address, null).Succeeds();
            await guest.LogInAsync();
        }
        var account = guest.Account;

        await using (var after = await RunningServer.StartOnAsync(
            storage, "--Certificate:Path=full.pem", "--Certificate:KeyPath=key.pem"))
        {
            // Without this check the test could pass with the certificate settings ignored.
            Assert.Equal(ServerTrust.Fingerprint(certificate), await PresentedByAsync(after.Address));
            // The identity from the first server is passed as the known one and has to come back
            // unchanged, although the certificate is another.
            Assert.Equal(identity, await guest.Link.OpenAsync(after.Address, identity).Succeeds());
            await guest.LogInAsync();
            Assert.Equal(account, guest.Account);
            await guest.EnterLobbyAsync();
        }
        Directory.Delete(folder, recursive: true);
    }

    private static async Task<string> PresentedByAsync(Uri server)
    {
        using var client = new TcpClient();
        await client.ConnectAsync(server.Host, server.Port);
        // The callback accepts any certificate, as this one is self-signed and would fail the
        // usual check. Only what the server presents matters here.
        await using var tls = new SslStream(client.GetStream(), false, (_, _, _, _) => true);
        await tls.AuthenticateAsClientAsync("play.example.org");
        return ServerTrust.Fingerprint((X509Certificate2)tls.RemoteCertificate!);
    }
}
