using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Native;

/// <summary>Plays the game's sound on the computer's loudspeakers, which ask the mixer for samples on their own thread.</summary>
internal static unsafe class SdlSound
{
    private const int Channels = 2;

    private static readonly float[] _samples = new float[Mixer.Rate / 10 * Channels];

    /// <summary>Starts to play, until the program ends. Without loudspeakers the game runs silently.</summary>
    public static void Open()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = Channels, freq = Mixer.Rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && !IsWithoutCard
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0)
            : null;
        if (stream == null)
        {
            Log.Info($"There is no sound: {(IsWithoutCard ? "this computer has no sound card" : SDL_GetError())}");
            return;
        }
        Audio.Mixer.HasDevice = true;
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Whether Linux has no sound card. Trying to open one would then fill the log with error messages.</summary>
    public static bool IsWithoutCard => SDL_GetCurrentAudioDriver() == "alsa" && !Directory.Exists("/dev/snd");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint _, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        for (var left = bytesWanted / sizeof(float); left > 0;)
        {
            var samples = _samples.AsSpan(0, Math.Min(left, _samples.Length));
            Audio.Mixer.Mix(samples);
            fixed (float* from = samples)
                SDL_PutAudioStreamData(stream, (nint)from, samples.Length * sizeof(float));
            left -= samples.Length;
        }
    }
}
