/*
 * Holds paintings as functions, each of which paints a whole still life by chained calls on the
 * easel it is given. Nothing is painted when the list is built: the motifs are read and drawn only
 * when a function runs. Later calls paint over earlier ones, so Wall, which covers the canvas,
 * comes first, then a Glow or Window, then Table or Cloth, which cover everything below their
 * height, and then the objects from back to front. None of the calls used here draws a random
 * number, so the easel's seed does not change these paintings.
 */
using static Quorvanel.Content.Motifs;

namespace Quorvanel.Content;

/// <summary>The album "Still Lifes", from its smallest paintings to its largest.</summary>
internal static class StillLifeAlbum
{
    /// <summary>
    /// Stand adds a shadow for objects on the ground; Put is for those in or on others. What sits
    /// in a vase or bowl comes before it, so that its lower end is hidden; what lies on books comes
    /// after them. A colour after the size replaces the motif's Own, and turn is named where that
    /// colour is left out. Turn swings a motif about its centre, not its foot: the first Iris, at
    /// 38 with size 90 and turn -14, has its foot moved right by 50 * sin 14° * 0.9, about 11, to
    /// 49 on a square canvas, near the vase at 50.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wall(0x38504C).Table(76, 0x9A6A3F).Stand(Apple, 50, 88, 66),
        easel => easel.Wall(0x58384C).Table(76, 0x8A5F3C).Stand(Pear, 50, 90, 74),
        easel => easel.Wall(0x2C2834).Glow(50, 24, 44, 0xF8B858).Table(82, 0x6B4A2F).Stand(Candle, 50, 92, 80),
        easel => easel.Wall(0x6888A8).Table(74, 0xC8A070).Stand(Cup, 50, 90, 76),
        easel => easel.Wall(0x305888).Cloth(70, 0x4878C0).Stand(Lemon, 50, 88, 70),
        easel => easel.Wall(0xD8B880).Table(80, 0x7A5230).Stand(Clock, 50, 92, 76),
        easel => easel.Wall(0x487880).Table(76, 0xD8C8A0).Stand(Shell, 50, 90, 70),
        easel => easel.Wall(0x6A3038).Table(86, 0x5A3A22).Stand(Violin, 50, 92, 165),
        easel => easel.Wall(0xC8B898).Table(84, 0x8A5F3C).Put(Iris, 38, 62, 90, turn: -14)
            .Put(Iris, 62, 60, 96, 0x5878E8, 12).Stand(Vase, 50, 93, 90, 0xE8E0D0),
        easel => easel.Wall(0x403830).Table(72, 0x8A5F3C).Stand(Bread, 32, 88, 84).Stand(Cheese, 72, 90, 64),
        easel => easel.Wall(0x788C70).Cloth(70, 0xC8503C).Stand(Teapot, 36, 90, 90).Stand(Cup, 74, 92, 52),
        easel => easel.Wall(0x384058).Table(76, 0x7A5230).Stand(Books, 30, 90, 80).Stand(Hourglass, 72, 90, 72),
        easel => easel.Wall(0xB89868).Table(74, 0x6B4A2F).Stand(Pear, 24, 88, 62).Stand(Apple, 50, 90, 52)
            .Stand(Pear, 76, 88, 58, 0xE0A840),
        easel => easel.Wall(0x586878).Table(78, 0xB8A888).Stand(Bottle, 18, 90, 76).Stand(Jug, 42, 90, 62)
            .Stand(Bottle, 64, 90, 60, 0x4868A8).Stand(Vase, 84, 90, 56, 0xC86848),
        easel => easel.Wall(0x483040).Table(74, 0x8A5F3C).Stand(Grapes, 28, 92, 62).Stand(Goblet, 54, 88, 74)
            .Stand(Cherries, 78, 90, 44),
        easel => easel.Wall(0x30403C).Table(72, 0x8A5F3C).Put(Pear, 38, 72, 42).Put(Apple, 62, 72, 36)
            .Put(Grapes, 50, 76, 34).Stand(Bowl, 50, 88, 72).Stand(Cherries, 86, 92, 20),
        easel => easel.Wall(0x503028).Table(74, 0x6B4A2F).Stand(Bottle, 36, 86, 74).Stand(Goblet, 64, 88, 48)
            .Stand(Grapes, 20, 94, 28, 0xA8C858).Stand(Cheese, 80, 94, 28),
        easel => easel.Wall(0x242838).Glow(72, 36, 44, 0xF8B858).Table(76, 0x5A3A22).Stand(Books, 36, 90, 58)
            .Put(Apple, 32, 61, 22).Stand(Candle, 74, 88, 58),
        easel => easel.Wall(0x88A8B8).Cloth(72, 0x4878C0).Stand(Jug, 42, 86, 66, 0xF0ECE0).Stand(Lemon, 72, 92, 32)
            .Stand(Citrus, 22, 94, 22, 0xF8DC3C),
        easel => easel.Wall(0x485838).Table(76, 0x8A5F3C).Stand(Globe, 40, 88, 72).Stand(Hourglass, 78, 92, 40),
        easel => easel.Wall(0x6A4830).Table(72, 0x9A6A3F).Stand(Jug, 70, 82, 56, 0x587888).Stand(Pumpkin, 38, 92, 58)
            .Stand(Apple, 76, 94, 24),
        easel => easel.Wall(0x342C2C).Table(70, 0x7A5230).Stand(Bottle, 22, 82, 68).Stand(Jug, 76, 82, 58)
            .Put(Pineapple, 50, 72, 62).Put(Apple, 43, 74, 26).Put(Pear, 58, 74, 32).Stand(Bowl, 50, 88, 62, 0xD8A83C)
            .Stand(Bread, 32, 92, 36).Stand(Goblet, 12, 90, 38).Stand(Grapes, 68, 94, 28).Stand(Lemon, 88, 92, 24),
        easel => easel.Wall(0xD8C0A0).Put(Window, 68, 62, 54).Cloth(70, 0x5890B8).Put(Tulip, 22, 54, 40, turn: -14)
            .Put(Tulip, 30, 54, 42, 0xF8D040, 12).Stand(Vase, 26, 82, 40).Stand(Teapot, 54, 90, 42).Stand(Cup, 80, 92, 24)
            .Stand(Cupcake, 38, 96, 18),
        easel => easel.Wall(0x2C3840).Glow(22, 36, 44, 0xF8D080).Table(72, 0x6B4A2F).Stand(Lamp, 22, 82, 60)
            .Stand(Violin, 80, 84, 76).Stand(Books, 52, 88, 40).Put(Clock, 50, 68, 20).Stand(Cup, 32, 93, 18),
        easel => easel.Wall(0x28485C).Table(76, 0xB88848).Put(TallSunflower, 34, 62, 48, turn: -26)
            .Put(TallSunflower, 66, 62, 48, turn: 26).Put(TallSunflower, 50, 56, 52).Put(Sunflower, 42, 54, 20)
            .Put(Sunflower, 59, 56, 18, 0xF09828).Stand(Vase, 50, 90, 46, 0xD89850).Stand(Pear, 80, 92, 20)
            .Stand(Books, 18, 92, 26),
        easel => easel.Wall(0x403038).Put(Window, 24, 54, 44, 0xF8C890).Table(68, 0x8A5F3C).Stand(Jug, 74, 76, 46, 0x98A4B4)
            .Stand(Pineapple, 50, 78, 50).Stand(Melon, 28, 86, 34).Stand(Grapes, 60, 90, 22).Stand(Apple, 80, 90, 18)
            .Stand(Cherries, 44, 93, 14),
        easel => easel.Wall(0x30384C).Glow(80, 36, 36, 0xF8B858).Table(70, 0x6B4A2F).Stand(Globe, 32, 80, 58)
            .Stand(Candle, 80, 80, 48).Stand(Books, 62, 88, 32).Stand(Shell, 16, 92, 18).Stand(Hourglass, 42, 93, 24),
    ];
}
