namespace VoxelEngine;

/// <content>Operations on boxes of cells. Both corners belong to the box.</content>
public sealed partial class Map
{
    public static void ExecuteForBlocks(in Vector3i min, in Vector3i max, Action<int, int, int> action)
    {
        for (var y = min.y; y <= max.y; y++)
        {
            for (var z = min.z; z <= max.z; z++)
            {
                for (var x = min.x; x <= max.x; x++)
                    action(x, y, z);
            }
        }
    }

    /// <summary>Whether all cells of a box are empty.</summary>
    public bool IsRegionBlank(Vector3i min, Vector3i max)
    {
        for (var y = min.y; y <= max.y; y++)
        {
            for (var z = min.z; z <= max.z; z++)
            {
                for (var x = min.x; x <= max.x; x++)
                {
                    if (GetBlock(x, y, z).hasValue)
                        return false;
                }
            }
        }
        return true;
    }

    /// <summary>Whether any cell of a box, given by its size, is solid.</summary>
    public bool IsRegionSolidAtLeastOne(Vector3i min, Vector3i dimension)
    {
        var end = min + dimension;
        for (var y = min.y; y < end.y; y++)
        {
            for (var z = min.z; z < end.z; z++)
            {
                for (var x = min.x; x < end.x; x++)
                {
                    if (GetBlock(x, y, z).isSolid)
                        return true;
                }
            }
        }
        return false;
    }

    /// <summary>Copies the cells of a box, with x in the innermost loop, then y, then z.</summary>
    public DataBlock[] GetBlocks(in Vector3i min, in Vector3i max)
    {
        var blocks = new DataBlock[Vector3i.Volume(min, max)];
        var i = 0;
        for (var z = min.z; z <= max.z; z++)
        {
            for (var y = min.y; y <= max.y; y++)
            {
                for (var x = min.x; x <= max.x; x++)
                    blocks[i++] = GetBlock(x, y, z);
            }
        }
        return blocks;
    }

    /// <summary>
    /// Writes the cells of a box from a copy made by <see cref="GetBlocks"/>, or air if there is none. If the copy is too
    /// short, the other cells are not changed. Players inside a new block are moved onto it.
    /// </summary>
    public void FillRegionWithBlockDatas(Vector3i min, Vector3i max, DataBlock[]? values, bool ignore_rebuild)
    {
        var i = 0;
        for (var z = min.z; z <= max.z; z++)
        {
            for (var y = min.y; y <= max.y; y++)
            {
                for (var x = min.x; x <= max.x; x++, i++)
                {
                    if (i >= values?.Length)
                        return;

                    var pos = new Vector3i(x, y, z);
                    var value = values?[i] ?? DataBlock.empty;
                    if (ignore_rebuild)
                        SetBlock(pos, value);
                    else
                        ChangeBlock(pos, value);
                    if (value.hasValue)
                        Players?.LiftOut(pos);
                }
            }
        }
    }
}
