namespace Quorvanel.Content;

/// <summary>Generates the icon of all tails that players draw: sparks in the shape of a smile.</summary>
internal static class TailIcon
{
    private const string Spark = "M32 8L39 25L56 32L39 39L32 56L25 39L8 32L25 25Z";

    public static void Make(AssetFolder assets) => assets.Write("TailsCombined/tails_icon.png", Sketch.Icon("tails", icon => icon
        .With(spark => spark.Shape(Spark, Tones.Yellow), -13, -14, scale: 0.5f)
        .With(spark => spark.Shape(Spark, Tones.Yellow), 13, -14, scale: 0.5f)
        .Disc(9, 38, 4, Tones.Pink).Disc(18, 49, 4, Tones.Orange).Disc(32, 54, 4, Tones.Green)
        .Disc(46, 49, 4, Tones.Aqua).Disc(55, 38, 4, Tones.Purple)).ToPixels().ToPng());
}
