namespace Quorvanel.Bench;

/// <summary>How long a player waits for the largest of the maps that come with the game.</summary>
internal static class MapsBench
{
    /// <summary>The size of its file is only a hint of how long a map takes, so several are tried.</summary>
    private const int Candidates = 4;

    public static void Run() => WorldBench.InStartedGame(() =>
    {
        var largest = ClassesManager.classMetas.OfType<ClassMetaGame>().SelectMany(game => game.mapMetas ?? [])
            .OrderByDescending(meta => new FileInfo(meta.DataPath).Length).Take(Candidates);
        var (name, seconds) = largest.Select(meta => (meta.mapName, Seconds: Open(meta))).MaxBy(opening => opening.Seconds);
        Console.Error.WriteLine($"The slowest map is {name}.");
        Figure.Print("maps.open", seconds * 1e3, "ms");
    });

    private static double Open(MapMetaLocal meta)
    {
        var eye = new Vector3(meta.maxBlock.x / 4f, meta.maxBlock.y, meta.maxBlock.z / 4f);
        var seconds = Enumerable.Range(0, 3).Min(_ => WorldBench.OpenInWindow(meta, eye).Seconds);
        MapsManager.instance.DestroyMap(meta);
        return seconds;
    }
}
