namespace Quorvanel;

/// <summary>Fades its node between rest and one loop of <see cref="SwayClips"/>.</summary>
public abstract class AnimLoop(AnimationController clips) : VEComponent
{
    protected Animator Animation { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        Animation = GameObject.AddComponent<Animator>();
        Animation.Bind(clips);
    }
}

/// <summary>The hand rises and falls with the breath, which is held during an attack and behind a sight.</summary>
public sealed class AnimBreath() : AnimLoop(SwayClips.OfBreath), IAfterUpdate
{
    private static bool IsHeld =>
        InputsManager.GetButtonStatus<ButtonAttack>() || PlayersManager.localPlayer is { isAiming: true };

    public void AfterUpdate() => Animation.CrossFade(IsHeld ? SwayClips.Idle : SwayClips.Breath);
}

/// <summary>The hand swings with the steps.</summary>
public sealed class AnimWeaponWalk() : AnimLoop(SwayClips.OfWalk)
{
    public void PlayWalkAnimation(float speed)
    {
        Animation.SetFloat(SwayClips.Speed, speed);
        Animation.CrossFade(SwayClips.Walk);
    }

    public void PlayIdleAnimation() => Animation.CrossFade(SwayClips.Idle);
}

/// <summary>Whoever runs sees the world go up and down a little, twice a second.</summary>
public sealed class AnimCamera() : AnimLoop(SwayClips.OfCamera)
{
    public void CameraRunAnim() => Animation.CrossFade(SwayClips.CameraRun);

    public void CameraIdleAnim() => Animation.CrossFade(SwayClips.Idle);
}
