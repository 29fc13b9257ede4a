/*
 * Holds the fixed facts of the game's built-in maps, such as sizes, regions and positions, as
 * static records built once when the class is first used. The typed fields serve code that needs
 * one class of map; they are then joined into one list, which the lookups by name search. A map's
 * name also becomes the last part of its folder, so changing a name changes both the lookup and
 * the path. Positions called raw in the records lie three rows above the cell they stand for, and
 * must be lowered before they are used as cells.
 */
namespace Quorvanel.Catalog;

/// <summary>All built-in maps. The maps of a class are listed in the order in which they are offered.</summary>
public static class MapLayouts
{
    /// <summary>
    /// Grouped by dimension, from small to large. The regions are raw, so players build in
    /// BuildRegion: for "Home6" rows 6 to 21 become rows 3 to 18. In each entry the raw upper
    /// corner is one less than Max on all three axes, a pattern to keep when a house is resized.
    /// </summary>
    public static readonly HomeLayout[] Homes =
    [
        new("Home6", HomeDimension.Small, (30, 22, 30), new((2, 6, 4), (29, 21, 29))),
        new("Home7", HomeDimension.Small, (26, 25, 33), new((2, 6, 3), (25, 24, 32))),
        new("Home8", HomeDimension.Small, (24, 27, 19), new((2, 6, 3), (23, 26, 18))),
        new("Home2", HomeDimension.Middle, (26, 22, 37), new((2, 6, 3), (25, 21, 36))),
        new("Home5", HomeDimension.Middle, (34, 33, 47), new((2, 6, 3), (33, 32, 46))),
        new("Home9", HomeDimension.Middle, (28, 27, 33), new((3, 6, 4), (27, 26, 32))),
        new("Home1", HomeDimension.Large, (42, 36, 43), new((2, 6, 3), (41, 35, 42))),
        new("Home3", HomeDimension.Large, (57, 23, 40), new((2, 6, 4), (56, 22, 39))),
        new("Home4", HomeDimension.Large, (46, 37, 51), new((2, 6, 4), (45, 36, 50))),
    ];

    /// <summary>
    /// These are single fields and not an array, so the joined list has to name each of them.
    /// Figure and camera are points with fractions, not cells, and are not raw: in "Lobby1" the
    /// camera is 1.2 above the figure's position and 3.45 before it along z.
    /// </summary>
    public static readonly LobbyLayout
        Lobby1 = new("Lobby1", (94, 20, 63), new(45.8f, 4, 24.15f), new(47, 5.2f, 20.7f), new(0, 0, 0)),
        XmasLobby = new("XmasLobby", (126, 55, 121), new(120.5f, 5, 70), new(125.64f, 6.38f, 72.15f), new(-10, -100, 0));

    /// <summary>
    /// The maps of the disguise game. "LuxuryCruise" is longer than the world and is cut off at the world's end.
    /// </summary>
    public static readonly MapLayout[] Disguise =
    [
        new(GameIds.Disguise, "Hotel", (90, 40, 84)),
        new(GameIds.Disguise, "TownSquare", (99, 27, 100)),
        new(GameIds.Disguise, "Villa", (128, 36, 129)),
        new(GameIds.Disguise, "AnimalVillage", (132, 38, 133)),
        new(GameIds.Disguise, "Space", (160, 75, 160)) { IsAirless = true },
        new(GameIds.Disguise, "Town", (133, 34, 154)),
        new(GameIds.Disguise, "Lotus", (133, 49, 138)),
        new(GameIds.Disguise, "Shipyard", (178, 57, 151)) { Sea = 6 },
        new(GameIds.Disguise, "Cruise", (63, 47, 94)) { Sea = 5 },
        new(GameIds.Disguise, "BeforeSpace", (126, 83, 109)),
        new(GameIds.Disguise, "SmallMall", (162, 29, 86)),
        new(GameIds.Disguise, "SpookyMansion", (99, 37, 73)),
        new(GameIds.Disguise, "ShoppingCenter", (123, 34, 72)),
        new(GameIds.Disguise, "CrystalMall", (201, 32, 69)),
        new(GameIds.Disguise, "ChristmasTown", (151, 37, 191)),
        new(GameIds.Disguise, "Frozen", (190, 119, 220)),
        new(GameIds.Disguise, "HillVilla", (112, 30, 125)),
        new(GameIds.Disguise, "HighSchool", (124, 56, 126)),
        new(GameIds.Disguise, "IceWorld", (148, 34, 156)),
        new(GameIds.Disguise, "PoliceStation", (74, 58, 74)),
        new(GameIds.Disguise, "Hospital", (65, 54, 89)),
        new(GameIds.Disguise, "VacationHouse", (55, 30, 67)),
        new(GameIds.Disguise, "SeaSideResort", (108, 36, 138)) { Sea = 3 },
        new(GameIds.Disguise, "Cartoon", (109, 69, 103)),
        new(GameIds.Disguise, "Factory", (120, 56, 121)),
        new(GameIds.Disguise, "CountrySide", (112, 24, 104)),
        new(GameIds.Disguise, "CornerBuilding", (52, 48, 66)),
        new(GameIds.Disguise, "LuxuryCruise", (46, 79, 316)) { Sea = 4 },
        new(GameIds.Disguise, "Squre", (135, 45, 137)),
        new(GameIds.Disguise, "Office", (103, 40, 111)),
        new(GameIds.Disguise, "Industria", (127, 65, 101)),
        new(GameIds.Disguise, "Bridge", (90, 49, 81)) { Sea = 3 },
    ];

