namespace VoxelEngine;

/// <summary>A block that is open or shut, out or in: doors, trapdoors, gates and pistons.</summary>
public interface IBlockWithStatus
{
    /// <summary>The cell that keeps the status, when the block stands in several; <paramref name="pos"/> moves there.</summary>
    DataBlock GetMainPart(Map map, DataBlock cell, ref Vector3i pos) => cell;

    bool GetStatus(DataBlock mainPart);

    /// <summary>The main part as it is with the other status.</summary>
    DataBlock SetStatus(DataBlock mainPart, bool status);
}
