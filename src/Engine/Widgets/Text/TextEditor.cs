using System.Globalization;

namespace Quorvanel.Engine;

/// <summary>Caret and selection of a text that is being typed, and what keys do to them.</summary>
internal sealed class TextEditor
{
    public int Caret { get; private set; }

    /// <summary>Where the selection began; it goes from here to the caret.</summary>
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

    /// <summary>Does what a key says and answers the new text, or null if it stays as it is.</summary>
    public string? Obey(KeyPress press, string text, bool hasLines)
    {
        if (press.Key == Key.None)
            return Insert(text, hasLines ? press.Text : press.Text.ReplaceLineEndings(" "));
        var (isSelecting, isCommand) = (Input.IsShiftDown, Input.IsCommandDown);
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
                return Insert(text, "");
            case Key.Delete when Start == End:
                Anchor = isCommand ? WordAfter(text, Caret) : After(text, Caret);
                return Insert(text, "");
            case Key.Backspace or Key.Delete:
                return Insert(text, "");
            case Key.Return or Key.KeypadEnter when hasLines:
                return Insert(text, "\n");
            case Key.A when isCommand:
                Select(0, text.Length);
                return null;
            case Key.C when isCommand && Start != End:
                Window.Main.Clipboard = text[Start..End];
                return null;
            case Key.X when isCommand && Start != End:
                Window.Main.Clipboard = text[Start..End];
                return Insert(text, "");
            case Key.V when isCommand:
                var clipboard = Window.Main.Clipboard.ReplaceLineEndings("\n");
                return Insert(text, hasLines ? clipboard : clipboard.Replace('\n', ' '));
            default:
                return null;
        }
    }

    private string Insert(string text, string typed)
    {
        var changed = text[..Start] + typed + text[End..];
        MoveTo(Start + typed.Length, false);
        return changed;
    }

    /// <summary>Where the next letter begins. What is seen as one, such as a face with a skin tone, is one.</summary>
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
