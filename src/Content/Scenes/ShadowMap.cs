using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Computes the light on the faces of a scene. Places that the sun doesn't see lie in the shade.</summary>
internal sealed class ShadowMap
{
    private const int MaxSize = 2048;

    private readonly Lighting _light;
    private readonly Matrix4x4 _view;
    private readonly FrameBuffer _seen;

    /// <summary>
    /// The distance from a face at which its light is looked up, so that it doesn't shade itself. It is the width of a sample
    /// of the map.
    /// </summary>
    private readonly float _distance;

    /// <param name="imageSize">The width of the image in pixels.</param>
    public ShadowMap(Lighting light, IReadOnlyList<TexturedFace> faces, int imageSize)
    {
        var size = Math.Min(4 * imageSize, MaxSize);
        _light = light;
        _view = Views.Orthographic(faces, light.Direction, size, size, margin: 2);
        _distance = 1.5f / new Vector3(_view.M11, _view.M21, _view.M31).Length();
        _seen = new FrameBuffer(size, size, hasColors: false);
        _seen.Clear();
        foreach (var face in faces)
        {
            if (!face.Texture.IsTranslucent && ProjectedFace.Of(face, _view, size, size) is { } projected)
                _seen.Draw(projected);
        }
    }

    public Shade On(TexturedFace face)
    {
        if (face.Glows)
            return new Shade(_seen, Vector3.One, Vector3.Zero, default, default, default);
        var (sky, sun) = _light.On(face.Normal);
        return new Shade(_seen, sky, sun, Vector3.Transform(face.Corner + face.Normal * _distance, _view),
            Vector3.TransformNormal(face.Right, _view), Vector3.TransformNormal(face.Up, _view));
    }

    /// <summary>The light on one face.</summary>
    internal readonly record struct Shade(FrameBuffer Seen, Vector3 Sky, Vector3 Sun, Vector3 Corner, Vector3 Right, Vector3 Up)
    {
        /// <summary>Returns the light at a position on the face, given in texture coordinates.</summary>
        public Vector3 At(Vector2 on)
        {
            if (Sun == Vector3.Zero)
                return Sky;
            var place = Corner + Right * on.X + Up * on.Y;
            var (x, y) = ((int)(place.X - 0.5f), (int)(place.Y - 0.5f));
            var (right, down) = (place.X - 0.5f - x, place.Y - 0.5f - y);
            var upper = float.Lerp(LitAt(x, y, place.Z), LitAt(x + 1, y, place.Z), right);
            var lower = float.Lerp(LitAt(x, y + 1, place.Z), LitAt(x + 1, y + 1, place.Z), right);
            return Sky + Sun * float.Lerp(upper, lower, down);
        }

        private float LitAt(int x, int y, float depth) => Seen.DepthAt(x, y) >= depth ? 1 : 0;
    }
}
