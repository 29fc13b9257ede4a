/*
 * Spawns each named prefab twice to check that it has renderers with all their materials, and that
 * an unknown name gives null.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public class PrefabTests
{
    [Fact]
    public void EveryThingCanBeSeenAndEachIsOneOfItsOwn()
    {
        using var scene = new GameScene();
        Assert.All(VEPrefabs.Names, name =>
        {
            var (first, second) = (VEPrefabs.SpawnInstance(name)!, VEPrefabs.SpawnInstance(name)!);
            // If both calls returned one object, this move would show in the second.
            first.Transform.Position = Vector3.UnitX;
            Assert.Equal(Vector3.Zero, second.Transform.Position);
            Assert.NotEmpty(second.GetComponentsBelow<Renderer>());
            Assert.All(second.GetComponentsBelow<Renderer>().SelectMany(part => part.Materials), Assert.NotNull);
        });
        Assert.Null(VEPrefabs.SpawnInstance("Nothing"));
    }
}
