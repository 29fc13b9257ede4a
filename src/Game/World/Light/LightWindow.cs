using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The cells around a column of chunks from which light could still reach it, with a bit for each cell that stops light or
/// takes some away. Sixteen cells above each other make a run; the runs of one height make a layer.
/// </summary>
internal sealed class LightWindow
{
    /// <summary>A side of the window: the column of chunks and its neighbours.</summary>
    public const int Size = 3 * Chunk.SizeX;
    public const int LayerSize = Size * Size;
    public const int LayerCount = Map.SizeY / Chunk.SizeY;

    /// <summary>The first cell of the column itself, on x and z.</summary>
    public const int Center = Chunk.SizeX;

    /// <summary>How many steps away from the column light can have begun.</summary>
    private const int Reach = Lightmap.MaxLight;

    private static readonly ushort[] _air = new ushort[LayerSize];

    /// <summary>The nine chunks of a layer.</summary>
    private static readonly (int X, int Z)[] _chunks = [.. Enumerable.Range(0, 9).Select(chunk => (chunk % 3, chunk / 3))];

    /// <summary>What lies out of reach counts as solid, so that light never leaves the window.</summary>
    private static readonly ushort[] _outOfReach =
        [.. Enumerable.Range(0, LayerSize).Select(column => GetSteps(column) > Reach ? ushort.MaxValue : ushort.MinValue)];

    private readonly ushort[] _solid = new ushort[LayerCount * LayerSize];
    private readonly ushort[] _dim = new ushort[LayerCount * LayerSize];

    /// <summary>The upright columns of cells within reach, for light comes from the corners only at a slant.</summary>
    public static readonly int[] Columns = [.. Enumerable.Range(0, LayerSize).Where(column => GetSteps(column) <= Reach)];

    /// <summary>
    /// For each run, the level around it that gives nothing to the column any more: it has to come all the way.
    /// </summary>
    public static readonly byte[] LeastUseful =
        [.. Enumerable.Range(0, LayerCount * LayerSize).Select(run => (byte)Math.Max(1, GetSteps(run % LayerSize) - 1))];

    /// <summary>The layers up to one above the highest block. All above is open air.</summary>
    public int Layers { get; private set; }

    public static int ToColumn(int x, int z) => z * Size + x;

    public static bool IsInReach(int x, int z) => GetStepsAlong(x) + GetStepsAlong(z) <= Reach;

    /// <summary>The cells of a layer's runs that stop light, a bit each.</summary>
    public ReadOnlySpan<ushort> GetSolid(int layer) => GetLayer(_solid, layer);

    /// <summary>Those that take away some.</summary>
    public ReadOnlySpan<ushort> GetDim(int layer) => GetLayer(_dim, layer);

    /// <summary>Both for one run, counted through all layers.</summary>
    public (ushort Solid, ushort Dim) GetRun(int run) => (_solid[run], _dim[run]);

    public int GetAlpha(int column, int y)
    {
        var (layer, place) = (y >> Chunk.BitsY, y & Chunk.MaskY);
        return (GetSolid(layer)[column] >> place & 1) != 0 ? Block.SolidAlpha : GetDim(layer)[column] >> place & 1;
    }

    /// <summary>Takes in the cells around a column of chunks and lists those that glow.</summary>
    public void Read(Map map, int cx, int cz, List<(int Column, int Y, int Glow)> glowing)
    {
        glowing.Clear();
        Layers = CountLayers(map, cx, cz);
        for (var layer = 0; layer < Layers; layer++)
        {
            foreach (var (x, z) in _chunks)
                ReadChunk(map.GetChunk(cx + x - 1, layer, cz + z - 1), layer, x * Chunk.SizeX, z * Chunk.SizeZ, glowing);
        }
    }

    private static int CountLayers(Map map, int cx, int cz)
    {
        for (var layer = LayerCount - 1; layer >= 0; layer--)
        {
            foreach (var (x, z) in _chunks)
            {
                if (!ChunkMasks.Of(map.GetChunk(cx + x - 1, layer, cz + z - 1)).IsEmpty)
                    return Math.Min(layer + 2, LayerCount);
            }
        }
        return 0;
    }

    private ReadOnlySpan<ushort> GetLayer(ushort[] cells, int layer) =>
        (uint)layer < Layers ? cells.AsSpan(layer * LayerSize, LayerSize) : _air;

    private void ReadChunk(Chunk? chunk, int layer, int x, int z, List<(int Column, int Y, int Glow)> glowing)
    {
        var masks = ChunkMasks.Of(chunk);
        for (var row = 0; row < Chunk.SizeZ; row++)
        {
            var (from, column) = (row * Chunk.SizeX, ToColumn(x, z + row));
            var to = layer * LayerSize + column;
            (Vector256.Create(masks.Solid, from) | Vector256.Create(_outOfReach, column)).CopyTo(_solid, to);
            Vector256.Create(masks.Dim, from).CopyTo(_dim, to);
        }
        foreach (var index in masks.Glowing)
        {
            var pos = BlockIndex.ToPosition(index);
            if (IsInReach(x + pos.x, z + pos.z))
                glowing.Add((ToColumn(x + pos.x, z + pos.z), layer * Chunk.SizeY + pos.y, chunk!.blocks[index].glow));
        }
    }

    /// <summary>The steps from a column of cells to the column of chunks.</summary>
    private static int GetSteps(int column) => GetStepsAlong(column % Size) + GetStepsAlong(column / Size);

    private static int GetStepsAlong(int place) => Math.Max(0, Math.Max(Center - place, place - (Center + Chunk.MaxX)));
}
