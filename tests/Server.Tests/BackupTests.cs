/*
 * Checks that ServerBackup copies a server's folder correctly while that server is at work. Tasks
 * in the background keep saving data, backups are written meanwhile, and each copy is then tested
 * by starting a second server on it and logging in as the same players. All copies go to a
 * temporary folder that Dispose deletes. The last two tests cover data without the backups table
 * and a folder without a server.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using static Quorvanel.Services.ObjectBucket;

namespace Quorvanel.Server.Tests;

public sealed class BackupTests : IDisposable
{
    private readonly string _copies = Directory.CreateTempSubdirectory("quorvanel-copies-").FullName;

    public void Dispose() => Directory.Delete(_copies, recursive: true);

    [Fact]
    public async Task ABackupOfABusyServerHasAllThatWasConfirmedBefore()
    {
        // The tasks below create accounts as fast as they can, so the limit on new accounts has to
        // be out of the way.
        await using var server = await RunningServer.StartOnAsync([], "--Limits:NewAccountsPerMinute=100000");
        var saved = RandomNumberGenerator.GetBytes(300_000);
        var confirmed = new ConcurrentQueue<OnlinePlayer>();
        using var enough = new CancellationTokenSource();
        var saving = Enumerable.Range(0, 4).Select(_ => Task.Run(async () =>
        {
            while (!enough.IsCancellationRequested)
            {
                var player = await server.NewPlayerAsync();
                Assert.Null(await player.PutAsync(PlayerData, player.BackupKey, saved));
                // A player joins the queue only after the server has confirmed the upload, so each
                // one in it must be found in any backup started later.
                confirmed.Enqueue(player);
            }
        })).ToArray();

        for (var number = 1; number <= 3; number++)
        {
            while (confirmed.Count < 10 * number)
                await Task.Delay(5);
            // Taken before the backup begins. Players confirmed while it runs may or may not be in
            // the copy, so they are not looked for.
            var expected = confirmed.ToArray();
            await ServerBackup.WriteAsync(SettingsFor(server.Folder, $"{number}"));

            await using var restored = await RunningServer.StartOnAsync([], $"--Folder={Path.Combine(_copies, $"{number}")}");
            foreach (var player in expected)
            {
                // Kept because logging in on the copy replaces the player's account.
                var account = player.Account;
                // The copy must answer with the first server's fingerprint, so the backup has to
                // contain the certificate too. Otherwise players would refuse the restored server.
                await player.Link.OpenAsync(restored.Address, server.Fingerprint).Succeeds();
                await player.LogInAsync();
                Assert.Equal(account, player.Account);
                Assert.Equal(saved, (await player.GetAsync(PlayerData, player.BackupKey)).Data);
            }
        }
        enough.Cancel();
        await Task.WhenAll(saving);
    }

    [Fact]
    public async Task APlayersBackupThatWasReplacedMeanwhileHasTheVersionOfItsContent()
    {
        await using var server = await RunningServer.StartOnAsync([]);
        var player = await server.NewPlayerAsync();
        var version = await ReplaceAsync("");
        using var enough = new CancellationTokenSource();
        // From here on only this task writes version, and each upload names the one before it.
        var saving = Task.Run(async () =>
        {
            while (!enough.IsCancellationRequested)
                version = await ReplaceAsync(version);
        });
        for (var number = 1; number <= 5; number++)
        {
            // The pause lets some uploads pass, so that each backup meets the server at a
            // different moment.
            await Task.Delay(50);
            await ServerBackup.WriteAsync(SettingsFor(server.Folder, $"{number}"));
        }
        enough.Cancel();
        // The player's link is about to be pointed at the copies, so the uploads must have ended
        // by then.
        await saving;

        for (var number = 1; number <= 5; number++)
        {
            await using var restored = await RunningServer.StartOnAsync([], $"--Folder={Path.Combine(_copies, $"{number}")}");
            await player.Link.OpenAsync(restored.Address, server.Fingerprint).Succeeds();
            await player.LogInAsync();
            var stored = await player.GetAsync(PlayerData, player.BackupKey);
            Assert.Null(stored.Error);
            // The version is the hash of the content. If the backup took the version before a
            // replacement and the content after it, the two would not match.
            Assert.Equal(RequestSigner.Hash(stored.Data), stored.Version);
        }

        async Task<string> ReplaceAsync(string known)
        {
            var bytes = RandomNumberGenerator.GetBytes(10_000);
            var upload = player.Objects.Put(PlayerData, player.BackupKey, "application/octet-stream", bytes);
            // Names the version that this upload expects to replace.
            upload.Replaces = [known];
            await upload.Send();
            Assert.Null(upload.Error);
            return RequestSigner.Hash(bytes);
        }
    }

    [Fact]
    public async Task TheDataOfAnOlderVersionCanBeBackedUp()
    {
        var folder = Path.Combine(_copies, "older");
        // Starting a server creates the folder with its database. The server is stopped again at
        // the end of the block, before the backup is written.
        await using (await RunningServer.StartOnAsync([], $"--Folder={folder}"))
        {
            using var database = SqlDatabase.Sqlite(Path.Combine(folder, SqlDatabase.FileName));
            await database.ExecuteAsync($"DROP TABLE backups");
        }

        await ServerBackup.WriteAsync(SettingsFor(folder, "1"));

        Assert.True(File.Exists(Path.Combine(_copies, "1", SqlDatabase.FileName)));
    }

    [Fact]
    public async Task AFolderWithoutAServerIsNoBackup()
    {
        var problem = await Assert.ThrowsAsync<SettingException>(() => ServerBackup.WriteAsync(SettingsFor(_copies, "1")));

        Assert.Contains("--Folder", problem.Message);
        // The check has to come before anything is created, so not even the target folder may
        // exist.
        Assert.Empty(Directory.GetFileSystemEntries(_copies));
    }

    /// <summary>
    /// Goes through the same command line arguments as a real start, and puts the copy below the
    /// folder that Dispose removes.
    /// </summary>
    private ServerSettings SettingsFor(string folder, string copy) =>
        ServerSettings.Read([$"--Folder={folder}", $"--Backup={Path.Combine(_copies, copy)}"]);
}
