namespace Quorvanel;

/// <content>Handles lava, falls, and the dust and sound of steps.</content>
public abstract partial class PlayerBase
{
    private const double LavaInterval = 0.5;

    /// <summary>The heights in blocks from which a fall makes a sound, shakes the view, and causes damage.</summary>
    private const float HeardDrop = 0.8f, FeltDrop = 1, HarmlessDrop = 6;

    private const float SilentSpeed = 0.2f;

    private static readonly Gait _walk = new(["foot_0", "foot_1", "foot_2", "foot_3", "foot_4", "foot_5"], 0.45, Volume: 0.6f);
    private static readonly Gait _run = new(_walk.Sounds, 0.32, Volume: 0.8f);
    private static readonly Gait _swim = new(["swimming1", "swimming2", "swimming3", "swimming4"], 1, Volume: 0.6f);

    private readonly FootDust _dust = new();
    private bool _isFalling;
    private float _maxHeight;
    private Vector3 _lastPosition;
    private double _nextTimeFootSound, _nextTimeLavaCheck;

    protected virtual void OnFallWithoutDamage() { }

    /// <param name="height">The height of the fall minus the harmless height.</param>
    protected virtual void OnFallWithDamage(float height) { }

    /// <summary>Called twice a second while the player's feet or head are in lava.</summary>
    protected virtual void OnBurned() { }

    /// <summary>Makes a fall count from the current height.</summary>
    protected void RestartFall() => _maxHeight = position.Y;

    private void CleanFooting()
    {
        _isFalling = false;
        _maxHeight = 0;
        _lastPosition = Vector3.Zero;
        _nextTimeFootSound = 0;
    }

    private void CheckLava(Map map)
    {
        if (Time.Real < _nextTimeLavaCheck)
            return;
        _nextTimeLavaCheck = Time.Real + LavaInterval;
        var cell = FeetCell;
        if (!IsLava(cell))
            cell += Vector3i.up;
        if (!IsLava(cell))
            return;
        ParticlesManager.instance.SpawnParticle(
            map, ParticleType.lava, cell + new Vector3(0.5f), Vector3.Zero, ignore_viewport: true);
        OnBurned();

        bool IsLava(Vector3i pos) => map.GetBlock(pos).block is FluidBlock { isLava: true };
    }

    private void TrackFall()
    {
        // These ways of moving down are no falls.
        if (isLaddering || isFlying || isSwimming || isOnParachute || isOnRail)
            RestartFall();
        if (isGrounding && _isFalling)
        {
            _isFalling = false;
            Land(_maxHeight - position.Y);
        }
        else if (!isGrounding && !isLaddering && (position.Y > _lastPosition.Y || !_isFalling))
        {
            _isFalling = true;
            RestartFall();
        }
    }

    private void Land(float drop)
    {
        if (drop > HarmlessDrop)
            OnFallWithDamage(drop - HarmlessDrop);
        else if (drop > FeltDrop)
            OnFallWithoutDamage();
        if (drop > HeardDrop)
            VEAudioPlayer.instance?.Play3DSound("foot_fall", position);
    }

    private void PlayFootSounds()
    {
        if (IsSitDown || Time.Real < _nextTimeFootSound || velocity < SilentSpeed || !isSwimming && !isGrounding)
            return;
        var gait = isSwimming ? _swim : isRunning ? _run : _walk;
        _nextTimeFootSound = Time.Real + gait.Interval;
        VEAudioPlayer.instance?.Play3DSound(gait.Sounds, position, gait.Volume);
    }

    private sealed record Gait(string[] Sounds, double Interval, float Volume);
}
