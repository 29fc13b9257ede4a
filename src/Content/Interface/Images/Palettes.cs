using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// The palettes of the editors: tiny images with one pixel for each colour. An editor starts with the first image, and with
/// its first colour.
/// </summary>
internal static class Palettes
{
    private const int Columns = 6;

    /// <summary>
    /// The colours of each palette. A row of three is a ramp from a light tone over the main tone to a dark one. Light ends
    /// lean to yellow and dark ones to blue, as sunlight and shade do.
    /// </summary>
    private static readonly (string Name, string[] Rows)[] _all =
    [
        ("1_bright",
        [
            "D2503F EE8434 FFD23E 4FB94A 3C7BD0 9160D8",
            "FFC4B8 E03C31 5E1220", "FFDDB0 F2801F 70290F", "FFF8C4 FFD23E 8A5A10", "EEF9B8 A6D549 3A5A1A",
            "CFF5B8 3FAE49 10432B", "C6F7E2 22B896 0B4448", "D4F7FA 3CC6E8 124A70", "C6E2FB 3272D6 151F5C",
            "E6D4FA 8B55D9 2C1560", "FAD0F2 CE45B8 4E1252", "FFDCE2 F56C97 721B44", "EBCB9A 9A6A3E 35200F",
            "FFFFFF EEF1F4 D9DEE5 C2C9D2 AAB3BE 939DAA",
            "7B8593 636C79 4B535E 343B45 22262D 0E1013",
        ]),
        ("2_people",
        [
            "EDB98E F9D0B0 D99E6E BC7F50 96603A 6F4428",
            "FFF0E4 F9CDB4 C48A72", "FBDDB8 E0A872 96603A", "D9A474 A56A3E 57321C", "96644A 5E3A26 24140E",
            "FFF4C4 E8C25C 8A6420", "F7B272 C85A28 5E2412", "B08458 5E3A22 1A100C", "FBD2D6 E0707E 7A2434",
            "BEE4FA 4E9AD9 1C3C78", "C8E8B4 5FA860 22503A", "A8BFDC 4A6C9C 1C2846", "D8D0A8 8A8A58 363C28",
            "FFFFFF F2EEE6 DCD8D2 BEBAB8 9C9A9E 7C7C84",
            "62626C 4C4C56 3A3A44 2A2A32 1A1A20 000000",
        ]),
        ("3_nature",
        [
            "76B947 8A5F3C 8B8F96 E3D39A B98B54 3F86D9",
            "D2EC96 76B947 2A5228", "8CC48A 35803F 10301F", "D6D98A 8A9A3C 38421C", "C49A6E 8A5F3C 3A2416",
            "F0D4A0 B98B54 5A3A1E", "A07050 5C3A26 20120C", "FBF3D0 E3D39A 8C7848", "E8A484 A9553F 4A1E1C",
            "D9DCE0 8B8F96 32353C", "B8E6F8 3F86D9 142C66", "FFFFFF CFE6F2 6486B0", "FFE45C F2731C 7A1410",
            "E0442E FFB52E FFF07A F7A8C8 B27CE0 6EA8F5",
            "8E1F2E C8641E B8A02A B83C78 5E3C9C 2A4A9C",
        ]),
        ("4_treasure",
        [
            "F5C231 C9D3DC C8743C E0284A 22C47A 2E6CF0",
            "FFF6B8 F5C231 7A4A0C", "F0E0A0 B8963C 4A3614", "FFD2A8 C8743C 52240F", "FFFFFF C9D3DC 566274",
            "B4C0CC 66748A 1E2432", "D8A078 8C4A2C 301812", "FFB4BC E0284A 4C0820", "B8FBD2 22C47A 06402F",
            "B4D6FF 2E6CF0 0C1660", "F0C8FF A044E8 300C5C", "E8FFFC 5CE6E0 146C82", "6E5A96 342650 0C0818",
            "FF2E63 FF8A00 F6FF2E 39FF6A 00E5FF D633FF",
            "FFFBEA EFE2C4 CDB890 8A5A36 5A3620 2E1A10",
        ]),
        ("5_pastel",
        [
            "F7A8A0 F9C592 F9E592 9CDDA2 9CC0EF C3A5EA",
            "FFE8E4 F7A8A0 C4706E", "FFF0DE F9C592 CC8A58", "FFFBE0 F9E592 C8AC58", "F4FBDE C7E592 8CAE5E",
            "E6F9E4 9CDDA2 5CA476", "E2FAF4 92E0D0 52A49E", "E4F8FC 9CD8F0 5A9CC0", "E6EEFD 9CB4EF 6478BE",
            "F2EAFC C3A5EA 8868B8", "FCE8F8 E8A4DC AE68A8", "FFEAF0 F8A8C4 C46C90", "F8ECDC D4B494 96745C",
            "FFFFFF F8F4EF EDE6DE DED4CA CBC0B6 B5AAA1",
            "9C928B 837A74 6B635F 554D4A 403A38 2B2726",
        ]),
    ];

    /// <summary>The position of each column on a ramp: 0 is the light end, 1 the main tone and 2 the dark end.</summary>
    private static readonly float[] _ramp = [0, 0.5f, 1, 1.33f, 1.67f, 2];

    public static void Make(AssetFolder assets)
    {
        foreach (var (name, rows) in _all)
        {
            var image = new Pixels(Columns, rows.Length);
            foreach (var (y, row) in rows.Index())
            {
                var colors = Array.ConvertAll(row.Split(' '), SKColor.Parse);
                for (var x = 0; x < Columns; x++)
                    image[x, y] = colors.Length == Columns ? colors[x] : OnRamp(colors, _ramp[x]);
            }
            assets.Write($"palettes/{name}.png", image.ToPng());
        }
    }

    private static SKColor OnRamp(SKColor[] tones, float place) =>
        place <= 1 ? tones[0].Lerp(tones[1], place) : tones[1].Lerp(tones[2], place - 1);
}
