/*
 * Plays the game against a local server and checks which copy of a player's data, the folder on
 * disk or the backup on the server, is there after a login. Typically PlayAndLogOut leaves a
 * folder and a backup named "here", UploadFromElsewhere replaces that backup, and RestoreAndAnswer
 * runs RestoreGameData and answers its question if one is due. A following LoadPlayerData then
 * shows by the record's name which copy has won. The state lies in static classes such as
 * VEPlayerData, Preferences and Authentication, so the order of calls matters: start, log in,
 * load, change, unload, restore, load again.
 */
using System.Diagnostics;
using System.Text;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>A login at the real server must fetch the backup only if this machine has no newer data.</summary>
[Collection(GameScene.Name)]
public sealed class RestoreTests : IDisposable
{
    private readonly GameScene _scene = new();
    /// <summary>
    /// Runs only once LogIn starts it; tests that call BackupArchive.Replace directly do without
    /// it.
    /// </summary>
    private readonly LocalServer _server = new();

    /// <summary>
    /// Evaluated at each use because a restore can lead the player to another folder, and
    /// SessionPath follows.
    /// </summary>
    private static string VersionsPath => Path.Combine(VEPlayerData.SessionPath, "versions");

    public void Dispose()
    {
        _scene.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// The first value says what happens between the logout that made the backup and the next
    /// login. The name "backup" is in both copies at first; playing on changes it to "newer" in the
    /// folder alone. The identify is set before the backup, so it must survive whichever copy wins.
    /// </summary>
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
        // Saved and flushed before reading, so that the bytes are the complete preferences as of
        // the logout.
        Preferences.Save();
        AtomicFile.Finish();
        var preferencesAtLogout = File.ReadAllBytes(preferences);

        // In the two excluded cases the folder gets nothing that the backup lacks, so "backup" is
        // expected.
        if (since is not ("nothing" or "lost the record"))
        {
            _scene.Finish(VEPlayerData.LoadPlayerData());
            VEPlayerData.Name = "newer";
            VEPlayerData.UnloadPlayerData();
        }
        if (since == "played, then damaged the preferences")
        {
            // The damage is a step back in time: the file stays readable but knows nothing of the
            // later play. Without Forget the game could go on with what it has in memory.
            VEPath.WriteBytes(preferences, preferencesAtLogout);
            Preferences.Forget();
        }
        if (since == "played, then lost the record, but not its copy")
        {
            // Pending writes have to be done first, or one of them could bring back the deleted
            // file.
            AtomicFile.Finish();
            File.Delete(Path.Combine(folder, "data.dat"));
        }
        // The archive itself is dropped and nothing is uploaded to this server, so only what the
        // call does to the folder can matter. The folder must still count as the newer copy.
        if (since == "logged out at another server")
            BackupArchive.Compress(folder, isFinal: true);
        if (since == "lost the record")
            Directory.Delete(folder, recursive: true);

        var isRestored = false;
        _scene.Finish(VEPlayerData.RestoreGameData(new AccountInfo("", Authentication.SessionId, null, null), () => isRestored = true));
        PanelsManager.HideUIPanel<PanelPopupOk>();
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.True(isRestored);
        Assert.Equal((expected, "other id"), (VEPlayerData.Name, VEPlayerData.Identify));
    }

    /// <summary>
    /// A null choice means that no question may come, 0 keeps the folder and 1 takes the backup.
    /// Only the first case passes unasked: the backup descends from the folder, and the folder has
    /// not changed since. A coin more, or a backup without the folder's versions, leads to a
    /// question.
    /// </summary>
    [Theory]
    [InlineData(false, true, null, "elsewhere")]
    [InlineData(true, true, 0, "here")]
    [InlineData(true, true, 1, "elsewhere")]
    [InlineData(false, false, 0, "here")]
    [InlineData(false, false, 1, "elsewhere")]
    public void OnlyABackupThatContainsEverythingReplacesAFolderUnasked(bool hasPlayed, bool descends, int? choice, string expected)
    {
        PlayAndLogOut();
        UploadFromElsewhere("elsewhere", descends);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        // Adding 0 leaves the record as it was, so the load and unload alone must not count as
        // having played.
        VEPlayerData.Coins += hasPlayed ? 1 : 0;
        VEPlayerData.UnloadPlayerData();

        RestoreAndAnswer(choice);

        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal(expected, VEPlayerData.Name);
        // Whichever copy loses is moved to "replaced" instead of being deleted; the next assertion
        // makes sure that it is the loser that lies there.
        var aside = Assert.Single(Directory.GetDirectories(Path.Combine(Folders.Data, "players_data", "replaced")));
        Assert.NotEqual(expected, RecordFile.Read<VEData>(Path.Combine(aside, "data.dat"))!.name);
        // What was kept descends from both, so nobody is asked again.
        _scene.Finish(VEPlayerData.BackingUpGameData(show_success: false, endsSession: true));
        VEPlayerData.UnloadPlayerData();
        RestoreAndAnswer(null);
    }

