namespace VoxelEngine;

/// <summary>Creates and loads small textures without smoothing: skins, icons and crafted items.</summary>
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

    /// <summary>Decodes a PNG or JPEG file. Returns null if it is neither, or too large.</summary>
    /// <param name="bytes">The content of the file.</param>
    /// <param name="limitSize">Whether to refuse images of more than 128 pixels on a side.</param>
    public static Texture? TextureFromBytes(byte[]? bytes, bool limitSize = false)
    {
        if (bytes is not { Length: > 0 })
            return null;
        return Images.Decode(bytes, maxSide: limitSize ? MaxLimitedSide : Images.MaxSide);
    }

    /// <summary>Loads a PNG or JPEG file and names the texture after it. Returns null if there is no such file.</summary>
    public static Texture? TextureFromFile(string path, bool limitSize = false)
    {
        var texture = TextureFromBytes(AtomicFile.Read(path), limitSize);
        texture?.Name = Path.GetFileNameWithoutExtension(path);
        return texture;
    }

    /// <summary>
    /// Reads a block of a texture that is <paramref name="ratio"/> times as large as its layout, which
    /// the other arguments refer to.
    /// </summary>
    public static Color32[] GetPixelsWithRatio(Texture texture, int ratio, int x, int y, int blockWidth, int blockHeight) =>
        texture.ReadBlock(x * ratio, y * ratio, blockWidth * ratio, blockHeight * ratio);

    /// <summary>
    /// Writes a block of a texture that is larger than its layout. The caller uploads the change with
    /// <see cref="Texture.Apply()"/>.
    /// </summary>
    public static void SetPixelsWithRatio(
        Texture texture, int ratio, int x, int y, int blockWidth, int blockHeight, ReadOnlySpan<Color32> colors) =>
        texture.WriteBlock(x * ratio, y * ratio, blockWidth * ratio, blockHeight * ratio, colors);
}
