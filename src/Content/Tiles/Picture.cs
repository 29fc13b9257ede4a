using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A finished picture: colours with their own alpha, row 0 on top.</summary>
internal sealed class Picture(int width, int height)
{
    public int Width => width;
    public int Height => height;

    /// <summary>One point after the other, each 0xAABBGGRR.</summary>
    public uint[] Points { get; } = new uint[width * height];

    public uint this[int x, int y]
    {
        get => Points[y * width + x];
        set => Points[y * width + x] = value;
    }

    public void Put(Picture part, int left, int top)
    {
        for (var y = 0; y < part.Height; y++)
            part.Points.AsSpan(y * part.Width, part.Width).CopyTo(Points.AsSpan((top + y) * width + left));
    }

    /// <summary>The PNG file. Colours below transparent points are kept: filters mix them in at the edges of holes.</summary>
    public byte[] ToPng()
    {
        var handle = GCHandle.Alloc(Points, GCHandleType.Pinned);
        try
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            using var points = new SKPixmap(info, handle.AddrOfPinnedObject());
            using var data = points.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 6));
            return data.ToArray();
        }
        finally
        {
            handle.Free();
        }
    }
}
