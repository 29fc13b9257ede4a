/*
 * Tests how DividedPlayer.Merge brings together what one player left in several folders and under
 * several server entries. Each test first writes preferences, and folders or KnownServer entries
 * where it needs them, then calls Merge, and only afterwards chooses a server or session and reads
 * the result through Authentication, Backend and VEPlayerData. CreateFolder gives everything in a
 * folder the same number, so that a merged value shows where it came from.
 */
namespace Quorvanel.Game.Tests;

/// <summary>Versions 7.13, 7.14 and this one are started in turn on one machine.</summary>
[Collection(GameScene.Name)]
public sealed class DividedPlayerTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData("7.13", null, 3)]
    [InlineData("7.14", null, 3)]
    [InlineData("7.13", "1", 2)]
    public void APlayerHasEverythingThatWasMadeInAnyVersion(string lastVersion, string? restoredMap, int coins)
    {
        // The numbers 1, 2 and 4 give each mix of folders its own sum: 1 + 2 = 3 coins, while
        // anything added from the neighbour would give more.
        CreateFolder("device", 1);
        CreateFolder("newcomer", 2, restoredMap);
        CreateFolder("neighbour", 4);
        Preferences.Set("device_id", "device");
        Preferences.Set("last_server", "home");
        var (earlier, later) = (new KnownServer(null), new KnownServer("home"));
        later[Authentication.SESSION_ID_GUEST] = "device";
        later.SetFolder("device", "device");
        // The earlier version is started again, finds nobody, and begins with a new player. The later one then takes its entries.
        var last = lastVersion == "7.13" ? earlier : later;
        // For 7.14 this is the server filled above, so its folder "device" is replaced by
        // "newcomer". For 7.13 both servers know the session, each with a different folder.
        last[Authentication.SESSION_ID_GUEST] = "device";
        last.SetFolder("device", "newcomer");
        Preferences.Set("own_server", last == earlier ? "home" : "");

        DividedPlayer.Merge();

        Authentication.ChooseSession();
        var record = RecordFile.Read<VEData>(Path.Combine(VEPlayerData.SessionPath, "data.dat"))!;
        // In the third case the newcomer already lists map 1, and the result is its own 2 coins
        // instead of 1 + 2.
        Assert.Equal((coins, coins), (record.coins, record.items.others_int!["fireworks"]));
        Assert.Equal(["1", "2"], record.maps!.Select(map => map.id).Order());
        Assert.Equal(["1", "2"], StoredThings.Read(VEPlayerData.SessionPath).Things.Order());
        // Both merged folders hold files numbered 1, so one pair has to move to 10001. Data and
        // image of a pair carry the same text, which shows that they moved together.
        foreach (var item in new[] { "1", "10001" })
            Assert.Equal(ReadCrafted($"{item}_data.dat"), ReadCrafted($"{item}.png"));
        Assert.Equal(Path.GetFileName(VEPlayerData.SessionPath), earlier.FolderOf("device"));
        Assert.True(VEPlayerData.HasRecord("neighbour"));

        static string ReadCrafted(string file) => File.ReadAllText(Path.Combine(VEPlayerData.SessionPath, "blocks", file));
    }

    [Fact]
    public void TheServerOfVersion713IsRemembered()
    {
        Preferences.Set("own_server", "home");

        DividedPlayer.Merge();

        Backend.Choose(null);
        Assert.Equal("home", Backend.Identity);
    }

    /// <summary>
    /// With a folder for "latest" at the unnamed server that session is chosen; without one it is
    /// the visitor known at home.
    /// </summary>
    [Theory]
    [InlineData("latest", "latest")]
    [InlineData(null, "visitor")]
    public void AHostIsTheSamePlayerAloneAndAtTheServersAddress(string? alone, string expected)
    {
        var home = new KnownServer("home");
        home[Authentication.SESSION_ID_AUTH] = "visitor";
        home.SetFolder("visitor", "first");
        Preferences.Set("known_server localhost:7460", "home");
        Preferences.Set("own_server", "home");
        Preferences.Set(Authentication.SESSION_ID_GUEST, "latest");
        if (alone != null)
            new KnownServer(null).SetFolder(alone, "second");

        DividedPlayer.Merge();

        foreach (var address in new[] { null, new Uri("https://localhost:7460") })
        {
            Backend.Choose(address);
            Authentication.ChooseSession();
            Assert.Equal(expected, Authentication.SessionId);
        }
        // The loop ends with the localhost address chosen, so the choice is taken back here.
        Backend.Choose(null);
    }

    /// <summary>Creates a player who owns an armour, so many coins and fireworks, and a map with a document of the workshop.</summary>
    private static void CreateFolder(string name, int number, string? restoredMap = null)
    {
        var folder = Path.Combine(Folders.Data, "players_data", name);
        var record = VEPlayerDataGenerator.Blank();
        record.coins = number;
        record.items.armors![number] = true;
        record.items.others_int!["fireworks"] = number;
        record.maps!.Add(new VEDataMap3rd { id = $"{number}" });
        if (restoredMap != null)
            record.maps.Add(new VEDataMap3rd { id = restoredMap });
        RecordFile.Write(Path.Combine(folder, "data.dat"), record);
        VEPath.WriteText(Path.Combine(folder, "maps", $"{number}", "data.bin"), "");
        // The two file names are the same in each folder, which makes them collide in a merge; the
        // text tells them apart.
        foreach (var file in new[] { "1_data.dat", "1.png" })
            VEPath.WriteText(Path.Combine(folder, "blocks", file), $"{number}");
        var documents = new WorkshopPersistent { jsons = new() { [WorkshopShareType.Map] = [$"{number}"] } };
        RecordFile.Write(Path.Combine(folder, "workshop_downloaded.dat"), documents);
    }
}
