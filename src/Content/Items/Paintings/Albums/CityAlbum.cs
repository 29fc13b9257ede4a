/*
 * Supplies the city scenes as a list of drawing recipes, each a lambda that takes an Easel and
 * runs one chain of calls on it. Building the list paints nothing: the sky and motif names,
 * brought in by the two static imports, are looked up only when a caller invokes an entry. An
 * Action returns nothing, so the value of the last call in a chain is dropped and whatever a
 * recipe achieves has to remain in the easel it was given. The lambdas capture no variables, so
 * one entry does not depend on another having run first.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Cities", from its smallest paintings to its largest.</summary>
internal static class CityAlbum
{
    /// <summary>
    /// Calls run from left to right, mostly from far to near, so Sky opens each entry and moving a
    /// later call changes what overlaps what. In the sunset scene with two skylines, the paler
    /// Skyline at 76 comes first, the darker one at 78 next, then Water at 78, and only then the
    /// Bridge and Sailboat. A negative size keeps its sign for a reason: the two Palms stand at 14
    /// and 86, both 36 from the middle, with sizes 66 and -66 to form a facing pair. Entries carry
    /// no name or size, so inserting one shifts the index of those after it.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Sky(Day).Skyline(100, 44, 0x98B0C8, 0xE8F4FC).Put(ClockTower, 50, 104, 98),
        easel => easel.Sky(Dawn).Hills(94, 1, 0x78A868).Put(Spire, 50, 96, 90),
        easel => easel.Sky(Heat).Put(Sun, 76, 38, 24, 0xFFFAE0).Wash(80, 0xE0B060).Put(Pyramid, 46, 88, 84),
        easel => easel.Sky(Day).Wash(88, 0xB8A888).Put(Temple, 50, 92, 86),
        easel => easel.Sky(Sunset).Skyline(100, 74, 0x202848, 0xFFD870),
        easel => easel.Sky(Day).Skyline(84, 60, 0x98A8C0, 0xE8F4FC).Wash(82, 0x585C68).Put(Taxi, 50, 94, 80),
        easel => easel.Sky(Sunset).Put(Sun, 50, 72, 56).Put(Pagoda, 50, 100, 90),
        easel => easel.Sky(Dawn).Put(Skyscraper, 50, 100, 186).Skyline(100, 34, 0x586890, 0xFFF0C0),
        easel => easel.Sky(Night).Stars(40).Skyline(90, 46, 0x283058, 0xF8C868).Wash(88, 0x384060)
            .Glow(50, 34, 56, 0xFFD878).Put(StreetLamp, 50, 96, 146).Put(Cat, 78, 100, 30),
        easel => easel.Sky(Sunset).Skyline(78, 34, 0x784878, 0xF8C868).Water(76, 0x684878, 0xFFD890)
            .Put(Bridge, 50, 90, 134),
        easel => easel.Sky(Day).Scatter(Townhouse, 6, 84, 84, 104, 0xD86848, 0xE8B858, 0x5888A8, 0x88A868)
            .Water(82, 0x3880A8),
        easel => easel.Sky(Dawn).Skyline(86, 66, 0xB898A8, 0xFFF0D0).Wash(84, 0x686470).Put(Tram, 50, 96, 104),
        easel => easel.Sky(Night).Stars(40).Put(Moon, 86, 34, 22).Skyline(78, 56, 0x202848, 0xFFD870)
            .Water(78, 0x182850, 0xFFD870),
        easel => easel.Sky(Heat).Put(Palace, 50, 92, 86).Wash(90, 0xD8A860).Put(Palm, 14, 96, 66).Put(Palm, 86, 96, -66),
        easel => easel.Sky(Dawn).Put(Palace, 50, 66, 62).Put(Townhouse, 8, 70, 62, 0xE89868)
            .Put(Townhouse, 92, 70, 62, 0xD87878).Water(66, 0x48A0A8).Put(Gondola, 50, 92, 62),
        easel => easel.Sky(Night).Stars(60).Glow(50, 46, 50, 0xC858A8).Put(Wheel, 50, 94, 88)
            .Skyline(100, 22, 0x181C38, 0xFFD870),
        easel => easel.Sky(Day).Put(Peak, 62, 74, 66, 0x8898C8).Hills(82, 3, 0x68A868).Put(Pagoda, 32, 94, 72)
            .Put(Oak, 80, 100, 40, 0xF8B8D0),
        easel => easel.Sky(Storm).Skyline(84, 44, 0x586478, 0xF8E0A0).Put(ClockTower, 68, 86, 82).Wash(84, 0x484C58)
            .Put(Tram, 34, 96, 52),
        easel => easel.Sky(Night).Put(Firework, 28, 48, 40).Put(Firework, 70, 40, 32, 0xF8D858)
            .Put(Firework, 54, 62, 22, 0x68D8F8).Skyline(100, 40, 0x181C38, 0xFFD870),
        easel => easel.Sky(Day).Water(50, 0x2880C8).Hills(78, 9, 0xD8C8A0).Put(Palace, 36, 78, 48)
            .Scatter(Cottage, 4, 92, 102, 32, 0x3868C0).Put(Sailboat, 82, 60, 14),
        easel => easel.Sky(Sunset).Put(Sun, 22, 62, 26).Skyline(76, 46, 0x985878, 0xF8B878)
            .Put(Skyscraper, 62, 78, 72, 0x584078).Skyline(78, 32, 0x402C58, 0xFFD870).Water(78, 0x583868, 0xFFD890)
            .Put(Bridge, 26, 88, 74).Put(Sailboat, 84, 94, 18),
        easel => easel.Sky(Dawn).Put(Balloon, 82, 34, 22).Skyline(82, 26, 0xC8A8B8, 0xFFF0D8).Put(Spire, 44, 86, 82)
            .Hills(86, 1, 0x78A868).Put(Townhouse, 8, 100, 56, 0xE8D0A8).Put(Townhouse, 92, 100, 56, 0xD8B898)
            .Scatter(Oak, 5, 100, 104, 20, 0xF8B8D0, 0x5CA844),
        easel => easel.Sky(Day).Scatter(Cloud, 3, 16, 28, 24).Put(Windmill, 86, 62, 44).Put(ClockTower, 30, 66, 62)
            .Scatter(Townhouse, 8, 76, 76, 58, 0xD86848, 0xE8B858, 0x5888A8, 0x88A868, 0xA85858).Wash(75, 0x888078)
            .Water(80, 0x3880A8).Put(Sailboat, 66, 97, 28),
        easel => easel.Sky(Night).Stars(50).Glow(20, 18, 24, 0xA8B8F0).Put(FullMoon, 20, 25, 14, 0xFFF8DC)
            .Skyline(80, 56, 0x384880, 0x8898C8).Put(Skyscraper, 58, 82, 78, 0x4860A8).Skyline(84, 38, 0x1C2444, 0xFFD870)
            .Wash(84, 0x282C3C).Put(StreetLamp, 12, 96, 30).Put(Taxi, 40, 97, 22).Put(Tram, 76, 95, 28),
        easel => easel.Sky(Frost).Scatter(Peak, 3, 52, 54, 36, 0xA8B8D8).Hills(58, 3, 0xE8F0F8).Put(Castle, 50, 60, 42)
            .Put(Townhouse, 26, 82, 34, 0x6888A8).Put(Townhouse, 74, 82, 34, 0xD8B068).Put(Townhouse, 9, 86, 42, 0xC86858)
            .Put(Townhouse, 91, 86, 42, 0x6888A8).Hills(84, 1, 0xF4F8FC).Put(Pine, 50, 98, 32)
            .Put(Star, 50, 68, 8).Scatter(Snowflake, 12, 6, 70, 4),
        easel => easel.Sky(Nebula).Stars(50).Put(Ringed, 80, 32, 30).Glow(50, 76, 60, 0xE858A0)
            .Skyline(90, 52, 0x382868, 0x68E8F8).Put(Skyscraper, 30, 92, 80, 0x7858C8).Put(Skyscraper, 62, 92, 60, 0x48A8C8)
            .Put(Saucer, 50, 34, 18).Put(Saucer, 14, 44, 11).Wash(90, 0x201838).Put(Dome, 82, 98, 30)
            .Put(Tram, 34, 99, 24, 0x48C8D8),
    ];
}
