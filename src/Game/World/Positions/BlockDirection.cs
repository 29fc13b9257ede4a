namespace VoxelEngine;

/// <summary>The four ways a block can face. The numbers are stored in a cell's data bits.</summary>
public enum BlockDirection
{
    Forward = 0,
    Backward = 1,
    Right = 2,
    Left = 3,
}
