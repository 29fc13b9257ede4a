/*
 * Paints capes and banners, and hands them to the generator as one set. Each entry in Make picks a
 * cloth colour, a trim, an emblem and an accent, and Cape or Banner turns them into a skin with a
 * callback that paints its shape. The callbacks paint in layers, so cloth comes first, then
 * stripes and trim, and the emblem last. Banners also cut their lower edge with FromHem and
 * enlarge the emblem with Doubled.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>
/// The skins of capes and banners. An emblem is drawn as its left half, and appears on both sides of the cloth.
/// </summary>
internal static class ClothSkins
{
    /// <summary>
    /// In the emblems a slash ends a row, a dot leaves the cloth bare, 1 takes the trim colour and
    /// 2 the accent. The last letter of a row lies next to the fold, so "1..1" becomes "1..11..1".
    /// </summary>
    private const string Crown = "1..1/1.11/1111/1212/1111";
    private const string Heart = ".11./1111/1211/1111/.111/..11/...1";
    private const string Star = "...1/...1/1111/.112/..11/.11./.1..";
    private const string Tree = "...1/..11/.111/..11/.111/1111/...2/...2";
    private const string Skull = ".111/1111/1221/1221/1111/.112/.1.1";
    private const string Flame = "...1/.1.1/.111/1112/1122/1122/.112";
    private const string Anchor = "...1/..1./...1/.111/...1/1..1/11.1/.111";
    private const string Snowflake = ".1.1/..11/1..1/.112/1..1/..11/.1.1";
    private const string Tower = "1.11/1111/.111/.112/.111/.111/.112/1112";
    private const string Sun = "...1/.1../..22/1.22/1.22/..22/.1../...1";

    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "cloths",
    [
        Cape("Crown", Red, Gold, Crown, White),
        Cape("Flame", Black, Orange, Flame, Yellow),
        Cape("Forest", 0x2F6E3E, Lime, Tree, Wood),
        Cape("Frost", Sky, White, Snowflake, Blue),
        Cape("Heart", Pink, Red, Heart, White),
        Cape("Night", Navy, Yellow, Star, White),
        Cape("Pirate", 0x4A2A5E, White, Skull, Ink),
        Cape("Sailor", White, Blue, Anchor, Red),
        Banner("Anchor", Teal, White, Anchor, Gold),
        Banner("Crown", Purple, Gold, Crown, Red),
        Banner("Forest", Cream, Green, Tree, Leather),
        Banner("Heart", White, Red, Heart, Pink),
        Banner("Pirate", Black, White, Skull, Ink),
        Banner("Sun", Orange, White, Sun, Yellow),
        Banner("bannerBlue", Blue, White, Tower, Navy),
        Banner("bannerRed", Red, Yellow, Flame, White),
    ]);

    private static CreatureSkin Cape(string name, int cloth, int trim, string emblem, int accent) =>
        new(PlayerShapes.Cape, name, s =>
        {
            s.Fill(cloth).Stripes(texel => texel.Local.X + 1, 4, 1).Rows(2).Shade(0.92);
            s.Rows(0, 1).Fill(trim);
            s.Rows(14, 15).Fill(trim);
            // The back is darkened only now, so that cloth, stripes and trim darken together.
            s.Rear.Shade(0.72);
            s.Front.Folded.Draw(1, 4, emblem, trim, accent);
        }, Fineness: 1);

    private static CreatureSkin Banner(string name, int cloth, int trim, string emblem, int accent) =>
        new(PlayerShapes.Banner, name, s =>
        {
            s["pole bar"].Fill(Wood).Fur(2);
            s["bar"].Folded.Rect(0, 0, 1, 2).Fill(Gold);
            var flag = s["cloth"].Fill(cloth);
            flag.Stripes(texel => texel.Local.X + 1, 6, 2).Shade(0.94);
            flag.Rows(3, 5).Fill(trim);
            // The trim follows the cut edge: at X = 10 it lies between Y = 30 and 32, at X = 0
            // between 37 and 39.
            flag.Where(texel => FromHem(texel) is > 2 and < 4).Fill(trim);
            // The hem is at Y = 34 for X = 10 and at 41 for X = 0, which leaves two tails with a
            // notch between them. A later fill of the whole flag would close the notch again.
            flag.Where(texel => FromHem(texel) < 0).Erase();
            flag.Where(texel => Math.Abs(texel.Normal.Z) > 0.5).Folded.Draw(2, 10, Doubled(emblem), trim, accent);
        }, Fineness: 1);

    /// <summary>Returns the height of a pixel above the lower edge of a banner, which is cut like a swallow's tail.</summary>
    private static double FromHem(SkinTexel texel) => 34 + Math.Abs(texel.Local.X - 10) * 0.7 - texel.Local.Y;

    /// <summary>
    /// Repeats each letter and each row, so ".1/12" becomes "..11/..11/1122/1122". Four letters
    /// thus become eight, which reach from column 2 to the middle of the flag at 10.
    /// </summary>
    private static string Doubled(string image) =>
        string.Join('/', image.Split('/').Select(row => string.Concat(row.Select(letter => $"{letter}{letter}")))
            .Select(row => $"{row}/{row}"));
}
