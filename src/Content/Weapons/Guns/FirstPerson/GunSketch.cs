using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The drawing of a gun, with the points that hands and animations need. All are in pixels of the drawing.</summary>
internal sealed class GunSketch(GunEntry gun, PixelDrawing drawing)
{
    private static readonly Vector2 _belowGrip = new(-2, -7.6f), _outOfView = new(-4, -34);

    public GunEntry Gun => gun;
    public PixelDrawing Drawing => drawing;

    /// <summary>The top of the front sight, as seen across the rear one.</summary>
    public Vector2 Sight { get; } = drawing.MarkAt(GunParts.Sight) ?? new Vector2(-3, 12);

    /// <summary>The point at which the right hand closes around the grip.</summary>
    public Vector3 Fist { get; } = OnSide(drawing.MarkAt(GunParts.Fist) ?? Vector2.Zero);

    /// <summary>The point at which the left hand carries the gun from below.</summary>
    public Vector3 Hold { get; } =
        OnSide(drawing.MarkAt(GunParts.Hold) ?? (gun.Kind == GunKind.Grenade ? _outOfView : _belowGrip));

    /// <summary>The point at which the left hand takes the magazine or inserts rounds.</summary>
    public Vector3 Feed { get; } = OnSide(drawing.MarkAt(GunParts.Feed) ?? _belowGrip);

    /// <summary>
    /// The rear end of the model, for a gun with a stock. The stock is cut off there: players can't see their own shoulder,
    /// and it would be in the way of the sights.
    /// </summary>
    public float? Butt => gun.Kind != GunKind.Firearm || gun.Category == ItemGunCategory.Pistol
        ? null
        : drawing.MarkAt(GunParts.Butt)?.X ?? -9;

    /// <summary>Converts a point of the drawing, in which forward is to the right.</summary>
    public static Vector3 OnSide(Vector2 point) => new(0, point.Y, point.X);
}
