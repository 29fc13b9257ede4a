namespace Quorvanel;

/// <summary>The catalogue of worlds and games, with the maps that come with them. It is filled at start-up.</summary>
public static class ClassesManager
{
    /// <summary>All worlds and games, in the order in which lists show them.</summary>
    public static IReadOnlyList<ClassMeta> classMetas { get; private set; } = [];

    /// <summary>The games for which rooms can be created: those with registered rules.</summary>
    public static IEnumerable<ClassMetaGame> RoomGames =>
        classMetas.OfType<ClassMetaGame>().Where(game => GameLogics.Has(game.id));

    /// <summary>The worlds and games for which players can make maps: homes, and the games that allow such maps.</summary>
    public static IEnumerable<ClassMetaVisible> CraftableClasses =>
        classMetas.OfType<ClassMetaVisible>()
            .Where(meta => meta is { id: GameIds.Home } or ClassMetaGame { allowThirdPartyMaps: true });

    /// <summary>The icon for a map that has none.</summary>
    public static Texture? IconMapEmpty => Resources.Texture("map_icons_placeholder/empty");

    /// <summary>The placeholder for a map's icon while that is loading.</summary>
    public static Texture? IconMapLoading => Resources.Texture("map_icons_placeholder/loading");

    /// <summary>Fills the catalogue at once, and ends when the icons of the home templates are loaded.</summary>
    public static IEnumerator<Wait> InitClassesManager()
    {
        classMetas = Declare();
        LobbyMapMeta.actived = GetMapMeta<LobbyMapMeta>(GameIds.Lobby, MapLayouts.XmasLobby.Name);
        return DoLoadTemplateIcons();
    }

    public static List<ClassMeta> GetMetas(Func<ClassMeta, bool> predicate) => [.. classMetas.Where(predicate)];

    public static ClassMeta? GetMeta(string gameId) => classMetas.FirstOrDefault(meta => meta.id == gameId);

    public static MapMetaLocal? GetMapMeta(string gameId, string mapName) => GetMeta(gameId)?.GetMapMeta(mapName);

    public static T? GetMapMeta<T>(string gameId, string mapName) where T : MapMetaLocal => GetMapMeta(gameId, mapName) as T;

    public static T?[]? GetMapMetas<T>(string gameId) where T : MapMetaLocal => GetMeta(gameId)?.GetMapMetas<T>();

    public static HomeTemplateMapMeta? GetHomeTemplate(string? mapName) =>
        GetMapMeta<HomeTemplateMapMeta>(GameIds.HomeTemplate, mapName ?? "");

    public static HomeTemplateMapMeta[] GetHomeTemplates() =>
        [.. GetMeta(GameIds.HomeTemplate)?.mapMetas?.OfType<HomeTemplateMapMeta>() ?? []];

    private static ClassMeta[] Declare() =>
    [
        new(GameIds.HomeTemplate) { mapMetas = BuiltInMaps.Of(GameIds.HomeTemplate) },
        new ClassMetaVisible(GameIds.Home) { mapMetas = [] },
        new(GameIds.Lobby) { mapMetas = BuiltInMaps.Of(GameIds.Lobby) },
        new ClassMetaGame(GameIds.Impostors, room => room.Players(16, 8, 16).Paintings()) { nameHues = (0, 0.3f) },
        new ClassMetaGame(
            GameIds.Disguise,
            room => room.Players(16, 8, 24).Minutes(20, 15, 30).Modes("qrv_classic", "qrv_survival").Paintings())
        {
            allowThirdPartyMaps = true,
            listedModes = ["classic_mode", "survival_mode"],
        },
        new ClassMetaGame(GameIds.BattleRoyale, room => room.Players(10, 8, 24).Paintings()) { fixedMinutes = 30 },
        new ClassMetaGame(GameIds.Snowball, room => room.Players(8, 4, 24).Minutes(15, 10, 20).Paintings())
        {
            allowThirdPartyMaps = true,
            hasTeamBanners = true,
        },
        new ClassMetaGame(GameIds.RolePlay, room => room.Players(16, 8, 24).Paintings()) { isRolePlay = true },
        new ClassMetaGame(GameIds.BedWars, room => room.TeamSize(2, 1, 6).Players(16, 2, 24).Minutes(30, 25, 35).Paintings())
        {
            nameHues = (0, 1),
            maxDirectMembers = 12,
            // The mode of this game is the size of a team.
            listedModes = ["solo_mode", "solo_mode", "pvp_mode"],
        },
        new ClassMetaGame(GameIds.MurderMystery, room => room.Players(16, 8, 24).Minutes(20, 15, 25).Paintings())
        {
            allowThirdPartyMaps = true,
        },
        new ClassMetaGame(GameIds.Parkour, room => room.Players(16, 8, 24)),
        new ClassMetaGame(GameIds.MazeRunner, room => room.Players(16, 8, 24).Minutes(15, 10, 20).Paintings()),
        new ClassMetaGame(
            GameIds.CopsAndRobbers,
            room => room.Players(10, 6, 10).Minutes(15, 10, 20).Modes("cnc_survival", "cnc_deathmatch", "cnc_flag").Paintings())
        {
            allowThirdPartyMaps = true,
            hasTeamBanners = true,
            listedModes = ["team_survival_mode", "team_deathmatch_mode", "capture_flag_mode"],
        },
        new ClassMetaGame(GameIds.BuildBattle, room => room.Players(16, 8, 24).Minutes(20, 15, 30).Paintings()),
        new ClassMetaGame(GameIds.BlockParty, room => room.Players(16, 8, 24).Paintings()),
        new ClassMetaGame(GameIds.TntRun, room => room.Players(10, 8, 24).Paintings()),
    ];

    private static IEnumerator<Wait> DoLoadTemplateIcons()
    {
        var loadings = Array.ConvertAll(GetHomeTemplates(), template => VEPersistent.instance.StartTask(template.DoLoadIcon()));
        foreach (var loading in loadings)
            yield return loading;
    }
}
