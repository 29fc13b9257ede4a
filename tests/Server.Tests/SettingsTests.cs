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
    public async Task AWrongSettingIsNamed(string option, string name)
    {
        string[] s3 = ["--S3:Bucket=b", "--S3:AccessKey=a", "--S3:SecretKey=s"];
        string[] options = option.Contains("S3") ? [option, .. s3] : [option];

        var problem = await Assert.ThrowsAsync<SettingException>(() => RunningServer.StartAsync(options));

        Assert.Contains(name, problem.Message);
    }

    [Fact]
    public async Task ACertificateIsFoundInTheServersFolder()
    {
        using var pair = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=play.example.org", pair, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow, DateTimeOffset.UtcNow.AddDays(1));
        var folder = Directory.CreateTempSubdirectory("quorvanel-certificate-").FullName;
        await File.WriteAllTextAsync(Path.Combine(folder, "full.pem"), certificate.ExportCertificatePem());
        await File.WriteAllTextAsync(Path.Combine(folder, "key.pem"), pair.ExportPkcs8PrivateKeyPem());

        await using var server = await RunningServer.StartAsync(
            $"--Folder={folder}", "--Certificate:Path=full.pem", "--Certificate:KeyPath=key.pem");

        Assert.Equal(ServerTrust.Fingerprint(certificate), server.Fingerprint);
        Directory.Delete(folder, recursive: true);
    }
}
