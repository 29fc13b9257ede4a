/*
 * Sends voice messages through Encode and Decode and compares the sound, then checks that damaged
 * or overlong ones decode to null. No scene is needed, since nothing here depends on game time.
 */
namespace Quorvanel.Game.Tests;

public sealed class VoiceMessageTests
{
    private const int Rate = 10_000;

    [Fact]
    public void AVoiceMessageSoundsAsItWasRecorded()
    {
        var said = Enumerable.Range(0, 25_500).Select(i => MathF.Sin(i * 0.2f) * 0.8f).ToArray();
        var stored = new VoiceMessage(said, Rate).Encode();
        var plain = Records.Decode<byte[]>(stored);
        // The plain form has 11 bytes of header and 4 bytes per sample. Bytes 8 and 9 hold the
        // length in tenths of a second, low byte first: 25,500 samples at 10,000 a second are 2.55
        // s, cut to 25.
        Assert.Equal((11 + 4 * said.Length, 25), (plain.Length, plain[8] + 256 * plain[9]));

        var (clip, seconds) = VoiceMessage.Decode(stored, "A test")!.Value;
        Assert.Equal((1, Rate, said.Length, 2.5f), (clip.Channels, clip.Rate, clip.Frames, seconds));
        for (var i = 0; i < said.Length; i += 997)
            Assert.Equal(said[i], clip.Samples[i] / AudioClip.FullScale, tolerance: 0.001f);
    }

    [Theory]
    [InlineData(0, 99)]
    [InlineData(3, 0x7F)]
    [InlineData(7, 0x7F)]
    [InlineData(9, 0xFF)]
    [InlineData(10, 0)]
    [InlineData(10, 2)]
    public void ADamagedMessageIsDropped(int offset, byte value)
    {
        // One header byte is changed and the whole packed again, so unpacking works and the
        // content alone is wrong. With 0xFF at offset 9, a message of one second claims 65,290
        // tenths.
        var plain = Records.Decode<byte[]>(new VoiceMessage(new float[Rate], Rate).Encode());
        plain[offset] = value;
        Assert.Null(VoiceMessage.Decode(Records.EncodeLZ4(plain), "A test"));
    }

    [Fact]
    public void AMessageThatIsTooLongIsDropped() =>
        Assert.Null(VoiceMessage.Decode(new VoiceMessage(new float[Rate * 60], Rate).Encode(), "A test"));

    [Fact]
    public void SamplesThatNoLoudspeakerCanPlayAreClamped()
    {
        var said = new float[Rate];
        (said[0], said[1]) = (float.NaN, float.PositiveInfinity);
        var (clip, _) = VoiceMessage.Decode(new VoiceMessage(said, Rate).Encode(), "A test")!.Value;
        // NaN becomes silence and infinity the loudest sample.
        Assert.Equal((0, short.MaxValue), (clip.Samples[0], clip.Samples[1]));
    }
}
