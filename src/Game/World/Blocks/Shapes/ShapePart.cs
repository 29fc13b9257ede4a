namespace VoxelEngine;

/// <summary>One box of a <see cref="CellShape"/>, as it is drawn.</summary>
public sealed record ShapePart(Box Box)
{
    /// <summary>Stands for a side that is not drawn.</summary>
    public const int None = -1;

    /// <summary>What each side shows: the place of its picture among the faces of the block.</summary>
    public int[] Images { get; init; } = [0, 1, 2, 3, 4, 5];

    /// <summary>The part is modelled towards the front of the cell and turned from there. Its pictures turn with it.</summary>
    public BoxSide Turn { get; init; }

    /// <summary>Whether each side shows its whole picture instead of the piece that lies where the side lies.</summary>
    public bool IsStretched { get; init; }
}