    /// <summary>
    /// The copy elsewhere differs from the folder only in files that a login touches, not in
    /// anything the player made. So the backup, though uploaded later, must neither win nor cause a
    /// question.
    /// </summary>
    [Fact]
    public void WhoHasOnlyLookedAroundElsewhereIsNotAskedAndKeepsWhatIsNewer()
    {
        var folder = PlayAndLogOut();
        var elsewhere = Path.Combine(Folders.Data, "elsewhere");
        Computer.Copy(folder, elsewhere);
        // As the game does there after the login.
        File.Delete(Path.Combine(elsewhere, "backed_up_on"));
        VEPath.WriteText(Path.Combine(elsewhere, "social", "profile_uploaded.dat"), "");
        Upload(elsewhere);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.Name = "newer";
        VEPlayerData.UnloadPlayerData();

        RestoreAndAnswer(null);

        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal("newer", VEPlayerData.Name);
        // A folder "replaced" would appear here as a second entry, so this also shows that nothing
        // was put aside.
        Assert.Equal([folder], Directory.GetDirectories(Path.Combine(Folders.Data, "players_data")));
    }

    [Fact]
    public void AFolderThatIsAlsoUsedOnAnotherServerStaysThere()
    {
        var folder = PlayAndLogOut();
        // Makes a second server refer to the same folder for its guest. The backup descends from
        // the folder and would replace it unasked, but now has to go into a new one, or that guest
        // would find other data.
        new KnownServer("another").SetFolder("guest", Path.GetFileName(folder));
        UploadFromElsewhere("elsewhere", descends: true);

        RestoreAndAnswer(null);
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal("elsewhere", VEPlayerData.Name);
        Assert.NotEqual(folder, VEPlayerData.SessionPath);
        Assert.Equal("here", RecordFile.Read<VEData>(Path.Combine(folder, "data.dat"))!.name);
    }

    /// <summary>
    /// Here the versions are not in "versions" but in files called "backups_" plus a server's
    /// identity. The folder and the backup both list the same version there, so the backup counts
    /// as a descendant and wins without a question, even though it is uploaded with descends:
    /// false.
    /// </summary>
    [Fact]
    public void AFolderAndABackupOfEarlierVersionsOfTheGameAreComparedToo()
    {
        var folder = PlayAndLogOut();
        // Has to be read before the next line deletes the file that it comes from.
        var version = FolderVersions.Read(folder)[^1];
        File.Delete(VersionsPath);
        File.WriteAllText(Path.Combine(folder, $"backups_{Backend.Identity}"), $"{new string('0', 64)} {version}");
        File.WriteAllText(Path.Combine(folder, "backed_up_on"), Backend.Identity);
        var elsewhere = Path.Combine(Folders.Data, "elsewhere");
        AtomicFile.Write(Path.Combine(elsewhere, "backups_host:other"), Encoding.UTF8.GetBytes(version));
        // The two names differ only in the colon. The last assertion demands that the content
        // under the name with the underscore survives the restore.
        File.WriteAllText(Path.Combine(elsewhere, "identify_host:other"), "old");
        File.WriteAllText(Path.Combine(elsewhere, "identify_host_other"), "new");
        UploadFromElsewhere("elsewhere", descends: false);

        RestoreAndAnswer(null);
        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal("elsewhere", VEPlayerData.Name);
        Assert.Equal("new", File.ReadAllText(Path.Combine(VEPlayerData.SessionPath, "identify_host_other")));
    }

