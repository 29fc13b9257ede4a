/*
 * Drives a MapManager on a bare game object the way the game does: an edit goes in through
 * SetBlockAndRebuild, which marks chunks in the map's dirtyChunks, and AfterUpdate, called here by
 * hand in place of a frame, builds the meshes of the marked chunks. Some tests look at the marks,
 * others at the renderers. The strictest check is FindOutdatedChunks, which builds the whole map
 * anew and compares the vertices with those on show.
 */
namespace Quorvanel.Game.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another, which matters because Dispose clears
/// a Scene that is static and thus shared.
/// </summary>
[Collection(GameScene.Name)]
public sealed class MapManagerTests : IDisposable
{
    private readonly MapManager _manager = new GameObject("map").AddComponent<MapManager>();

    /// <summary>
    /// Read through the manager each time, since a test may put another map in its place.
    /// </summary>
    private Map Map => _manager.map;

    public void Dispose() => Scene.Clear();

    [Theory]
    [InlineData(256, 0, 0, 1)]
    [InlineData(5, -1, 5, 1)]
    [InlineData(5, 5, 5, 240)]
    public void BlocksThatCannotStandThereAreRefused(int x, int y, int z, int id)
    {
        // The first two rows lie just outside the world (x ends at 255, y starts at 0). The third
        // lies inside, so there it is the id that is refused. A refusal must not leave a new chunk
        // behind either.
        Assert.False(_manager.SetBlockAndRebuild(new Vector3i(x, y, z), new DataBlock(id)));
        Assert.All(Map.chunks, Assert.Null);
    }

    [Fact]
    public void AnEditThatChangesNoLightMarksTheChunksThatTouchTheCell()
    {
        // A chunk that does not exist cannot be marked, so the neighbours have to be there before
        // the edit.
        FillChunks();
        // The cell is (48, 21, 127), in chunk (3, 1, 7) at x 0, y 5, z 15 within it. It touches
        // the chunks at x 2 and z 8 but none above or below.
        var pos = new Vector3i(3 * 16, 1 * 16 + 5, 7 * 16 + 15);
        Map.SetBlock(pos, TestBlocks.Stone);
        Assert.True(_manager.SetBlockAndRebuild(pos, new DataBlock(4)));
        Assert.Equal([(2, 1, 7), (3, 1, 7), (3, 1, 8)], Dirty());
    }

    [Fact]
    public void OpeningARoofMarksTheChunksBelowIt()
    {
        FillChunks();
        Map.SetBlock(40, 20, 40, TestBlocks.Stone);
        Map.SetBlock(40, 100, 40, TestBlocks.Stone);
        Assert.True(_manager.SetBlockAndRebuild(new Vector3i(40, 100, 40), DataBlock.empty));
        // Heights 20, 64 to 79 and 100 are chunks 1, 4 and 6. Chunk 4 has no block in this column,
        // yet it must be marked because the light falling through it changes. More chunks than
        // these may be marked.
        Assert.Superset(new HashSet<(int, int, int)> { (2, 1, 2), (2, 4, 2), (2, 6, 2) }, Dirty().ToHashSet());
    }

