namespace VoxelEngine;

/// <summary>The four directions of a block. The numbers are stored in the data bits of a cell.</summary>
public enum BlockDirection
{
    Forward = 0,
    Backward = 1,
    Right = 2,
    Left = 3,
}