    [Fact]
    public void AClosedQuestionLeavesOnlyTheFolder()
    {
        var folder = PlayAndLogOut();
        UploadFromElsewhere("elsewhere", descends: false);

        // The callback fails the test because a login that was not answered must not continue.
        var login = VEPersistent.instance.StartTask(
            VEPlayerData.RestoreGameData(new AccountInfo("", Authentication.SessionId, null, null), () => Assert.Fail("Not answered")));
        // Closes the question without calling its answer each time it appears, until the login
        // gives up or 20 seconds have passed.
        for (var waited = Stopwatch.StartNew(); login.IsRunning && waited.Elapsed < TimeSpan.FromSeconds(20); _scene.Run(0.1))
        {
            Backend.Link.WaitForResponses();
            PanelsManager.HideUIPanel<PanelPopupOptions>();
        }

        Assert.False(login.IsRunning);
        Assert.Equal([folder], Directory.GetDirectories(Path.Combine(Folders.Data, "players_data")));
    }

    /// <summary>
    /// The question comes while backing up, not at a login. Keeping the folder (0) puts the
    /// server's version aside on this computer. Deleting the folder then forces the last restore to
    /// take its data from the server, which proves that the backup was really replaced by "here".
    /// </summary>
    [Fact]
    public void ABackupOfUnknownOriginIsOnlyReplacedIfThePlayerWantsThat()
    {
        PlayAndLogOut();
        UploadFromElsewhere("elsewhere", descends: false);
        _scene.Finish(VEPlayerData.LoadPlayerData());

        var backup = VEPersistent.instance.StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        AnswerQuestion(0, () => !backup.IsRunning);

        var replaced = Assert.Single(Directory.GetDirectories(Path.Combine(Folders.Data, "players_data", "replaced")));
        Assert.Equal("elsewhere", RecordFile.Read<VEData>(Path.Combine(replaced, "data.dat"))!.name);
        Directory.Delete(VEPlayerData.SessionPath, recursive: true);
        RestoreAndAnswer(null);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void WithoutPreferencesTheNextGuestFindsWhatAnAccountHasLeft()
    {
        PlayAndLogOut();
        AtomicFile.Finish();
        // The pattern also matches the copies beside the file, from which the preferences could
        // otherwise be recovered.
        foreach (var preferences in Directory.GetFiles(Folders.Data, "preferences.json*"))
            File.Delete(preferences);
        // Both calls are needed: the first drops what is in memory, the second chooses a session
        // anew, with nothing but the players' folders to go by.
        Preferences.Forget();
        Authentication.ChooseSession();

        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void APlayerWhoseChosenBackupCantBeStoredLogsInAgain()
    {
        // An empty scene is enough, since the test only waits until it is the current one.
        Scene.Register(Authentication.SceneName, () => { });
        var folder = PlayAndLogOut();
        UploadFromElsewhere("elsewhere", descends: true);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        // With this coin both sides have something of their own, so the descending backup can't be
        // taken without a question.
        VEPlayerData.Coins++;
        // A file with this name blocks the path that the restore needs, so storing the chosen
        // backup fails. The folder must then remain complete, and the player must be logged out
        // rather than play on with unloaded data.
        File.WriteAllText(folder + ".restored", "in the way");
        _scene.ExpectError("A player's folder could not be");

        VEPersistent.instance.StartTask(VEPlayerData.BackingUpGameData(show_success: false));
        AnswerQuestion(1, () => Scene.Current == Authentication.SceneName);

        Assert.False(VEPlayerData.IsLoaded);
        Assert.Equal("here", RecordFile.Read<VEData>(Path.Combine(folder, "data.dat"))!.name);
    }

    /// <summary>
    /// The map is made after the backup, and the record that lists it is deleted while its file
    /// stays. The restored record doesn't know the map, so the load has to find it on the disk and
    /// work out its bounds again.
    /// </summary>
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

        _scene.Finish(VEPlayerData.RestoreGameData(new AccountInfo("", Authentication.SessionId, null, null), () => { }));
        _scene.Finish(VEPlayerData.LoadPlayerData());

        var found = ThirdPartyMapsManager.GetMap(map.data.id)!.data;
        Assert.Equal((map.data.min, map.data.max.x, map.data.max.z), (found.min, found.max.x, found.max.z));
        // One is the home from the first load, the other the map created above.
        Assert.Equal(2, ThirdPartyMapsManager.GetMapsCount(GameIds.Home));
        Assert.False(VEPlayerData.HasRestoredRecord);
    }

    /// <summary>
    /// Both folders have an artifact 1. The backup keeps that number and the folder's own becomes
    /// 10001, in the names of both its files. Each file contains the path it came from, so the
    /// assertion can tell whose it is.
    /// </summary>
    [Fact]
    public void FurnitureStaysBesideThatOfAnUnrelatedBackup()
    {
        var (folder, backup) = (Path.Combine(Folders.Data, "players", "here"), Path.Combine(Folders.Data, "players", "backup"));
        foreach (var path in new[] { folder, backup })
        {
            VEPath.WriteText(Path.Combine(path, "artifacts", "1_data.dat"), path);
            VEPath.WriteText(Path.Combine(path, "artifacts", "1.png"), path);
        }

        Assert.True(BackupArchive.Replace(folder, backup, "", isNewer: true));

        var files = Directory.GetFiles(Path.Combine(folder, "artifacts")).Select(file => (Path.GetFileName(file), File.ReadAllText(file)));
        Assert.Equal([("1.png", backup), ("10001.png", folder), ("10001_data.dat", folder), ("1_data.dat", backup)], files.Order());
    }

    /// <summary>
    /// The folder knows two versions, but its content now comes from the older one. If it still
    /// listed the newer one, it would pass for a descendant of it and could overwrite such a backup
    /// unasked.
    /// </summary>
    [Fact]
    public void ARecordFromAnOlderBackupDoesNotReplaceANewerOneUnasked()
    {
        var (folder, backup) = (Path.Combine(Folders.Data, "players", "here"), Path.Combine(Folders.Data, "players", "backup"));
        var (older, newer) = (RequestSigner.Hash([1]), RequestSigner.Hash([2]));
        FolderVersions.Add(folder, [older, newer]);
        FolderVersions.Add(backup, []);

        Assert.True(BackupArchive.Replace(folder, backup, older, isNewer: true));

        Assert.Equal([older], FolderVersions.Read(folder));
    }

    /// <summary>
    /// The folder keeps its list of versions when the records are deleted, so by that list alone
    /// the new, empty record would seem to continue the backup. There must be a question
    /// nevertheless, and answer 1 brings "here" back.
    /// </summary>
    [Fact]
    public void AnEmptyRecordDoesNotReplaceABackupUnasked()
    {
        var folder = PlayAndLogOut();
        AtomicFile.Finish();
        foreach (var record in Directory.GetFiles(folder, "data.dat*"))
            File.Delete(record);
        // As a guest of another server does, whose folder is the same.
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.UnloadPlayerData();

        RestoreAndAnswer(1);

        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void ABackupThatWasDamagedOnTheServerCanBeGivenUpWithoutALossElsewhere()
    {
        var folder = PlayAndLogOut();
        var elsewhere = Path.Combine(Folders.Data, "elsewhere");
        // Moving the folder away plays the part of a second computer that still has everything,
        // while this one has nothing.
        Directory.Move(folder, elsewhere);
        var backup = Assert.Single(Directory.GetFiles(_server.Folder, "data.dat", SearchOption.AllDirectories));
        // Cuts off the last 30 bytes, so the archive arrives but can't be unpacked.
        File.WriteAllBytes(backup, File.ReadAllBytes(backup)[..^30]);
        _scene.ExpectError("A player's folder could not be");

        // Here answer 1 gives up the damaged backup, and the player begins anew under another
        // name.
        RestoreAndAnswer(1);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.NotEqual("here", VEPlayerData.Name);
        LogOut();

        // The unreadable archive is kept as it is, as a zip file instead of a folder.
        Assert.Single(Directory.GetFiles(Path.Combine(Folders.Data, "players_data", "replaced"), "*.zip"));
        Directory.Delete(folder, recursive: true);
        // Now the second computer's folder meets a backup that doesn't descend from it. The
        // question protects it, and 0 keeps "here".
        Directory.Move(elsewhere, folder);
        RestoreAndAnswer(0);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        Assert.Equal("here", VEPlayerData.Name);
    }

    [Fact]
    public void ARestoredFolderWithoutMapsGetsAHome()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.UnloadPlayerData();
        AtomicFile.Finish();
        Directory.Delete(Path.Combine(VEPlayerData.SessionPath, "maps"), recursive: true);
        // Sets the mark of a restored record by hand, so the test needs neither a login nor a
        // backup. The next load must create the missing home and clear the mark.
        File.WriteAllText(Path.Combine(VEPlayerData.SessionPath, "record_restored"), "");

        _scene.Finish(VEPlayerData.LoadPlayerData());

        Assert.Equal(1, ThirdPartyMapsManager.GetMapsCount(GameIds.Home));
        Assert.False(VEPlayerData.HasRestoredRecord);
    }

    /// <summary>
    /// Leaves the folder and the backup with the same content and returns the folder's path. The
    /// session stays the same, so tests can restore afterwards without another LogIn.
    /// </summary>
    private string PlayAndLogOut()
    {
        Startup.Run();
        LogIn();
        _scene.Finish(VEPlayerData.LoadPlayerData());
        VEPlayerData.Name = "here";
        LogOut();
        return VEPlayerData.SessionPath;
    }

    /// <summary>Replaces the backup by one that another computer has made, from this one or from an older one.</summary>
    private static void UploadFromElsewhere(string name, bool descends)
    {
        var folder = Path.Combine(Folders.Data, "elsewhere");
        var record = VEPlayerDataGenerator.Blank();
        record.name = name;
        // Comes before the copy below, as File.Copy creates no folders.
        AtomicFile.Write(Path.Combine(folder, "data.dat"), Records.EncodeLZ4(record));
        // Taking over the list of versions is what makes the backup a descendant of this
        // computer's folder. It needs a folder that has been backed up, so PlayAndLogOut has to
        // come first.
        if (descends)
            File.Copy(VersionsPath, Path.Combine(folder, "versions"));
        Upload(folder);
    }

    private static void Upload(string folder)
    {
        var upload = VES3.CreatePutRequest(
            ObjectBucket.PlayerData, VES3.BackupKey(Authentication.SessionId), BackupArchive.Compress(folder)!);
        // Names the versions of this computer's folder, not those in the archive, so that a backup
        // of foreign origin can take the place of the present one too.
        upload.Replaces = FolderVersions.Read(VEPlayerData.SessionPath);
        Task.Run(upload.Send).Wait();
        Assert.Null(upload.Error);
    }

    /// <summary>Continues with the newer copy, as after a login, and answers the question which one to keep.</summary>
    /// <param name="choice">The number of the answer; null if there must be no question.</param>
    private void RestoreAndAnswer(int? choice)
    {
        var isRestored = false;
        var restoring = VEPlayerData.RestoreGameData(new AccountInfo("", Authentication.SessionId, null, null), () => isRestored = true);
        // Finish would wait for an answer that nobody gives, so with a choice the restore runs as
        // a task while AnswerQuestion operates the panel.
        if (choice is { } answer)
        {
            VEPersistent.instance.StartTask(restoring);
            AnswerQuestion(answer, () => isRestored);
        }
        else
        {
            _scene.Finish(restoring);
        }
        Assert.True(isRestored);
    }

    /// <summary>Answers the question which version to keep, then runs the game until a condition holds.</summary>
    private void AnswerQuestion(int choice, Func<bool> condition)
    {
        var isAnswered = false;
        // The game advances by 0.1 seconds after each turn, also after "continue", and the
        // condition is checked before the next.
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
        // Reaching the condition without having been asked is a failure too, so a choice also
        // demands that the question appears.
        Assert.True(isAnswered);
    }

    /// <summary>
    /// Goes past the login screen and doesn't restore anything, so that each test decides when
    /// RestoreGameData runs.
    /// </summary>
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
        // The backup is made from the loaded data, so it has to finish before the unload.
        _scene.Finish(VEPlayerData.BackingUpGameData(show_success: false, endsSession: true));
        VEPlayerData.UnloadPlayerData();
    }
}
