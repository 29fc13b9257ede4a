/*
 * Draws the icons of coins, score, stars and videos from flat shapes on the 64 by 64 grid, where
 * lighter and darker pieces laid over a base give rims, shine and depth.
 */
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons of coins, points, stars and ranks.</summary>
internal static class Currency
{
    /// <summary>
    /// Ten points, outer and inner by turns, starting at the top. The shine of IconStar repeats the
    /// first three, so a change here needs the same change there.
    /// </summary>
    public const string Star = "M32 5L40 23L59 25L45 38L49 57L32 47L15 57L19 38L5 25L24 23Z";

    /// <summary>
    /// Strokes of one unit with round ends, such as M11 17V18, make the dots along the film's
    /// edges.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Icon("IconCoins", s => s.Disc(40, 38, 22, Gold).Disc(40, 38, 16, Yellow).Disc(24, 26, 22, Gold.Lighter(0.1f))
            .Disc(24, 26, 16, Yellow)
            .Shape("M24 15L32 26L24 37L16 26Z", White), 70, 64),
        Icon("IconScore", s => s.Shape("M32 4L56 18V46L32 60L8 46V18Z", Green)
            .Shape("M32 4L56 18L32 32L8 18Z", Green.Lighter(0.5f))
            .Shape("M32 32V60L56 46V18Z", Green.Darker(0.3f)), 57, 64),
        Icon("IconStar", s => s.Shape(Star, Yellow).Shape("M32 5L40 23L59 25L32 33Z", Yellow.Lighter(0.5f))),
        Icon("IconStarGray", s => s.Shape(Star, Steel.Darker(0.35f))),
        Icon("IconRate", s => s.Shape(Star, White)),

        // A short video that earns coins.
        Icon("IconVideo2D", s => s.Shape("M5 10H59V54H5Z").Shape("M24 20L45 32L24 44Z", Red)
            .Line("M11 17V18M11 27V28M11 37V38M11 47V48M53 17V18M53 27V28M53 37V38M53 47V48", Ink, 5)),
        Icon("IconVideo3D", s => s.Line("M20 4L32 14L44 4", Steel, 5).Shape("M5 14H59V54H5Z", Steel)
            .Shape("M11 20H46V48H11Z", Slate).Disc(52.5f, 26, 3, Yellow).Disc(52.5f, 36, 3)
            .Shape("M22 24L39 34L22 44Z", Yellow).Over().Disc(50, 51, 11, Gold).Disc(50, 51, 7, Yellow)),
    ];
}
