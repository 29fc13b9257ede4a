using Quorvanel.Engine.Native;

namespace Quorvanel.Engine;

/// <summary>Measures and reduces the memory that the whole process uses.</summary>
public static class ProcessMemory
{
    /// <summary>
    /// Returns unused memory to the operating system. This takes several frames' time, so call it while the screen is dark.
    /// </summary>
    public static void Trim()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // Finalizers hand textures and buffers that were never destroyed to the drawing device.
        GC.WaitForPendingFinalizers();
        Rendering.Device.FreeUnused();
        NativeHeap.Trim();
    }
}
