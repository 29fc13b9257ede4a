/*
 * Tests how Label measures, breaks, shrinks and draws text, and how Markup.Strip removes marks.
 * Widths are mostly not written as fixed numbers: a first label is measured through PrintedSize
 * and the next one is sized as a share of it, which keeps the tests independent of the font's
 * exact widths. Sizes and line counts are read straight after a label is set up, whereas growth
 * and the mesh are read after the loop has run.
 */
namespace Quorvanel.Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly WidgetScreen _screen = new();

    public void Dispose() => _screen.Dispose();

    /// <summary>
    /// A bracket counts as a mark only if it is complete and known: six hex digits form a colour,
    /// while five digits, empty brackets or a missing end stay as text.
    /// </summary>
    [Theory]
    [InlineData("[FF5555]red[-] plain", "red plain")]
    [InlineData("[b]bold [i]both[/i][/b]", "bold both")]
    [InlineData("[not a mark] [12345] []", "[not a mark] [12345] []")]
    [InlineData("open [FF5555", "open [FF5555")]
    public void MarkupIsNotShownAsText(string marked, string text) => Assert.Equal(text, Markup.Strip(marked));

    [Fact]
    public void MarkupTakesNoRoom()
    {
        var plain = _screen.AddLabel("Hello", 500, 30);
        var marked = _screen.AddLabel("[FF5555]He[-]llo", 500, 30);

        Assert.Equal(plain.PrintedSize, marked.PrintedSize);
    }

    [Fact]
    public void LongTextsBreakAtSpacesAndOnlyThenWithinWords()
    {
        var word = _screen.AddLabel("Hello", 500, 30).PrintedSize.X;

        // Room for one and a half words forces a break at the space. Without a space, room for 1.2
        // words forces one inside the text.
        Assert.Equal(2, _screen.AddLabel("Hello Hello", (int)(word * 1.5f), 100).LineCount);
        Assert.Equal(2, _screen.AddLabel("Hello\nHello", 500, 100).LineCount);
        Assert.Equal(2, _screen.AddLabel("HelloHello", (int)(word * 1.2f), 100).LineCount);
    }

    /// <summary>
    /// A line must not begin with the full stop, so the letter before it moves down too, although
    /// three would fit. Korean breaks at its spaces, not between syllables.
    /// </summary>
    [Theory]
    [InlineData("日本語日本語", "日本語", "日本語")]
    [InlineData("日本語。日本", "日本語", "日本")]
    [InlineData("한국 한국어", "한국 한", "한국")]
    public void LinesOfTheFarEastEndWhereTheirReadersExpectIt(string text, string room, string firstLine)
    {
        // The width is that of the measured sample; the 2 extra units make up for the fraction
        // that the cast drops.
        var label = _screen.AddLabel(text, (int)_screen.AddLabel(room, 500, 30).PrintedSize.X + 2, 30);
        label.Fit = TextFit.Cut;

        Assert.Equal(firstLine, text[..label.ShownLength]);
    }

    [Theory]
    [InlineData(TextFit.Shrink)]
    [InlineData(TextFit.Cut)]
    [InlineData(TextFit.Dots)]
    public void ATextFitsIntoItsLabel(TextFit fit)
    {
        var label = _screen.AddLabel("A text that is a little too long", 200, 30);
        label.MaxLines = 1;
        label.Fit = fit;

        // The lower bound makes sure that a good part of the text is left, as an empty label would
        // fit as well.
        Assert.InRange(label.PrintedSize.X, 100, 200.5f);
    }

    [Fact]
    public void AWordThatIsALittleTooLongShrinksRatherThanBreaks()
    {
        var width = _screen.AddLabel("Sledgehammer", 500, 60).PrintedSize.X;
        // A lack of 20 percent is met by smaller letters: from size 20 to between 14 and 16, still
        // on one line.
        var label = _screen.AddLabel("Sledgehammer", (int)(width * 0.8f), 60);

        Assert.Equal(1, label.LineCount);
        Assert.InRange(label.WrittenSize, label.FontSize * 0.7f, label.FontSize * 0.8f);
    }

    [Fact]
    public void ALabelCanGrowWithItsText()
    {
        // The height of 10 is too small for a line of size 20, so the label has to grow even for
        // its first text.
        var label = _screen.AddLabel("One line", 200, 10);
        label.Fit = TextFit.Grow;
        _screen.Run(0.1);
        var line = label.Height;
        label.Text = "One line\nand two more\nlines";
        _screen.Run(0.1);

        Assert.InRange(line, 20, 30);
        Assert.InRange(label.Height, line * 3 - 2, line * 3 + 2);
    }

    [Fact]
    public void TextsStayReadableWhenTheRoomForLettersWasUsedUp()
    {
        var label = _screen.AddLabel("HH", 200, 30);
        _screen.Run(0.1);
        // Blank images are added until the page's version changes, which makes the places of the
        // letters drawn earlier invalid. The images are fully transparent, so ink found later must
        // come from letters.
        for (var version = GlyphPage.Version; version == GlyphPage.Version;)
            GlyphPage.Add(new Color32[1000 * 1000], 1000, 1000);
        _screen.Run(0.1);

        var letters = label.Mesh.Vertices;
        // Two letters have four corners each. Corners 0 and 2 lie opposite each other and bound
        // the first letter, in pixels of the page.
        Assert.Equal(8, letters.Length);
        var (lower, upper) = (letters[0].Uv, letters[2].Uv);
        // The integer division by 255 below counts only fully opaque pixels.
        var ink = 0;
        for (var y = (int)lower.Y; y < upper.Y; y++)
        {
            for (var x = (int)lower.X; x < upper.X; x++)
                ink += GlyphPage.Texture[x, y].A / 255;
        }
        Assert.True(ink > 10);
    }

    [Fact]
    public void EveryLetterOfATextHasAPlaceOfItsOwn()
    {
        var label = _screen.AddLabel("Some words 日本 in\nseveral lines", 120, 200);
        for (var i = 0; i < label.Text.Length; i++)
        {
            // A space at which a line was broken is not drawn.
            if (label.Text[i] is ' ' or '\n')
                continue;
            // The point lies half a unit right of the caret and 3 above it, so it falls inside the
            // letter and not on the border to its neighbour.
            Assert.Equal(i, label.IndexAt(label.CaretAt(i) + new System.Numerics.Vector2(0.5f, 3)));
        }
    }
}
