namespace VoxelEngine;

/// <summary>One of the boxes that a <see cref="CellShape"/> is drawn with.</summary>
public sealed record ShapePart(Box Box)
{
    /// <summary>The texture index of a side that is not drawn.</summary>
    public const int None = -1;

    /// <summary>For each side, the index of its texture among the faces of the block.</summary>
    public int[] Images { get; init; } = [0, 1, 2, 3, 4, 5];

    /// <summary>
    /// The direction that the part is turned to, together with its textures. Parts are defined facing the front of the cell.
    /// </summary>
    public BoxSide Turn { get; init; }

    /// <summary>
    /// Whether each side shows its whole tile, instead of the part of the tile at the side's position in the cell.
    /// </summary>
    public bool IsStretched { get; init; }
}
