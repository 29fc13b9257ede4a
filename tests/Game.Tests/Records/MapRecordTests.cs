namespace Quorvanel.Game.Tests.Records;

using VoxelEngine;

public class MapRecordTests
{
    [Fact]
    public void AMapComesBack()
    {
        var map = new Map();
        map.SetBlock(1, 2, 3, new DataBlock(251, 0x80));
        map.GetChunk(0, 0, 0)!.signTexts[4] = "a";
        map.AddDecoration(new ChunkDecorationArtifact { id = "x", blockMax = new(1, 1, 1) });
        map.actived_regions.Add(new RegionVisibleBlocksData());
        var bytes = Records.Encode(map);
        var back = Records.Decode<Map>(bytes);
        Assert.Equal(new DataBlock(251, 0x80), back.GetBlock(1, 2, 3));
        Assert.Equal("a", back.GetChunk(0, 0, 0)!.signTexts[4]);
        var lz = Records.EncodeLZ4(map);
        Assert.Equal(bytes, Records.Encode(Records.Decode<Map>(lz)));
    }
}
