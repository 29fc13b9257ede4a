using System.Collections;

namespace Quorvanel;

/// <summary>
/// A layer of TNT with the blocks on top of it. It is drawn as one mesh per chunk, so that a new hole only rebuilds a small mesh.
/// </summary>
public sealed class TNTRunFloor
{
    /// <summary>The row of the TNT blocks.</summary>
    public readonly int tntPosY;

    /// <summary>The chunks whose mesh is outdated, by the position of their TNT.</summary>
    public readonly HashSet<ChunkPosition> dirtyChunks = [];

    private readonly Map _map;
    private readonly TNTRunFloorShared _shared;
    private readonly Dictionary<ChunkPosition, (FloorRenderer Renderer, Vector3i[] Cells)> _pieces = [];

    /// <summary>A flag for each cell, which is set while its TNT exists.</summary>
    private readonly BitArray _tntFlags;

    /// <summary>
    /// Creates a floor without blocks, and excludes its cells from the
    /// map's own meshes. <see cref="ResetTntAndFloorBlocks"/> fills it.
    /// </summary>
    public TNTRunFloor(MapManager mapManager, TNTRunFloorShared shared, int tntPosY)
    {
        this.tntPosY = tntPosY;
        _map = mapManager.map;
        _shared = shared;
        _tntFlags = new BitArray(shared.templates.Length);
        var explosives = Enumerable.Range(0, _tntFlags.Length).Where(i => shared.templates[i].isTntBlock).Select(PositionOf);
        foreach (var piece in explosives.GroupBy(pos => WorldPosition.ToChunkPosition(pos)))
        {
            Vector3i[] cells = [.. piece, .. piece.Select(pos => pos + Vector3i.up)];
            foreach (var cell in cells.Where(cell => _map.GetBlock(cell).hasValue))
                mapManager.SetBlockAndRebuild(cell, DataBlock.empty);
            _pieces[piece.Key] = (new FloorRenderer(mapManager, GetLightMapValues), cells);
        }
    }

    /// <summary>The cells of the TNT and of the blocks on top of it, including those that have vanished.</summary>
    public IEnumerable<Vector3i> Cells => _pieces.Values.SelectMany(piece => piece.Cells);

    public int IndexOf(Vector3i pos) => _shared.TntBlockPosToIndex(pos);

    /// <summary>Whether a cell's TNT still exists; false for an index out of range.</summary>
    public bool IsTntBlock(int index) => (uint)index < _tntFlags.Length && _tntFlags[index];

    /// <summary>Returns a bit for each cell that is set while its TNT exists, starting with the lowest bit.</summary>
    public byte[] ToBytes()
    {
        var bytes = new byte[_shared.BytesPerFloor];
        _tntFlags.CopyTo(bytes, 0);
        return bytes;
    }

    /// <summary>Restores the floor: all of it, or the cells in another member's <see cref="ToBytes"/>.</summary>
    public void ResetTntAndFloorBlocks(byte[]? flags)
    {
        var received = flags == null ? null : new BitArray(flags);
        for (var index = 0; index < _tntFlags.Length; index++)
        {
            if (_shared.templates[index].isTntBlock)
                SetCell(index, received?[index] ?? true);
        }
        dirtyChunks.UnionWith(_pieces.Keys);
    }

    /// <summary>Removes a cell's TNT and the block on top of it. The mesh is updated later.</summary>
    /// <returns>Whether there was a block.</returns>
    public bool RemoveTntBlock(int index)
    {
        if (!IsTntBlock(index))
            return false;
        SetCell(index, isPresent: false);
        MarkTntBlockUpdated(PositionOf(index));
        return true;
    }

    public void BuildFloorChunkMesh(ChunkPosition chunkPosition)
    {
        dirtyChunks.Remove(chunkPosition);
        var (renderer, cells) = _pieces[chunkPosition];
        renderer.Draw(cells);
    }

    private Vector3i PositionOf(int index) => _shared.TntBlockIndexToPos(index, tntPosY);

    private void SetCell(int index, bool isPresent)
    {
        var pos = PositionOf(index);
        _tntFlags[index] = isPresent;
        _map.SetBlock(pos, isPresent ? TNTRunFloorShared.tntBlockData : DataBlock.empty);
        _map.SetBlock(pos + Vector3i.up, isPresent ? _shared.templates[index].floorBlock : DataBlock.empty);
    }

    /// <summary>Marks the meshes around a hole as outdated, because the sides of neighbouring blocks become visible.</summary>
    private void MarkTntBlockUpdated(Vector3i pos)
    {
        dirtyChunks.Add(WorldPosition.ToChunkPosition(pos));
        foreach (var step in (ReadOnlySpan<Vector3i>)[Vector3i.left, Vector3i.right, Vector3i.back, Vector3i.forward])
        {
            if (IsTntBlock(IndexOf(pos + step)))
                dirtyChunks.Add(WorldPosition.ToChunkPosition(pos + step));
        }
    }

    private Lightmap.Values GetLightMapValues(Vector3i pos)
    {
        var index = IndexOf(pos);
        if (index < 0)
            return FloorRenderer.FullLight;
        ref readonly var template = ref _shared.templates[index];
        if (pos.y > tntPosY + 1)
            return template.upperLight;
        if (pos.y < tntPosY)
            return template.bottomLight;
        return _map.GetBlock(pos).hasValue
            ? FloorRenderer.Solid
            : new Lightmap.Values(0, Math.Max(template.upperLight.sunLight - 1, 0), template.upperLight.artificialLight);
    }
}
