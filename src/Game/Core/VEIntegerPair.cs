namespace VoxelEngine;

/// <summary>A pair of the id of a player or an item, and a number that belongs to it.</summary>
public sealed class VEIntegerPair(int id, int value)
{
    public int Id = id;
    public int Value = value;
}
