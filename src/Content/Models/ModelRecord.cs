using System.Numerics;
using MessagePack;

namespace Quorvanel.Content;

/// <summary>A finished model in the game's file format. Lengths are in blocks, points and vectors are three numbers.</summary>
[MessagePackObject]
public sealed class ModelRecord
{
    /// <summary>The names of the textures. Each part of the model with a texture of its own has one.</summary>
    [Key(0)] public required string[] Textures { get; init; }

    /// <summary>The indices of the faces' corners for each texture, four for each face.</summary>
    [Key(1)] public required int[][] Indices { get; init; }

    [Key(2)] public required float[][] Vertices { get; init; }
    [Key(3)] public required float[][] Normals { get; init; }
    [Key(4)] public required float[][] Uvs { get; init; }

    /// <summary>The middle and the size of the box around the model.</summary>
    [Key(5)] public required float[][] Boundary { get; init; }

    /// <summary>Combines the faces of a model, sorted by their textures.</summary>
    /// <param name="isTwoWide">Whether the model lies across two cells. It is then measured from its far end.</param>
    internal static ModelRecord Of(
        IReadOnlyList<ModelFace> faces, Func<ModelFace, string> textureOf, Func<ModelFace, Vector2[]> coordinatesOf,
        bool isTwoWide = false)
    {
        var textures = faces.Select(textureOf).Distinct().ToArray();
        var (min, max) = ModelFace.ExtentOf(faces);
        var middle = (min + max) / 2 / BoxModel.UnitsPerBlock;
        if (isTwoWide)
            middle.X = 1 - middle.X;
        return new ModelRecord
        {
            Textures = textures,
            Indices = [.. textures.Select(texture => CornersWith(texture))],
            Vertices = [.. faces.SelectMany(face => face.Corners).Select(corner => Numbers(corner / BoxModel.UnitsPerBlock))],
            Normals = [.. faces.SelectMany(face => Enumerable.Repeat(Numbers(face.Normal), 4))],
            Uvs = [.. faces.SelectMany(coordinatesOf).Select(at => new[] { at.X, at.Y })],
            Boundary = [Numbers(middle), Numbers((max - min) / BoxModel.UnitsPerBlock)],
        };

        int[] CornersWith(string texture) =>
            [.. Enumerable.Range(0, faces.Count * 4).Where(corner => textureOf(faces[corner / 4]) == texture)];
    }

    private static float[] Numbers(Vector3 vector) => [vector.X, vector.Y, vector.Z];
}
