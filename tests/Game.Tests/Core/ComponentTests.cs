/*
 * Checks how components follow their parents, turn their axes, are pooled and are switched off
 * after a time. The tests share only the scene, which is created for each of them and disposed
 * afterwards, and a bare component stands in for real ones.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ComponentTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AChildTakesPlaceAndLayerOfItsParent()
    {
        var parent = new GameObject("Parent") { Layer = 15 }.AddComponent<Thing>();
        var thing = new GameObject("Thing").AddComponent<Thing>();
        var below = thing.CreateChild("Below");
        below.GameObject.IsActive = false;
        thing.position = new Vector3(1, 2, 3);

        thing.parent = parent;
        // Taking a parent drops the old position instead of keeping it in the world, and the layer
        // reaches inactive descendants too.
        Assert.Equal((Vector3.Zero, 15, 15), (thing.localPosition, thing.layer, below.GameObject.Layer));
    }

    [Fact]
    public void AnAxisCanBeTurnedToAnyDirection()
    {
        var thing = new GameObject("Thing").AddComponent<Thing>();
        // Straight down and straight back are included because a turn towards them is a special
        // case for many formulas.
        foreach (var way in new[] { Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ, Vector3.Normalize(new Vector3(1, 2, -3)) })
        {
            thing.forward = way;
            Assert.InRange(Vector3.Distance(way, thing.forward), 0, 1e-4f);
            thing.up = way;
            // A zero vector has no direction, so setting it must leave the axis as it was.
            thing.up = Vector3.Zero;
            Assert.InRange(Vector3.Distance(way, thing.up), 0, 1e-4f);
        }
    }

    [Fact]
    public void APoolHandsOutTheFirstFreeOneAndGrowsWhenThereIsNone()
    {
        var pool = VEPool<Thing>.instance;
        pool.Create(4, 2);
        var parent = new GameObject("Parent") { Layer = 7 }.Transform;
        var taken = Enumerable.Range(0, 4).Select(_ => pool.Get(parent)).ToArray();
        Assert.All(taken, thing => Assert.True(thing is { active: true, layer: 7 }));

        pool.Release(taken[3]);
        pool.Release(taken[1]);
        // Released as 3 and then 1, they come back as 1 and then 3; a queue would hand out 3
        // first.
        Assert.Same(taken[1], pool.Get());
        Assert.Same(taken[3], pool.Get());
        // All four are in use again here, so this one has to be new.
        Assert.DoesNotContain(pool.Get(), taken);

        // An object that was destroyed together with its parent must not be reused.
        parent.GameObject.Destroy();
        Assert.DoesNotContain(pool.Get(), taken);
    }

    [Fact]
    public void AnObjectGoesOffAfterItsTime()
    {
        var flash = new GameObject("Flash");
        VEPersistent.instance.DelayedDisableGameObjects.Add(new() { Target = flash, Life = 0.1f });
        _scene.Run(0.05);
        Assert.True(flash.IsActive);
        // The two runs add up to 0.15, which is past the life of 0.1.
        _scene.Run(0.1);
        Assert.False(flash.IsActive);
    }

    private sealed class Thing : VEComponent;
}
