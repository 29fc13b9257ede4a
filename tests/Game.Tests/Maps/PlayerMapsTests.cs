/*
 * Checks the maps a player owns, from creation through reloading to deletion, against real files
 * in the data folder. The constructor runs Startup and then loads the maps, which gives the player
 * a first home. Tests that add maps or change files load again where they need the list to match
 * the disk.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerMapsTests : IDisposable
{
    private readonly GameScene _scene = new();

    public PlayerMapsTests()
    {
        Startup.Run();
        _scene.Finish(ThirdPartyMapsManager.LoadMaps());
    }

    /// <summary>
    /// Looks the home up afresh at every use, so it stays right after LoadMaps has run again.
    /// </summary>
    private static ThirdPartyMapMeta Home => ThirdPartyMapsManager.GetNewlyCreatedMap(GameIds.Home)!;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ANewPlayerGetsOneHomeFromTheFirstTemplate()
    {
        // This is the second load after the one in the constructor; the count of 1 below shows
        // that it adds no second home.
        _scene.Finish(ThirdPartyMapsManager.LoadMaps());
        _scene.Finish(Home.DoLoadIcon());

        Assert.Equal(1, ThirdPartyMapsManager.GetMapsCount(GameIds.Home));
        Assert.Equal("My map (1)", Home.data.name);
        Assert.Equal((new(2, 3, 4), new(29, 18, 29)), (Home.allowedMinBlock, Home.allowedMaxBlock));
        Assert.Equal(Resources.Bytes("Maps/HT/Home6/data.bin"), File.ReadAllBytes(Home.DataPath));
        Assert.NotSame(ClassesManager.IconMapEmpty, Home.icon);
        // The allowed rows start at 3, yet feet may be slightly lower: 2.6 passes and 2.4 does
        // not.
        Assert.True(Home.IsValidPlayerStandPosition(new Vector3(5, 2.6f, 5)));
        Assert.False(Home.IsValidPlayerStandPosition(new Vector3(5, 2.4f, 5)));
    }

    [Theory]
    [InlineData("CC", 20, 30, 256, "2,3,2,17,3,27")]
    [InlineData("HM", 55, 20, 90, "")]
    public void AnEmptyMapIsALawnBetweenBarriers(string game, int width, int depth, int height, string logic)
    {
        // The blank name is replaced by a numbered default. For CC the logic holds two corners
        // three cells in from the far sides: 20 - 3 = 17 and 30 - 3 = 27.
        var id = ThirdPartyMapsManager.CreateMap(2, game, width, depth, " ")!.data.id;
        _scene.Finish(ThirdPartyMapsManager.LoadMaps());
        var meta = ThirdPartyMapsManager.GetMap(id)!;
        var map = RecordFile.Read<Map>(meta.DataPath)!;

        Assert.StartsWith("My map (", meta.data.name);
        Assert.Equal((new(width - 1, height - 1, depth - 1), logic), (meta.maxBlock, meta.data.logic));
        Assert.Equal(
            [BlockId.Air, BlockId.Barrier, BlockId.Grass, BlockId.Air, BlockId.Barrier],
            new[] { 0, 1, 2, 3, height - 1 }.Select(y => map.GetBlock(1, y, depth - 2).blockID));
        Assert.Equal(BlockId.Barrier, map.GetBlock(width - 1, 40, 7).blockID);
    }

    [Theory]
    [InlineData("../x")]
    [InlineData("..")]
    [InlineData("")]
    public void AnIdThatIsNoPlainNameIsRefused(string id)
    {
        // Comparing the file lists shows that a refused id leaves no file behind, inside or beside
        // the map folders.
        var before = Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories);

        Assert.Null(ThirdPartyMapsManager.AddMap(new VEDataMap3rd { game = "HM", id = id }, null, [1]));
        Assert.Equal(before, Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void OldEntriesGetTheirSkyAndThoseWithoutFilesAreNotListed()
    {
        var old = ThirdPartyMapsManager.AddMap(new VEDataMap3rd { game = "MM", id = "old", night_mode = true }, null, [1])!;
        // Without its data file the entry "lost" must drop out at the next load, which
        // Assert.Single confirms below.
        File.Delete(ThirdPartyMapsManager.AddMap(new VEDataMap3rd { game = "MM", id = "lost" }, null, [1])!.DataPath);
        _scene.Finish(ThirdPartyMapsManager.LoadMaps());

        Assert.Equal(2, Assert.Single(ThirdPartyMapsManager.GetMaps("MM", sort: true)!).DayNightMode);
        ThirdPartyMapsManager.DeleteMap(ThirdPartyMapsManager.GetMap("old"));
        Assert.False(Directory.Exists(old.ParentPath));
        // With its last map gone, a game yields null and not an empty list.
        Assert.Null(ThirdPartyMapsManager.GetMaps("MM", sort: true));
    }

    [Theory]
    [InlineData(1.5, true)]
    [InlineData(10, false)]
    public void TheIconOfAnOldMapIsShownUnlessTheMapIsNewer(double secondsLater, bool isShown)
    {
        // Three bytes are no picture, so the icon has to come from the plain file copied next.
        File.WriteAllBytes(Home.EncodedIconPath, [1, 2, 3]);
        File.Copy(ClassesManager.GetHomeTemplates()[0].IconPath, Home.IconPath);
        // The map is dated after its icon. A gap of 1.5 seconds is tolerated, one of 10 makes the
        // icon outdated.
        Home.data.updated = File.GetLastWriteTimeUtc(Home.IconPath).AddSeconds(secondsLater);
        File.SetLastWriteTimeUtc(Home.DataPath, Home.data.updated);
        _scene.Finish(Home.DoLoadIcon());

        Assert.Equal(isShown, Home.icon != ClassesManager.IconMapEmpty);
    }
}
