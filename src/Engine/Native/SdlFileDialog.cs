/*
 * Shows the system's dialog for opening or saving a file and reports the chosen path. The
 * constructor fills an unmanaged filter, Open or Save hands it to SDL with a handle to this
 * object, and OnFinished frees both before it reports. An object therefore serves for a single
 * call of either Open or Save.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Native;

/// <summary>An open file dialog. It runs its callback once, at any time and on any thread.</summary>
internal sealed unsafe class SdlFileDialog
{
    private readonly Action<string?> _callback;
    private readonly Action _failed;

    // The system reads this list of file types until the dialog is closed, so it must stay in unmanaged memory.
    private readonly SDL_DialogFileFilter* _filter =
        (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));

    public SdlFileDialog(string kind, string[] endings, Action<string?> callback, Action failed)
    {
        _callback = callback;
        _failed = failed;
        _filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(kind);
        // SDL expects the endings in one string: "png" and "jpg" become "png;jpg".
        _filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(string.Join(';', endings));
    }

    public void Open(SDL_Window* window) =>
        SDL_ShowOpenFileDialog(&OnFinished, Handle(), window, _filter, 1, (string?)null!, false);

    public void Save(SDL_Window* window, string proposedName) =>
        SDL_ShowSaveFileDialog(&OnFinished, Handle(), window, _filter, 1, proposedName);

    /// <summary>
    /// While the dialog is open, SDL holds only a number, so this handle keeps the object from
    /// being garbage collected.
    /// </summary>
    private nint Handle() => GCHandle.ToIntPtr(GCHandle.Alloc(this));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnFinished(nint handle, byte** files, int filter)
    {
        var reference = GCHandle.FromIntPtr(handle);
        var dialog = (SdlFileDialog)reference.Target!;
        reference.Free();
        Marshal.FreeCoTaskMem((nint)dialog._filter->name);
        Marshal.FreeCoTaskMem((nint)dialog._filter->pattern);
        NativeMemory.Free(dialog._filter);

        // SDL passes null for an error, but an empty list if the player cancels. After an error
        // _failed runs first, then the callback with null.
        if (files == null)
        {
            Log.Warning($"Could not ask for a file: {SDL_GetError()}");
            dialog._failed();
        }
        dialog._callback(files == null || *files == null ? null : Marshal.PtrToStringUTF8((nint)(*files)));
    }
}
