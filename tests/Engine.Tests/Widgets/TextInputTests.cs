/*
 * Tests typing, caret movement, selection, the clipboard, filters and focus of TextInput with
 * simulated keys and clicks. The constructor puts one field around the origin, so a click at
 * Vector2.Zero gives it the focus that typing needs. WidgetScreen plays its calls frame by frame,
 * so the order of calls is the order in which the field sees them. Tests then read Value for what
 * was entered, or Label.Text for the part that is displayed.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class TextInputTests : IDisposable
{
    private readonly WidgetScreen _screen = new();
    private readonly TextInput _input;

    public TextInputTests() => _input = AddInput(0);

    public void Dispose() => _screen.Dispose();

    [Fact]
    public void ATextIsTypedWhereTheCaretStands()
    {
        // Left puts the caret before the "o", so "l" gives "hello". Home and Delete leave "ello",
        // "H" makes it "Hello", and End with Backspace takes the last letter.
        _screen.Click(Vector2.Zero);
        _screen.Type("helo");
        _screen.Press(Key.None, Key.Left);
        _screen.Type("l");
        _screen.Press(Key.None, Key.Home, Key.Delete);
        _screen.Type("H");
        _screen.Press(Key.None, Key.End, Key.Backspace);
        Assert.Equal("Hell", _input.Value);

        // Shift with two steps to the left selects "ll", which the typed text replaces.
        _screen.Press(Key.LeftShift, Key.Left, Key.Left);
        _screen.Type("y 👍");
        Assert.Equal("Hey 👍", _input.Value);
        // The emoji takes two chars in a .NET string, yet one Backspace has to remove it whole.
        _screen.Press(Key.None, Key.Backspace);
        Assert.Equal("Hey ", _input.Value);
    }

    [Fact]
    public void TheCaretGoesFromLineToLine()
    {
        // With MaxLines at 0, Return starts a new line; in the one-line field that AddInput builds
        // it ends the typing.
        _input.Label.MaxLines = 0;
        _screen.Click(Vector2.Zero);
        _screen.Type("one");
        _screen.Press(Key.None, Key.Return);
        _screen.Type("two");
        // After the second Return the caret stands on an empty third line, so Up leads to the
        // start of "two".
        _screen.Press(Key.None, Key.Return, Key.Up);
        _screen.Type("1");
        _screen.Press(Key.None, Key.End);
        _screen.Type("!");
        _screen.Press(Key.None, Key.Home, Key.Up);
        _screen.Type("2");
        // Two steps reach the last line from the first. The third has nowhere to go and must leave
        // the caret there.
        _screen.Press(Key.None, Key.Down, Key.Down, Key.Down);
        _screen.Type("3");

        Assert.Equal("2one\n1two!\n3", _input.Value);
    }

    [Fact]
    public void CopiedTextCanBePutElsewhere()
    {
        _input.Value = "one two";
        _screen.Click(Vector2.Zero);
        _screen.Press(Key.LeftCtrl, Key.A, Key.X);
        Assert.Equal("", _input.Value);
        // Pasting twice gives "one twoone two"; Backspace with Ctrl held then removes the whole
        // last word but keeps the space before it.
        _screen.Press(Key.LeftCtrl, Key.V, Key.V, Key.Backspace);
        Assert.Equal("one twoone ", _input.Value);

        // Ctrl is already up again when the frame ends, so the shortcut has to work from the order
        // of the key events. The paste replaces the selected text, since the clipboard still holds
        // "one two".
        _screen.PressBriefly(Key.LeftCtrl, Key.A);
        _screen.PressBriefly(Key.LeftCtrl, Key.V);
        Assert.Equal("one two", _input.Value);
    }

    [Fact]
    public void ThePartAroundTheCaretIsSeenOfALongText()
    {
        _input.Label.Fit = TextFit.Cut;
        // The text starts with an emoji and a skin tone modifier, four chars that count as one
        // letter. The single Delete below must remove them together.
        const string text = "👍🏽 is longer than its place";
        _screen.Click(Vector2.Zero);
        _screen.Type(text);
        // After typing, the caret stands at the end, so the front of the text is what gets left
        // out.
        Assert.EndsWith("its place", _input.Label.Text);
        Assert.True(_input.Label.Text.Length < text.Length);

        // With the caret at the start nothing is dropped from the front, and the label holds the
        // full text again.
        _screen.Press(Key.None, Key.Home);
        Assert.Equal(text, _input.Label.Text);
        _screen.Press(Key.None, Key.Delete);
        Assert.StartsWith(" is", _input.Value);
    }

    [Fact]
    public void TwoQuickClicksSelectAWord()
    {
        _input.Value = "one two three";
        // Both clicks hit the middle of the field, where "two" stands. They follow each other
        // without a pause, so they count as a double click, and the typed "2" replaces the word.
        _screen.Click(Vector2.Zero);
        _screen.Click(Vector2.Zero);
        _screen.Type("2");
        Assert.Equal("one 2 three", _input.Value);
    }

    [Fact]
    public void LettersBeyondTheLimitOrTheFilterAreLeftOut()
    {
        _input.Limit = 5;
        _input.Filter = TextFilters.Integer;
        _screen.Click(Vector2.Zero);
        // The filter drops the "a" and the second minus, which leaves "-89". Two steps left put
        // the caret behind the minus; there "x" and "b" are refused, "1" and "2" go in, and "3"
        // and "4" exceed the limit of 5.
        _screen.Type("-8a-9");
        _screen.Press(Key.None, Key.Left, Key.Left);
        _screen.Type("x");
        _screen.Type("1b234");

        Assert.Equal("-1289", _input.Value);
    }

    [Fact]
    public void ASingleLetterIsWrittenOverEvenByItself()
    {
        var reported = "";
        (_input.Limit, _input.Value) = (1, "7");
        // The handler is attached after Value is set, so only typing is recorded. The typed "7"
        // must be reported although it equals the old value.
        _input.Changed += () => reported += _input.Value;
        _screen.Click(Vector2.Zero);
        _screen.Type("7");
        _screen.Type("8");

        Assert.Equal("78", reported);
    }

    [Fact]
    public void ASecretIsNotCopied()
    {
        (_input.IsSecret, _input.Value, Window.Main.Clipboard) = (true, "secret", "other");
        _screen.Click(Vector2.Zero);
        // Neither copying nor cutting may reach the clipboard, and the cut must not remove the
        // text either.
        _screen.Press(Key.LeftCtrl, Key.A, Key.C, Key.X);

        Assert.Equal(("secret", "other"), (_input.Value, Window.Main.Clipboard));
    }

    [Fact]
    public void NothingIsTypedUnderAPopup()
    {
        _screen.Click(Vector2.Zero);
        // The box covers the field from a higher panel while the field has the focus. That focus
        // must end, and Tab must not bring it back.
        WidgetScreen.AddBox(WidgetScreen.AddPanel(_screen.Root.Transform, 1), new Rect(-500, -300, 1000, 600));
        _screen.Type("a");
        _screen.Press(Key.None, Key.Tab);
        _screen.Type("b");

        Assert.Equal((false, ""), (_input.HasFocus, _input.Value));
    }

    [Fact]
    public void TheFocusGoesOnWithTabAndEndsWithReturnOrAClickElsewhere()
    {
        var other = AddInput(-100);
        var submitted = 0;
        // Submitted is raised whenever the field loses the focus here: once by Tab, once by Return
        // and once by the click elsewhere, which makes 3.
        _input.Submitted += () => submitted++;

        _screen.Press(Key.None, Key.Tab);
        Assert.True(_input.HasFocus);
        _screen.Press(Key.None, Key.Tab);
        Assert.True(other.HasFocus);
        _screen.Press(Key.LeftShift, Key.Tab);
        Assert.True(_input.HasFocus);
        _screen.Press(Key.None, Key.Return);
        Assert.Null(Focus.Current);
        _screen.Click(Vector2.Zero);
        _screen.Click(new Vector2(300, 300));

        Assert.Null(Focus.Current);
        Assert.Equal(3, submitted);
    }

    [Fact]
    public void EscapeEndsTheTypingAndClosesNothingButReturnAlsoConfirms()
    {
        var clicked = new List<Key>();
        foreach (var key in new[] { Key.Escape, Key.Return })
        {
            // Boxes are 4 high and 5 apart per key number, so they do not overlap each other, and
            // at x = 100 they lie outside the field.
            var button = WidgetScreen.AddBox(_screen.Panel, new Rect(100, (int)key * 5, 4, 4)).GameObject.AddComponent<Button>();
            button.Shortcuts = [key];
            button.Clicks.Add(() => clicked.Add(key));
        }

        _screen.Click(Vector2.Zero);
        // The field uses up Escape, so the button with that shortcut stays silent. Return ends the
        // typing too but still reaches its button.
        _screen.Press(Key.None, Key.Escape);
        Assert.Empty(clicked);
        _screen.Click(Vector2.Zero);
        _screen.Press(Key.None, Key.Return);
        Assert.Equal([Key.Return], clicked);
    }

    /// <summary>
    /// Builds a one-line field, 100 by 30, whose middle is at the height y. The label's rectangle
    /// is set again after the change of parent, because it is measured from the parent.
    /// </summary>
    private TextInput AddInput(float y)
    {
        var ground = WidgetScreen.Add<Widget>(_screen.Panel, new Rect(-50, y - 15, 100, 30));
        var label = _screen.AddLabel("", 100, 30);
        label.Transform.SetParent(ground.Transform);
        label.Rect = new Rect(-50, -15, 100, 30);
        label.MaxLines = 1;
        label.Alignment = TextAlignment.Left;
        var input = ground.GameObject.AddComponent<TextInput>();
        input.Use(label);
        return input;
    }
}
