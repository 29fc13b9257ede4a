namespace Quorvanel.Server;

/// <summary>An object that is being read.</summary>
internal sealed class OpenObject(
    long length, DateTimeOffset written, Func<Stream, CancellationToken, Task> copyTo, IDisposable source) : IDisposable
{
    public OpenObject(Stream content, long length, DateTimeOffset written)
        : this(length, written, content.CopyToAsync, content) { }

    public long Length => length;
    public DateTimeOffset Written => written;

    public Task CopyToAsync(Stream target, CancellationToken cancel) => copyTo(target, cancel);

    public void Dispose() => source.Dispose();
}

/// <summary>Where lasting objects lie. Keys have been checked. A store that fails throws an <see cref="IOException"/>.</summary>
internal interface IObjectStore
{
    string Name { get; }

    /// <summary>Replaces the object whole. When the task has ended, no crash can lose it.</summary>
    /// <param name="key">Plain names, joined by slashes.</param>
    /// <param name="content">At its beginning; it knows its length.</param>
    /// <param name="sha256">Of the content, in lower-case hex.</param>
    Task PutAsync(string key, Stream content, string sha256);

    /// <summary>Null if there is none.</summary>
    Task<OpenObject?> GetAsync(string key);

    Task<bool> ExistsAsync(string key);

    Task DeleteAsync(string key);
}
