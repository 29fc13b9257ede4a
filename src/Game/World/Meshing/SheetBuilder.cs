namespace VoxelEngine;

/// <summary>
/// Emits pictures that stand or lie free in a cell, wherever they were modelled: plants, fire, ladders, the leaves of doors.
/// They take the light of their own cell.
/// </summary>
/// <param name="vertices">Four corners for each sheet: lower left, upper left, upper right and lower right.</param>
/// <param name="normals">One for each corner.</param>
/// <param name="uvs">What the corners show, from 0 to 1 over the picture; without it, each sheet shows a whole one.</param>
public sealed class SheetBuilder(Vector3[] vertices, Vector3[] normals, Vector2[]? uvs = null)
{
    public readonly Vector3[] vertices = vertices;
    public readonly Vector3[] normals = normals;

    /// <summary>The six sides of a box, in the order of <see cref="BoxSide"/>.</summary>
    public static SheetBuilder Around(Box box, Vector2[]? uvs = null) => new(
        BuildUtils.Concat(BuildUtils.CreateBoxVertices(box)),
        [.. BoxFaceBuilder.normals.SelectMany(normal => Enumerable.Repeat(normal, 4))],
        uvs);

    /// <summary>The same sheets, turned with the block that they belong to.</summary>
    public SheetBuilder Turn(BlockDirection dir) => new(
        BlockDirectionUtils.TransformBlockVertices(dir, vertices),
        Array.ConvertAll(normals, normal => BlockDirectionUtils.TransformVector(dir, normal)),
        uvs);

    /// <param name="quarters">Turns whole pictures to the left.</param>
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
