using System.Collections;

namespace Quorvanel;

/// <summary>
/// A layer of explosives with the blocks that lie on them. It is drawn in pieces as wide as chunks, so that a new hole costs
/// only a small mesh.
/// </summary>
public sealed class TNTRunFloor
{
    /// <summary>The height of the explosives.</summary>
    public readonly int tntPosY;

    /// <summary>The pieces that no longer look as they are, by the chunk of their explosives.</summary>
    public readonly HashSet<ChunkPosition> dirtyChunks = [];

    private readonly Map _map;
    private readonly TNTRunFloorShared _shared;
    private readonly Dictionary<ChunkPosition, (FloorRenderer Renderer, Vector3i[] Cells)> _pieces = [];

    /// <summary>The cells that are still there.</summary>
    private readonly BitArray _tntFlags;

    /// <summary>Takes the floor's cells out of the map's own picture. It is empty until it is reset.</summary>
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

    public int IndexOf(Vector3i pos) => _shared.TntBlockPosToIndex(pos);

    /// <summary>Whether a cell is still there; false for any number that is no cell's.</summary>
    public bool IsTntBlock(int index) => (uint)index < _tntFlags.Length && _tntFlags[index];

    /// <summary>A bit for each cell that is still there, the lowest first.</summary>
    public byte[] ToBytes()
    {
        var bytes = new byte[_shared.BytesAFloor];
        _tntFlags.CopyTo(bytes, 0);
        return bytes;
    }

    /// <summary>Lays the floor anew: whole, or as another member's <see cref="ToBytes"/> tells.</summary>
    public void ResetTntAndFloorBlocks(byte[]? flags)
    {
        var told = flags == null ? null : new BitArray(flags);
        for (var index = 0; index < _tntFlags.Length; index++)
        {
            if (_shared.templates[index].isTntBlock)
                SetCell(index, told?[index] ?? true);
        }
        dirtyChunks.UnionWith(_pieces.Keys);
    }

    /// <summary>Opens a hole at once. It is seen when its piece is built again.</summary>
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

    /// <summary>The blocks around a hole show their sides now, and may belong to other pieces.</summary>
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
