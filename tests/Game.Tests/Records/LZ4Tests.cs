/*
 * Checks the LZ4 form of records against the MessagePack library in both directions, and checks
 * that decoding damaged blocks writes only into the target span. Content makes the input for both
 * tests from a seeded generator, so a failure repeats on the next run.
 */
using K4os.Compression.LZ4;
using MessagePack;

namespace Quorvanel.Game.Tests;

public class LZ4Tests
{
    public static TheoryData<int, int> Contents
    {
        get
        {
            var contents = new TheoryData<int, int>();
            // 65,600 lies just above 65,535, the farthest that an LZ4 match can reach back.
            foreach (var length in new[] { 64, 70, 300, 5000, 65_600, 1_500_000 })
            {
                foreach (var variety in new[] { 1, 2, 5, 256 })
                    contents.Add(length, variety);
            }
            return contents;
        }
    }

    /// <summary>The compressed form must be the one that the library's own reader expects.</summary>
    [Theory]
    [MemberData(nameof(Contents))]
    public void CompressedRecordsAreCompatibleWithTheLibrarys(int length, int variety)
    {
        var lz4 = MessagePackSerializerOptions.Standard.WithCompression(MessagePackCompression.Lz4Block);
        var content = Content(length, variety);

        var packed = Records.EncodeLZ4(content);

        Assert.Equal(content, MessagePackSerializer.Deserialize<byte[]>(packed, lz4));
        Assert.Equal(content, Records.Decode<byte[]>(packed));
        Assert.Equal(content, Records.Decode<byte[]>(MessagePackSerializer.Serialize(content, lz4)));
        // With variety 1 every byte is 0, so the content must shrink to almost nothing: 5000 bytes
        // may take 40 + 25 = 65.
        if (variety == 1)
            Assert.InRange(packed.Length, 0, 40 + length / 200);
    }

    [Fact]
    public void DamagedBlocksTouchNothingOutside()
    {
        var random = new Random(1);
        // Skips the 6 bytes of the extension header and the 5 of the stored length, so that only
        // the block itself is damaged.
        var packed = CompressedRecord.Compress(Content(3000, 3)).AsSpan(11);
        // The target has 100 zero bytes on either side, which show any write outside it.
        var memory = new byte[3000 + 200];
        for (var i = 0; i < 100_000; i++)
        {
            var damaged = packed.ToArray();
            for (var flips = random.Next(1, 4); flips > 0; flips--)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            LZ4Codec.Decode(damaged.AsSpan(0, random.Next(damaged.Length)), memory.AsSpan(100, 3000));
        }
        Assert.False(memory.AsSpan(0, 100).ContainsAnyExcept((byte)0));
        Assert.False(memory.AsSpan(3100).ContainsAnyExcept((byte)0));
    }

    // Returns repeated patterns between stretches of noise. The fewer different bytes it has, the more repetitions.
    private static byte[] Content(int length, int variety)
    {
        var random = new Random(length + variety);
        var content = new byte[length];
        // Copies reach back 1 + i / 1000 % 40 bytes: at i = 1501 that is 2, so two bytes alternate
        // up to i = 1999.
        for (var i = 0; i < length; i++)
            content[i] = i > 300 && i % 1000 > 500 ? content[i - 1 - i / 1000 % 40] : (byte)random.Next(variety);
        return content;
    }
}
