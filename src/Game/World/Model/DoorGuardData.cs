using MessagePack;

namespace VoxelEngine;

/// <summary>The link between a door and the guard beside it, with the code that the guard asks for.</summary>
[MessagePackObject]
public sealed class DoorGuardData
{
    [Key(0)] public Vector3i DoorUpperPos;
    [Key(1)] public Vector3i GuardPos;

    /// <summary>The code that opens the door, from 0 to 9999.</summary>
    [Key(2)] public int Password;

    public DoorGuardData Copy() => (DoorGuardData)MemberwiseClone();
}
