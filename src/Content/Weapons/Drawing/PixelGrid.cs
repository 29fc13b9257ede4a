using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Lays pixels over a drawing.</summary>
/// <param name="PointAt">The point of the drawing in the middle of a pixel, which is counted from the top left.</param>
/// <param name="Tolerance">How far outside a shape that point may lie and still belong to it.</param>
internal sealed record PixelGrid(int Width, int Height, Func<int, int, Vector2> PointAt, float Tolerance = 0.1f)
{
    /// <summary>
    /// For flat things with a handle, which lie along the diagonal: they are drawn upright, from y = 2 to 60, and the hand
    /// holds them at y = 12. The image is a square on its corner, so there is room for |x| + |y - 31| up to 29. Pixels lie
    /// where x + y is even.
    /// </summary>
    public static readonly PixelGrid Diagonal = new(32, 32, (x, y) => new(x + y - 31, x - y + 31), Tolerance: 0.3f);

    /// <summary>For small flat things: from -14 to 14 both ways.</summary>
    public static readonly PixelGrid Upright = new(32, 32, (x, y) => new(x - 16, 15 - y));

    /// <summary>For solid weapons: drawn like those of <see cref="Diagonal"/>, but with all of a square to fill.</summary>
    public static readonly PixelGrid Solid = new(64, 64, (x, y) => new(x - 32, 63 - y));

    /// <summary>For guns, which point to the right. The middle of the grip is the origin.</summary>
    public static readonly PixelGrid Gun = new(96, 40, (x, y) => new(x - 32, 23 - y));

    /// <summary>The same at twice the resolution, for whoever holds the gun before the eyes.</summary>
    public static readonly PixelGrid FineGun = new(192, 80, (x, y) => new((x - 64.5f) / 2, (46.5f - y) / 2), Tolerance: 0.3f)
    {
        Fineness = 2,
    };

    /// <summary>How many pixels lie side by side on a unit of the drawing.</summary>
    public int Fineness { get; init; } = 1;
}
