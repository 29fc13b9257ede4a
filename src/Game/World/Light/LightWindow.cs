using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The cells around a column of chunks from which light can reach it, with a bit for each cell that stops or dims light.
/// Sixteen cells above each other form a run, and all runs of the same height form a layer.
/// </summary>
internal sealed class LightWindow
{
    /// <summary>The width of the window in cells: the column of chunks and its neighbours.</summary>
    public const int Size = 3 * Chunk.SizeX;
    public const int LayerSize = Size * Size;
    public const int LayerCount = Map.SizeY / Chunk.SizeY;

    /// <summary>The coordinate, on x and z, where the column itself starts within the window.</summary>
    public const int Center = Chunk.SizeX;

    /// <summary>The maximum distance in steps from which light can reach the column or a cell next to it.</summary>
    private const int MaxSteps = Lightmap.MaxLight - 1;

    private static readonly ushort[] _air = new ushort[LayerSize];

    /// <summary>The offsets of the nine chunks of a layer.</summary>
    private static readonly (int X, int Z)[] _chunks = [.. Enumerable.Range(0, 9).Select(chunk => (chunk % 3, chunk / 3))];

    /// <summary>The runs that are too far away. They count as solid, so that light never leaves the window.</summary>
    private static readonly ushort[] _outOfRange =
        [.. Enumerable.Range(0, LayerSize).Select(column => GetSteps(column) > MaxSteps ? ushort.MaxValue : ushort.MinValue)];

    private readonly ushort[] _solid = new ushort[LayerCount * LayerSize];
    private readonly ushort[] _dim = new ushort[LayerCount * LayerSize];

    /// <summary>The vertical columns of cells within range. The corners of the window are not among them.</summary>
    public static readonly int[] Columns = [.. Enumerable.Range(0, LayerSize).Where(column => GetSteps(column) <= MaxSteps)];

    /// <summary>For each run, the light level around it that is too low to reach the column or a cell next to it.</summary>
    public static readonly byte[] MinUseful =
        [.. Enumerable.Range(0, LayerCount * LayerSize).Select(run => (byte)(GetSteps(run % LayerSize) + 1))];

    /// <summary>The number of layers in use, up to one above the highest block. Everything above is air.</summary>
    public int Layers { get; private set; }

    public static int ToColumn(int x, int z) => z * Size + x;

    public static bool IsInRange(int x, int z) => GetStepsAlong(x) + GetStepsAlong(z) <= MaxSteps;

    /// <summary>Returns a bit for each cell of a layer that stops light, run by run.</summary>
    public ReadOnlySpan<ushort> GetSolid(int layer) => GetLayer(_solid, layer);

    /// <summary>Returns a bit for each cell of a layer that dims light, run by run.</summary>
    public ReadOnlySpan<ushort> GetDim(int layer) => GetLayer(_dim, layer);

    /// <summary>Returns the bits of a single run, whose index counts through all layers.</summary>
    public (ushort Solid, ushort Dim) GetRun(int run) => (_solid[run], _dim[run]);

    public int GetAlpha(int column, int y)
    {
        var (layer, place) = (y >> Chunk.BitsY, y & Chunk.MaskY);
        return (GetSolid(layer)[column] >> place & 1) != 0 ? Block.SolidAlpha : GetDim(layer)[column] >> place & 1;
    }

    /// <summary>Copies the cells around a column of chunks, and lists the glowing ones.</summary>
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
            (Vector256.Create(masks.Solid, from) | Vector256.Create(_outOfRange, column)).CopyTo(_solid, to);
            Vector256.Create(masks.Dim, from).CopyTo(_dim, to);
        }
        foreach (var index in masks.Glowing)
        {
            var pos = BlockIndex.ToPosition(index);
            if (IsInRange(x + pos.x, z + pos.z))
                glowing.Add((ToColumn(x + pos.x, z + pos.z), layer * Chunk.SizeY + pos.y, chunk!.blocks[index].glow));
        }
    }

    /// <summary>
    /// Returns the distance in steps from a column of cells to the column of chunks, or to the cells next to it, whose light falls on
    /// its faces.
    /// </summary>
    private static int GetSteps(int column) => GetStepsAlong(column % Size) + GetStepsAlong(column / Size);

    private static int GetStepsAlong(int place) => Math.Max(0, Math.Max(Center - 1 - place, place - (Center + Chunk.SizeX)));
}
