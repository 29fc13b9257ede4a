using MessagePack;

namespace VoxelEngine;

/// <summary>A ready-made model that a block is drawn with, in the space of its cell.</summary>
[MessagePackObject]
public sealed class VEThirdPartyModel
{
    /// <summary>One name for each part; a part without a name takes its picture from the block atlas.</summary>
    [Key(0)] public string?[] Textures = [];

    /// <summary>For each part the corners of its quads, four each.</summary>
    [Key(1)] public int[][] Indices = [];

    [Key(2)] public Vector3[] Vertices = [];
    [Key(3)] public Vector3[] Normals = [];
    [Key(4)] public Vector2[] Uvs = [];
    [Key(5)] public Bounds Boundary;
}
