/*
 * Packs bytes as LZMA and unpacks them again, first intact, then with a changed header or a cut
 * stream. The header holds one byte of properties, four of window size and eight of length, which
 * is why the tests use offsets 1, 5 and 11.
 */
namespace Quorvanel.Game.Tests;

public class VECoderTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(12, true)]
    [InlineData(10_000, false)]
    [InlineData(10_000, true)]
    [InlineData(3_000_000, false)]
    public void CompressedDataCanBeDecompressed(int length, bool random)
    {
        var bytes = new byte[length];
        if (random)
            new Random(1).NextBytes(bytes);

        var packed = VECoder.LZMACoder(bytes);

        Assert.Equal(length, BitConverter.ToInt64(packed, 5));
        Assert.Equal(bytes, VECoder.LZMADeCoder(packed));
    }

    [Fact]
    public void DamagedDataIsRefusedWithoutReservingWhatItAsksFor()
    {
        var packed = VECoder.LZMACoder(new byte[100_000]);
        var absurdLength = packed.ToArray();
        // Byte 11 is the seventh of the little-endian length, so this adds 2^48 to it.
        absurdLength[11] = 1;
        var absurdWindow = packed.ToArray();
        absurdWindow.AsSpan(1, 4).Fill(0xFF);

        // This counter also includes memory that was already collected, but only what this thread
        // allocated.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => VECoder.LZMADeCoder(absurdLength));
        Assert.Throws<InvalidDataException>(() => VECoder.LZMADeCoder(packed[..^20]));
        Assert.Throws<InvalidDataException>(() => VECoder.LZMADeCoder(packed[..9]));
        Assert.Equal(100_000, VECoder.LZMADeCoder(absurdWindow).Length);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4_000_000);
    }
}
