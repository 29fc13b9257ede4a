/*
 * Builds the states, blends and transitions that turn the parameters set by
 * HumanAnimatorController into poses. The body layer picks its state by polling these parameters,
 * whereas flinches, attacks and building start on triggers and fall back to an empty state at
 * their end. Clips store no key frames of their own: they solve the pose of a StanceClip for the
 * phase that is asked for. Death clips are the only ones in the body layer that do not loop, and
 * both that layer and the head's use this to detect death.
 */
using static Quorvanel.HumanParameters;

namespace Quorvanel;

/// <summary>
/// The animation controller of all humans. Its layers are the whole body, flinches, actions of the upper body, and the direction
/// of the head.
/// </summary>
internal static class HumanAnimations
{
    /// <summary>
    /// The position of Actions() in the arguments of Create. CanPlayAnimation reads the clip of
    /// this layer, so both must change together.
    /// </summary>
    public const int ActionLayer = 2;

    /// <summary>A part of the names of all clips that must end before the next attack.</summary>
    public const string AttackMark = "-Attack";

    public const float HeadDegrees = 45;

    private const string None = "None";
    /// <summary>
    /// Velocities arrive as shares of the running speed, so 1 is running and this is walking.
    /// </summary>
    private const float Walking = VEConfiguration.moveSpeed / VEConfiguration.runSpeed;

    private static readonly HumanJoint[] _wholeBody = Enum.GetValues<HumanJoint>();
    /// <summary>
    /// Ends before RightThigh, so it depends on the order of the enum. It must stay below
    /// _wholeBody, because static fields are initialized in textual order.
    /// </summary>
    private static readonly HumanJoint[] _upperBody = _wholeBody[(int)HumanJoint.Chest..(int)HumanJoint.RightThigh];

    public static AnimationController Create() => new(All, Body(), Flinches(), Actions(), Look());

    private static AnimationLayer Body()
    {
        AnimationState[] living =
        [
            new("Stand", Loop(HumanMoves.Breathe)),
            new("Idle 1", Loop(HumanMoves.Idles[0])),
            new("Idle 2", Loop(HumanMoves.Idles[1])),
            new("Move", Gaits()),
            new("Swim", new AnimationBlend(SwimmingVelocity, (0, Loop(HumanMoves.TreadWater)), (0.3f, Loop(HumanMoves.Swim)))),
            new("Climb", Loop(HumanMoves.Climb)) { SpeedParameter = LadderMovingDir },
            new("Sit", Loop(HumanMoves.Sit)),
            new("Ride", Loop(HumanMoves.Ride)),
        ];
        var dead = Array.ConvertAll(HumanMoves.Deaths, death => new AnimationState(Clip(death, _wholeBody)));
        // Deaths are paired with triggers by index, so each death needs its own entry in
        // DeadTriggers.
        var falls = dead.Select((state, i) => new AnimationTransition(null, state.Name) { Trigger = DeadTriggers[i] });
        var changes = living.Select(state => new AnimationTransition(null, state.Name)
        {
            When = animator => StateFor(animator) == state.Name && IsAlive(animator),
        });
        return new AnimationLayer([.. living, .. dead], [.. falls, .. changes]);
    }

    /// <summary>
    /// A clip that does not loop would count as death if it were added to the living states.
    /// </summary>
    private static bool IsAlive(Animator animator) => animator.GetClip()!.Loops;

    private static string StateFor(Animator animator)
    {
        // The first match wins, so a human who swims and moves gets "Swim". A mount sets both Idle
        // and IsAstride, a cart only Idle. The results must equal the names of the living states.
        if (animator.GetBool(Idle))
            return animator.GetBool(IsAstride) ? "Ride" : "Sit";
        if (animator.GetBool(IsLaddering))
            return "Climb";
        if (animator.GetBool(IsSwimming))
            return "Swim";
        if (animator.GetBool(IsMoving))
            return "Move";
        return animator.GetInteger(IdleAnimation) switch { 1 => "Idle 1", 2 => "Idle 2", _ => "Stand" };
    }

    /// <summary>
    /// Blends the steps for all directions. The body already turns up to 45 degrees to its path, so the steps go less to the
    /// side.
    /// </summary>
    private static AnimationBlend Gaits()
    {
        // Walking back and to the left at 45 degrees gives -0.707 of the walking speed on both
        // axes, which is exactly the point of StepLeft.
        const float Diagonal = Walking * 0.707f;
        var backward = new AnimationBlend(VelocityX,
            (-Diagonal, Loop(HumanMoves.StepLeft)), (0, Loop(HumanMoves.WalkBack)), (Diagonal, Loop(HumanMoves.StepRight)));
        var sideways = new AnimationBlend(VelocityX,
            (-Walking, Loop(HumanMoves.VeerLeft)), (0, Loop(HumanMoves.Tread)), (Walking, Loop(HumanMoves.VeerRight)));
        // The forward gaits need no blend across, because SetGait then sends the whole speed as
        // VelocityZ and 0 as VelocityX.
        return new AnimationBlend(VelocityZ,
            (-Diagonal, backward), (0, sideways), (Walking, Loop(HumanMoves.Walk)), (1, Loop(HumanMoves.Run)));
    }

