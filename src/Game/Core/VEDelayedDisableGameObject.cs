namespace VoxelEngine;

/// <summary>An object that is switched off after some seconds.</summary>
public sealed class VEDelayedDisableGameObject
{
    public required GameObject Target;

    /// <summary>Remaining seconds of game time.</summary>
    public float Life;
}
