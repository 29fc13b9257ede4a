using MessagePack;

namespace Quorvanel;

/// <summary>
/// The collision boxes of an artifact. Each block is divided into eight parts, each with the bounding box of the voxels in it.
/// </summary>
[MessagePackObject]
public sealed class ItemCraftedMeshArtifact : ICheckedRecord
{
    public const int BoxesPerCell = 8;

    /// <summary>The size in blocks.</summary>
    [Key(0)] public Vector3i dimension;

    /// <summary>The bounding box of all voxels, in blocks from the lowest corner, for an artifact that faces forward.</summary>
    [Key(1)] public Bounds boundary;

    /// <summary>
    /// The boxes of all cells, ordered by x, then z, then y, relative to their own cell. A box without a
    /// size means that there is none.
    /// </summary>
    [Key(2)] public Bounds[] colliders = null!;

    /// <summary>The boxes by direction, then by cell of the turned artifact.</summary>
    private readonly Box[][]?[] _turned = new Box[4][][];

    /// <summary>Returns the size of something after it was turned to a direction.</summary>
    public static Vector3i TurnSize(Vector3i size, BlockDirection direction) =>
        direction.IsAxisX() ? new Vector3i(size.z, size.y, size.x) : size;

    public static int CellIndex(Vector3i cell, Vector3i size) => cell.x + size.x * (cell.z + size.z * cell.y);

    public void CreateBoundary()
    {
        var all = Bounds.Empty;
        ForEachCell(cell => all = BoxesOf(cell).Aggregate(all, (sum, box) => sum.Union(box.min + cell).Union(box.max + cell)));
        boundary = all.IsEmpty ? default : all;
    }

    /// <summary>Returns the bounding box of all voxels, in blocks from the lowest corner of the turned artifact.</summary>
    public Bounds GetBoundary(BlockDirection direction) =>
        Bounds.Empty.Union(Turn(boundary.Min, direction)).Union(Turn(boundary.Max, direction));

    /// <summary>Returns the boxes of one cell, relative to that cell.</summary>
    /// <param name="direction">The direction that the artifact faces.</param>
    /// <param name="delta">The position of the cell relative to the lowest cell of the turned artifact.</param>
    public ReadOnlySpan<Box> GetColliders(BlockDirection direction, Vector3i delta)
    {
        var size = TurnSize(dimension, direction);
        if (!(delta >= Vector3i.zero && delta < size))
            return [];
        return (_turned[(int)direction] ??= TurnCells(direction))[CellIndex(delta, size)];
    }

    public void Check()
    {
        if (!ItemArtifact.IsValidSize(dimension) || colliders?.Length != BoxesPerCell * dimension.x * dimension.y * dimension.z)
            throw new InvalidDataException("The boxes of an artifact do not fit its size.");
    }

    private void ForEachCell(Action<Vector3i> action) =>
        Map.ExecuteForBlocks(Vector3i.zero, dimension - Vector3i.one, (x, y, z) => action(new Vector3i(x, y, z)));

    private IEnumerable<Box> BoxesOf(Vector3i cell) => colliders.Skip(BoxesPerCell * CellIndex(cell, dimension))
        .Take(BoxesPerCell).Where(box => !VEMath.IsZero(box.Size.X)).Select(box => Box.MinMax(box.Min, box.Max));

    private Vector3 Turn(Vector3 point, BlockDirection direction) =>
        BlockDirectionUtils.TransformVector(direction, point - dimension / 2f) + TurnSize(dimension, direction) / 2f;

    private Box[][] TurnCells(BlockDirection direction)
    {
        var cells = new Box[colliders.Length / BoxesPerCell][];
        ForEachCell(cell =>
        {
            var turned = Vector3i.Floor(Turn(cell + new Vector3(0.5f), direction));
            cells[CellIndex(turned, TurnSize(dimension, direction))] =
                [.. BoxesOf(cell).Select(box => box.TransformBox(Vector3.Zero, direction))];
        });
        return cells;
    }
}
