/*
 * Turns a marked-up string into a flat list of letters, each carrying its own colour and style, in
 * a single pass from left to right. The layout code reads that list to break and draw lines, while
 * Strip joins its code points back into a string. Colours nest on a small stack, but bold, slant
 * and underline are plain switches, so one end mark cancels repeated begin marks.
 */
using System.Globalization;

namespace Quorvanel.Engine;

/// <summary>
/// Parses texts with markup: "[RRGGBB]" or "[RRGGBBAA]" begins a colour and "[-]" ends it; "[b]", "[i]" and "[u]" begin bold,
/// slanted and underlined letters, "[/b]", "[/i]" and "[/u]" end them. Other brackets are plain text.
/// </summary>
public static class Markup
{
    /// <summary>Returns a text without its markup.</summary>
    public static string Strip(string text)
    {
        var letters = new List<MarkedLetter>();
        Read(text, hasMarks: true, letters);
        return string.Concat(letters.Select(letter => char.ConvertFromUtf32(letter.Code)));
    }

    internal static void Read(string text, bool hasMarks, List<MarkedLetter> letters)
    {
        letters.Clear();
        Span<Color32> colors = stackalloc Color32[8];
        var depth = 0;
        var (isBold, isSlanted, isUnderlined) = (false, false, false);
        for (var at = 0; at < text.Length; at++)
        {
            // The longest mark, "[RRGGBBAA]", has its closing bracket 9 characters after the
            // opening one, so a bracket further away cannot end a mark.
            if (hasMarks && text[at] == '[' && text.IndexOf(']', at) is var end && end > at && end - at <= 9)
            {
                var mark = text.AsSpan(at + 1, end - at - 1);
                var isMark = true;
                switch (mark)
                {
                    // A surplus "[-]" leaves the depth at 0 but still counts as a mark and is not
                    // shown.
                    case "-": depth = Math.Max(0, depth - 1); break;
                    case "b" or "B": isBold = true; break;
                    case "/b" or "/B": isBold = false; break;
                    case "i" or "I": isSlanted = true; break;
                    case "/i" or "/I": isSlanted = false; break;
                    case "u" or "U": isUnderlined = true; break;
                    case "/u" or "/U": isUnderlined = false; break;
                    default:
                        isMark = TryReadColor(mark, out var color);
                        if (isMark && depth < colors.Length)
                            colors[depth++] = color;
                        break;
                }
                if (isMark)
                {
                    at = end;
                    continue;
                }
            }
            // A lone surrogate becomes '?', because char.ConvertFromUtf32 in Strip throws on
            // surrogate codes.
            var code = char.IsSurrogatePair(text, at) ? char.ConvertToUtf32(text, at)
                : char.IsSurrogate(text[at]) ? '?' : text[at];
            // The index refers to the text with its markup, so carets and cuts can be mapped back
            // to it.
            letters.Add(new MarkedLetter(code, at, depth > 0 ? colors[depth - 1] : null, isBold, isSlanted, isUnderlined));
            if (code > char.MaxValue)
                at++;
        }
    }

    private static bool TryReadColor(ReadOnlySpan<char> digits, out Color32 color)
    {
        color = default;
        if (digits.Length is not (6 or 8))
            return false;
        // AllowHexSpecifier alone rejects spaces and signs, so "[ 12345]" stays text.
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get full alpha: FF8000 becomes FF8000FF.
        if (digits.Length == 6)
            value = value << 8 | 255;
        color = new Color32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }
}
