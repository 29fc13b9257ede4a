namespace VoxelEngine;

/// <summary>
/// Adds textured quads at any position within a cell: plants, fire, ladders, the leaves of doors. They get
/// the light of their own cell.
/// </summary>
/// <param name="vertices">Four vertices for each quad: lower left, upper left, upper right and lower right.</param>
/// <param name="normals">The normal of each vertex.</param>
/// <param name="uvs">The texture coordinates, from 0 to 1 over the tile. If null, each quad shows the whole tile.</param>
public sealed class SheetBuilder(Vector3[] vertices, Vector3[] normals, Vector2[]? uvs = null)
{
    public readonly Vector3[] vertices = vertices;
    public readonly Vector3[] normals = normals;

    /// <summary>Creates the six sides of a box, in the order of <see cref="BoxSide"/>.</summary>
    public static SheetBuilder Around(Box box, Vector2[]? uvs = null) => new(
        BuildUtils.Concat(BuildUtils.CreateBoxVertices(box)),
        [.. BoxFaceBuilder.normals.SelectMany(normal => Enumerable.Repeat(normal, 4))],
        uvs);

    /// <summary>Returns a copy of the quads, turned in the direction of a block.</summary>
    public SheetBuilder Turn(BlockDirection dir) => new(
        BlockDirectionUtils.TransformBlockVertices(dir, vertices),
        Array.ConvertAll(normals, normal => BlockDirectionUtils.TransformVector(dir, normal)),
        uvs);

    /// <param name="quarters">
    /// The number of quarter turns to the left for the texture. Only used without texture coordinates.
    /// </param>
    public void Build(MeshBuilder builder, BlockPosition pos, Face face, int quarters = 0)
    {
        builder.AddFaces(face.materialID, vertices.Length / 4);
        builder.AddVertices(vertices, pos);
        builder.AddNormals(normals);
        if (uvs != null)
        {
            builder.AddTexCoords(uvs, face.uvRect);
        }
        else
        {
            for (var i = 0; i < vertices.Length; i += 4)
                builder.AddTexCoords(face.uvs, quarters);
        }
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, vertices.Length));
    }
}
