using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace VoxelEngine;

/// <summary>
/// Bytes packed small with LZMA, for what is read more often than written: the coder's 5 bytes of settings,
/// the length of the content as 8 bytes, then the stream.
/// </summary>
public static class VECoder
{
    private const int SettingsSize = 5;
    private const int HeaderSize = SettingsSize + sizeof(long);

    public static byte[] LZMACoder(byte[] bytes)
    {
        using var output = new MemoryStream();
        output.SetLength(HeaderSize);
        output.Position = HeaderSize;
        byte[] settings;
        using (var coder = LzmaStream.Create(LzmaEncoderProperties.Default, isLzma2: false, output))
        {
            settings = coder.Properties;
            coder.Write(bytes, 0, bytes.Length);
        }
        var packed = output.ToArray();
        settings.CopyTo(packed, 0);
        BinaryPrimitives.WriteInt64LittleEndian(packed.AsSpan(SettingsSize), bytes.Length);
        return packed;
    }

    public static void LZMACoder(byte[] bytes, string file) => AtomicFile.Write(file, LZMACoder(bytes));

    /// <summary>How long packed bytes say their content is; null if they are too short to say.</summary>
    public static long? LZMAPlainLength(byte[] bytes) =>
        bytes.Length < HeaderSize ? null : BinaryPrimitives.ReadInt64LittleEndian(bytes.AsSpan(SettingsSize));

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static byte[] LZMADeCoder(byte[] bytes)
    {
        var length = LZMAPlainLength(bytes) ?? throw new InvalidDataException("The packed data is too short.");
        // Nothing is packed into less than this share of its length.
        if (length is < 0 or > Records.MaxLength || length / 8192 > bytes.Length)
            throw new InvalidDataException($"The packed data says it holds {length} bytes.");

        // The coder reserves as much memory as the settings ask for; more than the content is never needed.
        var settings = bytes[..SettingsSize];
        var window = BinaryPrimitives.ReadUInt32LittleEndian(settings.AsSpan(1));
        BinaryPrimitives.WriteUInt32LittleEndian(settings.AsSpan(1), (uint)Math.Min(window, Math.Max(length, 4096)));

        var content = new byte[length];
        try
        {
            using var input = new MemoryStream(bytes, HeaderSize, bytes.Length - HeaderSize);
            using var coder = LzmaStream.Create(settings, input, input.Length, length, leaveOpen: false);
            coder.ReadExactly(content);
        }
        catch (Exception failure)
        {
            throw new InvalidDataException("The packed data is damaged.", failure);
        }
        return content;
    }
}
