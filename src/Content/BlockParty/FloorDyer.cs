using static Quorvanel.Content.FloorDesign;

namespace Quorvanel.Content;

/// <summary>
/// Gives the pieces of a floor their colours, so that neighbours differ and no colour is far from anywhere: piece by piece,
/// the largest first, each takes the colour that is missed most around it.
/// </summary>
internal static class FloorDyer
{
    private const int Undyed = -1;
    private const float Far = 2 * Size;

    /// <summary>The dyes are taken in these steps, which keeps the few of a simple floor unlike each other.</summary>
    private const int DyeStep = 5;

    /// <summary>The dye of each cell.</summary>
    public static int[] Dye(int[][] pieces, int colorCount)
    {
        var colors = Enumerable.Repeat(Undyed, CellCount).ToArray();
        var walks = Enumerable.Range(0, colorCount).Select(_ => WalksTo([])).ToArray();
        foreach (var piece in pieces.OrderByDescending(piece => piece.Length))
        {
            var toPiece = WalksTo(piece);
            var beside = piece.SelectMany(Neighbours).Except(piece).Select(cell => colors[cell]).ToArray();
            var color = Enumerable.Range(0, colorCount)
                .MinBy(color => (TenthsOf(color, beside), -Gain(walks[color], toPiece)));
            foreach (var cell in piece)
                colors[cell] = color;
            for (var cell = 0; cell < CellCount; cell++)
                walks[color][cell] = Math.Min(walks[color][cell], toPiece[cell]);
        }
        return Array.ConvertAll(colors, color => color * DyeStep % BlockPartyFloorDatas.AllColors);
    }

    /// <summary>How much of a piece's edge has a colour. Less than a tenth does not blur its shape.</summary>
    private static int TenthsOf(int color, int[] edge) => edge.AsSpan().Count(color) * 10 / edge.Length;

    /// <summary>How much shorter the walks to a colour would get. Long ones count most.</summary>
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

    /// <summary>How far each cell is from the nearest of some, in straight and diagonal steps.</summary>
    private static float[] WalksTo(int[] goals)
    {
        var walks = new float[CellCount];
        Array.Fill(walks, Far);
        foreach (var goal in goals)
            walks[goal] = 0;
        // Turned round twice, the floor is swept from both ends and lies as before.
        for (var pass = 0; pass < 2; pass++)
        {
            Sweep(walks);
            Array.Reverse(walks);
        }
        return walks;
    }

    /// <summary>Lets every cell take the way over its left or upper neighbours, if that is shorter.</summary>
    private static void Sweep(float[] walks)
    {
        const float Diagonal = 1.414f;
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var straight = Math.Min(At(x - 1, y), At(x, y - 1)) + 1;
                var diagonal = Math.Min(At(x - 1, y - 1), At(x + 1, y - 1)) + Diagonal;
                walks[x + y * Size] = Math.Min(At(x, y), Math.Min(straight, diagonal));
            }
        }

        float At(int x, int y) => x is >= 0 and < Size && y >= 0 ? walks[x + y * Size] : Far;
    }
}
