/*
 * Checks that the preferences and files of an early version become a player record, and that
 * damage or an interruption loses nothing else. MakeOlderFiles writes the old state, single tests
 * spoil parts of it, and Load runs VEPlayerData.LoadPlayerData as a task in the scene; the results
 * are then read from the managers. Some tests call VEPlayerDataGenerator.Migrate directly: it
 * returns the record, while the files it collects in OlderFiles are written by TryWrite. The token
 * file marks a finished import, so the tests look at it together with the record.
 */
using System.Text.Json;

namespace Quorvanel.Game.Tests;

/// <summary>A player of an early version must find everything again. The tests create all of its files.</summary>
[Collection(GameScene.Name)]
public sealed class MigrationTests : IDisposable
{
    private readonly GameScene _scene = new();

    /// <summary>
    /// The field initializer has already created the scene when this body runs, so the startup
    /// takes place inside it.
    /// </summary>
    public MigrationTests() => Startup.Run();

    private const string OldId = "0b7c2c1e-7d0f-4a51-9b39-51f6a3d3a001";

    /// <summary>
    /// The token lies beside the players' folders and not in one of them, so one import counts for
    /// every player of this machine.
    /// </summary>
    private static string TokenPath => Path.Combine(Folders.Data, "players_data", "token.bin");

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void WithoutAnythingOlderThePlayerIsNew()
    {
        var (data, blank) = (VEPlayerDataGenerator.Migrate(VEPlayerData.SessionPath, new OlderFiles()), VEPlayerDataGenerator.Blank());
        Assert.All(data.mobs!.Values, mob => Assert.Equal((false, ""), (mob.purchased, mob.skin)));
        Assert.All(data.pings!.Values, ping => Assert.Equal(-1, ping));
        Assert.Equal("4", data.settings.rooms!["craft"]!["capacity"]);
        // The text ends with a space because there is a fifth slot, which is empty.
        Assert.Equal("P1 R2 R6 O1 ", string.Join(' ', data.settings.shortcut_guns!));

        (data.identify, data.name, data.mobs, data.pings) = (blank.identify, blank.name, [], []);
        (data.settings.rooms, data.settings.shortcut_guns) = ([], blank.settings.shortcut_guns);
        // The fields that may differ were made equal above, so a difference in the encoded bytes
        // means that Migrate changed something else for a new player.
        Assert.Equal(Records.Encode(blank), Records.Encode(data));
    }

    [Fact]
    public void AnOlderPlayerComesBackOnceWithAllTheirThings()
    {
        MakeOlderFiles();
        // Taken before loading and compared at the end, to show that the import leaves the old
        // files as they were.
        var older = ReadOlderFiles();
        Load();

        Assert.Equal((OldId, "Ann", 250), (VEPlayerData.Identify, VEPlayerData.Name, VEPlayerData.Coins));
        Assert.Equal((ModelType.Creature, "Tree"), (VEPlayerData.Profile.Type, VEPlayerData.Profile.Other));
        Assert.True(VEPlayerData.IsMobPurchased("Tree") && VEPlayerData.Items.IsHumanPurchased("Nerd"));
        Assert.Equal((3, 100), (ItemBlocksManager.GetBlock(5, 3)!.Count, ItemWeaponsManager.GetWeapon(WeaponId.Arrow).Count));
        Assert.Equal("16", VEPlayerData.Settings.GetRoomField("QV", RoomKeys.Capacity));
        Assert.Equal(new Rect(1, 2, 30, 40), VEPlayerData.Settings.GetControlRect("ButtonJump"));
        // The entry for tail 101 is a text; after its first two characters comes the scale 0.25
        // from tails.info.
        Assert.Equal("0.25,", VEPlayerData.Profile.Tails3rd[101]![2..]);

        Assert.Equal("drawn", ItemSkinsManager.GetLocalSkin("Player")?.name);
        Assert.IsType<ItemCraftedWeaponLocal>(ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon));
        // The list also had Eve, whose identify "../up" would lead out of a folder if used as a
        // file name. Only Bob is taken over.
        Assert.Equal(["Bob"], SocialManager.Data.friends.Select(friend => friend.name));
        Assert.NotNull(SocialManager.Data.friends[0].avatar);
        var maps = ThirdPartyMapsManager.GetMaps("HM", sort: false)!.Concat(ThirdPartyMapsManager.GetMaps("QV", sort: false)!).ToList();
        Assert.Equal(["Bare", "Castle", "Arena"], maps.Select(map => map.data.name));
        // The width was written as the text "64" and the depth as the number 48; both count, as 64
        // - 2 = 62 and 48 - 2 = 46 show.
        Assert.Equal((new Vector3i(0, 1, 0), new Vector3i(62, 254, 46)), (maps[1].data.min, maps[1].data.max_valid));
        Assert.All(maps, map => Assert.True(Records.Decode<Map>(File.ReadAllBytes(map.DataPath)) is { }));
        Assert.Equal(older, ReadOlderFiles());

