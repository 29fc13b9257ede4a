/*
 * Follows a player's files through starts, saves, damage and changes of account. Load runs the
 * loading task for a moment, Restart drops what is in memory so that the next values come from the
 * disk, and LogOut hands over to the next guest. The session chosen by Authentication decides
 * which folder VEPlayerData.SessionPath names, and thereby which record is read. Tests of damage
 * write broken bytes to these paths and then look at the message, at the file put aside and at
 * what was saved.
 */
using MessagePack;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerFilesTests : IDisposable
{
    private readonly GameScene _scene = new();

    public PlayerFilesTests() => Startup.Run();

    /// <summary>
    /// Follows the current session, so a test that switches accounts has to keep the earlier path
    /// itself.
    /// </summary>
    private static string RecordPath => Path.Combine(VEPlayerData.SessionPath, "data.dat");

    private static PanelPopupOk Message => PanelsManager.GetUIPanel<PanelPopupOk>();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void TheFirstStartMakesAPlayerWhoIsThereAgainAtTheNext()
    {
        Load();
        Assert.Equal(0xC9, File.ReadAllBytes(RecordPath)[0]);
        Assert.True(File.Exists(Path.Combine(Folders.Data, "players_data", "token.bin")));
        Assert.Matches(@"^Player [1-9]\d{3}$", VEPlayerData.Name);
        // The session id must be in the preferences, or the next start could not find this
        // player's folder again.
        Assert.Contains(Authentication.SessionId, File.ReadAllText(Path.Combine(Folders.Data, "preferences.json")));

        var id = VEPlayerData.Identify;
        VEPlayerData.Coins = 17;
        VEPlayerData.Settings.SetControlRect("Jump", new Rect(1, 2, 3, 4));
        VEPlayerData.Items.PurchaseAlbum(200);
        // GetBlock needs the tables of blocks.
        Startup.LoadTables();
        VEPlayerData.Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(5, 2)!);
        Assert.True(VEPlayerData.SavePlayerData(force_update: false));
        Restart();

        Assert.Equal((id, 17), (VEPlayerData.Identify, VEPlayerData.Coins));
        // Written as "Jump" and read as "JUMP": the case of a control's name does not matter.
        Assert.Equal(new Rect(1, 2, 3, 4), VEPlayerData.Settings.GetControlRect("JUMP"));
        Assert.True(VEPlayerData.Items.IsAlbumPurchased(200));
        Assert.Same(ItemBlocksManager.GetBlock(5, 2), VEPlayerData.Settings.GetShortcutMaterial(0));
        // Loading a sound record must leave it unchanged and show no message.
        Assert.False(VEPlayerData.HasUnsavedChanges || Message.active);
    }

    /// <summary>
    /// A record is an array in which the position of a member is its key. Moving or inserting a
    /// member would shift the values in files that players already have, and this test would notice
    /// it.
    /// </summary>
    [Fact]
    public void MembersStandAtTheirKeys()
    {
        var data = VEPlayerDataGenerator.Blank();
        data.identify = "id";
        data.name = "Ann";
        // The icon is set to show that it is not saved: the entry below holds no picture.
        data.followings!.Add(new VEDataFollowed { id = "a", followed_time = DateTime.UnixEpoch, icon = new Texture(1, 1) });

        const string expected = """
            ["id","Ann",0,0,25,false,false,"sf",256,true,[],[],{},{},{},
            [0,"Biker","Villager",false,false,0,0,0,0,null,"Horse",false,
            "Rooster","Husky","Spider","Rooster",false,30,false,{},null],
            [{},{},{},{},{},{},{},{},{},{},{},{},{},{}],
            [["P1","R2","R6","O1",""],[null,null,null,null,null],72,70,0.5,0.3,false,false,false,false,false,0,
            "FFFF55","FFFF55","FFAA55",{},{}],
            null,[["a",null,"1970-01-01T00:00:00.0000000Z",null]]]
            """;
        // The expected text is broken into lines only for reading, and they are joined again
        // before the comparison.
        Assert.Equal(expected.ReplaceLineEndings(""), MessagePackSerializer.ConvertToJson(Records.Encode(data)));
    }

    [Fact]
    public void ADamagedRecordIsPutAsideAndTheLoadWaitsUntilThePlayerKnows()
    {
        _scene.ExpectError("data.dat was refused");
        var whole = Records.EncodeLZ4(VEPlayerDataGenerator.Blank());
        var half = whole[..(whole.Length / 2)];
        VEPath.WriteBytes(RecordPath, half);

        var loading = Load();
        // The load does not finish while the message is open. Closing it lets the task end with a
        // new player.
        Assert.True(Message.active && loading.IsRunning);
        Message.active = false;
        _scene.Run(0.1);
        Assert.False(loading.IsRunning);

        VEPlayerData.SavePlayerData(force_update: true);
        // The damaged bytes are kept unchanged beside the new record, which takes the usual path.
        Assert.Equal(half, File.ReadAllBytes(RecordPath + ".refused"));
        Assert.Equal(VEPlayerData.Identify, Stored().identify);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADamagedRecordGivesWayToItsCopyWithAllThatWasSaved(bool wasRenamedBefore)
    {
        Load();
        VEPlayerData.Coins = 31;
        VEPlayerData.UnloadPlayerData();
        AtomicFile.Finish();
        // Either the damaged record is already gone and just its copy is left, or it still lies in
        // its place and is refused when read.
        if (wasRenamedBefore)
        {
            File.Delete(RecordPath);
        }
        else
        {
            _scene.ExpectError("data.dat was refused");
            VEPath.WriteBytes(RecordPath, [1, 2, 3]);
        }

        // The check already falls back on the copy and tells the player, so the start that follows
        // brings back the 31 coins without a second message.
        Assert.True(VEPlayerData.HasSoundRecord(Authentication.SessionId));
        Assert.True(Message.active);
        Message.active = false;
        Restart();
        Assert.Equal(31, VEPlayerData.Coins);
        Assert.False(Message.active);
    }

    [Fact]
    public void MissingOrInvalidMembersDoNotAffectTheOthers()
    {
        // The array ends after the twelfth member, so the settings are missing altogether and Fov
        // gets its usual 70. A null atlas becomes "sf". Of the three maps, the null and the one
        // whose id leads out of the folder are dropped, "mine" stays and a new home map is added.
        VEPath.WriteBytes(RecordPath, MessagePackSerializer.ConvertFromJson("""
            ["me", null, 3, 40, 1, true, false, null, 256, true, ["kept"], [null, ["HM", "../up"], ["HM", "mine"]]]
            """));
        Load();

        var maps = new List<string>();
        VEPlayerData.ProcessAllMaps(map => maps.Add(map.id));
        Assert.Equal(["mine", ThirdPartyMapsManager.GetNewlyCreatedMap(GameIds.Home)!.data.id], maps);
        Assert.Equal(("me", 40, "sf"), (VEPlayerData.Identify, VEPlayerData.Coins, VEPlayerData.Atlas));
        Assert.Equal(70, VEPlayerData.Settings.Fov);
        // Makes the record differ, so that it is written without force. The reserved members must
        // survive that, although the game only passes them on.
        VEPlayerData.PurchaseMob("Cow");
        VEPlayerData.SavePlayerData(force_update: false);
        Assert.True(Stored() is { reserved_5: true, reserved_10: ["kept"], mobs.Count: 1 });
    }

    [Fact]
    public void DataOfEarlierVersionsIsConverted()
    {
        var data = VEPlayerDataGenerator.Blank();
        data.coins = 1;
        // The two pieces of 3 are turned into 20 coins, which makes 21 with the one already there.
        // Counts of zero or below give nothing and take nothing away.
        data.items.furnitures = new() { [3] = 2, [5] = 0, [6] = -4 };
        data.settings.rooms = new() { ["qv"] = new() { ["mode"] = "2" } };
        data.friends = new() { ["pal"] = new VEDataFriend { name = "Pal", created = DateTime.UnixEpoch } };
        RecordFile.Write(RecordPath, data);

        Load();
        VEPlayerData.SavePlayerData(force_update: false);
        // The second start reads the converted record. Still 21 coins show that nothing is
        // converted twice.
        Restart();

        Assert.True(Stored() is { coins: 21, items.furnitures.Count: 0, friends.Count: 0 });
        Assert.Equal("0", VEPlayerData.Settings.GetRoomField("QV", "MODE"));
        Assert.Matches(@"^Room \d{4}$", VEPlayerData.Settings.GetRoomField("QV", "NAME"));
        // Friends move from the record to the social data, where the time of creation becomes the
        // time of the last update.
        var friend = Assert.Single(SocialManager.Data.friends);
        Assert.Equal(("pal", "Pal", DateTime.UnixEpoch), (friend.id, friend.name, friend.updated_time));
    }

    [Fact]
    public void ARecordIsOnlyWrittenToTheFolderItCameFrom()
    {
        Load();
        // Kept now, because RecordPath points to another folder after the login below.
        var first = RecordPath;
        VEPlayerData.Coins = 5;
        // The login changes the session while the first player's data is still loaded. The saves
        // that follow must go to the folder this data came from and must not even create one for
        // "other".
        Authentication.OnPlayerLogin("ann", "other");
        SocialManager.SocialDataUpdated = true;
        VEPlayerData.SavePlayerData(force_update: false);
        VEPlayerData.Coins = 6;
        Authentication.OnPlayerLogout();
        // The logout has saved the 6 and let go of the record, so this value reaches no file, even
        // with force.
        VEPlayerData.Coins = 7;
        VEPlayerData.SavePlayerData(force_update: true);

        Assert.Equal(6, RecordFile.Read<VEData>(first)!.coins);
        Assert.False(Directory.Exists(VEPlayerData.GetSessionPath("other")));
    }

    [Fact]
    public void AFailedSaveIsReportedAndRepeated()
    {
        _scene.ExpectError("data.dat could not be written");
        Load();
        VEPlayerData.Coins = 9;
        // A folder in the place of the unfinished file makes the write fail.
        var obstacle = Directory.CreateDirectory(AtomicFile.UnfinishedPath(RecordPath));
        Assert.False(VEPlayerData.SavePlayerData(force_update: false));
        Assert.True(Message.active);

        obstacle.Delete();
        // Succeeds without force only because the failed save left the changes marked as unsaved.
        Assert.True(VEPlayerData.SavePlayerData(force_update: false));
        Assert.Equal(9, Stored().coins);
    }

    [Fact]
    public void ACleanRecordIsNotWrittenButChangedSocialDataIs()
    {
        Load();
        // With the file gone, a needless write would show by bringing it back.
        File.Delete(RecordPath);
        SocialManager.Data.friend_requests.Add(new SocialFriendRequest { id = "pal", message = "Hi" });
        // An id that leads out of the folder is dropped when the social data is loaded.
        SocialManager.Data.friends.Add(new SocialFriend { id = "../pal" });
        SocialManager.SocialDataUpdated = true;
        VEPlayerData.SavePlayerData(force_update: false);
        Assert.False(File.Exists(RecordPath));

        // The avatar is read from its own file and joined to the request with the same id.
        VEPath.WriteBytes(SocialManager.GetAvatarPath("pal"), Images.EncodePng(new Texture(8, 8)));
        SocialManager.LoadSocialData();
        Assert.True(SocialManager.Data is { friends: [], friend_requests: [{ message: "Hi", avatar.Width: 8 }] });
    }

    [Fact]
    public void DamagedSocialFilesAreKeptAndStartAnew()
    {
        _scene.ExpectError("data.dat was refused");
        _scene.ExpectError("pal.dat was refused");
        VEPath.WriteText(SocialManager.PATH_SOCIAL_DATA, "damaged");
        VEPath.WriteText(SocialManager.GetFriendMessagesPath("pal"), "damaged");
        Load();

        Assert.True(Message.active);
        Assert.Equal("damaged", File.ReadAllText(SocialManager.PATH_SOCIAL_DATA + ".refused"));
        Assert.True(SocialManager.LoadFriendMessage("pal") is { id: "pal", messages: [] });
        // The messages of a friend are loaded once and then shared, so both calls must give the
        // same object.
        Assert.Same(SocialManager.LoadFriendMessage("pal"), SocialManager.LoadFriendMessage("pal"));
        Assert.Throws<ArgumentException>(() => SocialManager.LoadFriendMessage("../data"));
    }

    [Fact]
    public void TheNextGuestNeverGetsAnAccountThatHasAName()
    {
        var device = Authentication.SessionId;
        Authentication.OnPlayerAnonymous();
        Authentication.OnPlayerSignup("ann");
        // The account is still logged in, so choosing again keeps its session.
        Authentication.ChooseSession();
        Assert.Equal(device, Authentication.SessionId);

        Authentication.OnPlayerLogin("ann", device);
        // Offers the named account's id as the guest's, in other letters. It must be recognised
        // regardless of case, or the next guest would get ann's progress.
        Preferences.Set(Authentication.SESSION_ID_GUEST, device.ToUpperInvariant());
        Authentication.OnPlayerLogout();
        Authentication.ChooseSession();
        Assert.NotEqual(device, Authentication.SessionId, StringComparer.OrdinalIgnoreCase);
        // The default of 1 tells a stored 0 from a missing entry.
        Assert.Equal((null, 0), (Authentication.UserName, Preferences.Get(Authentication.SESSION_IGNORE, 1)));
    }

    [Fact]
    public void ASignupThatWasCutOffWhenTheServerHadAcceptedItLosesNothing()
    {
        Load();
        Authentication.OnPlayerSignup("Ann");
        VEPlayerData.Coins = 8;
        LogOut();
        Load();
        VEPlayerData.Coins = 5;
        // Two folders exist now: Ann's with 8 coins and the guest's with 5. The login below gives
        // her name to the guest's session, and yet she must get the 8 back while the 5 wait for
        // the next guest.
        VEPlayerData.UnloadPlayerData();

        // The next start of the game only learns that the guest's account has the name of the lost one.
        Authentication.OnPlayerLogin("ann", Authentication.SessionId);

        Load();
        Assert.Equal(8, VEPlayerData.Coins);
        LogOut();
        Load();
        Assert.Equal(5, VEPlayerData.Coins);
    }

    /// <summary>
    /// Ann's lost account has 8 coins. If the guest has played but is not loaded when signing up,
    /// the name brings back the 8 and the guest's 5 go to the next one. If the guest is playing at
    /// that moment, the progress on screen, 5, stays with the name and the 8 go to the next guest.
    /// </summary>
    [Theory]
    [InlineData(false, false, 8, 0)]
    [InlineData(true, false, 8, 5)]
    [InlineData(true, true, 5, 8)]
    public void ASignupWithTheNameOfALostAccountLosesNothing(bool hasPlayed, bool isPlaying, int coins, int coinsOfNextGuest)
    {
        Load();
        Authentication.OnPlayerSignup("Ann");
        VEPlayerData.Coins = 8;
        LogOut();
        if (hasPlayed)
        {
            Load();
            VEPlayerData.Coins = 5;
        }
        if (!isPlaying)
            VEPlayerData.UnloadPlayerData();

        Authentication.OnPlayerSignup("ann");

        Load();
        Assert.Equal(coins, VEPlayerData.Coins);
        LogOut();
        Load();
        Assert.Equal(coinsOfNextGuest, VEPlayerData.Coins);
    }

    [Fact]
    public void AnAccountWithANewNameIsNotLeftToTheNextGuest()
    {
        Load();
        Authentication.OnPlayerSignup("ann");
        // The same session changes its name from ann to bea. When a later guest signs up as ann,
        // this must not be taken for the return of the first account, whose session would then be
        // free for the next guest.
        Authentication.OnPlayerSignup("bea");
        var named = Authentication.SessionId;
        Authentication.OnPlayerLogout();
        Authentication.ChooseSession();
        Authentication.OnPlayerSignup("ann");
        Authentication.OnPlayerLogout();
        Authentication.ChooseSession();

        Assert.NotEqual(named, Authentication.SessionId);
    }

    [Fact]
    public void AGuestWhomTheServerNoLongerKnowsTakesEverythingAlong()
    {
        Load();
        VEPlayerData.Coins = 8;
        VEPath.WriteText(Path.Combine(VEPlayerData.SessionPath, "maps", "mine"), "a map");
        var (former, folder) = (Authentication.SessionId, VEPlayerData.SessionPath);

        // The data is unloaded, and thereby saved, before the session changes.
        VEPlayerData.UnloadPlayerData();
        Authentication.RenewGuest();

        Assert.NotEqual(former, Authentication.SessionId);
        // Only the id is new. The folder stays the same, so the record and the maps need not be
        // moved.
        Assert.Equal(folder, VEPlayerData.SessionPath);
        Assert.Equal("a map", File.ReadAllText(Path.Combine(VEPlayerData.SessionPath, "maps", "mine")));
        Restart();
        Assert.Equal(8, VEPlayerData.Coins);
    }

    [Fact]
    public void ADamagedSkinIsReportedOnce()
    {
        Load();
        var file = Path.Combine(ItemSkinCustomized.GetPathSkins(ItemSkin.PlayerKind), "mine.png");
        VEPath.WriteText(file, "damaged");
        // This start finds the broken picture, reports it and renames it, so the one after it has
        // nothing to report.
        Restart();
        Assert.True(Message.active);
        Message.active = false;
        Restart();
        Assert.False(Message.active);
        Assert.Equal("damaged", File.ReadAllText(file + ".refused"));
    }

    /// <summary>
    /// Reads the file itself, past the data in memory.
    /// </summary>
    private static VEData Stored() => RecordFile.Read<VEData>(RecordPath)!;

    /// <summary>
    /// Runs the scene long enough for an undisturbed load to finish. If a message holds the load
    /// up, the returned task is still running.
    /// </summary>
    private GameTask Load()
    {
        var loading = VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        _scene.Run(0.1);
        return loading;
    }

    /// <summary>
    /// Imitates a new start of the game. The preferences are forgotten before the session is
    /// chosen, so its id comes from the file. Changes that should survive have to be saved or
    /// unloaded beforehand.
    /// </summary>
    private void Restart()
    {
        VEPlayerData.ForgetPlayerData();
        Preferences.Forget();
        Authentication.ChooseSession();
        Load();
    }

    /// <summary>
    /// The logout saves the player's progress, and choosing a session afterwards makes the next
    /// Load that of a guest.
    /// </summary>
    private static void LogOut()
    {
        Authentication.OnPlayerLogout();
        Authentication.ChooseSession();
    }
}
