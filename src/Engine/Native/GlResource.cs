using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>
/// A buffer, texture or program on the graphics card. It may be disposed of on any thread, or just be garbage collected; the
/// device frees it before its next frame.
/// </summary>
internal abstract class GlResource : IDisposable
{
    private static readonly ConcurrentQueue<GlResource> _unused = [];

    ~GlResource() => _unused.Enqueue(this);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        _unused.Enqueue(this);
    }

    /// <summary>
    /// Frees all resources that were disposed of. Returns whether there were any: OpenGL may give their ids to new ones.
    /// </summary>
    public static bool FreeUnused(GL gl)
    {
        if (_unused.IsEmpty)
            return false;
        while (_unused.TryDequeue(out var resource))
            resource.Free(gl);
        return true;
    }

    protected abstract void Free(GL gl);
}
