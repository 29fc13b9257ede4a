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

    /// <summary>What lies out of reach stays solid, so that light never leaves the window.</summary>
    private readonly ushort[] _solid = new ushort[LayerCount * LayerSize];
    private readonly ushort[] _dim = new ushort[LayerCount * LayerSize];

    public LightWindow() => Array.Fill(_solid, ushort.MaxValue);

    /// <summary>The upright columns of cells within reach, for light comes from the corners only at a slant.</summary>
    public static readonly int[] Columns =
        [.. Enumerable.Range(0, LayerSize).Where(column => IsInReach(column % Size, column / Size))];

    /// <summary>
    /// For each run, the level around it that gives nothing to the column any more: it has to come all the way.
    /// </summary>
    public static readonly byte[] LeastUseful =
        [.. Enumerable.Range(0, LayerCount * LayerSize).Select(run => (byte)Math.Max(1, GetSteps(run % Size) + GetSteps(run / Size % Size) - 1))];

    /// <summary>The layers up to one above the highest block. All above is open air.</summary>
    public int Layers { get; private set; }

    public static int ToColumn(int x, int z) => z * Size + x;

    public static bool IsInReach(int x, int z) => GetSteps(x) + GetSteps(z) <= Reach;

    /// <summary>The cells of a layer's runs that stop light, a bit each.</summary>
    public ReadOnlySpan<ushort> GetSolid(int layer) => GetLayer(_solid, layer);

    /// <summary>Those that take away some.</summary>
    public ReadOnlySpan<ushort> GetDim(int layer) => GetLayer(_dim, layer);

    /// <summary>Both for one run, counted through all layers.</summary>
    public (ushort Solid, ushort Dim) GetRun(int run) => (_solid[run], _dim[run]);

    public int GetAlpha(int column, int y)
    {
        var place = y & Chunk.MaskY;
        return (GetSolid(y >> Chunk.BitsY)[column] >> place & 1) != 0 ? Block.SolidAlpha : GetDim(y >> Chunk.BitsY)[column] >> place & 1;
    }

    /// <summary>Takes in the cells around a column of chunks and lists those that glow.</summary>
    public void Read(Map map, int cx, int cz, List<(int Column, int Y, int Glow)> glowing)
    {
        glowing.Clear();
        Layers = 0;
        for (var layer = LayerCount - 1; layer >= 0; layer--)
        {
            for (var dz = 0; dz < 3; dz++)
            {
                for (var dx = 0; dx < 3; dx++)
                {
                    var chunk = map.GetChunk(cx + dx - 1, layer, cz + dz - 1);
                    if (Layers == 0 && chunk != null && !ChunkMasks.Of(chunk).IsEmpty)
                        BeginAt(layer);
                    if (Layers > 0)
                        ReadChunk(chunk, layer, dx * Chunk.SizeX, dz * Chunk.SizeZ, glowing);
                }
            }
        }
    }

    private ReadOnlySpan<ushort> GetLayer(ushort[] cells, int layer) =>
        (uint)layer < Layers ? cells.AsSpan(layer * LayerSize, LayerSize) : _air;

    /// <summary>The highest layer with blocks is known: the one above and what was passed in this one are air.</summary>
    private void BeginAt(int layer)
    {
        Layers = Math.Min(layer + 2, LayerCount);
        for (var run = layer * LayerSize; run < Layers * LayerSize; run += LayerSize)
        {
            foreach (var column in Columns)
                _solid[run + column] = _dim[run + column] = 0;
        }
    }

    private void ReadChunk(Chunk? chunk, int layer, int x, int z, List<(int Column, int Y, int Glow)> glowing)
    {
        var masks = ChunkMasks.Of(chunk);
        for (var i = 0; i < Chunk.SizeZ; i++)
        {
            var reach = Reach - GetSteps(z + i);
            var first = Math.Max(x, Center - reach);
            var length = Math.Min(x + Chunk.SizeX, Center + Chunk.SizeX + reach) - first;
            if (reach < 0 || length <= 0)
                continue;
            var from = i * Chunk.SizeX + first - x;
            var to = layer * LayerSize + ToColumn(first, z + i);
            masks.Solid.AsSpan(from, length).CopyTo(_solid.AsSpan(to));
            masks.Dim.AsSpan(from, length).CopyTo(_dim.AsSpan(to));
        }
        foreach (var index in masks.Glowing)
        {
            var pos = BlockIndex.ToPosition(index);
            if (IsInReach(x + pos.x, z + pos.z))
                glowing.Add((ToColumn(x + pos.x, z + pos.z), layer * Chunk.SizeY + pos.y, chunk!.blocks[index].glow));
        }
    }

    /// <summary>The steps along one axis to the column of chunks.</summary>
    private static int GetSteps(int place) => Math.Max(0, Math.Max(Center - place, place - (Center + Chunk.MaxX)));
}
