using System.Globalization;

namespace Quorvanel.Engine;

/// <summary>The caret and the selection of a text that is being typed, and the effects of keys on them.</summary>
internal sealed class TextEditor
{
    public int Caret { get; private set; }

    /// <summary>The position where the selection began; it extends from here to the caret.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);
    public int End => Math.Max(Caret, Anchor);

    public void Select(int from, int to) => (Anchor, Caret) = (from, to);

    /// <summary>Selects the word around the caret.</summary>
    public void SelectWord(string text)
    {
        var (start, end) = (Caret, Caret);
        while (start > 0 && !char.IsWhiteSpace(text[start - 1]))
            start--;
        while (end < text.Length && !char.IsWhiteSpace(text[end]))
            end++;
        Select(start, end);
    }

    public void MoveTo(int index, bool isSelecting)
    {
        Caret = index;
        if (!isSelecting)
            Anchor = index;
    }

    public void Clamp(int length) => (Caret, Anchor) = (Math.Min(Caret, length), Math.Min(Anchor, length));

    /// <summary>Handles a key press. Returns the text that replaces the selection; null if the text does not change.</summary>
    /// <param name="isSecret">Whether the text is a password, which must not be copied to the clipboard.</param>
    public string? HandleKey(KeyPress press, string text, bool isSecret)
    {
        if (press.Key == Key.None)
            return press.Text;
        var (isSelecting, isCommand) = (press.IsShift, press.IsCommand);
        switch (press.Key)
        {
            case Key.Left when Start != End && !isSelecting:
                MoveTo(Start, false);
                return null;
            case Key.Right when Start != End && !isSelecting:
                MoveTo(End, false);
                return null;
            case Key.Left:
                MoveTo(isCommand ? WordBefore(text, Caret) : Before(text, Caret), isSelecting);
                return null;
            case Key.Right:
                MoveTo(isCommand ? WordAfter(text, Caret) : After(text, Caret), isSelecting);
                return null;
            case Key.Home or Key.Up:
                MoveTo(0, isSelecting);
                return null;
            case Key.End or Key.Down:
                MoveTo(text.Length, isSelecting);
                return null;
            case Key.Backspace when Start == End:
                Anchor = isCommand ? WordBefore(text, Caret) : Before(text, Caret);
                return "";
            case Key.Delete when Start == End:
                Anchor = isCommand ? WordAfter(text, Caret) : After(text, Caret);
                return "";
            case Key.Backspace or Key.Delete:
                return "";
            case Key.Return or Key.KeypadEnter:
                return "\n";
            case Key.A when isCommand:
                Select(0, text.Length);
                return null;
            case Key.C when isCommand && Start != End && !isSecret:
                Window.Main.Clipboard = text[Start..End];
                return null;
            case Key.X when isCommand && Start != End && !isSecret:
                Window.Main.Clipboard = text[Start..End];
                return "";
            case Key.V when isCommand:
                return Window.Main.Clipboard;
            default:
                return null;
        }
    }

    /// <summary>
    /// Returns the start of the next letter. One that consists of several characters, such as an emoji with a skin tone,
    /// counts as one.
    /// </summary>
    public static int After(string text, int at) => at + StringInfo.GetNextTextElementLength(text, at);

    private static int Before(string text, int at)
    {
        var before = 0;
        for (var next = 0; next < at; next = After(text, next))
            before = next;
        return before;
    }

    private static int WordBefore(string text, int at)
    {
        while (at > 0 && char.IsWhiteSpace(text[at - 1]))
            at--;
        while (at > 0 && !char.IsWhiteSpace(text[at - 1]))
            at--;
        return at;
    }

    private static int WordAfter(string text, int at)
    {
        while (at < text.Length && !char.IsWhiteSpace(text[at]))
            at++;
        while (at < text.Length && char.IsWhiteSpace(text[at]))
            at++;
        return at;
    }
}
