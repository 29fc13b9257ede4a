/*
 * Checks that a file always holds one whole content, whether writes overlap, fail or are cut off
 * with their process. Each test works in a temporary folder of its own, which Dispose removes. The
 * last test uses the processes of EndlessWriter, since only a separate process can be killed in
 * the middle of a write.
 */
namespace Quorvanel.Engine.Tests;

public sealed class AtomicFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quorvanel").FullName;

    /// <summary>
    /// Nothing here creates the subfolder, so the first write has to.
    /// </summary>
    private string PathOf(string name) => Path.Combine(_folder, "maps", name);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task TheLastOfManyWritesWins()
    {
        var path = PathOf("data.bin");
        // The first write takes longest to create its content.
        var writes = Enumerable.Range(1, 20).Select(i => AtomicFile.WriteLater(path, () =>
        {
            Thread.Sleep(20 - i);
            return new[] { (byte)i };
        })).ToArray();

        // Reading right after the calls must already give the newest content, although the writes
        // have not been awaited. Those that were overtaken still report success.
        Assert.Equal([20], AtomicFile.Read(path)!);
        Assert.All(await Task.WhenAll(writes), Assert.True);

        AtomicFile.Write(path, [21]);
        Assert.Equal([21], File.ReadAllBytes(path));
        AtomicFile.Delete(path);
        Assert.Null(AtomicFile.Read(path));
    }

    [Fact]
    public async Task AFailureIsReportedAndLeavesTheOldFile()
    {
        var path = PathOf("data.bin");
        AtomicFile.Write(path, [1]);
        // An exception while the content is made becomes a false result and is not thrown to the
        // caller.
        Assert.False(await AtomicFile.WriteLater(path, () => throw new InvalidOperationException("It could not be made.")));
        Assert.Equal([1], AtomicFile.Read(path)!);

        // A folder has the name of the temporary file, so that writing fails.
        Directory.CreateDirectory(AtomicFile.UnfinishedPath(path));
        Assert.ThrowsAny<Exception>(() => AtomicFile.Write(path, [2]));
        Assert.Equal([1], AtomicFile.Read(path)!);

        // What is deleted need not be saved any more.
        Assert.True(AtomicFile.IsUnsaved(path));
        AtomicFile.DeleteFolder(Path.GetDirectoryName(path)!);
        Assert.False(AtomicFile.IsUnsaved(path) || File.Exists(path));
    }

    /// <summary>Processes that continuously write the same file are killed again and again.</summary>
    [Fact]
    public void KilledProgramsLeaveAWholeFile()
    {
        var path = PathOf("data.bin");
        var random = new Random(1);
        for (var i = 0; i < 12; i++)
        {
            // A length of one byte marks the file as not yet replaced. Asking for the length would
            // throw if the file were missing for a moment.
            AtomicFile.Write(path, [0]);
            using var writer = EndlessWriter.Start(path);
            using var other = EndlessWriter.Start(path);
            var isReplaced = SpinWait.SpinUntil(() => new FileInfo(path).Length != 1, TimeSpan.FromMinutes(2));
            Assert.True(isReplaced, "Nothing was written.");
            // The random pause moves the kill to different points of a write, and the fixed seed
            // repeats the same pauses.
            Thread.Sleep(random.Next(60));
            Assert.False(writer.HasExited || other.HasExited, "One kept the other from writing.");
            writer.Kill();
            other.Kill();
            // Both processes must have ended before the file is read, or one could still replace
            // it.
            writer.WaitForExit();
            other.WaitForExit();

            var content = File.ReadAllBytes(path);
            Assert.Equal(EndlessWriter.Length, content.Length);
            // A writer fills the whole content with one byte, so two different bytes would come
            // from two writes.
            Assert.False(content.AsSpan().ContainsAnyExcept(content[0]), "The file is a mixture.");
        }
    }
}
