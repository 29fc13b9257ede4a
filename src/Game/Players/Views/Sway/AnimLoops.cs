namespace Quorvanel;

/// <summary>Plays one loop of <see cref="SwayClips"/> on its node, or fades it out to the rest pose.</summary>
public abstract class AnimLoop(AnimationController clips) : VEComponent
{
    protected Animator Animation { get; private set; } = null!;

    protected override void InitVEComponent()
    {
        Animation = GameObject.AddComponent<Animator>();
        Animation.Bind(clips);
    }
}

/// <summary>Moves the hand up and down with the player's breath, except during an attack and while aiming.</summary>
public sealed class AnimBreath() : AnimLoop(SwayClips.OfBreath), IAfterUpdate
{
    private static bool IsHeld =>
        InputsManager.GetButtonStatus<ButtonAttack>() || PlayersManager.localPlayer is { isAiming: true };

    public void AfterUpdate() => Animation.CrossFade(IsHeld ? SwayClips.Idle : SwayClips.Breath);
}

/// <summary>Swings the hand with the player's steps.</summary>
public sealed class AnimWeaponWalk() : AnimLoop(SwayClips.OfWalk)
{
    public void PlayWalkAnimation(float speed)
    {
        Animation.SetFloat(SwayClips.Speed, speed);
        Animation.CrossFade(SwayClips.Walk);
    }

    public void PlayIdleAnimation() => Animation.CrossFade(SwayClips.Idle);
}

/// <summary>Moves the camera up and down twice a second while the player runs.</summary>
public sealed class AnimCamera() : AnimLoop(SwayClips.OfCamera)
{
    public void CameraRunAnim() => Animation.CrossFade(SwayClips.CameraRun);

    public void CameraIdleAnim() => Animation.CrossFade(SwayClips.Idle);
}
