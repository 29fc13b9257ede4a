using System.Numerics;

namespace Quorvanel.Content;

internal enum BoxFace
{
    Front,
    Back,
    Right,
    Left,
    Top,
    Bottom,
}

/// <summary>The directions that the sides of a box face, and those that are right and up in their textures.</summary>
internal static class BoxFaces
{
    private static readonly (Vector3 Normal, Vector3 Up)[] _sides =
    [
        (Vector3.UnitZ, Vector3.UnitY),
        (-Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitY),
        (-Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitY, -Vector3.UnitZ),
        (-Vector3.UnitY, Vector3.UnitZ),
    ];

    public static readonly BoxFace[] All = Enum.GetValues<BoxFace>();

    public static Vector3 Normal(this BoxFace side) => _sides[(int)side].Normal;

    public static Vector3 Up(this BoxFace side) => _sides[(int)side].Up;

    public static Vector3 Right(this BoxFace side) => Vector3.Cross(side.Up(), -side.Normal());

    /// <summary>
    /// Returns a side of a box that lies within one cell, from 0 to 1. It shows its part of a texture for the whole cell.
    /// </summary>
    public static TexturedFace Of(this BoxFace side, Vector3 min, Vector3 max, FaceTexture texture)
    {
        var (size, right, up) = (max - min, side.Right(), side.Up());
        var corner = (min + max + size * (side.Normal() - right - up)) / 2;
        var from = new Vector2(Along(right), Along(up));
        var part = new Vector2(Vector3.Dot(Vector3.Abs(right), size), Vector3.Dot(Vector3.Abs(up), size));
        return new TexturedFace(corner, size * right, size * up, texture, from, from + part);

        // The distance of the box from the cell's edge in a direction.
        float Along(Vector3 way) => Vector3.Dot(way, corner) + (Vector3.Dot(way, Vector3.One) < 0 ? 1 : 0);
    }
}
