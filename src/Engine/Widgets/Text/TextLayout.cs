using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Breaks a label's text into lines and draws them. Its memory is reused for each text.</summary>
internal sealed class TextLayout
{
    // The height of a line relative to the font size.
    private const float LinePerSize = 1.21f;

    // The height of a capital letter's middle above the baseline, relative to the font size.
    private const float MiddlePerSize = 0.36f;

    // The depth below the baseline of letters such as "g", relative to the font size.
    private const float FootPerSize = 0.25f;

    private const float MinShare = 0.4f;

    // A text shrinks at most to this share to keep a long word on one line. Below it, a broken word is easier to read.
    private const float MinShareForWholeWords = 0.7f;

    private static readonly Color _selectionColor = new(0.3f, 0.55f, 0.95f, 0.6f);

    private readonly List<MarkedLetter> _letters = [];
    private float _size;
    private int _pixels;
    private float _unitsPerPixel;
    private bool _hasBrokenWord;

    public List<TextLine> Lines { get; } = [];

    public Vector2 Size { get; private set; }

    /// <summary>The font size in which the text was laid out.</summary>
    public int FontSize => (int)_size;

    /// <summary>Whether a part of the text did not fit.</summary>
    public bool IsCut { get; private set; }

    public float LineHeight => _size * LinePerSize;

    public void LayOut(Label label)
    {
        IsCut = false;
        Markup.Read(label.Text, label.HasMarkup, _letters);
        _unitsPerPixel = 1 / Screen.PixelsPerUnit;
        Break(label, label.FontSize);
        switch (label.Fit)
        {
            case TextFit.Shrink:
                if (!Shrink(label, MinShareForWholeWords, keepsWords: true))
                    Shrink(label, MinShare, keepsWords: false);
                break;
            case TextFit.Cut or TextFit.Dots:
                Cut(label);
                break;
        }
    }

    /// <summary>Adds the letters to a mesh.</summary>
    /// <param name="color">The colour of all letters; null to give each its own.</param>
    public void Write(WidgetMesh mesh, Rect rect, Label label, Vector2 offset, Color? color)
    {
        for (var number = 0; number < Lines.Count; number++)
        {
            var line = Lines[number];
            var pen = StartOf(number, rect, label) + offset;
            for (var i = line.First; i < line.Last; i++)
            {
                var letter = _letters[i];
                var glyph = GlyphOf(letter, label);
                var own = color ?? (letter.Color is { } marked ? (Color)marked * label.Color : label.Color);
                var advance = AdvanceOf(glyph, label);
                if (glyph.Shape.Width > 0)
                {
                    var shape = new Rect(
                        pen.X + glyph.Shape.X * _unitsPerPixel, pen.Y + glyph.Shape.Y * _unitsPerPixel,
                        glyph.Shape.Width * _unitsPerPixel, glyph.Shape.Height * _unitsPerPixel);
                    if (color == null && letter.Color == null && label.Gradient is var (lower, upper))
                        mesh.Add(shape, glyph.Source, Shade(shape.Y), Shade(shape.Top));
                    else
                        mesh.Add(shape, glyph.Source, own);

                    Color Shade(float y) =>
                        Color.Mix(lower, upper, Math.Clamp((y - pen.Y) / (_size * MiddlePerSize * 2), 0, 1)) * own;
                }
                if (letter.IsUnderlined)
                    mesh.Add(new Rect(pen.X, pen.Y - _size * 0.14f, advance, MathF.Max(1, _size * 0.06f)), GlyphPage.Solid, own);
                pen.X += advance;
            }
        }
    }

    /// <summary>Draws the background of the selected letters.</summary>
    public void Mark(WidgetMesh mesh, Rect rect, Label label)
    {
        var (from, to) = label.Selection;
        for (var number = 0; number < Lines.Count; number++)
        {
            var pen = StartOf(number, rect, label);
            for (var i = Lines[number].First; i < Lines[number].Last; i++)
            {
                var advance = AdvanceOf(GlyphOf(_letters[i], label), label);
                if (_letters[i].At >= from && _letters[i].At < to)
                    mesh.Add(new Rect(pen.X, pen.Y - _size * FootPerSize, advance, LineHeight), GlyphPage.Solid, _selectionColor);
                pen.X += advance;
            }
        }
    }

