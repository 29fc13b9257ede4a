namespace Quorvanel.Content;

/// <summary>The colours that many skins share, as 0xRRGGBB.</summary>
internal static class Shades
{
    public const int White = 0xF7F5F0, Ink = 0x1B1B24, Hazel = 0x7A4A22;
    public const int Black = 0x34343E, Gray = 0x8C929C, Silver = 0xC6CCD4, Cream = 0xF0DFBB;
    public const int Red = 0xD2413A, Orange = 0xEE8434, Yellow = 0xF9D044, Gold = 0xE8B03A, Lime = 0x93CC45, Green = 0x3F9B4F;
    public const int Teal = 0x2AA5A0, Sky = 0x6DB7EE, Blue = 0x3C6FCB, Navy = 0x2B3A6B, Purple = 0x8355C4, Pink = 0xF096B4;
    public const int Leather = 0x7B4F2C, Wood = 0xB98B54, Denim = 0x46679E, Horn = 0xE6D8B4;

    /// <summary>
    /// Returns a colour darkened and slightly cooler for factors below 1, or lightened for those above. Holes stay holes.
    /// </summary>
    public static int Of(int color, double factor) =>
        color == SkinCanvas.Clear ? color
        : factor < 1 ? Mix(color, 0x0C0A1E, 1 - factor)
        : Mix(color, 0xFFFBEA, factor - 1);

    public static int Mix(int from, int to, double share)
    {
        return Channel(16) | Channel(8) | Channel(0);

        int Channel(int shift) => (int)Math.Round(double.Lerp(from >> shift & 255, to >> shift & 255, share)) << shift;
    }
}
