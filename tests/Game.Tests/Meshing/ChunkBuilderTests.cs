/*
 * Checks the mesh that ChunkBuilder makes for a single chunk: number, order and place of its
 * quads, their colours, and the memory used. The Build helper first computes the lightmap of the
 * chunk's column and then builds the chunk with it. ListQuads turns a mesh into sorted text, so
 * that meshes built in a different order can be compared.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class ChunkBuilderTests
{
    [Fact]
    public void OneStoneShowsSixFacesTwoForEachSweep()
    {
        var map = new Map();
        map.SetBlock(20, 20, 20, TestBlocks.Stone);
        var builder = Build(map, 1, 1, 1);

        Assert.Equal(
            [BlockTopologyType.BottomFace, BlockTopologyType.TopFace, BlockTopologyType.LeftFace,
             BlockTopologyType.RightFace, BlockTopologyType.BackFace, BlockTopologyType.FrontFace],
            builder.topology.Items.ToArray().Select(part => part.type));
        // Cell 20 is cell 4 of chunk 1. Vertices 4 to 7 belong to the second quad, the top face,
        // so they lie at y 5 and span 4 to 5 in x and z.
        Assert.Equal([new(5, 5, 5), new(5, 5, 4), new(4, 5, 4), new(4, 5, 5)], builder.vertices.Items.ToArray()[4..8]);
        Assert.Equal(new Color32(255, 0, 0), builder.colors.Items.ToArray()[4]);
        Assert.Equal(24, builder.colors.count);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, 1)]
    public void NoFacesAreDrawnBetweenChunks(int x, int y, int z)
    {
        var map = new Map();
        // Cell 31 is the last of chunk 1 and cell 32 the first of chunk 2. Each stone hides one
        // face of the other across the border, which leaves five on both sides.
        map.SetBlock(31, 31, 31, TestBlocks.Stone);
        map.SetBlock(31 + x, 31 + y, 31 + z, TestBlocks.Stone);
        Assert.Equal(5, Build(map, 1, 1, 1).quads.count);
        Assert.Equal(5, Build(map, 1 + x, 1 + y, 1 + z).quads.count);
    }

    [Fact]
    public void AFullChunkShowsItsOutside()
    {
        var map = new Map();
        Map.ExecuteForBlocks(new(16, 16, 16), new(31, 31, 31), (x, y, z) => map.SetBlock(x, y, z, TestBlocks.Stone));
        Assert.Equal(6 * 16 * 16, Build(map, 1, 1, 1).quads.count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void DrawsWhatTheBlocksThemselvesWouldDraw(int seed)
    {
        // The middle column has neighbours on all sides, so faces at its borders depend on cells
        // of other chunks. The expected mesh is made cell by cell, with every block asked to build
        // against its six neighbours.
        var map = RandomWorld.Make(seed);
        for (var cy = 0; cy < 4; cy++)
        {
            var builder = Build(map, 1, cy, 1);
            var expected = new MeshBuilder();
            for (var i = 0; i < Chunk.ArraySize; i++)
                BuildCell(expected, map, BlockIndex.ToPosition(i), new Vector3i(16, cy * 16, 16));
            Assert.Equal(ListQuads(expected), ListQuads(builder));
            // The expected mesh has no colours, so here only their number is checked, one for each
            // vertex.
            Assert.Equal(builder.vertices.count, builder.colors.count);
        }

        static void BuildCell(MeshBuilder builder, Map map, BlockPosition pos, Vector3i chunk)
        {
            var at = chunk + (Vector3i)pos;
            var cell = map.GetBlock(at);
            if (cell.block?.builder is not { } block)
                return;
            // The neighbour on the lower side of the axis is passed first, then the one on the
            // upper side.
            block.BuildY(builder, cell, pos, map.GetBlock(at + Vector3i.down), map.GetBlock(at + Vector3i.up));
            block.BuildX(builder, cell, pos, map.GetBlock(at + Vector3i.left), map.GetBlock(at + Vector3i.right));
            block.BuildZ(builder, cell, pos, map.GetBlock(at + Vector3i.back), map.GetBlock(at + Vector3i.forward));
        }
    }

    [Fact]
    public void AChangedCellIsSeenInTheNextBuild()
    {
        var map = new Map();
        map.SetBlock(0, 0, 0, TestBlocks.Stone);
        // The result is dropped; this build is there so that the next one starts from a chunk that
        // was built before.
        Build(map, 0, 0, 0);
        map.SetBlock(0, 1, 0, TestBlocks.Stone);
        // Two stacked stones have 12 faces, of which the two that touch are hidden.
        Assert.Equal(10, Build(map, 0, 0, 0).quads.count);
        map.SetBlock(0, 0, 0, DataBlock.empty);
        map.SetBlock(0, 1, 0, DataBlock.empty);
        Assert.True(Build(map, 0, 0, 0).isEmpty);
    }

    [Fact]
    public void BuildingAgainNeedsNoMemory()
    {
        var map = RandomWorld.Make(1);
        var lightmap = new Lightmap();
        var builder = new MeshBuilder();
        // The first run lets the buffers grow and is not measured. Later runs reuse the same
        // lightmap and builder and must allocate nothing.
        Build();
        // A garbage collection may empty the shared array pools at any time, so the lowest of several measurements counts.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Build()));

        long Build()
        {
            // The counter covers the current thread alone, so tests running in parallel do not
            // disturb it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            lightmap.Compute(map, 1, 1);
            ChunkBuilder.Build(builder, map.GetChunk(1, 2, 1)!, map, lightmap);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// The red value at the corner falls from 187 (11 fifteenths of 255) with one wall to 85 (5
    /// fifteenths) with walls on both sides.
    /// </summary>
    [Theory]
    [InlineData(0, 187)]
    [InlineData(1, 85)]
    public void WallsDarkenTheCornerBesideThem(int secondWall, int red)
    {
        var map = new Map();
        map.SetBlock(5, 5, 5, TestBlocks.Stone);
        map.SetBlock(6, 6, 5, TestBlocks.Stone);
        if (secondWall == 1)
            map.SetBlock(5, 6, 6, TestBlocks.Stone);

        var builder = Build(map, 0, 0, 0);
        var top = Array.FindIndex(builder.vertices.Items.ToArray(), v => v == new Vector3(6, 6, 6));
        // Other faces share the corner (6, 6, 6), so the normal confirms that the vertex found
        // belongs to the top face.
        Assert.Equal(Vector3.UnitY, builder.normals.buffer[top]);
        Assert.Equal(new Color32((byte)red, 0, 0), builder.colors.buffer[top]);
    }

    private static MeshBuilder Build(Map map, int cx, int cy, int cz)
    {
        var lightmap = new Lightmap();
        // The lightmap belongs to the column cx, cz and must be computed before the build reads
        // it. The chunk must exist in the map.
        lightmap.Compute(map, cx, cz);
        var builder = new MeshBuilder();
        ChunkBuilder.Build(builder, map.GetChunk(cx, cy, cz)!, map, lightmap);
        return builder;
    }

    /// <summary>
    /// Quad n owns vertices 4n to 4n + 3. Colours are left out, because one of the compared meshes
    /// has none.
    /// </summary>
    private static IEnumerable<string> ListQuads(MeshBuilder builder) => Enumerable.Range(0, builder.quads.count)
        .Select(quad => $"{builder.quads.buffer[quad]}: " + string.Join(" ", Enumerable.Range(quad * 4, 4)
            .Select(i => $"{builder.vertices.buffer[i]} {builder.normals.buffer[i]} {builder.texCoords.buffer[i]}")))
        .Order();
}
