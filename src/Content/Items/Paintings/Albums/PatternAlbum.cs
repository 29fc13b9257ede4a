/*
 * Makes flat ornamental designs rather than scenes, as a list of lambdas that each run one chain
 * on an Easel. Every chain starts with a Wash from 0, which gives the ground colour, and then
 * either repeats a motif with Tile, places single large motifs with Put, or does both. Only Motifs
 * is imported because no entry names a sky; one that did would need the Skies import as well.
 */
using static Quorvanel.Content.Motifs;

namespace Quorvanel.Content;

/// <summary>The album "Patterns", from its smallest paintings to its largest.</summary>
internal static class PatternAlbum
{
    /// <summary>
    /// With a last number of 0 in Tile, count times size shows how the repeat fits: 4 by 25 and 10
    /// by 10 give exactly 100, 3 by 33.4 slightly more, and 4 by 24 only 96, which leaves some
    /// ground showing. The colours after that number form a list of varying length. Layered
    /// medallions share a centre because base minus half the size stays 50: Diamonds 84 and 68,
    /// then 81 and 62, then Sunflower 68 and 36. The second Diamond repeats the ground colour
    /// 0x103830, so the first remains as a thin gold frame only while that order holds.
    /// </summary>
    public static readonly Action<Easel>[] All =
    [
        easel => easel.Wash(0, 0xD84848).Tile(Dot, 4, 13, 0.5f),
        easel => easel.Wash(0, 0xFFE8E8).Tile(Heart, 3, 26, 0.5f, 0xE84868, 0xF898B0),
        easel => easel.Wash(0, 0xF6F1E6).Put(Rosette, 50, 100, 100),
        easel => easel.Wash(0, 0x283858).Put(Target, 50, 96, 92),
        easel => easel.Wash(0, 0xF8E8C8).Put(Quilt, 50, 96, 92),
        easel => easel.Wash(0, 0x3868A8).Put(Snowflake, 50, 92, 84),
        easel => easel.Wash(0, 0xF6F1E6).Tile(Diamond, 3, 33.3f, 0, 0x2A2733),
        easel => easel.Wash(0, 0xF8E8C8).Tile(Zigzag, 3, 34, 0, 0x38A0A0),
        easel => easel.Wash(0, 0x182830).Tile(Fan, 2, 50, 0.5f),
        easel => easel.Wash(0, 0xA84828).Tile(Meander, 2, 50, 0),
        easel => easel.Wash(0, 0x184878).Tile(Ripple, 4, 25, 0, 0x88D0F0),
        easel => easel.Wash(0, 0xF8F0E0).Tile(Diamond, 2, 50, 0, 0xD84848, 0x3868B0, 0xF8C040),
        easel => easel.Wash(0, 0x284838).Tile(Leaf, 2, 42, 0.5f, 0x78B858, 0xC8D878),
        easel => easel.Wash(0, 0x201C48).Tile(Star, 3, 26, 0.5f, 0xFFE27A, 0xF8A8C8, 0x88D8F8),
        easel => easel.Wash(0, 0xF8E0C0).Tile(Arcs, 2, 50, 0, 0xE87848, 0x38888C, 0xE8B040),
        easel => easel.Wash(0, 0x6A3888).Tile(Blossom, 2, 38, 0.5f, 0xF8B8D0, 0xFFF0C0),
        easel => easel.Wash(0, 0x184878).Tile(Scale, 5, 40, 0.5f),
        easel => easel.Wash(0, 0xB83038).Tile(Plaid, 3, 33.4f, 0),
        easel => easel.Wash(0, 0x8A5018).Tile(Honeycomb, 5, 20, 0.5f, 0xF8B830, 0xF8CC58, 0xE8A020),
        easel => easel.Wash(0, 0xF6F1E6).Tile(Rosette, 3, 33.3f, 0),
        easel => easel.Wash(0, 0x382848).Tile(Cube, 4, 27, 0.5f, 0xE88858, 0x58A8B8, 0xE8C058),
        easel => easel.Wash(0, 0x201838).Put(Mandala, 50, 97, 94),
        easel => easel.Wash(0, 0xA82838).Tile(Snowflake, 3, 26, 0.5f),
        easel => easel.Wash(0, 0x182C48).Tile(Rosette, 4, 24, 0, 0x284870).Put(Mandala, 50, 96, 92, 0xF89038)
            .Put(Mandala, 16, 78, 56).Put(Mandala, 84, 78, 56),
        easel => easel.Wash(0, 0xF8ECD4).Tile(Quilt, 3, 33.3f, 0, 0xE86858, 0x4888A8, 0xE8B048, 0x68A868),
        easel => easel.Wash(0, 0xF0E4D0).Tile(Arcs, 4, 25, 0, 0xD85838, 0x284868, 0xE8B040, 0x68A8A0, 0xF0C8B0),
        easel => easel.Wash(0, 0x103830).Tile(Fan, 5, 24, 0.5f).Put(Diamond, 50, 84, 68, 0xD8B058)
            .Put(Diamond, 50, 81, 62, 0x103830).Put(Sunflower, 50, 68, 36, 0xD8B058),
        easel => easel.Wash(0, 0x58B8C8).Tile(Fish, 5, 24, 0.5f, 0xF88830, 0xFFF4E0, 0x284878),
        easel => easel.Wash(0, 0x581828).Tile(Diamond, 10, 10, 0, 0x782838).Put(Quilt, 50, 100, 100, 0xD8A048)
            .Put(Dot, 50, 84, 68, 0x182848).Put(Mandala, 50, 82, 64, 0xE85848),
        easel => easel.Wash(0, 0x282838).Tile(Target, 4, 24, 0, 0xE85050, 0xF89838, 0x58B888, 0x9868C8, 0x48A8E0),
        easel => easel.Wash(0, 0xF8F0DC).Tile(Leaf, 8, 9, 0.5f, 0xA8C888)
            .Tile(Butterfly, 4, 20, 0.5f, 0xF89028, 0x4898E8, 0xE868A0),
    ];
}
