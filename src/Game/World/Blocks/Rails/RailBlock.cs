namespace VoxelEngine;

/// <summary>A straight rail. It runs along its direction and back.</summary>
public class RailBlock(string tile) : TrackBlock(tile);
