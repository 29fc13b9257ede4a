namespace Quorvanel;

/// <summary>The catalogue of worlds and games, with the maps that come with them. It is filled at start-up.</summary>
public static class ClassesManager
{
    public const string HOME_TEMPLATE = GameIds.HomeTemplate;
    public const string HOME = GameIds.Home;
    public const string LOBBY = GameIds.Lobby;
    public const string QUORVANEL = GameIds.Disguise;
    public const string BLOCK_PARTY = GameIds.BlockParty;
    public const string TNT_RUN = GameIds.TntRun;
    public const string BUILD_BATTLE = GameIds.BuildBattle;
    public const string COPS_AND_ROBBERS = GameIds.CopsAndRobbers;
    public const string MAZE_RUNNER = GameIds.MazeRunner;
    public const string MURDER_MYSTERY = GameIds.MurderMystery;
    public const string BED_WARS = GameIds.BedWars;
    public const string ROLE_PLAY = GameIds.RolePlay;
    public const string PARKOUR = GameIds.Parkour;
    public const string SNOWBALL = GameIds.Snowball;
    public const string SKYREND = GameIds.BattleRoyale;
    public const string IMPOSTORS = GameIds.Impostors;

    /// <summary>All worlds and games, in the order in which lists show them.</summary>
    public static IReadOnlyList<ClassMeta> classMetas { get; private set; } = [];

    /// <summary>The games for which rooms can be created: those with registered rules.</summary>
    public static IEnumerable<ClassMetaGame> RoomGames =>
        classMetas.OfType<ClassMetaGame>().Where(game => GameLogics.Has(game.id));

    /// <summary>The worlds and games for which players can make maps: homes, and the games that allow such maps.</summary>
    public static IEnumerable<ClassMetaVisible> CraftableClasses =>
        classMetas.OfType<ClassMetaVisible>().Where(meta => meta is { id: HOME } or ClassMetaGame { allowThirdPartyMaps: true });

    /// <summary>The icon for a map that has none.</summary>
    public static Texture? IconMapEmpty => Resources.Texture("map_icons_placeholder/empty");

    /// <summary>The placeholder for a map's icon while that is loading.</summary>
    public static Texture? IconMapLoading => Resources.Texture("map_icons_placeholder/loading");

    /// <summary>Fills the catalogue at once, and ends when the icons of the home templates are loaded.</summary>
    public static IEnumerator<Wait> InitClassesManager()
    {
        classMetas = Declare();
        LobbyMapMeta.actived = GetMapMeta<LobbyMapMeta>(LOBBY, MapLayouts.XmasLobby.Name);
        return DoLoadTemplateIcons();
    }

    public static List<ClassMeta> GetMetas(Func<ClassMeta, bool> predicate) => [.. classMetas.Where(predicate)];

    public static ClassMeta? GetMeta(string gameId) => classMetas.FirstOrDefault(meta => meta.id == gameId);

    public static MapMetaLocal? GetMapMeta(string gameId, string mapName) => GetMeta(gameId)?.GetMapMeta(mapName);

    public static T? GetMapMeta<T>(string gameId, string mapName) where T : MapMetaLocal => GetMapMeta(gameId, mapName) as T;

    public static T?[]? GetMapMetas<T>(string gameId) where T : MapMetaLocal => GetMeta(gameId)?.GetMapMetas<T>();

    public static HomeTemplateMapMeta? GetHomeTemplate(string? mapName) =>
        GetMapMeta<HomeTemplateMapMeta>(HOME_TEMPLATE, mapName ?? "");

    public static HomeTemplateMapMeta[] GetHomeTemplates() =>
        [.. GetMeta(HOME_TEMPLATE)?.mapMetas?.OfType<HomeTemplateMapMeta>() ?? []];

    private static ClassMeta[] Declare() =>
    [
        new(HOME_TEMPLATE) { mapMetas = BuiltInMaps.Of(HOME_TEMPLATE) },
        new ClassMetaVisible(HOME) { mapMetas = [] },
        new(LOBBY) { mapMetas = BuiltInMaps.Of(LOBBY) },
        new ClassMetaGame(IMPOSTORS, room => room.Players(16, 8, 16).Paintings()) { nameHues = (0, 0.3f) },
        new ClassMetaGame(
            QUORVANEL, room => room.Players(16, 8, 24).Minutes(20, 15, 30).Modes("qrv_classic", "qrv_survival").Paintings())
        {
            allowThirdPartyMaps = true,
            listedModes = ["classic_mode", "survival_mode"],
        },
        new ClassMetaGame(SKYREND, room => room.Players(10, 8, 24).Paintings()) { fixedMinutes = 30 },
        new ClassMetaGame(SNOWBALL, room => room.Players(8, 4, 24).Minutes(15, 10, 20).Paintings())
        {
            allowThirdPartyMaps = true,
            hasTeamBanners = true,
        },
        new ClassMetaGame(ROLE_PLAY, room => room.Players(16, 8, 24).Paintings()) { isRolePlay = true },
        new ClassMetaGame(BED_WARS, room => room.TeamSize(2, 1, 6).Players(16, 2, 24).Minutes(30, 25, 35).Paintings())
        {
            nameHues = (0, 1),
            maxDirectMembers = 12,
            // The mode of this game is the size of a team.
            listedModes = ["solo_mode", "solo_mode", "pvp_mode"],
        },
        new ClassMetaGame(MURDER_MYSTERY, room => room.Players(16, 8, 24).Minutes(20, 15, 25).Paintings())
        {
            allowThirdPartyMaps = true,
        },
        new ClassMetaGame(PARKOUR, room => room.Players(16, 8, 24)),
        new ClassMetaGame(MAZE_RUNNER, room => room.Players(16, 8, 24).Minutes(15, 10, 20).Paintings()),
        new ClassMetaGame(
            COPS_AND_ROBBERS,
            room => room.Players(10, 6, 10).Minutes(15, 10, 20).Modes("cnc_survival", "cnc_deathmatch", "cnc_flag").Paintings())
        {
            allowThirdPartyMaps = true,
            hasTeamBanners = true,
            listedModes = ["team_survival_mode", "team_deathmatch_mode", "capture_flag_mode"],
        },
        new ClassMetaGame(BUILD_BATTLE, room => room.Players(16, 8, 24).Minutes(20, 15, 30).Paintings()),
        new ClassMetaGame(BLOCK_PARTY, room => room.Players(16, 8, 24).Paintings()),
        new ClassMetaGame(TNT_RUN, room => room.Players(10, 8, 24).Paintings()),
    ];

    private static IEnumerator<Wait> DoLoadTemplateIcons()
    {
        var loadings = Array.ConvertAll(GetHomeTemplates(), template => VEPersistent.instance.StartTask(template.DoLoadIcon()));
        foreach (var loading in loadings)
            yield return loading;
    }
}
