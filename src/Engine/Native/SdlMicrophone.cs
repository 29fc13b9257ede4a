using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Native;

/// <summary>Records from the computer's microphone, which stays open until this object is disposed.</summary>
internal sealed unsafe class SdlMicrophone : IDisposable
{
    private readonly SDL_AudioStream* _stream;

    private SdlMicrophone(SDL_AudioStream* stream) => _stream = stream;

    /// <summary>Opens the microphone. Returns null, and logs the reason, if there is none or the game may not use it.</summary>
    public static SdlMicrophone? Open(int rate)
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 1, freq = rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && !SdlSound.IsWithoutCard
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &form, null, 0)
            : null;
        if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            return new SdlMicrophone(stream);
        Log.Info($"There is no microphone: {(SdlSound.IsWithoutCard ? "this computer has no sound card" : SDL_GetError())}");
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        return null;
    }

    /// <summary>Copies the samples recorded since the last call, as many as fit, to a buffer.</summary>
    /// <returns>The number of copied samples.</returns>
    public int Read(Span<float> samples)
    {
        fixed (float* to = samples)
        {
            var bytes = SDL_GetAudioStreamData(_stream, (nint)to, samples.Length * sizeof(float));
            return Math.Max(0, bytes) / sizeof(float);
        }
    }

    public void Dispose() => SDL_DestroyAudioStream(_stream);
}
