/*
 * Holds the painters of one album as functions, so nothing is drawn until AlbumGenerator calls
 * them. It hands each one an easel of its painting's size, with the canvas already moved to its
 * place on the sheet and clipped to it. Each painter is one chain that works from back to front:
 * first a wall or sky, then distant things, then the animals, and last what stands before them.
 * Moving a call along the chain therefore changes what hides what.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Animals", from its smallest paintings to its largest.</summary>
internal static class AnimalAlbum
{
    /// <summary>
    /// The order is a contract: AlbumGenerator pairs these painters with the album's paintings by
    /// position, so swapping two entries puts each picture on the other's place, with that place's
    /// size. The number of entries must equal that of the album's paintings, or the generator
    /// throws before it draws the sheet. This array is at index 2 of the albums, so the painting
    /// with id 5 gets the seed 205. As an example of the layers, the large dot in one of the lion's
    /// pictures comes before the lion and shows behind it, while the grass comes after and covers
    /// its feet.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wall(0x58A0A8).Put(Cat, 50, 100, 90),
        easel => easel.Wall(0xE8C060).Put(Dog, 50, 100, 90),
        easel => easel.Wall(0x487858).Put(Fox, 50, 100, 90),
        easel => easel.Wall(0x88C070).Put(Panda, 50, 100, 90),
        easel => easel.Wall(0x68B0D8).Put(Lily, 50, 104, 70).Put(Frog, 50, 92, 80),
        easel => easel.Wall(0xF8E0A8).Put(Butterfly, 50, 92, 84, 0x4898E8),
        easel => easel.Sky(Day).Put(Daisy, 24, 116, 56).Put(Bee, 56, 72, 60),
        easel => easel.Sky(Heat).Put(Sun, 26, 30, 36, 0xFFFAE0).Hills(88, 3, 0xC8A850).Stand(Giraffe, 52, 96, 170),
        easel => easel.Sky(Dawn).Water(76, 0x68B8C8).Put(Flamingo, 52, 94, 150),
        easel => easel.Sky(Day).Hills(60, 6, 0x8CC860).Stand(Sheep, 26, 92, 66).Stand(Sheep, 74, 86, -52),
        easel => easel.Sky(Frost).Put(Iceberg, 80, 72, 60).Wash(70, 0xF4F8FC, 0xC8DCF0).Stand(Penguin, 24, 94, 76)
            .Stand(Penguin, 48, 94, 46, 0x8890A0).Stand(Penguin, 68, 94, 40, 0x8890A0),
        easel => easel.Sky(Dawn).Put(Bough, 50, 128, 150).Put(Bird, 36, 76, 58).Put(Bird, 70, 52, -48, 0xF8D040),
        easel => easel.Sky(Day).Hills(70, 5, 0x7CC058).Stand(Rabbit, 28, 94, 74).Put(Carrot, 52, 96, 44, turn: 50)
            .Stand(Rabbit, 76, 94, -60, 0xB89068),
        easel => easel.Wall(0xB86858).Put(Cat, 20, 100, 76, 0x484450).Put(Cat, 50, 100, 86).Put(Cat, 80, 100, 76, 0xD8D4D0),
        easel => easel.Wall(0x287870).Rays(50, 50).Put(Lion, 50, 96, 92),
        easel => easel.Sky(Night).Stars().Glow(50, 42, 56, 0xA8B8F0).Put(FullMoon, 50, 78, 70, 0xFFF8DC)
            .Put(Bough, 50, 124, 90).Put(Owl, 50, 84, 62),
        easel => easel.Wall(0x1C6048).Scatter(Leaf, 6, 50, 110, 56, 0x38885C, 0x2C7850).Put(Bough, 50, 112, 90)
            .Put(Parrot, 50, 92, 84),
        easel => easel.Sky(Frost).Scatter(Pine, 5, 72, 78, 54, 0x88A8B8).Hills(80, 3, 0xF4F8FC).Put(Fox, 50, 100, 72)
            .Scatter(Snowflake, 6, 10, 60, 7),
        easel => easel.Sky(Night).Stars().Put(FullMoon, 52, 76, 64, 0xFFF8DC).Hills(88, 4, 0x1A1C34).Put(Wolf, 48, 88, 58),
        easel => easel.Sky(Day).Scatter(Poppy, 5, 100, 110, 52, 0xF04A30, 0xF8D040).Put(Butterfly, 36, 48, 40, turn: -20)
            .Put(Butterfly, 76, 38, 26, 0xB868E0, 20),
        easel => easel.Sky(Heat).Put(Sun, 50, 70, 44, 0xFFF8D8).Hills(72, 2, 0xD8A858).Put(Acacia, 14, 78, 56, 0x6A5838)
            .Hills(84, 2, 0xC09848).Stand(Elephant, 38, 94, 56).Stand(Elephant, 56, 95, 30).Stand(Giraffe, 78, 94, -80)
            .Stand(Giraffe, 91, 95, -48),
        easel => easel.Sky(Dawn).Scatter(Pine, 9, 66, 70, 50, 0xA0B8B0).Hills(72, 3, 0x78A868).Rays(20, 0)
            .Put(Oak, 8, 92, 84, 0x4C8848).Stand(Deer, 50, 90, 60).Stand(Deer, 76, 92, -34, 0xC89058)
            .Stand(Rabbit, 26, 96, 16).Scatter(Grass, 8, 98, 104, 12),
        easel => easel.Sky(Day).Put(Cloud, 24, 26, 28).Hills(52, 5, 0xA0D080).Put(Cottage, 76, 58, 30)
            .Hills(66, 3, 0x74B858).Stand(Sheep, 20, 76, 22).Stand(Sheep, 48, 72, -18).Stand(Sheep, 78, 88, -30)
            .Put(Dog, 36, 104, 44).Put(Butterfly, 56, 40, 9),
        easel => easel.Sky(Heat).Rays(50, 44).Put(Acacia, 12, 62, 36, 0x8A6838).Hills(66, 3, 0xD0A850)
            .Stand(Giraffe, 84, 76, -52).Stand(Elephant, 16, 78, 26).Put(Dot, 46, 122, 50, 0xD89C40).Put(Lion, 46, 88, 62)
            .Scatter(Grass, 8, 100, 106, 20, 0xA88838),
        easel => easel.Wall(0x78B878).Scatter(Kelp, 7, 100, 104, 104, 0x4C9858, 0x68A860).Put(Panda, 38, 100, 68)
            .Put(Panda, 76, 102, 40).Put(Butterfly, 76, 40, 14).Scatter(Leaf, 6, 104, 112, 22),
        easel => easel.Sky(Night).Stars(60).Glow(40, 24, 44, 0x38C8A0).Put(Aurora, 50, 56, 84).Put(Iceberg, 78, 62, 34)
            .Water(60, 0x284880).Hills(76, 2, 0xDCE8F8).Stand(Penguin, 28, 92, 44).Stand(Penguin, 68, 88, 36)
            .Stand(Penguin, 48, 95, 24, 0x8890A0).Stand(Penguin, 88, 80, 16),
    ];
}
