/*
 * Checks the flat shadow below an object: its size, the pieces it is cut into and its end. The
 * constructor lays a floor whose top is at height 5, and Lay moves the owner, updates its shadow
 * and returns the pieces.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ShadowTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Map _map = new();
    private readonly Light _owner = new GameObject("Owner").AddComponent<Light>();

    public ShadowTests()
    {
        Startup.LoadTables();
        Map.ExecuteForBlocks(new(0, 4, 0), new(15, 4, 15), (x, y, z) => _map.SetBlock(x, y, z, new DataBlock(1)));
    }

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// A side of 1.16 around 8.5 reaches from 7.92 to 9.08 and so touches three cells each way,
    /// nine in all. Around 8 it touches two each way. Higher up the square shrinks into one cell,
    /// and at 14 or beside the floor there is none.
    /// </summary>
    [Theory]
    [InlineData(8.5f, 5, 9, 1.16f)]
    [InlineData(8, 5, 4, 1.16f)]
    [InlineData(8.5f, 6.5f, 1, 0.86f)]
    [InlineData(8.5f, 12, 1, 0.56f)]
    [InlineData(8.5f, 14, 0, 0)]
    [InlineData(30, 5, 0, 0)]
    public void TheShadowIsASquareThatShrinksWithTheHeight(float place, float height, int count, float side)
    {
        var pieces = Lay(new Vector3(place, height, place));

        Assert.Equal(count, pieces.Count);
        Assert.Equal(side * side, pieces.Sum(piece => (piece.xMax - piece.xMin) * (piece.zMax - piece.zMin)), 0.001f);
    }

    [Fact]
    public void TheShadowBendsOverAStepAndFollowsItsOwner()
    {
        _map.SetBlock(8, 5, 8, new DataBlock(1));

        // The pieces lie 0.02 above the floor and above the step.
        Assert.Equal([5.02f, 6.02f], Lay(new Vector3(8.1f, 6, 8.5f)).Select(piece => piece.y).Distinct().Order());

        _owner.GameObject.IsActive = false;
        // The shadow of an inactive owner goes when the scene runs, without another call of
        // UpdateShadow.
        _scene.Run(0.05);
        Assert.Empty(VEShadowsManager.GetShadow(_owner));
    }

    private IReadOnlyList<VEShadowRect> Lay(Vector3 place)
    {
        _owner.Transform.Position = place;
        VEShadowsManager.UpdateShadow(_owner, _map, 0);
        return VEShadowsManager.GetShadow(_owner);
    }
}
