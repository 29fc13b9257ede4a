using System.Runtime.InteropServices;

namespace Quorvanel.Engine.Native;

/// <summary>The memory that drivers and native libraries allocate with the C library.</summary>
internal static unsafe class NativeHeap
{
    /// <summary>Returns freed memory to the system. Only the C library of most Linux systems needs this call.</summary>
    public static void Trim()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
