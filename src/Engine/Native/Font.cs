using System.Globalization;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvanel.Engine;

/// <summary>A typeface from the game's files. Letters that it lacks come from the fonts of the system.</summary>
public sealed class Font
{
    private static readonly Dictionary<int, SKTypeface?> _systemFonts = [];
    private readonly SKTypeface _typeface;
    private readonly Dictionary<(int Letter, int Size, bool IsSlanted), Glyph> _glyphs = [];
    private readonly Dictionary<(SKTypeface Typeface, int Size, bool IsSlanted), SKFont> _sizes = [];

    private int _pageVersion;

    public Font(byte[] file) => _typeface = SKTypeface.FromData(SKData.CreateCopy(file)) ?? SKTypeface.Default;

    /// <summary>Loads a font from the game's files, such as "Fonts/Inter-Regular".</summary>
    public static Font Load(string path, Font? bold = null) => new(Resources.Bytes(path + ".ttf") ?? []) { Bold = bold };

    /// <summary>The typeface for text that is marked bold.</summary>
    public Font? Bold { get; init; }

    /// <summary>Returns a letter drawn at a size in whole pixels.</summary>
    internal Glyph GlyphOf(int letter, int size, bool isSlanted)
    {
        if (_pageVersion != GlyphPage.Version)
            _glyphs.Clear();
        _pageVersion = GlyphPage.Version;
        if (_glyphs.TryGetValue((letter, size, isSlanted), out var glyph))
            return glyph;
        return _glyphs[(letter, size, isSlanted)] = Draw(letter, size, isSlanted);
    }

    private Glyph Draw(int letter, int size, bool isSlanted)
    {
        if (IsUnseen(letter))
            return default;
        var font = SizeOf(_typeface, size, isSlanted);
        if (!font.ContainsGlyph(letter) && SystemFontWith(letter) is { } systemFont)
            font = SizeOf(systemFont, size, isSlanted);

        var text = char.ConvertFromUtf32(letter);
        var advance = font.MeasureText(text, out var bounds);
        if (bounds.IsEmpty)
            return new Glyph(default, default, advance);

        // One pixel of margin on each side leaves room for antialiased edges.
        var (left, top) = ((int)MathF.Floor(bounds.Left) - 1, (int)MathF.Floor(bounds.Top) - 1);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right) + 1 - left, (int)MathF.Ceiling(bounds.Bottom) + 1 - top);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { Color = SKColors.White, IsAntialias = true })
            canvas.DrawText(text, -left, -top, SKTextAlign.Left, font, paint);
        var place = GlyphPage.Add(MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan()), width, height);
        return new Glyph(new Rect(left, -top - height, width, height), place, advance);
    }

    private SKFont SizeOf(SKTypeface typeface, int size, bool isSlanted)
    {
        if (_sizes.TryGetValue((typeface, size, isSlanted), out var font))
            return font;
        return _sizes[(typeface, size, isSlanted)] = new SKFont(typeface, size)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            SkewX = isSlanted ? -0.2f : 0,
            Embolden = _typeface.IsBold && !typeface.IsBold,
        };
    }

    /// <summary>
    /// Whether a character has no shape of its own, and only changes how its neighbours are joined, shown or tinted.
    /// </summary>
    private static bool IsUnseen(int letter) =>
        letter is >= 0xFE00 and <= 0xFE0F or >= 0x1F3FB and <= 0x1F3FF
        || CharUnicodeInfo.GetUnicodeCategory(letter) == UnicodeCategory.Format;

    private static SKTypeface? SystemFontWith(int letter)
    {
        if (!_systemFonts.TryGetValue(letter, out var typeface))
            _systemFonts[letter] = typeface = SKFontManager.Default.MatchCharacter(letter);
        return typeface;
    }
}

/// <summary>A drawn letter, measured in pixels.</summary>
/// <param name="Shape">The rectangle of the letter, relative to its position on the line.</param>
/// <param name="Source">The letter's rectangle in the texture of all letters.</param>
/// <param name="Advance">The distance to the next letter.</param>
internal readonly record struct Glyph(Rect Shape, Rect Source, float Advance);
