/*
 * Feeds cut, changed and absurd data to the record decoders and checks that they refuse it with
 * InvalidDataException, quickly and with little memory. Further tests cover RecordFile, which puts
 * a refused file aside under another name before the path may be written again. Most data comes
 * from SmallMap, encoded in the forms shared with MapRecordTests or compressed once into _packed.
 * AssertCheap wraps the calls whose cost matters, and the files live in a temporary folder for
 * each test.
 */
using System.Buffers;
using System.Diagnostics;

namespace Quorvanel.Game.Tests;

public sealed class DamagedFileTests : IDisposable
{
    private static readonly byte[] _packed = Records.EncodeLZ4(SmallMap());

    private readonly string _folder = Directory.CreateTempSubdirectory("quorvanel").FullName;

    public static TheoryData<Func<Map, byte[]>, Func<byte[], Map>> Forms => MapRecordTests.Forms;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Forms))]
    public void ACutRecordIsRefusedWhereverItIsCut(Func<Map, byte[]> encode, Func<byte[], Map> decode)
    {
        var whole = encode(SmallMap());
        var random = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // The first 50 rounds use the lengths 0 to 49 and the next 50 lack between 50 bytes
            // and one byte at the end. The others are random but always shorter than the whole, so
            // no round decodes a complete record.
            var length = i < 50 ? i : i < 100 ? whole.Length - (100 - i) : random.Next(whole.Length);
            Assert.Throws<InvalidDataException>(() => decode(whole[..length]));
        }
    }

    /// <summary>
    /// A changed byte may produce another valid map. It must not cause any other exception, nor take much time or memory.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forms))]
    public void ChangedBytesCauseNoTrouble(Func<Map, byte[]> encode, Func<byte[], Map> decode)
    {
        var original = encode(SmallMap());
        var random = new Random(2);
        for (var i = 0; i < 1000; i++)
        {
            // Each round damages a fresh copy, so changes do not add up over the rounds.
            var damaged = original.ToArray();
            // Most changes are at the start, where most lengths and counts are.
            for (var changes = random.Next(1, 4); changes > 0; changes--)
                damaged[random.Next(i % 2 == 0 ? 50 : damaged.Length)] = (byte)random.Next(256);
            // No exception is as good as an InvalidDataException here, while any other type fails
            // the test.
            AssertCheap(() => Assert.True(Record.Exception(() => decode(damaged)) is null or InvalidDataException));
        }
    }

    [Theory]
    [InlineData("C9 7F FF FF FF 63 D2 7F FF FF FF 00")]                  // 2 GB compressed into one byte
    [InlineData("C9 00 00 00 06 63 D2 FF FF FF FF 00")]                  // a negative length
    [InlineData("98 90 90 DD FF FF FF FF")]                              // 4 billion chunks
    [InlineData("98 90 90 C0 C0 C0 C0 DD 7F FF FF FF C0")]               // 2 billion switches
    [InlineData("99 90 90 C0 C0 C0 C0 C0 C0 DF 80 00 00 00 C0")]         // a huge table behind the last member
    [InlineData("DB FF FF FF FF 41")]                                    // a text of 4 GB
    public void AbsurdLengthsAreRefusedAtOnce(string hex)
    {
        var bytes = Convert.FromHexString(hex.Replace(" ", ""));
        // The lengths are only claimed, so the decoder must refuse them before it reserves memory
        // for them.
        AssertCheap(() => Assert.Throws<InvalidDataException>(() => Records.Decode<Map>(bytes)));
    }

    [Fact]
    public void EndlessNestingAndBombsAreRefused()
    {
        var nested = new byte[1_000_000];
        // Each byte opens another level, a million in all. A decoder that calls itself without a
        // limit would exhaust the stack, which no test can catch.
        nested.AsSpan().Fill(0x91);
        AssertCheap(() => Assert.Throws<InvalidDataException>(() => Records.Decode<Map>(nested)));

        // The file has 100 million empty entries, which are only 400 KB when compressed.
        byte[] entries = [0xDD, 0x05, 0xF5, 0xE1, 0x00, .. Enumerable.Repeat((byte)0x90, 100_000_000)];
        // Compressing is done outside AssertCheap, so only the decoding counts towards the limits.
        var block = CompressedRecord.Compress(entries);
        AssertCheap(() => Assert.Throws<InvalidDataException>(() => Records.Decode<List<DoorGuardData>>(block)));
    }

    [Fact]
    public void AFewCompressedBytesGetNoMoreMemoryWithLZMA()
    {
        // The header claims 0x00400000 entries, which equals the 1 << 22 bytes that follow. The
        // data is consistent, and only its size can be the reason to refuse it.
        var packed = VECoder.LZMACoder([0xDD, 0x00, 0x40, 0x00, 0x00, .. Enumerable.Repeat((byte)0x90, 1 << 22)]);
        AssertCheap(() => Assert.Throws<InvalidDataException>(() => Records.DecodeLZMA<List<DoorGuardData>>(packed)));
    }

    [Fact]
    public void AnErrorMessageIsOneShortLineWhateverTheDataContains()
    {
        var key = Records.Encode("\nerror: " + new string('x', 10_000));
        // The same key occurs twice, which makes the decoder complain about a text of 10,000
        // characters with a line break in it. The message must neither repeat the break nor the
        // whole length.
        byte[] twice = [0x82, .. key, 1, .. key, 2];
        var reason = Assert.Throws<InvalidDataException>(() => Records.Decode<Dictionary<string, int>>(twice)).Message;
        Assert.DoesNotContain('\n', reason);
        Assert.InRange(reason.Length, 1, 200);
    }

    [Fact]
    public void ARefusedFileIsKeptAndReportedOnce()
    {
        var path = Path.Combine(_folder, "data.bin");
        var log = new StringWriter();
        var errors = Console.Error;
        // The error output belongs to the whole process, so it is put back in the finally block
        // even if a check fails.
        Console.SetError(TextWriter.Synchronized(log));
        try
        {
            for (var i = 0; i < 2; i++)
            {
                // The two rounds write 100 and 101 bytes, so the files put aside can be told apart
                // afterwards.
                File.WriteAllBytes(path, _packed[..(100 + i)]);
                Assert.Null(RecordFile.Read<Map>(path));
                // The first read has moved the file away, so this one finds nothing to report and
                // the write below has a free path.
                Assert.Null(RecordFile.Read<Map>(path));
                RecordFile.Write(path, SmallMap());
            }
        }
        finally
        {
            Console.SetError(errors);
        }

        Assert.NotNull(RecordFile.Read<Map>(path));
        Assert.Equal(_packed[..100], File.ReadAllBytes(path + ".refused"));
        Assert.Equal(_packed[..101], File.ReadAllBytes(path + ".refused2"));
        // Two lines for four reads: each refused file is reported once.
        Assert.Equal(2, log.ToString().Split('\n').Count(line => line.Contains(path)));
    }

    [Fact]
    public async Task ARefusedFileThatCannotBeRenamedIsNotWrittenOver()
    {
        var path = Path.Combine(_folder, "data.bin");
        File.WriteAllBytes(path, _packed[..100]);
        // A directory with the name meant for the refused file blocks the renaming.
        var obstacle = Directory.CreateDirectory(path + ".refused");

        Assert.Null(RecordFile.Read<Map>(path));
        // While the damaged file is still at its path, the later write reports false and the
        // direct one throws, so its bytes stay as they were.
        Assert.False(await RecordFile.WriteLater(path, SmallMap()));
        Assert.Throws<IOException>(() => RecordFile.Write(path, SmallMap()));
        Assert.Equal(_packed[..100], File.ReadAllBytes(path));

        obstacle.Delete();
        // Removing the obstacle is not enough by itself. This read tries the renaming again, and
        // only then does the write succeed.
        Assert.Null(RecordFile.Read<Map>(path));
        Assert.True(await RecordFile.WriteLater(path, SmallMap()));
    }

    [Fact]
    public void ADamagedFileOfTheGameItselfKeepsItsName()
    {
        var path = Path.Combine(_folder, "data.bin");
        File.WriteAllBytes(path, _packed[..100]);

        Assert.Null(RecordFile.ReadLZMA<Map>(path));
        // The damaged file is still the only one in the folder: this way of reading returns null
        // without putting it aside.
        Assert.Equal([path], Directory.GetFiles(_folder));
    }

    /// <summary>
    /// Runs the action and fails if it takes over 15 seconds or allocates over 150 MB. It counts
    /// all that was allocated, even if already freed, but only on the current thread, so the action
    /// must do its work there.
    /// </summary>
    private static void AssertCheap(Action action)
    {
        var memory = GC.GetAllocatedBytesForCurrentThread();
        var time = Stopwatch.GetTimestamp();
        action();
        Assert.InRange(Stopwatch.GetElapsedTime(time).TotalSeconds, 0, 15);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - memory, 0, 150_000_000);
    }

    private static Map SmallMap()
    {
        var map = new Map();
        for (var x = 0; x < 64; x++)
            map.SetBlock(x, x % 7, 3, TestBlocks.Stone);
        // The chunk exists because the loop has just put blocks into it. The text gives the record
        // a string besides its blocks.
        map.GetChunk(0, 0, 0)!.signTexts[4] = "Hello";
        return map;
    }
}
