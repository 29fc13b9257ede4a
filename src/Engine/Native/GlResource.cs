using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>
/// Something that lives on the graphics card. It may be let go of on any thread, or just be forgotten; the device frees
/// it before its next frame.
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

    /// <summary>Says whether there was anything to free: its numbers may then come to mean something else.</summary>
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
