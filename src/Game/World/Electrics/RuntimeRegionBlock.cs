namespace VoxelEngine;

/// <summary>A region that a region block hides, with the position of the block, which stays visible.</summary>
internal readonly record struct RuntimeRegionBlock(Vector3i Pos, Vector3i Min, Vector3i Max);
