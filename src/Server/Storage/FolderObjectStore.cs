/*
 * Keeps objects as plain files below one folder. A write goes to a path from IncomingFiles first
 * and is renamed only when its content is on the disk, so an unfinished upload does not appear
 * under its key.
 */
namespace Quorvanel.Server;

/// <summary>Stores each object as a file whose path is the object's key.</summary>
internal sealed class FolderObjectStore(string folder, IncomingFiles incoming) : IObjectStore
{
    public string Name => folder;

    public async Task PutAsync(string key, Stream content, string sha256)
    {
        var unfinished = incoming.NewPath();
        try
        {
            await using (var file = File.Create(unfinished))
            {
                await content.CopyToAsync(file);
                file.Flush(flushToDisk: true);
            }
            Directory.CreateDirectory(Path.GetDirectoryName(PathOf(key))!);
            File.Move(unfinished, PathOf(key), overwrite: true);
            // The rename must be flushed, too. For the key a/b/c this flushes b, then a, then the
            // store's folder, since CreateDirectory may have just made them.
            SyncedFolder.Flush(Path.GetDirectoryName(PathOf(key))!, folder);
        }
        finally
        {
            // After a successful move there is nothing left here, and File.Delete ignores that.
            File.Delete(unfinished);
        }
    }

    public Task<OpenObject?> GetAsync(string key)
    {
        if (!File.Exists(PathOf(key)))
            return Task.FromResult<OpenObject?>(null);
        // FileShare.Delete lets others replace or delete the file during a download. Length and
        // time come from the open handle, so they belong to the content being read.
        var file = File.Open(PathOf(key), FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        return Task.FromResult<OpenObject?>(new OpenObject(file, file.Length, File.GetLastWriteTimeUtc(file.SafeFileHandle)));
    }

    public Task<bool> ExistsAsync(string key) => Task.FromResult(File.Exists(PathOf(key)));

    public Task DeleteAsync(string key)
    {
        // File.Delete throws if the key's folder does not exist, hence the check.
        if (File.Exists(PathOf(key)))
            File.Delete(PathOf(key));
        return Task.CompletedTask;
    }

    private string PathOf(string key) => Path.Combine(folder, RequestSigner.EscapePath(key));
}
