using System.Buffers;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvanel.Engine;

/// <summary>Encodes and decodes PNG and JPEG files.</summary>
public static class Images
{
    // The maximum width and height of a decoded image. A file of a few kilobytes can claim any size.
    public const int MaxSide = 8192;

    /// <summary>
    /// Returns the size that an image file claims to have, without decoding it; null if the bytes are no image.
    /// </summary>
    public static (int Width, int Height)? SizeOf(ReadOnlySpan<byte> bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        return codec == null ? null : (codec.Info.Width, codec.Info.Height);
    }

    /// <summary>Decodes an image file; returns null if the bytes are no image or it is too large.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> bytes, string name = "", int maxSide = MaxSide)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > maxSide || codec.Info.Height > maxSide)
            return null;
        var pixels = new Color32[codec.Info.Width * codec.Info.Height];
        if (!TryDecode(codec, pixels))
            return null;
        TurnOver(pixels, codec.Info.Width);
        return new Texture(codec.Info.Width, codec.Info.Height, pixels) { Name = name };
    }

    /// <summary>Returns whether the bytes are an undamaged image with at most this many pixels.</summary>
    public static bool CanDecode(ReadOnlySpan<byte> bytes, int maxPixels)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > maxPixels)
            return false;
        var pixels = ArrayPool<Color32>.Shared.Rent(codec.Info.Width * codec.Info.Height);
        var canDecode = TryDecode(codec, pixels);
        ArrayPool<Color32>.Shared.Return(pixels);
        return canDecode;
    }

    /// <summary>
    /// Returns a texture that keeps only the encoded image and decodes it again whenever its pixels are needed; null if the
    /// bytes are no image.
    /// </summary>
    public static Texture? DecodeLater(byte[] bytes) =>
        SizeOf(bytes) is { } size ? DecodeLater(size, "", () => bytes) : null;

    /// <summary>
    /// Returns a texture whose file is decoded again whenever its pixels are needed; null if the file is no image.
    /// </summary>
    internal static Texture? DecodeLater(string file)
    {
        using var codec = SKCodec.Create(file);
        return codec == null
            ? null
            : DecodeLater(
                (codec.Info.Width, codec.Info.Height), Path.GetFileNameWithoutExtension(file), () => File.ReadAllBytes(file));
    }

    public static byte[] EncodePng(Texture texture) => Encode(texture, SKEncodedImageFormat.Png, 100);

    /// <summary>Encodes an image, whose opacity is lost.</summary>
    public static byte[] EncodeJpeg(Texture texture) => Encode(texture, SKEncodedImageFormat.Jpeg, quality: 85);

    private static Texture DecodeLater((int Width, int Height) size, string name, Func<byte[]> read)
    {
        return new Texture(size.Width, size.Height, ReadPixels) { Name = name };

        void ReadPixels(Color32[] pixels)
        {
            using var data = SKData.CreateCopy(read());
            using var codec = SKCodec.Create(data);
            if (codec != null && (codec.Info.Width, codec.Info.Height) == size && TryDecode(codec, pixels))
            {
                TurnOver(pixels, size.Width);
                return;
            }
            Log.Error($"The image '{name}' is broken.");
            Array.Clear(pixels);
        }
    }

    private static unsafe bool TryDecode(SKCodec codec, Span<Color32> pixels)
    {
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (Color32* to = pixels)
            return codec.GetPixels(info, (nint)to) == SKCodecResult.Success;
    }

    private static byte[] Encode(Texture texture, SKEncodedImageFormat format, int quality)
    {
        var pixels = texture.Pixels.ToArray();
        TurnOver(pixels, texture.Width);
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(pixels.AsSpan()));
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>Flips the image vertically, since files begin with the upper row and textures with the lower one.</summary>
    private static void TurnOver(Span<Color32> pixels, int width)
    {
        var row = new Color32[width];
        for (int low = 0, high = pixels.Length - width; low < high; low += width, high -= width)
        {
            pixels.Slice(low, width).CopyTo(row);
            pixels.Slice(high, width).CopyTo(pixels[low..]);
            row.CopyTo(pixels[high..]);
        }
    }
}
