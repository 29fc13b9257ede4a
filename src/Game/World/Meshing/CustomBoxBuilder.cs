/*
 * Stretches the 24 corners of a unit cell onto a box and appends the result to the streams of a
 * MeshBuilder. Each complete build adds positions, normals and texture coordinates, then FileBox
 * adds the six quads and the topology entry. The streams are matched only by index, so a caller
 * that uses the public vertex methods directly has to add the rest itself, in the same order of
 * sides.
 */
namespace VoxelEngine;

/// <summary>Emits whole boxes that take the light of their own cell.</summary>
public static class CustomBoxBuilder
{
    /// <summary>The corners of the cell's six faces, one face after the other.</summary>
    public static readonly Vector3[] vertices = BuildUtils.Concat(BuildUtils.CreateBoxVertices(0, 1, 1));

    /// <summary>
    /// Repeats the normal of each side four times, so that entries 4 to 7 belong to the corners of
    /// side 1.
    /// </summary>
    public static readonly Vector3[] normals =
        [.. BoxFaceBuilder.normals.SelectMany(normal => Enumerable.Repeat(normal, 4))];

    public static void BuildBox(MeshBuilder builder, Box box, BlockPosition pos, Face face)
    {
        AddBoxVertices(builder, box, pos);
        builder.AddNormals(normals);
        AddSideTexCoords(builder, face);
        FileBox(builder, pos, face);
    }

    public static void BuildBox(MeshBuilder builder, Box box, BlockPosition pos, BlockDirection dir, Face face)
    {
        AddBoxVertices(builder, box, pos, dir);
        builder.AddNormals(normals, dir);
        AddSideTexCoords(builder, face);
        FileBox(builder, pos, face);
    }

    /// <summary>With a place in the tile for each of the 24 corners.</summary>
    public static void BuildBox(MeshBuilder builder, Box box, BlockPosition pos, BlockDirection dir, Face face, ReadOnlySpan<Vector2> texCoords)
    {
        AddBoxVertices(builder, box, pos, dir);
        builder.AddNormals(normals, dir);
        builder.AddTexCoords(texCoords, face.uvRect);
        FileBox(builder, pos, face);
    }

    /// <summary>Each side shows the part of the tile that lies where the side lies.</summary>
    public static void BuildBoxWithAutoTexCoords(MeshBuilder builder, Box box, BlockPosition pos, Face face)
    {
        AddBoxVerticesAndAutoTexCoords(builder, box, pos, face);
        builder.AddNormals(normals);
        FileBox(builder, pos, face);
    }

    public static void AddBoxVertices(MeshBuilder builder, Box box, BlockPosition pos)
    {
        foreach (var vertex in vertices)
            builder.AddVertex(box.Lerp(vertex) + pos);
    }

    public static void AddBoxVertices(MeshBuilder builder, Box box, BlockPosition pos, BlockDirection dir)
    {
        // The turn is around the centre of the cell, so it has to come before pos is added.
        foreach (var vertex in vertices)
            builder.AddVertex(BlockDirectionUtils.TransformBlockVertex(dir, box.Lerp(vertex)) + pos);
    }

    public static void AddBoxVerticesAndAutoTexCoords(MeshBuilder builder, Box box, BlockPosition pos, Face face)
    {
        for (var i = 0; i < vertices.Length; i++)
        {
            var vertex = box.Lerp(vertices[i]);
            builder.AddVertex(vertex + pos);
            // With four corners per side, corner 9 gives side 9 / 4 = 2. The coordinate needs the
            // vertex within the cell, without pos.
            builder.AddTexCoord(BuildUtils.ComputeTexCoord(vertex, (BoxSide)(i / 4)), face.uvRect);
        }
    }

    private static void AddSideTexCoords(MeshBuilder builder, Face face)
    {
        // Each side shows the whole tile, whatever the size of the box.
        for (var side = 0; side < 6; side++)
            builder.AddTexCoords(face.uvs);
    }

    private static void FileBox(MeshBuilder builder, BlockPosition pos, Face face)
    {
        builder.AddFaces(face.materialID, 6);
        // One entry covers all 24 corners, because the vertex counts in the topology have to add
        // up to the number of colours.
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, vertices.Length));
    }
}
