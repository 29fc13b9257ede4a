/*
 * Checks that images encoded as PNG come back unchanged, that arrays are reused for their pixels,
 * and that unusable data is refused. The images are made here and encoded first, so no test needs
 * an image file.
 */
namespace Quorvanel.Engine.Tests;

public class ImagesTests
{
    [Fact]
    public async Task AnEncodedImageIsDecodedWhenItsPixelsAreNeeded()
    {
        Color32[] pixels = [.. Enumerable.Range(1, 6).Select(number => new Color32((byte)number, 0, 0, 255))];

        var later = Images.DecodeLater(Images.EncodePng(new Texture(3, 2, pixels)))!;

        Assert.Equal((3, 2), (later.Width, later.Height));
        // An array of the wrong length cannot be filled, so a new one comes back.
        Assert.Equal(pixels, await later.CopyPixelsAsync([]));
        Assert.Equal(pixels, later.Pixels.ToArray());
        Assert.Null(Images.DecodeLater([1, 2, 3]));
    }

    [Fact]
    public async Task ImagesOfOneSizeAreCopiedIntoTheSameArray()
    {
        var array = new Color32[6];
        foreach (byte red in new byte[] { 1, 2 })
        {
            Color32[] pixels = [.. Enumerable.Repeat(new Color32(red, 0, 0, 255), 6)];
            var image = new Texture(3, 2, pixels);

            Assert.Same(array, await Images.DecodeLater(Images.EncodePng(image))!.CopyPixelsAsync(array));
            Assert.Equal(pixels, array);
            // Clearing the array proves that the second copy really writes to it.
            Array.Clear(array);
            Assert.Same(array, await image.CopyPixelsAsync(array));
            Assert.Equal(pixels, array);
        }
        // The array still holds the last red, which the pixels of a blank texture must overwrite.
        Assert.Equal(new Color32[6], await new Texture(3, 2).CopyPixelsAsync(array));
    }

    /// <summary>
    /// The limit itself is allowed: 4096 pixels pass at 4096 but not at 4095.
    /// </summary>
    [Theory]
    [InlineData(64 * 64, 1, true)]
    [InlineData(64 * 64 - 1, 1, false)]
    [InlineData(64 * 64, 0.5, false)]
    public void DamagedAndTooLargeImagesCannotBeDecoded(int maxPixels, double part, bool canDecode)
    {
        var image = new Texture(64, 64);
        // Random pixels hardly compress, so half of the bytes ends within the pixel data.
        new Random(1).NextBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(image.Pixels));
        var bytes = Images.EncodePng(image);

        Assert.Equal(canDecode, Images.CanDecode(bytes.AsSpan(0, (int)(bytes.Length * part)), maxPixels));
    }
}
