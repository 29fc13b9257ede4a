namespace VoxelEngine;

/// <summary>A box along the axes, in blocks: the parts of every shape and everything a player can bump into.</summary>
public struct Box(Vector3 min, Vector3 max)
{
    public Vector3 min = min;
    public Vector3 max = max;

    public static Box MinMax(Vector3 min, Vector3 max) => new(min, max);
    public static Box MinSize(Vector3 min, Vector3 size) => new(min, min + size);
    public static Box CenterSize(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    /// <summary>Moving the centre keeps the size.</summary>
    public Vector3 center
    {
        readonly get => (min + max) / 2;
        set => this = CenterSize(value, size);
    }

    /// <summary>Changing the size keeps the centre.</summary>
    public Vector3 size
    {
        readonly get => max - min;
        set => this = CenterSize(center, value);
    }

    /// <summary>The outline of one side.</summary>
    public readonly Rect GetRect(BoxSide side) => side switch
    {
        BoxSide.Front or BoxSide.Back => Rect.Between(new(min.X, min.Y), new(max.X, max.Y)),
        BoxSide.Right or BoxSide.Left => Rect.Between(new(min.Z, min.Y), new(max.Z, max.Y)),
        BoxSide.Top or BoxSide.Bottom => Rect.Between(new(min.X, min.Z), new(max.X, max.Z)),
        _ => default,
    };

    /// <summary>Moves the box.</summary>
    public Box TransformBox(Vector3 offset)
    {
        min += offset;
        max += offset;
        return this;
    }

    /// <summary>Turns the box inside the unit cell from the front to a side.</summary>
    public Box TransformBox(BoxSide side) => TransformBox(Vector3.Zero, side);

    /// <summary>Turns the box inside the unit cell, then moves it.</summary>
    public Box TransformBox(Vector3 offset, BlockDirection dir) => TransformBox(offset, (BoxSide)dir);

    /// <inheritdoc cref="TransformBox(Vector3, BlockDirection)"/>
    public Box TransformBox(Vector3 offset, BoxSide side)
    {
        min = BoxSideUtils.TransformBlockVertex(side, min) + offset;
        max = BoxSideUtils.TransformBlockVertex(side, max) + offset;
        if (min.X > max.X)
            (min.X, max.X) = (max.X, min.X);
        if (min.Z > max.Z)
            (min.Z, max.Z) = (max.Z, min.Z);
        return this;
    }

    /// <summary>The point at a share of the way from the lower to the upper corner on each axis.</summary>
    public readonly Vector3 Lerp(Vector3 t) => min + (max - min) * t;

    public override readonly string ToString() => $"Center: {center}   Size: {size}";
}
