namespace VoxelEngine;

/// <summary>Shows a chunk of a map, or something a game puts beside the chunks.</summary>
public sealed class VEChunkRenderer : VERenderer;
