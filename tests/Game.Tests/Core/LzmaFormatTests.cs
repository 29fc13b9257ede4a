/*
 * Checks that LzmaFormat restores what it has compressed, and that damaged data fails without
 * using much memory. The damage is done to the header, whose first byte is followed by four for
 * the window size and eight for the unpacked length.
 */
namespace Quorvanel.Game.Tests;

public class LzmaFormatTests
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

        var packed = LzmaFormat.Compress(bytes);

        Assert.Equal(length, BitConverter.ToInt64(packed, 5));
        Assert.Equal(bytes, Decompress(packed));
    }

    [Fact]
    public void DamagedDataIsRefusedWithoutReservingWhatItAsksFor()
    {
        var packed = LzmaFormat.Compress(new byte[100_000]);
        var absurdLength = packed.ToArray();
        // Byte 11 is the seventh of the length, so a 1 there adds 2 to the power of 48.
        absurdLength[11] = 1;
        var absurdWindow = packed.ToArray();
        absurdWindow.AsSpan(1, 4).Fill(0xFF);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => Decompress(absurdLength));
        Assert.Throws<InvalidDataException>(() => Decompress(packed[..^20]));
        Assert.Throws<InvalidDataException>(() => Decompress(packed[..9]));
        // An oversized window alone is no error; it must just not be reserved in full.
        Assert.Equal(100_000, Decompress(absurdWindow).Length);
        // The counter covers this thread only and includes all four calls above.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4_000_000);
    }

    private static byte[] Decompress(byte[] packed) => LzmaFormat.Decompress(packed, Records.MaxLength);
}
