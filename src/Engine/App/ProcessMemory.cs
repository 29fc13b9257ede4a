using Quorvanel.Engine.Native;

namespace Quorvanel.Engine;

/// <summary>What the program holds of the machine's memory.</summary>
public static class ProcessMemory
{
    /// <summary>Returns to the system all that is no longer used. It takes several frames' time: for a dark screen.</summary>
    public static void Trim()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Rendering.Device.FreeUnused();
        NativeHeap.Trim();
    }
}
