using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Handles that many weapons share. All stand upright and are held at y = 12.</summary>
internal static class Handles
{
    public static PixelDrawing Blank => new();

    /// <summary>The grip of a sword, with a round pommel. Its guard belongs at y = 19.</summary>
    public static PixelDrawing Hilt(PixelPaint grip, PixelPaint pommel) => Blank.Box(grip, -1, 6, 1, 18).Ball(pommel, 0, 5, 2.6f);

    /// <summary>A straight shaft up to a height.</summary>
    public static PixelDrawing Shaft(PixelPaint paint, float top) => Blank.Box(paint, -1, 3, 1, top);

    /// <summary>A shaft with a wrapped grip between two rings.</summary>
    public static PixelDrawing Haft(PixelPaint paint, float top, PixelPaint grip, PixelPaint rings) =>
        Shaft(paint, top).Box(grip, -1, 7, 1, 18).Box(rings, -2, 19, 2, 20, 5).Box(rings, -2, 4, 2, 6, 5);

    /// <summary>A fork whose tines begin at a height, for weapons made of food.</summary>
    public static PixelDrawing Fork(PixelPaint grip, float neck) => Haft(Iron, neck, grip, Steel)
        .With(Blank.Line(Iron, 2, "-4,12 -4,3 0,0 4,3 4,12; 0,0 0,12", 1), 0, neck);
}
