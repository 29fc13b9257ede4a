namespace VoxelEngine;

/// <summary>
/// Calculates the vertices of faces and boxes. Their order, seen from outside, is lower left, upper
/// left, upper right, lower right.
/// </summary>
public static class BuildUtils
{
    public static Vector3[] CreateFaceVertices(BoxSide side, Rect rect, float z) => BoxSideUtils.TransformBlockVertices(side,
    [
        new(rect.Right, rect.Y, z),
        new(rect.Right, rect.Top, z),
        new(rect.X, rect.Top, z),
        new(rect.X, rect.Y, z),
    ]);

    public static Vector3[] CreateFaceVertices(BoxSide side, float min, float max, float z) =>
        CreateFaceVertices(side, new Rect(min, min, max - min, max - min), z);

    /// <summary>Returns the vertices of six faces, in the order of <see cref="BoxSide"/>.</summary>
    public static Vector3[][] CreateBoxVertices(float min, float max, float z)
    {
        var faces = new Vector3[6][];
        for (var side = BoxSide.Front; side <= BoxSide.Bottom; side++)
            faces[(int)side] = CreateFaceVertices(side, min, max, z);
        return faces;
    }

    public static Vector3[][] CreateBoxVertices(Box box) =>
        Array.ConvertAll(CreateBoxVertices(0, 1, 1), face => Array.ConvertAll(face, box.Lerp));

    public static Vector2[] CreateFaceTexCoords(float xMin, float yMin, float xMax, float yMax) =>
        [new(xMin, yMin), new(xMin, yMax), new(xMax, yMax), new(xMax, yMin)];

    /// <summary>
    /// Returns the texture coordinate for a point of the cell, so that a part of a side shows the same part of the tile.
    /// </summary>
    public static Vector2 ComputeTexCoord(Vector3 v, BoxSide side) => side switch
    {
        BoxSide.Front => new(1 - v.X, v.Y),
        BoxSide.Back => new(v.X, v.Y),
        BoxSide.Right => new(v.Z, v.Y),
        BoxSide.Left => new(1 - v.Z, v.Y),
        BoxSide.Top => new(1 - v.X, 1 - v.Z),
        BoxSide.Bottom => new(1 - v.X, v.Z),
        _ => Vector2.Zero,
    };

    public static T[] Concat<T>(T[][] arrays) => [.. arrays.SelectMany(items => items)];

    public static bool IsSet(int b, int mask) => (b & mask) != 0;
}
