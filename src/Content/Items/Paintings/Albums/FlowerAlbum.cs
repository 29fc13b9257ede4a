/*
 * Describes the flower paintings as delegates, one chain of Easel calls per painting, which a
 * caller picks by position and runs against an easel. A chain first covers the background with
 * Wall, Sky or a Water that starts at 0, then adds scenery, and then the flowers and any insects
 * or vessels. Flower names come from the Motifs import and sky names from Skies; they are plain
 * arguments here, so the same motif serves as a lone portrait, a scattered field or part of a
 * bouquet by changing only its numbers and colours.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Flowers", from its smallest paintings to its largest.</summary>
internal static class FlowerAlbum
{
    /// <summary>
    /// The turn argument is named wherever the colour before it is left out: Put(Rose, 34, 68, 54,
    /// turn: -24) keeps the default colour, while Put(Rose, 66, 68, 54, 0xF888A0, 24) passes both
    /// by position. Without the name, -24 would land in the colour slot. In the bouquets the Vase
    /// or Jug is stood last, so that it is drawn after the flowers it holds. Fields are built in
    /// rows from back to front, as with TallSunflower: 14 of size 22, then 8 of size 42, then 4 of
    /// size 76, so nearer rows must stay later in the chain.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wall(0x3868A8).Put(Sunflower, 50, 92, 84),
        easel => easel.Wall(0x58A868).Put(Daisy, 50, 90, 80),
        easel => easel.Wall(0xF8E8C8).Put(Tulip, 50, 104, 94),
        easel => easel.Wall(0x284038).Put(Rose, 50, 132, 124),
        easel => easel.Wall(0x88C8E0).Put(Blossom, 50, 90, 80),
        easel => easel.Wall(0x286878).Put(Lily, 50, 88, 86),
        easel => easel.Wall(0xD8E0A8).Put(Poppy, 50, 124, 116),
        easel => easel.Wall(0xF0E0B8).Put(Grass, 50, 102, 80).Put(Iris, 50, 100, 176),
        easel => easel.Sky(Day).Put(TallSunflower, 50, 102, 180).Put(Bee, 80, 14, 22),
        easel => easel.Sky(Day).Scatter(Tulip, 7, 100, 110, 84, 0xE84860, 0xF8D040, 0xF888B0),
        easel => easel.Sky(Dawn).Hills(66, 3, 0xA890D8).Scatter(Lavender, 9, 102, 112, 76),
        easel => easel.Wall(0x78B8D8).Put(Bough, 50, 120, 150).Scatter(Blossom, 7, 44, 84, 30, 0xF8B8D0, 0xFFE8F0),
        easel => easel.Wall(0xE0ECC8).Scatter(Bluebell, 5, 100, 108, 88, 0x5878E8, 0x8868D8),
        easel => easel.Water(0, 0x388890).Put(Lily, 28, 84, 70).Put(Lily, 74, 66, 54, 0xFFF8F0),
        easel => easel.Wall(0x403048).Table(84, 0x7A5230).Put(Rose, 34, 68, 54, turn: -24)
            .Put(Rose, 66, 68, 54, 0xF888A0, 24).Put(Rose, 50, 60, 56).Stand(Vase, 50, 94, 48, 0xE8E0D0),
        easel => easel.Sky(Day).Hills(60, 4, 0x88B858).Scatter(Poppy, 9, 72, 80, 24).Scatter(Poppy, 4, 100, 110, 58),
        easel => easel.Wall(0xF8E8D0).Scatter(Leaf, 5, 56, 96, 40).Put(Blossom, 30, 54, 42, 0xE86898)
            .Put(Daisy, 70, 60, 44, 0xF8A838).Put(Blossom, 48, 92, 46, 0x9878E0).Put(Daisy, 16, 90, 24)
            .Put(Daisy, 84, 92, 24),
        easel => easel.Sky(Dawn).Put(Peak, 50, 80, 64, 0x98A0D0).Water(78, 0x88A8D0).Put(Bough, 50, 66, 96)
            .Scatter(Blossom, 8, 16, 50, 16, 0xF8B8D0, 0xFFE8F0),
        easel => easel.Wall(0xE8D8B8).Cloth(80, 0x5890B8).Put(Lavender, 40, 62, 54, turn: -16)
            .Put(Lavender, 60, 62, 54, turn: 16).Put(Daisy, 38, 50, 20).Put(Daisy, 60, 46, 22)
            .Stand(Jug, 52, 94, 48, 0x5888B8),
        easel => easel.Wall(0x182838).Glow(50, 50, 50, 0x486898).Put(Leaf, 24, 96, 50, turn: -40)
            .Put(Leaf, 76, 96, 50, turn: 40).Put(Daisy, 50, 88, 78, 0xE85878).Put(Daisy, 50, 75, 52, 0xF8A0B0),
        easel => easel.Sky(Day).Put(Grass, 30, 102, 50).Put(Iris, 28, 102, 80).Put(Iris, 68, 106, 70, 0xF8D040)
            .Put(Butterfly, 74, 32, 24, turn: 20),
        easel => easel.Sky(Day).Scatter(Cloud, 4, 20, 34, 30).Hills(62, 4, 0x8CC860).Scatter(Lavender, 14, 80, 86, 30)
            .Scatter(Poppy, 11, 92, 100, 38, 0xF04A30, 0xFFFFFF)
            .Scatter(Tulip, 9, 104, 114, 50, 0xF8D040, 0xF888B0, 0xE84860).Put(Butterfly, 30, 42, 16, 0x4898E8)
            .Put(Bee, 72, 44, 12),
        easel => easel.Sky(Heat).Put(Sun, 76, 36, 22, 0xFFFAE0).Hills(56, 3, 0x98A848)
            .Scatter(TallSunflower, 14, 68, 72, 22).Scatter(TallSunflower, 8, 86, 92, 42)
            .Scatter(TallSunflower, 4, 112, 122, 76),
        easel => easel.Water(0, 0x387888, 0xB8E8D0).Glow(30, 20, 60, 0xA8D8B8)
            .Scatter(Lily, 5, 22, 38, 20, 0xFFF8F0, 0xF8A8C8).Scatter(Lily, 3, 56, 70, 32).Put(Lily, 30, 98, 44, 0xFFF8F0)
            .Put(Frog, 76, 96, 24),
        easel => easel.Sky(Day).Hills(58, 3, 0x88C068).Put(Cottage, 50, 66, 50).Put(Oak, 12, 70, 46, 0xF8B8D0)
            .Put(Oak, 88, 70, 42, 0xFFF0F4).Put(Road, 48, 100, 54)
            .Scatter(Rose, 10, 98, 108, 32, 0xD82C48, 0xF888A0, 0xFFF0D0),
        easel => easel.Sky(Night).Stars(60).Put(Moon, 80, 28, 18).Glow(40, 70, 50, 0x6888D8)
            .Scatter(Grass, 8, 100, 104, 40, 0x245048).Scatter(Bluebell, 5, 100, 110, 66, 0xA8C0FF, 0xE8E8FF)
            .Scatter(Star, 7, 36, 70, 5),
        easel => easel.Wall(0x242428).Table(84, 0x6B4A2F).Put(Leaf, 24, 70, 30, turn: -60).Put(Leaf, 76, 70, 30, turn: 60)
            .Put(Iris, 50, 52, 50).Put(Tulip, 30, 58, 46, 0xF8D040, -28).Put(Tulip, 70, 58, 46, turn: 28)
            .Put(Rose, 40, 66, 44, turn: -12).Put(Poppy, 62, 66, 42, turn: 14).Put(Daisy, 30, 62, 17)
            .Put(Blossom, 70, 64, 17).Put(Sunflower, 50, 62, 20).Stand(Vase, 50, 94, 42),
        easel => easel.Wall(0xF4E4D0).Put(Mandala, 50, 96, 92, 0xF888A8).Put(Dot, 50, 76, 52, 0xF4E4D0)
            .Put(Daisy, 50, 74, 48, 0xF8B838).Put(Blossom, 10, 18, 15).Put(Blossom, 90, 18, 15).Put(Blossom, 10, 97, 15)
            .Put(Blossom, 90, 97, 15),
        easel => easel.Sky(Dawn).Hills(66, 3, 0x98C880).Scatter(Oak, 4, 68, 72, 32, 0xF8C8D8).Water(78, 0x88B8D8)
            .Put(Pagoda, 66, 76, 36).Put(Bough, 40, 56, 100).Scatter(Blossom, 10, 8, 42, 13, 0xF8B8D0, 0xFFE8F0)
            .Scatter(Iris, 6, 104, 110, 26),
    ];
}