    /// <summary>
    /// Lowered, the region runs from (10, 1, 10) to (36, 24, 36). Both corners count, which makes
    /// 27 by 24 by 27 cells.
    /// </summary>
    public static readonly BuildingLayout BuildBattle =
        new(GameIds.BuildBattle, "BuildBattle", (41, 38, 41), new((10, 4, 10), (36, 27, 36)));

    /// <summary>
    /// The stage is a single raw row of 48 by 48 cells, since 88 - 41 + 1 = 48 and 92 - 45 + 1 =
    /// 48. It is given raw and the record has no lowered form of its own, so raw row 12 stands for
    /// row 9.
    /// </summary>
    public static readonly BlockPartyLayout BlockParty = new("BlockParty", (130, 59, 136), new((41, 12, 45), (88, 12, 92)));

    /// <summary>
    /// Each map's floors are evenly spaced, 11 rows apart in "Tower" and 14 in "Boomerang". The top
    /// one must come first, because it is the floor that the map contains and the others are copies
    /// of it. The rows are raw: 82 stands for row 79.
    /// </summary>
    public static readonly TntRunLayout[] TntRun =
    [
        new("Tower", (35, 108, 37), [82, 71, 60, 49, 38, 27, 16, 5]),
        new("Boomerang", (62, 71, 64), [49, 35, 21, 7]),
    ];

    /// <summary>
    /// These need nothing beyond the common data, so they are plain layouts told apart from other
    /// classes by their game id. The folder of the first is "MM/School".
    /// </summary>
    public static readonly MapLayout[] MurderMystery =
    [
        new(GameIds.MurderMystery, "School", (92, 45, 99)),
        new(GameIds.MurderMystery, "Librarys", (93, 28, 73)),
    ];

    /// <summary>
    /// Both teams' positions have the same type, so the compiler would not notice if they were
    /// swapped; the argument names keep them apart.
    /// </summary>
    public static readonly TeamLayout[] CopsAndRobbers =
    [
        new(GameIds.CopsAndRobbers, "Dust", (162, 42, 159), Red: (60, 20, 110), Blue: (82, 26, 29)),
        new(GameIds.CopsAndRobbers, "Tuscan", (176, 45, 161), Red: (145, 23, 82), Blue: (37, 25, 79)),
        new(GameIds.CopsAndRobbers, "Temple", (103, 34, 156), Red: (84, 15, 78), Blue: (21, 15, 114)),
    ];

    /// <summary>
    /// The teams face each other along z: they share x and row, and lie 68 cells either side of z =
    /// 76.
    /// </summary>
    public static readonly TeamLayout Pyramid =
        new(GameIds.Snowball, "Pyramid", (153, 50, 151), Red: (67, 11, 144), Blue: (67, 11, 8));

    /// <summary>
    /// The map does not start at (0, 0, 0), so its size must be counted from Min: 142 - 12 + 1 =
    /// 131 cells along x, 15 rows and 138 cells along z. The rooms' positions are in row 99, the
    /// row in which MapEncoderZivuvIdaziviri stands its furniture. That class gives a lever to each
    /// room listed here except the meeting room, so a new entry also gets one.
    /// </summary>
    public static readonly SpaceshipLayout Spaceship = new("Spaceship", (142, 100, 141), Origin: (-432, 0, -416),
    [
        new(AIRoomCategory.Meeting, "72f8fc", (66, 99, 62), 0),
        new(AIRoomCategory.Engine, "2a621a", (71, 99, 107), 3),
        new(AIRoomCategory.Trash, "8eb445", (106, 99, 101), 1),
        new(AIRoomCategory.Electrical, "fcf050", (34, 99, 81), 2),
        new(AIRoomCategory.Utility, "813bee", (89, 99, 89), 1),
        new(AIRoomCategory.Cafeteria, "ee7238", (18, 99, 68), 1),
        new(AIRoomCategory.Workspace, "5f5f60", (136, 99, 60), 3),
        new(AIRoomCategory.Flowers, "e74c42", (36, 99, 46), 1),
        new(AIRoomCategory.Medbay, "bfbebe", (77, 99, 37), 2),
        new(AIRoomCategory.Quarters, "336cf3", (129, 99, 34), 0),
        new(AIRoomCategory.Toilets, "fffefd", (38, 99, 16), 0),
        new(AIRoomCategory.Machines, "75f94c", (51, 99, 25), 2),
        new(AIRoomCategory.Reactor, "f2bb42", (110, 99, 18), 0),
    ])
    { Min = (12, 86, 4) };

