/*
 * Checks when a box may be skipped because the depth of the last frame hides it. Begin sets the
 * view, Remember stores the depth drawn with it, and the next Begin sets the moved camera from
 * which Hides then judges. The order matters, since the depth belongs to the view of the Begin
 * before it.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class OcclusionTests
{
    private const int Width = 320, Height = 180;

    /// <summary>In the last frame, a wall ten blocks ahead covered the left half of the view.</summary>
    [Theory]
    [InlineData(-12, 40, 0, 0, true)]
    [InlineData(12, 40, 0, 0, false)]
    [InlineData(-0.5f, 40, 0, 0, false)]
    [InlineData(-3, 8, 0, 0, false)]
    [InlineData(-12, 40, 0.1f, 0, true)]
    [InlineData(-12, 40, 5, 0, false)]
    [InlineData(-60, 40, 0, -40, false)]
    [InlineData(12, 120, 0, 0, true)]
    public void ABoxIsHiddenOnlyWhileNothingCanHaveUncoveredIt(float x, float z, float step, float turn, bool isHidden)
    {
        CleanSlate.Make();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Far = 100;
        var wall = Vector4.Transform(new Vector3(0, 0, 10), camera.Projection);
        // Dividing by W gives a depth from -1 to 1, which is spread over the whole range of uint,
        // with the far plane at its maximum.
        var wallDepth = (uint)((wall.Z / wall.W + 1.0) / 2 * uint.MaxValue);
        var occlusion = new Occlusion();
        occlusion.Begin(ViewOf(camera));
        var depth = Enumerable.Range(0, Width * Height).Select(i => i % Width < Width / 2 ? wallDepth : uint.MaxValue);
        occlusion.Remember([.. depth], Width);

        camera.Transform.Position = new Vector3(step, 0, 0);
        camera.Transform.Euler = new Vector3(0, turn, 0);
        occlusion.Begin(ViewOf(camera));

        // A box at z = 8 stands before the wall, one at x = -0.5 reaches past its edge, and one at
        // z = 120 is beyond Far, so it is hidden without any wall.
        Assert.Equal(isHidden, occlusion.Hides(new Bounds(new Vector3(x - 1, -1, z - 1), new Vector3(x + 1, 1, z + 1))));
    }

    private static CameraView ViewOf(Camera camera) =>
        new(null, Rect.One, Clear.Sky, default, camera.View, camera.Projection, camera.Transform.Position, camera.Far);
}
