/*
 * Paints planets, spacecraft and visitors from a list of lambdas, each a chain of calls on the
 * Easel it is given. A chain opens with a Sky, or with a Wall in the case of the Alien portrait,
 * and normally adds Stars before the bodies so that planets and ships are drawn over them. Surface
 * scenes then lay Hills and place craters, domes, rovers or astronauts after that ground. An entry
 * keeps nothing between runs, and its chain's return value is discarded, so the easel alone
 * carries the result.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Space", from its smallest paintings to its largest.</summary>
internal static class SpaceAlbum
{
    /// <summary>
    /// The planet line-up keeps its bodies on one axis by setting the base to about 50 plus half
    /// the size: FullMoon 54 and 8, Planet 66 and 32, Ringed 72 and 44, and the Sun 95 and 90 at
    /// -4, partly beyond the left edge. The eclipse puts a dark Dot of size 52 at 51 over a Sun of
    /// size 54 at 50; taken as widths they span 25 to 77 and 23 to 77, so the bright rim stays on
    /// the left, where the white Star is added last. Changing one of these numbers means
    /// recomputing its partner.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Sky(Cosmos).Stars().Put(Earth, 50, 86, 72),
        easel => easel.Sky(Nebula).Stars().Put(Ringed, 50, 96, 92),
        easel => easel.Sky(Cosmos).Stars().Put(FullMoon, 50, 84, 68),
        easel => easel.Wall(0x483888).Put(Alien, 50, 100, 90),
        easel => easel.Sky(Night).Stars().Put(Comet, 50, 90, 80),
        easel => easel.Sky(Cosmos).Glow(50, 50, 64, 0xFF9030).Rays(50, 50).Put(Sun, 50, 76, 52, 0xFFD050),
        easel => easel.Sky(Nebula).Stars().Put(Rocket, 50, 92, 86, turn: 40),
        easel => easel.Sky(Night).Stars(60).Glow(50, 76, 50, 0xFFB050).Put(Rocket, 50, 78, 130)
            .Scatter(Cloud, 3, 98, 106, 70),
        easel => easel.Sky(Night).Stars().Glow(50, 62, 56, 0xB8F8A8).Put(Saucer, 50, 36, 84).Hills(92, 3, 0x284848)
            .Put(Sheep, 50, 72, 46, turn: -20),
        easel => easel.Sky(Cosmos).Stars().Put(Earth, 30, 230, 190).Put(Satellite, 72, 76, 66, turn: -20),
        easel => easel.Sky(Heat).Put(Mesa, 80, 76, 56, 0xB85838).Hills(74, 4, 0xC86840).Stand(Rover, 36, 94, 72),
        easel => easel.Sky(Night).Stars().Put(Dipper, 66, 100, 104).Hills(92, 3, 0x141C38).Put(Telescope, 20, 96, 62),
        easel => easel.Sky(Cosmos).Stars().Put(Moon, 12, 66, -32).Put(FullMoon, 50, 76, 52).Put(Moon, 88, 66, 32)
            .Put(Star, 30, 56, 12).Put(Star, 70, 56, 12),
        easel => easel.Sky(Nebula).Stars().Put(Saucer, 24, 80, 66).Put(Saucer, 58, 50, 40, 0xE8A0C0)
            .Put(Planet, 86, 92, 46, 0x48B8A8),
        easel => easel.Sky(Nebula).Stars().Put(Earth, 82, 34, 24).Put(Astronaut, 44, 90, 76, turn: -18),
        easel => easel.Sky(Cosmos).Stars().Glow(50, 50, 52, 0x7858D0).Put(Spiral, 50, 94, 88),
        easel => easel.Sky(Cosmos).Stars().Put(Planet, 46, 88, 76, 0xD89868).Put(FullMoon, 86, 28, 14)
            .Put(FullMoon, 12, 22, 8, 0xE8C878),
        easel => easel.Sky(Cosmos).Stars().Put(Earth, 62, 56, 38).Hills(70, 3, 0xA8A8BC).Scatter(Crater, 4, 80, 98, 26),
        easel => easel.Sky(Cosmos).Stars().Glow(50, 50, 56, 0xFFE8B0).Put(Sun, 50, 77, 54, 0xFFF8E0)
            .Put(Dot, 51, 76, 52, 0x0A0C24).Put(Star, 31, 42, 20, 0xFFFFFF),
        easel => easel.Sky(Nebula).Stars().Put(Ringed, 72, 48, 46, 0x88D0E8).Hills(76, 5, 0x9858A8)
            .Put(Coral, 16, 88, 38, 0x58E8C0).Put(Alien, 52, 100, 56),
        easel => easel.Sky(Cosmos).Stars().Glow(0, 50, 70, 0xFF9030).Put(Sun, -4, 95, 90, 0xFFD050)
            .Put(FullMoon, 25, 54, 8, 0xB8A898).Put(Planet, 32, 57, 13, 0xE8C080).Put(Earth, 41, 58, 15)
            .Put(Planet, 49, 56, 11, 0xD85838).Put(Planet, 60, 66, 32, 0xD89868).Put(Ringed, 77, 72, 44)
            .Put(Planet, 90, 58, 15, 0x88D8E0).Put(Planet, 97, 57, 12, 0x4870D8),
        easel => easel.Sky(Cosmos).Stars().Put(Earth, 80, 36, 24).Hills(68, 3, 0xA8A8BC).Scatter(Crater, 5, 78, 100, 22)
            .Stand(Dome, 20, 76, 36).Stand(Rover, 78, 86, -28).Stand(Astronaut, 48, 94, 50),
        easel => easel.Sky(Nebula).Glow(30, 40, 50, 0xE858A0).Glow(70, 60, 50, 0x38A8E0).Stars()
            .Scatter(Star, 6, 16, 96, 9, 0xFFFFFF).Put(Spiral, 80, 40, 30).Put(Rocket, 40, 84, 56, turn: 60),
        easel => easel.Sky(Nebula).Stars().Put(Ringed, 56, 72, 84).Put(FullMoon, 16, 24, 10)
            .Scatter(Peak, 4, 88, 90, 28, 0x584088).Hills(88, 2, 0x382860).Put(Astronaut, 24, 96, 22)
            .Put(Rocket, 80, 98, 30),
        easel => easel.Sky(Cosmos).Stars().Glow(40, 110, 80, 0x58A8F8).Put(Earth, 40, 164, 110)
            .Put(Satellite, 74, 40, 34, turn: 20).Put(Astronaut, 32, 52, 40, turn: 24).Put(FullMoon, 90, 62, 9),
        easel => easel.Sky(Sunset).Stars(36).Put(Planet, 26, 40, 28, 0x88C8E0).Put(FullMoon, 50, 20, 8)
            .Put(Mesa, 78, 68, 40, 0xA04838).Hills(68, 2, 0xC06040).Stand(Dome, 28, 80, 34).Stand(Dome, 54, 76, 20)
            .Stand(Rocket, 84, 88, 44).Stand(Rover, 48, 96, 22),
    ];
}
