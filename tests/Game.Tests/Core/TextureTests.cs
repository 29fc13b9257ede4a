/*
 * Checks reading, cropping and scaling on small generated images, where null stands for damaged
 * bytes, a missing file, an image over the limit or a crop beyond the edge.
 */
namespace Quorvanel.Game.Tests;

public sealed class TextureTests
{
    [Fact]
    public void ImagesAreReadUnlessTheyAreDamagedOrTooLarge()
    {
        var large = Images.EncodePng(VETexture.CreateTexture(256, 16, VEColors.red));

        Assert.Equal((256, 16), VETexture.TextureFromBytes(large) is { } image ? (image.Width, image.Height) : default);
        Assert.Null(VETexture.TextureFromBytes(large, limitSize: true));
        // Without its first 30 bytes the PNG lacks its signature and most of its header chunk.
        Assert.Null(VETexture.TextureFromBytes(large.AsSpan(30).ToArray()));
        Assert.Null(VETexture.TextureFromBytes([]));
        Assert.Null(VETexture.TextureFromFile("there is no such file.png"));
    }

    [Fact]
    public void APartOfAnImageKeepsItsPixels()
    {
        var image = VETexture.CreateTexture(16, 16);
        VETexture.SetPixelsWithRatio(image, 2, 4, 4, 2, 2, VETexture.CreateTexture(4, 4, VEColors.red).Pixels);

        // The red block fills pixels 8 to 11 on both axes, so 7.5 has to become 8 and the width of
        // 3.2 has to become 4.
        var part = TextureUtility.Crop(image, new Rect(7.5f, 8, 3.2f, 4))!;

        Assert.Equal((4, 4), (part.Width, part.Height));
        Assert.All(part.Pixels.ToArray(), pixel => Assert.Equal((Color32)VEColors.red, pixel));
        Assert.Null(TextureUtility.Crop(image, new Rect(10, 0, 7, 1)));
        Assert.Equal((Color32)VEColors.red, TextureUtility.Scale(part, 9, 1)![8, 0]);
    }
}
