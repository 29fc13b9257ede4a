namespace VoxelEngine;

/// <summary>
/// A copy of a chunk's cells and the adjacent ones, so that all neighbours are found in the same way. Each number of the bit
/// masks is a vertical column, starting with the cell below the chunk.
/// </summary>
internal sealed class ChunkCells
{
    public const int StepY = 1, StepX = Chunk.SizeY + 2, StepZ = StepX * ColumnStepZ;
    public const int ColumnStepX = 1, ColumnStepZ = Chunk.SizeX + 2;

    /// <summary>The mask of the chunk's own cells in a column.</summary>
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
        CopyWall(map.GetChunk(cx - 1, cy, cz), Chunk.MaxX, ToColumn(-1, 0), alongZ: true);
        CopyWall(map.GetChunk(cx + 1, cy, cz), 0, ToColumn(Chunk.SizeX, 0), alongZ: true);
        CopyWall(map.GetChunk(cx, cy, cz - 1), Chunk.MaxZ << 4, ToColumn(0, -1), alongZ: false);
        CopyWall(map.GetChunk(cx, cy, cz + 1), 0, ToColumn(0, Chunk.SizeZ), alongZ: false);

        var own = new Source(chunk);
        var below = new Source(map.GetChunk(cx, cy - 1, cz));
        var above = new Source(map.GetChunk(cx, cy + 1, cz));
        for (var from = 0; from < ChunkMasks.Columns; from++)
        {
            var to = ToColumn(from & 15, from >> 4);
            CopyColumn(own, from, to);
            Filled[to] |= GetEnds(below.Masks.Filled[from], above.Masks.Filled[from]);
            Solid[to] |= GetEnds(below.Masks.Solid[from], above.Masks.Solid[from]);
            Blocks[to * StepX] = below.Blocks[from * Chunk.SizeY + Chunk.MaxY];
            Blocks[to * StepX + Above] = above.Blocks[from * Chunk.SizeY];
        }
    }

    /// <summary>Returns the bits for the cells directly below and above a column.</summary>
    private static uint GetEnds(uint below, uint above) => below >> Chunk.MaxY | (above & 1) << Above;

    private void CopyWall(Chunk? chunk, int from, int to, bool alongZ)
    {
        var source = new Source(chunk);
        for (var i = 0; i < Chunk.SizeX; i++)
            CopyColumn(source, from + (alongZ ? i << 4 : i), to + i * (alongZ ? ColumnStepZ : ColumnStepX));
    }

    private void CopyColumn(in Source source, int from, int to)
    {
        source.Blocks.AsSpan(from * Chunk.SizeY, Chunk.SizeY).CopyTo(Blocks.AsSpan(to * StepX + 1));
        Filled[to] = (uint)source.Masks.Filled[from] << 1;
        Solid[to] = (uint)source.Masks.Solid[from] << 1;
        Cubes[to] = (uint)source.Masks.Cubes[from] << 1;
    }

    /// <summary>The cells and bit masks of a chunk, or of air if the chunk does not exist.</summary>
    private readonly struct Source(Chunk? chunk)
    {
        private static readonly DataBlock[] _air = new DataBlock[Chunk.ArraySize];

        public readonly DataBlock[] Blocks = chunk?.blocks ?? _air;
        public readonly ChunkMasks Masks = ChunkMasks.Of(chunk);
    }
}
