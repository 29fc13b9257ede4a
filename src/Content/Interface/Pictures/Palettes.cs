/*
 * Turns tables of hex colours into tiny PNG files, one for each palette. Make splits the rows at
 * the spaces, sets one pixel for each colour and writes the result under the palette's name.
 * PictureFiles calls it along with the other pictures.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// The colours that the editors offer: tiny pictures with one pixel a colour. The first picture is the one an editor
/// starts with, and its first colour the one it draws with.
/// </summary>
internal static class Palettes
{
    /// <summary>
    /// The number that begins each name keeps this order when the files are sorted by name.
    /// </summary>
    private static readonly (string Name, string[] Rows)[] _all =
    [
        ("1_bright",
        [
            "D2503F EE8434 FFD23E A6D549 4FB94A 55D6E8 3C7BD0 9160D8",
            "E98A7D F5B27F FFE38C C9E791 93D690 A3E9F3 8DB3E6 BE9FE9",
            "8F2F2A A3541F B58A1B 6C8F24 2C7A3A 1E7E8C 24508E 5B3A9E",
            "FFFFFF D9DEE5 9AA5B1 5C6672 343B45 15181D 6E4E2E B98B54",
        ]),
        ("2_skin",
        [
            "FFE3CF F9D0B0 EDB98E D99E6E BC7F50 96603A 6F4428 4A2D1B",
            "FFF0B8 F0D070 C99A3C 8E5E2B 5E3A22 3A2418 1F1512 8C8C92",
            "F7C6D0 F08DB4 C84A4A 8A2F3A 5FA8E0 3A6FB0 5FB070 3F7A4A",
            "FFFFFF E6ECF2 B9C7D9 8295AE 5A7090 2B394C 1E2836 000000",
        ]),
        ("3_nature",
        [
            "76B947 5E9A3A 4F8F3A 35702F 24522A A8C66C D6D98A F2EFB0",
            "8A5F3C 6E4A2E 52361F B98B54 D9B27C E3D39A C9B07A A9553F",
            "8B8F96 6D7178 50545B B4B8BE D9DCE0 4E97E2 2F6DB8 8FD0F0",
            "F2731C FFB52E E0442E F3F8FC CFE6F2 7E5AA8 D884B8 2E2A2F",
        ]),
        ("4_pastel",
        [
            "FFC9C2 FFDDBF FFF2BF E2F5BF C4EFC6 C2F0F2 C4DAF7 DDCBF5",
            "F7A8A0 F9C592 F9E592 C7E592 9CDDA2 97DEE3 9CC0EF C3A5EA",
            "E58A84 EBA86C EBD06C A9CF6C 78C482 70C5CC 78A6DF A583D6",
            "FFFFFF F4EFEA E3DAD2 C9BDB4 A3978F 7B716B 554D49 332E2C",
        ]),
    ];

    public static void Make(AssetFolder assets)
    {
        foreach (var (name, rows) in _all)
        {
            var colors = rows.Select(row => row.Split(' ')).ToArray();
            // The first row sets the width, here 8 by 4 pixels. A shorter row further down would
            // fail on the index, and a longer one would lose its extra colours. Two spaces in a
            // row would give an empty text that cannot be parsed.
            var picture = new Pixels(colors[0].Length, colors.Length);
            for (var y = 0; y < picture.Height; y++)
            {
                for (var x = 0; x < picture.Width; x++)
                    picture[x, y] = SKColor.Parse(colors[y][x]);
            }
            assets.Write($"palettes/{name}.png", picture.ToPng());
        }
    }
}
