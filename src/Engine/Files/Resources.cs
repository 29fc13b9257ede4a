using System.Collections.Concurrent;

namespace Quorvanel.Engine;

/// <summary>
/// Loads the files shipped with the game, by their path without an extension. Textures, shaders and sounds are loaded once
/// and then shared.
/// </summary>
public static class Resources
{
    private const string TextureEnding = ".png";

    private static readonly ConcurrentDictionary<string, object> _loaded = [];

    /// <summary>Returns the bytes of a file, whose path includes the extension here; null if it does not exist.</summary>
    public static byte[]? Bytes(string path)
    {
        var file = Path.Combine(Folders.Assets, path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    public static string? Text(string path) => Bytes(path) is { } bytes ? System.Text.Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Returns a texture, which is decoded only when it is first drawn or read; null if there is none.</summary>
    public static Texture? Texture(string path) => Load(path, TextureEnding, Images.DecodeLater);

    public static AudioClip? Clip(string path) =>
        Load(path, ".wav", static file => AudioClip.FromWav(File.ReadAllBytes(file)));

    public static Shader? Shader(string path) =>
        Load(path, ".shader", static file => Engine.Shader.Parse(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file)));

    /// <summary>Lists the paths of all files in a folder and its subfolders, sorted and without their extensions.</summary>
    public static IReadOnlyList<string> AllIn(string folder, string ending)
    {
        var root = Path.Combine(Folders.Assets, folder);
        if (!Directory.Exists(root))
            return [];
        return
        [
            .. Directory.EnumerateFiles(root, "*" + ending, SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(Folders.Assets, file), null).Replace('\\', '/'))
                .Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>Unloads a texture and frees its memory.</summary>
    public static void UnloadTexture(string path)
    {
        if (_loaded.TryRemove(path + TextureEnding, out var texture))
            ((Texture)texture).Destroy();
    }

    private static T? Load<T>(string path, string ending, Func<string, T?> read) where T : class
    {
        if (_loaded.TryGetValue(path + ending, out var known))
            return (T)known;
        var file = Path.Combine(Folders.Assets, path + ending);
        if (!File.Exists(file) || read(file) is not { } resource)
        {
            Log.Error($"The game's file '{path}{ending}' is missing or broken.");
            return null;
        }
        return (T)_loaded.GetOrAdd(path + ending, resource);
    }
}
