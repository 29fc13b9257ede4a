/*
 * Turns the layouts in MapLayouts.All into map descriptions, which the catalogue of games stores
 * when it is filled. Of filters the layouts by game id and sends each through Describe, which
 * picks the type of description and leaves lobbies, team maps, spaceships and bed wars maps to
 * helpers. Nothing is cached here, so each call makes new objects.
 */
namespace Quorvanel;

/// <summary>
/// Creates the descriptions of the maps that come with the game, from the layouts that they were generated from.
/// </summary>
public static class BuiltInMaps
{
    /// <summary>Returns the built-in maps of a game; null if it has no layouts.</summary>
    public static MapMetaLocal[]? Of(string gameId)
    {
        // The order of MapLayouts.All is kept and becomes the order in which the maps are offered.
        var metas = MapLayouts.All.Where(layout => layout.GameId == gameId).Select(Describe).ToArray();
        return metas.Length == 0 ? null : metas;
    }

    /// <summary>
    /// The first matching arm wins: layout types are tested before game ids, so a TeamLayout goes
    /// to Teams whatever its id. A layout that no other arm matches becomes a plain MapMetaLocal
    /// with its game id, name, bounds and sea.
    /// </summary>
    public static MapMetaLocal Describe(MapLayout layout) => layout switch
    {
        HomeLayout home => new HomeTemplateMapMeta(home.Name, home.Min, home.Max)
        {
            dimension = home.Dimension,
            allowedMinBlockRaw = home.RawBuildRegion.Min,
            allowedMaxBlockRaw = home.RawBuildRegion.Max,
        },
        BuildingLayout plot => new BuildBattleMapMeta(plot.Name, plot.Min, plot.Max)
        {
            AllowedMinBlockRaw = plot.RawBuildRegion.Min,
            AllowedMaxBlockRaw = plot.RawBuildRegion.Max,
        },
        BlockPartyLayout hall => new BlockPartyMapMeta(hall.Name, hall.Min, hall.Max)
        {
            minStagePos = hall.RawStage.Min,
            maxStagePos = hall.RawStage.Max,
        },
        TntRunLayout shaft => new TNTRunMapMeta(shaft.Name, shaft.Min, shaft.Max) { tntFloors = [.. shaft.RawFloors] },
        BattleRoyaleLayout city => new SkyrendMapMeta(city.Name, city.Min, city.Max)
        {
            ValidStaffRegions = [.. city.LootRegions.Select(region => new SkyrendRegion(region.Min, region.Max))],
        },
        LobbyLayout lobby => Lobby(lobby),
        TeamLayout teams => Teams(teams),
        SpaceshipLayout ship => Spaceship(ship),
        BedWarsLayout islands => BedWars(islands),
        { GameId: GameIds.MurderMystery } => new MurderMysteryMapMeta(layout.Name, layout.Min, layout.Max),
        { GameId: GameIds.Disguise } => new QuorvanelMapMeta(layout.Name, layout.Min, layout.Max)
        {
            Sea = layout.Sea,
            IsAirless = layout.IsAirless,
        },
        _ => new MapMetaLocal(layout.GameId, layout.Name, layout.Min, layout.Max) { Sea = layout.Sea },
    };

    private static LobbyMapMeta Lobby(LobbyLayout layout)
    {
        // Music, weather and the figure's angles are chosen here, while the positions and the
        // camera below come from the layout. Any lobby other than XmasLobby gets the second set,
        // without weather.
        var meta = layout == MapLayouts.XmasLobby
            ? new LobbyMapMeta(layout.Name, layout.Min, layout.Max)
            {
                mobAngles = new(0, 48, 0),
                mobScale = new(1.4f),
                music = "xmas_title",
                weather = VEPrefabs.Snow,
                weatherPosition = new(120, 5, 67),
            }
            : new LobbyMapMeta(layout.Name, layout.Min, layout.Max) { mobAngles = new(0, 135, 0), music = "main_menu" };
        meta.mobPosition = layout.Figure;
        meta.cameraPosition = layout.Camera;
        meta.cameraAngles = layout.CameraAngles;
        return meta;
    }

    private static TeamMapMeta Teams(TeamLayout layout)
    {
        // Any game id other than Snowball gets the second type, so a further team game with its
        // own description needs a case here.
        TeamMapMeta meta = layout.GameId == GameIds.Snowball
            ? new SnowballMapMeta(layout.Name, layout.Min, layout.Max)
            : new VavoRIdudeMapMeta(layout.Name, layout.Min, layout.Max);
        meta.TeamRedSpawnPos = layout.Red;
        meta.TeamBlueSpawnPos = layout.Blue;
        return meta;
    }

    private static ZivuvIdaziviriMapMeta Spaceship(SpaceshipLayout layout)
    {
        // Min and Max count from Origin: with an origin of (10, 0, 20), a Min of (1, 2, 3) becomes
        // (11, 2, 23).
        Vector3i origin = layout.Origin;
        // Each room needs a category of its own, since ToDictionary throws on a duplicate. A
        // device moves to the middle of its cell in x and z only, so (4, 2, 7) becomes (4.5, 2,
        // 7.5).
        return new(layout.Name, origin + (Vector3i)layout.Min, origin + (Vector3i)layout.Max)
        {
            MeetingRoomCenter = layout.Table,
            Seats = [.. layout.Seats.Select(seat => new ZivuvIdaziviriSeatMeta(seat.Position, (BlockDirection)seat.Direction))],
            Rooms = layout.Rooms.ToDictionary(room => room.Category, room => new ZivuvIdaziviriRoomMeta(
                room.Color, (Vector3i)room.Device + new Vector3(0.5f, 0, 0.5f), (BlockDirection)room.Direction)),
        };
    }

    /// <summary>
    /// The index of a base in layout.Bases is its team number: teams_meta keeps that order, and
    /// SelectMany hands the same index to Keepers. The first base thus gets teams_meta[0] and the
    /// keepers of team 0.
    /// </summary>
    private static BedWarsMapMeta BedWars(BedWarsLayout layout) => new(layout.Name, layout.Min, layout.Max)
    {
        teams_meta =
            [.. layout.Bases.Select(team => new BedWarsMetaTeam(team.Spawn, team.Bed1, team.Bed2, Generator(team.Generator)))],
        summoners_meta_diamonds = [.. layout.Diamonds.Select(Generator)],
        summoners_meta_crystals = [.. layout.Crystals.Select(Generator)],
        npc_metas = [.. layout.Bases.SelectMany(Keepers)],
    };

    private static BedWarsMetaSummoner Generator(MapCell from) => new(from, BedWarsLayout.LandingOf(from));

    private static MapNpcMeta[] Keepers(BedWarsBase place, int team) =>
    [
        Keeper(team, "items", "librarian", place.ItemKeeper, "bw_npc_title_2", nameof(PanelBedWarsShopItems)),
        Keeper(team, "upgrades", "priest", place.UpgradeKeeper, "bw_npc_title_1", nameof(PanelBedWarsShopUpgrades)),
    ];

    /// <summary>
    /// The id joins team and shop, as in team_1_items, so it is unique while a team has one keeper
    /// per shop. The panel gets the team number as text.
    /// </summary>
    private static MapNpcMeta Keeper(int team, string shop, string skin, Vector3i position, string title, string panel) => new()
    {
        id = $"team_{team}_{shop}",
        mob = "Villager",
        skin = skin,
        position = position,
        title = title,
        title_sub = "bw_npc_sub_title",
        title_height = 2,
        open_panel = panel,
        open_panel_parameters = $"{team}",
    };
}
