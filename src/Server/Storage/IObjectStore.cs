namespace Quorvanel.Server;

/// <summary>An object that is being read.</summary>
internal sealed class OpenObject(
    long length, DateTimeOffset written, Func<Stream, CancellationToken, Task> copyTo, IDisposable source) : IDisposable
{
    public OpenObject(Stream content, long length, DateTimeOffset written)
        : this(length, written, content.CopyToAsync, content) { }

    public long Length => length;
    public DateTimeOffset Written => written;

    /// <summary>
    /// The name of the object's version. S3 clients require one, and a hyphen in it tells them that it is no MD5.
    /// </summary>
    public string Version { get; set; } = $"{written.UtcTicks:x}-{length}";

    /// <summary>Returns a version in the form of the header ETag.</summary>
    public static string TagOf(string version) => $"\"{version}\"";

    public Task CopyToAsync(Stream target, CancellationToken cancel) => copyTo(target, cancel);

    public void Dispose() => source.Dispose();
}

/// <summary>
/// Stores lasting objects. Their keys have been validated. If the store fails, it throws an <see cref="IOException"/>.
/// </summary>
internal interface IObjectStore
{
    string Name { get; }

    /// <summary>Writes or replaces an object atomically. When the task has ended, the object is safe from crashes.</summary>
    /// <param name="key">Plain names, joined by slashes.</param>
    /// <param name="content">The content, positioned at its beginning. The stream must know its length.</param>
    /// <param name="sha256">The SHA-256 of the content in lower-case hex.</param>
    Task PutAsync(string key, Stream content, string sha256);

    /// <summary>Opens an object; returns null if there is none.</summary>
    Task<OpenObject?> GetAsync(string key);

    Task<bool> ExistsAsync(string key);

    Task DeleteAsync(string key);
}