    public Vector2 CaretAt(int index, Rect rect, Label label)
    {
        if (EndsWithNewLine && index > _letters[^1].At)
            return StartOf(Lines.Count, rect, label);
        var number = Math.Max(0, Lines.FindLastIndex(line => line.First < _letters.Count && _letters[line.First].At <= index));
        if (Lines.Count == 0)
            return StartOf(0, rect, label);
        var place = StartOf(number, rect, label);
        for (var i = Lines[number].First; i < Lines[number].Last && _letters[i].At < index; i++)
            place.X += AdvanceOf(GlyphOf(_letters[i], label), label);
        return place;
    }

    public int IndexAt(Vector2 point, Rect rect, Label label)
    {
        if (Lines.Count == 0)
            return 0;
        var top = StartOf(0, rect, label).Y + LineHeight * 0.8f;
        var number = Math.Max(0, (int)((top - point.Y) / (LineHeight + label.Spacing.Y)));
        if (EndsWithNewLine && number >= Lines.Count)
            return label.Text.Length;
        number = Math.Min(number, Lines.Count - 1);
        var x = StartOf(number, rect, label).X;
        for (var i = Lines[number].First; i < Lines[number].Last; i++)
        {
            var advance = AdvanceOf(GlyphOf(_letters[i], label), label);
            if (point.X < x + advance / 2)
                return _letters[i].At;
            x += advance;
        }
        return Lines[number].Last < _letters.Count ? _letters[Lines[number].Last].At : label.Text.Length;
    }

    /// <summary>Returns how many characters of the text fit.</summary>
    public int LengthOf(string text) =>
        Lines.Count > 0 && Lines[^1].Last < _letters.Count ? _letters[Lines[^1].Last].At : text.Length;

    /// <summary>
    /// Whether the text ends with a line break. The empty line after it is not in the list of lines and only matters to the
    /// caret.
    /// </summary>
    private bool EndsWithNewLine => _letters.Count > 0 && _letters[^1].Code == '\n';

    /// <summary>Returns the position of a line's first letter on the baseline.</summary>
    private Vector2 StartOf(int number, Rect rect, Label label)
    {
        var width = number < Lines.Count ? Lines[number].Width : 0;
        var x = label.Alignment switch
        {
            TextAlignment.Left => rect.X,
            TextAlignment.Right => rect.Right - width,
            _ => rect.Center.X - width / 2,
        };
        var height = Math.Max(Size.Y, LineHeight);
        var top = label.VerticalAlignment switch
        {
            Pivot.Top => rect.Top,
            Pivot.Bottom => rect.Y + height,
            _ => rect.Center.Y + height / 2,
        };
        return new Vector2(x, top - LineHeight / 2 - number * (LineHeight + label.Spacing.Y) - _size * MiddlePerSize);
    }

    private Glyph GlyphOf(MarkedLetter letter, Label label)
    {
        var font = letter.IsBold ? label.Font.Bold ?? label.Font : label.Font;
        return font.GlyphOf(letter.Code, _pixels, letter.IsSlanted);
    }

    private float AdvanceOf(Glyph glyph, Label label) => glyph.Advance * _unitsPerPixel + label.Spacing.X;

    /// <summary>Lays the text out in the largest size in which it fits; returns false if there is none.</summary>
    private bool Shrink(Label label, float minShare, bool keepsWords)
    {
        for (var size = label.FontSize; size >= label.FontSize * minShare; size--)
        {
            if (size != FontSize)
                Break(label, size);
            if (Fits(label) && !(keepsWords && _hasBrokenWord))
                return true;
        }
        return false;
    }

    private bool Fits(Label label) =>
        Size.X <= label.Width + 0.5f && (Lines.Count <= 1 || Size.Y <= label.Height + 0.5f) && !HasMoreLinesThanAllowed(label);

