namespace VoxelEngine;

/// <summary>
/// The light of one column of chunks and the cells around it, worked out whenever that column is built. Every cell has a
/// level of sunlight and one of block light, 0 to 15. Each thread needs one of its own.
/// </summary>
public sealed class Lightmap
{
    public const int MaxLight = 15;

    /// <summary>How far the window reaches beyond the column of chunks on each side.</summary>
    public const int Border = 8;
    public const int Size = Chunk.SizeX + 2 * Border;

    /// <summary>
    /// Rows of upright columns have a dark one between them, and a dark row lies before and after all, so that nobody
    /// needs to ask whether a neighbour lies outside.
    /// </summary>
    internal const int RowStride = Size + 1;
    internal const int ColumnCount = RowStride * (Size + 2);

    /// <summary>Layers are as high as a chunk.</summary>
    internal const int LayerCount = Map.SizeY / Chunk.SizeY;

    private readonly ushort[] _solid = new ushort[LayerCount * ColumnCount];
    private readonly ushort[] _dim = new ushort[LayerCount * ColumnCount];
    private readonly List<(int X, int Y, int Z, int Glow)> _glowing = [];
    private readonly LitCells _litCells = new();

    /// <summary>The world's x and z of the window's first cells.</summary>
    public int offsetX { get; private set; }
    public int offsetZ { get; private set; }

    internal LightPlane SunLight { get; } = new(outside: MaxLight);
    internal LightPlane ArtificialLight { get; } = new(outside: 0);

    /// <summary>The layers that hold anything but air, and one more.</summary>
    internal int UsedLayers { get; private set; }

    /// <summary>Works out the light of a column of chunks.</summary>
    public void Compute(Map map, int cx, int cz)
    {
        offsetX = cx * Chunk.SizeX - Border;
        offsetZ = cz * Chunk.SizeZ - Border;
        ReadMap(map, cx, cz);
        SunLightComputer.Compute(this, SunLight);
        ArtificialLightComputer.Compute(this, ArtificialLight, _glowing);
    }

    public Values GetValues(Vector3i pos) => GetValues(pos.x, pos.y, pos.z);

    /// <summary>The light of a cell of the world. Outside the window it is open air.</summary>
    public Values GetValues(int x, int y, int z)
    {
        x -= offsetX;
        z -= offsetZ;
        if ((uint)x >= Size || (uint)z >= Size || (uint)y >= Map.SizeY)
            return new Values(0, y < 0 ? 0 : MaxLight, 0);
        var column = ToColumn(x, z);
        var layer = y >> Chunk.BitsY;
        var bit = 1 << (y & Chunk.MaskY);
        var alpha = (GetSolid(layer, column) & bit) != 0 ? Block.SolidAlpha
            : (GetDim(layer, column) & bit) != 0 ? Block.HalfSolidAlpha
            : Block.AirAlpha;
        return new Values(alpha, SunLight.Get(column, y), ArtificialLight.Get(column, y));
    }

    internal static int ToColumn(int x, int z) => (z + 1) * RowStride + x;

    /// <summary>The sixteen cells of a column in a layer that stop light, a bit each.</summary>
    internal ushort GetSolid(int layer, int column) => (uint)layer < UsedLayers ? _solid[layer * ColumnCount + column] : (ushort)0;

    /// <summary>Those that take away some light.</summary>
    internal ushort GetDim(int layer, int column) => (uint)layer < UsedLayers ? _dim[layer * ColumnCount + column] : (ushort)0;

    /// <summary>The light in and around one chunk of the column, until the next is read.</summary>
    internal LitCells ReadChunk(int cy)
    {
        _litCells.Load(this, cy);
        return _litCells;
    }

    private void ReadMap(Map map, int cx, int cz)
    {
        _glowing.Clear();
        UsedLayers = 0;
        for (var layer = LayerCount - 1; layer >= 0; layer--)
        {
            for (var dz = -1; dz <= 1; dz++)
            {
                for (var dx = -1; dx <= 1; dx++)
                {
                    var chunk = map.GetChunk(cx + dx, layer, cz + dz);
                    if (UsedLayers == 0 && chunk != null && !ChunkMasks.Of(chunk).IsEmpty)
                        OpenLayers(layer);
                    if (UsedLayers > 0)
                        CopyMasks(chunk, layer, dx, dz);
                }
            }
        }
    }

    /// <summary>The highest layer with blocks is known. The layer above it may be lit from there.</summary>
    private void OpenLayers(int highest)
    {
        UsedLayers = Math.Min(highest + 2, LayerCount);
        var first = highest * ColumnCount;
        var length = (UsedLayers - highest) * ColumnCount;
        _solid.AsSpan(first, length).Clear();
        _dim.AsSpan(first, length).Clear();
    }

    private void CopyMasks(Chunk? chunk, int layer, int dx, int dz)
    {
        var masks = ChunkMasks.Of(chunk);
        var (fromX, lengthX, toX) = Overlap(dx);
        var (fromZ, lengthZ, toZ) = Overlap(dz);
        for (var z = 0; z < lengthZ; z++)
        {
            var from = fromX + (fromZ + z) * Chunk.SizeX;
            var to = layer * ColumnCount + ToColumn(toX, toZ + z);
            masks.Solid.AsSpan(from, lengthX).CopyTo(_solid.AsSpan(to));
            masks.Dim.AsSpan(from, lengthX).CopyTo(_dim.AsSpan(to));
        }
        foreach (var index in masks.Glowing)
        {
            var pos = BlockIndex.ToPosition(index);
            var x = pos.x - fromX;
            var z = pos.z - fromZ;
            if ((uint)x < lengthX && (uint)z < lengthZ)
                _glowing.Add((toX + x, layer * Chunk.SizeY + pos.y, toZ + z, chunk!.blocks[index].glow));
        }
    }

    /// <summary>Which cells of a chunk before, at or after the centre lie in the window, and where.</summary>
    private static (int From, int Length, int To) Overlap(int side) => side switch
    {
        < 0 => (Chunk.SizeX - Border, Border, 0),
        0 => (0, Chunk.SizeX, Border),
        > 0 => (0, Border, Border + Chunk.SizeX),
    };

    /// <summary>The light of one cell, and how much it takes away.</summary>
    public readonly struct Values(int alpha, int sunLight, int artificialLight)
    {
        public readonly byte alpha = (byte)alpha;
        public readonly byte sunLight = (byte)sunLight;
        public readonly byte artificialLight = (byte)artificialLight;

        public bool isTransparent => alpha != Block.SolidAlpha;
    }
}
