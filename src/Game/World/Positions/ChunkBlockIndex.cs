namespace VoxelEngine;

/// <summary>
/// A cell given by the index of its chunk and its own index within that chunk, which is the fastest way to walk through a map.
/// </summary>
public readonly struct ChunkBlockIndex(int chunk, int block)
{
    public readonly int chunk = chunk;
    public readonly int block = block;

    /// <summary>The result of a step out of the map.</summary>
    public static readonly ChunkBlockIndex wrong = new(-1, -1);

    public bool Check() => chunk != -1;

    public int GetWorldY() => GetWorldY(chunk, block);

    public static int GetWorldY(int chunk, int block) => BlockIndex.GetY(block) | ChunkIndex.GetY(chunk) << 4;

    public static ChunkBlockIndex AddX(ChunkBlockIndex i) => AddX(i.chunk, i.block);
    public static ChunkBlockIndex AddY(ChunkBlockIndex i) => AddY(i.chunk, i.block);
    public static ChunkBlockIndex AddZ(ChunkBlockIndex i) => AddZ(i.chunk, i.block);
    public static ChunkBlockIndex SubX(ChunkBlockIndex i) => SubX(i.chunk, i.block);
    public static ChunkBlockIndex SubY(ChunkBlockIndex i) => SubY(i.chunk, i.block);
    public static ChunkBlockIndex SubZ(ChunkBlockIndex i) => SubZ(i.chunk, i.block);

    public static ChunkBlockIndex AddX(int chunk, int block) => Forth(chunk, block, BlockIndex.dx, BlockIndex.maskX);
    public static ChunkBlockIndex AddY(int chunk, int block) => Forth(chunk, block, BlockIndex.dy, BlockIndex.maskY);
    public static ChunkBlockIndex AddZ(int chunk, int block) => Forth(chunk, block, BlockIndex.dz, BlockIndex.maskZ);
    public static ChunkBlockIndex SubX(int chunk, int block) => Back(chunk, block, BlockIndex.dx, BlockIndex.maskX);
    public static ChunkBlockIndex SubY(int chunk, int block) => Back(chunk, block, BlockIndex.dy, BlockIndex.maskY);
    public static ChunkBlockIndex SubZ(int chunk, int block) => Back(chunk, block, BlockIndex.dz, BlockIndex.maskZ);

    /// <summary>Adds one step along an axis. Returns true when the coordinate wrapped from 15 to 0.</summary>
    public static bool Add(ref int index, int step, int mask)
    {
        var wraps = (index & mask) == mask;
        index += wraps ? -mask : step;
        return wraps;
    }

    /// <summary>Subtracts one step along an axis. Returns true when the coordinate wrapped from 0 to 15.</summary>
    public static bool Sub(ref int index, int step, int mask)
    {
        var wraps = (index & mask) == 0;
        index += wraps ? mask : -step;
        return wraps;
    }

    private static ChunkBlockIndex Forth(int chunk, int block, int step, int mask) =>
        Add(ref block, step, mask) && Add(ref chunk, step, mask) ? wrong : new(chunk, block);

    private static ChunkBlockIndex Back(int chunk, int block, int step, int mask) =>
        Sub(ref block, step, mask) && Sub(ref chunk, step, mask) ? wrong : new(chunk, block);
}
