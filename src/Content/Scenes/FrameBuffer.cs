using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The depth and the colour of each sample in a strip of an image that is being drawn.</summary>
/// <param name="hasColors">Whether colours are stored. A buffer without them only stores depths.</param>
internal sealed class FrameBuffer(int width, int height, bool hasColors)
{
    private readonly float[] _depths = new float[width * height];
    private readonly Vector4[] _colors = new Vector4[hasColors ? width * height : 0];

    public void Clear()
    {
        Array.Fill(_depths, float.MaxValue);
        Array.Clear(_colors);
    }

    public float DepthAt(int x, int y) => _depths[y * width + x];

    /// <summary>Returns the mean colour of a square of samples, multiplied by the covered share of it.</summary>
    public Vector4 Mean(int left, int top, int size)
    {
        var sum = Vector4.Zero;
        for (var y = top; y < top + size; y++)
        {
            for (var x = left; x < left + size; x++)
                sum += _colors[y * width + x];
        }
        return sum / (size * size);
    }

    /// <summary>Draws a face, except where something nearer was drawn.</summary>
    /// <param name="top">The row of the image with which the buffer begins.</param>
    /// <param name="shadows">The light on the faces, which is only needed for colours.</param>
    public void Draw(ProjectedFace projected, int top = 0, ShadowMap? shadows = null)
    {
        if (projected.Bottom <= top || projected.Top >= top + height)
            return;
        var face = projected.Face;
        var light = shadows?.On(face);
        for (var row = Math.Max(top, projected.Top); row < Math.Min(top + height, projected.Bottom); row++)
        {
            var (from, to) = projected.PointsIn(row, width);
            for (var x = from; x < to; x++)
            {
                var point = new Vector3(x + 0.5f, row + 0.5f, 1);
                var (index, depth) = ((row - top) * width + x, projected.DepthAt(point));
                if (depth >= _depths[index])
                    continue;
                var place = projected.UvAt(point);
                var color = face.Texture.At(Vector2.Lerp(face.From, face.To, place));
                if (color.Alpha == 0)
                    continue;
                _depths[index] = depth;
                if (light is { } known)
                {
                    var cover = color.Alpha / 255f;
                    _colors[index] = new Vector4(color.ToVector() * known.At(place), 1) * cover + _colors[index] * (1 - cover);
                }
            }
        }
    }
}
