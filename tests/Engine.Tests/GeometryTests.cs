/*
 * Checks where rays cross upright and turned boxes, and the sign of angles about an axis.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public class GeometryTests
{
    [Theory]
    [InlineData(-3, 0.5f, 1, 3f, 5f)]
    [InlineData(5, 0.5f, -1, 3f, 5f)]
    [InlineData(1, 0.5f, 1, 0f, 1f)]
    [InlineData(-3, 1, 1, 3f, 5f)]
    [InlineData(-3, 1.1f, 1, null, null)]
    [InlineData(3, 0.5f, 1, null, null)]
    public void ARayEntersAndLeavesABox(float x, float y, float direction, float? entry, float? exit)
    {
        // The box reaches from 0 to 2 along x, so a ray from -3 enters after 3 and leaves after 5.
        // One that starts inside enters at 0, and one along the edge, at y = 1, still hits.
        var crossing = new Ray(new(x, y, 0.5f), Vector3.UnitX * direction).Cross(new Bounds(Vector3.Zero, new(2, 1, 1)));

        Assert.Equal((entry, exit), (crossing?.Entry, crossing?.Exit));
    }

    [Fact]
    public void ATurnedBoxIsHitWhereItStands()
    {
        var plank = new OrientedBox(new(0, 0, 5), new(0.1f, 1, 2), Rotation.About(Vector3.UnitY, 45));

        // The plank's middle line passes x = 1 at z = 6, and half its thickness, cut at 45
        // degrees, is 0.1 * √2.
        Assert.Equal(6 - 0.1f * MathF.Sqrt(2), new Ray(Vector3.UnitX, Vector3.UnitZ).Cross(plank)!.Value.Entry, 0.001f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(-135)]
    public void ASignedAngleIsTheTurnAboutItsAxis(float degrees)
    {
        var turned = Vector3.Transform(new Vector3(0, 2, 1), Rotation.About(Vector3.UnitY, degrees));

        Assert.Equal(degrees, Rotation.SignedAngle(new(0, 1, 1), turned, Vector3.UnitY), 0.001f);
    }
}
