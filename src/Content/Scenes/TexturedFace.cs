using System.Numerics;

namespace Quorvanel.Content;

/// <summary>A flat side of a thing, to be seen from in front, with a part of a texture on it.</summary>
/// <param name="Corner">The lower left one.</param>
/// <param name="Right">The edge from there to the lower right corner.</param>
/// <param name="Up">The edge to the upper left corner.</param>
/// <param name="From">The lower left corner of the texture's part; both run from 0 to 1, y upward.</param>
/// <param name="To">The upper right corner of the texture's part.</param>
/// <param name="Glows">As bright in the shade as in the sun.</param>
internal readonly record struct TexturedFace(
    Vector3 Corner, Vector3 Right, Vector3 Up, FaceTexture Texture, Vector2 From, Vector2 To, bool Glows = false)
{
    public Vector3 Normal => Vector3.Normalize(Vector3.Cross(Up, Right));

    public Vector3 Middle => Corner + (Right + Up) / 2;

    public TexturedFace Moved(Vector3 distance) => this with { Corner = Corner + distance };
}
