namespace VoxelEngine;

/// <summary>A block and its position in the world.</summary>
public readonly record struct BlockInformation(Vector3i blockPos, Block block);
