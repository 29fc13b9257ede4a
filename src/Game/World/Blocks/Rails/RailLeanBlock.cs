namespace VoxelEngine;

/// <summary>A rail that climbs by one block towards its direction.</summary>
public sealed class RailLeanBlock(string tile) : TrackBlock(tile);
