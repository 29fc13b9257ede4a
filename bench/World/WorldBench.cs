using System.Diagnostics;

namespace Quorvanel.Bench;

/// <summary>Building chunks, editing, and opening and saving the largest map there can be.</summary>
internal static class WorldBench
{
    private const int Runs = 30;

    private static readonly DataBlock _torch = new(50);

    /// <summary>Runs frames without waiting for them and without drawing.</summary>
    private static readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());

    public static void Run() => InStartedGame(Measure);

    /// <summary>Starts the game on a folder of its own, and clears both away afterwards.</summary>
    public static void InStartedGame(Action measure)
    {
        Startup.Reset();
        Folders.Data = Directory.CreateTempSubdirectory("quorvanel").FullName;
        Rendering.Device = BenchWindow.Device ?? Rendering.Device;
        try
        {
            Startup.Run();
            // A pool that has to grow says so each time, between the figures.
            VEPool<VEChunkRenderer>.instance.Create(Chunk.ArraySize, 64);
            measure();
        }
        finally
        {
            AtomicFile.Finish();
            Scene.Clear();
            Rendering.Device = new NullDevice();
            Directory.Delete(Folders.Data, recursive: true);
        }
    }

    private static void Measure()
    {
        var lobby = Open(WorldScene.Lobby);
        BuildChunks(lobby);
        BuildGround();
        SetTorch(lobby);
        MapsManager.instance.DestroyMap(WorldScene.Lobby);

        var village = new ThirdPartyMapMeta(new VEDataMap3rd { game = "HC", id = "village" });
        RecordFile.Write(village.DataPath, VillageWorld.Make());
        var openings = Enumerable.Range(0, 3).Select(_ => OpenInWindow(village, new Vector3(20, 170, 20))).ToArray();
        Figure.Print("map.open", openings.Min(opening => opening.Seconds), "s");
        Figure.Print("map.open.first", openings[0].Seconds, "s");
        Figure.Print("map.open.frame", openings.Min(opening => opening.SlowestFrame) * 1e3, "ms");

        var manager = MapsManager.activedMapManager!;
        Figure.Print("save.stall", Enumerable.Range(0, 5).Min(_ => MeasureSlowestFrameOfSave(manager)) * 1e3, "ms");
    }

    /// <summary>Loads a map and shows it.</summary>
    public static MapManager Open(MapMetaLocal meta)
    {
        var task = MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(meta));
        while (task.IsRunning)
            _loop.RunFrames();
        return MapsManager.instance.ShowMap(meta)!;
    }

    /// <summary>Column after column, each of which is built on the thread that asks for it alone.</summary>
    private static void BuildChunks(MapManager manager)
    {
        var seen = manager.renderers.Keys.OrderBy(chunk => chunk.position.ToIndex()).ToArray();
        var columns = seen.GroupBy(chunk => (chunk.position.x, chunk.position.z)).ToArray();
        var seconds = Figure.BestSeconds(Runs, () =>
        {
            foreach (var built in columns.SelectMany(column => ColumnBuilder.Build(manager.map, column)))
                built.Mesh!.Destroy();
        });
        Figure.Print("chunk.build", seconds / seen.Length * 1e6, "us");
    }

    /// <summary>A chunk of nothing but cubes must not pay for what other blocks need.</summary>
    private static void BuildGround()
    {
        var map = new Map();
        Map.ExecuteForBlocks(Vector3i.zero, Chunk.max with { y = 8 }, (x, y, z) =>
            map.SetBlock(x, y, z, new DataBlock(y < 8 ? 1 : 2)));
        var (lightmap, builder) = (new Lightmap(), new MeshBuilder());
        lightmap.Compute(map, 0, 0);
        var seconds = Figure.BestSeconds(Runs * 10, () => ChunkBuilder.Build(builder, map.chunks[0]!, map, lightmap));
        Figure.Print("chunk.ground", seconds * 1e6, "us");
    }

    /// <summary>From the edit until the graphics card has all chunks that the torch shines on.</summary>
    private static void SetTorch(MapManager manager)
    {
        var densest = manager.renderers.MaxBy(pair => pair.Value.mesh!.VertexCount).Key;
        var free = Enumerable.Range(0, Chunk.ArraySize)
            .Select(cell => WorldPosition.ToWorldPosition(densest.position, BlockIndex.ToPosition(cell)))
            .Where(pos => manager.map.GetBlock(pos).isEmpty && _torch.block!.controller.CanCreate(manager.map, _torch, pos))
            .MinBy(pos => Vector3.Distance(pos, WorldPosition.ToWorldPosition(densest.position) + Chunk.size * 0.5f));
        // Only after a frame does the graphics card let go of the old meshes, whose room the next ones take.
        var camera = AddCamera(free);
        var loop = new Loop(new JumpingClock(), new NullWindow(), Rendering.Device);
        var seconds = Enumerable.Range(0, Runs).Min(_ =>
        {
            Edit(DataBlock.empty);
            loop.RunFrames();
            var time = Figure.BestSeconds(1, () => Edit(_torch));
            loop.RunFrames();
            return time;
        });
        Figure.Print("edit.torch", seconds * 1e3, "ms");
        camera.GameObject.Destroy();

        void Edit(DataBlock cell)
        {
            manager.SetBlockAndRebuild(free, cell);
            manager.AfterUpdate();
        }
    }

    /// <summary>
    /// As a player meets it: in real time and behind the loading screen, from the file until the first frame of the
    /// map has been drawn. The slowest frame tells how responsive the window is meanwhile.
    /// </summary>
    public static (double Seconds, double SlowestFrame) OpenInWindow(MapMetaLocal meta, Vector3 eye)
    {
        MapsManager.instance.DestroyMap(meta);
        var camera = AddCamera(eye);
        var loading = LoadingScreen.Show();
        var loop = new Loop(new SystemClock(), new NullWindow(), Rendering.Device);
        loop.RunFrames();

        var start = Stopwatch.GetTimestamp();
        var task = MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(meta, loading.SetProgress));
        var longest = 0.0;
        while (task.IsRunning)
            longest = Math.Max(longest, Figure.BestSeconds(1, loop.RunFrames));
        MapsManager.instance.ShowMap(meta);
        loading.active = false;
        // Reading the frame waits until all of it is drawn.
        Loop.TakeScreenshot(_ => { });
        loop.RunFrames();
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        camera.GameObject.Destroy();
        return (seconds, longest);
    }

    private static Camera AddCamera(Vector3 position)
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        WorldScene.ShowWorldIn(camera);
        camera.Transform.Position = position;
        camera.Transform.Euler = new Vector3(25, 45, 0);
        return camera;
    }

    private static double MeasureSlowestFrameOfSave(MapManager manager)
    {
        // Another thread writes the file, and the clock must not wait for it.
        var loop = new Loop(new JumpingClock { WaitsForWork = false }, new NullWindow(), new NullDevice());
        var longest = 0.0;
        Task<bool>? saved = null;
        while (saved is not { IsCompleted: true })
        {
            longest = Math.Max(longest, Figure.BestSeconds(1, () =>
            {
                saved ??= manager.SaveMapDataQuicklyForce();
                loop.RunFrames();
            }));
        }
        return longest;
    }
}
