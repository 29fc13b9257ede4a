namespace VoxelEngine;

/// <summary>A straight rail from which a ride begins.</summary>
public sealed class ActivatorRailBlock(string tile) : RailBlock(tile);
