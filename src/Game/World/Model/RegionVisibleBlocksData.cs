namespace VoxelEngine;

/// <summary>The box of cells that a region block hides while it is under power.</summary>
public sealed class RegionVisibleBlocksData
{
    public Vector3i Pos;
    public BlockDirection Direction;
    public Vector3i Min;
    public Vector3i Max;
}
