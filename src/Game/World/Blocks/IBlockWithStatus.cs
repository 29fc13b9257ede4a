namespace VoxelEngine;

/// <summary>A block with two states, such as open and closed: doors, trapdoors, gates and pistons.</summary>
public interface IBlockWithStatus
{
    /// <summary>
    /// Returns the cell that stores the state of a block with several cells, and sets <paramref name="pos"/> to its position.
    /// </summary>
    DataBlock GetMainPart(Map map, DataBlock cell, ref Vector3i pos) => cell;

    bool GetStatus(DataBlock mainPart);

    /// <summary>Returns the main part with the given state.</summary>
    DataBlock SetStatus(DataBlock mainPart, bool status);
}
