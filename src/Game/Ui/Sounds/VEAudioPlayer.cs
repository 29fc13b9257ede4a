namespace Quorvanel;

/// <summary>Plays the game's sounds by their names, with a pool of audio sources that grows when all are busy.</summary>
public sealed class VEAudioPlayer : VEComponent, IUpdate
{
    private const int InitialSources = 32;
    private const int AddedSources = 8;

    private readonly List<VEAudioSource> _audioSources = [];

    // The path of each sound file by the name of the sound.
    private readonly Dictionary<string, string> _audioClips = [];

    /// <summary>The running player, or null if the game runs without sound.</summary>
    public static VEAudioPlayer? instance { get; private set; }

    /// <summary>The position of the listener, relative to which sounds in the world are heard.</summary>
    public Transform Listen
    {
        set
        {
            position = value.Position;
            rotation = value.Rotation;
        }
    }

    protected override void InitVEComponent()
    {
        instance = this;
        Audio.Listener = this;
        AddClips(_audioClips, "Sounds");
        // The first footstep must not wait for its file.
        var sounds = _audioClips.Values.ToArray();
        if (Audio.IsHeard)
            Task.Run(() => Array.ForEach(sounds, path => Resources.Clip(path)));
        AddClips(_audioClips, "Music");
        AddSources(InitialSources);
    }

    /// <summary>Applies the player's setting to all sounds but voices, including those of lasers, fireworks and guns.</summary>
    public void Update() => Audio.Volume = VEPlayerData.Settings.MuteSound ? 0 : 1;

    public void PlayUISound(UI_Effect effect) => Play2DSound(effect switch
    {
        UI_Effect.Warning => "UIError",
        _ => $"UI{effect}",
    });

    /// <summary>Plays a sound at the same volume everywhere.</summary>
    public void Play2DSound(string sound, bool loop = false)
    {
        if (FindClip(sound) is { } clip)
            GetUnusedAudioSource().Play2DSound(clip, loop);
    }

    /// <summary>Loads a long sound on another thread, shortly before it is played.</summary>
    public void Prefetch(string sound)
    {
        if (_audioClips.TryGetValue(sound, out var path))
            Task.Run(() => Resources.Clip(path));
    }

    public void PlayMusic(string sound) => Play2DSound(sound, true);

    public void PlayGameFinishEffect(bool isWin = false) => Play2DSound(isWin ? "game_win" : "game_finish");

    /// <summary>Plays a sound once at a position in the world.</summary>
    public void Play3DSound(string sound, Vector3 pos, float volumn = 1)
    {
        if (FindClip(sound) is not { } clip)
            return;
        var source = GetUnusedAudioSource();
        source.position = pos;
        source.Play3DSound(clip, volumn);
    }

    /// <summary>Plays a random one of several sounds.</summary>
    public void Play3DSound(string[] sounds, Vector3 pos, float volumn = 1) =>
        Play3DSound(sounds[GameRandom.Shared.Next(sounds.Length)], pos, volumn);

    /// <summary>Plays a sound that moves with an object, or with the listener if there is none.</summary>
    public void Play3DSoundFollow(string sound, Transform? owner = null)
    {
        if (FindClip(sound) is { } clip)
            GetUnusedAudioSource().Play3DSound(clip, follow: owner ?? this);
    }

    public void StopAllAudios()
    {
        foreach (var source in _audioSources)
            source.CleanVEComponent();
    }

    /// <summary>Uploads a voice message of the local player.</summary>
    /// <param name="onSuccess">Called once the other players can download it. A failure is only logged.</param>
    public void SendVoiceMessage(VoiceMessage message, Action? onSuccess = null)
    {
        StartTask(Upload());

        IEnumerator<Wait> Upload()
        {
            var request = VES3.CreatePutVoiceData(VEPlayerData.Identify, message.Encode());
            yield return Wait.For(request.Send());
            if (request.Error == null)
                onSuccess?.Invoke();
            else
                Log.Warning($"A voice message could not be sent: {request.Error.Message}");
        }
    }

    /// <summary>Downloads and plays the last voice message of another player, unless voice messages are muted.</summary>
    /// <param name="onSuccess">Called with the length in seconds when the message starts to play.</param>
    public void ReceiveVoiceMessage(string playerId, Action<float>? onSuccess = null)
    {
        if (!VEPlayerData.Settings.MuteVoice)
            StartTask(Download());

        IEnumerator<Wait> Download()
        {
            var request = VES3.CreateGetVoiceData(playerId);
            yield return Wait.For(request.Send());
            if (request.Data.Length == 0 || VoiceMessage.Decode(request.Data, $"The voice message of {playerId}") is not var (clip, seconds))
                yield break;
            GetUnusedAudioSource().PlayVoice(clip);
            onSuccess?.Invoke(seconds);
        }
    }

    public VEAudioSource GetUnusedAudioSource()
    {
        var source = _audioSources.Find(source => !source.active);
        if (source == null)
        {
            var added = _audioSources.Count;
            AddSources(AddedSources);
            source = _audioSources[added];
        }
        source.active = true;
        return source;
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }

    private static void AddClips(Dictionary<string, string> clips, string folder)
    {
        foreach (var path in Resources.AllIn(folder, ".wav"))
            clips[Path.GetFileName(path)] = path;
    }

    private AudioClip? FindClip(string sound)
    {
        if (VEPlayerData.Settings.MuteSound)
            return null;
        return _audioClips.TryGetValue(sound, out var path) ? Resources.Clip(path) : null;
    }

    private void AddSources(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var source = CreateChild<VEAudioSource>("Audio");
            source.active = false;
            _audioSources.Add(source);
        }
    }
}
