global using Xyz = (double X, double Y, double Z);
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A selection of a skin's pixels, chosen by their position on the creature. Methods that choose return a smaller area;
/// methods that paint return the same one, so that calls can be chained. All lengths are pixels of the layout, and may be
/// halves.
/// </summary>
internal sealed partial class SkinArea
{
    private readonly SkinCanvas _canvas;
    private readonly SkinTexel[] _texels;
    private readonly bool _isFolded;

    public SkinArea(SkinCanvas canvas)
        : this(canvas, canvas.Texels, isFolded: false)
    {
    }

    private SkinArea(SkinCanvas canvas, SkinTexel[] texels, bool isFolded)
    {
        _canvas = canvas;
        _texels = texels;
        _isFolded = isFolded;
    }

    /// <summary>The y of the area's highest pixel on the creature.</summary>
    public float Highest => _texels.Min(texel => texel.Place.Y);

    /// <summary>The width of the first box in the area.</summary>
    public int BoxWidth => _texels[0].Box.Width;

    public int BoxHeight => _texels[0].Box.Height;

    /// <summary>The side that faces forward while the box is not turned.</summary>
    public SkinArea Front => Where(texel => texel.Side == VEBoxSide.Back);

    public SkinArea Rear => Where(texel => texel.Side == VEBoxSide.Front);
    public SkinArea Sides => Where(texel => texel.Side is VEBoxSide.Left or VEBoxSide.Right);
    public SkinArea Top => Where(texel => texel.Side == VEBoxSide.Top);
    public SkinArea Bottom => Where(texel => texel.Side == VEBoxSide.Bottom);
    public SkinArea Around => Where(texel => texel.Side is not (VEBoxSide.Top or VEBoxSide.Bottom));

    /// <summary>The side of a limb that faces away from the body.</summary>
    public SkinArea Outer => Sides.Where(texel => texel.Normal.X * texel.Place.X > 0);

    public SkinArea Under => Where(texel => texel.Normal.Y < -0.6f);

    /// <summary>The same pixels, but whatever is drawn at one side of a box appears mirrored at the other side too.</summary>
    public SkinArea Folded => new(_canvas, _texels, isFolded: true);

    /// <summary>
    /// The pixels of the boxes with these names, which are separated by spaces. The shape must have at least one of them.
    /// </summary>
    public SkinArea this[string names] =>
        Optional(names) is { _texels.Length: > 0 } area ? area : throw new ArgumentException($"There is no box '{names}'.");

    public SkinArea Optional(string names)
    {
        var wanted = names.Split(' ');
        return Where(texel => wanted.Contains(texel.Box.Name));
    }

    public SkinArea Where(Func<SkinTexel, bool> holds) => new(_canvas, [.. _texels.Where(holds)], _isFolded);

    /// <summary>
    /// Returns the pixels between two distances from the top of each box. Negative ones count from its bottom.
    /// </summary>
    public SkinArea Rows(double from, double to = double.MaxValue) =>
        Where(texel => IsWithin(texel.Local.Y, from, to, texel.Box.Height));

    /// <summary>
    /// Returns the pixels between two distances from the front of each box. Negative ones count from its rear.
    /// </summary>
    public SkinArea Depth(double from, double to = double.MaxValue) =>
        Where(texel => IsWithin(texel.Local.Z, from, to, texel.Box.Depth));

    /// <summary>Returns a band of the given width along the middle of each box.</summary>
    public SkinArea Middle(double width) => Where(texel => Math.Abs(texel.Local.X - texel.Box.Width / 2f) < width / 2);

    /// <summary>Returns the pixels between two heights on the creature; the ground is at 24.</summary>
    public SkinArea Y(double from, double to = double.MaxValue) => Where(texel => texel.Place.Y >= from && texel.Place.Y < to);

    /// <summary>Returns the pixels between two positions on the creature, from front to back.</summary>
    public SkinArea Z(double from, double to = double.MaxValue) => Where(texel => texel.Place.Z >= from && texel.Place.Z < to);

    /// <summary>Returns the pixels within an ellipsoid around a point of the creature.</summary>
    public SkinArea Blob(Xyz center, Xyz radii) =>
        Where(texel => ((texel.Place - ToVector(center)) / ToVector(radii)).Length() < 1);

    /// <summary>
    /// Returns a rectangle on each face. Front and rear are measured from the right and the top, the sides from the front and
    /// the top, top and bottom from the right and the front.
    /// </summary>
    public SkinArea Rect(double x, double y, double width, double height) =>
        Where(texel => OnFace(texel) is var (u, v) && u >= x && u < x + width && v >= y && v < y + height);

    /// <summary>Returns a circle on each face.</summary>
    public SkinArea Disc(double x, double y, double radius) =>
        Where(texel => OnFace(texel) is var (u, v) && double.Hypot(u - x, v - y) < radius);

    /// <summary>Returns stripes that run across the measured direction.</summary>
    public SkinArea Stripes(Func<SkinTexel, double> measure, double period, double width) =>
        Where(texel => measure(texel) - Math.Floor(measure(texel) / period) * period < width);

    /// <summary>Returns every other square of a chessboard on each face.</summary>
    public SkinArea Checks(double size) =>
        Where(texel => OnFace(texel) is var (u, v) && ((int)(u / size) + (int)(v / size)) % 2 == 0);

    /// <summary>Returns round spots with about the given spacing. They continue over the edges of boxes.</summary>
    public SkinArea Spots(double spacing, double radius, int seed = 0) => Where(texel =>
    {
        var along = Flattened(texel) / (float)spacing;
        var (column, row) = ((int)MathF.Floor(along.X), (int)MathF.Floor(along.Y));
        var size = (float)(radius / spacing) * (0.7f + 0.5f * Chance(column, row, seed));
        var room = MathF.Max(0, 1 - 2 * size);
        var center = new Vector2(column + 0.5f, row + 0.5f)
            + room * new Vector2(Chance(column, row, seed + 1) - 0.5f, Chance(column, row, seed + 2) - 0.5f);
        return Vector2.Distance(along, center) < size;
    });

    private static bool IsWithin(float at, double from, double to, int size) =>
        at >= (from < 0 ? size + from : from) && at < (to < 0 ? size + to : to);

    /// <summary>Returns the position of a texel on the creature, projected along the direction that the texel faces.</summary>
    private static Vector2 Flattened(SkinTexel texel)
    {
        var place = texel.Place;
        // The pattern is shifted on one flank, so that the two flanks have different spots.
        if (Math.Abs(texel.Normal.X) > 0.7f)
            return new Vector2(place.Z + (place.X > 0 ? 31 : 0), place.Y);
        return Math.Abs(texel.Normal.Y) > 0.7f ? new Vector2(place.Z, place.X) : new Vector2(place.X, place.Y);
    }

    /// <summary>Returns a random number from 0 to 1 that is always the same for a cell.</summary>
    private static float Chance(int column, int row, int seed)
    {
        var random = new SeededRandom(column * 7349 ^ row * 91_573 ^ seed * 1_299_721);
        random.Next();
        return random.Next();
    }

    private static Vector3 ToVector(Xyz value) => new((float)value.X, (float)value.Y, (float)value.Z);

    private (float U, float V) OnFace(SkinTexel texel)
    {
        var local = texel.Local;
        var across = _isFolded ? MathF.Min(local.X, texel.Box.Width - local.X) : local.X;
        return texel.Side switch
        {
            VEBoxSide.Left or VEBoxSide.Right => (local.Z, local.Y),
            VEBoxSide.Top or VEBoxSide.Bottom => (across, local.Z),
            _ => (across, local.Y),
        };
    }
}
