using System.Runtime.CompilerServices;

namespace Quorvanel.Content.Tests;

/// <summary>The code of the game, to be searched for the names of what it asks for.</summary>
internal static class GameCode
{
    public static string Text { get; } =
        string.Concat(Directory.GetFiles(Folder(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));

    private static string Folder([CallerFilePath] string file = "") =>
        Path.Combine(Path.GetDirectoryName(file)!, "../../src/Game");
}
