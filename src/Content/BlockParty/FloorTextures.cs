using static Quorvanel.Content.Ornaments;

namespace Quorvanel.Content;

/// <summary>Layers of the dance floor that show images.</summary>
internal static class FloorTextures
{
    private const float Half = FloorDesign.Size / 2f;

    /// <summary>Shows a motif of the paintings in the middle of the floor, with a line around it.</summary>
    public static FloorLayer Poster(Motif motif, int size = 38)
    {
        const int Outline = -1;
        var image = Trace(motif, size);
        return (x, y, _) => image(x, y)
            ?? ((image(x - 1, y) ?? image(x + 1, y) ?? image(x, y - 1) ?? image(x, y + 1)) == null ? null : Outline);
    }

    /// <summary>Shows motifs of the paintings in rows of the given length, each in colours of its own.</summary>
    public static FloorLayer Gallery(int inARow, params Motif[] motifs)
    {
        var size = FloorDesign.Size / inARow;
        return Repeat(size, [.. motifs.Select(motif => Trace(motif, size - 3))]);
    }

    /// <summary>Shows small images in turn. In each, a letter stands for a piece and a dot is transparent.</summary>
    public static FloorLayer Stickers(int size, params string[] stickers) => Repeat(size, [.. stickers.Select(Read)]);

    private static FloorLayer Repeat(int size, Func<float, float, int?>[] images) => (x, y, _) =>
    {
        var (column, row) = (Step(x + Half, size), Step(y + Half, size));
        var image = images[(column + row * (images.Length / 2)) % images.Length];
        return image(x + Half - (column + 0.5f) * size, y + Half - (row + 0.5f) * size) is { } piece
            ? Key(column, row, piece)
            : null;
    };

    /// <summary>
    /// Returns a function that finds the piece of a sticker at a position, counted from the sticker's middle.
    /// </summary>
    private static Func<float, float, int?> Read(string sticker)
    {
        var rows = sticker.Split('\n', StringSplitOptions.TrimEntries);
        return (x, y) =>
        {
            var row = rows.ElementAtOrDefault(Step(y + (rows.Length + 1) / 2, 1)) ?? "";
            var letter = row.ElementAtOrDefault(Step(x + (row.Length + 1) / 2, 1));
            return char.IsLetter(letter) ? letter : null;
        };
    }

    /// <summary>
    /// Returns a function that finds the piece of a motif at a position. Each colour of the motif is a piece.
    /// </summary>
    private static Func<float, float, int?> Trace(Motif motif, int size)
    {
        var pixels = Pixels.Draw(size, size, canvas =>
        {
            canvas.Scale(size / 100f);
            motif.DrawFlat(canvas);
        });
        var area = pixels.VisibleArea();
        var colors = Enumerable.Range(0, size * size).Select(at => pixels[at % size, at / size]).Distinct().ToList();
        return (x, y) =>
        {
            var (column, row) = (Step(x + area.MidX, 1), Step(y + area.MidY, 1));
            return area.Contains(column, row) && pixels[column, row].Alpha > 0 ? colors.IndexOf(pixels[column, row]) : null;
        };
    }
}
