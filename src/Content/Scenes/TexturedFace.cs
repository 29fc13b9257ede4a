using System.Numerics;

namespace Quorvanel.Content;

/// <summary>A flat face with a part of a texture. It is only visible from the front.</summary>
/// <param name="Corner">The lower left corner of the face.</param>
/// <param name="Right">The edge from the lower left corner to the lower right one.</param>
/// <param name="Up">The edge from the lower left corner to the upper left one.</param>
/// <param name="From">The lower left corner of the texture's part, from 0 to 1 with y upward.</param>
/// <param name="To">The upper right corner of the texture's part.</param>
/// <param name="Glows">Whether the face is as bright in the shade as in the sun.</param>
internal readonly record struct TexturedFace(
    Vector3 Corner, Vector3 Right, Vector3 Up, FaceTexture Texture, Vector2 From, Vector2 To, bool Glows = false)
{
    public Vector3 Normal => Vector3.Normalize(Vector3.Cross(Up, Right));

    public Vector3 Middle => Corner + (Right + Up) / 2;

    public TexturedFace Moved(Vector3 distance) => this with { Corner = Corner + distance };
}
