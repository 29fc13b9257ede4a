/*
 * Checks the software renderer on scenes of 40 by 40 pixels, reading single pixels of the result.
 * Look renders loose faces from a camera at the origin that looks along z, while the shadow test
 * renders blocks of a Site with its own view. A view matrix leads straight to pixel coordinates,
 * with y growing downwards, and pixels that no face covers stay transparent.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content.Tests;

public class RasteriserTests
{
    private const int Size = 40;

    /// <summary>
    /// The light comes from straight above, so something overhead casts its shadow directly below
    /// itself.
    /// </summary>
    private static readonly Lighting _noon = new(Vector3.UnitY, new Vector3(0.5f), new Vector3(0.5f));
    private static readonly FaceTexture
        _red = Plain(SKColors.Red), _blue = Plain(SKColors.Blue), _glass = Plain(SKColors.Blue.WithAlpha(128));

    /// <summary>The camera looks at a red wall, with a smaller pane in front of it or behind it.</summary>
    [Theory]
    [InlineData(3, false, 0, 112)]
    [InlineData(7, false, 112, 0)]
    [InlineData(3, true, 56, 56)]
    public void TheNearerFaceHidesTheOther(float distance, bool isGlass, int red, int blue)
    {
        // The pane comes first in the list in each case, so depth has to decide and not the order.
        // The glass in particular must be blended after the wall that is listed behind it.
        var image = Look([Pane(distance, 1, isGlass ? _glass : _blue), Pane(5, 2, _red)]);

        var middle = image[Size / 2, Size / 2];
        // Lighting dims the full colour to about 112. Glass with alpha 128 lets half of the red
        // through and adds half of its own blue, which gives 56 each.
        Assert.InRange(middle.Red, red - 2, red + 2);
        Assert.InRange(middle.Blue, blue - 2, blue + 2);
        // At distance 5 the view reaches about 2.9 to each side, but the wall just 2, so the
        // corner stays empty.
        Assert.Equal(0, image[0, 0].Alpha);
    }

    [Fact]
    public void AFloorShowsThoughItReachesBehindTheViewer()
    {
        // The floor lies one unit below the camera and runs from z = 50 to z = -50. Its corners
        // behind the viewer cannot be projected, so the face has to be clipped first.
        var image = Look([new(new(50, -1, 50), new(-100, 0, 0), new(0, 0, -100), _red, Vector2.Zero, Vector2.One)]);

        Assert.Equal((0, 255), (image[Size / 2, 2].Alpha, image[Size / 2, Size - 2].Alpha));
    }

    [Fact]
    public void AThingShadesTheGroundBelowIt()
    {
        // A floor of snow has its surface at y = 1, and a slab of 3 by 3 blocks floats above its
        // middle. The camera at height 4 looks in beneath the slab.
        var site = new Site(9, 6, 9).Fill(0, 0, 0, 8, 0, 8, Blocks.SnowBlock).Fill(3, 5, 3, 5, 5, 5, Blocks.SnowBlock);
        var view = Views.Perspective(new(4.5f, 4, 0), new(4.5f, 1, 4.5f), 90, Size, Size);
        var image = Rasteriser.Render(SiteFaces.Plain.Of(site), _noon, view, Size, Size);

        Assert.True(Brightness(new(4.5f, 1, 4.5f)) < Brightness(new(1.5f, 1, 4.5f)) * 0.6f);

        float Brightness(Vector3 place)
        {
            // Dividing by W completes the perspective and gives the pixel in which the place
            // appears.
            var at = Vector4.Transform(new Vector4(place, 1), view);
            return image[(int)(at.X / at.W), (int)(at.Y / at.W)].Green;
        }
    }

    private static Pixels Look(TexturedFace[] faces) =>
        Rasteriser.Render(faces, _noon, Views.Perspective(Vector3.Zero, Vector3.UnitZ, 60, Size, Size), Size, Size);

    /// <summary>Returns an upright square that faces the camera.</summary>
    private static TexturedFace Pane(float distance, float half, FaceTexture texture) => new(
        new(-half, -half, distance), new(2 * half, 0, 0), new(0, 2 * half, 0), texture, Vector2.Zero, Vector2.One);

    /// <summary>
    /// With a single texel, the colour is the same at each texture coordinate.
    /// </summary>
    private static FaceTexture Plain(SKColor color) => new(Pixels.Draw(1, 1, canvas => canvas.Clear(color)));
}
