namespace VoxelEngine;

/// <summary>A ready-made model that a block is drawn with, in the space of its cell.</summary>
public sealed class VEThirdPartyModel
{
    /// <summary>One name for each part; a part without a name takes its picture from the block atlas.</summary>
    public string?[] Textures = [];

    /// <summary>For each part the corners of its quads, four each.</summary>
    public int[][] Indices = [];

    public Vector3[] Vertices = [];
    public Vector3[] Normals = [];
    public Vector2[] Uvs = [];
    public Bounds Boundary;
}
