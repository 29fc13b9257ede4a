namespace VoxelEngine;

/// <summary>A straight rail. It runs along its direction and back.</summary>
public class RailBlock(string tile) : TrackBlock(tile);

/// <summary>A rail that climbs by one block towards its direction.</summary>
public sealed class RailLeanBlock(string tile) : TrackBlock(tile);

/// <summary>A curve between two sides: facing forward, the left and the front.</summary>
public sealed class RailTurnedBlock(string tile) : TrackBlock(tile);

/// <summary>A straight rail that speeds carts up.</summary>
public sealed class PoweredRailBlock(string tile) : RailBlock(tile);

/// <summary>A straight rail from which a ride begins.</summary>
public sealed class ActivatorRailBlock(string tile) : RailBlock(tile);
