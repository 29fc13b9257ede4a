using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Coins, points, stars and ranks.</summary>
internal static class Currency
{
    private const string Star = "M32 5L40 23L59 25L45 38L49 57L32 47L15 57L19 38L5 25L24 23Z";

    public static readonly Sprite[] All =
    [
        Icon("IconCoins", s => s.Disc(40, 38, 22, Gold).Disc(40, 38, 16, Yellow).Disc(24, 26, 22, Gold.Lighter(0.1f)).Disc(24, 26, 16, Yellow)
            .Shape("M24 15L32 26L24 37L16 26Z", White), 70, 64),
        Icon("IconScore", s => s.Shape("M32 4L56 18V46L32 60L8 46V18Z", Green).Shape("M32 4L56 18L32 32L8 18Z", Green.Lighter(0.5f))
            .Shape("M32 32V60L56 46V18Z", Green.Darker(0.3f)), 57, 64),
        Icon("IconStar", s => s.Shape(Star, Yellow).Shape("M32 5L40 23L59 25L32 33Z", Yellow.Lighter(0.5f))),
        Icon("IconStarGray", s => s.Shape(Star, Steel.Darker(0.35f))),
        Icon("IconRate", s => s.Shape(Star, White)),
    ];
}
