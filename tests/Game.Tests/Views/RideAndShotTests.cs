/*
 * Runs a rail cart and an arrow through small scenes built in the test world. The cart test lays a
 * track block by block, then steps until the player leaves the rails; the arrow test measures time
 * around the moment the arrow should vanish.
 */
using System.Numerics;
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RideAndShotTests : IDisposable
{
    private const int Rail = 66, Activator = 157, Slope = 249, Curve = 250, Y = TestWorld.Floor;

    private readonly ViewWorld _view = new();

    public void Dispose() => _view.Dispose();

    [Fact]
    public void ACartTakesACurveAndAHillWithoutShakingTheCameraAndStopsBeforeAWall()
    {
        // The track runs along z, turns at (10, 12) towards x, climbs to Y + 1 at x = 12, descends
        // again, and ends at x = 14 before the stone.
        Lay(10, Y, 10, Activator, Forward);
        Lay(10, Y, 11, Rail, Forward);
        Lay(10, Y, 12, Curve, Backward);
        Lay(11, Y, 12, Slope, Right);
        Lay(12, Y + 1, 12, Rail, Right);
        Lay(13, Y, 12, Slope, Left);
        Lay(14, Y, 12, Rail, Right);
        Lay(15, Y, 12, BlockId.Stone, Forward);
        var player = _view.Player;
        player.PutOnRailCart(ItemCartsManager.Carts[0].id, new Vector3i(10, Y, 10), Forward);
        _view.Step();
        var eyes = _view.Camera.Position - player.position;

        // The limit of 900 frames lets a cart that never stops fail at the assertion below instead
        // of looping forever.
        for (var frame = 0; frame < 900 && player.isOnRail; frame++)
        {
            Assert.Equal(0, Vector3.Distance(eyes, _view.Camera.Position - player.position), 0.001f);
            _view.Step();
        }

        Assert.False(player.isOnRail);
        Assert.Equal(new Vector3i(14, Y, 12), Vector3i.Floor(player.position));
    }

    [Fact]
    public void AnArrowSticksInAThinWallForFourSeconds()
    {
        // The wall is one block thick with its near face at z = 30, so an arrow that sticks has
        // its child at 29.9.
        _view.World.Fill(15, Y, 30, 25, Y + 5, 30, new DataBlock(BlockId.Stone));
        var arrow = AmmosManager.LaunchAmmo<AmmoArrow>(ViewWorld.Start + Vector3.UnitY, Vector3.UnitZ, _view.Player);
        _view.Run(3.9);
        Assert.Equal(29.9f, arrow.firstChild!.Position.Z, 0.01f);

        _view.Run(0.3);
        Assert.False(arrow.active);
    }

    private void Lay(int x, int y, int z, int id, BlockDirection facing) =>
        _view.World.Map.SetBlock(x, y, z, new DataBlock(id) { direction = facing });
}
