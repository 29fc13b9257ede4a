namespace VoxelEngine;

/// <summary>
/// An axis-aligned box, measured in blocks, for the shapes of blocks and everything that characters collide with.
/// </summary>
public struct Box(Vector3 min, Vector3 max) : IEquatable<Box>
{
    public Vector3 min = min;
    public Vector3 max = max;

    public static Box MinMax(Vector3 min, Vector3 max) => new(min, max);
    public static Box MinSize(Vector3 min, Vector3 size) => new(min, min + size);

    /// <summary>Creates a box within a cell, measured in sixteenths of the cell.</summary>
    public static Box Pixels(float x1, float y1, float z1, float x2, float y2, float z2) =>
        new(new Vector3(x1, y1, z1) / 16, new Vector3(x2, y2, z2) / 16);

    public static Box CenterSize(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    /// <summary>Returns the smallest box that contains all points.</summary>
    public static Box Around(ReadOnlySpan<Vector3> points)
    {
        var bounds = Bounds.Of(points);
        return new Box(bounds.Min, bounds.Max);
    }

    public readonly Vector3 center => (min + max) / 2;

    public readonly Vector3 size => max - min;

    /// <summary>Returns the rectangle of one side.</summary>
    public readonly Rect GetRect(BoxSide side) => side switch
    {
        BoxSide.Front or BoxSide.Back => Rect.Between(new(min.X, min.Y), new(max.X, max.Y)),
        BoxSide.Right or BoxSide.Left => Rect.Between(new(min.Z, min.Y), new(max.Z, max.Y)),
        BoxSide.Top or BoxSide.Bottom => Rect.Between(new(min.X, min.Z), new(max.X, max.Z)),
        _ => default,
    };

    public readonly Box TransformBox(Vector3 offset) => new(min + offset, max + offset);

    /// <summary>Returns the box after its cell was turned around its centre, from the front to another side.</summary>
    public readonly Box TransformBox(BoxSide side) => TransformBox(Vector3.Zero, side);

    /// <summary>Returns the box after its cell was turned to a direction, and then moved by an offset.</summary>
    public readonly Box TransformBox(Vector3 offset, BlockDirection dir) => TransformBox(offset, (BoxSide)dir);

    /// <inheritdoc cref="TransformBox(Vector3, BlockDirection)"/>
    public readonly Box TransformBox(Vector3 offset, BoxSide side)
    {
        var (a, b) = (BoxSideUtils.TransformBlockVertex(side, min), BoxSideUtils.TransformBlockVertex(side, max));
        return new Box(Vector3.Min(a, b) + offset, Vector3.Max(a, b) + offset);
    }

    /// <summary>Whether another box lies within this one. Touching sides are allowed.</summary>
    public readonly bool Contains(Box box) => Vector3.Min(min, box.min) == min && Vector3.Max(max, box.max) == max;

    /// <summary>Interpolates between the lower and the upper corner, separately on each axis.</summary>
    public readonly Vector3 Lerp(Vector3 t) => min + (max - min) * t;

    public readonly bool Equals(Box other) => min == other.min && max == other.max;
    public override readonly bool Equals(object? other) => other is Box box && Equals(box);
    public override readonly int GetHashCode() => HashCode.Combine(min, max);
    public static bool operator ==(Box a, Box b) => a.Equals(b);
    public static bool operator !=(Box a, Box b) => !a.Equals(b);
    public override readonly string ToString() => $"Center: {center}   Size: {size}";
}
