/*
 * Flies the plane over a map of 243 by 243 blocks and checks its turns and how it holds or drops a
 * passenger. The constructor places the plane in the middle, and Ride seats a new local player
 * relative to that middle. The tests then let scene time pass and read the positions.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlaneTests : IDisposable
{
    /// <summary>
    /// The corners 0 and 242 are both part of the map, so it is 243 wide and its middle is 121.5.
    /// </summary>
    private static readonly Vector3 _middle = new(121.5f, SkyrendPlane.PlaneHeight, 121.5f);

    private readonly GameScene _scene = new();
    private readonly SkyrendPlane _plane;

    public PlaneTests()
    {
        Startup.Run();
        _plane = new GameObject("Plane").AddComponent<SkyrendPlane>();
        _plane.InitPlane(Vector3i.zero, new Vector3i(242, 31, 242));
        _plane.Position = _middle;
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ThePlaneTurnsAtTheEdgesOfTheMap()
    {
        _plane.Direction = Vector3.Normalize(new Vector3(1, 0, 0.5f));
        _scene.Run(33);
        Assert.InRange(_plane.Position.X, 238, 243);
        _scene.Run(3);
        // Only the X part is turned round at this edge: about (0.89, 0.45) becomes (-0.89, 0.45).
        Assert.True(_plane.Direction is { X: < -0.8f, Z: > 0.4f }, $"{_plane.Direction}");
        for (var minute = 0; minute < 5; minute++)
        {
            _scene.Run(60);
            // Clamping changes nothing just when the position is inside; equal lower and upper Y
            // also pin the height to 250.
            Assert.Equal(_plane.Position, Vector3.Clamp(_plane.Position, new(0, 250, 0), new(243, 250, 243)));
        }
    }

    [Theory]
    [InlineData(0, -2, 0, -2)]
    [InlineData(9, 30, 2.1f, 5)]
    [InlineData(1, -9, 1, -9)]
    public void PassengersStayOnThePlanesFloor(float x, float z, float heldX, float heldZ)
    {
        var player = Ride(x, z);
        _scene.Run(0.1);
        Assert.True(player.isOnVehicle);
        Assert.Equal(_middle + new Vector3(heldX, 0, heldZ), player.position);
    }

    [Theory]
    [InlineData(0, -12.5f)]
    [InlineData(2.7f, -9)]
    public void APassengerWhoStepsOffTheRampFallsFromThePlanesPosition(float x, float z)
    {
        _plane.Position = new Vector3(40, SkyrendPlane.PlaneHeight, 200);
        var player = Ride(x, z);
        _scene.Run(0.02);
        Assert.True(player is { isOnVehicle: false, isOnParachute: true });
        Assert.True(Vector3.Distance(new Vector3(40 + x, 249, 200 + z), player.position) < 0.2f, $"{player.position}");
    }

    private TestPlayer Ride(float x, float z)
    {
        var player = TestPlayer.Create();
        PlayersManager.localPlayer = player;
        // This stays relative to the middle even if the plane was moved, so a fall that starts
        // near (40, 200) shows that the plane's position was used.
        player.position = _middle + new Vector3(x, -1, z);
        player.isOnVehicle = true;
        _plane.Direction = Vector3.UnitX;
        return player;
    }
}
