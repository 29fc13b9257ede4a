/*
 * Builds outdoor views from back to front, with one lambda per painting that drives an Easel
 * through a single chain of calls. Each chain begins with a Sky; light, peaks, hills or water
 * follow, and trees, houses and animals are added on the ground laid before them. Depth comes
 * solely from this order together with the numbers and colours passed, since nothing else in the
 * list marks a layer as near or far. The array is only a catalogue: a caller chooses an entry and
 * hands it the easel to work on.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Landscapes", from its smallest paintings to its largest.</summary>
internal static class LandscapeAlbum
{
    /// <summary>
    /// Ground is drawn after the things whose feet it should hide, with a small overlap to avoid a
    /// gap: peaks with base 62 are followed by Water from 60, and a Sun with base 78 by Hills at
    /// 76. Trees meant to stand on a hill come after it instead. The misty dawn view also darkens
    /// with nearness, from peaks 0xA8A0CC through hills 0x7C90B8, pines 0x486C88 and hills 0x3C6068
    /// to the front pines 0x244848. Tulip rows grow as they thin out: 22 of size 10, 16 of size 15,
    /// 11 of size 23. Keep such steps in sequence when editing.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Sky(Day).Hills(74, 6, 0x6CB850).Put(Oak, 50, 88, 68),
        easel => easel.Sky(Sunset).Put(Sun, 50, 78, 42).Hills(76, 8, 0x5A3460),
        easel => easel.Sky(Day).Put(Peak, 50, 90, 84).Hills(90, 3, 0x4C9858),
        easel => easel.Sky(Heat).Put(Sun, 76, 42, 26, 0xFFFAE0).Hills(80, 5, 0xE0A858).Put(Cactus, 40, 94, 72),
        easel => easel.Sky(Night).Stars().Put(Moon, 72, 42, 28).Hills(86, 4, 0xC8D8F0).Put(Pine, 34, 94, 68, 0x1E5048),
        easel => easel.Sky(Dawn).Hills(80, 5, 0x7CB860).Put(Windmill, 50, 92, 84),
        easel => easel.Sky(Day).Water(68, 0x38B0D0).Hills(90, 4, 0xF0DCA0).Put(Palm, 48, 96, 82),
        easel => easel.Sky(Day).Put(Cloud, 60, 18, 50).Put(Pine, 16, 38, 40).Put(Pine, 84, 38, 46)
            .Put(Waterfall, 50, 84, 112).Water(82, 0x3898C8),
        easel => easel.Sky(Dawn).Put(Cloud, 26, 62, 50).Put(Balloon, 56, 46, 70).Put(Balloon, 24, 68, 26, 0x48A8D8)
            .Hills(84, 7, 0x8CB878).Hills(94, 5, 0x5C9850),
        easel => easel.Sky(Heat).Put(Sun, 62, 88, 60, 0xFFF4C8).Hills(88, 2, 0x3A2A34).Put(Acacia, 30, 92, 84)
            .Put(Acacia, 84, 90, 40),
        easel => easel.Sky(Day).Put(Rainbow, 50, 84, 130).Put(Cloud, 18, 76, 44).Hills(78, 6, 0x8CC860)
            .Hills(92, 5, 0x5CA848),
        easel => easel.Sky(Frost).Scatter(Peak, 3, 78, 82, 66, 0x98ACD0).Hills(80, 3, 0xF4F8FC)
            .Scatter(Pine, 6, 90, 100, 46),
        easel => easel.Sky(Sunset).Put(Sun, 30, 70, 30).Put(Mesa, 72, 84, 80).Put(Mesa, 12, 84, 44)
            .Wash(82, 0xC87848, 0x8A4830),
        easel => easel.Sky(Day).Hills(52, 7, 0x98C878).Hills(66, 5, 0xF0CC58).Put(Cottage, 72, 74, 44)
            .Hills(88, 4, 0x9A78DC),
        easel => easel.Sky(Day).Put(Cloud, 22, 28, 26).Put(Peak, 28, 62, 46, 0x98A8C8).Put(Peak, 66, 62, 60)
            .Water(60, 0x3C90C8).Hills(94, 5, 0x4C9848).Put(Pine, 12, 98, 54).Put(Pine, 28, 102, 36),
        easel => easel.Sky(Dawn).Hills(60, 5, 0xD8A878).Scatter(Birch, 6, 70, 76, 48, 0xF0B83C, 0xE88030)
            .Hills(78, 3, 0xC88838).Put(Road, 50, 100, 44).Put(Oak, 16, 98, 60, 0xD85830).Put(Birch, 86, 100, 70),
        easel => easel.Sky(Night).Stars(70).Glow(50, 36, 50, 0x38C8A0).Put(Aurora, 50, 66, 80)
            .Scatter(Peak, 3, 80, 82, 36, 0x38487C).Hills(82, 3, 0xB8CCE8).Put(Cottage, 66, 92, 28)
            .Put(Pine, 22, 96, 36, 0x183C40),
        easel => easel.Sky(Sunset).Glow(50, 34, 40, 0xFFB040).Put(Volcano, 50, 82, 72).Water(80, 0x583868, 0xFFB060)
            .Put(Palm, 12, 104, 50, 0x241C34),
        easel => easel.Sky(Storm).Put(Bolt, 62, 70, 50).Scatter(Cloud, 4, 22, 32, 50, 0x485068, 0x586078)
            .Hills(72, 4, 0x98A050).Hills(86, 4, 0xC8B050).Put(Oak, 26, 88, 42, 0x3C7040),
        easel => easel.Sky(Day).Put(Cloud, 78, 26, 30).Hills(56, 5, 0xA0D080).Hills(68, 5, 0x74B858)
            .Put(Cottage, 60, 72, 34).Put(Road, 44, 100, 50).Put(Oak, 18, 84, 46, 0xF8B8D0).Scatter(Poppy, 7, 96, 104, 14),
        easel => easel.Sky(Dawn).Glow(70, 50, 50, 0xFFF4D0).Put(Sun, 70, 58, 20, 0xFFFAE0)
            .Scatter(Peak, 5, 68, 72, 50, 0xA8A0CC).Hills(70, 5, 0x7C90B8).Scatter(Pine, 18, 82, 86, 22, 0x486C88)
            .Hills(86, 3, 0x3C6068).Scatter(Pine, 11, 100, 108, 38, 0x244848),
        easel => easel.Sky(Day).Scatter(Cloud, 3, 18, 30, 26).Scatter(Peak, 3, 58, 60, 40, 0xA0B4D4).Hills(64, 4, 0x8CC070)
            .Put(Castle, 62, 66, 46).Hills(76, 5, 0x68B050).Put(Road, 56, 100, 52).Scatter(Oak, 3, 92, 104, 30)
            .Put(Gull, 24, 36, 7),
        easel => easel.Sky(Sunset).Put(Sun, 34, 62, 24).Hills(60, 3, 0x784878).Water(64, 0xB85870, 0xFFD890)
            .Put(Sailboat, 60, 80, 24).Hills(98, 4, 0x38244C).Put(Pine, 90, 102, 60, 0x2C2040)
            .Put(Pine, 78, 104, 38, 0x2C2040).Put(Gull, 20, 30, 7, 0x38244C),
        easel => easel.Sky(Day).Put(Cloud, 80, 20, 24).Put(Peak, 20, 56, 40, 0x98A8C8).Put(Peak, 84, 56, 36, 0x98A8C8)
            .Put(Peak, 52, 58, 54).Scatter(Pine, 14, 60, 63, 15).Water(62, 0x38A0C8).Hills(86, 4, 0x68B050)
            .Put(Cottage, 72, 90, 24).Put(Pine, 12, 98, 48).Put(Deer, 38, 96, 18).Scatter(Daisy, 9, 95, 101, 4),
        easel => easel.Sky(Night).Stars(60).Glow(74, 20, 30, 0xA8B8F0).Put(FullMoon, 74, 28, 15, 0xFFF8DC)
            .Scatter(Peak, 3, 60, 62, 38, 0x485C98).Hills(64, 4, 0xA8BCE4).Scatter(Pine, 8, 70, 74, 18, 0x244860)
            .Hills(78, 3, 0xD0DCF4).Glow(44, 80, 24, 0xFFD070).Put(Cottage, 44, 88, 30, 0xF4F8FC)
            .Put(Pine, 84, 100, 46, 0x1C4450).Put(Pine, 10, 102, 36, 0x1C4450),
        easel => easel.Sky(Dawn).Put(Sun, 24, 44, 16, 0xFFFAE0).Put(Balloon, 76, 30, 18).Hills(52, 3, 0xA8C090)
            .Put(Windmill, 58, 62, 46).Hills(64, 2, 0x78B058).Scatter(Tulip, 22, 74, 76, 10, 0xF8D040)
            .Scatter(Tulip, 16, 84, 87, 15, 0xF888B0).Scatter(Tulip, 11, 100, 104, 23),
    ];
}
