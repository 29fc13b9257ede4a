namespace VoxelEngine;

/// <summary>A curve between two sides: facing forward, the left and the front.</summary>
public sealed class RailTurnedBlock(string tile) : TrackBlock(tile);
