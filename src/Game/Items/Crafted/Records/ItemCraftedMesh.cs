using MessagePack;

namespace Quorvanel;

/// <summary>The mesh of a crafted item, with a face for each visible side of a voxel. It never changes.</summary>
[MessagePackObject]
public sealed class ItemCraftedMesh : ICheckedRecord
{
    public const string MeshName = "Crafted";

    private const int MaxPalette = 256;

    [Key(0)] public int[] indices = null!;

    /// <summary>The vertices, measured in voxels.</summary>
    [Key(1)] public Vector3[] vertices = null!;
    [Key(2)] public Vector3[] normals = null!;
    [Key(3)] public Vector2[] uvs = null!;

    /// <summary>The palette as a PNG file.</summary>
    [Key(4)] public byte[]? texture;

    /// <summary>Copies of the same fields of <see cref="ItemCraftedData"/>, as is <see cref="arm_held"/>.</summary>
    [Key(5)] public int pitch;
    [Key(6)] public int roll;
    [Key(7)] public int yaw;
    [Key(8)] public int anchor_x;
    [Key(9)] public int anchor_y;
    [Key(10)] public int anchor_z;

    /// <summary>The size of a voxel, in skin pixels or, for an artifact, in blocks.</summary>
    [Key(11)] public float scale;

    [Key(12)] public float arm_held;

    /// <summary>The ambient occlusion of each vertex, in the red channel.</summary>
    [Key(13)] public Color32[]? oa_colors;

    [Key(14)] public ItemCraftedMeshArtifact? for_artifact;

    /// <summary>The mesh for rendering, which all copies of the item share.</summary>
    [IgnoreMember] public Mesh SharedMesh => field ??= CreateMesh();

    [IgnoreMember] public Texture? Palette => field ??= Images.Decode(texture, maxSide: MaxPalette);

    /// <summary>Creates the mesh and the palette texture in advance, so that the main thread does not have to.</summary>
    public ItemCraftedMesh Prepared()
    {
        _ = SharedMesh;
        _ = Palette;
        return this;
    }

    /// <summary>Shows the mesh with a pooled renderer, measured in voxels and with its own material.</summary>
    public VERenderer CreateRenderer(Transform container)
    {
        var renderer = VEPool<VERenderer>.instance.Get(container);
        renderer.sharedMesh = SharedMesh;
        renderer.sharedMaterial = ItemCrafted.ModelMaterialWithTexture(Palette);
        return renderer;
    }

    public void Check()
    {
        if (vertices == null || normals?.Length != vertices.Length || uvs?.Length != vertices.Length)
            throw new InvalidDataException("The corners of a crafted mesh are incomplete.");
        if (indices == null || indices.Length % 3 != 0 || indices.AsSpan().ContainsAnyExceptInRange(0, vertices.Length - 1))
            throw new InvalidDataException("The triangles of a crafted mesh are damaged.");
    }

    private Mesh CreateMesh()
    {
        var mesh = new Mesh { Name = MeshName };
        mesh.SetVertices(vertices, normals, uvs, oa_colors?.Length == vertices.Length ? VEBoxBuilder.ToGreys(oa_colors) : []);
        mesh.AddTriangles(indices);
        return mesh;
    }
}
