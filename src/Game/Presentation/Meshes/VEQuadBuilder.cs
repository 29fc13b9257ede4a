namespace VoxelEngine;

/// <summary>Creates single textured squares, such as the sun.</summary>
public static class VEQuadBuilder
{
    /// <summary>Creates a square around its origin that faces +z. The caller has to set its material.</summary>
    public static VERenderer CreateQuad(Transform parent, float scale)
    {
        var half = scale / 2;
        var mesh = new Mesh { Name = "Quad", KeepsData = true };
        mesh.SetVertices(
            positions: [new(-half, -half, 0), new(half, -half, 0), new(half, half, 0), new(-half, half, 0)],
            normals: [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
            uvs: [new(0, 0), new(1, 0), new(1, 1), new(0, 1)],
            colors: []);
        mesh.AddQuads(0, 1);

        var quad = parent.CreateChild<VERenderer>("Quad");
        quad.mesh = mesh;
        return quad;
    }
}
