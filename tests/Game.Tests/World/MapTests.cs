/*
 * Tests the Map by itself, without a manager or meshes. It covers when chunks come into being, how
 * a covered cell differs from a changed one, what a copy shares with its source, the order of the
 * dirty chunks, and the searches for ground and water in a column. xUnit makes a new instance of
 * the class for each test, so each starts with an empty map.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class MapTests
{
    private readonly Map _map = new();

    [Fact]
    public void OnlyWritingInsideTheWorldMakesAChunk()
    {
        _map.SetBlock(new Vector3i(256, 0, 0), TestBlocks.Stone);
        _map.SetBlock(new Vector3i(-1, 5, 5), TestBlocks.Stone);
        // Reading a cell whose chunk is missing gives an empty block and creates nothing.
        Assert.True(_map.GetBlock(40, 50, 60).isEmpty);
        Assert.All(_map.chunks, Assert.Null);

        // Writing creates the chunk even if the block is empty: (40, 50, 60) divided by 16 is
        // chunk (2, 3, 3).
        _map.SetBlock(new Vector3i(40, 50, 60), DataBlock.empty);
        Assert.NotNull(_map.GetChunk(2, 3, 3));
    }

    [Fact]
    public void ACoveredCellOnlyLooksDifferent()
    {
        var pos = new Vector3i(14, 33, 15);
        _map.SetBlock(pos, TestBlocks.Stone);
        _map.Cover(pos, DataBlock.empty);
        // The cover hides the stone only from readers of this map; a copy gets the real block. An
        // open edit sees the real block as well, until it is disposed.
        Assert.Equal((DataBlock.empty, TestBlocks.Stone), (_map.GetBlock(pos), _map.Copy().GetBlock(pos)));
        using (_map.BeginEdit())
            Assert.Equal(TestBlocks.Stone, _map.GetBlock(pos));
        // The order counts: the cell must still look empty before Uncover takes the cover away and
        // reports that there was one.
        Assert.True(_map.GetBlock(pos).isEmpty && _map.Uncover(pos));
        Assert.Equal(TestBlocks.Stone, _map.GetBlock(pos));

        // Another block is seen at once.
        _map.Cover(pos, DataBlock.empty);
        _map.ChangeBlock(pos, TestBlocks.Glass);
        // ChangeBlock has already removed the cover, so Uncover finds none and returns false.
        Assert.Equal((TestBlocks.Glass, false), (_map.GetBlock(pos), _map.Uncover(pos)));
    }

    [Fact]
    public void ACopyStaysAsTheMapWas()
    {
        _map.SetBlock(Vector3i.one, TestBlocks.Stone);
        _map.actived_doorguards.Add(new DoorGuardData { Password = 1 });
        _map.actived_regions.Add(new RegionVisibleBlocksData());
        var before = Records.Encode(_map);
        var copy = _map.Copy();

        // Each change reaches a different depth: a cell, a text within a chunk, and objects held
        // in two lists. Anything the copy still shared would alter its encoding.
        _map.SetBlock(Vector3i.one, TestBlocks.Glass);
        _map.GetChunk(0, 0, 0)!.signTexts[0] = "later";
        _map.actived_doorguards[0].Password = 2;
        _map.actived_regions[0].Size = new Vector3i(3, 3, 3);
        Assert.Equal(before, Records.Encode(copy));
    }

    [Fact]
    public void DirtyChunksStandInOrderOnce()
    {
        foreach (var index in new[] { 300, 5, 40, 300, 5 })
        {
            _map.UnsafeGetChunkInstance(index);
            MapUtils.MarkChunkAsDirty(_map, ChunkIndex.ToPosition(index));
        }
        // This chunk was never created, so the call must add nothing.
        MapUtils.MarkChunkAsDirty(_map, 15, 15, 15);
        Assert.Equal([5, 40, 300], _map.dirtyChunks.Select(chunk => chunk.position.ToIndex()));
    }

    [Fact]
    public void TheHighestBlockOfAColumnIsFoundAcrossMissingChunks()
    {
        Assert.Equal(-1, MapUtils.GetMaxY(_map, 20, 30));
        _map.SetBlock(new Vector3i(20, 16, 30), TestBlocks.Stone);
        // Writing an empty block creates chunk 12 with nothing in it, while chunks 2 to 11 stay
        // missing. The search has to pass them all to reach the stone at 16.
        _map.SetBlock(new Vector3i(20, 200, 30), DataBlock.empty);
        Assert.Equal(16, MapUtils.GetMaxY(_map, 20, 30));
    }

    [Fact]
    public void WaterIsNotCountedAsGround()
    {
        _map.SetBlock(new Vector3i(3, 60, 3), TestBlocks.Stone);
        _map.SetBlock(new Vector3i(3, 61, 3), TestBlocks.Water);
        Assert.Equal(60, MapUtils.GetMaxYBelow(_map, new Vector3i(3, 100, 3)));
    }

    [Fact]
    public void ASwimmerOnFirmGroundNeedsDeeperWater()
    {
        _map.SetBlock(new Vector3i(3, 60, 3), TestBlocks.Stone);
        for (var y = 61; y < 64; y++)
            _map.SetBlock(new Vector3i(3, y, 3), TestBlocks.Water);

        // The water fills 61 to 63, so its surface is at 64. Feet at 64.5 are above it, while a
        // body from 61 to 62.7 is wholly under.
        Assert.Equal(0, _map.GetWaterLevel(new Vector3(3.5f, 64.5f, 3.5f), 1.7f));
        Assert.Equal(1, _map.GetWaterLevel(new Vector3(3.5f, 61, 3.5f), 1.7f));
        // Here 1 of 1.7 is under water, with more water below the feet. In the next line it is 3
        // of 6, with the feet on stone.
        Assert.True(_map.IsSwimming(new Vector3(3.5f, 63, 3.5f), 1.7f));
        Assert.False(_map.IsSwimming(new Vector3(3.5f, 61, 3.5f), 6));
    }
}
