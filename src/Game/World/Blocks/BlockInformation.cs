namespace VoxelEngine;

/// <summary>A block that stands at a position of the world.</summary>
public readonly record struct BlockInformation(Vector3i blockPos, Block block);
