using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace VoxelEngine;

/// <summary>
/// Reads and writes whole files. Missing folders are created, and writing is atomic: a crash leaves
/// the old file or the new one.
/// </summary>
public static class VEPath
{
    private const int MaxNameLength = 128;

    /// <summary>
    /// Whether an id from outside may name a file or a stored object on every system: it leads to no other folder, and Windows
    /// neither refuses nor changes it.
    /// </summary>
    public static bool IsPlainName([NotNullWhen(true)] string? name) =>
        name is { Length: > 0 and <= MaxNameLength } && name[0] != ' ' && name[^1] is not (' ' or '.')
        && !name.Any(letter => "/\\:?*\"<>|".Contains(letter) || char.IsControl(letter))
        && !FileNames.IsDevice(name);

    /// <summary>Returns the path of a file or folder directly within another folder.</summary>
    /// <exception cref="ArgumentException">The name is not a plain file name.</exception>
    public static string CombineName(string folder, string name) =>
        IsPlainName(name) ? Path.Combine(folder, name) : throw new ArgumentException("It is no plain name.", nameof(name));

    public static void WriteBytes(string path, byte[] bytes) => AtomicFile.Write(path, bytes);

    public static void WriteText(string path, string text) => WriteBytes(path, Encoding.UTF8.GetBytes(text));

    public static void DeleteFile(string path) => AtomicFile.Delete(path);
}
