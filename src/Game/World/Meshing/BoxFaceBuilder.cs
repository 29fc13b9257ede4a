namespace VoxelEngine;

/// <summary>
/// Emits the sides of one box inside a cell. Whole sides are lit at their corners from the cells in front of them,
/// partial ones where their vertices lie.
/// </summary>
public sealed class BoxFaceBuilder
{
    public static readonly Vector3[] normals = Array.ConvertAll(Enum.GetValues<BoxSide>(), BoxSideUtils.ToVector3);

    /// <summary>The whole cell.</summary>
    public static readonly BoxFaceBuilder standard = new(0, 1);

    /// <summary>Four corners for every <see cref="BoxSide"/>.</summary>
    public readonly Vector3[][] vertices;

    public BoxFaceBuilder(Box box) => vertices = BuildUtils.CreateBoxVertices(box);

    /// <summary>A square on every side of the cell.</summary>
    public BoxFaceBuilder(float min, float max) => vertices = BuildUtils.CreateBoxVertices(min, max, 1);

    public BoxFaceBuilder(Vector3[] front, Vector3[] back, Vector3[] right, Vector3[] left, Vector3[] top, Vector3[] bottom) =>
        vertices = [front, back, right, left, top, bottom];

    /// <summary>Adds everything but the texture coordinates.</summary>
    public void BuildFace(MeshBuilder builder, BoxSide side, BlockPosition pos, int materialID)
    {
        builder.AddFace(materialID);
        builder.AddVertices(vertices[(int)side], pos);
        builder.AddFaceNormals(normals[(int)side]);
        builder.topology.Add(new BlockTopology(pos, side, partial: false));
    }

    /// <summary>The same, turned with the block.</summary>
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

    /// <summary>The picture is turned by quarters to the left.</summary>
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

    /// <summary>A top or bottom whose picture turns with the block while the face itself stays.</summary>
    public void BuildFaceY(MeshBuilder builder, BoxSide side, BlockPosition pos, BlockDirection dir, Face face) =>
        BuildFace(builder, side, pos, face, dir switch
        {
            BlockDirection.Backward => 2,
            BlockDirection.Right => side == BoxSide.Top ? 3 : 1,
            BlockDirection.Left => side == BoxSide.Top ? 1 : 3,
            _ => 0,
        });

    /// <summary>Shows the part of the tile that lies where the face lies, turned by quarters.</summary>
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
    /// A side of a cube outside the meshes of chunks, lit at once: the caller knows the light of the cells around it.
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
