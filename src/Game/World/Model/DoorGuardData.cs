namespace VoxelEngine;

/// <summary>Ties a door to the guard beside it, which asks for a code.</summary>
public sealed class DoorGuardData
{
    public Vector3i DoorUpperPos;
    public Vector3i GuardPos;

    /// <summary>From 0 to 9999.</summary>
    public int Password;
}
