using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The grid of pixels to which a drawing is converted.</summary>
/// <param name="PointAt">
/// Returns the point of the drawing in the middle of a pixel, which is counted from the top left.
/// </param>
/// <param name="Tolerance">The distance from a shape within which that point still belongs to it.</param>
internal sealed record PixelGrid(int Width, int Height, Func<int, int, Vector2> PointAt, float Tolerance = 0.1f)
{
    /// <summary>
    /// The grid for flat weapons with a handle, which lie along the diagonal: they are drawn upright, from y = 2 to 60, and
    /// the hand holds them at y = 12. The image is a square on its corner, so there is room for |x| + |y - 31| up to 29.
    /// Pixels lie where x + y is even.
    /// </summary>
    public static readonly PixelGrid Diagonal = new(32, 32, (x, y) => new(x + y - 31, x - y + 31), Tolerance: 0.3f);

    /// <summary>The grid for small flat items: from -14 to 14 in both directions.</summary>
    public static readonly PixelGrid Upright = new(32, 32, (x, y) => new(x - 16, 15 - y));

    /// <summary>
    /// The grid for solid weapons. They are drawn like those of <see cref="Diagonal"/>, but may fill the whole square.
    /// </summary>
    public static readonly PixelGrid Solid = new(64, 64, (x, y) => new(x - 32, 63 - y));

    /// <summary>The grid for guns, which point to the right. The origin is the middle of the grip.</summary>
    public static readonly PixelGrid Gun = new(96, 40, (x, y) => new(x - 32, 23 - y));

    /// <summary>The grid for guns in first person, which has twice the resolution.</summary>
    public static readonly PixelGrid FineGun = new(192, 80, (x, y) => new((x - 64.5f) / 2, (46.5f - y) / 2), Tolerance: 0.3f)
    {
        Fineness = 2,
    };

    /// <summary>The number of pixels in a unit of the drawing.</summary>
    public int Fineness { get; init; } = 1;
}
