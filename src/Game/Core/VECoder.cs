namespace VoxelEngine;

/// <summary>Compresses bytes with LZMA, for data that is read more often than written.</summary>
public static class VECoder
{
    public static byte[] LZMACoder(byte[] bytes) => LzmaFormat.Compress(bytes);

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static byte[] LZMADeCoder(byte[] bytes) => LzmaFormat.Decompress(bytes, Records.MaxLength);
}
