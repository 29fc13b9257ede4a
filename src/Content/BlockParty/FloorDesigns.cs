/*
 * Supplies a table of layer recipes, keyed by colour count, that FloorGenerator turns into
 * patterns. For each row it passes the key to FloorDesign.Cut, which asks a design's layers from
 * last to first until one names a piece, and then to FloorDyer.Dye, which gives each piece one
 * colour. A design therefore needs at least as many pieces as its key for all colours to appear.
 * Posters and galleries draw their motifs while the table is being built, so its first use does
 * that work, but the layer functions run only when a floor is cut. Those of the striped layers and
 * of Whirl repeat their pieces by the key.
 */
using static Quorvanel.Content.FloorStickers;
using static Quorvanel.Content.FloorTextures;
using static Quorvanel.Content.Motifs;
using static Quorvanel.Content.Ornaments;

namespace Quorvanel.Content;

/// <summary>
/// The dance floors by their number of colours. With more colours players have less time to run, so the pieces get smaller:
/// the first floors are one large image on a calm ground, the last ones quilts of small images in all colours.
/// </summary>
internal static class FloorDesigns
{
    /// <summary>
    /// Each design starts with a layer that answers for all cells, because Cut throws where none
    /// does. Poster, Gallery, Stickers, Confetti, Border, Bunting, Sashes and Buttons leave gaps
    /// and need a ground below. Grids in one design must agree: a gallery with 3 in a row has
    /// squares of 48 / 3 = 16 cells, and Sashes(16) draws its lines on their seams. Each row of
    /// images starts half the list further on, so Gallery(2, Panda, Fox, Frog, Lion) shows the
    /// first two above the last two. A border 3 cells wide begins 21 cells from the middle, which
    /// leaves room for a 40-cell poster and its outline.
    /// </summary>
    public static readonly Dictionary<int, FloorDesign[]> ByColors = new()
    {
        [4] =
        [
            new("heart", Sunburst, Poster(Motifs.Heart)),
            new("star", Halo, Poster(Star, 42)),
            new("snowflake", Halo, Poster(Motifs.Snowflake, 42)),
            new("apple", Tablecloth, Poster(Apple)),
            new("whale", Ripples, Poster(Whale, 44)),
            new("panda", Awning, Poster(Panda, 42)),
            new("cherries", Sunburst, Poster(Cherries, 42)),
            new("whirl", Whirl(20)),
        ],
        [5] =
        [
            new("cat", Halo, Poster(Cat, 42)),
            new("crab", Meadow, Confetti(8), Poster(Crab, 44)),
            new("strawberry", Tablecloth, Poster(Strawberry, 42)),
            new("penguin", Plain, Confetti(8), Poster(Penguin, 42)),
            new("frog", Halo, Poster(Frog, 42)),
            new("planet", Plain, Confetti(8), Poster(Ringed, 44)),
            new("melon", Sunburst, Poster(Melon, 42)),
            new("hearts", Hearts(3)),
        ],
        [6] =
        [
            new("fox", Sunburst, Border(3, 8), Poster(Fox)),
            new("octopus", Ripples, Border(3, 8), Poster(Octopus)),
            new("rocket", Plain, Confetti(8), Poster(Rocket, 44)),
            new("ice cream", Plain, Confetti(8), Poster(IceCream, 44)),
            new("butterfly", Plain, Bunting(8), Poster(Butterfly)),
            new("castle", Meadow, Border(3, 8), Poster(Motifs.Castle)),
            new("bloom", Bloom(3.5f, 6)),
            new("jigsaw", Jigsaw(12)),
        ],
        [7] =
        [
            new("owl", Plain, Confetti(8), Poster(Owl, 42)),
            new("burger", Sunburst, Border(3, 6), Poster(Burger)),
            new("sailboat", Ripples, Bunting(8), Poster(Sailboat)),
            new("alien", Plain, Border(3, 6), Poster(Alien)),
            new("rabbit", Plain, Bunting(8), Poster(Rabbit)),
            new("donut", Plain, Confetti(8), Poster(Donut)),
            new("zigzag", Zigzag(4)),
            new("honeycomb", Honeycomb(10)),
        ],
        [8] =
        [
            new("lion", Plain, Bunting(8), Poster(Lion)),
            new("cupcake", Plain, Confetti(8), Poster(Cupcake, 42)),
            new("turtle", Plain, Border(3, 6), Poster(Turtle, 40)),
            new("balloon", Plain, Confetti(8), Poster(Motifs.Balloon, 44)),
            new("pirate", Plain, Border(3, 6), Poster(Motifs.Pirate)),
            new("bee", Honeycomb(8), Poster(Bee)),
            new("waves", Waves(3.5f)),
            new("cubes", Cubes(16)),
        ],
        [9] =
        [
            new("dog", Plain, Border(3, 4), Poster(Dog)),
            new("saucer", Plain, Confetti(8), Poster(Saucer, 42)),
            new("pizza", Plain, Bunting(6), Poster(Pizza)),
            new("fish", Scales(8), Poster(Fish)),
            new("dragon", Plain, Border(3, 4), Poster(Motifs.Dragon)),
            new("elephant", Plain, Bunting(6), Poster(Elephant)),
            new("rings", Rings(2.5f)),
            new("windmill", Plain, Confetti(8), Poster(Motifs.Windmill, 44)),
        ],
        [10] =
        [
            new("cake", Plain, Confetti(6), Poster(Cake)),
            new("astronaut", Plain, Confetti(6), Poster(Astronaut, 42)),
            new("submarine", Plain, Confetti(6), Poster(Submarine, 42)),
            new("zoo", Tiles(24), Border(2, 4), Gallery(2, Panda, Fox, Frog, Lion)),
            new("orchard", Tiles(16), Border(2, 4), Gallery(3, Apple, Pear, Cherries)),
            new("raindrops", Raindrops(1.6f)),
            new("diamonds", Diamonds(3)),
            new("scales", Scales(12)),
        ],
        [11] =
        [
            new("parrot", Plain, Confetti(6), Poster(Parrot, 42)),
            new("jellyfish", Plain, Confetti(6), Poster(Jellyfish)),
            new("reef", Plain, Sashes(16), Gallery(3, Fish, Starfish, Octopus, Crab)),
            new("sweets", Tiles(16), Border(2, 4), Gallery(3, Cupcake, Donut, IceCream)),
            new("night sky", Plain, Sashes(16), Gallery(3, Star, Ringed, Rocket, Motifs.Moon)),
            new("whirl", Whirl(26)),
            new("jigsaw", Jigsaw(9)),
            new("harlequin", Harlequin(12)),
        ],
        [12] =
        [
            new("butterflies", Plain, Sashes(16), Gallery(3, Butterfly)),
            new("love", Plain, Sashes(16), Gallery(3, Motifs.Heart, Starfish)),
            new("fleet", Plain, Stickers(8, Boat)),
            new("picnic", Tiles(12), Gallery(4, Apple, Melon, Strawberry, Citrus)),
            new("seahorse", Scales(8), Poster(Seahorse, 42)),
            new("ninja", Bricks(3), Poster(Motifs.Ninja, 32)),
            new("bloom", Bloom(2, 8)),
            new("cubes", Cubes(12)),
        ],
        [13] =
        [
            new("ice creams", Plain, Stickers(8, Cone)),
            new("toadstools", Plain, Stickers(8, Toadstool)),
            new("melody", Tiles(12), Border(2, 4), Stickers(12, Note, Sweetheart)),
            new("dolphin", Waves(1.4f), Poster(Dolphin, 40)),
            new("tulip", Rings(1.2f), Poster(Motifs.Tulip, 42)),
            new("cactus", Harlequin(7), Poster(Motifs.Cactus, 42)),
            new("buttons", Plain, Buttons(8)),
            new("diamonds", Diamonds(2)),
        ],
        [14] =
        [
            new("smiles", Plain, Stickers(8, Smiley)),
            new("shoal", Plain, Sashes(12), Stickers(12, Minnow, Boat)),
            new("village", Plain, Stickers(8, Hut)),
            new("starfish", Honeycomb(5), Poster(Starfish, 34)),
            new("lightning", Zigzag(1.3f), Poster(Motifs.Bolt, 42)),
            new("violin", Whirl(20), Poster(Motifs.Violin, 44)),
            new("hearts", Hearts(1.5f)),
            new("waves", Waves(1.5f)),
        ],
        [15] =
        [
            new("valentines", Plain, Sashes(12), Stickers(12, Sweetheart)),
            new("robots", Plain, Stickers(8, Robot)),
            new("birthday", Plain, Sashes(12), Stickers(12, Present, Crown, Sweet, Cone)),
            new("lift-off", Whirl(18), Poster(Rocket, 36)),
            new("palm", Waves(1.2f), Poster(Motifs.Palm, 38)),
            new("pine", Diamonds(1.3f), Poster(Motifs.Pine, 30)),
            new("zigzag", Zigzag(1.3f)),
            new("raindrops", Raindrops(0.8f)),
        ],
        [16] =
        [
            new("flower bed", Plain, Sashes(12), Stickers(12, Flower, Moth)),
            new("toy box", Plain, Sashes(12), Stickers(12, Robot, Present, Boat, Hut)),
            new("big heart", Hearts(1), Poster(Motifs.Heart, 22)),
            new("superstar", Diamonds(1), Poster(Star, 28)),
            new("big butterfly", Zigzag(1), Poster(Butterfly, 30)),
            new("disco", Tiles(3)),
            new("parquet", Parquet(2)),
            new("whirl", Whirl(18)),
        ],
    };
}
