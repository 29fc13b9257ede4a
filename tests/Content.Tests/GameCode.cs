using System.Runtime.CompilerServices;

namespace Quorvanel.Content.Tests;

/// <summary>The source code of the game. Tests search it for the names of the files that it loads.</summary>
internal static class GameCode
{
    public static string Text { get; } =
        string.Concat(Directory.GetFiles(Folder(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));

    private static string Folder([CallerFilePath] string file = "") =>
        Path.Combine(Path.GetDirectoryName(file)!, "../../src/Game");
}
