namespace Quorvanel.Content;

/// <summary>
/// A shape to be filled: a function that returns the distance of a point from its edge (negative inside), and the box around
/// it. y runs down.
/// </summary>
internal sealed record Shape(float Left, float Top, float Right, float Bottom, Func<float, float, float> Distance)
{
    public static Shape Box(float x, float y, float width, float height, float corner = 0) =>
        new(x, y, x + width, y + height, (px, py) =>
    {
        var dx = MathF.Abs(px - x - width / 2) - width / 2 + corner;
        var dy = MathF.Abs(py - y - height / 2) - height / 2 + corner;
        var outside = MathF.Sqrt(MathF.Max(dx, 0) * MathF.Max(dx, 0) + MathF.Max(dy, 0) * MathF.Max(dy, 0));
        return outside + MathF.Min(MathF.Max(dx, dy), 0) - corner;
    });

    /// <summary>Returns a square ring around the middle of the tile, <paramref name="inset"/> from its edges.</summary>
    public static Shape Frame(float inset, float width, float corner = 0) =>
        Box(inset, inset, Tile.Size - 2 * inset, Tile.Size - 2 * inset, corner)
        - Box(inset + width, inset + width, Tile.Size - 2 * (inset + width), Tile.Size - 2 * (inset + width), corner);

