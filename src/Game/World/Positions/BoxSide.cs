namespace VoxelEngine;

/// <summary>The six sides of a cell. The first four have the same numbers as in <see cref="BlockDirection"/>.</summary>
public enum BoxSide
{
    Front = 0,
    Back = 1,
    Right = 2,
    Left = 3,
    Top = 4,
    Bottom = 5,
}
