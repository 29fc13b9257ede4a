using System.Numerics;

namespace Quorvanel.Content;

/// <summary>A strip of a picture while it is taken: of each point, how far away what it shows is, and its colour.</summary>
/// <param name="hasColors">A film without colours still knows what lies in front.</param>
internal sealed class Film(int width, int height, bool hasColors)
{
    private readonly float[] _depths = new float[width * height];
    private readonly Vector4[] _colors = new Vector4[hasColors ? width * height : 0];

    public void Clear()
    {
        Array.Fill(_depths, float.MaxValue);
        Array.Clear(_colors);
    }

    public float DepthAt(int x, int y) => _depths[y * width + x];

    /// <summary>The mean colour of a square of points, multiplied by how much of it is covered.</summary>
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

    /// <summary>Puts a face in front of what lies behind it.</summary>
    /// <param name="top">The row of the picture with which the film begins.</param>
    /// <param name="sunshine">Needed for colours only.</param>
    public void Expose(Glimpse glimpse, int top = 0, Sunshine? sunshine = null)
    {
        var face = glimpse.Face;
        var light = sunshine?.On(face);
        for (var row = Math.Max(top, glimpse.Top); row < Math.Min(top + height, glimpse.Bottom); row++)
        {
            var (from, to) = glimpse.PointsIn(row, width);
            for (var x = from; x < to; x++)
            {
                var point = new Vector3(x + 0.5f, row + 0.5f, 1);
                var (index, depth) = ((row - top) * width + x, glimpse.DepthAt(point));
                if (depth >= _depths[index])
                    continue;
                var place = glimpse.PlaceAt(point);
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
