using System.Numerics;
using MessagePack;

namespace Quorvanel.Content;

/// <summary>A finished model as the game reads it: lengths in blocks, points and vectors as three numbers.</summary>
[MessagePackObject]
public sealed class ModelRecord
{
    /// <summary>One name for each part of the model that has a texture of its own; null for the world's tiles.</summary>
    [Key(0)] public required string?[] Textures { get; init; }

    /// <summary>For each texture, the corners of its faces, four a face.</summary>
    [Key(1)] public required int[][] Indices { get; init; }

    [Key(2)] public required float[][] Vertices { get; init; }
    [Key(3)] public required float[][] Normals { get; init; }
    [Key(4)] public required float[][] Uvs { get; init; }

    /// <summary>Middle and size of the box around the model.</summary>
    [Key(5)] public required float[][] Boundary { get; init; }

    public static float[] Numbers(Vector3 vector) => [vector.X, vector.Y, vector.Z];

    public static float[] Numbers(Vector2 vector) => [vector.X, vector.Y];
}
