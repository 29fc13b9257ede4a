namespace Quorvanel.Content;

/// <summary>The maps that come with the game. No map may use this table, or it is remade with all others.</summary>
internal static class MapPlans
{
    public static readonly IReadOnlyList<MapPlan> All =
    [
        // The disguise game.
        HotelMap.Plan,
        TownSquareMap.Plan,
        VillaMap.Plan,
        AnimalVillageMap.Plan,
        SpaceMap.Plan,
        TownMap.Plan,
        LotusMap.Plan,
        ShipyardMap.Plan,
        CruiseMap.Plan,
        BeforeSpaceMap.Plan,
        SmallMallMap.Plan,
        SpookyMansionMap.Plan,
        ShoppingCenterMap.Plan,
        CrystalMallMap.Plan,
        ChristmasTownMap.Plan,
        FrozenMap.Plan,
        HillVillaMap.Plan,
        HighSchoolMap.Plan,

        // The other games, the lobbies and the homes.
        DesertCityMap.Plan,
        DustMap.Plan,
        PyramidMap.Plan,
        TempleMap.Plan,
        TuscanMap.Plan,
        ChristmasMap.Plan,
        DesertMap.Plan,
        DustIslandMap.Plan,
        GlacierMap.Plan,
        MushroomsMap.Plan,
        SeaMap.Plan,
        BlockPartyMap.Plan,
        BoomerangMap.Plan,
        BuildBattleMap.Plan,
        LibraryMap.Plan,
        SchoolMap.Plan,
        SpaceshipMap.Plan,
        TowerMap.Plan,
        SummerLobby.Plan,
        XmasLobby.Plan,
        Home1.Plan,
        Home2.Plan,
        Home3.Plan,
        Home4.Plan,
        Home5.Plan,
        Home6.Plan,
        Home7.Plan,
        Home8.Plan,
        Home9.Plan,
    ];
}
