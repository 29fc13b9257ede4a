using System.Runtime.CompilerServices;

namespace Quorvanel.Content.Tests;

/// <summary>The source code of the game. Tests search it for the names of the files that it loads.</summary>
internal static class GameCode
{
    public static string Text { get; } =
        string.Concat(Directory.GetFiles(Path.Combine(AllProjects, "Game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));

    /// <summary>The folder with the sources of all projects.</summary>
    public static string AllProjects => Path.GetFullPath(Path.Combine(OwnFolder(), "../../src"));

    private static string OwnFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
