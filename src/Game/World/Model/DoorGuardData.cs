using MessagePack;

namespace VoxelEngine;

/// <summary>Ties a door to the guard beside it, which asks for a code.</summary>
[MessagePackObject]
public sealed class DoorGuardData
{
    [Key(0)] public Vector3i DoorUpperPos;
    [Key(1)] public Vector3i GuardPos;

    /// <summary>From 0 to 9999.</summary>
    [Key(2)] public int Password;

    public DoorGuardData Copy() => (DoorGuardData)MemberwiseClone();
}
