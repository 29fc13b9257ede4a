using System.Runtime.InteropServices;

namespace VoxelEngine;

/// <summary>
/// The light in one column of chunks, which is calculated whenever that column is built. Every cell has a level of sunlight
/// and one of lamplight, from 0 to 15. Each thread needs its own instance.
/// </summary>
public sealed class Lightmap
{
    public const int MaxLight = 15;

    private readonly LightWindow _window = new();
    private readonly LightField _sunLight;
    private readonly LightField _artificialLight;
    private readonly LitCells _litCells = new();
    private readonly List<(int Column, int Y, int Glow)> _glowing = [];
    private int _offsetX;
    private int _offsetZ;

    public Lightmap()
    {
        _sunLight = new LightField(_window, above: MaxLight);
        _artificialLight = new LightField(_window, above: 0);
    }

    /// <summary>Calculates the light of a column of chunks and of the cells next to it.</summary>
    public void Compute(Map map, int cx, int cz)
    {
        _offsetX = cx * Chunk.SizeX - LightWindow.Center;
        _offsetZ = cz * Chunk.SizeZ - LightWindow.Center;
        _window.Read(map, cx, cz, _glowing);
        SunLightComputer.Compute(_window, _sunLight);
        ArtificialLightComputer.Compute(_window, _artificialLight, _glowing);
    }

    public Values GetValues(Vector3i pos) => GetValues(pos.x, pos.y, pos.z);

    /// <summary>Returns the light of a cell, in world coordinates. Cells far from the column count as open air.</summary>
    public Values GetValues(int x, int y, int z)
    {
        x -= _offsetX;
        z -= _offsetZ;
        if ((uint)y >= Map.SizeY || !LightWindow.IsInRange(x, z))
            return new Values(0, y < 0 ? 0 : MaxLight, 0);
        var column = LightWindow.ToColumn(x, z);
        return new Values(_window.GetAlpha(column, y), _sunLight.Get(column, y), _artificialLight.Get(column, y));
    }

    /// <summary>Writes the light of a chunk as a byte for each cell, with the sunlight in the upper four bits.</summary>
    public void CopyTo(Span<byte> lights, int cy)
    {
        var sun = _sunLight.GetLayer(cy);
        var artificial = _artificialLight.GetLayer(cy);
        for (var z = 0; z < Chunk.SizeZ; z++)
        {
            // Both arrays have the same order within a row, so eight cells are packed at once. No level
            // exceeds 15, so none overflows.
            var from = LightWindow.ToColumn(LightWindow.Center, LightWindow.Center + z) * Chunk.SizeY;
            var levels = MemoryMarshal.Cast<byte, ulong>(sun.Slice(from, BlockIndex.dz));
            var lamps = MemoryMarshal.Cast<byte, ulong>(artificial.Slice(from, BlockIndex.dz));
            var both = MemoryMarshal.Cast<byte, ulong>(lights.Slice(z * BlockIndex.dz, BlockIndex.dz));
            for (var i = 0; i < both.Length; i++)
                both[i] = levels[i] << 4 | lamps[i];
        }
    }

    /// <summary>Returns the packed light in and around one chunk of the column. The next call overwrites it.</summary>
    internal ReadOnlySpan<ushort> ReadChunk(int cy)
    {
        _litCells.Load(_window, _sunLight, _artificialLight, cy);
        return _litCells.Cells;
    }

    /// <summary>The light of a cell, and how much light the cell absorbs.</summary>
    public readonly struct Values(int alpha, int sunLight, int artificialLight)
    {
        public readonly byte alpha = (byte)alpha;
        public readonly byte sunLight = (byte)sunLight;
        public readonly byte artificialLight = (byte)artificialLight;

        public bool isTransparent => alpha != Block.SolidAlpha;
    }
}
