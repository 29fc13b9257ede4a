/*
 * Checks blows, arrows, rockets, grenades and shot effects on a simulated playground, by what
 * reaches the other players and by what the scene shows. Tests that depend on the rules of a game
 * start it with Play, whose result also records explosions. They then strike through the player or
 * launch a shot directly, run the scene for a set time and read the attack messages sent since the
 * last look. The times are part of what is tested, so changing a flight or fuse time can break
 * them.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.Playground;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerCombatTests : IDisposable
{
    /// <summary>The id of a weapon that in bed wars only pushes its target.</summary>
    private const int Stamp = 913;

    private readonly Playground _ground = new();

    private LocalPlayer Player => _ground.Player;
    private Vector3 Eyes => Player.rotationPitch.Position;

    public void Dispose() => _ground.Dispose();

    /// <summary>
    /// A null means that no attack may be sent at all, while 0 means one that is sent without
    /// damage. The impostor rules ask their strike callback, so both of its answers are covered.
    /// </summary>
    public static TheoryData<GameRules, float?> StrokesWithAStamp => new()
    {
        { new DisguiseRules(), 500 },
        { new SnowballRules(), 60 },
        { new BattleRoyaleRules(), 1 },
        { new BedWarsLogic().Rules, 0 },
        { new ImpostorRules(strike: () => true), 500 },
        { new ImpostorRules(strike: () => false), null },
        { new GameRules(), 25 },
    };

    [Theory]
    [MemberData(nameof(StrokesWithAStamp), DisableDiscoveryEnumeration = true)]
    public void TheGameModeDecidesTheDamageOfABlow(GameRules rules, float? damage)
    {
        Play(GameIds.Parkour, rules: rules);
        _ground.Join("other", new Vector3(0, 0, 2));
        _ground.Step();
        Player.Attack();
        // The bare hand must send nothing in any of these modes, so the damage checked below comes
        // from the weapon.
        Assert.Empty(_ground.TakeSent<NetworkMsgPlayerActionAttack>());
        _ground.Take(Stamp);
        Player.Attack();
        // SingleOrDefault gives null when nothing was sent and throws on a second message, so a
        // blow that is sent twice fails too.
        Assert.Equal(damage, _ground.TakeSent<NetworkMsgPlayerActionAttack>().SingleOrDefault()?.damage);
    }

    [Theory]
    [InlineData(20, 85)]
    [InlineData(-20, 100)]
    [InlineData(float.NaN, 100)]
    public void OnlyAValidHitCostsHealth(float damage, float hp)
    {
        // Both players share one spot, so a push away from the attacker has no direction.
        // Normalizing a zero vector gives NaN, which the last assertion would find in the
        // position.
        var other = _ground.Join("other", Vector3.Zero);
        // Protection takes off its share: 20 * (1 - 0.25) = 15, which leaves 85 of 100. Negative
        // and NaN damage must change nothing.
        Player.ReceiveAttack(other, new NetworkMsgPlayerActionAttack { damage = damage }, protection: 0.25f);
        _ground.Scene.Run(0.3);
        Assert.Equal(hp, Player.hp);
        Assert.True(float.IsFinite(Player.position.Length()));
    }

    [Fact]
    public void AStandingDisguiseFallsOverWhereItStands()
    {
        PlayDisguise();
        Player.SetAppearanceStaticBlock(ItemBlocksManager.GetBlock(BlockId.Planks, 0)!);
        Player.RefreshPlayerModel();
        Player.killedBy = "somebody";
        Player.OnDead();
        _ground.Scene.Run(1.3);

        var block = Bounds.Of(Player.GameObject.GetComponentsBelow<BlockDisguise>().Single().GameObject);
        Assert.Equal(Start.y, block.Min.Y, 0.01f);
        // A cube of side 1 is 1 high when upright and higher when tilted, about 1.16 at 10
        // degrees, so this range shows that the block has tipped while its lowest point stays on
        // the ground.
        Assert.InRange(block.Size.Y, 1.1f, 1.2f);
    }

    [Fact]
    public void AnArrowHitsTheNearerPlayerAndNobodyBehindAWall()
    {
        Play(GameIds.RolePlay);
        // The farther player joins first and stands only 0.2 behind the other, so neither the
        // order of joining nor a coarse flight step may decide who is hit.
        _ground.Join("far", new Vector3(0, 0, 9.2f));
        _ground.Join("near", new Vector3(0, 0, 9));
        _ground.Take(WeaponId.Bow);
        VEPlayerData.Items.SetWeaponCount(WeaponId.Arrow, 1);
        Player.Attack();
        Player.Attack();
        _ground.Scene.Run(0.3);
        var hit = Assert.Single(_ground.TakeSent<NetworkMsgPlayerActionAttack>());
        Assert.Equal(("near", 36), (hit.playerId, hit.damage));

        _ground.Put(0, 1, 5, new DataBlock(BlockId.Stone));
        var arrow = AmmosManager.LaunchAmmo<AmmoArrow>(Eyes, Vector3.UnitZ, Player);
        _ground.Scene.Run(3.9);
        // The arrow sticks in the wall for a while and is gone by 4.2 seconds. Both players still
        // stand behind the wall, so an arrow that passed through would be reported.
        Assert.Equal((true, false), (arrow.active, arrow.IsFlying));
        _ground.Scene.Run(0.3);
        Assert.False(arrow.active);
        Assert.Empty(_ground.TakeSent<NetworkMsgPlayerActionAttack>());
    }

    [Fact]
    public void ARocketDoesItsHarmOnItsOwnersMachineOnly()
    {
        var game = Play(GameIds.CopsAndRobbers);
        var wall = _ground.Put(0, 1, 9, new DataBlock(BlockId.Stone));
        var other = _ground.Join("other", new Vector3(5, 0, 0));
        AmmosManager.LaunchAmmo<AmmoProjectile>(Eyes, Vector3.UnitZ, Player);
        // Both rockets fly the same way into the wall, but only the one launched by the local
        // player may add an explosion.
        AmmosManager.LaunchAmmo<AmmoProjectile>(Eyes, Vector3.UnitZ, other);
        _ground.Scene.Run(0.3);
        var (center, radius) = Assert.Single(game.Explosions);
        Assert.Equal(6, radius);
        // The centre is on the near face of the wall, not inside the block.
        Assert.Equal(wall.z, center.Z, 0.001f);
    }

    [Fact]
    public void AGrenadeComesToRestAndGoesOffInTime()
    {
        var game = Play(GameIds.CopsAndRobbers);
        var grenade = AmmosManager.LaunchAmmo<AmmoGrenade>(Eyes, -Vector3.UnitY, Player);
        // The smoke grenade runs alongside with the same launch, and the single explosion at the
        // end shows that it causes none.
        AmmosManager.LaunchAmmo<AmmoGrenade>(Eyes, -Vector3.UnitY, Player).category = GrenadeCategory.Smoke;
        for (var frame = 0; frame < 205; frame++)
        {
            _ground.Step();
            Assert.True(grenade.position.Y >= Start.y);
        }
        Assert.Empty(game.Explosions);
        _ground.Scene.Run(0.2);
        Assert.Equal(4, Assert.Single(game.Explosions).Radius);
    }

    [Theory]
    [InlineData(ShotModel.Rocket)]
    [InlineData(ShotModel.Grenade)]
    public void AShotIsNotDrawnInItsFirstFrameWhereItWouldFillTheView(ShotModel model)
    {
        var shot = (AmmoBase)ShotTemplate.Of(model).Instantiate(VEPersistent.instance);
        shot.Launch(Eyes, Vector3.UnitZ, Player);
        var drawn = Assert.Single(shot.GameObject.GetComponentsBelow<MeshRenderer>());
        // No step has run since the launch, so this is the state of the first frame. Either a
        // hidden renderer or an inactive object will do.
        Assert.False(drawn.IsVisible && drawn.GameObject.IsActive);
    }

    [Fact]
    public void EffectsOfAGunEndByThemselves()
    {
        var trace = VEPersistent.instance.CreateChild<BulletTrace>();
        trace.ShowBulletTrace(Eyes, Vector3.UnitZ, Eyes + 10 * Vector3.UnitZ);
        var casing = VEPersistent.instance.CreateChild<CasingController>();
        casing.CreateChild("Shell");

        _ground.Scene.Run(0.05);
        // The trace must vanish within 0.05 seconds, while the casing outlasts it and goes within
        // the next second.
        Assert.Equal((false, true), (trace.active, casing.active));
        _ground.Scene.Run(1);
        Assert.False(casing.active);
    }
}
