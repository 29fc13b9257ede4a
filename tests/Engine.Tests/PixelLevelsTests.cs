/*
 * Checks that transparent pixels neither darken the smaller levels of a texture nor the edges of a
 * smoothed one.
 */
namespace Quorvanel.Engine.Tests;

public class PixelLevelsTests
{
    private static readonly Color32 _clear = new(0, 0, 0, 0);
    private static readonly Color32 _leaf = new(40, 160, 20);

    [Fact]
    public void HalvingMixesOnlyTheColorsThatAreSeen()
    {
        Color32[] pixels =
        [
            _leaf, _clear, _clear, _clear,
            _clear, _clear, new(200, 0, 0), new(100, 0, 0),
        ];

        // One opaque pixel in four gives alpha 255 / 4, rounded to 64, with its color unchanged.
        // Two give 128 and the mean of 200 and 100.
        Assert.Equal([_leaf with { A = 64 }, new Color32(150, 0, 0, 128)], PixelLevels.Halve(pixels, 4, 2));
    }

    [Fact]
    public void SmoothedEdgesHaveNoDarkRim()
    {
        Color32[] pixels =
        [
            _clear, _clear, _clear,
            _leaf, _clear, _clear,
        ];

        var hidden = _leaf with { A = 0 };
        var texture = new Texture(3, 2, pixels) { Filter = TextureFilter.Smooth };
        // Clear pixels beside the leaf, even diagonally, take its color but stay transparent.
        Assert.Equal([hidden, hidden, _clear, _leaf, hidden, _clear], texture.PixelsToDraw());
        Assert.Equal(_clear, pixels[0]);
    }
}
