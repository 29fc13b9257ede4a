namespace VoxelEngine;

/// <summary>Shoots a beam out of its front.</summary>
public sealed class LaserBlock : ElectricStatusBlock;
