namespace VoxelEngine;

/// <summary>A straight rail that speeds carts up.</summary>
public sealed class PoweredRailBlock(string tile) : RailBlock(tile);
