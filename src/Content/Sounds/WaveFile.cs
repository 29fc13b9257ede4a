/*
 * Builds an uncompressed WAV file in memory: a header of 44 bytes, then the samples as
 * little-endian 16-bit integers in the order given.
 */
using System.Buffers.Binary;

namespace Quorvanel.Content;

/// <summary>Writes a WAV file of 16-bit samples. The channels' samples alternate.</summary>
internal static class WaveFile
{
    private const int HeaderLength = 44;

    /// <summary>
    /// Samples must lie between -1 and 1, where 1 becomes 32767, as larger values don't fit into 16
    /// bits. With several channels, the length counts the samples of all of them.
    /// </summary>
    public static byte[] Encode(ReadOnlySpan<float> samples, int rate, short channels = 1)
    {
        var bytes = new byte[HeaderLength + samples.Length * 2];
        var header = bytes.AsSpan(0, HeaderLength);
        "RIFF"u8.CopyTo(header);
        // This size leaves out the first 8 bytes, the tag and the size itself: 100 samples make
        // 244 bytes, so it is 236.
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], bytes.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], channels);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], rate * 2 * channels);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], (short)(2 * channels));
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], samples.Length * 2);

        var data = bytes.AsSpan(HeaderLength);
        for (var i = 0; i < samples.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(data[(i * 2)..], (short)MathF.Round(samples[i] * short.MaxValue));
        return bytes;
    }
}
