/*
 * Clicks an activator rail at a fixed start and checks whether the player sets off, and in which
 * direction. The constructor loads the block tables, makes a player who may not craft the local
 * one and lays the rail facing left. A case then adds at most one neighbouring block before it
 * clicks through the rail's controller.
 */
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RideTests : IDisposable
{
    private const int Stone = 1, Rail = 66, Activator = 157, Slope = 249, Curve = 250;

    private static readonly Vector3i _start = new(100, 100, 100);

    private readonly GameScene _scene = new();
    private readonly Map _map = new();
    private readonly TestPlayer _visitor = TestPlayer.Create(canCraft: false);

    public RideTests()
    {
        Startup.LoadTables();
        PlayersManager.localPlayer = _visitor;
        _visitor.Map = _map;
        Lay(_start, Activator, Left);
    }

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// The offsets count from the start. A slope level with it must face right to be ridden to the
    /// right, but one a cell lower must face left.
    /// </summary>
    [Theory]
    [InlineData(1, 0, Rail, Left, Right)]
    [InlineData(-1, 0, Rail, Right, Left)]
    [InlineData(1, 0, Rail, Forward, null)]
    [InlineData(1, 0, Curve, Forward, Right)]
    [InlineData(1, 0, Slope, Right, Right)]
    [InlineData(1, 0, Slope, Left, null)]
    [InlineData(1, -1, Slope, Left, Right)]
    [InlineData(1, -1, Slope, Right, null)]
    [InlineData(1, 0, Stone, Forward, null)]
    public void ARideGoesWhereTheTrackLeadsOn(int x, int y, int id, BlockDirection facing, BlockDirection? expected)
    {
        Lay(_start + new Vector3i(x, y, 0), id, facing);

        Assert.Equal(expected != null, Click());
        // Cast throws on another kind of action and SingleOrDefault on a second one, so a refused
        // ride must have sent nothing.
        Assert.Equal(expected, _visitor.Actions.Cast<NetworkMsgPlayerStartDrive>().SingleOrDefault()?.direction);
        Assert.Equal(expected != null, _visitor.isOnRail);
        // A second click is refused in both outcomes: the player is already riding, or there is
        // still no track.
        Assert.False(Click());
    }

    [Fact]
    public void WithoutATrackTheRailOnlyTurns()
    {
        _visitor.canCraft = true;

        Assert.True(Click());
        Assert.False(_visitor.isOnRail);
        Assert.Equal(Forward, _map.GetBlock(_start).direction);
    }

    private void Lay(Vector3i pos, int id, BlockDirection facing) => _map.SetBlock(pos, new DataBlock(id) { direction = facing });

    private bool Click() => _map.GetBlock(_start).block!.controller.OnClick(_map, _start, _visitor);
}
