using MessagePack;

namespace VoxelEngine;

/// <summary>A model for drawing a block, in the coordinates of its cell.</summary>
[MessagePackObject]
public sealed class VEThirdPartyModel : ICheckedRecord
{
    /// <summary>The texture name of each part. A part without a name uses the block atlas.</summary>
    [Key(0)] public string?[] Textures = [];

    /// <summary>For each part, the vertex indices of its quads, four per quad.</summary>
    [Key(1)] public int[][] Indices = [];

    [Key(2)] public Vector3[] Vertices = [];
    [Key(3)] public Vector3[] Normals = [];
    [Key(4)] public Vector2[] Uvs = [];
    [Key(5)] public Bounds Boundary;

    /// <summary>Creates an empty model with the size of a cell, which replaces one that can't be read.</summary>
    public static VEThirdPartyModel CreateBlank() =>
        new() { Vertices = [Vector3.Zero, Vector3.One], Normals = new Vector3[2], Uvs = new Vector2[2] };

    public void Check()
    {
        if (Vertices is not { Length: > 0 and <= VEMeshSerializer.MaxCount })
            throw new InvalidDataException("The model is empty or too large.");
        if (Normals?.Length != Vertices.Length || Uvs?.Length != Vertices.Length || Textures?.Length != (Indices?.Length ?? -1))
            throw new InvalidDataException("The model's lists differ in length.");
        if (!Indices!.All(quads => quads?.Length % 4 == 0 && quads!.All(index => index >= 0 && index < Vertices.Length)))
            throw new InvalidDataException("The model has faces that don't fit.");
    }
}
