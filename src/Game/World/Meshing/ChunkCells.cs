namespace VoxelEngine;

/// <summary>
/// A copy of a chunk's cells with those one step around it, so that every cell finds its neighbours in the same way. The
/// bits hold an upright column each, beginning with the cell below the chunk.
/// </summary>
internal sealed class ChunkCells
{
    public const int StepY = 1, StepX = Chunk.SizeY + 2, StepZ = StepX * ColumnStepZ;
    public const int ColumnStepX = 1, ColumnStepZ = Chunk.SizeX + 2;

    /// <summary>The bits of the chunk's own cells.</summary>
    public const uint Inside = 0xFFFF << 1;

    private const int Above = Chunk.SizeY + 1;

    public readonly DataBlock[] Blocks = new DataBlock[StepZ * (Chunk.SizeZ + 2)];
    public readonly uint[] Filled = new uint[ColumnStepZ * (Chunk.SizeZ + 2)];
    public readonly uint[] Solid = new uint[ColumnStepZ * (Chunk.SizeZ + 2)];
    public readonly uint[] Cubes = new uint[ColumnStepZ * (Chunk.SizeZ + 2)];

    public static int ToColumn(int x, int z) => (x + 1) * ColumnStepX + (z + 1) * ColumnStepZ;

    public void Load(Chunk chunk, Map map)
    {
        var (cx, cy, cz) = (chunk.position.x, chunk.position.y, chunk.position.z);
        var left = map.GetChunk(cx - 1, cy, cz);
        var right = map.GetChunk(cx + 1, cy, cz);
        var back = map.GetChunk(cx, cy, cz - 1);
        var front = map.GetChunk(cx, cy, cz + 1);
        for (var i = 0; i < Chunk.SizeX; i++)
        {
            CopyColumn(left, Chunk.MaxX, i, ToColumn(-1, i));
            CopyColumn(right, 0, i, ToColumn(Chunk.SizeX, i));
            CopyColumn(back, i, Chunk.MaxZ, ToColumn(i, -1));
            CopyColumn(front, i, 0, ToColumn(i, Chunk.SizeZ));
        }

        var below = map.GetChunk(cx, cy - 1, cz);
        var above = map.GetChunk(cx, cy + 1, cz);
        for (var z = 0; z < Chunk.SizeZ; z++)
        {
            for (var x = 0; x < Chunk.SizeX; x++)
            {
                var column = ToColumn(x, z);
                CopyColumn(chunk, x, z, column);
                CopyCell(below, x, Chunk.MaxY, z, column, 0);
                CopyCell(above, x, 0, z, column, Above);
            }
        }
    }

    private void CopyColumn(Chunk? chunk, int x, int z, int column)
    {
        var to = Blocks.AsSpan(column * StepX + 1, Chunk.SizeY);
        if (chunk == null)
        {
            to.Clear();
            Filled[column] = Solid[column] = Cubes[column] = 0;
            return;
        }
        var from = x | z << 4;
        var masks = ChunkMasks.Of(chunk);
        chunk.blocks.AsSpan(from * Chunk.SizeY, Chunk.SizeY).CopyTo(to);
        Filled[column] = (uint)masks.Filled[from] << 1;
        Solid[column] = (uint)masks.Solid[from] << 1;
        Cubes[column] = (uint)masks.Cubes[from] << 1;
    }

    /// <summary>Adds the cell below or above the chunk to a column that has been copied.</summary>
    private void CopyCell(Chunk? chunk, int x, int y, int z, int column, int place)
    {
        var cell = chunk?.GetBlock(x, y, z) ?? DataBlock.empty;
        var kind = CellTable.KindOf(cell);
        Blocks[column * StepX + place] = cell;
        Filled[column] |= (kind & CellKind.Filled) != 0 ? 1u << place : 0;
        Solid[column] |= (kind & CellKind.Solid) != 0 ? 1u << place : 0;
    }
}
