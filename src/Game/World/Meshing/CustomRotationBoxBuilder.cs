namespace VoxelEngine;

/// <summary>Emits the sides of a box that stands at any angle inside its cell.</summary>
public sealed class CustomRotationBoxBuilder
{
    private readonly Vector3[][] _vertices;
    private readonly Vector3[] _normals;

    /// <param name="anchor">The point about which the box is turned.</param>
    /// <param name="euler">Degrees, applied about z, then x, then y.</param>
    public CustomRotationBoxBuilder(Box box, Vector3 anchor, Vector3 euler)
    {
        var rotation = Rotation.FromEuler(euler);
        _vertices = Array.ConvertAll(BuildUtils.CreateBoxVertices(box),
            face => Array.ConvertAll(face, v => Vector3.Transform(v - anchor, rotation) + anchor));
        _normals = Array.ConvertAll(BoxFaceBuilder.normals, normal => Vector3.Transform(normal, rotation));
    }

    public void BuildBoxFace(
        MeshBuilder builder, BlockPosition pos, BlockDirection dir, BoxSide side, Face face, int textureRotateTimes)
    {
        builder.AddFace(face.materialID);
        builder.AddVertices(_vertices[(int)side], pos, dir);
        builder.AddFaceNormals(_normals[(int)side], dir);
        builder.AddTexCoords(face.uvs, textureRotateTimes);
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, 4));
    }
}
