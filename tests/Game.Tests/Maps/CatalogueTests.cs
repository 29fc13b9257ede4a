/*
 * Checks the catalogue of game classes and their maps: ids and order, lookup, texts, room options,
 * and the positions that map descriptions give. A last test sends a packed map through MapsManager
 * and loads it twice. The scene is created by the field initializer, before the constructor runs
 * Startup, and the tests rely on both.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class CatalogueTests : IDisposable
{
    private readonly GameScene _scene = new();

    public CatalogueTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ClassesStandInTheirOrderAndOfferAllMaps()
    {
        Assert.Equal("HT HM LB AI QV SR SB RP BW MM PK MZ CC BB BP TR", Ids(_ => true));
        Assert.Equal("QV SB MM CC", Ids(meta => meta is ClassMetaGame { allowThirdPartyMaps: true }));
        // For these three classes the map list is null rather than empty, which is why the next
        // check needs a fallback when it gathers the maps.
        Assert.Equal("RP PK MZ", Ids(meta => meta.mapMetas == null));
        // Map names are made distinct because classes may share a map, and both sides are sorted,
        // so only the set of names counts.
        Assert.Equal(
            MapLayouts.All.Select(layout => layout.Name).Order(),
            ClassesManager.classMetas.SelectMany(meta => meta.mapMetas ?? []).Select(map => map.mapName).Distinct().Order());

        static string Ids(Func<ClassMeta, bool> predicate) =>
            string.Join(' ', ClassesManager.GetMetas(predicate).Select(meta => meta.id));
    }

    [Fact]
    public void MapsAreFoundByTheirExactNameAndType()
    {
        Assert.Same(LobbyMapMeta.actived, ClassesManager.GetMapMeta<LobbyMapMeta>("LB", "XmasLobby"));
        Assert.Equal("xmas_title", LobbyMapMeta.actived!.music);
        // The map exists, as the first check shows, but it is a LobbyMapMeta, so asking for
        // another type yields null. The next line shows that ids are case-sensitive.
        Assert.Null(ClassesManager.GetMapMeta<HomeTemplateMapMeta>("LB", "XmasLobby"));
        Assert.Null(ClassesManager.GetMapMeta("lb", "XmasLobby"));
        Assert.Null(ClassesManager.GetMapMetas<MapMetaLocal>("MZ"));
        Assert.Null(ClassesManager.GetHomeTemplate(""));
        Assert.Same(ClassesManager.GetHomeTemplates()[0], ClassesManager.GetHomeTemplate("Home6"));
    }

    [Fact]
    public void EveryClassAndMapOfAGameHasItsTexts()
    {
        var classes = ClassesManager.classMetas.OfType<ClassMetaVisible>().ToArray();
        var texts = classes.SelectMany(meta => new[] { meta.GameName, meta.GameNamePlain, meta.GameDescription })
            .Concat(classes.OfType<ClassMetaGame>()
                .SelectMany(game => game.optionFields, (_, field) => VELocalization.Get(field.title_id)))
            .Concat(MapLayouts.All.Where(layout => layout is not (HomeLayout or LobbyLayout))
                .Select(layout => BuiltInMaps.Describe(layout).DisplayName));
        // A single "N/A" among the names, descriptions, option titles and map names fails the
        // test. Home and lobby layouts are left out of the map names.
        Assert.DoesNotContain("N/A", texts);
        Assert.All(classes, meta => Assert.NotNull(meta.icon));
    }

    [Theory]
    [InlineData("SB", "CAPACITY=8 TIME=15 ALLOWPAINTINGS=True")]
    [InlineData("BW", "TEAM_CAPACITY=2 CAPACITY=16 TIME=30 ALLOWPAINTINGS=True")]
    [InlineData("CC", "CAPACITY=10 TIME=15 MODE=1 ALLOWPAINTINGS=True")]
    [InlineData("PK", "CAPACITY=16")]
    public void OptionsHaveTheirDefaultsUnlessAValidOneIsRemembered(string id, string expected)
    {
        // "abc" is no number, so CC keeps its default capacity of 10, while the remembered mode 1
        // is valid and is loaded. The other rows read different classes and are not affected.
        VEPlayerData.Settings.SetRoomField("CC", "CAPACITY", "abc");
        VEPlayerData.Settings.SetRoomField("CC", "MODE", "1");
        var fields = ((ClassMetaGame)ClassesManager.GetMeta(id)!).optionFields;
        foreach (var field in fields)
            field.LoadValue();

        // The first option is a room name with four changing digits, so it is matched by pattern
        // and skipped in the comparison below.
        Assert.Matches(@"^Room \d{4}$", fields[0].GetValueAsString());
        Assert.Equal(expected, string.Join(' ', fields.Skip(1).Select(field => $"{field.field_id}={field.GetValueAsString()}")));
    }

    [Fact]
    public void RawPositionsAreMovedIntoTheMap()
    {
        var ship = (ZivuvIdaziviriMapMeta)BuiltInMaps.Describe(MapLayouts.Spaceship);
        Assert.Equal(new Vector3i(-420, 86, -412), ship.rawMinBlock);
        // The raw corner (-420, 86, -412) becomes (12, 86, 4), a shift of (432, 0, 416). Both
        // amounts are multiples of 16, so cells keep their place within a chunk.
        Assert.Equal((new(12, 86, 4), new(142, 100, 141)), (ship.minBlock, ship.maxBlock));
        Assert.Equal(new Vector3i(110, 100, 18), ship.Rooms[AIRoomCategory.Reactor].LeverPosition);

        var plot = (BuildBattleMapMeta)BuiltInMaps.Describe(MapLayouts.BuildBattle);
        Assert.Equal((new(10, 1, 10), new(36, 24, 36)), (plot.allowedMinBlock, plot.allowedMaxBlock));
    }

    [Fact]
    public void EachTeamOfBedWarsHasTwoKeepers()
    {
        var islands = (BedWarsMapMeta)BuiltInMaps.Describe(MapLayouts.Named("DustIsland"));
        var last = islands.npc_metas[^1];

        Assert.Equal(2 * islands.TeamsCount, islands.npc_metas.Count);
        // The last keeper belongs to team 11 and stands four cells in x from the ingot position of
        // that team's summoner.
        Assert.Equal(("team_11_upgrades", "priest", "11"), (last.id, last.skin, last.open_panel_parameters));
        Assert.Equal(new Vector3i(21, 54, 140), last.position);
        Assert.Equal(new Vector3i(17, 54, 140), islands.teams_meta[11].summoner.ingot_position);
    }

    /// <summary>
    /// The first two rows name the algorithm that packed the bytes. The third names the wrong one
    /// and the fourth a value outside those two, so neither map can be read.
    /// </summary>
    [Theory]
    [InlineData(CompressAlgorithm.LZ4, CompressAlgorithm.LZ4)]
    [InlineData(CompressAlgorithm.LZMA, CompressAlgorithm.LZMA)]
    [InlineData(CompressAlgorithm.LZMA, CompressAlgorithm.LZ4)]
    [InlineData(CompressAlgorithm.LZ4, (CompressAlgorithm)2)]
    public void ASentMapIsLoadedOnceIfItCanBeRead(CompressAlgorithm packed, CompressAlgorithm named)
    {
        var sent = new Map();
        sent.SetBlock(3, 4, 5, new DataBlock(BlockId.Grass));
        var bytes = packed == CompressAlgorithm.LZ4 ? Records.EncodeLZ4(sent) : Records.EncodeLZMA(sent);
        var meta = new MapMetaRemote("sent");
        var maps = MapsManager.instance;

        _scene.Finish(maps.DoLoadRemoteMap(meta, bytes, named));
        var first = maps.ShowMap(meta);
        var progress = new List<float>();
        // Loading the same meta again must keep the first map and report progress once, as 1. If
        // the bytes could not be read, no progress is reported and no map becomes active.
        _scene.Finish(maps.DoLoadRemoteMap(meta, bytes, named, progress.Add));

        Assert.Equal(packed == named ? BlockId.Grass : null, MapsManager.activedMap?.GetBlock(3, 4, 5).blockID);
        Assert.Equal(packed == named ? [1f] : [], progress);
        Assert.Same(first, maps.GetMap(meta));
        maps.DestroyMap(meta);
        Assert.Null(MapsManager.activedMap);
        Assert.Null(maps.GetMap(meta));
    }
}