        // Another player uses this machine now.
        VEPlayerData.UnloadPlayerData();
        // The old preferences are still there, so only the finished import keeps this second
        // player from getting Ann's identity and coins.
        Authentication.OnPlayerLogin("ann", Guid.NewGuid().ToString());
        Load();
        Assert.NotEqual(OldId, VEPlayerData.Identify);
        Assert.Equal(0, VEPlayerData.Coins);
    }

    [Fact]
    public void DamagedOrUnsafeEntriesAreSkippedAlone()
    {
        MakeOlderFiles();
        Write("Friends/friends.dat", [1, 2, 3]);
        Write("CustomizedPlayerSkins/Player/broken.png", [1, 2, 3]);
        Write("CustomizedWeapons/80002.png", [1, 2, 3]);
        Write("CustomizedWeapons/sword.png", [1, 2, 3]);
        // The 7 is no object and 101 has a text for its plane, so only 102 may remain.
        Write("Tails/tails.info", """[7, {"id": 101, "plane": "x", "scale": 1}, {"id": 102, "plane": 1, "scale": 1}]"""u8);
        // Only "house" has both a usable name and a folder with data. Its width 999999999 and its
        // depth -5 both end as 200.
        Write("Homes/homes.info", """
            [null, {"display": "No name"}, {"name": "../../players_data"}, {"name": "missing"},
             {"name": "house", "width": 999999999, "depth": -5, "updated": "soon"}]
            """u8);
        Preferences.Set("PlayerScore", "many");
        Preferences.Set("_fov", "NaN");
        // There are five slots, and a bad entry leaves its slot empty instead of moving the others
        // up. B_5_3, P_0_1 and F_3 fill slots 1, 3 and 4; B_5 and X_1_1 leave 2 and 5 empty, and
        // the sixth entry is dropped.
        Preferences.Set("EquipedMaterials", "B_5_3,B_5,P_0_1,F_3,X_1_1,B_1_0");
        // Slot 1 gets P5 and slot 5 gets R2. The empty entry, P1 without its prefix and the bare
        // GN_ leave three empty slots between them, which gives four spaces when joined.
        Preferences.Set("EquipedGuns", "GN_P5,,P1,GN_,GN_R2,GN_R6");
        Load();
        // The popup is closed and the scene runs on before anything is read, so that a load
        // waiting for the player's answer can finish.
        PanelsManager.GetUIPanel<PanelPopupOk>().active = false;
        _scene.Run(1);

        Assert.Equal((250, 0, 70), (VEPlayerData.Coins, VEPlayerData.Points, VEPlayerData.Settings.Fov));
        Assert.Empty(SocialManager.Data.friends);
        Assert.Equal("drawn", ItemSkinsManager.GetLocalSkin("Player")?.name);
        Assert.Equal([80001], ItemWeaponsManager.Weapons3rd.Select(weapon => weapon.id));
        Assert.Equal([102], VEPlayerData.Profile.Tails3rd.Keys);
        var home = Assert.Single(ThirdPartyMapsManager.GetMaps("HM", sort: false)!).data;
        Assert.Equal(("house", new Vector3i(200, 64, 200)), (home.name, home.max));
        var settings = VEPlayerDataGenerator.Migrate(VEPlayerData.SessionPath, new OlderFiles()).settings;
        Assert.Equal("P5    R2", string.Join(' ', settings.shortcut_guns!));
        Assert.Equal("block  painting furniture ", string.Join(' ', settings.shortcut_materials!.Select(slot => slot?.type)));
    }

    [Fact]
    public void AMigrationThatWasStoppedBeginsAgain()
    {
        MakeOlderFiles();
        var files = new OlderFiles();
        // The returned record is not saved, so after TryWrite the files exist without a record.
        // Deleting one map then leaves a half-finished import.
        VEPlayerDataGenerator.Migrate(VEPlayerData.SessionPath, files);
        Assert.True(files.TryWrite());
        File.Delete(Path.Combine(VEPlayerData.SessionPath, "maps", "house", "data.bin"));
        Assert.False(File.Exists(TokenPath));
        Load();
        Assert.Equal((250, 2), (VEPlayerData.Coins, ThirdPartyMapsManager.GetMapsCount("HM")));

        // The game was stopped after saving the record, but before marking the old files as imported.
        File.Delete(TokenPath);
        // Now the record exists and only the token is missing; loading has to write it again.
        Load();
        Assert.True(File.Exists(TokenPath));
    }

    [Fact]
    public void AMigrationThatFindsNoRoomBeginsNothingAndCanBeRepeated()
    {
        MakeOlderFiles();
        _scene.ExpectError("data.bin could not be written");
        var map = Path.Combine(VEPlayerData.SessionPath, "maps", "house", "data.bin");
        // A directory at the path of the unfinished file makes writing the map fail.
        var obstacle = Directory.CreateDirectory(AtomicFile.UnfinishedPath(map));
        Load();
        Assert.True(PanelsManager.GetUIPanel<PanelPopupOk>().active && !VEPlayerData.IsLoaded);
        // Without a record and a token the next Load starts from the beginning, which is what
        // makes the repetition below succeed.
        Assert.False(VEPlayerData.HasRecord(VEPlayerData.SessionPath) || File.Exists(TokenPath));

        PanelsManager.GetUIPanel<PanelPopupOk>().active = false;
        obstacle.Delete();
        Load();
        Assert.Equal((250, 2), (VEPlayerData.Coins, ThirdPartyMapsManager.GetMapsCount("HM")));
    }

    private static void MakeOlderFiles()
    {
        foreach (var (key, value) in new Dictionary<string, string>
        {
            ["identify"] = OldId, ["NickName"] = "Ann", ["PlayerCoins"] = "250", ["EquipedWeapon"] = "80001",
            ["EquipedMob"] = "Other", ["EquipedMobOther"] = "Tree", ["Available_Tree"] = "1", ["SK_Player"] = "drawn",
            ["Available_CitizenNerd"] = "1", ["ItemCount_5_3"] = "3", ["ItemCount_262_0"] = "100", ["ItemCount_80001_0"] = "1",
            ["ButtonJump_ctl"] = "1\t2\t30\t40",
        })
        {
            // All values are stored as texts, numbers too, so the import has to parse them: "250"
            // becomes 250 coins.
            Preferences.Set(key, value);
        }
        var image = Images.EncodePng(VETexture.CreateTexture(16, 16, Color.White));
        Write("CustomizedPlayerSkins/Player/drawn.png", Images.EncodePng(VETexture.CreateTexture(64, 64, Color.White)));
        Write("CustomizedWeapons/80001.png", image);
        Write("Friends/Icons/bob", image);
        Write("Friends/friends.dat", Records.EncodeLZ4(new FriendDatas
        {
            friends = [new FriendData { identify = "bob", nickName = "Bob" }, new FriendData { identify = "../up", nickName = "Eve" }],
        }));
        Write("Tails/tails.info", """[{"id": 101, "plane": 1, "scale": 0.25}]"""u8);
        Write("Homes/homes.info", JsonSerializer.SerializeToUtf8Bytes(new object[]
        {
            new { name = "bare", display = "Bare" }, new { name = "house", display = "Castle", width = "64", depth = 48 },
        }));
        Write("ThirdPartyMaps/QV/homes.info", """[{"name": "house", "display": "Arena"}]"""u8);
        foreach (var folder in new[] { "Homes/bare", "Homes/house", "ThirdPartyMaps/QV/house" })
            Write($"{folder}/data.bin", Records.EncodeLZ4(new Map()));
        Write("Homes/house/Icon.jpg", Images.EncodeJpeg(VETexture.CreateTexture(16, 16, Color.White)));
    }

    /// <summary>
    /// The path is relative to the data folder. A span parameter accepts both the byte lists and
    /// the u8 texts of the callers.
    /// </summary>
    private static void Write(string path, ReadOnlySpan<byte> bytes) =>
        VEPath.WriteBytes(Path.Combine(Folders.Data, path), bytes.ToArray());

    /// <summary>
    /// Gives one line with path and content for each file, sorted so that two calls can be
    /// compared. Players' folders and preferences are left out because loading writes to them.
    /// </summary>
    private static string ReadOlderFiles() => string.Join('\n',
        Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories).Order()
            .Where(file => !file.Contains("players_data") && !file.Contains("preferences"))
            .Select(file => $"{file} {Convert.ToHexString(File.ReadAllBytes(file))}"));

    /// <summary>
    /// Loading is a task that goes on only while the scene runs, so the scene is run before the
    /// caller looks at the result.
    /// </summary>
    private void Load()
    {
        VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        _scene.Run(1);
    }
}