    [Fact]
    public void TheFrameBuildsWhatWasMarkedOnce()
    {
        var pos = new Vector3i(16, 16, 16);
        _manager.SetBlockAndRebuild(pos, TestBlocks.Stone);
        _manager.AfterUpdate();
        Assert.True(_manager.hasBlocksChanged);
        Assert.Empty(Map.dirtyChunks);

        var (chunk, renderer) = Assert.Single(_manager.renderers);
        Assert.Equal(new ChunkPosition(1, 1, 1), chunk.position);
        Assert.Equal(pos, renderer.position);
        // A lone cube has 6 faces of 4 corners, which makes 24 vertices.
        Assert.Equal(24, renderer.mesh!.VertexCount);

        var mesh = renderer.mesh;
        _manager.AfterUpdate();
        // With nothing marked, a frame must keep the mesh it has. Once the chunk is empty, the old
        // mesh has to be destroyed and not just dropped.
        Assert.Same(mesh, renderer.mesh);
        _manager.SetBlockAndRebuild(pos, DataBlock.empty);
        _manager.AfterUpdate();
        Assert.Null(renderer.mesh);
        Assert.True(mesh.IsDestroyed);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AfterEachEditTheWorldLooksAsIfAllOfItWereBuiltAnew(int seed)
    {
        _manager.map = RandomWorld.Make(seed);
        // Loading is an enumerator, and this single step is enough to have the meshes built.
        _manager.LoadMapFromSerialize().MoveNext();
        var random = new Random(seed);
        DataBlock[] cells = [DataBlock.empty, TestBlocks.Stone, TestBlocks.Lamp, TestBlocks.Water,
            TestBlocks.Glass, TestBlocks.Fence];
        for (var edit = 0; edit < 40; edit++)
        {
            // The range spans 3 by 4 by 3 chunks, so many edits fall on or near chunk borders.
            var pos = new Vector3i(random.Next(48), random.Next(64), random.Next(48));
            _manager.SetBlockAndRebuild(pos, cells[random.Next(cells.Length)]);
            _manager.AfterUpdate();
            Assert.Empty(FindOutdatedChunks());
        }
    }

    [Fact]
    public void ACircuitLightsUpWithinAFewFramesWithoutChangingTheMap()
    {
        // Ten by five wires, each in the middle of its own chunk: number 23 stands at (56, 8, 40),
        // in chunk (3, 0, 2). Thus 50 wires make 50 outdated chunks.
        var wires = Enumerable.Range(0, 50).Select(i => new Vector3i(i % 10 * 16 + 8, 8, i / 10 * 16 + 8)).ToArray();
        foreach (var pos in wires)
            Map.SetBlock(pos, new DataBlock(BlockId.Wire));
        _manager.LoadMapFromSerialize().MoveNext();

        foreach (var pos in wires)
            MapElectrics.SetBlockElectricStatus(Map, pos, true);

        Assert.Equal(50, FindOutdatedChunks().Length);
        _manager.AfterUpdate();
        // The first frame builds some of the chunks but not all, and the second builds the rest.
        Assert.InRange(FindOutdatedChunks().Length, 1, 49);
        _manager.AfterUpdate();
        Assert.Empty(FindOutdatedChunks());
        Assert.False(_manager.hasBlocksChanged);
    }

    [Fact]
    public void CellsCountTheDecorationsThatCoverThem()
    {
        // Both images start at x 14; the first ends at 16 and the second at 17. Cell 15 is
        // therefore covered twice, and cell 17 only by the second.
        var images = Enumerable.Range(0, 2).Select(i => new ChunkDecorationPainting
        {
            blockMin = new Vector3i(14, 20, 3),
            blockMax = new Vector3i(16 + i, 20, 3),
        }).ToArray();
        Map.SetBlock(14, 20, 3, TestBlocks.Stone);
        foreach (var image in images)
            _manager.SetDecorationAndRebuild(image);
        Assert.Equal(2, Map.GetBlock(15, 20, 3).upperValue);

        _manager.DestroyDecorationAndRebuild(images[1]);
        Assert.Equal(1, Map.GetBlock(15, 20, 3).upperValue);
        Assert.True(Map.GetBlock(17, 20, 3).isEmpty);
        // The stone stood there before the images and survives both the covering and the removal.
        Assert.Equal(TestBlocks.Stone, Map.GetBlock(14, 20, 3));
        Assert.Equal([images[0].index], Map.decorations.Keys);
    }

    /// <summary>Returns the chunks that would look different if they were built anew.</summary>
    private Chunk[] FindOutdatedChunks() =>
    [
        .. ColumnBuilder.Build(Map, Map.chunks.OfType<Chunk>())
            .Where(built => !VerticesOf(built.Mesh).SequenceEqual(VerticesOf(_manager.renderers.GetValueOrDefault(built.Chunk)?.mesh)))
            .Select(built => built.Chunk),
    ];

    /// <summary>
    /// No mesh counts as no vertices, so an empty chunk without a renderer equals one that was
    /// built to nothing.
    /// </summary>
    private static ReadOnlySpan<Vertex> VerticesOf(Mesh? mesh) => mesh == null ? [] : mesh.Vertices;

    /// <summary>
    /// Called for its side effect: asking for an instance creates the chunk if it is missing.
    /// </summary>
    private void FillChunks()
    {
        for (var i = 0; i < Map.chunks.Length; i++)
            Map.UnsafeGetChunkInstance(i);
    }

    private IEnumerable<(int, int, int)> Dirty() =>
        Map.dirtyChunks.Select(chunk => ((int)chunk.position.x, (int)chunk.position.y, (int)chunk.position.z));
}
