using System.Numerics;
using MessagePack;

namespace Quorvanel.Content;

/// <summary>A finished model as the game reads it: lengths in blocks, points and vectors as three numbers.</summary>
[MessagePackObject]
public sealed class ModelRecord
{
    /// <summary>One name for each part of the model that has a texture of its own.</summary>
    [Key(0)] public required string[] Textures { get; init; }

    /// <summary>For each texture, the corners of its faces, four a face.</summary>
    [Key(1)] public required int[][] Indices { get; init; }

    [Key(2)] public required float[][] Vertices { get; init; }
    [Key(3)] public required float[][] Normals { get; init; }
    [Key(4)] public required float[][] Uvs { get; init; }

    /// <summary>Middle and size of the box around the model.</summary>
    [Key(5)] public required float[][] Boundary { get; init; }

    /// <summary>Joins the faces of a model, sorted by their textures.</summary>
    /// <param name="isTwoWide">A model that lies across two cells is measured from its far end.</param>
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
