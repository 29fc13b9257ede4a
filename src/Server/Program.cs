using System.Data.Common;
using System.Net.Sockets;
using System.Runtime;
using System.Security.Cryptography;

namespace Quorvanel.Server;

internal static class Program
{
    private static async Task<int> Main(string[] words)
    {
        if (words.Contains("--help") || words.Contains("-h"))
        {
            Console.WriteLine(ServerSettings.Usage);
            return 0;
        }
        var terminal = Console.Error;
        var failure = "The server can't start";
        try
        {
            var settings = ServerSettings.Read(words);
            if (settings.Backup != null)
            {
                failure = "There is no backup";
                await ServerBackup.WriteAsync(settings);
                return 0;
            }
            var folder = new ServerFolder(settings.Folder);
            using var folderLock = await LockAsync(folder);
            // A game waits while this server starts. With a profile, the runtime compiles on another core what the last start
            // needed.
            ProfileOptimization.SetProfileRoot(folder.Path);
            ProfileOptimization.StartProfile("start.jit");
            if (settings.EndsWithGames)
                WriteConsoleToFile(folder.PathOf("server.log"));
            await ServeAsync(settings, folder);
            return 0;
        }
        catch (Exception problem) when (problem is SettingException or IOException or UnauthorizedAccessException
            or SocketException or DbException or CryptographicException)
        {
            var reason = $"{failure}: {problem.Message}";
            // A game that started this server shows the reason to its player.
            terminal.WriteLine(reason);
            if (Console.Error != terminal)
                TryLog(reason);
            return 1;
        }
    }

    /// <summary>Writes a line to the log, unless that is on the full disk that the line is about.</summary>
    private static void TryLog(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (IOException)
        {
        }
    }

    private static async Task ServeAsync(ServerSettings settings, ServerFolder folder)
    {
        folder.RemoveNotice();
        await using var server = await GameServer.StartAsync(settings);
        folder.WriteNotice(new ServerNotice(Environment.ProcessId, server.LocalAddress, server.Fingerprint));
        Console.WriteLine($"Serving from {folder.Path}. To play here, start the game with --server {server.PublicAddress.Authority}");
        Console.WriteLine($"The server's fingerprint is {server.Fingerprint}.");

        using var lifetime = new ServerLifetime(folder, settings.EndsWithGames);
        await lifetime.WaitForEndAsync();
        folder.RemoveNotice();
        await server.StopAsync();
        Console.WriteLine("The server has ended.");
    }

    /// <summary>
    /// Takes the server's lock. A game that looks for a running server may hold it for a moment, so this tries again for a
    /// while.
    /// </summary>
    private static async Task<IDisposable> LockAsync(ServerFolder folder)
    {
        for (var attempt = 0; attempt < 200; attempt++)
        {
            if (folder.TryLockAsServer() is { } held)
                return held;
            await Task.Delay(7);
        }
        throw new IOException($"Another server runs on {folder.Path}.");
    }

    private static void WriteConsoleToFile(string path)
    {
        const int maxLogBytes = 1 << 20;
        var mode = new FileInfo(path) is { Exists: true, Length: > maxLogBytes } ? FileMode.Create : FileMode.Append;
        var file = File.Open(path, mode, FileAccess.Write, FileShare.Read);
        var log = TextWriter.Synchronized(new StreamWriter(file) { AutoFlush = true });
        Console.SetOut(log);
        Console.SetError(log);
    }
}
