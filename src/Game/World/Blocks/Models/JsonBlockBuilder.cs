/*
 * Copies a JSON block's ready-made model into the mesh, turned by the state of the cell. The
 * neighbours are not looked at, so no face is left out.
 */
namespace VoxelEngine;

public sealed class JsonBlockBuilder(JsonBlock block) : BlockBuilder(block)
{
    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var model = block.ModelData;
        var turn = block.GetTurn(cell);
        builder.AddVertices(model.Vertices, pos, turn);
        builder.AddNormals(model.Normals, turn);
        builder.AddTexCoords(model.Uvs);
        // Four vertices make a face: 24 of them give 6.
        builder.AddFaces((int)BlockMaterial.Standard, model.Vertices.Length / 4);
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, model.Vertices.Length));
    }
}
