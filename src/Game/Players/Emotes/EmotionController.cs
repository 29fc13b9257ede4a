namespace Quorvanel;

/// <summary>
/// The animation states of emotes: from the start state the animator goes to the emote with the chosen id, and then to the end
/// state.
/// </summary>
internal static class EmotionController
{
    public const string ActionId = "action_id", Start = "male_idle_breath", End = "female_idle_breath";

    private static readonly Quaternion _halfTurn = Rotation.FromEuler(0, 180, 0);
    private static readonly EmotionBone[] _turned = [.. EmotionArmature.bones.Where(bone => bone.Joint != null)];

    public static AnimationController Shared { get; } = Create();

    private static AnimationController Create()
    {
        var breathe = Clip(HumanMoves.Breathe, loops: true);
        List<AnimationState> states = [new(Start, breathe), new(End, breathe)];
        List<AnimationTransition> transitions = [];
        foreach (var (id, move) in EmoteClips.ById)
        {
            states.Add(new AnimationState(Clip(move, loops: false)));
            transitions.Add(new(Start, move.Name) { When = animator => animator.GetInteger(ActionId) == id, Fade = 0 });
            if (id is not (EmoteClips.FallBackward or EmoteClips.FallForward))
                transitions.Add(new(move.Name, End) { AtEnd = true });
        }

        // An unknown id, which another player may send, leads to the end state at once.
        transitions.Add(new(Start, End) { When = animator => animator.GetInteger(ActionId) != 0 });
        return new AnimationController([ActionId], new AnimationLayer(states, [.. transitions]));
    }

    private static AnimationClip Clip(StanceClip move, bool loops) =>
        new(move.Name, move.Seconds, Array.ConvertAll(_turned, bone => bone.name), (phase, poses) =>
        {
            var pose = HumanRig.Solve(move.At(phase));
            for (var i = 0; i < _turned.Length; i++)
                poses[i] = _turned[i].parent == null ? PoseOfAnchor(_turned[i], pose) : PoseOf(_turned[i], pose);
        })
        { Loops = loops };

    /// <summary>Returns the pose of the first bone, which is a little in front of the hips and not between them.</summary>
    private static NodePose PoseOfAnchor(EmotionBone anchor, RigPose pose)
    {
        var rotation = pose[HumanJoint.Hips] * _halfTurn;
        var toHips = Vector3.Transform(Vector3.UnitZ * -anchor.local_position.Z, rotation);
        return new NodePose(pose.Hips * EmotionArmature.TexelSize - toHips - anchor.local_position, rotation);
    }

    private static NodePose PoseOf(EmotionBone bone, RigPose pose)
    {
        var turn = Quaternion.Inverse(_halfTurn) * pose[bone.Joint!.Value] * _halfTurn;
        return new NodePose(Vector3.Zero, Rotation.FromEuler(0, 0, -bone.Roll) * turn);
    }
}
