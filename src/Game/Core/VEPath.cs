using System.Text;

namespace VoxelEngine;

/// <summary>Whole files. Missing folders are made; a stopped program leaves the old file or the new one.</summary>
public static class VEPath
{
    public static void WriteBytes(string path, byte[] bytes) => AtomicFile.Write(path, bytes);

    public static void WriteText(string path, string text) => WriteBytes(path, Encoding.UTF8.GetBytes(text));

    public static void DeleteFile(string path) => AtomicFile.Delete(path);
}
