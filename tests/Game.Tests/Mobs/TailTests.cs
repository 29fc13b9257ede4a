/*
 * Checks that a tail worn by a creature or a human leaves its particle at the wearer's head, and
 * that giving the wearer back takes the tail off.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class TailTests : MobScene
{
    /// <summary>
    /// Away from the origin, so that a particle placed in local instead of world coordinates is
    /// noticed.
    /// </summary>
    private static readonly Vector3 _place = new(3, 10, 20);

    /// <summary>
    /// The base constructor has already started the game, so the particles manager can be set up
    /// here.
    /// </summary>
    public TailTests()
    {
        VECamera.SetCamera(new GameObject("Eye").AddComponent<Camera>());
        ParticlesManager.instance.SpawnsEverywhere = true;
        Stage.LocalPosition = _place;
    }

    private static ItemTail Hearts => ItemTailsManager.GetItemTail((int)ParticleType.heart)!;

    [Fact]
    public void ACreatureLeavesItsTailAtItsHeadUntilItIsGivenBack()
    {
        var player = Get<MobPlayer>();
        player.equipedTail = Hearts;
        Walk(player, 0, updates: 5);
        AssertOneParticleAtTheHead();

        ItemMobsManager.Release(player);
        Assert.Null(player.equipedTail);
    }

    [Fact]
    public void AHumanLeavesItsTailAtItsHeadUntilItIsGivenBack()
    {
        var human = ItemHumansManager.GetItemHuman("Cook")!.GetUnusedHuman(Stage)!;
        human.equipedTail = Hearts;
        human.UpdateHumanPoser(0, Vector3.Zero, Vector2.Zero);
        human.UpdateHumanPoser(0, Vector3.Zero, Vector2.Zero);
        AssertOneParticleAtTheHead();

        ItemHumansManager.ReleaseHuman(human);
        Assert.Null(human.equipedTail);
    }

    /// <summary>
    /// Expects exactly one living particle. The tolerance of 0.9 is half of the height of 1.8, so a
    /// particle at the feet fails.
    /// </summary>
    private static void AssertOneParticleAtTheHead() =>
        AssertNear(_place + new Vector3(0, 1.8f, 0), Assert.Single(ParticlesManager.instance.Living).Position, 0.9f);
}