    public static Shape Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    /// <summary>Returns an ellipse whose long axis is turned by <paramref name="angle"/> degrees, clockwise.</summary>
    public static Shape Oval(float x, float y, float radiusX, float radiusY, float angle = 0)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var reach = MathF.Max(radiusX, radiusY);
        return new(x - reach, y - reach, x + reach, y + reach, (px, py) =>
        {
            var (dx, dy) = (px - x, py - y);
            var u = (dx * cos + dy * sin) / radiusX;
            var v = (dy * cos - dx * sin) / radiusY;
            return (MathF.Sqrt(u * u + v * v) - 1) * MathF.Min(radiusX, radiusY);
        });
    }

    /// <summary>Returns a line with round ends. It may get thinner towards its end.</summary>
    public static Shape Line(float x1, float y1, float x2, float y2, float width, float endWidth = -1)
    {
        if (endWidth < 0)
            endWidth = width;
        var reach = MathF.Max(width, endWidth) / 2;
        var (dx, dy) = (x2 - x1, y2 - y1);
        var squared = MathF.Max(dx * dx + dy * dy, 0.0001f);
        var (left, top) = (MathF.Min(x1, x2) - reach, MathF.Min(y1, y2) - reach);
        return new(left, top, MathF.Max(x1, x2) + reach, MathF.Max(y1, y2) + reach, (px, py) =>
        {
            var along = Math.Clamp(((px - x1) * dx + (py - y1) * dy) / squared, 0, 1);
            var (ox, oy) = (px - x1 - dx * along, py - y1 - dy * along);
            return MathF.Sqrt(ox * ox + oy * oy) - (width + (endWidth - width) * along) / 2;
        });
    }

    /// <summary>Returns a curved line that is pulled towards the middle point.</summary>
    public static Shape Curve(float x1, float y1, float pullX, float pullY, float x2, float y2, float width, float endWidth = -1)
    {
        if (endWidth < 0)
            endWidth = width;
        const int steps = 6;
        Shape? whole = null;
        var (fromX, fromY) = (x1, y1);
        for (var step = 1; step <= steps; step++)
        {
            var t = (float)step / steps;
            var x = (1 - t) * (1 - t) * x1 + 2 * t * (1 - t) * pullX + t * t * x2;
            var y = (1 - t) * (1 - t) * y1 + 2 * t * (1 - t) * pullY + t * t * y2;
            var piece = Line(fromX, fromY, x, y, width + (endWidth - width) * (t - 1f / steps), width + (endWidth - width) * t);
            whole = whole is null ? piece : whole + piece;
            (fromX, fromY) = (x, y);
        }
        return whole!;
    }

    /// <summary>Returns a leaf: pointed at both ends, <paramref name="width"/> wide in the middle.</summary>
    public static Shape Leaf(float x1, float y1, float x2, float y2, float width)
    {
        var (dx, dy) = ((x2 - x1) / 2, (y2 - y1) / 2);
        var half = MathF.Sqrt(dx * dx + dy * dy);
        var radius = (half * half + width * width / 4) / width;
        var (middleX, middleY) = (x1 + dx, y1 + dy);
        var offset = (radius - width / 2) / half;
        var reach = MathF.Max(half, width / 2);
        return new(middleX - reach, middleY - reach, middleX + reach, middleY + reach, (px, py) =>
        {
            var (ax, ay) = (px - middleX - dy * offset, py - middleY + dx * offset);
            var (bx, by) = (px - middleX + dy * offset, py - middleY - dx * offset);
            return MathF.Sqrt(MathF.Max(ax * ax + ay * ay, bx * bx + by * by)) - radius;
        });
    }

    /// <summary>Returns a splinter of rock with six corners. Its position is that of its middle.</summary>
    public static Shape Chip(float x, float y, float width, float height) => Corners(
        x - width, y - height * 0.15f, x - width * 0.4f, y - height, x + width * 0.7f, y - height * 0.75f,
        x + width, y + height * 0.35f, x + width * 0.2f, y + height, x - width * 0.8f, y + height * 0.65f);

    /// <summary>Returns a polygon, given by its corners (x, y, x, y, ...), clockwise.</summary>
    public static Shape Corners(params float[] points)
    {
        var (left, top, right, bottom) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        for (var i = 0; i < points.Length; i += 2)
        {
            (left, right) = (MathF.Min(left, points[i]), MathF.Max(right, points[i]));
            (top, bottom) = (MathF.Min(top, points[i + 1]), MathF.Max(bottom, points[i + 1]));
        }
        return new(left, top, right, bottom, (px, py) =>
        {
            var (nearest, inside) = (float.MaxValue, false);
            for (int i = 0, j = points.Length - 2; i < points.Length; j = i, i += 2)
            {
                var (ax, ay, bx, by) = (points[j], points[j + 1], points[i], points[i + 1]);
                var (ex, ey) = (bx - ax, by - ay);
                var along = Math.Clamp(((px - ax) * ex + (py - ay) * ey) / (ex * ex + ey * ey), 0, 1);
                var (ox, oy) = (px - ax - ex * along, py - ay - ey * along);
                nearest = MathF.Min(nearest, ox * ox + oy * oy);
                if (by > py != ay > py && px < (ax - bx) * (py - by) / (ay - by) + bx)
                    inside = !inside;
            }
            return inside ? -MathF.Sqrt(nearest) : MathF.Sqrt(nearest);
        });
    }

    public static Shape operator +(Shape a, Shape b) => new(
        MathF.Min(a.Left, b.Left), MathF.Min(a.Top, b.Top), MathF.Max(a.Right, b.Right), MathF.Max(a.Bottom, b.Bottom),
        (x, y) => MathF.Min(a.Distance(x, y), b.Distance(x, y)));

    public static Shape operator -(Shape a, Shape b) =>
        a with { Distance = (x, y) => MathF.Max(a.Distance(x, y), -b.Distance(x, y)) };

    /// <summary>Returns the intersection of two shapes.</summary>
    public static Shape operator &(Shape a, Shape b) =>
        a with { Distance = (x, y) => MathF.Max(a.Distance(x, y), b.Distance(x, y)) };

    public Shape Moved(float x, float y) =>
        new(Left + x, Top + y, Right + x, Bottom + y, (px, py) => Distance(px - x, py - y));

    public Shape Grown(float width) =>
        new(Left - width, Top - width, Right + width, Bottom + width, (x, y) => Distance(x, y) - width);

    /// <summary>Returns the shape after some quarter turns clockwise about the middle of the tile.</summary>
    public Shape Turned(int quarters)
    {
        var shape = this;
        for (var i = 0; i < (quarters & 3); i++)
        {
            var last = shape;
            shape = new(Tile.Size - last.Bottom, last.Left, Tile.Size - last.Top, last.Right,
                (x, y) => last.Distance(y, Tile.Size - x));
        }
        return shape;
    }
}
