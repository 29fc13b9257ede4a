/*
 * Runs maps through saving, loading and showing with real files in a temporary folder. The
 * constructor writes a random world there; Load runs the steps of MapsManager through the loop and
 * returns the shown map. Tests that read an edit back either destroy the map first and load again,
 * or read the record directly. Folders.Data and MapsManager.instance are shared static state,
 * hence the collection and the clean-up in Dispose.
 */
namespace Quorvanel.Game.Tests;

/// <summary>Saves a player's map to its file and loads it again.</summary>
[Collection(GameScene.Name)]
public sealed class MapFilesTests : IDisposable
{
    private static readonly Vector3i _spot = new(20, 60, 20);

    private readonly string _oldData = Folders.Data;
    private readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());
    /// <summary>
    /// Made while Folders.Data still holds the old folder; DataPath is first used in the
    /// constructor, after the change.
    /// </summary>
    private readonly ThirdPartyMapMeta _meta = new(new VEDataMap3rd { game = "HC", id = "home", max = new(47, 255, 47) });

    public MapFilesTests()
    {
        Folders.Data = Directory.CreateTempSubdirectory("quorvanel").FullName;
        RecordFile.Write(_meta.DataPath, RandomWorld.Make(1));
    }

    public void Dispose()
    {
        // Comes first, so that no write is under way when the folder is deleted.
        AtomicFile.Finish();
        Scene.Clear();
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = _oldData;
    }

    [Fact]
    public void ALoadedMapLooksLikeOneBuiltAtOnce()
    {
        var progress = new List<float>();
        var manager = Load(progress.Add);

        // The sorted list equals the reported one, so progress never goes back.
        Assert.Equal(progress.Order(), progress);
        Assert.Equal(1, progress[^1]);
        Assert.False(manager.hasBlocksChanged);
        var expected = ColumnBuilder.Build(manager.map, manager.map.chunks.OfType<Chunk>());
        foreach (var (chunk, mesh, _) in expected)
        {
            // A chunk may have no renderer or no mesh; an empty mesh stands in on either side, so
            // the two still compare as equal.
            var shown = manager.renderers.GetValueOrDefault(chunk)?.mesh ?? new Mesh();
            Assert.True(shown.Vertices.SequenceEqual((mesh ?? new Mesh()).Vertices), $"{chunk.position} differs.");
        }
    }

    [Fact]
    public void WithNobodyWatchingAMapIsBuiltAtOnce()
    {
        var manager = new GameObject("map").AddComponent<MapManager>();
        manager.map = RandomWorld.Make(1);

        // The first MoveNext runs the whole iterator: false means that it built the map without
        // once yielding.
        Assert.False(manager.LoadMapFromSerialize().MoveNext());
        Assert.NotEmpty(manager.renderers);
    }

    [Fact]
    public async Task EditsAreSavedAndLoadedAgain()
    {
        var manager = Load();
        manager.SetBlockAndRebuild(_spot, TestBlocks.Lamp);
        _loop.RunFrames();
        Assert.True(manager.hasBlocksChanged);
        // The save takes the map as it is at this call, though the task is awaited only after the
        // next edit.
        var saved = manager.SaveMapDataQuickly();

        // This edit comes too late for the file.
        manager.SetBlockAndRebuild(_spot + Vector3i.up, TestBlocks.Lamp);
        Assert.True(await saved);
        // The map in memory holds both lamps, so it must go before the file can be tested.
        MapsManager.instance.DestroyMap(_meta);
        Assert.Null(MapsManager.activedMap);

        var map = Load().map;
        Assert.Equal(TestBlocks.Lamp, map.GetBlock(_spot));
        Assert.NotEqual(TestBlocks.Lamp, map.GetBlock(_spot + Vector3i.up));
    }

    [Fact]
    public async Task ANewTextOnASignAndAMovedBannerAreWorthSaving()
    {
        var manager = Load();
        manager.UpdateSignText(new Vector3i(20, 20, 20), "Welcome");
        // True although no block was changed: the text of a sign counts as a change.
        Assert.True(await manager.SaveMapDataQuickly());

        MapsManager.instance.DestroyMap(_meta);
        manager = Load();
        Assert.Equal("Welcome", manager.GetSignText(new Vector3i(20, 20, 20)));

        // The new meta names _meta as its original, and the save after the banner is placed must
        // carry the logic text over to it.
        manager.meta = new MapMetaRemoteCraftable("Fort") { original = _meta, logicProperties = "1,1,1,2,2,2" };
        manager.PlaceBanner(TeamBanners.BlueName, _spot);
        Assert.True(await manager.SaveMapDataQuickly());
        Assert.Equal("1,1,1,2,2,2", _meta.LogicText);
    }

    [Fact]
    public async Task AFailedSaveIsRepeatedLater()
    {
        var manager = Load();
        manager.SetBlockAndRebuild(_spot, TestBlocks.Lamp);
        _loop.RunFrames();
        var obstacle = AtomicFile.UnfinishedPath(_meta.DataPath);
        // A directory at the path of the unfinished file makes the write fail.
        Directory.CreateDirectory(obstacle);
        Assert.False(await manager.SaveMapDataQuickly());
        // The flag must survive the failure, so that the edit is still known to be unsaved.
        Assert.True(manager.hasBlocksChanged);

        Directory.Delete(obstacle);
        Assert.True(await manager.SaveMapDataQuickly());
        Assert.False(manager.hasBlocksChanged);
        Assert.Equal(TestBlocks.Lamp, RecordFile.Read<Map>(_meta.DataPath)!.GetBlock(_spot));
    }

    [Fact]
    public async Task HiddenBlocksAreSavedAndStayHidden()
    {
        var manager = Load();
        manager.map.actived_regions.Add(new RegionVisibleBlocksData { Pos = _spot + Vector3i.up, Min = _spot, Max = _spot + Vector3i.one });
        MapElectrics.SetBlockElectricStatus(manager.map, _spot + Vector3i.up, true);
        manager.SetBlockAndRebuild(_spot, TestBlocks.Lamp);
        Assert.True(await manager.SaveMapDataQuicklyForce());

        // The powered region hides the cell from GetBlock, while the file must keep what lies
        // there.
        Assert.True(manager.map.GetBlock(_spot).isEmpty);
        Assert.Equal(TestBlocks.Lamp, RecordFile.Read<Map>(_meta.DataPath)!.GetBlock(_spot));
    }

    [Fact]
    public void OldFurnitureMakesRoom()
    {
        var map = new Map();
        map.AddDecoration(new ChunkDecorationFurniture { blockMin = _spot, blockMax = _spot + Vector3i.right });
        map.SetBlock(_spot, new DataBlock(BlockId.Decoration) { upperValue = 1 });
        map.SetBlock(_spot + Vector3i.right, new DataBlock(BlockId.Decoration) { upperValue = 2 });
        map.actived_electric_switches.Add(_spot);
        // The furniture goes, along with its first cell and the switch there, and the upper value
        // of the cell beside it drops from 2 to 1.
        Run(MapsManager.instance.DoLoadRemoteMap(_meta, map));

        Assert.True(map.GetBlock(_spot).isEmpty);
        Assert.Equal(1, map.GetBlock(_spot + Vector3i.right).upperValue);
        Assert.Empty(map.decorations);
        Assert.Empty(map.actived_electric_switches);
    }

    [Fact]
    public void ADamagedFileGivesNoMap()
    {
        // Three bytes replace the world written by the constructor; the load must still come to
        // its end, or Run would not return.
        AtomicFile.Write(_meta.DataPath, [1, 2, 3]);
        Run(MapsManager.instance.DoLoadMap(_meta));
        Assert.Null(MapsManager.instance.ShowMap(_meta));
    }

    private MapManager Load(Action<float>? progress = null)
    {
        Run(MapsManager.instance.DoLoadMap(_meta, progress));
        return MapsManager.instance.ShowMap(_meta)!;
    }

    /// <summary>
    /// The steps advance with the loop's frames, so frames are run until the task ends; steps
    /// without an end would hang the test.
    /// </summary>
    private void Run(IEnumerator<Wait> steps)
    {
        var task = MapsManager.instance.StartTask(steps);
        while (task.IsRunning)
            _loop.RunFrames();
    }
}
