using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content.Tests;

public sealed class ArmorTests
{
    /// <summary>The number of faces of a box of armour: an outer and an inner one on each of its six sides.</summary>
    private const int SlabFaces = 12;

    [Fact]
    public void AClosedSuitHasNoWalls()
    {
        var texture = Pixels.Draw(128, 32, canvas => canvas.Clear(SKColors.Gray));
        Assert.Equal(SlabFaces, new VEArmorBuilder(texture).CreateLegMesh().Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ASingleTexelOfTheFaceIsACubeThatLooksAlongZ(int scale)
    {
        var walls = WallsOfHelmet(scale, (9 * scale, 9 * scale));

        Assert.Equal(4, walls.Count);
        var half = 0.5f / scale;
        var center = walls.Aggregate(Vector3.Zero, (sum, wall) => sum + wall.Middle) / 4;
        Assert.Equal(new Vector3(3 - half, 3 - half, 4 - half), center);
    }

    /// <summary>The texels of each pair touch at an edge of the box, though they lie apart in the texture.</summary>
    [Theory]
    [InlineData(31, 10, 0, 10)]
    [InlineData(2, 8, 8, 2)]
    [InlineData(25, 8, 14, 0)]
    [InlineData(10, 15, 18, 7)]
    [InlineData(17, 15, 23, 6)]
    public void TexelsThatMeetAroundACornerNeedNoWallsThere(int x, int y, int otherX, int otherY) =>
        Assert.Equal(4, WallsOfHelmet(1, (x, y), (otherX, otherY)).Count);

    /// <param name="opaque">The positions of the opaque texels, counted from the top left.</param>
    private static List<TexturedFace> WallsOfHelmet(int scale, params (int X, int Y)[] opaque)
    {
        var texture = new Pixels(128 * scale, 32 * scale);
        foreach (var (x, y) in opaque)
            texture[x, y] = SKColors.Gray;
        return new VEArmorBuilder(texture).CreateHelmentMesh().FindAll(face => face.From == face.To);
    }
}
