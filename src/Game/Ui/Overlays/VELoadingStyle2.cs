/*
 * Builds a three-by-three grid of squares once, then rescales them on each update from the real
 * time, so that a wave of sizes crosses the grid diagonally.
 */
namespace Quorvanel;

/// <summary>A loading indicator: nine squares through which a wave runs.</summary>
public sealed class VELoadingStyle2 : VEComponent, IUpdate
{
    private const int Rows = 3;
    private const float MinScale = 0.2f;

    // The colours of the diagonals, from the upper left to the lower right corner.
    private static readonly Color[] _colors =
        [.. new[] { "e15b64", "f47e60", "f8b26a", "abbd81", "849b87" }.Select(VEColors.HexToColor)];

    private readonly Sprite[] _squars = new Sprite[Rows * Rows];

    protected override void InitVEComponent()
    {
        var cell = widget.widthF() / Rows;
        for (var i = 0; i < _squars.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Rows);
            var square = widget.CreateSlicedSprite(widget.Depth + 1 + i, "IconLoading1", widget.ShrinkMiddle(cell - 2, cell - 2));
            // Row 1 and column 1 lie at the centre, so these offsets centre only a grid of three.
            square.Transform.LocalPosition = new Vector3(cell * (column - 1), cell * (1 - row), 0);
            square.Color = _colors[row + column];
            _squars[i] = square;
        }
    }

    public void Update()
    {
        for (var i = 0; i < _squars.Length; i++)
        {
            // Squares with the same row plus column share a phase; the lower right one, with sum
            // 4, runs 0.32 seconds ahead of the upper left.
            var wave = Math.Sin(8 * (Time.Real + 0.08 * (i / Rows + i % Rows)));
            _squars[i].Transform.LocalScale = new Vector3(MinScale + (1 - MinScale) * ((float)wave + 1) / 2);
        }
    }
}
