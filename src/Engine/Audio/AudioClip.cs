/*
 * Holds a whole sound in memory and reads it from the chunks of a WAV file. FromWav walks the
 * chunks in whatever order they come, skips unknown ones, and checks only at the end that a usable
 * format was found.
 */
using System.Buffers.Binary;

namespace Quorvanel.Engine;

/// <summary>A sound as 16-bit samples, interleaved if there are several channels.</summary>
public sealed class AudioClip(short[] samples, int channels, int rate)
{
    /// <summary>The absolute value of the loudest possible sample.</summary>
    public const float FullScale = 32768;

    public ReadOnlySpan<short> Samples => samples;
    public int Channels => channels;

    /// <summary>The sample rate: samples a second in each channel.</summary>
    public int Rate => rate;

    /// <summary>
    /// One frame has a sample for each channel: 88200 stereo samples are 44100 frames.
    /// AudioSource.Play ignores a clip with none.
    /// </summary>
    public int Frames => samples.Length / channels;

    /// <summary>Reads a WAV file with 16-bit samples.</summary>
    public static AudioClip FromWav(ReadOnlySpan<byte> file)
    {
        var (channels, rate, samples) = (0, 0, Array.Empty<short>());
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("This is no WAV file.");

        for (var rest = file[12..]; rest.Length >= 8;)
        {
            // A size beyond the end of the file is cut to the bytes that are left, which also
            // keeps it within an int.
            var size = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            var chunk = rest.Slice(8, size);
            if (rest.StartsWith("fmt "u8) && size >= 16)
            {
                var isPlain = BinaryPrimitives.ReadInt16LittleEndian(chunk) == 1;
                if (!isPlain || BinaryPrimitives.ReadInt16LittleEndian(chunk[14..]) != 16)
                    throw new InvalidDataException("Only plain samples of 16 bits are supported.");
                channels = BinaryPrimitives.ReadInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            }
            else if (rest.StartsWith("data"u8))
            {
                samples = new short[size / 2];
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = BinaryPrimitives.ReadInt16LittleEndian(chunk[(i * 2)..]);
            }
            // Chunks are padded to an even length: one of 5 bytes takes 8 + 5 + 1 = 14. The
            // minimum allows for a missing last pad byte.
            rest = rest[Math.Min(rest.Length, 8 + size + (size & 1))..];
        }
        // Without a format chunk, both values are still 0 and end here.
        if (channels is not (1 or 2) || rate <= 0)
            throw new InvalidDataException("The WAV file does not say what its samples are.");
        return new AudioClip(samples, channels, rate);
    }
}
