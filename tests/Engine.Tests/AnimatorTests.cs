/*
 * Checks how clips, blends, layers and transitions move the nodes below an animator, and how
 * skinned vertices follow bones. The constructor makes a figure with a leg below it and an arm
 * below the leg, which each test shares with one game loop. A test binds a controller, lets time
 * pass through the loop or through Advance, and then reads local positions or angles. Moved and
 * Hold build poses with plain numbers, so each expected value can be worked out by hand.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// The field initializer runs before the constructor's body, so the loop exists before the
    /// first game object is made.
    /// </summary>
    private readonly GameLoop _loop = new();
    private readonly Animator _animator;
    private readonly Transform _arm, _leg;

    public AnimatorTests()
    {
        _animator = new GameObject("figure").AddComponent<Animator>();
        _leg = new GameObject("leg", _animator.Transform).Transform;
        _arm = new GameObject("arm", _leg).Transform;
        _loop.RunFrame();
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The clip lasts one second and moves the arm by 10 times its phase. After 2.25 seconds a
    /// looping clip is at phase 0.25 and gives 2.5, while one that doesn't loop stays at its end
    /// and gives 10.
    /// </summary>
    [Theory]
    [InlineData(false, 0.5f, 5)]
    [InlineData(false, 2.25f, 10)]
    [InlineData(true, 2.25f, 2.5f)]
    public void ClipMovesItsNodeFromRestAndLoopsOrHolds(bool loops, float seconds, float x)
    {
        // A rest position other than zero shows that poses are added to it: X follows the clip
        // while Y must stay 1.
        _arm.LocalPosition = Vector3.UnitY;
        // No node is called tail, and a track without a node must not disturb the others.
        AnimationTrack[] tracks = [new("arm", phase => Moved(10 * phase)), new("tail", _ => NodePose.Rest)];
        _animator.Bind(new([], new AnimationLayer([new(new AnimationClip("slide", 1, tracks) { Loops = loops })])));

        _loop.Run(seconds);

        Assert.Equal(x, _arm.LocalPosition.X, 0.01f);
        Assert.Equal(1, _arm.LocalPosition.Y);
        // Progress counts on past the end and is not wrapped, so it is 2.25 for both kinds of
        // clip.
        Assert.Equal(seconds, _animator.GetProgress(), 0.001f);
    }

    /// <summary>
    /// Speeds outside the range take the nearest end. Speed 0.75 lies halfway between the motions
    /// at 0.5 and 1, so x is halfway between 2 and 10, which is 6.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.25f, 1)]
    [InlineData(0.75f, 6)]
    [InlineData(3, 10)]
    public void BlendMixesTheNearestMotions(float speed, float x)
    {
        var blend = new AnimationBlend("speed", (0, Hold("arm", 0)), (0.5f, Hold("arm", 2)), (1, Hold("arm", 10)));
        _animator.Bind(new(["speed"], new AnimationLayer([new("move", blend)])));

        _animator.SetFloat("speed", speed);
        // Advancing by zero applies the pose without letting time pass.
        _animator.Advance(0);

        Assert.Equal(x, _arm.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void TriggerPlaysAStateOnceOverTheLayerBelow()
    {
        var entered = 0;
        var walk = new AnimationClip("walk", 1,
            [new("arm", _ => Moved(2)), new("leg", _ => Moved(3))]);
        _animator.Bind(new(
            ["hit"],
            new AnimationLayer([new(walk)]),
            new AnimationLayer(
                [new("none"), new("strike", Hold("arm", 10)) { Entered = _ => entered++ }],
                new(null, "strike") { Trigger = "hit", Fade = 0.2f },
                new("strike", "none") { AtEnd = true })));

        _animator.SetTrigger("hit");
        _loop.Run(0.1);
        Assert.Equal(("strike", "hold"), (_animator.GetState(1), _animator.GetClip(1)?.Name));
        // Half of the 0.2 second fade is over, so the arm is halfway from 2 to 10. The upper clip
        // has no track for the leg, which therefore keeps the 3 of the layer below.
        Assert.Equal(6, _arm.LocalPosition.X, 0.01f);
        Assert.Equal(3, _leg.LocalPosition.X, 0.01f);

        // This outlasts the one-second strike, which then returns to the state without a clip. The
        // trigger is used up by then, so the strike is entered only once.
        _loop.Run(1.2);
        Assert.Null(_animator.GetClip(1));
        Assert.Equal(2, _arm.LocalPosition.X, 0.01f);
        Assert.Equal(1, entered);
    }

    [Fact]
    public void InterruptedFadeGoesOnFromWhereTheNodeIs()
    {
        AnimationState[] states = [new("a", Hold("arm", 0)), new("b", Hold("arm", 8)), new("c", Hold("arm", -4))];
        _animator.Bind(new([], new AnimationLayer(states)));
        _animator.Advance(0);

        _animator.CrossFade("b", 1);
        _animator.Advance(0.25f);
        // Asking again for the state being faded to must not restart the fade. The arm goes on
        // from 2 to 4, and a quarter of the way from 4 to -4 is the 2 expected below. A restart
        // would give 3.5 and then 1.625.
        _animator.CrossFade("b", 1);
        _animator.Advance(0.25f);
        _animator.CrossFade("c", 1);
        _animator.Advance(0.25f);

        Assert.Equal(2, _arm.LocalPosition.X, 0.001f);
        _animator.Rewind();
        Assert.Equal(("a", 0), (_animator.GetState(), _arm.LocalPosition.X));
    }

    [Fact]
    public void AdditiveLayerTurnsOnFromTheLayerBelow()
    {
        var turn = new AnimationClip("turn", 1, AnimationTrack.Keyed("", (0, NodePose.Rest), (1, NodePose.Turned(0, 60, 0))));
        _animator.Bind(new([], new AnimationLayer([new(turn)]), new AnimationLayer([new(turn)]) { IsAdditive = true }));

        // Each layer has turned by 30 degrees at half time, and the additive one adds its turn to
        // the other, which makes 60.
        _animator.Advance(0.5f);

        Assert.Equal(60, _animator.Transform.LocalEuler.Y, 0.1f);
    }

    [Fact]
    public void UnknownAnimationNamesAreErrors()
    {
        var layer = new AnimationLayer([new("a")], new AnimationTransition("a", "b"));
        Assert.Throws<ArgumentException>(() => new AnimationController([], layer));
        // No controller is bound here, so no trigger has this name.
        Assert.Throws<ArgumentException>(() => _animator.SetTrigger("jump"));
    }

    [Fact]
    public void SkinnedVerticesFollowTheirBones()
    {
        var vertex = new Vertex(Vector3.UnitZ, Vector3.UnitZ, Vector2.Zero, Color32.White);
        var renderer = _animator.GameObject.AddComponent<SkinnedMeshRenderer>();
        renderer.Mesh = new SkinnedMesh([vertex, vertex], [0, 1]);
        renderer.Bones = [_leg, _arm];
        // A quarter turn about Y takes the Z axis to the X axis. Only the second vertex belongs to
        // the arm, so the first must stay exactly where it was.
        _arm.LocalEuler = new Vector3(0, 90, 0);

        var posed = renderer.Pose();

        Assert.Equal(Vector3.UnitZ, posed[0].Position);
        Assert.Equal(1, posed[1].Position.X, 0.001f);
        Assert.Equal(1, posed[1].Normal.X, 0.001f);
    }

    private static NodePose Moved(float x) => new(Vector3.UnitX * x, Quaternion.Identity);

    /// <summary>
    /// The pose is the same at every phase, so results depend on weights and fades but not on the
    /// clip's time.
    /// </summary>
    private static AnimationClip Hold(string node, float x) =>
        new("hold", 1, new AnimationTrack(node, _ => Moved(x)));
}
