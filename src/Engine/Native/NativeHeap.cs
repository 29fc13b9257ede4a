using System.Runtime.InteropServices;

namespace Quorvanel.Engine.Native;

/// <summary>The memory that drivers and libraries take from the C library.</summary>
internal static unsafe class NativeHeap
{
    /// <summary>The usual C library of Linux keeps what was freed until it is asked; the others have no such call.</summary>
    public static void Trim()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
