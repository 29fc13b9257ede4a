using Quorvanel.Engine.Native;

namespace Quorvanel.Engine;

/// <summary>A recording from the computer's microphone, which is open only until this object is disposed.</summary>
public sealed class Microphone : IDisposable
{
    private readonly SdlMicrophone _device;
    private readonly float[] _samples;
    private int _count;

    private Microphone(SdlMicrophone device, int maxSamples)
    {
        _device = device;
        _samples = new float[maxSamples];
    }

    /// <summary>Whether the recording has reached its maximum length.</summary>
    public bool IsFull => _count == _samples.Length;

    /// <summary>The samples recorded so far, on one channel, from -1 to 1.</summary>
    public ReadOnlyMemory<float> Samples
    {
        get
        {
            if (!IsFull)
                _count += _device.Read(_samples.AsSpan(_count));
            return _samples.AsMemory(0, _count);
        }
    }

    /// <summary>Starts a recording. Returns null if there is no microphone that the game may use.</summary>
    /// <param name="rate">The sample rate in samples a second.</param>
    public static Microphone? Open(int rate, int maxSeconds) =>
        SdlMicrophone.Open(rate) is { } device ? new Microphone(device, rate * maxSeconds) : null;

    public void Dispose() => _device.Dispose();
}
