/*
 * Checks where a painting may hang and which cells it takes up. BuildWall puts stone behind the
 * aimed cell, Place tries to hang a painting from album 0 there, and the result is its box or null
 * if it has no place.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PaintingTests : IDisposable
{
    private const int Small = 0, TwoByTwo = 14, FourByFour = 23;

    /// <summary>
    /// The free cell in front of the wall, not a cell of the wall itself.
    /// </summary>
    private static readonly Vector3i _aimed = new(10, 5, 7);

    private readonly GameScene _scene = new();
    private readonly Map _map = new();

    public PaintingTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// The painting is 4 by 4 and a sixteenth of a cell thick. For the normal (0, 0, 1) the wall is
    /// at z 6, so it fills x 9 to 13 and z 7 to 7.0625.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 9, 7, 13, 7.0625f)]
    [InlineData(0, -1, 8, 7.9375f, 12, 8)]
    [InlineData(1, 0, 10, 5, 10.0625f, 9)]
    [InlineData(-1, 0, 10.9375f, 6, 11, 10)]
    public void ALargePaintingLiesAgainstTheWallAroundTheAimedCell(int x, int z, float minX, float minZ, float maxX, float maxZ)
    {
        var normal = new Vector3i(x, 0, z);
        BuildWall(normal);

        var painting = Place(FourByFour, normal)!;

        Assert.Equal((new Vector3(minX, 4, minZ), new Vector3(maxX, 8, maxZ)), (painting.min, painting.max));
        Assert.True(painting.Covers(_aimed));
    }

    [Fact]
    public void APaintingMovesDownWhenTheCellAboveIsTaken()
    {
        BuildWall(Vector3i.forward);
        // With y 6 taken, two rows that include the aimed y 5 can only be 4 and 5.
        _map.SetBlock(_aimed + Vector3i.up, new DataBlock(1));

        var painting = Place(TwoByTwo, Vector3i.forward)!;

        Assert.Equal((new Vector3i(10, 4, 7), new Vector3i(11, 5, 7)), (painting.blockMin, painting.blockMax));
    }

    [Fact]
    public void TheLightOfItsHolderLeavesThePaintingsOnTheWallsAlone()
    {
        var hand = VEPersistent.instance.CreateChild("Hand");
        var painting = ItemAlbumsManager.GetItemPainting(0, TwoByTwo)!;
        var onWalls = painting.itemAlbum.material.Color;
        painting.ShowInHandFpv(hand);
        // Darkening the held model must not touch the album's own material, which the paintings on
        // walls use.
        VELightMap.LightMapModels(hand, 0.2f);
        Assert.Equal(onWalls, painting.itemAlbum.material.Color);
    }

    [Theory]
    [InlineData(BlockId.Air)]
    [InlineData(BlockId.Decoration)]
    [InlineData(38)]
    public void APaintingNeedsASolidWall(byte behind)
    {
        _map.SetBlock(_aimed + Vector3i.back, new DataBlock(behind));
        // Solid ground below makes sure that the upward normal is refused for its direction and
        // not for want of support.
        _map.SetBlock(_aimed + Vector3i.down, new DataBlock(1));

        Assert.Null(Place(Small, Vector3i.forward));
        Assert.Null(Place(Small, Vector3i.up));
    }

    private ChunkDecorationPainting? Place(int id, Vector3i normal) =>
        ItemAlbumsManager.GetItemPainting(0, id)!.PlacePainting(_map, _aimed, normal);

    /// <summary>
    /// Expects a horizontal normal of length 1; swapping its x and z gives the direction along the
    /// wall. The 9 by 9 cells are enough for a painting of 4 by 4 wherever it is shifted around the
    /// aimed cell.
    /// </summary>
    private void BuildWall(Vector3i normal)
    {
        for (var along = -4; along <= 4; along++)
        {
            for (var up = -4; up <= 4; up++)
                _map.SetBlock(_aimed - normal + new Vector3i(normal.z * along, up, normal.x * along), new DataBlock(1));
        }
    }
}
