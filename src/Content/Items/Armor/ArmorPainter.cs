using SkiaSharp;
using static Quorvanel.Content.VEArmorBuilderUvs;

namespace Quorvanel.Content;

/// <summary>Paints the texture of a suit: four texels for each letter, with light from above on every plate.</summary>
internal sealed class ArmorPainter
{
    private const int Scale = 2;
    private const char Hole = '.';

    private readonly Pixels _texture = new(TextureWidth * Scale, TextureHeight * Scale);
    private readonly ArmorColors _colors;

    private ArmorPainter(ArmorColors colors) => _colors = colors;

    public static Pixels Paint(ArmorDesign design)
    {
        var painter = new ArmorPainter(design.Colors);
        painter.PaintPiece(design.Helmet, Head, HeadOverlay);
        painter.PaintPiece(design.Chestplate, Body, BodyOverlay);
        painter.PaintPiece(design.Arm, Arm, ArmOverlay);
        painter.PaintPiece(design.Leg, Leg, null);
        painter.PaintPiece(design.Boot, Boot, BootOverlay);
        painter.PaintSide([.. Enumerable.Repeat("kkkk", Boot.Depth)], Boot, null, VEBoxSide.Bottom);
        painter._texture.SpreadColors();
        return painter._texture;
    }

    private void PaintPiece(string drawing, VEArmorBuilderUvs under, VEArmorBuilderUvs? over)
    {
        var lines = drawing.Split('\n', StringSplitOptions.TrimEntries).Select(line => line.Split(' ')).ToList();
        // Boots are drawn only as high as they reach.
        while (lines.Count < under.Height)
            lines.Insert(0, Array.ConvertAll(lines[0], view => new string(Hole, view.Length)));
        string[] View(int index) => [.. lines.Select(line => line[index])];

        var (front, side) = (View(0), View(1));
        PaintSide(front, under, over, VEBoxSide.Front);
        PaintSide(side, under, over, VEBoxSide.Left);
        PaintSide([.. side.Select(row => string.Concat(row.Reverse()))], under, over, VEBoxSide.Right);
        PaintSide(View(2), under, over, VEBoxSide.Back);
        PaintSide(lines[0].Length > 3 ? View(3) : [.. Enumerable.Repeat(front[0], under.Depth)], under, over, VEBoxSide.Top);
    }

    private void PaintSide(string[] rows, VEArmorBuilderUvs under, VEArmorBuilderUvs? over, VEBoxSide side)
    {
        var cell = under.Scaled(Scale).FaceOf(side);
        if (rows.Length * Scale != cell.Height || rows.Any(row => row.Length * Scale != cell.Width))
            throw new InvalidDataException($"the drawing that begins with {rows[0]} does not fit its side");
        for (var y = 0; y < cell.Height; y++)
        {
            for (var x = 0; x < cell.Width; x++)
            {
                var letter = LetterAt(rows, x, y);
                if (letter == Hole)
                    continue;
                var color = Shade(rows, x, y);
                Put(cell, x, y, char.IsUpper(letter) && over != null ? color.Darker(0.25f) : color);
                if (char.IsUpper(letter) && over != null)
                    Put(over.Value.Scaled(Scale).FaceOf(side), x, y, color);
            }
        }
    }

    /// <summary>The rows of a drawing run downward, those of a cell upward.</summary>
    private void Put(VEArmorBuilderUvsFace cell, int x, int y, SKColor color) =>
        _texture[cell.X + x, _texture.Height - cell.Y - cell.Height + y] = color;

    private static char LetterAt(string[] rows, int x, int y) =>
        rows[Math.Clamp(y / Scale, 0, rows.Length - 1)][x / Scale];

    private SKColor Shade(string[] rows, int x, int y)
    {
        var letter = LetterAt(rows, x, y);
        var color = ColorOf(char.ToLower(letter), x, y);
        if (LetterAt(rows, x, y - 1) != letter)
            return color.Lighter(0.16f);
        return LetterAt(rows, x, y + 1) != letter ? color.Darker(0.14f) : color;
    }

    private SKColor ColorOf(char letter, int x, int y)
    {
        var main = Opaque(_colors.Main);
        var cloth = Opaque(_colors.Cloth);
        var speck = (x * 7 + y * 13 + x * y) % 11;
        return letter switch
        {
            'a' => (x + y) % 11 is 3 or 4 ? main.Lighter(0.1f) : main,
            'b' => main.Darker(0.38f),
            'c' => main.Lighter(0.4f),
            't' => Opaque(_colors.Trim),
            'g' => Opaque(_colors.Gem).Lighter(x % 2 + y % 2 == 0 ? 0.35f : 0),
            's' => cloth,
            'k' => Opaque(0x20252F),
            'w' => Opaque(0xF2F4F2),
            'm' => (x + y) % 2 == 0 ? Opaque(0xB4BCC6) : Opaque(0x6C7582),
            'f' => (x * 3 + (y + x % 2) / 2) % 4 == 0 ? cloth.Darker(0.2f) : cloth,
            'r' => speck switch { 0 or 1 => main.Darker(0.22f), 2 => main.Lighter(0.18f), _ => main },
            'n' => speck == 0 && y % 2 == 1 ? Opaque(0xFFF6D0) : cloth.Towards(main, y % 12 / 24f),
            _ => throw new InvalidDataException($"armour has no colour '{letter}'"),
        };
    }

    private static SKColor Opaque(uint color) => new SKColor(color).WithAlpha(255);
}
