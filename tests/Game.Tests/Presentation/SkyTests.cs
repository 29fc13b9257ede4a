/*
 * Checks the sky against the clock of the room: the light, the circling body, the clouds and the
 * lens flare. Each test shows a sky by its number on a small map, lets the scene run briefly and
 * reads the shared managers. RoomTime is a function, so a test can move the clock while the sky is
 * shown.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SkyTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly MapMeta _map = new("HM", "Small") { maxBlock = new Vector3i(40, 20, 40) };

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// A cycle takes 360 seconds, one degree for each, on a circle of radius 256. At 36 seconds x
    /// is 256 * cos 36° = 207.1 and y is 150.5. Just after 216 the body jumps to the opposite side
    /// and the night begins. A thousand whole cycles change nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0.2f, 256, 0, true)]
    [InlineData(36, 0.85f, 207.1f, 150.5f, true)]
    [InlineData(90 + 360 * 1000, 0.85f, 0, 256, true)]
    [InlineData(198, 0.525f, -243.5f, -79.1f, true)]
    [InlineData(215.99, 0.2f, -207.1f, -150.5f, true)]
    [InlineData(216.01, 0.2f, 207.1f, 150.5f, false)]
    public void TheDayFollowsTheClockOfTheRoom(double seconds, float ambient, float x, float y, bool isSunShown)
    {
        var sky = SkysManager.Instance;
        // The sky is shown at another time than the one checked, so the values must come from
        // following the clock.
        sky.RoomTime = () => 10;
        sky.ShowSkyBox(3, _map);

        sky.RoomTime = () => seconds;
        _scene.Run(0.05);

        Assert.Equal(ambient, Rendering.Ambient.R, 0.001f);
        Assert.True(Vector3.Distance(new Vector3(x, y, -64), sky.CirclingBody!.Position) < 0.2f);
        Assert.Equal(isSunShown, sky.Clouds.active);
        Assert.Equal(isSunShown, VELights.Instance.EnableLensFlare);
    }

    [Theory]
    [InlineData(0, 0.85f, true)]
    [InlineData(2, 0.2f, false)]
    public void ASkyThatStandsStillEndsTheCycle(int mode, float ambient, bool isDay)
    {
        var sky = SkysManager.Instance;
        sky.RoomTime = () => 18;
        // The cycle is started first, so that the second call has something to end.
        sky.ShowSkyBox(3, _map);

        sky.ShowSkyBox(mode, _map);
        _scene.Run(0.05);

        Assert.Equal(ambient, Rendering.Ambient.R, 0.001f);
        Assert.Null(sky.CirclingBody);
        Assert.Equal(isDay, sky.Clouds.active);
        Assert.Equal(isDay ? 0 : 1, Rendering.Atmosphere.Darkness);
        Assert.True(VELights.Instance.ToSun.X < -0.9f);
    }

    [Fact]
    public void CloudsDriftAndStayOverTheMap()
    {
        SkysManager.Instance.ShowSkyBox(1, _map);
        var tiles = SkysManager.Instance.Clouds.Tiles;
        var start = tiles[3].Position;

        // Time passes for about one and a half tiles of clouds.
        Time.Scale = CloudLayer.TileSize * 1.5f / 2.4f;
        _scene.Run(1);

        Assert.Equal(145, start.Y);
        Assert.True(tiles[3].Position.X < tiles[0].Position.X);
        // The middle of the map is at 20, half of its width of 40. All tiles must stay within a
        // span of four tiles around it.
        Assert.All(tiles, tile => Assert.InRange(tile.Position.X - 20, -1.5f * CloudLayer.TileSize, 2.5f * CloudLayer.TileSize));
    }
}
