using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>An image of a map from straight above, on which the game marks the players.</summary>
/// <param name="Path">The name of the texture.</param>
/// <param name="Area">The area that the image shows, in positions of the world.</param>
/// <param name="Width">The width of the image in units of the virtual screen. Its height follows from the area.</param>
internal sealed record MiniMap(string Path, Plot Area, int Width)
{
    /// <summary>Light from nearly overhead, so that shadows are short.</summary>
    private static readonly Lighting _light = new(new(-0.2f, 0.9f, 0.2f), Lighting.Day.Sun, Lighting.Day.Sky);

    /// <summary>The highest row that is shown. Everything above it is left out, so that the rooms are visible.</summary>
    public int Top { get; init; } = int.MaxValue;

    public Pixels Draw(Site site)
    {
        var (across, along) = (Area.X2 - Area.X1, Area.Z2 - Area.Z1);
        var width = Width * SpriteArt.PixelsPerUnit;
        var height = width * along / across;
        var view = Views.TopDown(Area.X1, Area.Z1, (float)width / across, height);
        var blocks = Rasteriser.Render(SiteFaces.Plain.Of(site.CutAbove(Top)), _light, view, width, height);
        return Pixels.Draw(width, height, canvas =>
        {
            canvas.Clear(Tones.Night);
            blocks.DrawOn(canvas, new SKRect(0, 0, width, height));
        });
    }
}
