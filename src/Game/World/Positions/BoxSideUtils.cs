namespace VoxelEngine;

/// <summary>
/// Rotations by quarter turns around the centre of a cell. Shapes are defined with their front at +z, and rotated from there.
/// </summary>
public static class BoxSideUtils
{
    /// <summary>Rotates a point of a cell, so that the cell's front becomes <paramref name="side"/>.</summary>
    public static Vector3 TransformBlockVertex(BoxSide side, Vector3 v) => side switch
    {
        BoxSide.Front => v,
        BoxSide.Back => new(1 - v.X, v.Y, 1 - v.Z),
        BoxSide.Right => new(v.Z, v.Y, 1 - v.X),
        BoxSide.Left => new(1 - v.Z, v.Y, v.X),
        BoxSide.Top => new(v.X, v.Z, 1 - v.Y),
        BoxSide.Bottom => new(v.X, 1 - v.Z, v.Y),
        _ => Vector3.Zero,
    };

    public static Vector3[] TransformBlockVertices(BoxSide side, Vector3[] vertices) =>
        Array.ConvertAll(vertices, v => TransformBlockVertex(side, v));

    /// <summary>Rotates a vector, so that the front becomes <paramref name="side"/>.</summary>
    public static Vector3 TransformVector(BoxSide side, Vector3 v) => side switch
    {
        BoxSide.Back => new(-v.X, v.Y, -v.Z),
        BoxSide.Right => new(v.Z, v.Y, -v.X),
        BoxSide.Left => new(-v.Z, v.Y, v.X),
        BoxSide.Top => new(v.X, v.Z, -v.Y),
        BoxSide.Bottom => new(v.X, -v.Z, v.Y),
        _ => v,
    };

    public static Vector3i TransformVector(BoxSide side, Vector3i v) => side switch
    {
        BoxSide.Back => new(-v.x, v.y, -v.z),
        BoxSide.Right => new(v.z, v.y, -v.x),
        BoxSide.Left => new(-v.z, v.y, v.x),
        BoxSide.Top => new(v.x, v.z, -v.y),
        BoxSide.Bottom => new(v.x, -v.z, v.y),
        _ => v,
    };

    public static Vector3i[] TransformVectors(BoxSide side, Vector3i[] vectors) =>
        Array.ConvertAll(vectors, v => TransformVector(side, v));

    /// <summary>
    /// Returns the number of clockwise quarter turns from the front, seen from above. Top and bottom count as the front.
    /// </summary>
    public static int ToAngle(BoxSide side) => side switch
    {
        BoxSide.Front => 0,
        BoxSide.Right => 1,
        BoxSide.Back => 2,
        BoxSide.Left => 3,
        _ => throw new ArgumentException($"{side} does not lie around the cell", nameof(side)),
    };

    public static BoxSide ToBoxSide(int angle) => angle switch
    {
        0 => BoxSide.Front,
        1 => BoxSide.Right,
        2 => BoxSide.Back,
        3 => BoxSide.Left,
        _ => throw new ArgumentOutOfRangeException(nameof(angle)),
    };

    public static BoxSide Rotate(BoxSide side, int delta) => ToBoxSide((ToAngle(side) + delta) & 3);

    /// <summary>Returns the opposite of any of the six sides.</summary>
    public static BoxSide GetOpposite(BoxSide side) => (BoxSide)((int)side ^ 1);

    public static bool IsAxisX(BoxSide dir) => dir is BoxSide.Right or BoxSide.Left;

    public static bool IsAxisZ(BoxSide dir) => dir is BoxSide.Front or BoxSide.Back;

    /// <summary>Returns the normal of a side.</summary>
    public static Vector3 ToVector3(BoxSide side) => side switch
    {
        BoxSide.Front => Vector3.UnitZ,
        BoxSide.Back => -Vector3.UnitZ,
        BoxSide.Right => Vector3.UnitX,
        BoxSide.Left => -Vector3.UnitX,
        BoxSide.Top => Vector3.UnitY,
        _ => -Vector3.UnitY,
    };
}
