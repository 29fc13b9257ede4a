namespace Quorvanel.Game.Tests;

/// <summary>A computer with its own files and time zone.</summary>
internal sealed class Computer(string zone) : IDisposable
{
    private static readonly string? _ownZone = Environment.GetEnvironmentVariable("TZ");

    public string Folder { get; } = Directory.CreateTempSubdirectory("quorvanel-computer-").FullName;

    /// <summary>Where the things of those who have played here are, on each server.</summary>
    public Dictionary<(VisitedServer Server, Person Player), string> Folders { get; } = [];

    /// <summary>The folder of whoever played last.</summary>
    public string LastFolder { get; set; } = "";

    /// <summary>Copies a folder with all times.</summary>
    public static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in new DirectoryInfo(from).GetFiles())
            file.CopyTo(Path.Combine(to, file.Name), overwrite: true).LastWriteTimeUtc = file.LastWriteTimeUtc;
        foreach (var folder in Directory.GetDirectories(from))
            Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
        Directory.SetLastWriteTimeUtc(to, Directory.GetLastWriteTimeUtc(from));
    }

    /// <summary>Lets the game use this computer's files and clock.</summary>
    public void TurnOn()
    {
        Engine.Folders.Data = Folder;
        SetZone(zone);
    }

    public string ListFiles() => string.Join('\n', new DirectoryInfo(Folder).GetFiles("*", SearchOption.AllDirectories)
        .Select(file => $"{file.FullName} {file.LastWriteTimeUtc.Ticks}").Order());

    /// <summary>Keeps the files as they are now, whatever other threads still do to them until the game has ended.</summary>
    public void Freeze(Action end)
    {
        var copy = Directory.CreateTempSubdirectory("quorvanel-computer-").FullName;
        while (!TryCopy())
            Directory.Delete(copy, recursive: true);
        end();
        for (var files = ""; files != (files = ListFiles());)
            Thread.Sleep(20);
        Directory.Delete(Folder, recursive: true);
        Directory.Move(copy, Folder);

        bool TryCopy()
        {
            try
            {
                var files = ListFiles();
                Copy(Folder, copy);
                return ListFiles() == files;
            }
            catch (IOException)
            {
                return false;
            }
        }
    }

    /// <summary>Deletes the lines by which the game recognises a server.</summary>
    public void TrustNewKeys()
    {
        foreach (var file in Directory.GetFiles(Folder, "preferences.json*", SearchOption.AllDirectories))
            File.WriteAllText(file, File.ReadAllText(file).Replace("known_server", "deleted"));
    }

    public void Lose()
    {
        Directory.Delete(Folder, recursive: true);
        Directory.CreateDirectory(Folder);
        Folders.Clear();
        LastFolder = "";
    }

    public void Dispose()
    {
        SetZone(_ownZone);
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
    }

    private static void SetZone(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }
}

/// <summary>Somebody who plays on several computers with the same name and password.</summary>
internal sealed record Person(string User, string Password);
