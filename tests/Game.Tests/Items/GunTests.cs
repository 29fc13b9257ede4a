/*
 * Checks the guns' ratings, the lookup by id, and how the models shown in a hand are shared out.
 * ShowInHand gives each holder a model of its own and returns the action that releases it; a
 * released model is used again for the next holder.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class GunTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Transform _hand = new GameObject("Hand").Transform;

    public GunTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// The values are compared in the order of qualityDetails, rounded to four places; a gun may
    /// have fewer of them, as O1 has two.
    /// </summary>
    [Theory]
    [InlineData("R11", new[] { 0.92, 0.8047, 0.24, 0.4933, 0.776 })]
    [InlineData("P1", new[] { 0.3, 0.6805, 0.4467, 0.56, 0.9 })]
    [InlineData("O1", new[] { 0.796, 0.8876 })]
    public void AGunIsRatedAgainstAllOthers(string id, double[] ratings) =>
        Assert.Equal(ratings, ItemGunsManager.GetItemGun(id)!.qualityDetails.Values.Select(value => Math.Round(value, 4)));

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("H5")]
    public void AnUnknownIdIsNoGun(string? id) => Assert.Null(ItemGunsManager.GetItemGun(id));

    [Fact]
    public void EachHolderHasACopyAndAFreeOneIsUsedAgainLoaded()
    {
        var launcher = ItemGunsManager.GetItemGun("H6")!;
        var release = launcher.ShowInHand(_hand, new MobMotor(new MobPlayer()))!;
        launcher.ShowInHand(_hand, new MobMotor(new MobPlayer()));
        var first = _hand.Children[0];
        var rocket = first.Find("RPG Projectile")!.GameObject;
        // Hides the rocket as if it had been fired, so the last assertion proves that reuse brings
        // it back.
        rocket.IsActive = false;
        release();
        launcher.ShowInHand(_hand, new MobMotor(new MobPlayer()));

        // Three calls leave two models, because the third takes the released one. It also moves to
        // the end, so the first child is now at index 1.
        Assert.Equal(2, _hand.ChildCount);
        Assert.Same(first, _hand.Children[1]);
        Assert.True(rocket.IsActiveInHierarchy);
    }

    [Fact]
    public void AGunCanBeHeldAfterItsLastHolderWasDestroyed()
    {
        var gun = ItemGunsManager.GetItemGun("P1")!;
        var other = new GameObject("Other");
        var release = gun.ShowInHand(other.Transform, new MobMotor(new MobPlayer()))!;
        // The model goes down with its holder. The release that follows must neither throw nor
        // offer the destroyed model to the next holder.
        other.Destroy();
        release();
        gun.ShowInHand(_hand, new MobMotor(new MobPlayer()));

        Assert.True(Assert.Single(_hand.Children).GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void EveryMuzzlePointsAlongTheAimingArm() =>
        Assert.All(ItemGunsManager.GunsById.Values.Where(gun => gun.SupportAim()), gun =>
        {
            // A fresh motor for each gun, so isAiming can only have been set by this gun's
            // ShowInHand.
            var motor = new MobMotor(new MobPlayer());
            var release = gun.ShowInHand(_hand, motor)!;
            var muzzle = _hand.Find($"{gun.id}/Spawns/Bullets")!;
            Assert.True(motor.isAiming);
            Assert.Equal(-1, muzzle.Forward.Y, 0.001);
            Assert.InRange(muzzle.Position.Y, -25, -6);
            release();
        });
}
