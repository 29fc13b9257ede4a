/*
 * Places a crafted artifact in a map and checks its cells, its drawn and touchable shape, and the
 * copy of its data that the map keeps. Each test gets a new scene, manager, map and bench from the
 * constructor, and Dispose ends the scene. Find only computes a placement, while Place also
 * registers the data and rebuilds the map. Edits to Data stay with the bench until they are saved
 * and the map is told to update or refresh.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ArtifactTests : IDisposable
{
    private static readonly Vector3i _target = new(20, 5, 20);

    private readonly GameScene _scene = new();
    private readonly MapManager _manager;
    private readonly ItemArtifact _bench;

    /// <summary>Creates an artifact three blocks wide, with one voxel in its lowest corner.</summary>
    public ArtifactTests()
    {
        // The game has to be started and the player data loaded before managers and items are
        // created.
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        _manager = VEPersistent.instance.CreateChild<MapManager>();
        _manager.map = new Map();
        _bench = ItemArtifactsManager.CreateArtifact(3, 1, 1);
        Data.AddBlock(Data.min_block, Color.White);
        _bench.Artifact.SaveData();
    }

    private ItemCraftedData Data => _bench.Artifact.data;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AnArtifactIsCentredOnTheAimedCellUnlessBlocksAreInTheWay()
    {
        // Three blocks around x = 20 cover 19 to 21. Turned to the right, the same length runs
        // along z.
        Assert.Equal((new Vector3i(19, 5, 20), new Vector3i(21, 5, 20)), Cells(BlockDirection.Forward));
        Assert.Equal((new Vector3i(20, 5, 19), new Vector3i(20, 5, 21)), Cells(BlockDirection.Right));

        // The block at x = 19 pushes the artifact one cell along, to 20 to 22.
        _manager.map.SetBlock(_target + Vector3i.left, new DataBlock(1));
        Assert.Equal((new Vector3i(20, 5, 20), new Vector3i(22, 5, 20)), Cells(BlockDirection.Forward));

        // With x = 22 taken as well, only two free cells remain between the blocks, too few for
        // three.
        _manager.map.SetBlock(_target + Vector3i.right * 2, new DataBlock(1));
        Assert.Null(Find(BlockDirection.Forward));

        (Vector3i, Vector3i) Cells(BlockDirection direction) => (Find(direction)!.blockMin, Find(direction)!.blockMax);
    }

    [Theory]
    [InlineData(BlockDirection.Forward)]
    [InlineData(BlockDirection.Backward)]
    [InlineData(BlockDirection.Right)]
    [InlineData(BlockDirection.Left)]
    public void DrawnAndTouchableVoxelsAgree(BlockDirection direction)
    {
        var placed = Place(direction);
        // The mesh of the placed artifact is only looked at after the scene has run for a moment.
        _scene.Run(0.1);
        List<Box> boxes = [];
        Map.ExecuteForBlocks(placed.blockMin, placed.blockMax, (x, y, z) =>
        {
            var cell = _manager.map.GetBlock(x, y, z);
            cell.block!.collider.GetColliders(_manager.map, cell, new(x, y, z), boxes);
        });

        Assert.NotNull(Assert.Single(_manager.GameObject.GetComponentsBelow<MeshRenderer>()).Material);
        var touched = Assert.Single(boxes, box => box.min.Y > 0);
        // The artifact has a single voxel, so the bounds of everything drawn are those of that
        // voxel and can be compared with its collider.
        Assert.Equal(0, Vector3.Distance(touched.center, Bounds.Of(_manager.GameObject).Center), 0.001);
    }

    [Fact]
    public void AMapKeepsItsOwnCopyUntilItIsBroughtUpToDate()
    {
        Place(BlockDirection.Forward);
        // These edits are not saved yet, so neither the map's copy nor a refresh may show them.
        Data.AddBlock(Vector3i.zero, Color.Black);
        Data.yaw = 9;
        var saved = Records.Decode<Map>(Records.EncodeLZ4(_manager.map.Copy()));
        Assert.True(saved.artifacts_data[Data.id!].IsBlank(Vector3i.zero));
        Assert.False(saved.RefreshArtifacts());

        _bench.Artifact.SaveData();
        Assert.True(saved.RefreshArtifacts());
        // Covering the cell checks that the update also reaches the block underneath, which
        // GetRealBlock returns.
        _manager.map.Cover(_target, DataBlock.empty);
        _manager.map.UpdateArtifactData(Data);
        _scene.Run(0.1);

        Assert.False(saved.artifacts_data[Data.id!].IsBlank(Vector3i.zero));
        // The yaw of the data arrives in the glow of the cell.
        Assert.Equal((9, 9), (saved.GetBlock(_target).glow, _manager.map.GetRealBlock(_target).glow));
        // The voxels at x = -24 and x = 0 span 25 columns, and a block has 16.
        Assert.Equal(25f / 16, Bounds.Of(_manager.GameObject).Size.X, 0.001);
    }

    [Fact]
    public void AFullMapTakesNoMoreAndNoLargerOnesUntilOneIsRemoved()
    {
        var map = _manager.map;
        // The bench goes in while its palette is small, so that its later growth is what the full
        // map has to refuse.
        Place(BlockDirection.Forward);
        var last = FillUp(map);
        while (Data.colors.Count < ItemCraftedData.MaxColors)
            Data.colors.Add(Color.Black);
        _bench.Artifact.SaveData();

        Assert.False(map.UpdateArtifactData(Data));
        Assert.False(map.Copy().RefreshArtifacts());

        _manager.DestroyArtifactAndRebuild(last);
        Assert.True(map.UpdateArtifactData(Data));
        // Removing the only placement of an artifact also drops its data, which makes the room for
        // the update.
        Assert.DoesNotContain(last.id, map.artifacts_data);
    }

    /// <summary>Places artifacts with the largest palette until the map refuses one, and returns the last.</summary>
    private ChunkDecorationArtifact FillUp(Map map)
    {
        var heavy = ItemArtifactsManager.CreateArtifact(1, 1, 1);
        var data = heavy.Artifact.data;
        data.AddBlock(Vector3i.zero, Color.White);
        heavy.Artifact.SaveData();
        // The palette is padded after saving, so the large version is only given to the map.
        data.colors.AddRange(Enumerable.Repeat(Color.Black, ItemCraftedData.MaxColors - data.colors.Count));
        ChunkDecorationArtifact? last = null;
        // The condition itself adds the data, so each turn places an artifact whose data is
        // already in the map.
        for (var x = 0; map.CheckAndAddArtifactData(data); x++)
        {
            last = heavy.PlaceArtifact(_manager, new Vector3i(x, 9, 9), BlockDirection.Forward, Vector3i.up)!;
            last.index = map.GetDecorationIndex();
            _manager.SetArtifactAndRebuild(last);
            // The map keeps data by id, so without a new one the next turn would not offer another
            // artifact.
            data.id = ItemCraftedData.NewId();
        }
        return last!;
    }

    /// <summary>
    /// Returns null when the artifact does not fit. The map stays unchanged, so a test can call
    /// this repeatedly.
    /// </summary>
    private ChunkDecorationArtifact? Find(BlockDirection direction) =>
        _bench.PlaceArtifact(_manager, _target, direction, Vector3i.up);

    /// <summary>
    /// The artifact has to fit, or this fails on the null. The index and the data come before the
    /// rebuild, which needs both in place.
    /// </summary>
    private ChunkDecorationArtifact Place(BlockDirection direction)
    {
        var placed = Find(direction)!;
        placed.index = _manager.map.GetDecorationIndex();
        _manager.map.CheckAndAddArtifactData(Data);
        _manager.SetArtifactAndRebuild(placed);
        return placed;
    }
}
