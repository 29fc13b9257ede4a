namespace VoxelEngine;

/// <summary>Adds the sides of a box to a mesh, rotated by any angle within its cell.</summary>
public sealed class CustomRotationBoxBuilder
{
    private readonly Vector3[][] _vertices;
    private readonly Vector3[] _normals;

    /// <param name="anchor">The point around which the box is rotated.</param>
    /// <param name="euler">The angles in degrees, which are applied around z, then x, then y.</param>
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
