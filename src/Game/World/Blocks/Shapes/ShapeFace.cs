namespace VoxelEngine;

/// <summary>A face of a <see cref="CellShape"/>, with everything that drawing it needs.</summary>
public sealed class ShapeFace
{
    /// <summary>The vertices within the cell: lower left, upper left, upper right, lower right.</summary>
    public readonly Vector3[] Vertices;

    /// <summary>The texture coordinates of the vertices, from 0 to 1 over the tile.</summary>
    public readonly Vector2[] Uvs;

    public readonly BoxSide Side;
    public readonly int Image;

    /// <summary>Whether the face lies at the edge of the cell, where a neighbour can hide it.</summary>
    public readonly bool IsAtBorder;

    /// <summary>The lower and the upper edge of a vertical face.</summary>
    public readonly float Bottom, Top = 1;

    /// <param name="part">The part that the face belongs to.</param>
    /// <param name="box">The box of the part, turned and placed in the cell.</param>
    public ShapeFace(ShapePart part, Box box, BoxSide side, int image)
    {
        var normal = BoxSideUtils.ToVector3(side);
        Side = side;
        Image = image;
        Vertices = BuildUtils.CreateBoxVertices(box)[(int)side];
        Uvs = part.IsStretched ? Stretch(part.Turn, side) : Array.ConvertAll(Vertices, vertex => Cut(vertex, part.Turn, side));
        IsAtBorder = Vector3.Dot(Vertices[0] - new Vector3(0.5f), normal) > 0.4999f;
        if (normal.Y == 0)
            (Bottom, Top) = (box.min.Y, box.max.Y);
    }

    /// <summary>
    /// Returns the texture coordinate at the vertex's own position in the cell. On tops and bottoms, the
    /// texture turns with the part.
    /// </summary>
    private static Vector2 Cut(Vector3 vertex, BoxSide turn, BoxSide side)
    {
        var uv = BuildUtils.ComputeTexCoord(vertex, side);
        return BoxSideUtils.IsAxisX(turn) && side >= BoxSide.Top ? new Vector2(uv.Y, 1 - uv.X) : uv;
    }

    /// <summary>Returns texture coordinates that show the whole tile, aligned with the length of the part.</summary>
    private static Vector2[] Stretch(BoxSide turn, BoxSide side)
    {
        Vector2[] corners = BuildUtils.CreateFaceTexCoords(0, 0, 1, 1);
        var isAcross = turn >= BoxSide.Top ? side < BoxSide.Top : BoxSideUtils.IsAxisZ(turn) && side >= BoxSide.Top;
        return isAcross ? [.. corners[1..], corners[0]] : corners;
    }
}
