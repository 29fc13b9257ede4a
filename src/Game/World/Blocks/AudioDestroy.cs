namespace VoxelEngine;

/// <summary>What a block sounds like when it breaks.</summary>
public enum AudioDestroy
{
    Wood = 0,
    Glass = 1,
    Plant = 2,
    Stone = 3,
    Iron = 4,
}
