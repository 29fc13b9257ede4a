/*
 * Paints heroes, their gear and their foes through a list of delegates, each of which sends one
 * chain of calls to the Easel it receives. Every chain starts with a Wall or a Sky, continues with
 * light effects and scenery, and adds the figures after what stands behind them. No painting
 * happens while the array is built, and the lambdas hold no data of their own, so an entry can be
 * run again on another easel.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Heroes", from its smallest paintings to its largest.</summary>
internal static class HeroAlbum
{
    /// <summary>
    /// Figures are ordered so that the main one overlaps the rest. The group portrait puts the
    /// Archer and Viking at 14 and 86 with size 70, then the Wizard and Queen at 32 and 68 with
    /// size 80, and last the Knight at 50 with size 92. The crossed swords share one position and
    /// differ only in turn, 55 and -55, and the Shield follows to cover the crossing. Likewise the
    /// sword turned by 180 comes before the grey Mesa, which then hides its end. The negative sizes
    /// of one Dragon and its Flame belong together, so change both signs or neither.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wall(0xB84848).Put(Ninja, 50, 102, 104),
        easel => easel.Wall(0x48A0B8).Put(Pirate, 50, 102, 100),
        easel => easel.Wall(0xF0B858).Put(Firefighter, 50, 102, 104),
        easel => easel.Wall(0x78B8E8).Put(Pilot, 50, 102, 104),
        easel => easel.Wall(0x58A898).Put(Doctor, 50, 102, 100),
        easel => easel.Wall(0x8A3040).Rays(50, 50).Put(Shield, 50, 90, 80),
        easel => easel.Wall(0x486888).Put(Viking, 50, 102, 98),
        easel => easel.Wall(0x244840).Rays(50, 24).Glow(50, 34, 60, 0xE8F8C8).Put(Sword, 50, 84, 146, turn: 180)
            .Put(Mesa, 50, 112, 110, 0x788090),
        easel => easel.Sky(Night).Stars().Glow(70, 20, 40, 0xA8E8FF).Put(Star, 70, 28, 32, 0xE8F8FF)
            .Put(Wizard, 50, 100, 128),
        easel => easel.Sky(Sunset).Put(Sun, 66, 92, 62).Hills(90, 3, 0x241C34).Put(Rider, 36, 92, 82)
            .Put(Castle, 86, 90, 40, 0x38244C),
        easel => easel.Sky(Storm).Put(Dragon, 26, 100, 96, 0xC84040).Put(Flame, 66, 70, 70),
        easel => easel.Sky(Day).Water(66, 0x3888C0).Put(Galleon, 74, 84, 68).Put(Pirate, 26, 102, 96, 0x284878),
        easel => easel.Wall(0x385838).Scatter(Pine, 6, 96, 104, 84, 0x284830).Put(Archer, 34, 102, 96)
            .Put(Target, 78, 76, 46),
        easel => easel.Wall(0x384878).Put(Sword, 50, 96, 94, turn: 55).Put(Sword, 50, 96, 94, turn: -55)
            .Put(Shield, 50, 88, 72, 0xB83038).Put(Star, 12, 62, 26).Put(Star, 88, 62, 26),
        easel => easel.Wall(0x385888).Rays(50, 46).Put(Knight, 50, 100, 94, 0xB83038),
        easel => easel.Wall(0x286858).Tile(Rosette, 4, 22, 0, 0x38806C).Put(Queen, 50, 100, 94),
        easel => easel.Wall(0xE86848).Rays(50, 46).Skyline(100, 44, 0x883848, 0xF8C868).Put(Masked, 50, 100, 90),
        easel => easel.Sky(Frost).Scatter(Peak, 2, 70, 74, 60).Water(70, 0x386890).Put(Viking, 50, 100, 90, 0x385878),
        easel => easel.Sky(Night).Stars().Put(FullMoon, 62, 62, 54, 0xFFF0D0).Put(Pagoda, 80, 100, 62)
            .Put(Ninja, 36, 100, 80),
        easel => easel.Wall(0x6A3040).Rays(50, 60).Put(Archer, 14, 100, 70).Put(Viking, 86, 100, 70)
            .Put(Wizard, 32, 102, 80).Put(Queen, 68, 102, 80).Put(Knight, 50, 104, 92),
        easel => easel.Sky(Sunset).Scatter(Peak, 3, 72, 74, 44, 0x784878).Put(Castle, 14, 74, 36, 0x584068)
            .Hills(78, 3, 0x483050).Put(Dragon, 76, 90, -72).Put(Flame, 42, 58, -30, turn: -16).Hills(94, 2, 0x241C34)
            .Put(Rider, 24, 95, 44),
        easel => easel.Sky(Day).Scatter(Cloud, 3, 20, 30, 26).Skyline(84, 54, 0x88A8C8, 0xE8F4FC).Put(Pilot, 20, 100, 56)
            .Put(Doctor, 80, 100, 56).Put(Firefighter, 50, 102, 68),
        easel => easel.Sky(Dawn).Rays(50, 40).Put(Castle, 50, 64, 60).Hills(66, 3, 0x68A058).Put(Knight, 28, 100, 60)
            .Put(Queen, 72, 100, 60).Put(Shield, 50, 102, 26),
        easel => easel.Sky(Nebula).Stars().Put(Dragon, 82, 34, -32, 0x8858C8).Glow(22, 36, 30, 0xA8E8FF)
            .Put(Star, 22, 46, 20, 0xE8F8FF).Put(Spiral, 22, 54, 36).Put(Wizard, 52, 100, 78, 0x3858B0),
    ];
}
