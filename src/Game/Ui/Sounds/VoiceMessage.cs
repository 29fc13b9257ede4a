using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>The recording of a player's voice, on one channel with samples from -1 to 1.</summary>
public sealed record VoiceMessage(ReadOnlyMemory<float> Samples, int Rate)
{
    /// <summary>The maximum size of the compressed message.</summary>
    public const int MaxBytes = 1 << 20;

    private const int HeaderSize = 11, MaxSeconds = 21, MinRate = 1000, MaxRate = 48_000, MaxChannels = 2;

    /// <summary>
    /// Returns the message compressed with LZ4. Its layout is the number of frames and their rate (4 bytes each), the tenths of a
    /// second (2), the number of channels (1), and the samples of all channels in turn (4 each).
    /// </summary>
    public byte[] Encode()
    {
        var bytes = new byte[HeaderSize + Samples.Length * sizeof(float)];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, Samples.Length);
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(4), Rate);
        BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(8), (ushort)(Samples.Length * 10L / Rate));
        bytes[10] = 1;
        MemoryMarshal.AsBytes(Samples.Span).CopyTo(bytes.AsSpan(HeaderSize));
        return Records.EncodeLZ4(bytes);
    }

    /// <summary>Decompresses a message of another player. Returns null if it is damaged or too long.</summary>
    public static (AudioClip Clip, float Seconds)? Decode(byte[] stored, string source)
    {
        if (stored.Length > MaxBytes || !Records.TryDecode<byte[]>(stored, source, out var bytes) || bytes.Length < HeaderSize)
            return null;
        var frames = BinaryPrimitives.ReadInt32LittleEndian(bytes);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(4));
        var tenths = BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(8));
        var channels = bytes[10];
        var isSound = channels is > 0 and <= MaxChannels && rate is >= MinRate and <= MaxRate
            && frames > 0 && frames <= rate * MaxSeconds && tenths <= MaxSeconds * 10
            && bytes.Length == HeaderSize + (long)frames * channels * sizeof(float);
        if (!isSound)
        {
            Log.Warning($"{source} was refused: it is damaged or too long.");
            return null;
        }
        var samples = MemoryMarshal.Cast<byte, float>(bytes.AsSpan(HeaderSize));
        var clip = new short[samples.Length];
        for (var i = 0; i < clip.Length; i++)
            clip[i] = (short)(float.IsNaN(samples[i]) ? 0 : Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        return (new AudioClip(clip, channels, rate), tenths / 10f);
    }
}
