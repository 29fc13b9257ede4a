/*
 * Checks how colours are read from hex digits, computed from hues and written into texts as tags,
 * where [RRGGBB] opens a colour and [-] closes it.
 */
namespace Quorvanel.Game.Tests;

public class VEColorsTests
{
    [Theory]
    [InlineData("[FF5555]", 255, 85, 85, 255)]
    [InlineData("ff555580", 255, 85, 85, 128)]
    [InlineData("[FF55]", 255, 255, 255, 255)]
    [InlineData("G0000Z", 255, 255, 255, 255)]
    [InlineData(null, 255, 255, 255, 255)]
    public void HexDigitsGiveAColorOrWhite(string? hex, byte r, byte g, byte b, byte a) =>
        Assert.Equal(new Color32(r, g, b, a), (Color32)VEColors.HexToColor(hex));

    [Theory]
    [InlineData(0, 1, 0.5f, "FF0000")]
    [InlineData(0.5f, 1, 0.5f, "00FFFF")]
    [InlineData(1, 1, 0.5f, "808080")]
    [InlineData(0.3f, 0.7f, 0, "000000")]
    public void HuesBecomeColors(float hue, float saturation, float lightness, string hex) =>
        Assert.Equal(hex, VEColors.ColorToHex(VEColors.HSL2RGB(hue, saturation, lightness)));

    [Fact]
    public void LettersAreColoredOneByOne()
    {
        // Letter i of n gets the hue i / n, so "b" has 0.5, which is cyan.
        Assert.Equal("[FF0000]a[-][00FFFF]b[-]", VEColors.RainbowText("ab"));
        // The emoji takes two chars but counts as one letter. "b" is therefore at 1 / 2 of the
        // way, and the end colour itself is not reached.
        Assert.Equal("[000000]😀[-][808080]b[-]", VEColors.GradualColorText("😀b", "000000", "FFFFFF"));
        Assert.Equal("[FF0000]a[-]", VEColors.ColorTextIfNeed("[FF0000]a[-]", "00FF00"));
        // A lone bracket is not a tag, so this text still gets its colour.
        Assert.Equal("[00FF00]a][-]", VEColors.ColorTextIfNeed("a]", "00FF00"));
    }

    [Theory]
    [InlineData("[FFFF55]a[770000]b[-][-]", "[FFFF55]a[AC6464]b[-][-]")]
    [InlineData("[000000]a[-] [b]", "[737373]a[-] [b]")]
    public void DarkTextIsLightened(string text, string lightened) => Assert.Equal(lightened, VEColors.LightenText(text));
}
