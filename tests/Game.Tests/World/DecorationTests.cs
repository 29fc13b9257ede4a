/*
 * Checks how a map numbers, finds, hides and repairs its decorations. xUnit makes a new instance
 * for each case, so every test starts with an empty map. Lasting ids count up from the highest
 * lasting one, while local ids lie outside that count.
 */
namespace Quorvanel.Game.Tests;

public class DecorationTests
{
    private readonly Map _map = new();

    [Fact]
    public void LastingIdsCountPastReservedOnesAndNeverPastLocalOnes()
    {
        Assert.Equal(1, _map.GetDecorationIndex());
        _map.AddDecoration(new ChunkDecorationPainting { index = 7 });
        _map.AddDecoration(new ChunkDecorationPainting { index = _map.GetDecorationIndexLocal() });
        // 7 is the highest lasting id, so 8 follows; 9 comes next although nothing was added under
        // 8.
        Assert.Equal(8, _map.GetDecorationIndexDelayed());
        Assert.Equal(9, _map.GetDecorationIndex());
        Assert.False(_map.AddDecoration(new ChunkDecorationPainting { index = 7 }));
    }

    [Fact]
    public void AnArtifactInUntouchedAirIsFoundInAllItsChunks()
    {
        var artifact = new ChunkDecorationArtifact { blockMin = new(15, 15, 0), blockMax = new(16, 16, 0) };
        Assert.True(_map.AddDecoration(artifact));
        Assert.Same(artifact, _map.GetArtifact(new Vector3i(16, 16, 0)));
        Assert.Null(_map.GetArtifact(new Vector3i(17, 16, 0)));
        Assert.Empty(_map.GetDecorations(new Vector3i(16, 16, 0)));

        _map.RemoveDecoration(artifact);
        // The opposite corner from the one found above, so the artifact must be gone from there
        // too.
        Assert.Null(_map.GetArtifact(new Vector3i(15, 15, 0)));
    }

    /// <summary>
    /// The furniture fills x 15 and 16, and the hidden region is a single cell: here the last cell
    /// decides for both.
    /// </summary>
    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void FurnitureAtTheEdgeOfAHiddenRegionIsHiddenAsAWholeOrNotAtAll(int hidden, bool isHidden)
    {
        Vector3i first = new(15, 5, 5), last = new(16, 5, 5), cell = new(hidden, 5, 5);
        _map.AddDecoration(new ChunkDecorationArtifact { blockMin = first, blockMax = last });
        _map.ChangeBlock(first, new DataBlock(BlockId.Artifact));
        _map.ChangeBlock(last, new DataBlock(BlockId.Artifact));
        _map.actived_regions.Add(new RegionVisibleBlocksData { Min = cell, Max = cell });
        MapElectrics.SetBlockElectricStatus(_map, Vector3i.zero, true);
        _map.BeginEdit().Dispose();

        Assert.Equal((isHidden, isHidden), (_map.GetBlock(first).isEmpty, _map.GetBlock(last).isEmpty));
    }

    [Theory]
    [InlineData(int.MaxValue - 1)]
    [InlineData(int.MaxValue / 2 - 1)]
    [InlineData(-5)]
    public void SavedIdsThatNoMasterGaveBecomeLasting(int index)
    {
        _map.AddDecoration(new ChunkDecorationPainting { index = 2 });
        _map.AddDecoration(new ChunkDecorationPainting { index = index });

        _map.RepairDecorations();
        // Whatever the saved number was, it becomes 3, one past the lasting 2, in the dictionary
        // and in the chunk's list.
        Assert.Equal([2, 3], _map.decorations.Keys.Order());
        Assert.Equal([2, 3], _map.GetChunk(0, 0, 0)!.decorationIndexes.Order());
        Assert.Equal(4, _map.GetDecorationIndex());
    }
}
