using System.Diagnostics;
using System.IO.Compression;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>A login at the real server must fetch the backup only if this machine has no newer data.</summary>
[Collection(GameScene.Name)]
public sealed class RestoreTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly LocalServer _server = new();

    /// <summary>The file with the versions of the backup that the player's folder descends from.</summary>
    private static string VersionsPath => Path.Combine(VEPlayerData.SessionPath, $"backups_{Backend.Identity}");

    public void Dispose()
    {
        _scene.Dispose();
        _server.Dispose();
    }

    [Theory]
    [InlineData("nothing", "backup")]
    [InlineData("played", "newer")]
    [InlineData("played, then damaged the preferences", "newer")]
    [InlineData("played, then lost the record, but not its copy", "newer")]
    [InlineData("logged out at another server", "newer")]
    [InlineData("lost the record", "backup")]
    public void TheNewestCopyIsThereAfterALogin(string since, string expected)
    {
        Startup.Run();
        LogIn();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.Name = "backup";
        VEPlayerData.ReplaceIdentify("other id");
        LogOut();
        var folder = VEPlayerData.SessionPath;
        var preferences = Path.Combine(Folders.Data, "preferences.json");
        Preferences.Save();
        AtomicFile.Finish();
        var preferencesAtLogout = File.ReadAllBytes(preferences);

        if (since is not ("nothing" or "lost the record"))
        {
            _scene.Finish(VEPlayerData.LoadPlayerData());
            VEPlayerData.Name = "newer";
            VEPlayerData.UnloadPlayerData();
        }
        if (since == "played, then damaged the preferences")
        {
            VEPath.WriteBytes(preferences, preferencesAtLogout);
            Preferences.Forget();
        }
        if (since == "played, then lost the record, but not its copy")
        {
            AtomicFile.Finish();
            File.Delete(Path.Combine(folder, "data.dat"));
        }
        if (since == "logged out at another server")
            File.WriteAllText(Path.Combine(folder, "backed_up_on"), "another");
        if (since == "lost the record")
            Directory.Delete(folder, recursive: true);

        var isRestored = false;
        _scene.Finish(VEPlayerData.RestoreGameData(Authentication.SessionId, () => isRestored = true));
        PanelsManager.HideUIPanel<PanelPopupOk>();
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.True(isRestored);
        Assert.Equal((expected, "other id"), (VEPlayerData.Name, VEPlayerData.Identify));
    }

    [Theory]
    [InlineData("a newer one", 1, false, "elsewhere")]
    [InlineData("an older one, after the server was restored", -1, false, "here")]
    [InlineData("a newer one, for a folder that is also used on another server", 1, true, "elsewhere")]
    public void AnotherBackupReplacesOnlyWhatItMay(string backup, int days, bool isShared, string expected)
    {
        var folder = PlayAndLogOut();
        if (isShared)
            new KnownServer("another").SetFolder("guest", Path.GetFileName(folder));
        UploadFromElsewhere(DateTime.Now.AddDays(days));

        _scene.Finish(VEPlayerData.RestoreGameData(Authentication.SessionId, () => { }));
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.True(expected == VEPlayerData.Name, backup);
        Assert.Equal(isShared, folder != VEPlayerData.SessionPath);
        Assert.Equal(isShared ? "here" : expected, RecordFile.Read<VEData>(Path.Combine(folder, "data.dat"))!.name);
    }

    [Fact]
    public void ARestoredFolderGivesWayToTheNextBackup()
    {
        PlayAndLogOut();
        for (var day = 1; day <= 2; day++)
        {
            UploadFromElsewhere(DateTime.Now.AddDays(day), $"day {day}");
            _scene.Finish(VEPlayerData.RestoreGameData(Authentication.SessionId, () => { }));
        }
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal("day 2", VEPlayerData.Name);
    }

    [Fact]
    public void ABackupOfUnknownOriginIsOnlyReplacedIfThePlayerWantsThat()
    {
        PlayAndLogOut();
        UploadFromElsewhere(DateTime.Now.AddDays(-1));
        // Older versions have not stored what a folder descends from.
        File.Delete(VersionsPath);
        _scene.Finish(VEPlayerData.LoadPlayerData());

        var backup = VEPersistent.instance.StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        AnswerQuestion(0, () => !backup.IsRunning);

        var replaced = Assert.Single(Directory.GetFiles(Path.Combine(Folders.Data, "players_data", "replaced")));
        using (var archive = ZipFile.OpenRead(replaced))
            archive.GetEntry("data.dat")!.ExtractToFile(Path.Combine(Folders.Data, "replaced.dat"));
        Assert.Equal("elsewhere", RecordFile.Read<VEData>(Path.Combine(Folders.Data, "replaced.dat"))!.name);
        Directory.Delete(VEPlayerData.SessionPath, recursive: true);
        _scene.Finish(VEPlayerData.RestoreGameData(Authentication.SessionId, () => { }));
        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void WithoutPreferencesTheNextGuestFindsWhatAnAccountHasLeft()
    {
        PlayAndLogOut();
        AtomicFile.Finish();
        foreach (var preferences in Directory.GetFiles(Folders.Data, "preferences.json*"))
            File.Delete(preferences);
        Preferences.Forget();
        Authentication.ChooseSession();

        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void APlayerWhoseChosenBackupCantBeStoredLogsInAgain()
    {
        Scene.Register(Authentication.SceneName, () => { });
        var folder = PlayAndLogOut();
        UploadFromElsewhere(DateTime.Now.AddDays(1));
        _scene.Finish(VEPlayerData.LoadPlayerData());
        File.WriteAllText(folder + ".unpacking", "in the way");

        VEPersistent.instance.StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        AnswerQuestion(1, () => Scene.Current == Authentication.SceneName);

        Assert.False(VEPlayerData.IsLoaded);
        Assert.Equal("here", RecordFile.Read<VEData>(Path.Combine(folder, "data.dat"))!.name);
    }

    [Fact]
    public void MapsThatAreNewerThanTheRestoredRecordAreListed()
    {
        Startup.Run();
        LogIn();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        LogOut();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        var map = ThirdPartyMapsManager.CreateMap(1, GameIds.Home, 30, 40, "New")!;
        VEPlayerData.UnloadPlayerData();
        AtomicFile.Finish();
        foreach (var record in Directory.GetFiles(VEPlayerData.SessionPath, "data.dat*"))
            File.Delete(record);

        _scene.Finish(VEPlayerData.RestoreGameData(Authentication.SessionId, () => { }));
        _scene.Finish(VEPlayerData.LoadPlayerData());

        var found = ThirdPartyMapsManager.GetMap(map.data.id)!.data;
        Assert.Equal((map.data.min, map.data.max.x, map.data.max.z), (found.min, found.max.x, found.max.z));
        Assert.Equal(2, ThirdPartyMapsManager.GetMapsCount(GameIds.Home));
        Assert.False(VEPlayerData.HasRestoredRecord);
    }

    [Fact]
    public void ARestoredFolderWithoutMapsGetsAHome()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.UnloadPlayerData();
        AtomicFile.Finish();
        Directory.Delete(Path.Combine(VEPlayerData.SessionPath, "maps"), recursive: true);
        File.WriteAllText(Path.Combine(VEPlayerData.SessionPath, "record_restored"), "");

        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal(1, ThirdPartyMapsManager.GetMapsCount(GameIds.Home));
        Assert.False(VEPlayerData.HasRestoredRecord);
    }

    [Fact]
    public void FailedUploadsKeepTheConfirmedVersionAndOnlyTheLatestTries()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        string[] tries = ["confirmed", .. Enumerable.Range(1, 16).Select(number => $"try{number}")];
        File.WriteAllText(VersionsPath, string.Join(' ', tries));
        var backup = VEPersistent.instance.StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        while (backup.IsRunning && !Script.IsShown(nameof(PanelPopupOk)))
            _scene.Run(0.1);

        var kept = File.ReadAllText(VersionsPath).Split(' ');
        Assert.Equal(["confirmed", .. tries[2..]], kept[..^1]);
        Assert.DoesNotContain(kept[^1], tries);
    }

    private string PlayAndLogOut()
    {
        Startup.Run();
        LogIn();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.Name = "here";
        LogOut();
        return VEPlayerData.SessionPath;
    }

    /// <summary>Replaces the backup by one that another computer has made.</summary>
    private static void UploadFromElsewhere(DateTime time, string name = "elsewhere")
    {
        var folder = Path.Combine(Folders.Data, "elsewhere");
        var record = VEPlayerDataGenerator.Blank();
        record.name = name;
        AtomicFile.Write(Path.Combine(folder, "data.dat"), Records.EncodeLZ4(record));
        File.SetLastWriteTime(Path.Combine(folder, "data.dat"), time);
        var upload = VES3.CreatePutRequest(
            ObjectBucket.PlayerData, VES3.BackupKey(Authentication.SessionId), BackupArchive.Compress(folder)!);
        upload.Replaces = File.ReadAllText(VersionsPath).Split(' ');
        Task.Run(upload.Send).Wait();
        Assert.Null(upload.Error);
    }

    /// <summary>Answers the question which version to keep, then runs the game until a condition holds.</summary>
    private void AnswerQuestion(int choice, Func<bool> condition)
    {
        var isAnswered = false;
        for (var waited = Stopwatch.StartNew(); !condition(); _scene.Run(0.1))
        {
            Assert.True(waited.Elapsed < TimeSpan.FromSeconds(20), ScreenReader.List());
            Backend.Link.WaitForResponses();
            PanelsManager.HideUIPanel<PanelPopupOk>();
            if (PanelsManager.GetUIPanel<PanelPopupOptions>() is not { active: true } question)
                continue;
            question.OnButtonOption!(choice);
            PanelsManager.HideUIPanel<PanelPopupOptions>();
            isAnswered = true;
        }
        Assert.True(isAnswered);
    }

    private void LogIn()
    {
        var address = _server.Start().Address;
        Task.Run(async () =>
        {
            Assert.Null((await Backend.Link.OpenAsync(address, null)).Error);
            Assert.Null((await Backend.Accounts.LoginWithDeviceAsync(Authentication.SessionId, AccountRules.NewSecret())).Error);
        }).Wait();
    }

    private void LogOut()
    {
        _scene.Finish(VEPlayerData.BackingUpGameData(show_success: false, endsSession: true));
        VEPlayerData.UnloadPlayerData();
    }
}
