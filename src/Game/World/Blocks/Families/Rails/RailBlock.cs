namespace VoxelEngine;

/// <summary>A straight rail, on which carts run along its direction and back.</summary>
public class RailBlock(string tile) : TrackBlock(tile);

/// <summary>A rail that rises by one block in its direction.</summary>
public sealed class RailLeanBlock(string tile) : TrackBlock(tile);

/// <summary>A curved rail. One that faces forward connects the left side with the front.</summary>
public sealed class RailTurnedBlock(string tile) : TrackBlock(tile);

/// <summary>A straight rail that accelerates carts.</summary>
public sealed class PoweredRailBlock(string tile) : RailBlock(tile);

/// <summary>A straight rail on which a player can start a ride.</summary>
public sealed class ActivatorRailBlock(string tile) : RailBlock(tile);
