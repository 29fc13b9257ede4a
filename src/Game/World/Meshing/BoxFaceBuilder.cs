namespace VoxelEngine;

/// <summary>
/// Adds the sides of a box within a cell to a mesh. Whole sides are lit at their corners by the cells in front of them,
/// partial ones at the positions of their vertices.
/// </summary>
public sealed class BoxFaceBuilder
{
    public static readonly Vector3[] normals = Array.ConvertAll(Enum.GetValues<BoxSide>(), BoxSideUtils.ToVector3);

    /// <summary>A builder for the sides of the whole cell.</summary>
    public static readonly BoxFaceBuilder standard = new(0, 1);

    /// <summary>The four vertices of each <see cref="BoxSide"/>.</summary>
    public readonly Vector3[][] vertices;

    public BoxFaceBuilder(Box box) => vertices = BuildUtils.CreateBoxVertices(box);

    /// <summary>Creates a square on every side of the cell.</summary>
    public BoxFaceBuilder(float min, float max) => vertices = BuildUtils.CreateBoxVertices(min, max, 1);

    public BoxFaceBuilder(Vector3[] front, Vector3[] back, Vector3[] right, Vector3[] left, Vector3[] top, Vector3[] bottom) =>
        vertices = [front, back, right, left, top, bottom];

    /// <summary>Adds a side without texture coordinates.</summary>
    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, int materialID)
    {
        builder.AddFace(materialID);
        builder.AddVertices(vertices[(int)side], pos);
        builder.AddFaceNormals(normals[(int)side]);
        builder.topology.Add(new BlockTopology(pos, side, partial: false));
    }

    /// <summary>Adds a side without texture coordinates, turned in the direction of the block.</summary>
    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, BlockDirection dir, int materialID, bool partial)
    {
        builder.AddFace(materialID);
        builder.AddVertices(vertices[(int)side], pos, dir);
        builder.AddFaceNormals(normals[(int)side], dir);
        builder.topology.Add(new BlockTopology(pos, BlockDirectionUtils.TransformBoxSide(dir, side), partial));
    }

    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, Face face) =>
        BuildFace(builder, side, pos, face, face.uvs);

    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, Face face, ReadOnlySpan<Vector2> uvs)
    {
        BuildFace(builder, side, pos, face.materialID);
        builder.AddTexCoords(uvs);
    }

    /// <summary>Adds a side whose texture is turned to the left by a number of quarter turns.</summary>
    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, Face face, int uvOffset)
    {
        BuildFace(builder, side, pos, face.materialID);
        builder.AddTexCoords(face.uvs, uvOffset);
    }

    public void BuildFaceFlips(MeshBuilder builder, BoxSide side, BlockPosition pos, Face face, int uvOffset)
    {
        BuildFace(builder, side, pos, face.materialID);
        builder.AddTexCoordsFlips(face.uvs, uvOffset);
    }

    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, BlockDirection dir, Face face)
    {
        BuildFace(builder, side, pos, dir, face.materialID, partial: false);
        builder.AddTexCoords(face.uvs);
    }

    public void BuildFaceRotateUV(MeshBuilder builder, BoxSide side, BlockPosition pos, BlockDirection dir, Face face, int offset)
    {
        BuildFace(builder, side, pos, dir, face.materialID, partial: false);
        builder.AddTexCoords(face.uvs, offset);
    }

    /// <summary>Adds a top or bottom side, whose texture turns with the block while the side itself does not.</summary>
    public void BuildFaceY(MeshBuilder builder, BoxSide side, BlockPosition pos, BlockDirection dir, Face face) =>
        BuildFace(builder, side, pos, face, dir switch
        {
            BlockDirection.Backward => 2,
            BlockDirection.Right => side == BoxSide.Top ? 3 : 1,
            BlockDirection.Left => side == BoxSide.Top ? 1 : 3,
            _ => 0,
        });

    /// <summary>
    /// Adds a side that shows the part of the tile at the side's own position in the cell, turned
    /// by a number of quarter turns.
    /// </summary>
    public void BuildFaceWithAutoTexCoords(MeshBuilder builder, BoxSide side, BlockPosition pos, Face face, int uvOffset)
    {
        BuildFace(builder, side, pos, face.materialID);
        foreach (var vertex in vertices[(int)side])
        {
            var t = BuildUtils.ComputeTexCoord(vertex, side);
            t = new Vector2(IntoTile(t.X), IntoTile(t.Y));
            t = uvOffset switch
            {
                1 => new Vector2(t.Y, 1 - t.X),
                2 => new Vector2(1 - t.X, 1 - t.Y),
                3 => new Vector2(1 - t.Y, t.X),
                _ => t,
            };
            builder.AddTexCoord(t, face.uvRect);
        }
    }

    /// <summary>
    /// Adds a side of a cube that is not part of a chunk's mesh, and lights it at once from a function that returns the
    /// light of the surrounding cells.
    /// </summary>
    public void BuildFaceWithLight(
        MeshBuilder builder, BoxSide side, Vector3i blockPos, Block cube, Func<Vector3i, Lightmap.Values> lightFunc)
    {
        var face = cube.faces[(int)side];
        builder.AddFace(face.materialID);
        builder.AddVertices(vertices[(int)side], blockPos);
        builder.AddFaceNormals(normals[(int)side]);
        builder.AddTexCoords(face.uvs);
        ChunkLightBuilder.BuildFaceLight(builder, lightFunc, blockPos, side);
    }

    private static float IntoTile(float t)
    {
        if (t > 1)
            t--;
        return t < 0 ? t + 1 : t;
    }
}
