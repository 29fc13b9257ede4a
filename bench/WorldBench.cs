/*
 * Measures chunk building, block edits, map opening and the stall while saving, and prints a
 * figure for each. Run sets up the managers, the scene and a temporary data folder before it opens
 * a map, works through the lobby and then a generated village, and removes the folder at the end.
 * Open, BuildAndEdit and Save drive the frames themselves, through one shared loop.
 */
using System.Diagnostics;

namespace Quorvanel.Bench;

/// <summary>Building chunks, editing, and opening and saving the largest map there can be.</summary>
internal static class WorldBench
{
    private const int Runs = 30;

    private static readonly DataBlock _torch = new(50);

    private static readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());

    public static void Run()
    {
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        Scene.Clear();
        VEPool<VEChunkRenderer>.instance.Create(512, 64);
        Folders.Data = Directory.CreateTempSubdirectory("quorvanel").FullName;
        try
        {
            BuildAndEdit(Open(WorldScene.Lobby));
            MapsManager.instance.DestroyMap(WorldScene.Lobby);

            var village = new ThirdPartyMapMeta(new VEDataMap3rd { game = "HC", id = "village" });
            RecordFile.Write(village.DataPath, VillageWorld.Make());
            Figure.Print("map.open", Figure.BestSeconds(3, () =>
            {
                // The map is destroyed within the timed action, so the figure includes that, and
                // no run starts with the map of the run before.
                MapsManager.instance.DestroyMap(village);
                Open(village);
            }), "s");
            // Open ends before Save starts its clock, so only saving counts. The least of five
            // worst frames is printed: 0.012 s becomes 12 ms.
            Figure.Print("save.stall", Enumerable.Range(0, 5).Min(_ => Save(Open(village))) * 1e3, "ms");
        }
        finally
        {
            AtomicFile.Finish();
            Scene.Clear();
            Directory.Delete(Folders.Data, recursive: true);
        }
    }

    /// <summary>Loads a map and shows it.</summary>
    public static MapManager Open(MapMetaLocal meta)
    {
        var task = MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(meta));
        while (task.IsRunning)
            _loop.RunFrames();
        return MapsManager.instance.ShowMap(meta)!;
    }

    private static void BuildAndEdit(MapManager manager)
    {
        // OfType drops null entries. Chunks without a mesh or corners are left out, since the time
        // is divided by the number of these chunks.
        Chunk[] seen = [.. manager.map.chunks.OfType<Chunk>().Where(chunk => CornersOf(manager, chunk) > 0)];
        var (lightmap, builder) = (new Lightmap(), new MeshBuilder());
        Figure.Print("chunk.build", Figure.BestSeconds(Runs, () => Build(manager.map, seen, lightmap, builder)) / seen.Length * 1e6, "us");
        BuildGround(lightmap, builder);

        var densest = seen.MaxBy(chunk => CornersOf(manager, chunk))!;
        var free = Enumerable.Range(0, Chunk.ArraySize)
            .Select(cell => WorldPosition.ToWorldPosition(densest.position, BlockIndex.ToPosition(cell)))
            .First(pos => manager.map.GetBlock(pos).isEmpty && _torch.block!.controller.CanCreate(manager.map, _torch, pos));
        Figure.Print("edit.torch", Figure.BestSeconds(Runs, () =>
        {
            // Each run undoes the one before: an empty cell gets the torch, a filled one is
            // emptied, so that every run changes a block.
            manager.SetBlockAndRebuild(free, manager.map.GetBlock(free).isEmpty ? _torch : DataBlock.empty);
            _loop.RunFrames();
        }) * 1e3, "ms");
    }

    /// <summary>A chunk of nothing but cubes must not pay for what other blocks need.</summary>
    private static void BuildGround(Lightmap lightmap, MeshBuilder builder)
    {
        var map = new Map();
        // Layers 0 to 7 get block 1, layer 8 gets block 2 and those above get 0.
        Map.ExecuteForBlocks(Vector3i.zero, Chunk.max, (x, y, z) => map.SetBlock(x, y, z, new DataBlock(y < 8 ? 1 : y == 8 ? 2 : 0)));
        lightmap.Compute(map, 0, 0);
        Figure.Print("chunk.ground", Figure.BestSeconds(Runs * 10, () => ChunkBuilder.Build(builder, map.chunks[0]!, map, lightmap)) * 1e6, "us");
    }

    private static int CornersOf(MapManager manager, Chunk chunk) =>
        manager.renderers.GetValueOrDefault(chunk)?.mesh?.VertexCount ?? 0;

    /// <summary>On one thread. The chunks of a column follow each other and share its light.</summary>
    private static void Build(Map map, Chunk[] chunks, Lightmap lightmap, MeshBuilder builder)
    {
        // No column may lie at (-1, -1), as it would pass for lit. Columns (0, 0), (0, 0), (0, 1)
        // compute light twice; chunks out of order would only cost more computing.
        var lit = (-1, -1);
        foreach (var chunk in chunks)
        {
            var column = (chunk.position.x, chunk.position.z);
            if (column != lit)
                lightmap.Compute(map, column.x, column.z);
            lit = column;
            ChunkBuilder.Build(builder, chunk, map, lightmap);
            builder.ToMesh()?.Destroy();
        }
    }

    /// <summary>The longest that a frame took while the map was saved.</summary>
    private static double Save(MapManager manager)
    {
        var longest = TimeSpan.Zero;
        Task<bool>? saved = null;
        while (saved is not { IsCompleted: true })
        {
            var start = Stopwatch.GetTimestamp();
            // Saving starts once, in the first pass and after its timestamp, so the work done by
            // the call itself counts toward the first frame.
            saved ??= manager.SaveMapDataQuicklyForce();
            _loop.RunFrames();
            var time = Stopwatch.GetElapsedTime(start);
            longest = time > longest ? time : longest;
        }
        return longest.TotalSeconds;
    }
}
