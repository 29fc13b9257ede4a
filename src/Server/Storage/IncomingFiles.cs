namespace Quorvanel.Server;

/// <summary>The folder of incomplete files. What a killed server left there is deleted at the start.</summary>
internal sealed class IncomingFiles
{
    private readonly string _folder;

    public IncomingFiles(string folder)
    {
        _folder = folder;
        foreach (var leftover in Directory.CreateDirectory(folder).EnumerateFiles())
            leftover.Delete();
    }

    public string NewPath() => Path.Combine(_folder, Guid.NewGuid().ToString());

    /// <summary>Creates a file that is deleted when it is closed.</summary>
    public FileStream NewTemporary() =>
        new(NewPath(), FileMode.CreateNew, FileAccess.ReadWrite, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
}
