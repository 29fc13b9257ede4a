namespace VoxelEngine;

/// <summary>
/// Emits whole pictures that stand or lie free in a cell, for materials that are seen from both sides: plants, fire,
/// ladders. They take the light of their own cell.
/// </summary>
public sealed class SheetBuilder(Vector3[] vertices, Vector3[] normals)
{
    /// <summary>Four corners for each sheet: lower left, upper left, upper right and lower right of the picture.</summary>
    public readonly Vector3[] vertices = vertices;

    public readonly Vector3[] normals = normals;

    /// <summary>The same sheets, turned with the block that they belong to.</summary>
    public SheetBuilder Turn(BlockDirection dir) => new(
        BlockDirectionUtils.TransformBlockVertices(dir, vertices),
        Array.ConvertAll(normals, normal => BlockDirectionUtils.TransformVector(dir, normal)));

    /// <param name="quarters">Turns the pictures to the left.</param>
    public void Build(MeshBuilder builder, BlockPosition pos, Face face, int quarters = 0)
    {
        builder.AddFaces(face.materialID, vertices.Length / 4);
        builder.AddVertices(vertices, pos);
        builder.AddNormals(normals);
        for (var i = 0; i < vertices.Length; i += 4)
            builder.AddTexCoords(face.uvs, quarters);
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, vertices.Length));
    }
}
