namespace Quorvanel;

/// <summary>
/// The casing that a gun ejects. When it is activated its first child flies away, clinks on the ground, and is deactivated.
/// </summary>
public sealed class CasingController : VEComponent, IUpdate
{
    /// <summary>The accelerations of dropped and of tossed casings, in blocks a second squared.</summary>
    private const float FallGravity = 58.8f, TossGravity = 9.8f;

    private static readonly string[] _casingSounds = [.. Enumerable.Range(1, 5).Select(take => $"casing-sound-{take}")];
    private static readonly string[] _shellSounds = [.. Enumerable.Range(1, 4).Select(take => $"shell-sound-{take}")];

    /// <summary>The kind of casing: 0 for a bullet, and any other number for the shell of a shotgun.</summary>
    public int category;

    /// <summary>Whether the casing drops straight down, instead of flying forward with a spin.</summary>
    public bool isGravity;

    private Vector3 _toss, _spin;
    private float _age, _life;

    public void Update()
    {
        if (firstChild is not { } shell)
            return;
        _age += Time.Delta;
        var fall = (isGravity ? FallGravity : TossGravity) * _age * _age / 2;
        shell.LocalPosition = isGravity ? Vector3.Zero : _toss * _age;
        shell.LocalEuler = isGravity ? Vector3.Zero : _spin * _age;
        shell.Position -= new Vector3(0, fall, 0);
        if (_age < _life)
            return;
        if (GameRules.Current.HasGuns)
            VEAudioPlayer.instance?.Play3DSound(category == 0 ? _casingSounds : _shellSounds, shell.Position);
        active = false;
    }

    protected override void OnEnable()
    {
        _age = 0;
        _life = GameRandom.Shared.Between(0.35f, 0.45f);
        _toss = GameRandom.Shared.InsideBox(new Vector3(-0.4f, 0.8f, 1.2f), new Vector3(0.4f, 1.6f, 2));
        _spin = GameRandom.Shared.InsideSphere() * 1200;
        firstChild?.LocalPosition = Vector3.Zero;
    }
}
