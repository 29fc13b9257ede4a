/*
 * Checks when particles are spawned, how they move and that they go back to their pool. The
 * constructor loads the tables and lays a floor, and the tests then spawn through the shared
 * managers and let the scene run. Most of them look at the list of living particles, while the
 * last one covers the named effects, which are game objects under a manager of their own.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ParticleTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Map _map = new();

    public ParticleTests()
    {
        Startup.LoadTables();
        // The floor is one block thick at height 4, so things come to rest on it at height 5.
        Map.ExecuteForBlocks(new(0, 4, 0), new(15, 4, 15), (x, y, z) => _map.SetBlock(x, y, z, new DataBlock(1)));
    }

    private static ParticlesManager Particles => ParticlesManager.instance;

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// A particle 80 ahead still appears, and one slightly further does so only when spawning
    /// everywhere is on. One behind the camera appears only if the view is ignored.
    /// </summary>
    [Theory]
    [InlineData(80, false, false, 1)]
    [InlineData(80.01f, false, false, 0)]
    [InlineData(80.01f, false, true, 1)]
    [InlineData(-5, false, false, 0)]
    [InlineData(-5, true, false, 1)]
    public void OnlyWhatCanBeSeenIsSpawned(float ahead, bool ignoresView, bool isGunGame, int spawned)
    {
        VECamera.SetCamera(new GameObject("Camera").AddComponent<Camera>());
        Particles.SpawnsEverywhere = isGunGame;

        Particles.SpawnParticle(_map, ParticleType.smoke, new Vector3(0, 0, ahead), Vector3.Zero, ignoresView);

        Assert.Equal(spawned, Particles.Living.Count);
    }

    [Fact]
    public void ABrokenBlockThrowsPiecesOfItsOwnTextureThatComeToRest()
    {
        const byte ElectricStation = 241;
        var face = BlocksManager.GetBlock(ElectricStation, 0)!.faces[0];
        for (var i = 0; i < 10; i++)
            Particles.SpawnBlockCrackParticle(_map, new Vector3i(8, 5, 8), ElectricStation, 0);

        // Ten broken blocks give 48 pieces each.
        Assert.Equal(480, Particles.Living.Count);
        Assert.All(Particles.Living, crumb =>
        {
            Assert.Same(BlocksManager.materials[face.materialID].Texture, crumb.Material.Texture);
            Assert.True(face.uvRect.Contains(crumb.Uv.Center));
        });
        _scene.Run(1);
        // The check after this one would pass on an empty list, so some pieces must still be there
        // after a second.
        Assert.NotEmpty(Particles.Living);
        Assert.All(Particles.Living, crumb => Assert.True(crumb is { IsOnGround: true, Position.Y: >= 5 and < 5.1f }));
    }

    [Fact]
    public void EveryKindEndsAndGoesBackToThePool()
    {
        foreach (var type in Enum.GetValues<ParticleType>())
            Particles.SpawnParticle(_map, type, new Vector3(8, 6, 8), new Vector3(0, 0.1f, 0));
        // Block id 0 is cracked as well, which accounts for the 6 in the count below.
        Particles.SpawnBlockCrackParticle(_map, new Vector3i(8, 5, 8), 0, 0);

        Assert.Equal(31 + 6, Particles.Living.Count);
        _scene.Run(0.5);
        // The squared length is finite only if all three coordinates are, so one check finds a
        // broken position on any axis.
        Assert.All(Particles.Living, item => Assert.True(float.IsFinite(item.Position.LengthSquared()), $"{item.Type}"));
        _scene.Run(7);
        Assert.Empty(Particles.Living);
        // The pool has its full size again only if each ended particle was given back.
        Assert.Equal(512, Particles.PoolSize);
    }

    [Fact]
    public void ADelayedParticleComesWhenItsTimeHasRunOut()
    {
        // The delay is 0.5 seconds: nothing may be alive after 0.45, and by 0.55 the particle has
        // left the waiting list and lives.
        Particles.DelayedParticles.Add(new VEDelayedParticle { DeltaTime = 0.5f, Type = ParticleType.heart });

        _scene.Run(0.45);
        Assert.Empty(Particles.Living);
        _scene.Run(0.1);
        Assert.Single(Particles.Living);
        Assert.Empty(Particles.DelayedParticles);
    }

    [Fact]
    public void NamedEffectsAreMadeInPairsAndUsedAgain()
    {
        var effects = VEParticlesManager.instance;
        // An unknown name must neither throw nor add a child, as the count of children at the end
        // would show.
        effects.SpawnParticles("NoSuchEffect", Vector3.Zero, 2);
        for (var i = 0; i < 3; i++)
            effects.SpawnParticles("BeamUpBlue", Vector3.Zero, 2);
        // The effects last 2 seconds, so all of them are inactive by now and can be used again.
        _scene.Run(2.1);
        Assert.DoesNotContain(effects.Transform.Children, beam => beam.GameObject.IsActive);

        effects.SpawnParticles("BeamUpBlue", Vector3.Zero, 2);
        _scene.Run(0.5);

        // Three effects at once needed two pairs. The later one took an inactive child, so there
        // are still four.
        Assert.Equal(4, effects.childCount);
        var emitters = effects.firstChild!.GameObject.GetComponentsBelow<ParticleEmitter>();
        Assert.All(emitters, emitter => Assert.True(emitter.Count > 0));
    }
}
