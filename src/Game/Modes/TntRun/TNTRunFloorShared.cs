namespace Quorvanel;

/// <summary>A cell of the top floor as the map brings it.</summary>
/// <param name="isTntBlock">Whether it belongs to the floor at all.</param>
/// <param name="floorBlock">What lies on the explosive.</param>
/// <param name="upperLight">The light above that.</param>
/// <param name="bottomLight">The light below the explosive.</param>
public readonly record struct TNTRunTemplate(
    bool isTntBlock, DataBlock floorBlock, Lightmap.Values upperLight, Lightmap.Values bottomLight);

/// <summary>What all floors of a map have in common: they are copies of the top one, in its light.</summary>
public sealed class TNTRunFloorShared
{
    public static readonly DataBlock tntBlockData = new(46);

    private const int MinLightBelow = 13;

    /// <summary>By the index of their cell, which counts row by row along x.</summary>
    public readonly TNTRunTemplate[] templates;

    private readonly int _anchorPosX, _anchorPosZ, _sizeX, _sizeZ;

    public TNTRunFloorShared(Map map, TNTRunMapMeta meta)
    {
        _anchorPosX = meta.minBlock.x;
        _anchorPosZ = meta.minBlock.z;
        _sizeX = meta.maxBlock.x - _anchorPosX + 1;
        _sizeZ = meta.maxBlock.z - _anchorPosZ + 1;
        var top = meta.tntFloors[0] - MapCell.RawRows;
        templates = [.. Enumerable.Range(0, _sizeX * _sizeZ).Select(index => ReadTemplate(map, TntBlockIndexToPos(index, top)))];
    }

    /// <summary>The length of a floor that is told with a bit for each cell.</summary>
    public int BytesAFloor => (templates.Length + 7) / 8;

    /// <summary>The index of the cell above or below a position; -1 beside the map.</summary>
    public int TntBlockPosToIndex(Vector3i pos)
    {
        var (x, z) = (pos.x - _anchorPosX, pos.z - _anchorPosZ);
        return (uint)x < _sizeX && (uint)z < _sizeZ ? x + _sizeX * z : -1;
    }

    public Vector3i TntBlockIndexToPos(int index, int y) => new(_anchorPosX + index % _sizeX, y, _anchorPosZ + index / _sizeX);

    private static TNTRunTemplate ReadTemplate(Map map, Vector3i pos) => new(
        map.GetBlock(pos).blockID == tntBlockData.blockID,
        map.GetBlock(pos + Vector3i.up),
        CaptureLight(map, pos + Vector3i.up * 2),
        Brighten(CaptureLight(map, pos + Vector3i.down)));

    /// <summary>The light of a cell when its chunk was last built. Where nothing has been built, the sky is open.</summary>
    private static Lightmap.Values CaptureLight(Map map, Vector3i pos)
    {
        if (map.GetChunk(WorldPosition.ToChunkPosition(pos))?.lightsValues is not { } lights)
            return new Lightmap.Values(0, Lightmap.MaxLight, 0);
        var light = lights[WorldPosition.ToBlockIndex(pos)];
        return new Lightmap.Values(0, light >> 4, light & Lightmap.MaxLight);
    }

    /// <summary>The top floor lies in its own shadow, which would make every ceiling black.</summary>
    private static Lightmap.Values Brighten(Lightmap.Values light) =>
        new(0, Math.Max((int)light.sunLight, MinLightBelow), light.artificialLight);
}
