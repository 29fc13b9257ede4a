namespace VoxelEngine;

public enum RailKind
{
    /// <summary>Runs along its direction and back.</summary>
    Straight,

    /// <summary>A straight one that speeds carts up.</summary>
    Powered,

    /// <summary>A straight one from which a ride begins.</summary>
    Activator,

    /// <summary>Climbs by one block towards its direction.</summary>
    Lean,

    /// <summary>Joins two sides: facing forward, the left and the front.</summary>
    Turned,
}
