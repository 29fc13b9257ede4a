namespace Quorvanel.Bench;

/// <summary>
/// How long a player waits for the largest of the maps that come with the game, and how long the first views of all of them take
/// to draw.
/// </summary>
internal static class MapsBench
{
    /// <summary>The size of its file is only a hint of how long a map takes, so several are tried.</summary>
    private const int Candidates = 4;

    private const int Runs = 8;

    public static void Run() => WorldBench.InStartedGame(() =>
    {
        MeasureOpening();
        MeasureFirstViews();
    });

    private static void MeasureOpening()
    {
        var largest = ClassesManager.classMetas.OfType<ClassMetaGame>().SelectMany(game => game.mapMetas ?? [])
            .OrderByDescending(meta => new FileInfo(meta.DataPath).Length).Take(Candidates);
        var (name, seconds) = largest.Select(meta => (meta.mapName, Seconds: Open(meta))).MaxBy(opening => opening.Seconds);
        Console.Error.WriteLine($"The slowest map is {name}.");
        Figure.Print("maps.open", seconds * 1e3, "ms");
    }

    private static double Open(MapMetaLocal meta)
    {
        var eye = new Vector3(meta.maxBlock.x / 4f, meta.maxBlock.y, meta.maxBlock.z / 4f);
        var seconds = Enumerable.Range(0, 3).Min(_ => WorldBench.OpenInWindow(meta, eye).Seconds);
        MapsManager.instance.DestroyMap(meta);
        return seconds;
    }

    private static void MeasureFirstViews()
    {
        if (BenchWindow.Device is not { } device)
            return;
        var loop = new Loop(new JumpingClock(), new NullWindow(), device);
        var camera = new GameObject("Eye").AddComponent<Camera>();
        WorldScene.ShowWorldIn(camera);
        var slowest = 0.0;
        foreach (var layout in MapLayouts.All)
        {
            var meta = BuiltInMaps.Describe(layout);
            var loading = camera.StartTask(WorldScene.Load(meta));
            while (loading.IsRunning)
                loop.RunFrames();
            WorldScene.PlaceAtStart(camera, meta);
            Draw();
            var seconds = Figure.BestSeconds(Runs, Draw) / BenchWindow.FramesPerRun;
            Console.Error.WriteLine($"The first view of {layout.Name} takes {seconds * 1e3:0.0} ms.");
            slowest = Math.Max(slowest, seconds);
            MapsManager.instance.DestroyMap(meta);
        }
        Figure.Print("maps.view", slowest * 1e3, "ms");

        static void Draw() => BenchWindow.Draw(BenchWindow.FramesPerRun);
    }
}
