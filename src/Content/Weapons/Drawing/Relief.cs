/*
 * Turns the shapes of a drawing into a grid of cells once, then colours those cells as often as
 * needed. The constructor adds the shapes in drawing order, and each one replaces or alters the
 * cells that it covers, so later shapes lie on top. Tones are settled at that point from the depth
 * of a pixel inside its shape. Painting only asks each paint for its colour at a phase and shades
 * it by the stored tone, so animation never changes the form.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// A drawing converted to pixels, with the paint, tone and thickness of each. The light comes from the upper left.
/// </summary>
internal sealed class Relief
{
    /// <summary>
    /// Lies below the tones that cells hold, so it reaches the last and darkest case of Shade.
    /// </summary>
    private const int Rim = -3;

    /// <summary>
    /// Indexed by x, then y, from the top left. A default cell, without paint and with thickness 0,
    /// is an empty pixel.
    /// </summary>
    private readonly Cell[,] _cells;

    public Relief(PixelDrawing drawing, PixelGrid grid)
    {
        Grid = grid;
        _cells = new Cell[grid.Width, grid.Height];
        foreach (var shape in drawing.Shapes)
            Add(shape);
    }

    /// <param name="Tone">The tone of the pixel, from 2 for a highlight down to -2 for the deepest shade.</param>
    private readonly record struct Cell(PixelPaint? Paint, int Tone, int Thickness, int Slot = 0);

    public PixelGrid Grid { get; }

    private IEnumerable<(int X, int Y)> AllPixels =>
        from y in Enumerable.Range(0, Grid.Height) from x in Enumerable.Range(0, Grid.Width) select (x, y);

    /// <summary>Returns the thickness in pixels; 0 where the drawing is empty.</summary>
    public int ThicknessAt(int x, int y) => CellAt(x, y).Thickness;

    /// <summary>Returns the width of the slot that splits a pixel lengthwise.</summary>
    public int SlotAt(int x, int y) => CellAt(x, y).Slot;

    /// <summary>Returns the image at a phase of its animation.</summary>
    public Pixels Paint(float phase = 0)
    {
        var image = new Pixels(Grid.Width, Grid.Height);
        foreach (var (x, y) in AllPixels)
        {
            if (_cells[x, y] is { Paint: { } paint } cell)
                image[x, y] = Shade(paint.At(Grid.PointAt(x, y), phase), cell.Tone);
        }
        return image;
    }

    /// <summary>Returns the image with a dark outline, for which its outermost pixels are kept free.</summary>
    public Pixels PaintWithRim()
    {
        var plain = Paint();
        var image = new Pixels(Grid.Width, Grid.Height);
        foreach (var (x, y) in AllPixels)
        {
            // Covered pixels on the border of the image don't count as inner, so they become
            // outline or stay empty.
            if (IsInner((x, y)))
            {
                image[x, y] = plain[x, y];
                continue;
            }
            (int X, int Y)[] around = [(x + 1, y), (x, y + 1), (x - 1, y), (x, y - 1)];
            // The first inner neighbour gives the colour, in the order right, below, left, above.
            foreach (var neighbour in around.Where(IsInner).Take(1))
                image[x, y] = Shade(plain[neighbour.X, neighbour.Y], Rim);
        }
        return image;

        bool IsInner((int X, int Y) at) =>
            at.X > 0 && at.Y > 0 && at.X < Grid.Width - 1 && at.Y < Grid.Height - 1 && ThicknessAt(at.X, at.Y) > 0;
    }

    private static SKColor Shade(SKColor color, int tone) => tone switch
    {
        2 => color.Lighter(0.62f),
        1 => color.Lighter(0.3f),
        0 => color,
        -1 => color.Darker(0.2f),
        -2 => color.Darker(0.38f),
        _ => color.Darker(0.76f),
    };

    private Cell CellAt(int x, int y) => x >= 0 && y >= 0 && x < Grid.Width && y < Grid.Height ? _cells[x, y] : default;

    private void Add(DrawnShape shape)
    {
        // Depth is 0 at the limit of the tolerance and grows inward; negative values are outside.
        // It also works for pixels beyond the grid.
        float DepthAt(int x, int y) => Grid.Tolerance - shape.Distance(Grid.PointAt(x, y));

        var covered = AllPixels.Where(at => DepthAt(at.X, at.Y) >= 0).ToList();
        // Stops the whole conversion when a shape is too small or lies off the grid.
        if (covered.Count == 0)
            throw new InvalidDataException("a shape covers no pixel");
        var deepest = covered.Max(at => DepthAt(at.X, at.Y));
        foreach (var (x, y) in covered)
        {
            // Holes clear the cell. An inlay keeps the thickness below it but loses the slot, and
            // leaves empty pixels empty.
            _cells[x, y] = shape.Profile switch
            {
                Profile.Slab => SlabCell(shape, DepthAt, x, y),
                Profile.Dome => DomeCell(shape, DepthAt, deepest, x, y),
                Profile.Blade => BladeCell(shape, DepthAt(x, y), Grid.PointAt(x, y).X),
                Profile.Inlay when _cells[x, y] is { Paint: not null } below =>
                    new Cell(shape.Paint, Math.Clamp(below.Tone, -1, 0), below.Thickness),
                _ => default,
            };
        }
    }

    /// <summary>Returns a pixel of a flat shape. At a high resolution its edges are bevelled.</summary>
    private Cell SlabCell(DrawnShape shape, Func<int, int, float> depthAt, int x, int y)
    {
        var thickness = shape.Thickness * Grid.Fineness;
        // With a fineness of 2, a thickness of 3 becomes 6, and 4 at the edge. Slotted shapes keep
        // their full thickness.
        if (thickness > 4 && shape.Slot == 0 && IsEdge())
            thickness -= 2;
        return new Cell(shape.Paint, EdgeTone(depthAt, x, y), thickness, shape.Slot * Grid.Fineness);

        bool IsEdge() => Grid.Fineness > 1
            && Math.Min(Math.Min(depthAt(x - 1, y), depthAt(x + 1, y)), Math.Min(depthAt(x, y - 1), depthAt(x, y + 1))) < 0;
    }

    private static int EdgeTone(Func<int, int, float> depthAt, int x, int y)
    {
        var isLit = depthAt(x - 1, y) < 0 || depthAt(x, y - 1) < 0;
        var isShaded = depthAt(x + 1, y) < 0 || depthAt(x, y + 1) < 0;
        // A pixel with both a lit and a shaded side gets 0, so lines one pixel wide keep their
        // plain colour.
        return (isLit ? 1 : 0) - (isShaded ? 1 : 0);
    }

    private Cell DomeCell(DrawnShape shape, Func<int, int, float> depthAt, float deepest, int x, int y)
    {
        // Runs from 0 at the deepest pixel towards 1 at the edge. The halves prevent a division by
        // zero and keep it below 1.
        var outward = 1 - (depthAt(x, y) + 0.5f) / (deepest + 0.5f);
        // Points towards greater depth, so it agrees with the light direction on the upper left
        // side.
        var slope = new Vector2(depthAt(x + 1, y) - depthAt(x - 1, y), depthAt(x, y + 1) - depthAt(x, y - 1));
        var facing = slope == Vector2.Zero ? 0 : Vector2.Dot(Vector2.Normalize(slope), new Vector2(0.6f, 0.8f));
        var tone = (facing * outward) switch
        {
            > 0.35f and < 0.7f when facing > 0.93f => 2,
            > 0.22f => 1,
            < -0.68f => -2,
            < -0.22f => -1,
            _ => 0,
        };
        // Follows a circle and is made odd: thickness 6 gives 7 in the middle. A dome never thins
        // what it covers.
        var thickness = (int)(shape.Thickness * Grid.Fineness * MathF.Sqrt(1 - outward * outward)) | 1;
        return new Cell(shape.Paint, tone, Math.Max(thickness, _cells[x, y].Thickness));
    }

    private Cell BladeCell(DrawnShape shape, float depth, float across)
    {
        // Edges are one pixel thick. The tone depends on the sign of the drawing's x, so a blade
        // must be centred on x = 0.
        var isEdge = depth < 1;
        var tone = across switch
        {
            < 0 => isEdge ? 2 : 1,
            0 => 0,
            _ => isEdge ? 0 : -1,
        };
        return new Cell(shape.Paint, tone, isEdge ? 1 : shape.Thickness * Grid.Fineness);
    }
}
