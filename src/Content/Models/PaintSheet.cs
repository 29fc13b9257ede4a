using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// The texture that all models of a pack share. Sides with the same paint and size share a patch of it. Each patch has a
/// border that repeats its edge, so that no neighbouring patch shows at a distance.
/// </summary>
internal sealed class PaintSheet
{
    private const int Width = 512;
    private const int Rim = 2;

    private readonly Dictionary<(Paint, int, int), SKRectI> _places = [];
    private readonly FaceTexture _texture;

    /// <summary>Places the patches of all faces, the highest first, in rows.</summary>
    public PaintSheet(IEnumerable<ModelFace> faces)
    {
        var patches = faces.Select(KeyOf).Distinct()
            .OrderByDescending(patch => patch.Height).ThenByDescending(patch => patch.Width);
        int x = 0, y = 0, row = 0;
        foreach (var (paint, width, height) in patches)
        {
            if (x + width + 2 * Rim > Width)
                (x, y, row) = (0, y + row, 0);
            row = Math.Max(row, height + 2 * Rim);
            _places.Add((paint, width, height), SKRectI.Create(x + Rim, y + Rim, width, height));
            x += width + 2 * Rim;
        }
        Image = new Pixels(Width, (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(1, y + row)));
        foreach (var ((paint, width, height), place) in _places)
            Image.Paste(new Patch(paint, width, height).Pixels, SKRectI.Create(width, height), place.Left, place.Top, Rim);
        _texture = new FaceTexture(Image);
    }

    public Pixels Image { get; }

    /// <summary>Returns the texture coordinates of a face's corners, with v upward.</summary>
    public Vector2[] CoordinatesOf(ModelFace face)
    {
        var place = _places[KeyOf(face)];
        var (left, right) = (place.Left / (float)Width, place.Right / (float)Width);
        var (bottom, top) = (1 - place.Bottom / (float)Image.Height, 1 - place.Top / (float)Image.Height);
        return [new(left, bottom), new(left, top), new(right, top), new(right, bottom)];
    }

    /// <summary>Returns a face with its texture, in blocks, to render an image.</summary>
    public TexturedFace Show(ModelFace face)
    {
        var (corners, place) = (face.Corners.Select(corner => corner / BoxModel.UnitsPerBlock).ToArray(), CoordinatesOf(face));
        return new TexturedFace(corners[0], corners[3] - corners[0], corners[1] - corners[0], _texture, place[0], place[2]);
    }

    private static (Paint Paint, int Width, int Height) KeyOf(ModelFace face) =>
        (face.Paint, PixelsOf(face.Width), PixelsOf(face.Height));

    private static int PixelsOf(float units) => Math.Max(1, (int)MathF.Round(units * Patch.PixelsPerUnit));
}
