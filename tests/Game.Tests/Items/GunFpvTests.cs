/*
 * Checks the first-person gun models: their animations come back to idle in time, and the sight
 * sits in the middle of the view. Take loads a gun's prefab under a new hand, and the tests then
 * drive its Animator by hand with Play and Advance, so no real time passes.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class GunFpvTests : IDisposable
{
    private readonly GameScene _scene = new();

    public GunFpvTests() => Startup.Run();

    /// <summary>
    /// xUnit reads this before it constructs the class, so the ids have to be there without
    /// Startup.Run.
    /// </summary>
    public static TheoryData<string> Guns => [.. GunTable.All.Select(gun => gun.Id)];

    public void Dispose() => _scene.Dispose();

    [Theory]
    [MemberData(nameof(Guns))]
    public void AGunIsDrawnAndThenIdleAfterWhateverItDoes(string id)
    {
        var (gun, script) = Take(id);
        var animator = script.GameObject.GetComponent<Animator>()!;
        string[] states = gun.Kind switch
        {
            GunKind.Melee => [.. GunMotion.Attacks],
            GunKind.Grenade => [GunMotion.Throw],
            _ => [GunMotion.Fire, GunMotion.AimFire, GunMotion.Reload],
        };

        Assert.Equal(GunMotion.Draw, animator.GetState());
        Assert.All([.. states, GunMotion.Jump], state =>
        {
            animator.Play(state);
            // Steps frame by frame until the state is left; the limit of four seconds makes a
            // state that never ends fail instead of hang.
            for (var frames = 0; animator.GetState() == state; frames++)
            {
                Assert.InRange(frames, 0, 4 * Time.FramesPerSecond);
                animator.Advance(1f / Time.FramesPerSecond);
            }
            Assert.Equal(GunMotion.Idle, animator.GetState());
        });
    }

    [Theory]
    [MemberData(nameof(Guns))]
    public void AShotIsOverWhenTheNextIsDue(string id)
    {
        var (gun, script) = Take(id);
        if (gun.Kind != GunKind.Firearm)
            return;
        var animator = script.GameObject.GetComponent<Animator>()!;
        animator.Play(GunMotion.Fire);
        // At a fireRate of 10 this is 0.1 seconds, by which time the firing state has to be over.
        animator.Advance(1f / gun.CommonSettings.fireRate);
        animator.Advance(0);

        Assert.Equal(GunMotion.Idle, animator.GetState());
    }

    [Fact]
    public void TheSightIsInTheMiddleOfTheViewWhileAiming()
    {
        var (_, script) = Take("P1");
        var (aim, animator) = (script.GameObject.GetComponentsBelow<AimScript>().First(), script.GameObject.GetComponent<Animator>()!);
        // Puts the model into its idle pose first, since a new gun starts in Draw and would be
        // measured there.
        animator.Play(GunMotion.Idle);
        animator.Advance(0);
        aim.Transform.LocalPosition = aim.zoomPosition;
        var slide = Bounds.Of(aim.Transform.FindBelow("Slide")!.GameObject);

        // The top edge of the slide, not its centre, has to lie at height 0, so that the target
        // shows just above it.
        Assert.Equal(0, slide.Center.X, 0.001);
        Assert.Equal(0, slide.Max.Y, 0.001);
    }

    private static (ItemGun Gun, ArmControllerScript Script) Take(string id)
    {
        var gun = ItemGunsManager.GetItemGun(id)!;
        return (gun, GunFpvTemplate.Load(gun.fpvPrefabName)!.Instantiate(new GameObject("Hand").Transform));
    }
}
