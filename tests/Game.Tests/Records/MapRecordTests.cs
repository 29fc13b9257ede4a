/*
 * Checks that a map survives encoding by Records in its plain, LZ4 and LZMA forms, and that
 * decoding corrects some bad values and refuses others. The round trips use one village that is
 * built once, while the other tests make a small map, spoil it and send it through encoder and
 * decoder. Older and differing layouts are imitated with plain arrays, because a record is written
 * as an array of its members.
 */
using System.Buffers.Binary;
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class MapRecordTests
{
    /// <summary>
    /// Shared by the tests of this class, which must therefore only read it.
    /// </summary>
    private static readonly Map _village = MakeVillage();

    /// <summary>
    /// Pairs each encoder with its decoder. The plain and the LZ4 form share Records.Decode, which
    /// has to tell them apart by their bytes.
    /// </summary>
    public static TheoryData<Func<Map, byte[]>, Func<byte[], Map>> Forms => new()
    {
        { Records.Encode, bytes => Records.Decode<Map>(bytes) },
        { Records.EncodeLZ4, bytes => Records.Decode<Map>(bytes) },
        { Records.EncodeLZMA, Records.DecodeLZMA<Map> },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void AMapComesBackCellByCell(Func<Map, byte[]> encode, Func<byte[], Map> decode)
    {
        var map = decode(encode(_village));

        // A chunk may be null. The conditional access then compares null with null, and a chunk
        // that got lost or was added fails on its position.
        for (var i = 0; i < map.chunks.Length; i++)
        {
            Assert.Equal(_village.chunks[i]?.position, map.chunks[i]?.position);
            Assert.Equal(_village.chunks[i]?.blocks, map.chunks[i]?.blocks);
            Assert.Equal(_village.chunks[i]?.signTexts, map.chunks[i]?.signTexts);
        }
        Assert.Equal(_village.spawnPosition, map.spawnPosition);
        // Comparing the encoded bytes also covers the members that are not compared above, such as
        // decorations and door guards.
        Assert.Equal(Records.Encode(_village), Records.Encode(map));
    }

    [Fact]
    public void ACompressedMapBeginsWithItsLengths()
    {
        var bytes = Records.EncodeLZ4(_village);

        // 0xC9 starts a MessagePack extension with a 32-bit length, 99 is its type code, and 0xD2
        // announces a 32-bit integer.
        Assert.Equal([0xC9, 99, 0xD2], [bytes[0], bytes[5], bytes[6]]);
        // The extension's length does not count its own header: one marker byte, four bytes of
        // length and the type code.
        Assert.Equal(bytes.Length - 6, BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(1)));
        Assert.Equal(Records.Encode(_village).Length, BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(7)));
    }

    [Fact]
    public void EveryKindOfCellComesBack()
    {
        var map = new Map();
        // Lays all 65,536 pairs of id and data out on one floor, with the id as x and the data as
        // z. Ids without a block in the table are written as 0, since reading would empty their
        // cells.
        for (var id = 0; id < 256; id++)
        {
            for (var data = 0; data < 256; data++)
                map.SetBlock(id, 0, data, new DataBlock(BlocksManager.blockTable[id] == null ? 0 : id, (byte)data));
        }

        var read = Records.Decode<Map>(Records.EncodeLZ4(map));

        for (var i = 0; i < map.chunks.Length; i++)
            Assert.Equal(map.chunks[i]?.blocks, read.chunks[i]?.blocks);
    }

    [Fact]
    public void ValuesOutsideTheWorldAreCorrected()
    {
        var map = new Map { spawnPosition = new Vector3(1e30f, -1e30f, 300) };
        // The search skips id 0, so 1 is added to its result: a gap at index 4 of the slice is id
        // 5. The cell at x = 20 is cell 4 of chunk 1, as 20 = 16 + 4.
        map.SetBlock(20, 0, 0, new DataBlock(BlocksManager.blockTable.AsSpan(1).IndexOf((Block[]?)null) + 1, 7));
        // The false position must not survive: after reading, a chunk has the position that
        // belongs to its place in the map.
        map.GetChunk(1, 0, 0)!.position = new ChunkPosition(9, 9, 9);

        map = Records.Decode<Map>(Records.Encode(map));

        var chunk = map.GetChunk(1, 0, 0)!;
        Assert.Equal(new Vector3(512, -256, 300), map.spawnPosition);
        Assert.Equal(DataBlock.empty, chunk.GetBlock(4, 0, 0));
        Assert.Equal(new ChunkPosition(1, 0, 0), chunk.position);
    }

    [Fact]
    public void DangerousMapsAreRefused()
    {
        Refuse(map => map.actived_regions.Add(new RegionVisibleBlocksData { Max = new Vector3i(int.MaxValue, 0, 0) }));
        // With equal corners the region has no extent, so it is refused for its place and not for
        // its size.
        var farAway = new Vector3i(0, int.MaxValue, 0);
        Refuse(map => map.actived_regions.Add(new RegionVisibleBlocksData { Min = farAway, Max = farAway }));
        Refuse(map => map.actived_electric_switches.AddRange(new Vector3i[100_001]));
        Refuse(map => map.decorations.Add(1, new ChunkDecorationPainting { blockMax = new Vector3i(200, 200, 200) }));
        // A chunk has 16 * 16 * 16 = 4096 cells, so this array is one short, and the sign at 5000
        // in the next case lies beyond the last cell, 4095.
        Refuse(map => map.UnsafeGetChunkInstance(0).blocks = new DataBlock[4095]);
        Refuse(map => map.UnsafeGetChunkInstance(0).signTexts[5000] = "far away");
        Refuse(map => map.spawnPosition.Y = float.NaN);
        Refuse(map => map.actived_doorguards.Add(null!));

        // Every case starts from a new map, so that the exception can only come from the one thing
        // that was spoiled.
        static void Refuse(Action<Map> spoil)
        {
            var map = new Map();
            spoil(map);
            Assert.Throws<InvalidDataException>(() => Records.Decode<Map>(Records.EncodeLZ4(map)));
        }
    }

    [Fact]
    public void AMapOfOldDaysIsRead()
    {
        // An array with a single vector is a map whose only member is the spawn position. The
        // members after it must come out empty, and the chunk array must exist with nothing in it.
        var map = Records.Decode<Map>(Records.Encode(new[] { new Vector3(1, 2, 3) }));

        Assert.Equal(new Vector3(1, 2, 3), map.spawnPosition);
        Assert.All(map.chunks, Assert.Null);
        Assert.Empty(map.actived_regions);
    }

    [Fact]
    public void CellsWithMoreOrFewerMembersAreReadInAnyNumber()
    {
        // The number of arguments decides how many members each cell has: three for Chunk(1, 2,
        // 3), whose last is ignored, and one for Chunk(20), whose data becomes 0.
        object?[] Chunk(params int[] cell) => [new[] { 0, 0, 0 }, Enumerable.Repeat(cell, 4096).ToArray()];
        var chunks = new object?[4096];
        Array.Fill(chunks, Chunk(1, 2, 3), 0, 300);
        chunks[300] = Chunk(20);
        chunks[301] = new object?[] { new[] { 0, 0, 0 }, null };

        var map = Records.Decode<Map>(Records.EncodeLZ4(new object[] { new[] { 0, 0, 0 }, new[] { 0, 0 }, chunks }));

        // Takes the last cell of chunks 299, 300 and 301, one for each kind: too many members, too
        // few, and no cells at all, which reads as empty.
        Assert.Equal([new(1, 2), new(20), DataBlock.empty], map.chunks[299..302].Select(chunk => chunk!.blocks[4095]));
    }

    // Creates hills with caves and water, a wall with signs, a painting, and electric blocks.
    private static Map MakeVillage()
    {
        var map = RandomWorld.Make(3);
        map.spawnPosition = new Vector3(8, 60.5f, 8);
        Map.ExecuteForBlocks(new(100, 10, 200), new(140, 16, 200), (x, y, z) => map.SetBlock(x, y, z, TestBlocks.Stone));
        // Chunk (6, 0, 12) and cell (4, 12, 9) give x = 6 * 16 + 4 = 100 and z = 12 * 16 + 9 =
        // 201, right in front of the wall. The text has line breaks and characters of several
        // bytes.
        map.GetChunk(6, 0, 12)!.signTexts[BlockPosition.ToIndex(4, 12, 9)] = "Willkommen!\n\n歓迎";
        map.AddDecoration(new ChunkDecorationPainting
        {
            albumId = 3, paintingId = 200, scale = 1, light = new Color32(1, 2, 3), forward = Vector3.UnitZ,
            min = new Vector3(101, 12, 201), blockMin = new Vector3i(101, 12, 201), blockMax = new Vector3i(102, 13, 201),
        });
        map.actived_doorguards.Add(new DoorGuardData { GuardPos = new Vector3i(300, -1, 0), Password = 9999 });
        map.actived_electric_switches.Add(new Vector3i(100, 10, 200));
        map.actived_regions.Add(new RegionVisibleBlocksData { Direction = BlockDirection.Left, Max = new Vector3i(15, 15, 15) });
        return map;
    }
}
