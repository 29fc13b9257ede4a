using static Quorvanel.Content.FloorDesign;

namespace Quorvanel.Content;

/// <summary>
/// Gives the pieces of a floor their colours, so that neighbours differ and no colour is far away from any cell. It begins
/// with the largest piece, and gives each the colour that is furthest away from it.
/// </summary>
internal static class FloorDyer
{
    private const int Undyed = -1;
    private const float Far = 2 * Size;

    /// <summary>The step from one dye to the next. It makes the few colours of a simple floor differ clearly.</summary>
    private const int DyeStep = 5;

    /// <summary>Returns the dye of each cell.</summary>
    public static int[] Dye(int[][] pieces, int colorCount)
    {
        var colors = Enumerable.Repeat(Undyed, CellCount).ToArray();
        var distances = Enumerable.Range(0, colorCount).Select(_ => DistancesTo([])).ToArray();
        foreach (var piece in pieces.OrderByDescending(piece => piece.Length))
        {
            var toPiece = DistancesTo(piece);
            var beside = piece.SelectMany(Neighbours).Except(piece).Select(cell => colors[cell]).ToArray();
            var color = Enumerable.Range(0, colorCount)
                .MinBy(color => (TenthsOf(color, beside), -Gain(distances[color], toPiece)));
            foreach (var cell in piece)
                colors[cell] = color;
            for (var cell = 0; cell < CellCount; cell++)
                distances[color][cell] = Math.Min(distances[color][cell], toPiece[cell]);
        }
        return Array.ConvertAll(colors, color => color * DyeStep % BlockPartyFloorDatas.AllColors);
    }

    /// <summary>
    /// Returns how many tenths of a piece's edge have a colour. Less than a tenth does not blur the shape of the piece.
    /// </summary>
    private static int TenthsOf(int color, int[] edge) => edge.AsSpan().Count(color) * 10 / edge.Length;

    /// <summary>
    /// Returns how much closer a colour would get to all cells if the piece had it. Cells that are far away count most.
    /// </summary>
    private static float Gain(float[] before, float[] toPiece)
    {
        var gain = 0f;
        for (var cell = 0; cell < CellCount; cell++)
        {
            if (toPiece[cell] < before[cell])
                gain += before[cell] * before[cell] - toPiece[cell] * toPiece[cell];
        }
        return gain;
    }

    private static IEnumerable<int> Neighbours(int cell) => new[] { cell - 1, cell + 1, cell - Size, cell + Size }
        .Where(other => other is >= 0 and < CellCount && (other / Size == cell / Size || other % Size == cell % Size));

    /// <summary>Returns the distance of each cell from the nearest goal, in straight and diagonal steps.</summary>
    private static float[] DistancesTo(int[] goals)
    {
        var distances = new float[CellCount];
        Array.Fill(distances, Far);
        foreach (var goal in goals)
            distances[goal] = 0;
        // Each pass reverses the floor, so that the two passes sweep it from both ends and leave it as it was.
        for (var pass = 0; pass < 2; pass++)
        {
            Sweep(distances);
            Array.Reverse(distances);
        }
        return distances;
    }

    /// <summary>Shortens the distance of every cell that is nearer to a goal by way of its left or upper neighbours.</summary>
    private static void Sweep(float[] distances)
    {
        const float Diagonal = 1.414f;
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var straight = Math.Min(At(x - 1, y), At(x, y - 1)) + 1;
                var diagonal = Math.Min(At(x - 1, y - 1), At(x + 1, y - 1)) + Diagonal;
                distances[x + y * Size] = Math.Min(At(x, y), Math.Min(straight, diagonal));
            }
        }

        float At(int x, int y) => x is >= 0 and < Size && y >= 0 ? distances[x + y * Size] : Far;
    }
}