    private bool HasMoreLinesThanAllowed(Label label) => label.MaxLines > 0 && Lines.Count > label.MaxLines;

    /// <summary>Breaks the text into lines as wide as the label, at spaces if possible.</summary>
    private void Break(Label label, int size)
    {
        _size = size;
        _pixels = Math.Max(1, (int)MathF.Round(size / _unitsPerPixel));
        _hasBrokenWord = false;
        Lines.Clear();
        var limit = label.MaxLines == 1 || label.Fit == TextFit.Free ? float.PositiveInfinity : label.Width;
        var (first, width) = (0, 0f);
        var (breakAt, widthAtBreak) = (-1, 0f);
        for (var i = 0; i < _letters.Count; i++)
        {
            var code = _letters[i].Code;
            if (code == '\n')
            {
                End(i, width, i + 1);
                continue;
            }
            if (MayBeginLine(code))
                (breakAt, widthAtBreak) = (i, width);
            var advance = AdvanceOf(GlyphOf(_letters[i], label), label);
            if (width + advance > limit && i > first && code != ' ')
            {
                if (breakAt > first)
                {
                    End(breakAt, widthAtBreak, _letters[breakAt].Code == ' ' ? breakAt + 1 : breakAt);
                }
                else
                {
                    End(i, width, i);
                    _hasBrokenWord = true;
                }
                i = first - 1;
                continue;
            }
            if (code == ' ')
                (breakAt, widthAtBreak) = (i, width);
            width += advance;
        }
        if (first < _letters.Count || Lines.Count == 0)
            Lines.Add(new TextLine(first, _letters.Count, width));
        Measure(label);

        void End(int last, float lineWidth, int next)
        {
            Lines.Add(new TextLine(first, last, lineWidth));
            (first, width, breakAt) = (next, 0, -1);
        }
    }

    /// <summary>
    /// Whether a line may begin with a letter. Chinese and Japanese have no spaces and break before any letter except closing
    /// punctuation.
    /// </summary>
    private static bool MayBeginLine(int code)
    {
        const string closing = "、。，．：；！？）」』・ー";
        var isKorean = code is >= 0xAC00 and <= 0xD7AF;
        return code >= 0x2E80 && !isKorean && (code > char.MaxValue || !closing.Contains((char)code));
    }

    private void Measure(Label label)
    {
        var width = 0f;
        foreach (var line in Lines)
            width = MathF.Max(width, line.Width);
        // The spacing after the last letter does not count.
        Size = new Vector2(MathF.Max(0, width - label.Spacing.X), Lines.Count * (LineHeight + label.Spacing.Y) - label.Spacing.Y);
    }

    /// <summary>Removes the lines and letters that do not fit.</summary>
    private void Cut(Label label)
    {
        var most = label.MaxLines > 0 ? label.MaxLines : Math.Max(1, (int)(label.Height / (LineHeight + label.Spacing.Y)));
        var hasMore = IsCut = Lines.Count > most;
        if (hasMore)
            Lines.RemoveRange(most, Lines.Count - most);
        for (var number = 0; number < Lines.Count; number++)
        {
            var line = Lines[number];
            var endsShort = line.Width > label.Width + 0.5f || hasMore && number == Lines.Count - 1;
            if (!endsShort)
                continue;
            IsCut = true;
            var (last, width) = (line.Last, line.Width);
            var dots = label.Fit == TextFit.Dots ? new MarkedLetter('…', line.First, null, false, false, false) : default;
            var room = label.Fit == TextFit.Dots ? AdvanceOf(GlyphOf(dots, label), label) : 0;
            while (last > line.First && width + room > label.Width)
                width -= AdvanceOf(GlyphOf(_letters[--last], label), label);
            if (label.Fit == TextFit.Dots && last < _letters.Count)
                _letters[last++] = dots with { At = _letters[last - 1].At };
            Lines[number] = new TextLine(line.First, last, width + room);
        }
        Measure(label);
    }
}
