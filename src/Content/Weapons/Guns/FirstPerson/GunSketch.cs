using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The drawing of a gun with the places on it that hands and motions need. All are in its pixels.</summary>
internal sealed class GunSketch(GunEntry gun, PixelDrawing drawing)
{
    public GunEntry Gun => gun;
    public PixelDrawing Drawing => drawing;

    /// <summary>The top of the front sight, seen across the rear one.</summary>
    public Vector2 Sight { get; } = drawing.MarkAt(GunParts.Sight) ?? new Vector2(-3, 12);

    /// <summary>Where the left hand carries the gun from below.</summary>
    public Vector3 Hold { get; } = OnSide(drawing.MarkAt(GunParts.Hold) ?? new Vector2(-2, -6.5f));

    /// <summary>Where the left hand takes the magazine, and what is loaded by hand goes in.</summary>
    public Vector3 Feed { get; } = OnSide(drawing.MarkAt(GunParts.Feed) ?? new Vector2(-2, -6.5f));

    /// <summary>Points of a drawing have the gun's forward to the right.</summary>
    public static Vector3 OnSide(Vector2 point) => new(0, point.Y, point.X);
}
