namespace Quorvanel;

/// <summary>The floors of a map, one above the other.</summary>
public sealed class TNTRunFloors
{
    /// <summary>The floors, from top to bottom.</summary>
    private readonly TNTRunFloor[] _floors;
    private readonly TNTRunFloorShared _shared;

    public TNTRunFloors(MapManager mapManager, TNTRunMapMeta meta)
    {
        _shared = new TNTRunFloorShared(mapManager.map, meta);
        _floors = Array.ConvertAll(meta.tntFloors, raw => new TNTRunFloor(mapManager, _shared, raw - MapCell.RawRows));
    }

    /// <summary>The cells of all floors, including those whose blocks have vanished.</summary>
    public IEnumerable<Vector3i> Cells => _floors.SelectMany(floor => floor.Cells);

    /// <summary>Returns the first floor at or below a height; null below the last one.</summary>
    public TNTRunFloor? Below(float height)
    {
        foreach (var floor in _floors)
        {
            if (floor.tntPosY <= height)
                return floor;
        }
        return null;
    }

    /// <summary>Returns the floor whose TNT is in a row; null if there is none.</summary>
    public TNTRunFloor? At(int tntPosY) => Below(tntPosY) is { } floor && floor.tntPosY == tntPosY ? floor : null;

    public byte[] ToBytes() => [.. _floors.SelectMany(floor => floor.ToBytes())];

    /// <summary>Restores all floors: completely, or from another member's <see cref="ToBytes"/> if that is valid.</summary>
    public void Reset(byte[]? flags)
    {
        var parts = flags?.Length == _floors.Length * _shared.BytesPerFloor ? flags.Chunk(_shared.BytesPerFloor).ToArray() : null;
        for (var i = 0; i < _floors.Length; i++)
            _floors[i].ResetTntAndFloorBlocks(parts?[i]);
    }

    public void RedrawAll()
    {
        foreach (var floor in _floors)
        {
            foreach (var chunk in floor.dirtyChunks.ToArray())
                floor.BuildFloorChunkMesh(chunk);
        }
    }

    /// <summary>
    /// Rebuilds the outdated mesh that is nearest to a viewer. Only one is rebuilt per call, to limit the time per frame.
    /// </summary>
    public void RedrawNearest(Vector3 viewer)
    {
        (TNTRunFloor? Floor, ChunkPosition Chunk, float Distance) nearest = (null, default, float.MaxValue);
        foreach (var floor in _floors)
        {
            foreach (var chunk in floor.dirtyChunks)
            {
                var middle = (WorldPosition.ToWorldPosition(chunk) + Chunk.size / 2) with { y = floor.tntPosY };
                var distance = Vector3.DistanceSquared(middle, viewer);
                if (distance < nearest.Distance)
                    nearest = (floor, chunk, distance);
            }
        }
        nearest.Floor?.BuildFloorChunkMesh(nearest.Chunk);
    }
}
