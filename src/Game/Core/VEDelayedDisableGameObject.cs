namespace VoxelEngine;

/// <summary>An object that is switched off after some seconds.</summary>
public sealed class VEDelayedDisableGameObject
{
    public required GameObject Target;

    /// <summary>Seconds of game time until the object is switched off.</summary>
    public float Life;
}
