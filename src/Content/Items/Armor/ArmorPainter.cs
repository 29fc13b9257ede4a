using System.Numerics;
using SkiaSharp;
using static Quorvanel.Content.VEArmorBuilderUvs;

namespace Quorvanel.Content;

/// <summary>
/// Paints the texture of a suit of armour: four texels for each letter of its design, with light from above on every plate.
/// </summary>
internal sealed class ArmorPainter
{
    private const int Scale = 2;
    private const char Hole = '.';

    /// <summary>
    /// The position and size of the samples of each letter's colour. They lie in a part of the texture that no piece of armour
    /// uses.
    /// </summary>
    private const int SwatchesX = 64, SwatchSize = 2;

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
        painter.PaintSwatches();
        painter._texture.SpreadColors();
        return painter._texture;
    }

    /// <summary>
    /// Returns the area that has the colour of a letter, for ornaments. It is measured in texels of the finished texture from
    /// the lower left.
    /// </summary>
    public static (Vector2 From, Vector2 To) SwatchOf(char letter)
    {
        var left = (SwatchesX + SwatchSize * ArmorDesign.Letters.IndexOf(letter)) * Scale;
        var bottom = (TextureHeight - SwatchSize) * Scale;
        return (new(left, bottom), new(left + SwatchSize * Scale, bottom + SwatchSize * Scale));
    }

    /// <summary>Paints a sample of each letter's colour. It is lighter along its top and darker along its bottom.</summary>
    private void PaintSwatches()
    {
        const int Side = SwatchSize * Scale;
        foreach (var letter in ArmorDesign.Letters)
        {
            var left = (int)SwatchOf(letter).From.X;
            for (var y = 0; y < Side; y++)
            {
                for (var x = 0; x < Side; x++)
                {
                    var color = ColorOf(letter, x, y);
                    _texture[left + x, y] = y == 0 ? color.Lighter(0.14f) : y == Side - 1 ? color.Darker(0.14f) : color;
                }
            }
        }
    }

    private void PaintPiece(string drawing, VEArmorBuilderUvs under, VEArmorBuilderUvs? over)
    {
        var lines = drawing.Split('\n', StringSplitOptions.TrimEntries).Select(line => line.Split(' ')).ToList();
        // The drawing of a boot has only as many rows as the boot is high.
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

    /// <summary>Sets a pixel of a cell. The rows of a drawing run downward, those of a cell upward.</summary>
    private void Put(VEArmorBuilderUvsFace cell, int x, int y, SKColor color) =>
        _texture[cell.X + x, _texture.Height - cell.Y - cell.Height + y] = color;

    private static char LetterAt(string[] rows, int x, int y) =>
        rows[Math.Clamp(y / Scale, 0, rows.Length - 1)][x / Scale];

    private SKColor Shade(string[] rows, int x, int y)
    {
        var letter = LetterAt(rows, x, y);
        var color = ColorOf(char.ToLower(letter), x, y);
        if (LetterAt(rows, x, y - 1) != letter)
            return color.Lighter(0.1f);
        return LetterAt(rows, x, y + 1) != letter ? color.Darker(0.1f) : color;
    }

    private SKColor ColorOf(char letter, int x, int y)
    {
        var main = Opaque(_colors.Main);
        var cloth = Opaque(_colors.Cloth);
        var speck = (x * 7 + y * 13 + x * y) % 11;
        return letter switch
        {
            'a' => main,
            'b' => main.Darker(0.25f),
            'c' => main.Lighter(0.25f),
            't' => Opaque(_colors.Trim),
            'g' => Opaque(_colors.Gem).Lighter(x % 2 + y % 2 == 0 ? 0.2f : 0),
            's' => cloth,
            'k' => Opaque(0x20252F),
            'w' => Opaque(0xF2F4F2),
            'm' => (x + y) % 2 == 0 ? Opaque(0xA4ADB8) : Opaque(0x858F9C),
            'f' => (x * 3 + (y + x % 2) / 2) % 4 == 0 ? cloth.Darker(0.12f) : cloth,
            'r' => speck switch { 0 or 1 => main.Darker(0.12f), 2 => main.Lighter(0.1f), _ => main },
            'n' => speck == 0 && y % 2 == 1 ? Opaque(0xFFF6D0) : cloth.Lerp(main, y % 12 / 24f),
            _ => throw new InvalidDataException($"armour has no colour '{letter}'"),
        };
    }

    private static SKColor Opaque(uint color) => new SKColor(color).WithAlpha(255);
}