    /// <summary>
    /// Each region is one row high and includes both corners; the first covers 52 by 11 cells. The
    /// lower corner must come first, as MapBox.Cells counts upwards and yields nothing otherwise.
    /// Add new regions at the end, so that the existing indices keep their meaning.
    /// </summary>
    public static readonly BattleRoyaleLayout DesertCity = new("DesertCity", (242, 31, 242),
    [
        new((19, 4, 64), (70, 4, 74)), new((4, 4, 105), (22, 4, 115)), new((7, 4, 82), (19, 4, 92)),
        new((41, 4, 106), (45, 4, 117)), new((35, 4, 121), (49, 4, 125)), new((43, 4, 130), (49, 4, 138)),
        new((59, 4, 85), (63, 4, 93)), new((47, 4, 94), (54, 4, 103)), new((29, 4, 78), (50, 4, 82)),
        new((50, 4, 145), (63, 4, 153)), new((72, 3, 63), (84, 3, 237)), new((48, 4, 177), (69, 4, 185)),
        new((39, 4, 183), (46, 4, 185)), new((41, 4, 188), (45, 4, 195)), new((60, 4, 212), (65, 4, 219)),
        new((86, 4, 91), (95, 4, 111)), new((92, 4, 83), (102, 4, 90)), new((99, 4, 94), (113, 4, 106)),
        new((87, 4, 115), (90, 4, 135)), new((92, 4, 114), (114, 4, 118)), new((92, 4, 133), (114, 4, 138)),
        new((87, 4, 138), (90, 4, 154)), new((92, 4, 150), (149, 4, 153)), new((118, 4, 115), (150, 4, 119)),
        new((119, 4, 122), (123, 4, 130)), new((118, 4, 132), (124, 4, 136)), new((118, 4, 139), (123, 4, 147)),
        new((125, 4, 127), (129, 4, 141)), new((130, 4, 120), (134, 4, 131)), new((130, 4, 137), (134, 4, 148)),
        new((135, 4, 126), (139, 4, 141)), new((143, 4, 126), (147, 4, 141)), new((93, 4, 178), (116, 4, 182)),
        new((94, 4, 183), (96, 4, 190)), new((97, 4, 194), (117, 4, 198)), new((119, 4, 176), (121, 4, 197)),
        new((106, 4, 201), (128, 4, 211)), new((148, 4, 169), (155, 4, 177)), new((149, 4, 177), (155, 4, 187)),
        new((156, 4, 177), (163, 4, 180)), new((157, 4, 182), (168, 4, 193)), new((150, 4, 189), (154, 4, 193)),
        new((155, 3, 146), (164, 3, 164)), new((167, 4, 147), (207, 4, 153)), new((182, 4, 160), (200, 4, 168)),
        new((170, 4, 156), (173, 4, 174)), new((182, 4, 122), (186, 4, 135)), new((187, 4, 121), (214, 4, 125)),
        new((174, 4, 106), (195, 4, 107)), new((215, 4, 94), (218, 4, 117)), new((227, 4, 71), (234, 4, 104)),
        new((226, 4, 142), (233, 4, 170)), new((186, 4, 77), (200, 4, 91)), new((202, 4, 65), (207, 4, 93)),
        new((209, 4, 70), (216, 4, 86)), new((188, 4, 64), (198, 4, 70)), new((186, 4, 46), (203, 4, 56)),
        new((149, 4, 78), (172, 4, 86)), new((168, 4, 88), (173, 4, 100)), new((134, 4, 69), (140, 4, 77)),
        new((128, 4, 83), (130, 4, 96)), new((107, 4, 51), (122, 4, 57)), new((87, 3, 72), (125, 3, 77)),
        new((121, 3, 102), (169, 3, 110)), new((196, 8, 135), (200, 8, 158)), new((198, 3, 102), (210, 3, 111)),
    ]);

    /// <summary>
    /// Must stay below the fields it joins, because static fields are set in the order in which
    /// they are written. Above them, an array would still be null and spreading it would throw,
    /// while a single map would enter the list as null and break the lookup. A map in a new field
    /// is found by name only once it is added here.
    /// </summary>
    public static readonly MapLayout[] All =
    [
        .. Homes, Lobby1, XmasLobby, Spaceship, .. Disguise, DesertCity, Pyramid, .. BedWarsLayouts.All, .. MurderMystery,
        .. CopsAndRobbers, BuildBattle, BlockParty, .. TntRun,
    ];

    /// <summary>Returns the map with a name. All names are unique, even across classes.</summary>
    public static MapLayout Named(string name) => All.Single(layout => layout.Name == name);

    /// <summary>
    /// Searches the maps of every class, then casts. An unknown or doubled name makes Single throw,
    /// and a map of another kind makes the cast throw, so the result is never null. A base type
    /// works too: "Home6" can be fetched as a HomeLayout, a BuildingLayout or a MapLayout, but not
    /// as a TeamLayout.
    /// </summary>
    public static T Named<T>(string name) where T : MapLayout => (T)Named(name);
}
