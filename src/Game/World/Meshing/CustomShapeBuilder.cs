namespace VoxelEngine;

/// <summary>
/// Emits chosen sides of a small box. It files no topology: the caller adds one entry for all the vertices of its shape.
/// </summary>
public sealed class CustomShapeBuilder
{
    private readonly Vector3[][] _vertices;
    private readonly Vector2[][] _uvs;

    public CustomShapeBuilder(Box box, bool rotateYFaces)
    {
        _vertices = BuildUtils.CreateBoxVertices(box);
        _uvs = new Vector2[6][];
        for (var side = BoxSide.Front; side <= BoxSide.Bottom; side++)
        {
            var rotate = rotateYFaces && side >= BoxSide.Top;
            _uvs[(int)side] = Array.ConvertAll(_vertices[(int)side], vertex =>
            {
                var uv = BuildUtils.ComputeTexCoord(vertex, side);
                return rotate ? new Vector2(uv.Y, 1 - uv.X) : uv;
            });
        }
    }

    public CustomShapeBuilder(Box box, Vector2[][] uvs)
    {
        _vertices = BuildUtils.CreateBoxVertices(box);
        _uvs = uvs;
    }

    /// <returns>The number of vertices that were added.</returns>
    public int Build(MeshBuilder builder, BlockPosition pos, Face face, ReadOnlySpan<BoxSide> sides)
    {
        foreach (var side in sides)
        {
            builder.AddFace(face.materialID);
            builder.AddVertices(_vertices[(int)side], pos);
            builder.AddFaceNormals(BoxFaceBuilder.normals[(int)side]);
            builder.AddTexCoords(_uvs[(int)side], face.uvRect);
        }
        return sides.Length * 4;
    }
}
