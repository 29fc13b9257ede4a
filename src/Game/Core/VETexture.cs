namespace VoxelEngine;

/// <summary>Small pictures with hard pixels: skins, icons, crafted things.</summary>
public static class VETexture
{
    private const int MaxLimitedSide = 128;

    public static Texture CreateTexture(int width, int height) => new(width, height);

    public static Texture CreateTexture(int width, int height, Color color)
    {
        var texture = new Texture(width, height);
        texture.Pixels.Fill(color);
        return texture;
    }

    /// <summary>The picture of a PNG or JPEG file; null if it is none, or larger than allowed.</summary>
    /// <param name="bytes">The content of the file.</param>
    /// <param name="limitSize">Whether to refuse pictures of more than 128 pixels on a side.</param>
    public static Texture? TextureFromBytes(byte[]? bytes, bool limitSize = false)
    {
        if (bytes is not { Length: > 0 })
            return null;
        return Images.Decode(bytes, maxSide: limitSize ? MaxLimitedSide : Images.MaxSide);
    }

    /// <summary>The same from a file, whose name it takes; null if there is no such file.</summary>
    public static Texture? TextureFromFile(string path, bool limitSize = false)
    {
        var texture = TextureFromBytes(AtomicFile.Read(path), limitSize);
        if (texture != null)
            texture.Name = Path.GetFileNameWithoutExtension(path);
        return texture;
    }

    /// <summary>Reads a block of a picture that is <paramref name="ratio"/> times as large as the layout it follows.</summary>
    public static Color32[] GetPixelsWithRatio(Texture texture, int ratio, int x, int y, int blockWidth, int blockHeight) =>
        texture.ReadBlock(x * ratio, y * ratio, blockWidth * ratio, blockHeight * ratio);

    /// <summary>Writes such a block. The caller shows the change with <see cref="Texture.Apply()"/>.</summary>
    public static void SetPixelsWithRatio(
        Texture texture, int ratio, int x, int y, int blockWidth, int blockHeight, ReadOnlySpan<Color32> colors) =>
        texture.WriteBlock(x * ratio, y * ratio, blockWidth * ratio, blockHeight * ratio, colors);
}
