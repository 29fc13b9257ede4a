/*
 * Covers the sea above and below the surface with a list of lambdas, each painting one picture on
 * the Easel passed to it. Views from above start with a daylight, sunset, storm or similar Sky and
 * mostly add Water at the height of the horizon. Underwater views use the Lagoon or Deep sky as
 * the water itself and make no Water call, adding Rays, Kelp, Bubble or Hills for the sea bed
 * instead. In both kinds the animals and ships take their place in the chain according to what
 * should cover them.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "The Sea", from its smallest paintings to its largest.</summary>
internal static class SeaAlbum
{
    /// <summary>
    /// The storm picture has no Water: two Hills calls act as waves, and the Galleon with base 86
    /// goes between the one at 76 and the one at 88, so the front wave is drawn after the hull. The
    /// wreck sinks into the sea bed the same way, with base 90 followed by Hills at 88. The sandy
    /// island is a Dot with base 250 and size 190, so large and low that just its top can reach the
    /// picture. Rays take a negative second number throughout this album, unlike the positive ones
    /// used behind portraits. Negative sizes on a Fish and a Seahorse must keep their sign.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Sky(Lagoon).Put(Fish, 50, 100, 82).Put(Bubble, 84, 26, 14),
        easel => easel.Wall(0xF0DCA8).Put(Starfish, 50, 90, 82, 0xF07048, 12),
        easel => easel.Sky(Day).Water(44, 0x38B0D0).Hills(72, 3, 0xF0DCA0).Stand(Crab, 50, 90, 78),
        easel => easel.Sky(Day).Water(72, 0x3888C8).Put(Sailboat, 50, 86, 74),
        easel => easel.Sky(Deep).Glow(50, 40, 50, 0x9868D0).Put(Jellyfish, 50, 92, 82),
        easel => easel.Wall(0x38A0A8).Put(Shell, 50, 90, 78, 0xF8C8D8).Put(Dot, 50, 84, 22),
        easel => easel.Sky(Lagoon).Put(Octopus, 50, 94, 86),
        easel => easel.Sky(Night).Stars(60).Glow(50, 28, 60, 0xFFE880).Water(80, 0x284880).Put(Lighthouse, 50, 90, 144),
        easel => easel.Sky(Lagoon).Scatter(Kelp, 3, 100, 104, 110).Put(Seahorse, 50, 76, 120).Scatter(Bubble, 3, 8, 30, 12),
        easel => easel.Sky(Sunset).Put(Sun, 50, 82, 46).Water(62, 0xB85870, 0xFFD890).Put(Sailboat, 78, 78, 42)
            .Put(Gull, 20, 32, 14, 0x38244C),
        easel => easel.Sky(Lagoon).Scatter(Fish, 7, 40, 104, 36, 0xF8D040, 0xF88830, 0xF8F0E0),
        easel => easel.Sky(Day).Water(70, 0x3898D0).Put(Dolphin, 30, 88, 78).Put(Dolphin, 72, 80, 60),
        easel => easel.Sky(Deep).Glow(76, 56, 50, 0x88D8E8).Put(Submarine, 44, 104, 88).Scatter(Bubble, 5, 14, 40, 10),
        easel => easel.Sky(Day).Water(56, 0x38B8D0).Put(Dot, 50, 250, 190, 0xF0DCA0).Put(Palm, 46, 72, 66)
            .Put(Chest, 64, 84, 26).Put(Gull, 16, 28, 14),
        easel => easel.Sky(Lagoon).Rays(30, -10).Scatter(Kelp, 4, 100, 106, 46).Put(Turtle, 50, 86, 76)
            .Scatter(Bubble, 4, 10, 30, 7),
        easel => easel.Sky(Heat).Put(Sun, 76, 40, 24, 0xE85848).Water(78, 0x2868A8).Put(Breaker, 46, 100, 96),
        easel => easel.Sky(Deep).Rays(50, -10).Hills(86, 3, 0xB8A878).Glow(50, 66, 40, 0xFFE070).Stand(Chest, 50, 92, 58)
            .Put(Kelp, 12, 96, 70).Put(Coral, 86, 96, 36).Put(Fish, 72, 36, -22),
        easel => easel.Sky(Storm).Put(Bolt, 18, 56, 46).Hills(76, 5, 0x285068).Put(Galleon, 54, 86, 72, turn: -10)
            .Hills(88, 6, 0x386880),
        easel => easel.Sky(Frost).Put(Iceberg, 34, 64, 58).Water(62, 0x3870A8).Put(Whale, 60, 96, 58, 0x384860),
        easel => easel.Sky(Lagoon).Hills(90, 3, 0xF0DCA0).Put(Coral, 24, 96, 52).Put(Coral, 76, 98, 42, 0xF8B048)
            .Put(Fish, 56, 58, 42).Put(Fish, 24, 34, 22, 0xF8D040).Put(Starfish, 50, 100, 18),
        easel => easel.Sky(Lagoon).Rays(40, -20).Scatter(Kelp, 8, 96, 100, 56, 0x38A088).Hills(90, 3, 0xF0DCA0)
            .Scatter(Coral, 7, 96, 104, 38, 0xF07080, 0xF8B048, 0xB878E0).Put(Turtle, 30, 62, 48).Put(Fish, 58, 44, 22)
            .Put(Fish, 68, 64, 18, 0xF8D040).Put(Fish, 76, 34, 16, 0xF8D040).Put(Seahorse, 90, 62, -34)
            .Scatter(Bubble, 8, 8, 40, 5),
        easel => easel.Sky(Sunset).Put(Sun, 24, 70, 26).Scatter(Cloud, 3, 20, 36, 28, 0xF8A888)
            .Water(66, 0x784878, 0xFFD890).Put(Galleon, 60, 86, 68).Put(Gull, 16, 36, 7, 0x38244C)
            .Put(Gull, 28, 28, 6, 0x38244C),
        easel => easel.Sky(Day).Scatter(Cloud, 3, 20, 34, 26).Water(58, 0x3090C8).Put(Sailboat, 20, 68, 20)
            .Put(Sailboat, 42, 63, 11, 0xF8C840).Hills(96, 6, 0xE8D4A0).Put(Mesa, 78, 100, 56, 0x788090)
            .Put(Lighthouse, 80, 74, 62).Put(Crab, 26, 99, 14).Put(Gull, 50, 30, 8),
        easel => easel.Sky(Lagoon).Rays(50, -20).Put(Whale, 50, 72, 78).Put(Whale, 26, 84, 30, 0x6890C8)
            .Scatter(Fish, 9, 84, 100, 8, 0xF8D040).Scatter(Bubble, 6, 6, 24, 4),
        easel => easel.Sky(Deep).Rays(70, -20).Put(Galleon, 66, 90, 62, 0x7A6048, 16).Hills(88, 3, 0x486078)
            .Put(Octopus, 26, 92, 44).Put(Submarine, 32, 42, 38).Scatter(Kelp, 5, 100, 106, 30).Put(Chest, 62, 98, 20)
            .Put(Jellyfish, 84, 30, 18),
        easel => easel.Sky(Deep).Glow(36, 36, 44, 0x9868D0).Glow(76, 62, 30, 0x48C8D8).Put(Jellyfish, 36, 72, 62)
            .Put(Jellyfish, 76, 86, 40, 0x88E8F0).Put(Jellyfish, 78, 32, 22, 0xF8B8C8).Put(Jellyfish, 14, 94, 20, 0xF8D890)
            .Scatter(Bubble, 9, 6, 96, 4),
    ];
}
