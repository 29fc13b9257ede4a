using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>An axis-aligned box. Adding a point or box to an <see cref="Empty"/> one returns just what was added.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public static readonly Bounds Empty = new(new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));

    public bool IsEmpty => Min.X > Max.X;
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public Bounds Union(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Returns the box enlarged by a distance on all sides.</summary>
    public Bounds Grow(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    public Bounds ScaleAbout(Vector3 point, float factor) =>
        new(Vector3.Lerp(point, Min, factor), Vector3.Lerp(point, Max, factor));

    /// <summary>Returns the distance from a point to the nearest point of the box; 0 for a point inside.</summary>
    public float DistanceTo(Vector3 point) => Vector3.Distance(Vector3.Clamp(point, Min, Max), point);

    public static Bounds Of(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty)
            return Empty;
        var min = vertices[0].Position;
        var max = min;
        foreach (ref readonly var vertex in vertices[1..])
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return new Bounds(min, max);
    }

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var (min, max) = Empty;
        foreach (var point in points)
        {
            min = Vector3.MinNative(min, point);
            max = Vector3.MaxNative(max, point);
        }
        return new Bounds(min, max);
    }

    /// <summary>Returns the box in the world around all renderers on an object and below it.</summary>
    public static Bounds Of(GameObject root) => root.GetComponentsBelow<Renderer>()
        .Where(renderer => renderer is { IsRunning: true, IsVisible: true })
        .Aggregate(Empty, (bounds, renderer) => bounds.Union(renderer.Bounds));

    /// <summary>Transforms the box by a matrix and returns the smallest axis-aligned box around the result.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        if (IsEmpty)
            return this;
        var center = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        var reach = new Vector3(
            MathF.Abs(matrix.M11) * half.X + MathF.Abs(matrix.M21) * half.Y + MathF.Abs(matrix.M31) * half.Z,
            MathF.Abs(matrix.M12) * half.X + MathF.Abs(matrix.M22) * half.Y + MathF.Abs(matrix.M32) * half.Z,
            MathF.Abs(matrix.M13) * half.X + MathF.Abs(matrix.M23) * half.Y + MathF.Abs(matrix.M33) * half.Z);
        return new Bounds(center - reach, center + reach);
    }
}
