/*
 * Approximates each block form by a few boxes, so that a map can be drawn without exact models. Of
 * picks them from the form, half, side and mark of a cell, with Against for plates at a side and
 * Box to turn sixteenths of a cell into fractions. Fixed shapes are shared arrays that callers
 * must not change; shapes that depend on the cell are built on each call.
 */
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The approximate shapes of blocks, for images of a whole map.</summary>
internal static class BlockBoxes
{
    private static readonly (Vector3, Vector3)[] _cube = [Box(0, 0, 0, 16, 16, 16)];
    private static readonly (Vector3, Vector3)[] _lower = [Box(0, 0, 0, 16, 8, 16)];
    private static readonly (Vector3, Vector3)[] _upper = [Box(0, 8, 0, 16, 16, 16)];
    /// <summary>
    /// A post with two crossed rails, whatever the neighbours are, because Of sees only the cell
    /// itself.
    /// </summary>
    private static readonly (Vector3, Vector3)[] _fence =
        [Box(6, 0, 6, 10, 16, 10), Box(0, 10, 7, 16, 14, 9), Box(7, 10, 0, 9, 14, 16)];
    private static readonly (Vector3, Vector3)[] _pane = [Box(7, 0, 0, 9, 16, 16), Box(0, 0, 7, 16, 16, 9)];
    private static readonly (Vector3, Vector3)[] _sheet = [Box(0, 0, 0, 16, 1, 16)];
    private static readonly (Vector3, Vector3)[] _thing = [Box(2, 0, 2, 14, 12, 14)];

    public static bool Glows(MapBlock block) => block == Blocks.Glowstone || block == Blocks.Lamp || block == Blocks.SeaLantern
        || block == Blocks.JackOLantern || block == Blocks.Fire || block == Blocks.Beacon || block == Blocks.Lava;

    /// <summary>
    /// The cell must have a block; air fails here. Stairs are a half block plus a plate, 8 thick,
    /// in the other half, opposite the side they face: lower stairs facing Forward add z 0 to 8 at
    /// y 8 to 16. Snow with Sub 3 is 2 + 3 * 2 = 8 high, half a cell.
    /// </summary>
    public static (Vector3 Min, Vector3 Max)[] Of(Cell cell) => cell.Block!.Form switch
    {
        BlockForm.Slab => cell.IsUpper ? _upper : _lower,
        BlockForm.Stairs =>
            [cell.IsUpper ? _upper[0] : _lower[0], Against(cell.Side.Opposite(), 8, cell.IsUpper ? 0 : 8, cell.IsUpper ? 8 : 16)],
        BlockForm.Fence or BlockForm.Gate or BlockForm.Wall => _fence,
        BlockForm.Pane => _pane,
        BlockForm.Sheet => _sheet,
        BlockForm.Snow => [Box(0, 0, 0, 16, 2 + cell.Block.Sub * 2, 16)],
        BlockForm.Door => [Against(cell.Side, 3, 0, 16)],
        BlockForm.Trapdoor when cell.IsMarked => [Against(cell.Side.Opposite(), 3, 0, 16)],
        BlockForm.Trapdoor => cell.IsUpper ? [Box(0, 13, 0, 16, 16, 16)] : [Box(0, 0, 0, 16, 3, 16)],
        BlockForm.Vine or BlockForm.Ladder => [Against(cell.Side.Opposite(), 1, 0, 16)],
        BlockForm.Bed => [Box(0, 0, 0, 16, 9, 16)],
        BlockForm.Model or BlockForm.Chest => _thing,
        BlockForm.Water => [Box(0, 0, 0, 16, 14, 16)],
        _ => _cube,
    };

    /// <summary>Returns a plate at one side of the cell.</summary>
    private static (Vector3, Vector3) Against(Side side, int thickness, int from, int to) => side switch
    {
        Side.Forward => Box(0, from, 16 - thickness, 16, to, 16),
        Side.Backward => Box(0, from, 0, 16, to, thickness),
        Side.Right => Box(16 - thickness, from, 0, 16, to, 16),
        _ => Box(0, from, 0, thickness, to, 16),
    };

    /// <summary>
    /// The first corner must be the lower one on each axis; 8 becomes 0.5.
    /// </summary>
    private static (Vector3, Vector3) Box(int x1, int y1, int z1, int x2, int y2, int z2) =>
        (new Vector3(x1, y1, z1) / 16, new Vector3(x2, y2, z2) / 16);
}
