namespace Quorvanel;

/// <summary>Creates the animation states of a first-person gun from its motions.</summary>
public static class GunAnimations
{
    public const string Run = "Run";

    /// <summary>The triggers, each of which starts the state of the same name.</summary>
    private static readonly string[] _triggers = [GunMotion.Throw, .. GunMotion.Attacks];

    /// <summary>Creates the controller. The first state draws the gun, and all others lead back to the idle state.</summary>
    public static AnimationController Create(IReadOnlyList<GunMotion> motions)
    {
        var states = motions.Select(StateOf).OrderBy(state => state.Name != GunMotion.Draw);
        AnimationTransition[] transitions =
        [
            new(GunMotion.Idle, GunMotion.Run) { When = animator => animator.GetFloat(Run) > 0.1f },
            new(GunMotion.Run, GunMotion.Idle) { When = animator => animator.GetFloat(Run) <= 0.1f, Fade = 0.2f },
            .. motions.Where(motion => !motion.loops)
                .Select(motion => new AnimationTransition(motion.state, GunMotion.Idle) { AtEnd = true, Fade = motion.fade }),
            .. motions.Where(motion => _triggers.Contains(motion.state))
                .Select(motion => new AnimationTransition(null, motion.state) { Trigger = motion.state, Fade = 0.05f }),
        ];
        return new AnimationController([Run, .. _triggers], new AnimationLayer([.. states], transitions));
    }

    private static AnimationState StateOf(GunMotion motion) => new(ClipOf(motion))
    {
        Entered = motion.state is GunMotion.Fire or GunMotion.AimFire ? RollFlash : null,
    };

    private static void RollFlash(Animator animator)
    {
        if (animator.Transform.FindBelow(MuzzleFlash.Name) is { } flash)
            MuzzleFlash.Roll(flash);
    }

    private static AnimationClip ClipOf(GunMotion motion) =>
        new(motion.state, motion.seconds, Array.ConvertAll(motion.tracks, TrackOf)) { Loops = motion.loops };

    private static AnimationTrack TrackOf(GunTrack track) => new(track.part, phase =>
    {
        var (offset, rotation) = track.At(phase);
        return new NodePose(offset, rotation);
    });
}
