using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Quorvanel.Catalog;

/// <summary>
/// Compresses bytes with LZMA, for files that are read more often than written. The format is the coder's 5 bytes of settings,
/// the length of the content as 8 bytes, then the stream.
/// </summary>
public static class LzmaFormat
{
    private const int SettingsSize = 5;
    private const int HeaderSize = SettingsSize + sizeof(long);

    public static byte[] Compress(byte[] content)
    {
        using var output = new MemoryStream();
        output.SetLength(HeaderSize);
        output.Position = HeaderSize;
        byte[] settings;
        using (var coder = LzmaStream.Create(LzmaEncoderProperties.Default, isLzma2: false, output))
        {
            settings = coder.Properties;
            coder.Write(content, 0, content.Length);
        }
        var compressed = output.ToArray();
        settings.CopyTo(compressed, 0);
        BinaryPrimitives.WriteInt64LittleEndian(compressed.AsSpan(SettingsSize), content.Length);
        return compressed;
    }

    /// <summary>Returns the length of the content as the header states it, or null if the header is incomplete.</summary>
    public static long? ReadLength(byte[] compressed) => compressed.Length < HeaderSize
        ? null
        : BinaryPrimitives.ReadInt64LittleEndian(compressed.AsSpan(SettingsSize));

    /// <exception cref="InvalidDataException">The data is damaged, or its content is longer than the limit.</exception>
    public static byte[] Decompress(byte[] compressed, int maxLength)
    {
        var length = ReadLength(compressed) ?? throw new InvalidDataException("The compressed data is too short.");
        // LZMA can't compress data to less than this share of its length, so the header must be wrong.
        if (length < 0 || length > maxLength || length / 8192 > compressed.Length)
            throw new InvalidDataException($"The compressed data claims a content of {length} bytes.");

        // The coder reserves as much memory as the settings ask for. More than the content's length is never needed.
        var settings = compressed[..SettingsSize];
        var window = BinaryPrimitives.ReadUInt32LittleEndian(settings.AsSpan(1));
        BinaryPrimitives.WriteUInt32LittleEndian(settings.AsSpan(1), (uint)Math.Min(window, Math.Max(length, 4096)));

        var content = new byte[length];
        try
        {
            using var input = new MemoryStream(compressed, HeaderSize, compressed.Length - HeaderSize);
            using var coder = LzmaStream.Create(settings, input, input.Length, length, leaveOpen: false);
            // ReadExactly would rent a second array of this length, which the shared pool then keeps for each thread.
            for (int done = 0, count; done < content.Length; done += count)
            {
                count = coder.Read(content, done, content.Length - done);
                if (count == 0)
                    throw new EndOfStreamException();
            }
        }
        catch (Exception failure)
        {
            throw new InvalidDataException("The compressed data is damaged.", failure);
        }
        return content;
    }
}
