namespace VoxelEngine;

/// <summary>One side of a part of a <see cref="CellShape"/>, ready to be drawn.</summary>
public sealed class ShapeFace
{
    /// <summary>The corners in the cell: lower left, upper left, upper right, lower right.</summary>
    public readonly Vector3[] Vertices;

    /// <summary>What the corners show, from 0 to 1 over the picture.</summary>
    public readonly Vector2[] Uvs;

    public readonly BoxSide Side;
    public readonly int Image;

    /// <summary>Whether the face lies at the side of the cell, where a neighbour can hide it.</summary>
    public readonly bool IsAtBorder;

    /// <summary>The heights between which an upright face lies.</summary>
    public readonly float Bottom, Top = 1;

    /// <param name="part">The part that the face belongs to.</param>
    /// <param name="box">The part's box as it lies in the cell.</param>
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

    /// <summary>The piece of the picture that lies where the face lies. On tops and bottoms it turns with the part.</summary>
    private static Vector2 Cut(Vector3 vertex, BoxSide turn, BoxSide side)
    {
        var uv = BuildUtils.ComputeTexCoord(vertex, side);
        return BoxSideUtils.IsAxisX(turn) && side >= BoxSide.Top ? new Vector2(uv.Y, 1 - uv.X) : uv;
    }

    /// <summary>The whole picture, lying along the part.</summary>
    private static Vector2[] Stretch(BoxSide turn, BoxSide side)
    {
        Vector2[] corners = BuildUtils.CreateFaceTexCoords(0, 0, 1, 1);
        var isAcross = turn >= BoxSide.Top ? side < BoxSide.Top : BoxSideUtils.IsAxisZ(turn) && side >= BoxSide.Top;
        return isAcross ? [.. corners[1..], corners[0]] : corners;
    }
}
