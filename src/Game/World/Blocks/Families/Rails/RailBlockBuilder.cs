namespace VoxelEngine;

/// <summary>Draws a rail as a single face, flat on the ground or sloping across its cell.</summary>
public sealed class RailBlockBuilder(TrackBlock block) : BlockBuilder(block)
{
    private static readonly BoxFaceBuilder _flat = new(Box.Pixels(0, 0, 0, 16, 1, 16));

    /// <summary>The vertices of a rail that rises towards the front.</summary>
    private static readonly Vector3[] _slope = [new(0, _1P, 0), new(0, 1 + _1P, 1), new(1, 1 + _1P, 1), new(1, _1P, 0)];

    private static readonly Vector3 _slopeNormal = Vector3.Normalize(new Vector3(0, 1, -1));

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var face = _block.faces[0];
        if (_block is not RailLeanBlock)
        {
            _flat.BuildFaceY(builder, BoxSide.Top, pos, cell.direction, face);
            return;
        }
        builder.AddFace(face.materialID);
        builder.AddVertices(_slope, pos, cell.direction);
        builder.AddFaceNormals(_slopeNormal, cell.direction);
        builder.AddTexCoords(face.uvs);
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, _slope.Length));
    }
}
