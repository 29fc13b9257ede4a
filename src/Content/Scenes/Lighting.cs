using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The light of a scene: warm light from the sun, and cooler light from the whole sky.</summary>
/// <param name="Direction">The direction to the sun.</param>
internal sealed record Lighting(Vector3 Direction, Vector3 Sun, Vector3 Sky)
{
    public static readonly Lighting Day = new(new(-0.45f, 0.8f, -0.4f), new(0.52f, 0.48f, 0.38f), new(0.62f, 0.65f, 0.72f));
    public static readonly Lighting Night = new(new(0.3f, 0.8f, -0.4f), new(0.24f, 0.27f, 0.33f), new(0.36f, 0.41f, 0.54f));

    public Vector3 Direction { get; } = Vector3.Normalize(Direction);

    /// <summary>Returns soft light that comes over the left shoulder of a viewer.</summary>
    /// <param name="viewer">The direction to the camera.</param>
    public static Lighting Behind(Vector3 viewer)
    {
        var left = Vector3.Cross(Vector3.UnitY, viewer);
        return new(0.5f * left + 0.4f * viewer + Vector3.UnitY * viewer.Length() * 0.7f,
            new(0.4f, 0.37f, 0.31f), new(0.72f, 0.74f, 0.8f));
    }

    /// <summary>Returns the light that a face gets in the shade, and the light that the sun adds.</summary>
    public (Vector3 Sky, Vector3 Sun) On(Vector3 normal)
    {
        var slant = Vector3.Dot(normal, Direction);
        return (Sky * (0.88f + 0.12f * Math.Max(0, normal.Y)), slant > 0 ? Sun * (0.35f + 0.65f * slant) : Vector3.Zero);
    }
}
