namespace Quorvanel;

/// <summary>The empty right hand in first person: the arm of the player's classic figure, with the player's skin.</summary>
internal sealed class BareArm : VEComponent
{
    private const string Shoulder = "Shoulder", Run = "Run", Resting = "idle", AttackMark = "attack_";
    private const float PunchSeconds = 0.25f, GaitSeconds = 0.2f;

    /// <summary>The size of a pixel of the skin in the first-person view.</summary>
    private const float PixelSize = 0.0115f;

    private static readonly Vector3 _shoulder = new(0.135f, -0.145f, 0.115f), _reach = new(-0.3f, 0.74f, 0.6f);

    /// <summary>The animations of punches: a jab, a hook and a blow from above.</summary>
    private static readonly (string Trigger, AnimationClip Clip)[] _punches =
    [
        ("Attack 1", Punch("jab", new(new(0.006f, -0.004f, -0.01f), new Vector3(4, 3, 0)),
            new(new(-0.05f, 0.022f, 0.025f), new Vector3(14, -6, 28)))),
        ("Attack 2", Punch("hook", new(new(0.012f, 0, -0.004f), new Vector3(0, 9, 0)),
            new(new(-0.028f, 0.015f, 0.01f), new Vector3(4, -28, 45)))),
        ("Attack 3", Punch("chop", new(new(0, 0.016f, 0), new Vector3(-12, 0, 0)),
            new(new(-0.045f, 0.03f, 0.01f), new Vector3(34, -14, 12)))),
    ];

    private static readonly AnimationController _moves = CreateMoves();

    private Animator _animator = null!;
    private MeshRenderer _renderer = null!;

    public bool IsPunching => _animator.GetState().StartsWith(AttackMark, StringComparison.Ordinal);

    protected override void InitVEComponent()
    {
        var shoulder = Transform.CreateChild(Shoulder, _shoulder);
        shoulder.LocalRotation = Rotation.Look(_reach) * Rotation.FromEuler(0, 0, -20);
        _renderer = shoulder.CreateChild<MeshRenderer>("Arm");
        // The arm of a figure hangs down and faces -z, so it is turned to point forward.
        _renderer.Transform.LocalRotation = Rotation.FromEuler(-90, 0, 0) * Rotation.FromEuler(0, 180, 0);
        _renderer.Transform.LocalScale = new Vector3(PixelSize);
        _renderer.Material = ItemSkinsManager.SkinMaterial;
        _animator = GameObject.AddComponent<Animator>();
        _animator.Bind(_moves);
    }

    /// <summary>Shows the arm at rest, with a skin.</summary>
    public void Show(Texture? skin)
    {
        var shape = MobPlayer.ShapeFor(skin);
        _renderer.Mesh = MobMeshes.Of(shape, shape[nameof(MobHuman.bipedRightArm)]);
        _renderer.Material!.Texture = skin;
        active = true;
        _animator.Rewind();
    }

    /// <summary>Blends one step towards the animation of running, or towards rest.</summary>
    public void UpdateGait(bool isRunning) =>
        _animator.SetFloat(Run, VEMath.MoveTowards(_animator.GetFloat(Run), isRunning ? 1 : 0, Time.Delta / GaitSeconds));

    public void Punch()
    {
        _animator.SetTrigger(_punches[GameRandom.Shared.Next(_punches.Length)].Trigger);
        _animator.Advance(0);
    }

    private static AnimationClip Punch(string name, NodePose drawnBack, NodePose landed) => new(AttackMark + name, PunchSeconds,
        AnimationTrack.Keyed(Shoulder, (0, NodePose.Rest), (0.12f, drawnBack), (0.45f, landed), (1, NodePose.Rest)));

    /// <summary>Returns the pose of the arm in a run, where it moves back and forth once in two steps.</summary>
    private static NodePose Pump(float phase)
    {
        var (forth, across) = MathF.SinCos(phase * MathF.Tau);
        return new NodePose(
            new Vector3(-0.006f * forth, 0.011f * forth - 0.006f, 0.012f * forth),
            new Vector3(4 - 7 * forth, -4 * forth, 4 * across));
    }

    private static AnimationController CreateMoves()
    {
        var still = new AnimationClip(Resting, 0.64f, new AnimationTrack(Shoulder, _ => NodePose.Rest)) { Loops = true };
        var running = new AnimationClip("run", 0.64f, new AnimationTrack(Shoulder, Pump)) { Loops = true };
        List<AnimationState> states = [new(Resting, new AnimationBlend(Run, (0, still), (1, running)))];
        List<AnimationTransition> transitions = [];
        foreach (var (trigger, clip) in _punches)
        {
            states.Add(new AnimationState(clip));
            transitions.Add(new AnimationTransition(Resting, clip.Name) { Trigger = trigger, Fade = 0.04f });
            transitions.Add(new AnimationTransition(clip.Name, Resting) { AtEnd = true, Fade = 0.08f });
        }
        var parameters = _punches.Select(punch => punch.Trigger).Append(Run);
        return new AnimationController(parameters, new AnimationLayer(states, [.. transitions]));
    }
}
