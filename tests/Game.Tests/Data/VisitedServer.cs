/*
 * Runs a server process on a temporary folder and lets a test lose, copy or restore its files
 * between two runs. The methods that touch those files stop the process first, so the next Start
 * launches a new one on whatever is left. The settings outlive the process, which is how an
 * address or a certificate carries over to later runs. Dispose comes last, since it deletes the
 * root with the server's folder and the copy.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>A real server, with what happens to it while it is not running.</summary>
internal sealed class VisitedServer : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("quorvanel-server-").FullName;
    private readonly List<string> _settings = ["--ScriptedClock=true", "--Limits:NewAccountsPerMinute=1000", "--Limits:PasswordsPerMinute=1000"];
    private ServerProcess? _process;

    /// <summary>The session ids of those who have logged in.</summary>
    public Dictionary<Person, string> Sessions { get; } = [];

    /// <summary>The backups of all accounts, whose paths contain the session ids.</summary>
    public IEnumerable<StoredThings> Backups => !Directory.Exists(ObjectsFolder) ? []
        : Directory.GetFiles(ObjectsFolder, "data.dat", SearchOption.AllDirectories).Select(StoredThings.Read);

    private string Folder => Path.Combine(_root, "server");

    private string ObjectsFolder => Path.Combine(Folder, "objects");

    private string CopyFolder => Path.Combine(_root, "copy");

    public Uri Start()
    {
        // The process gets a copy of the settings, so one added later takes effect only after a
        // stop and another start.
        _process ??= new ServerProcess(Folder, [.. _settings]);
        var address = Task.Run(_process.StartAsync).Result.Value?.Address ?? throw new IOException("The server did not start.");
        // Only the first address is recorded, for example as --Listen=localhost:5001, so that
        // clients who know it find the server again after a restart.
        if (!_settings.Exists(setting => setting.StartsWith("--Listen")))
            _settings.Add($"--Listen={address.Authority}");
        return address;
    }

    /// <summary>Deletes all accounts with their backups.</summary>
    public void LoseAccounts()
    {
        Stop();
        // The pattern also matches longer names such as server.db-wal, so no side file outlives
        // the database.
        Array.ForEach(Directory.GetFiles(Folder, "server.db*"), File.Delete);
        if (Directory.Exists(ObjectsFolder))
            Directory.Delete(ObjectsFolder, recursive: true);
    }

    /// <summary>Deletes the key with its copy.</summary>
    public void LoseKey()
    {
        // The copy has to go as well, or Restore would bring the key back.
        Stop();
        File.Delete(Path.Combine(Folder, "key"));
        if (Directory.Exists(CopyFolder))
            Directory.Delete(CopyFolder, recursive: true);
    }

    public void BackUp()
    {
        Stop();
        Replace(CopyFolder, Folder);
    }

    /// <summary>Returns to the state of the last <see cref="BackUp"/>, if there is one.</summary>
    public void Restore()
    {
        Stop();
        if (Directory.Exists(CopyFolder))
            Replace(Folder, CopyFolder);
    }

    public void ChangeCertificate()
    {
        Stop();
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(9));
        var (path, keyPath) = (Path.Combine(_root, "own.pem"), Path.Combine(_root, "own.key"));
        File.WriteAllText(path, certificate.ExportCertificatePem());
        File.WriteAllText(keyPath, key.ExportPkcs8PrivateKeyPem());
        // A repeated change overwrites the same two files, so their paths are added to the
        // settings only once.
        if (!_settings.Exists(setting => setting.StartsWith("--Certificate")))
            _settings.AddRange([$"--Certificate:Path={path}", $"--Certificate:KeyPath={keyPath}"]);
    }

    public void Dispose()
    {
        Stop();
        Directory.Delete(_root, recursive: true);
    }

    private void Stop()
    {
        _process?.Kill();
        _process?.Dispose();
        // Without this, Start would keep using the killed process instead of creating a new one.
        _process = null;
    }

    private static void Replace(string folder, string other)
    {
        // Deleting first keeps files that exist only in the old folder from surviving among the
        // copied ones.
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Computer.Copy(other, folder);
    }
}
