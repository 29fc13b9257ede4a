namespace VoxelEngine;

/// <summary>The sounds of breaking blocks.</summary>
public enum AudioDestroy
{
    Wood = 0,
    Glass = 1,
    Plant = 2,
    Stone = 3,
    Iron = 4,
}
