using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// The game's named colours, the sixteen that players choose for names and chat, and coloured text:
/// "[RRGGBB]" starts a colour and "[-]" ends it.
/// </summary>
public static partial class VEColors
{
    /// <summary>The minimum brightness of a text that can be read on the dark plates of messages and names.</summary>
    private const float ReadableBrightness = 0.45f;

    private static readonly SearchValues<char> _hexDigits = SearchValues.Create("0123456789ABCDEFabcdef");

    public static readonly Color red = HexToColor("FF5555");
    public static readonly Color lightRed = HexToColor("f43f40");
    public static readonly Color gold = HexToColor("FFAA00");
    public static readonly Color green = HexToColor("55FF55");
    public static readonly Color greenShadow = HexToColor("094B09");
    public static readonly Color lightBlue = HexToColor("3dfbfe");
    public static readonly Color yellow = HexToColor("FFFF55");
    public static readonly Color darkYellow = HexToColor("FFAA55");
    public static readonly Color aqua = HexToColor("55FFFF");
    public static readonly Color gray = HexToColor("AAAAAA");
    public static readonly Color purple = HexToColor("AA00FF");
    public static readonly Color lightPurple = HexToColor("FF55FF");
    public static readonly Color headGradientTop = HexToColor("fef200");
    public static readonly Color headGradientBottom = HexToColor("ffd200");
    public static readonly Color white = HexToColor("FFFFFF");
    public static readonly Color black = HexToColor("000000");

    // Saved data and messages hold the index in this table, so its order must not change.
    private static readonly (string Hex, string NameId)[] _presetTable =
    [
        ("E9ECEC", "color_white"),
        ("F07613", "color_orange"),
        ("BD44B3", "color_magenta"),
        ("3AAFD9", "color_light_blue"),
        ("F8C627", "color_yellow"),
        ("70B919", "color_lime"),
        ("ED8DAC", "color_pink"),
        ("3E4447", "color_gray"),
        ("8E8E86", "color_light_gray"),
        ("158991", "color_cyan"),
        ("792AAC", "color_purple"),
        ("35399D", "color_blue"),
        ("724728", "color_brown"),
        ("55FF55", "color_green"),
        ("A12722", "color_red"),
        ("141519", "color_black"),
    ];

    /// <summary>The colours that players can choose for names and chat.</summary>
    public static readonly Color[] presets = [.. _presetTable.Select(preset => HexToColor(preset.Hex))];

    /// <summary>Returns the name of a preset in the player's language, coloured in its own colour.</summary>
    public static string GetPresetTitle(int index)
    {
        var (hex, nameId) = _presetTable[index % _presetTable.Length];
        return SingleColorText(VELocalization.Get(nameId), hex);
    }

    public static string GetColorNameFromIndex(int id) => _presetTable[id >= 0 && id < _presetTable.Length ? id : 0].NameId;

    /// <summary>Returns six hex digits, without the opacity.</summary>
    public static string ColorToHex(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";

    /// <summary>Parses six hex digits, or eight with opacity, in square brackets or not. Any other text gives white.</summary>
    public static Color HexToColor(string? hex)
    {
        if (!HasColorLength(hex, out var digits)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
        {
            return Color.White;
        }
        if (digits.Length == 6)
            value = value << 8 | 0xFF;
        return new Color32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    /// <summary>Whether a text looks like a colour. The first and the last digit are not validated.</summary>
    public static bool IsValideColor(string? hex) =>
        HasColorLength(hex, out var digits) && !digits[1..^1].ContainsAnyExcept(_hexDigits);

    private static bool HasColorLength(string? hex, out ReadOnlySpan<char> digits)
    {
        digits = hex;
        if (digits.Length < 6)
            return false;
        if (digits is ['[', .. var inside, ']'])
            digits = inside;
        return digits.Length is 6 or 8;
    }

    public static string SingleColorText(string text, string color) => $"[{color}]{text}[-]";

    public static string SingleColorText(string text, Color color) => SingleColorText(text, ColorToHex(color));

    /// <summary>Colours a text, unless it contains colour codes of its own.</summary>
    public static string? ColorTextIfNeed(string? text, string color) =>
        string.IsNullOrEmpty(text) || (text.Contains('[') && text.Contains(']')) ? text : SingleColorText(text, color);

    /// <summary>Colours a name or a message yellow, unless it contains colour codes of its own.</summary>
    public static string Highlight(string? text) => ColorTextIfNeed(text, "FFFF55") ?? "";

    /// <summary>Whether a text begins with a colour code of its own.</summary>
    public static bool IsColored(string text) => text is ['[', _, _, _, _, _, _, ']', _, ..] && IsValideColor(text[..8]);

    /// <summary>Lightens those colours in a text that could not be read on a dark plate.</summary>
    public static string LightenText(string text) =>
        ColorCode().Replace(text, code => $"[{ColorToHex(Lighten(HexToColor(code.Value)))}]");

    private static Color Lighten(Color color)
    {
        var brightness = 0.21f * color.R + 0.72f * color.G + 0.07f * color.B;
        return brightness < ReadableBrightness
            ? Color.Mix(color, Color.White, (ReadableBrightness - brightness) / (1 - brightness))
            : color;
    }

    [GeneratedRegex(@"\[[0-9A-Fa-f]{6}\]")]
    private static partial Regex ColorCode();

    /// <summary>Colours each letter differently, going once around the colour circle.</summary>
    public static string? RainbowText(string? text) => RainbowText(text, 0, 1);

    public static string? RainbowText(string? text, float start, float end) =>
        string.IsNullOrEmpty(text) ? text : ColorLetters(text, share => RainbowColor(start + (end - start) * share));

    public static string GradualColorText(string text, string minColor, string maxColor) =>
        GradualColorText(text, HexToColor(minColor), HexToColor(maxColor));

    public static string GradualColorText(string text, Color minColor, Color maxColor) =>
        ColorLetters(text, share => Color.Mix(minColor, maxColor, share));

    /// <summary>Pure blue cannot be read on a dark panel, so the hues between aqua and magenta are lighter.</summary>
    private static Color32 RainbowColor(float hue)
    {
        var blueness = MathF.Max(0, 1 - MathF.Abs(hue * 6 - 4));
        return HSL2RGB(hue, 1, 0.5f + 0.24f * MathF.Sqrt(blueness));
    }

    private static string ColorLetters(string text, Func<float, Color32> colorAt)
    {
        var letters = text.EnumerateRunes().ToArray();
        var colored = new StringBuilder(letters.Length * 12);
        for (var i = 0; i < letters.Length; i++)
            colored.Append(SingleColorText(letters[i].ToString(), ColorToHex(colorAt((float)i / letters.Length))));
        return colored.ToString();
    }

    /// <summary>Converts hue, saturation and lightness, each from 0 to 1, to a colour. A hue of exactly 1 gives grey.</summary>
    public static Color32 HSL2RGB(float h, float sl, float l)
    {
        var highest = l <= 0.5f ? l * (1 + sl) : l + sl - l * sl;
        if (highest <= 0)
            return new Color(l, l, l);
        var lowest = 2 * l - highest;
        var sextant = (int)(h * 6);
        var step = (highest - lowest) * (h * 6 - sextant);
        var rising = lowest + step;
        var falling = highest - step;
        return sextant switch
        {
            0 => new Color(highest, rising, lowest),
            1 => new Color(falling, highest, lowest),
            2 => new Color(lowest, highest, rising),
            3 => new Color(lowest, falling, highest),
            4 => new Color(rising, lowest, highest),
            5 => new Color(highest, lowest, falling),
            _ => new Color(l, l, l),
        };
    }
}
