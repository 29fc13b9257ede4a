/*
 * Checks how the player model poses and what it carries, from its stride and attacks to its
 * mounts. The tests take a MobPlayer with Get, change its motor or equipment and step it by Walk
 * or UpdateMobConstrained. Then they read joint angles, bounds or renderers. Stage is left where
 * MobScene made it, so heights in the world can be compared with heights in a creature's meta.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BipedTests : MobScene
{
    /// <summary>
    /// The first 60 updates let the stride reach its full width. The next 600 are sampled one by
    /// one, because the leg swings to and fro and its largest angle, 1.4 times the amount, is what
    /// tells the pace. Standing for 30 updates must bring the leg back to rest.
    /// </summary>
    [Theory]
    [InlineData(3.4f, false, false, 0.347888f)]
    [InlineData(5, true, false, 0.6336f)]
    [InlineData(1.3f, false, true, 0.22f)]
    public void TheStrideFollowsThePace(float speed, bool runs, bool sneaks, float amount)
    {
        var player = Get<MobPlayer>();
        player.motor.isRunning = runs;
        player.motor.isSneaking = sneaks;
        Walk(player, speed, 60);
        var widest = Enumerable.Range(0, 600).Max(_ =>
        {
            Walk(player, speed, 1);
            return player.bipedRightLeg.rotateAngleX;
        });
        Assert.Equal(1.4f * amount, widest, 0.001f);

        Walk(player, 0, 30);
        Assert.Equal(0, player.bipedRightLeg.rotateAngleX, 1e-6f);
    }

    [Fact]
    public void TheStrideIsEvenWhileTheMeasuredSpeedVaries()
    {
        var motor = Get<MobPlayer>().motor;
        motor.SetMoveVelocity(3.3f);
        var slower = motor.animSpeed;
        motor.SetMoveVelocity(3.5f);
        Assert.Equal(slower, motor.animSpeed, 0.003f);
    }

    [Fact]
    public void AnAttackLastsTwentyUpdatesAndIsNotBegunAnewInItsMiddle()
    {
        var player = Get<MobPlayer>();
        Assert.True(player.motor.Attack());
        // After 12 updates a second attack is refused and must not disturb the first: at 12 + 8 =
        // 20 updates it still swings, and the 21st ends it.
        Walk(player, 0, 12);
        Assert.False(player.motor.Attack());

        // Posing anew with zeros keeps stride and age out of the angles, so that the numbers below
        // come from the swing.
        player.setRotationAngles(0, 0, 0);
        Assert.Equal(0.5f, player.motor.onGround);
        Assert.Equal(-0.19278f, player.bipedBody.rotateAngleY, 1e-4f);
        Assert.Equal(-0.75911f, player.bipedRightArm.rotateAngleX, 1e-4f);

        Walk(player, 0, 8);
        Assert.True(player.motor.isSwinging);
        Walk(player, 0, 1);
        Assert.False(player.motor.isSwinging);
    }

    /// <summary>
    /// The body turns no further than it must to stay within 45 degrees of the head: 60 gives 60 -
    /// 45 = 15, -100 gives -100 + 45 = -55, which reads as 305, and 30 needs no turn.
    /// </summary>
    [Theory]
    [InlineData(60, 15)]
    [InlineData(-100, 305)]
    [InlineData(30, 0)]
    public void TheBodyStaysWithinAnEighthTurnOfTheHead(float headYaw, float bodyYaw)
    {
        var player = Get<MobPlayer>();
        for (var update = 0; update < 120; update++)
            player.UpdateMobConstrained(0, Vector3.Zero, new Vector2(20, headYaw));
        Assert.Equal(bodyYaw, player.euler.Y, 0.05f);
        // The face looks along the container's negative Forward, hence the sign. The head must
        // reach the asked direction although the body has turned by another angle.
        AssertNear(Vector3.Transform(Vector3.UnitZ, Rotation.FromEuler(20, headYaw, 0)), -player.bipedHead.container.Forward);
    }

    [Theory]
    [InlineData(-40)]
    [InlineData(40)]
    public void AimingArmsPointWhereTheHeadLooks(float pitch)
    {
        var player = Get<MobPlayer>();
        player.motor.isAiming = true;
        player.UpdateMobConstrained(0, Vector3.Zero, new Vector2(pitch, 0));
        // An arm points along its negative Up. A distance of 0.25 between unit vectors allows
        // about 14 degrees.
        AssertNear(-player.bipedHead.container.Forward, -player.bipedRightArm.container.Up, 0.25f);
    }

    [Theory]
    [InlineData("Aaron", 4, 48)]
    [InlineData("Abby", 3, 48)]
    [InlineData(null, 4, 24)]
    public void TheSkinChoosesTheArms(string? skin, int width, int corners)
    {
        var player = Get<MobPlayer>();
        // A lookup without a result falls back to an empty texture in the old 64 x 32 layout, for
        // which the arm has half the corners.
        player.skinTexture = ItemSkinsManager.GetSkinFromLocal("Player", skin)?.skin ?? new Texture(64, 32);
        var arm = player.bipedLeftArm.container.GameObject.GetComponent<MeshRenderer>()!.Mesh!;
        Assert.Equal((width, corners), ((int)arm.Bounds.Size.X, arm.VertexCount));
    }

    [Theory]
    [InlineData(1.6f, 1.6f)]
    [InlineData(0.4f, 0.4f)]
    [InlineData(90, 1.6f)]
    [InlineData(float.NaN, 1)]
    public void ScaledFeetStayOnTheGroundAlsoAfterARide(float asked, float scale)
    {
        var player = Get<MobPlayer>();
        player.SetScales([.. Enumerable.Repeat(new Vector3(asked), 4)]);
        player.SetEquipedRiding("Horse", null);
        // A null kind ends the ride. Measuring after it shows whether an offset from the saddle is
        // left over.
        player.SetEquipedRiding(null, null);
        Walk(player, 0, 1);
        Assert.Equal(new Vector3(scale), player.ScaleB);
        Assert.Equal(0, Bounds.Of(player.GameObject).Min.Y, 0.02f);
    }

    [Fact]
    public void TheMountWalksOnTheGroundWhileItsRiderSits()
    {
        var player = Get<MobPlayer>();
        player.SetEquipedRiding("Pig", null);
        player.SetEquipedRiding("Horse", "Bay");
        player.SetEquipedRiding("Horse", "Mule");
        Walk(player, 3.4f, 25);

        // Three mounts were set in a row, so Single also proves that the replaced ones are gone
        // from below the player.
        var horse = Assert.IsType<MobHorse>(Assert.Single(player.GameObject.GetComponentsBelow<MobBase>(), mob => mob != player));
        Assert.Equal("Mule", horse.skinTexture!.Name);
        Assert.Equal(0, horse.position.Y, 1e-4f);
        Assert.Equal(horse.meta.asRidingSaddlePos.Y, player.bipedLeftLeg.container.Position.Y, 0.02f);
        Assert.NotEqual(0, horse.Part("backLeftLeg").rotateAngleX, 0.01f);
        Assert.Equal(player.bipedLeftLeg.rotateAngleX, player.bipedRightLeg.rotateAngleX);
    }

    [Theory]
    [InlineData("Cape")]
    [InlineData("Dragon")]
    public void OnlyWalkingCreaturesCanBeRidden(string kind)
    {
        var player = Get<MobPlayer>();
        player.SetEquipedRiding("Pig", null);
        // A kind that can't be ridden also ends the ride on the pig, and the player comes down
        // from the saddle.
        player.SetEquipedRiding(kind, null);
        Assert.False(player.motor.isRiding);
        Assert.Equal(Vector3.Zero, player.localPosition);
    }

    [Fact]
    public void AModelGoesBackToThePoolWithoutWhatItCarried()
    {
        var player = Get<MobPlayer>();
        // Counted before anything is equipped, so that a renderer left behind by cape, banner,
        // mount or bow shows up as a difference.
        var bare = player.GameObject.GetComponentsBelow<Renderer>().Count();
        player.SetEquipedCape("Night");
        player.SetEquipedBanner("Sun");
        player.SetEquipedRiding("Wolf", null);
        player.SetEquipedWeapon(ItemWeaponsManager.GetWeapon(WeaponId.Bow));
        ItemMobsManager.Release(player);

        Assert.Same(player, Get<MobPlayer>());
        var renderers = player.GameObject.GetComponentsBelow<Renderer>().ToList();
        Assert.Equal(bare, renderers.Count);
        Assert.All(renderers, renderer => Assert.Equal(Blend.None, renderer.Material!.Shader.Blend));
        Assert.Equal(Vector3.One, Get<MobWolf>().scale);
    }
}
