/*
 * Builds a picture out of blocks held in a sparse map from cell to block, then paints it on a Skia
 * canvas. Put, Fill, Clear and Tree change the map and return the same object, so calls chain, and
 * a later call replaces what an earlier one left in a cell. Draw sorts the cells from back to
 * front and paints the three faces that can look at the viewer, minus those a neighbour covers.
 * DrawTop and DrawSide slant a flat 16 by 16 square into place, and DrawFace colours that square.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// A small world of blocks, seen from above at an angle: x runs to the lower right, z to the lower left, y up. The light
/// comes from the left.
/// </summary>
internal sealed class Diorama
{
    private readonly Dictionary<(int X, int Y, int Z), Block> _cells = [];

    public Diorama Put(int x, int y, int z, Block block)
    {
        _cells[(x, y, z)] = block;
        return this;
    }

    /// <summary>
    /// Both ends are included, so 0 to 8 gives nine cells. A range whose first number is above its
    /// second places nothing.
    /// </summary>
    public Diorama Fill(int x1, int y1, int z1, int x2, int y2, int z2, Block block)
    {
        for (var x = x1; x <= x2; x++)
        {
            for (var y = y1; y <= y2; y++)
            {
                for (var z = z1; z <= z2; z++)
                    Put(x, y, z, block);
            }
        }
        return this;
    }

    public Diorama Clear(int x1, int y1, int z1, int x2, int y2, int z2)
    {
        for (var x = x1; x <= x2; x++)
        {
            for (var y = y1; y <= y2; y++)
            {
                for (var z = z1; z <= z2; z++)
                    _cells.Remove((x, y, z));
            }
        }
        return this;
    }

    /// <summary>A trunk with a crown of leaves.</summary>
    public Diorama Tree(int x, int y, int z, int height = 4, Block? leaves = null)
    {
        var crown = leaves ?? Block.Leaves;
        // With y = 1 and height 4 the crown fills y 3 and 4, a plus shape caps it at y 5, and the
        // trunk runs from 1 to 3. The trunk goes in last because it has to replace the middle leaf
        // at y 3.
        Fill(x - 1, y + height - 2, z - 1, x + 1, y + height - 1, z + 1, crown);
        Fill(x - 1, y + height, z, x + 1, y + height, z, crown).Fill(x, y + height, z - 1, x, y + height, z + 1, crown);
        return Fill(x, y, z, x, y + height - 2, z, Block.Log);
    }

    /// <summary>Draws it with the cell (0, 0, 0) at a place and cells as wide as given.</summary>
    public void Draw(SKCanvas canvas, float left, float top, float size)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Nearer cells have a larger x + z and must paint over those behind; within one such
        // diagonal, higher cells come later. Cells equal in both lie at least one cell width apart
        // on the canvas, so their order among themselves does not matter.
        foreach (var (cell, block) in _cells.OrderBy(entry => entry.Key.X + entry.Key.Z).ThenBy(entry => entry.Key.Y))
        {
            // At size 16 the cell (2, 1, 0) lands 16 right of left and exactly at top: 8 down for
            // x, 8 up for y.
            var place = PlaceOf(cell, left, top, size);
            canvas.Save();
            // The move comes before the scaling because the place is already in canvas units; from
            // here on, a cell is 16 units wide.
            canvas.Translate(place.X, place.Y);
            canvas.Scale(size / 16);
            var (x, y, z) = cell;
            // A neighbour of whatever block hides the face, Glass included, so nothing is painted
            // behind glass.
            if (!_cells.ContainsKey((x, y + 1, z)))
                DrawTop(canvas, paint, cell, block);
            if (!_cells.ContainsKey((x, y, z + 1)))
                DrawSide(canvas, paint, cell, block, right: false);
            if (!_cells.ContainsKey((x + 1, y, z)))
                DrawSide(canvas, paint, cell, block, right: true);
            canvas.Restore();
        }
    }

    /// <summary>Where the far corner of a cell's upper face is drawn.</summary>
    public static SKPoint PlaceOf((int X, int Y, int Z) cell, float left, float top, float size) =>
        new(left + (cell.X - cell.Z) * size / 2, top + (cell.X + cell.Z) * size / 4 - cell.Y * size / 2);

    private void DrawTop(SKCanvas canvas, SKPaint paint, (int X, int Y, int Z) cell, Block block)
    {
        // Maps the square's x to the cell's x and its y to the cell's z: (16, 0) goes to (8, 4),
        // (0, 16) to (-8, 4) and (16, 16) to (0, 8).
        Concat(canvas, new SKMatrix(0.5f, -0.5f, 0, 0.25f, 0.25f, 0, 0, 0, 1), () =>
        {
            DrawFace(canvas, paint, cell, block.Top, 0);
            // Strips along the two far edges darken the foot of a block standing one level higher
            // there. They follow DrawFace, which would cover them and also changes the paint's
            // colour.
            paint.Color = Tones.Depth.Faint(0.16f);
            if (_cells.ContainsKey((cell.X - 1, cell.Y + 1, cell.Z)))
                canvas.DrawRect(0, 0, 5, 16, paint);
            if (_cells.ContainsKey((cell.X, cell.Y + 1, cell.Z - 1)))
                canvas.DrawRect(0, 0, 16, 5, paint);
        });
    }

    private static void DrawSide(SKCanvas canvas, SKPaint paint, (int X, int Y, int Z) cell, Block block, bool right)
    {
        // Both matrices keep upright edges upright. The right face starts at (0, 8) and rises to
        // (8, 4); the left one starts at (-8, 4) and falls to (0, 8), so they meet at the front
        // edge.
        var matrix = right
            ? new SKMatrix(0.5f, 0, 0, -0.25f, 0.5f, 8, 0, 0, 1)
            : new SKMatrix(0.5f, 0, -8, 0.25f, 0.5f, 4, 0, 0, 1);
        Concat(canvas, matrix, () =>
        {
            var shade = right ? 0.3f : 0.12f;
            DrawFace(canvas, paint, cell, block.Side.Darker(shade), right ? 1 : 2);
            // A block with two colours gets a band of its top colour, 4 units high, along the
            // upper edge, like turf over earth.
            if (block.Top == block.Side)
                return;
            paint.Color = block.Top.Darker(shade);
            canvas.DrawRect(0, 0, 16.2f, 4, paint);
        });
    }

    /// <summary>A face of 16 by 16 with a few patches of a second tone, always the same ones for a cell.</summary>
    private static void DrawFace(SKCanvas canvas, SKPaint paint, (int X, int Y, int Z) cell, SKColor color, int side)
    {
        paint.Color = color;
        // Reaches slightly past the square so that smoothed edges of adjoining faces leave no thin
        // gaps.
        canvas.DrawRect(-0.1f, -0.1f, 16.3f, 16.3f, paint);
        // Derived from the cell and the face alone, so repeated drawing gives the same patches.
        // The arithmetic relies on overflow wrapping round.
        var seed = (uint)(cell.X * 73856093 ^ cell.Y * 19349663 ^ cell.Z * 83492791 ^ side * 2654435);
        for (var patch = 0; patch < 4; patch++)
        {
            seed = seed * 1664525 + 1013904223;
            paint.Color = patch % 2 == 0 ? color.Darker(0.08f) : color.Lighter(0.1f);
            // Masking with 12 leaves 0, 4, 8 or 12, so patches sit on a grid of 4. A patch is 4 or
            // 8 wide, but only 4 at left 12, where 8 would run past the square. For cell (0, 0, 0)
            // from above, the first patch is at (0, 12) and 8 wide.
            var left = seed >> 28 & 12;
            canvas.DrawRect(left, seed >> 24 & 12, left < 12 ? 4 + (seed >> 20 & 4) : 4, 4, paint);
        }
    }

    private static void Concat(SKCanvas canvas, SKMatrix matrix, Action draw)
    {
        canvas.Save();
        canvas.Concat(in matrix);
        draw();
        canvas.Restore();
    }

    /// <summary>What a block looks like from above and from the side.</summary>
    internal sealed record Block(SKColor Top, SKColor Side)
    {
        public static readonly Block Grass = new(new SKColor(0xFF76B947), new SKColor(0xFF8A5F3C));
        public static readonly Block Dirt = Of(0xFF8A5F3C);
        public static readonly Block Stone = Of(0xFF8B8F96);
        public static readonly Block Sand = Of(0xFFE3D39A);
        public static readonly Block Planks = Of(0xFFB98B54);
        public static readonly Block Brick = Of(0xFFA9553F);
        public static readonly Block Water = Of(0xFF4E97E2);
        public static readonly Block Snow = Of(0xFFF3F8FC);
        public static readonly Block SnowyDirt = new(new SKColor(0xFFF3F8FC), new SKColor(0xFF8A5F3C));
        public static readonly Block Lava = Of(0xFFF2731C);
        public static readonly Block Leaves = Of(0xFF4F9A3A);
        public static readonly Block SnowyLeaves = new(new SKColor(0xFFF3F8FC), new SKColor(0xFF3F7A52));
        public static readonly Block Log = new(new SKColor(0xFFC8A26A), new SKColor(0xFF6E4E2E));
        public static readonly Block Glass = Of(0xFFBFE6F5);
        public static readonly Block Glow = Of(0xFFFFD86B);
        public static readonly Block Red = Of(0xFFD2503F);
        public static readonly Block Blue = Of(0xFF3C7BD0);
        public static readonly Block Green = Of(0xFF4FB94A);
        public static readonly Block Yellow = Of(0xFFFFD23E);
        public static readonly Block Purple = Of(0xFF9160D8);
        public static readonly Block Iron = Of(0xFFD3DAE2);
        public static readonly Block Aqua = Of(0xFF55D6E8);
        public static readonly Block Dark = Of(0xFF3A4557);

        /// <summary>
        /// Equal colours also mean that DrawSide draws no band.
        /// </summary>
        public static Block Of(uint color) => new(new SKColor(color), new SKColor(color));
    }
}
