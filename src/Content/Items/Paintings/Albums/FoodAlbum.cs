/*
 * Lists the food still lifes and candy scenes as lambdas over an Easel, to be invoked one at a
 * time by whoever holds the easel. A recipe lays its background first, as a Wall, a Sky, or a
 * Cloth or Wash that starts at 0, and then usually a Table or Cloth as the surface for the food.
 * Stand appears only in chains that have already laid such a surface, whereas Put is also used for
 * things that float, lean or lie behind others.
 */
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Skies;

namespace Quorvanel.Content;

/// <summary>The album "Food", from its smallest paintings to its largest.</summary>
internal static class FoodAlbum
{
    /// <summary>
    /// Overlap depends on call order. In the fruit bowl scene the Pineapple, Pear, Grapes, Apple
    /// and Citrus are put first and the Bowl is stood after them, so its front can cover their
    /// lower parts. The pizza keeps its plate concentric by arithmetic: the Dot has base 97 and
    /// size 94, the Pizza base 92 and size 84, and base minus half the size gives 50 for both, so a
    /// change of size needs half that change in the base. Motifs may stand in for something else,
    /// as the yellow Donut does high in the dawn sky of the candy scene.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wall(0x88D0C8).Put(Cupcake, 50, 92, 88),
        easel => easel.Wall(0xF8E090).Put(Donut, 50, 90, 80),
        easel => easel.Wall(0xF8D8D8).Put(Strawberry, 50, 90, 82),
        easel => easel.Wall(0x68B0E0).Put(Burger, 50, 92, 86),
        easel => easel.Wall(0xF8F0D0).Put(Cherries, 50, 88, 78),
        easel => easel.Wall(0xE88858).Put(Egg, 52, 92, 84),
        easel => easel.Wall(0x3878A8).Put(Citrus, 50, 88, 78),
        easel => easel.Wall(0xF8C8D8).Rays(50, 30).Put(IceCream, 50, 94, 172),
        easel => easel.Wall(0x48B0A8).Table(88, 0xF0DCA0).Stand(Pineapple, 50, 94, 160),
        easel => easel.Wall(0xA8C8B8).Table(80, 0x6B4A2F).Stand(Sushi, 28, 90, 90).Stand(Sushi, 74, 90, 84, 0xE04858),
        easel => easel.Wall(0xF8E8B8).Put(Melon, 26, 80, 82).Put(Melon, 74, 80, 82, 0xF8C840),
        easel => easel.Wall(0x9878D0).Put(Lollipop, 20, 104, 90, turn: -12).Put(Lollipop, 50, 100, 90, 0x48B8E8)
            .Put(Lollipop, 80, 104, 90, 0xF8A830, 12),
        easel => easel.Wall(0x88C0E0).Put(Donut, 18, 78, 56).Put(Donut, 50, 78, 56, 0x6B4020)
            .Put(Donut, 82, 78, 56, 0xFFF4E0),
        easel => easel.Wall(0xC8D8A0).Table(78, 0x9A6A3F).Stand(Pumpkin, 30, 92, 78).Put(Carrot, 62, 96, 76, turn: 24)
            .Put(Carrot, 80, 98, 70, turn: 36),
        easel => easel.Cloth(0, 0xD84838).Put(Dot, 50, 97, 94, 0xF8F8F4).Put(Pizza, 50, 92, 84),
        easel => easel.Wall(0xF8D8A8).Cloth(74, 0x58A0C8).Stand(Pancakes, 50, 92, 90).Put(Strawberry, 50, 46, 20),
        easel => easel.Wall(0xE88858).Rays(50, 60).Table(82, 0x6B4A2F).Stand(Noodles, 48, 92, 84, 0x284878),
        easel => easel.Wall(0x68B8B0).Scatter(Star, 6, 14, 50, 9).Table(82, 0xF8E8D0).Stand(Cake, 50, 92, 84),
        easel => easel.Wall(0xF8C848).Rays(50, 60).Table(80, 0xD84838).Stand(Soda, 72, 86, 66).Stand(Fries, 34, 92, 64),
        easel => easel.Wash(0, 0xF8F0D0).Tile(Citrus, 3, 30, 0.5f, 0xF89A28, 0xF8DC3C, 0x98CC48, 0xF87868),
        easel => easel.Wall(0xF8D8E0).Cloth(74, 0xE878A0).Stand(Cake, 50, 88, 80).Stand(Cupcake, 26, 90, 40, 0xA8E4C0)
            .Stand(Cupcake, 74, 90, 40, 0xFFF0C0).Stand(Teapot, 10, 88, 42).Stand(Cup, 90, 92, 30)
            .Scatter(Star, 9, 12, 36, 8, 0xFFFFFF),
        easel => easel.Wall(0x48A8B8).Rays(50, 60).Cloth(72, 0xD84838).Stand(Soda, 80, 84, 58, 0xE84848)
            .Stand(Fries, 20, 86, 52).Stand(Burger, 50, 94, 64),
        easel => easel.Sky(Day).Hills(46, 4, 0x8CC860).Put(Oak, 86, 52, 42).Cloth(60, 0xD84838).Stand(Bottle, 22, 76, 44)
            .Stand(Bread, 46, 76, 36).Stand(Melon, 74, 82, 34).Stand(Cheese, 24, 96, 26).Stand(Apple, 48, 94, 18)
            .Stand(Grapes, 66, 98, 20),
        easel => easel.Wall(0x305848).Table(76, 0x9A6A3F).Put(Pineapple, 50, 66, 60).Put(Pear, 28, 70, 32)
            .Put(Grapes, 72, 70, 30).Put(Apple, 42, 72, 24).Put(Citrus, 60, 72, 20).Stand(Bowl, 50, 90, 78, 0xF0E8D8)
            .Stand(Strawberry, 14, 94, 14).Stand(Lemon, 86, 94, 20),
        easel => easel.Sky(Dawn).Put(Donut, 76, 32, 24, 0xF8D048).Put(Cloud, 24, 26, 30).Hills(62, 5, 0xF8B8D0)
            .Put(Cupcake, 50, 70, 48, 0xFFF4E0).Put(IceCream, 16, 78, 48).Hills(80, 4, 0xA8683C)
            .Scatter(Lollipop, 5, 98, 106, 36, 0xF05890, 0x48B8E8, 0x78C858),
        easel => easel.Wall(0xF8E0A0).Put(Window, 50, 54, 48).Cloth(62, 0x58A0C8).Stand(Jug, 84, 72, 36, 0xF8F8F4)
            .Stand(Bread, 18, 72, 30).Stand(Pancakes, 50, 82, 44).Put(Egg, 20, 100, 26).Stand(Cup, 80, 95, 24)
            .Stand(Strawberry, 52, 96, 12),
    ];
}
