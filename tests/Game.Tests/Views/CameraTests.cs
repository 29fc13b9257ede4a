/*
 * Checks the player's camera: its distance from the head, walls that pull it in, orbiting, turning
 * by input, the nod after a fall and the climb up a step. Tests build blocks in the ViewWorld,
 * place or turn the player, call Become to choose a look and view, and then compare the camera's
 * transform, in several tests frame by frame. Become already brings the camera up to date, so some
 * tests check right after it.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class CameraTests : IDisposable
{
    private readonly ViewWorld _view = new();

    private float DistanceToHead => Vector3.Distance(_view.Camera.Position, _view.Player.rotationPitch.Position);

    public void Dispose() => _view.Dispose();

    [Theory]
    [InlineData(null, 5)]
    [InlineData(2f, 1.75f)]
    [InlineData(0.6f, 0.5f)]
    [InlineData(0.45f, 0.35f)]
    public void AWallPullsTheCameraIn(float? wall, float distance)
    {
        // The wall fills z = 17, so its face is at z = 18, and the player is placed the given
        // distance in front of it. The camera must stop short of the face: with the wall 2 away it
        // is 1.75 from the head.
        if (wall != null)
            _view.World.Fill(15, TestWorld.Floor, 17, 25, TestWorld.Floor + 5, 17, new DataBlock(1));
        _view.Player.Teleport(ViewWorld.Start with { Z = 18 + (wall ?? 0) });
        // The camera is above the player. Looking up by this angle makes its view horizontal.
        _view.Player.headDirection = new Vector2(-float.RadiansToDegrees(MathF.Atan2(1.5f, 4.8f)), 0);
        _view.Become(new NetworkMsgPlayerAppearancePlayer());

        Assert.Equal(distance, DistanceToHead, 0.01f);
    }

    [Fact]
    public void ABarrierDoesNotPullTheCameraIn()
    {
        _view.World.Fill(15, TestWorld.Floor, 18, 25, TestWorld.Floor + 5, 18, new DataBlock(BlockId.Barrier));
        _view.Become(new NetworkMsgPlayerAppearancePlayer());

        // The camera keeps its full distance of 5, as if nothing were there.
        Assert.Equal(5, DistanceToHead, 0.01f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void InATunnelNoCornerOfTheViewIsInAWall(bool isDisguised)
    {
        // The stone is hollowed into a passage one block wide and 15 long. It is two blocks high
        // for a normal player and one for a player disguised as a block.
        var ceiling = TestWorld.Floor + (isDisguised ? 1 : 2);
        _view.World.Fill(19, TestWorld.Floor, 12, 21, ceiling, 28, new DataBlock(BlockId.Stone));
        _view.World.Fill(20, TestWorld.Floor, 13, 20, ceiling - 1, 27, DataBlock.empty);
        _view.Player.appearance = isDisguised
            ? new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Stone }
            : new NetworkMsgPlayerAppearancePlayer();
        _view.Become(_view.Player.appearance);
        var camera = _view.Camera.GameObject.GetComponent<Camera>()!;
        Vector2[] corners = [Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One];

        for (var frame = 0; frame < 360; frame++)
        {
            // The yaw turns one degree a frame while the pitch swings up to 80 degrees either way
            // about every 44 frames, so many combinations are met.
            _view.Player.headDirection = new Vector2(80 * MathF.Sin(frame / 7f), frame);
            _view.Step();
            foreach (var way in corners.Select(corner => camera.ViewportToRay(corner).Direction))
            {
                // Finds the corner of the near plane. Dividing by the cosine of the angle to the
                // view direction stretches the slanted ray until it reaches that plane.
                var corner = _view.Camera.Position + way * camera.Near / Vector3.Dot(way, _view.Camera.Forward);
                Assert.True(_view.World.Map.GetBlock(Vector3i.Floor(corner)).isEmpty, $"{corner} in frame {frame}");
            }
        }
    }

    [Theory]
    [InlineData(AngleOfView.FromBack)]
    [InlineData(AngleOfView.FromFront)]
    public void TheOrbitNeitherFlipsNorDrifts(AngleOfView view)
    {
        _view.Become(new NetworkMsgPlayerAppearancePlayer(), view);
        var camera = _view.Camera.GameObject.GetComponent<Camera>()!;
        var first = _view.Camera.Position;
        for (var frame = 0; frame <= 360; frame++)
        {
            var before = _view.Camera.Up;
            // At frame 360 both the yaw and the sine are back where they began, so the camera must
            // be back at its first position too.
            _view.Player.headDirection = new Vector2(80 * MathF.Sin(float.DegreesToRadians(frame)), frame);
            _view.Step();
            // A dot product of 0.99 allows the up direction to turn by about 8 degrees a frame. A
            // flip would make it negative.
            Assert.True(Vector3.Dot(before, _view.Camera.Up) > 0.99f, $"flipped in frame {frame}");
            var head = camera.WorldToViewport(_view.Player.rotationPitch.Position);
            Assert.Equal(0, Vector2.Distance(new Vector2(0.5f), head.AsVector2()), 0.002f);
        }

        Assert.Equal(0, Vector3.Distance(first, _view.Camera.Position), 0.001f);
    }

    [Fact]
    public void TheViewTurnsInTheFrameOfTheInputAndStopsAtEightyDegrees()
    {
        // Input is turned into degrees by a factor that depends on the field of view, so 10 /
        // perUnit asks for 10 degrees.
        var perUnit = PlayerLookArround.DegreesPerUnit(_view.Player.rig.mcController.mcFov);
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_X, 10 / perUnit);
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_Y, 10 / perUnit);
        _view.Step();
        Assert.Equal(10, _view.Camera.Euler.Y, 0.2f);
        // 355 is 5 degrees upwards: the same input turns the view half as far vertically as
        // horizontally.
        Assert.Equal(355, _view.Camera.Euler.X, 0.2f);

        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_Y, 1000);
        _view.Step();
        // 280 is 360 - 80, the upper limit, however large the input.
        Assert.Equal(280, _view.Player.headDirection.X, 0.01f);
    }

    [Fact]
    public void AHardFallNodsTheViewWhichComesBack()
    {
        _view.Player.rig.ShowFall(withDamage: true);
        _view.Run(0.05);
        // Looking up lowers the angle, so this positive one is a nod downwards.
        Assert.InRange(_view.Camera.Euler.X, 18, 20.1f);

        _view.Run(2);
        Assert.Equal(1, _view.Camera.Forward.Z, 0.0001f);
    }

    [Theory]
    [InlineData(AngleOfView.FirstPerson)]
    [InlineData(AngleOfView.FromBack)]
    public void TheCameraGlidesUpAStep(AngleOfView view)
    {
        _view.World.Fill(15, TestWorld.Floor, 22, 25, TestWorld.Floor, 35, new DataBlock(44));
        _view.Become(new NetworkMsgPlayerAppearancePlayer(), view);
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_V, 1);
        var first = _view.Camera.Position.Y;
        for (var frame = 0; frame < 90; frame++)
        {
            var before = _view.Camera.Position.Y;
            _view.Step();
            // The climb of half a block must be spread over at least five frames, since the camera
            // may rise by 0.1 at most in each. A tiny dip is tolerated.
            Assert.InRange(_view.Camera.Position.Y - before, -0.002f, 0.1f);
        }

        Assert.Equal(0.5f, _view.Camera.Position.Y - first, 0.01f);
    }
}