    private static AnimationLayer Flinches()
    {
        var flinches = HumanMoves.Flinches.Select((flinch, i) => OneShot(flinch, HittedTriggers[i]));
        return LayerOf([.. flinches]) with { IsAdditive = true };
    }

    /// <summary>
    /// Building shares AttackSpeed, which is why Act resets it to 1 before each trigger. Without
    /// the attack mark, building does not keep CanPlayAnimation from allowing an attack.
    /// </summary>
    private static AnimationLayer Actions() => LayerOf(
    [
        .. Attacks(HumanMoves.Punches, AttackTriggerUnArmed, AttackUnArmedId),
        .. Attacks(HumanMoves.Blows, AttackTriggerWeapon, AttackWeaponId),
        .. Attacks(HumanMoves.Shots, AttackTriggerBow, AttackBowId),
        OneShot(AsAttack(HumanMoves.Throw), AttackTriggerThrow),
        OneShot(HumanMoves.Build, BuildTrigger),
    ], AttackSpeed);

    private static AnimationLayer Look()
    {
        // In steps of HeadDegrees, so the outermost poses are for 67.5 degrees. To the side, the
        // chest then turns 13.5 and the head 54 degrees, which add up to the full angle.
        const float MaxTurn = 1.5f;
        var look = new AnimationBlend(HeadVert, (-MaxTurn, Row(-MaxTurn)), (0, Row(0)), (MaxTurn, Row(MaxTurn)));
        // Stops the head from following the view after death.
        return new AnimationLayer(
            [new("Look", look), new(None)],
            new AnimationTransition("Look", None) { When = animator => !IsAlive(animator) })
        { IsAdditive = true };

        static AnimationBlend Row(float up) =>
            new(HeadHorz, (-MaxTurn, Turned(up, -MaxTurn)), (0, Turned(up, 0)), (MaxTurn, Turned(up, MaxTurn)));

        // The chest takes over a share of the rotation, so that the chin does not sink into it.
        static AnimationClip Turned(float up, float right) => new("Look", 0,
        [
            new(nameof(HumanJoint.Chest), _ => NodePose.Turned(-0.2f * HeadDegrees * up, 0.2f * HeadDegrees * right, 0)),
            new(nameof(HumanJoint.Head), _ => NodePose.Turned(-0.65f * HeadDegrees * up, 0.8f * HeadDegrees * right, 0)),
        ]);
    }

    /// <summary>Creates a layer that is empty until a trigger plays one of its clips.</summary>
    private static AnimationLayer LayerOf(
        (AnimationClip Clip, AnimationTransition Start)[] oneShots, string? speed = null) => new(
        [new(None), .. oneShots.Select(shot => new AnimationState(shot.Clip) { SpeedParameter = speed })],
        [
            .. oneShots.Select(shot => shot.Start),
            .. oneShots.Select(shot => new AnimationTransition(shot.Clip.Name, None) { AtEnd = true }),
        ]);

    /// <summary>
    /// The moves share one trigger, and the id selects among them: 1 plays the second move.
    /// PlayOneOf therefore sets the id before it sets the trigger.
    /// </summary>
    private static IEnumerable<(AnimationClip, AnimationTransition)> Attacks(StanceClip[] moves, string trigger, string id) =>
        moves.Select((move, index) => OneShot(AsAttack(move), trigger, animator => animator.GetInteger(id) == index));

    private static StanceClip AsAttack(StanceClip move) => move with { Name = move.Name + AttackMark };

    /// <summary>
    /// Only the upper body is animated, so the legs keep their gait during an action.
    /// </summary>
    private static (AnimationClip, AnimationTransition) OneShot(
        StanceClip move, string trigger, Func<Animator, bool>? when = null) =>
        (Clip(move, _upperBody), new AnimationTransition(null, move.Name) { Trigger = trigger, When = when, Fade = 0.06f });

    private static AnimationClip Loop(StanceClip move) => Clip(move, _wholeBody, loops: true);

    private static AnimationClip Clip(StanceClip move, HumanJoint[] joints, bool loops = false) =>
        new(move.Name, move.Seconds, Array.ConvertAll(joints, joint => joint.ToString()), (phase, poses) =>
        {
            var pose = HumanRig.Solve(move.At(phase));
            // Only the hips are displaced, by their distance from the rest position; other joints
            // just rotate. Hips at their pivot give a shift of zero.
            var shift = (pose.Hips - HumanRig.Joints[(int)HumanJoint.Hips].Pivot) * HumanRig.HumanUnit;
            for (var i = 0; i < joints.Length; i++)
                poses[i] = new NodePose(joints[i] == HumanJoint.Hips ? shift : Vector3.Zero, pose[joints[i]]);
        })
        { Loops = loops };
}
