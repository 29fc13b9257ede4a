/*
 * Checks that preferences reach the disk and come back, also after their file is damaged or lost.
 * Each test has a temporary data folder of its own. Preferences.Forget drops what is held in
 * memory, so the next Get has to read from the disk. Folders.Data is static, so Dispose must put
 * the old path back.
 */
namespace Quorvanel.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// Read before the constructor's body runs, so it still holds the path from before the test.
    /// </summary>
    private readonly string _oldData = Folders.Data;

    public PreferencesTests()
    {
        Folders.Data = Directory.CreateTempSubdirectory("quorvanel").FullName;
        Preferences.Forget();
    }

    public void Dispose()
    {
        // Writing must be finished before the folder is deleted.
        AtomicFile.Finish();
        Preferences.Forget();
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = _oldData;
    }

    [Fact]
    public void SettingsAreSavedWithoutAnExplicitCall()
    {
        using var loop = new GameLoop();
        Preferences.Set("name", "Zoë \"Z\"");
        Preferences.Set("coins", -7);
        Preferences.Set("volume", "0.1");
        loop.Run(1.1);
        Preferences.Forget();

        Assert.Equal("Zoë \"Z\"", Preferences.Get("name", ""));
        // The text "0.1" can be read as a number, but a name can't, so the last Get returns its
        // default, 5.
        Assert.Equal((-7, 0.1f, 5), (Preferences.Get("coins", 0), Preferences.Get("volume", 1f), Preferences.Get("name", 5)));
    }

    [Fact]
    public void ABrokenFileIsPutAside()
    {
        var file = Path.Combine(Folders.Data, "preferences.json");
        File.WriteAllText(file, "{ \"coins\": ");

        Assert.Equal(3, Preferences.Get("coins", 3));
        Assert.False(Preferences.WereRestored);
        Assert.Equal("{ \"coins\": ", File.ReadAllText(file + ".broken"));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData(null, false)]
    [InlineData("{", true)]
    [InlineData(null, true)]
    public void ADamagedOrMissingFileIsReplacedByACopy(string? damage, bool isCopyBesideItLost)
    {
        var file = Path.Combine(Folders.Data, "preferences.json");
        Preferences.Set("session", "mine");
        Preferences.SaveNow();
        Preferences.Forget();
        File.Delete(file);
        // Without the file and its .spare, the value must come from yet another copy.
        if (isCopyBesideItLost)
            File.Delete(file + ".spare");
        if (damage != null)
            File.WriteAllText(file, damage);

        Assert.Equal("mine", Preferences.Get("session", ""));
        Assert.True(Preferences.WereRestored);
        // The restored values must also be written back, which the second Forget and Get prove.
        Preferences.Save();
        AtomicFile.Finish();
        Preferences.Forget();
        Assert.Equal("mine", Preferences.Get("session", ""));
    }
}
